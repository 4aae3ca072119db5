// Starts the game in a canvas: downloads program and content, starts the server in a worker, and runs the frames.
// Doesn't depend on the rest of the page.
import {addresses} from './addresses.js';
import {explain} from './explain.js';
import {Downloads, fetchFile, fetchStartPack, putFiles} from './files.js';
import {KeptFiles} from './kept_files.js';
import createKeeper from './keeper.js';
import {Network} from './network.js';
import {storage} from './storage.js';

const FRAME = 1000 / 60;

// Starts the game. Resolves before the first frame.
// - `development`: the name of a ready keeper (docs/server.md), for tests.
// - `owner`: the result of storage.claim(), or a promise of it.
// - `progress(loaded, total)`: reports the downloaded bytes.
// - `failed(kind, detail)`: called once, when the game can't continue. Kinds are "network", "gone", "memory", "crash",
//   those of StorageError, and "ended" if the player has ended the game.
export async function startGame({canvas, language = '', development = '', owner, progress = () => {}, failed}) {
  let over = false, loaded = 0, module;
  const fail = (kind, detail) => {
    if (over) return;
    over = true;
    module?.SDL2?.audioContext?.suspend();
    console.error(kind, detail);
    failed(kind, explain(detail));
  };
  const failWith = error => {
    const noMemory = error instanceof RangeError && /memory|alloc/i.test(error.message);  // of the browser itself
    fail(error?.kind ?? (noMemory ? 'memory' : 'crash'), error);
  };
  const count = bytes => progress(loaded += bytes, addresses.start.size + addresses.program.size);

  try {
    const program = fetchFile(addresses.program,
                              {read: WebAssembly.compileStreaming, packed: true, type: 'application/wasm', loaded: count});
    const start = fetchStartPack(count);
    const network = new Network({
      startWorker: async () => ({program: await program, content: (await start).server, owner: await owner, development}),
      fail
    });
    start.then(pack => pack.server = serverFiles(pack), () => {});
    module = await createKeeper({
      canvas, network, noInitialRun: true,
      print: console.log, printErr: console.warn, onAbort: reason => failWith(new Error(reason)),
      instantiateWasm(imports, done) {
        program.then(async code => done(await WebAssembly.instantiate(code, imports), code)).catch(failWith);
        return {};
      }
    });
    network.program = module;
    const {list, bytes} = await start;
    putFiles(module.FS, list.files, bytes);
    module.downloads = new Downloads(module, list, failWith);
    module.downloads.fetchAll();
    await owner;
    const kept = new KeptFiles(module, '/game', storage);
    await kept.load();
    // If the disk is full, the game continues: the server refuses requests that it can't store, with a message.
    const save = () => kept.save().catch(error => {
      if (error.kind != 'full') throw error;
      nextSave = performance.now() + 10000;
    });
    let saving = false, nextSave = 0;
    network.before = save;
    module.callMain(development ? [language, development] : [language]);

    const graphics = canvas.getContext('webgl2');  // returns the program's context
    let last = performance.now(), framesWithoutGpu = 0;
    const runFrame = now => {
      try {
        if (!module._frame(now - last)) fail('ended');
      } catch (error) {
        failWith(error);
      }
      last = now;
    };
    const step = now => {
      if (over) return;
      requestAnimationFrame(step);
      // Usually, browsers restore the GPU after a moment. Until then, no frame may run.
      if (graphics.isContextLost()) return ++framesWithoutGpu > 600 && fail('crash', 'The GPU is gone');
      framesWithoutGpu = 0;
      if (now - last < FRAME - 4) return;  // for screens that are faster than the game
      runFrame(now);
      if (saving || !kept.changed.size || now < nextSave) return;
      saving = true;
      save().catch(failWith).finally(() => saving = false);
    };
    canvas.addEventListener('webglcontextlost', event => event.preventDefault());  // asks the browser to restore it
    canvas.addEventListener('webglcontextrestored', () => module._graphicsRestored());
    // iPhones allow sound only when a touch has ended. Emscripten tries to start it when a touch begins.
    canvas.addEventListener('touchend', () => module.SDL2?.audioContext?.resume());
    requestAnimationFrame(step);

    const text = value => module.allocateUTF8(value);
    return {
      module,
      whereIs(name) {
        const path = text(name), place = module.UTF8ToString(module._whereIs(path));
        module._free(path);
        return place;
      },
      pressBack: () => Boolean(module._pressBack()),
      waitsFor: () => module.downloads.waitsFor(),
      pause() {
        if (over) return;
        module._pauseGame();
        module.SDL2?.audioContext?.suspend();
      },
      resume() {
        if (over) return;
        module.downloads.heard = performance.now();  // phones may stop the network in the background
        runFrame(performance.now());  // the time in the background passes in this frame, while the game is still paused
        module._resumeGame();
        module.SDL2?.audioContext?.resume();
      }
    };
  } catch (error) {
    failWith(error);
    throw error;
  }
}

// Returns the files that the server reads: the settings, the version and the tables. The first pack contains them.
function serverFiles({list, bytes}) {
  const files = [], parts = [];
  let from = 0;
  for (const [path, size] of list.files) {
    if (path == 'settings.json' || path == 'version.json' || path.startsWith('codes/')) {
      files.push([path, size]);
      parts.push(bytes.subarray(from, from + size));
    }
    from += size;
  }
  const all = new Uint8Array(parts.reduce((sum, part) => sum + part.length, 0));
  let to = 0;
  for (const part of parts) all.set(part, to), to += part.length;
  return {files, bytes: all};
}
