// Runs the game's server in a worker. It is the same program as the game. Requests are answered one at a time, and a
// reply is sent only after all changes of its request are stored.
import {explain} from './explain.js';
import {putFiles} from './files.js';
import {KeptFiles} from './kept_files.js';
import createKeeper from './keeper.js';
import {storage} from './storage.js';

let module, kept, updates, working;

async function start({program, content, owner, development}) {
  storage.owner = owner;
  module = await createKeeper({
    noInitialRun: true, print: console.log, printErr: console.warn,
    instantiateWasm(imports, done) {
      WebAssembly.instantiate(program, imports).then(instance => done(instance, program));
      return {};
    }
  });
  putFiles(module.FS, content.files, content.bytes);
  kept = new KeptFiles(module, '/server', storage);
  await kept.load();
  module._startServer(Boolean(development));
  await kept.save();
}

// Stores all changes. If the disk is too full for a new copy of the database, the previous copy is kept.
async function save() {
  try {
    await kept.save();
  } catch (error) {
    if (error.kind != 'full' || !kept.changed.delete('/server/copy.sqlite')) throw error;
    await kept.save();
  }
}

async function answer({number, method, path, body, zone}) {
  const isPost = method == 'POST';
  // At its first POST request, the server reads the tables, also those that the launcher has just updated.
  if (isPost && !updates) await (updates = new KeptFiles(module, '/game', storage)).load();
  const address = module.allocateUTF8(path), text = module._malloc(body.length + 1);
  module.HEAPU8.set(body, text);
  const reply = size => {
    const from = module._replyText();
    if (size < 0) return {number, status: isPost ? 503 : 404};
    return {number, status: 200, bytes: module.HEAPU8.slice(from, from + size)};
  };
  const done = reply(isPost ? module._answerPost(address, text, body.length, zone, Date.now()) : module._answerGet(address));
  try {
    await save();
    postMessage(done);
  } catch (error) {
    if (error.kind != 'full' || !isPost) throw error;
    // The changes exist only in this worker's memory. The page starts another worker, which loads the stored data.
    postMessage({...reply(module._refuseFull(text, body.length)), last: true});
    close();
  }
  module._free(address);
  module._free(text);
}

onmessage = ({data}) => {
  working = (working ?? Promise.resolve()).then(() => data.program ? start(data) : answer(data)).catch(error => {
    postMessage({failed: error.kind ?? 'crash', detail: explain(error)});
    close();
  });
};
