// Starts the game in a canvas: fetches program and content, opens the server in a worker, and calls the program for each
// frame. It knows nothing else of the page.
import {addresses} from './addresses.js';
import {Downloads, fetchFile, fetchStartPack, putFiles} from './files.js';
import {KeptFiles} from './kept_files.js';
import createKeeper from './keeper.js';
import {Network} from './network.js';
import {storage} from './storage.js';

const FRAME = 1000 / 60;

// `development`: a ready keeper of docs/server.md, for tests. `owner`: of the storage, or a promise of it.
// `progress(loaded, total)` counts bytes until the first frame. `failed(kind, detail)` is called once, when the game can't
// go on: "network", "gone", "storage", "full", "owner", "memory", "crash" or "ended" (by the
// player). Resolves at the first frame.
export async function startGame({canvas, language = '', development = '', owner, progress = () => {}, failed}) {
  let over = false, loaded = 0, module;
  const fail = (kind, detail) => {
    if (over) return;
    over = true;
    module?.SDL2?.audioContext?.suspend();
    console.error(kind, detail);
    failed(kind, String(detail?.stack ?? detail));
  };
  const failWith = error => {
    const crashed = error instanceof WebAssembly.RuntimeError || !error?.kind;
    const memory = error instanceof RangeError || /memory/i.test(error?.message);
    fail(crashed ? memory ? 'memory' : 'crash' : error.kind, error);
  };
  const count = bytes => progress(loaded += bytes, addresses.startSize);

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
      print: console.log, printErr: console.warn, onAbort: fail.bind(null, 'crash'),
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
    // On a full disk the game goes on: the server refuses what it can't store, and the player learns why.
    const save = () => kept.save().catch(error => {
      if (error.kind != 'full') throw error;
      nextSave = performance.now() + 10000;
    });
    let saving = false, nextSave = 0;
    network.before = save;
    module.callMain(development ? [language, development] : [language]);

    const graphics = canvas.getContext('webgl2');  // the one that the program has made
    let last = performance.now();
    const step = now => {
      if (over) return;
      requestAnimationFrame(step);
      if (graphics.isContextLost() || now - last < FRAME - 4) return;  // some screens have more frames than the game
      try {
        if (!module._frame(now - last)) return fail('ended');
      } catch (error) {
        return failWith(error);
      }
      last = now;
      if (saving || !kept.changed.size || now < nextSave) return;
      saving = true;
      save().catch(failWith).finally(() => saving = false);
    };
    canvas.addEventListener('webglcontextlost', event => {
      event.preventDefault();  // or it is never restored
      setTimeout(() => graphics.isContextLost() && !document.hidden && fail('crash', 'The GPU is gone'), 10000);
    });
    canvas.addEventListener('webglcontextrestored', () => module._graphicsRestored());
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
      pause() {
        if (over) return;
        module._pauseGame();
        module.SDL2?.audioContext?.suspend();
      },
      resume() {
        if (over) return;
        module._resumeGame();
        module.SDL2?.audioContext?.resume();
      }
    };
  } catch (error) {
    failWith(error);
    throw error;
  }
}

// What the server reads of the content, as the first pack has it: the settings and the tables.
function serverFiles({list, bytes}) {
  const files = [], parts = [];
  let from = 0;
  for (const [path, size] of list.files) {
    if (path == 'settings.json' || path.startsWith('codes/')) {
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
