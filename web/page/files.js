// Downloads the program's content. One pack contains the files for the start. The others are downloaded in the background.
// All files exist in the program's file system from the beginning.
import {addresses} from './addresses.js';

const ATTEMPTS = 4;
const sleep = ms => new Promise(resolve => setTimeout(resolve, ms));

export class LoadError extends Error {
  constructor(kind, detail) {
    super(detail);
    this.kind = kind;  // "gone": the host now has a newer version; "network": the download failed
  }
}

const bytesOf = async response => new Uint8Array(await response.arrayBuffer());

// Downloads a file and resolves to the result of `read(response)`. Broken downloads are repeated. `packed` means that the
// build has compressed the file, and `loaded(count)` is called with the size of each part.
export async function fetchFile(address, {read = bytesOf, packed = false, type = '', loaded = () => {}} = {}) {
  for (let attempt = 1;; ++attempt) {
    try {
      const response = await fetch(new URL(address, import.meta.url));
      if (response.status == 404) throw new LoadError('gone', address);
      if (!response.ok) throw new Error(response.status);
      let body = response.body.pipeThrough(new TransformStream({
        transform(bytes, out) {
          loaded(bytes.length);
          out.enqueue(bytes);
        }
      }));
      if (packed) body = body.pipeThrough(new DecompressionStream('gzip'));
      return await read(new Response(body, {headers: {'Content-Type': type}}));
    } catch (error) {
      if (error instanceof LoadError || error instanceof WebAssembly.CompileError) throw error;
      if (document.hidden) {  // phones may stop the network of pages in the background
        await new Promise(resolve => document.addEventListener('visibilitychange', resolve, {once: true}));
        attempt = 0;
      }
      if (attempt == ATTEMPTS) throw new LoadError('network', `${address}: ${error.message}`);
      await sleep(500 * 2 ** attempt);
    }
  }
}

// The pack for the start consists of the length of a JSON text, this text, and the files. The text lists all files.
export async function fetchStartPack(loaded) {
  const bytes = await fetchFile(addresses.start, {packed: true, loaded});
  const length = new DataView(bytes.buffer).getUint32(0, true);
  const list = JSON.parse(new TextDecoder().decode(bytes.subarray(4, 4 + length)));
  return {list, bytes: bytes.subarray(4 + length)};
}

const folders = new Map();  // path → node of the file system

// Creates a file without copying its bytes, and returns its node.
function put(FS, path, bytes) {
  const at = path.lastIndexOf('/'), folder = path.slice(0, at);
  if (!folders.has(folder)) {
    FS.mkdirTree(folder);
    folders.set(folder, FS.lookupPath(folder).node);
  }
  const READABLE = 0o100444, node = FS.filesystems.MEMFS.createNode(folders.get(folder), path.slice(at + 1), READABLE, 0);
  return Object.assign(node, {contents: bytes, usedBytes: bytes.length});
}

// Creates the files of a pack below /content. The files share the buffer of the pack.
export function putFiles(FS, files, bytes) {
  let from = 0;
  for (const [path, size] of files) put(FS, '/content/' + path, bytes.subarray(from, from += size));
}

// Downloads a file and blocks until the download is complete. Blocking requests can only return text, so each character
// stands for a byte.
function fetchAtOnce(address) {
  console.info('The game waits for', address);
  const request = new XMLHttpRequest();
  request.open('GET', new URL(address, import.meta.url), false);
  request.overrideMimeType('text/plain; charset=x-user-defined');
  try {
    request.send();
  } catch { /* no connection: the status stays 0 */ }
  if (request.status != 200) throw new LoadError(request.status == 404 ? 'gone' : 'network', address);
  const text = request.response, bytes = new Uint8Array(text.length);
  for (let i = 0; i < text.length; ++i) bytes[i] = text.charCodeAt(i);
  return bytes;
}

// Downloads the other packs and the whole font, one after the other. If the program reads a file that isn't downloaded
// yet, the call blocks until its pack is complete. Loaders avoid this by calling has() first.
export class Downloads {
  // `failed(error)` is called if the program is waiting for a file that can't be downloaded.
  constructor(module, {later, font}, failed) {
    this.module = module;
    this.failed = failed;
    this.packs = later;
    this.font = font;
    this.packOf = new Map();  // path → pack
    for (const pack of later) {
      pack.nodes = pack.files.map(([path, size]) => {
        const node = put(module.FS, '/content/' + path, new Uint8Array(0));
        const contents = () => (this.#take(pack, fetchAtOnce(pack.address)), node.contents);
        Object.defineProperty(node, 'contents', {get: contents, configurable: true});
        node.usedBytes = size;
        this.packOf.set('/content/' + path, pack);
        return node;
      });
    }
    this.#watchFont();
  }

  // Returns true if the file is downloaded. Otherwise its pack is downloaded next. Called by web/downloads.cpp.
  has(path) {
    const pack = this.packOf.get(path);
    if (!pack?.nodes) return true;
    if (!pack.wanted) {
      pack.wanted = true;
      this.packs = [pack, ...this.packs.filter(other => other != pack)];
      this.fetchAll();
    }
    return false;
  }

  // Downloads all missing packs. Does nothing if this is already in progress.
  async fetchAll() {
    if (this.fetching) return;
    this.fetching = true;
    try {
      for (let pack; pack = this.packs[0]; this.packs = this.packs.filter(other => other != pack)) {
        if (!pack.nodes) continue;
        const bytes = await fetchFile(pack.address);
        if (pack.nodes) this.#take(pack, bytes);
      }
      if (this.font) {
        const bytes = await fetchFile(this.font, {packed: true});
        if (this.font) this.#takeFont(bytes);
      }
    } catch (error) {
      console.warn('downloads', error);
      if (this.packs.some(pack => pack.wanted && pack.nodes)) this.failed(error);
      else setTimeout(() => this.fetchAll(), 30000);
    }
    this.fetching = false;
  }

  #take(pack, bytes) {
    let from = 0;
    pack.files.forEach(([, size], number) => {
      const value = bytes.subarray(from, from += size);
      Object.defineProperty(pack.nodes[number], 'contents', {value, configurable: true, writable: true});
    });
    pack.nodes = null;
  }

  // In the font of the first pack, most glyphs are overwritten with the byte GAP, which no glyph begins with
  // (web/first_glyphs.py). Downloads the whole font if such a glyph is read.
  #watchFont() {
    const GAP = 0xEE, {node} = this.module.FS.lookupPath('/content/font'), {read} = node.stream_ops;
    this.fontNode = node;
    node.stream_ops = {...node.stream_ops, read: (stream, buffer, offset, length, position) => {
      if (this.font && node.contents[position] == GAP && node.contents[position + 1] == GAP)
        this.#takeFont(this.#unpack(fetchAtOnce(this.font), node.usedBytes));
      return read(stream, buffer, offset, length, position);
    }};
  }

  #takeFont(bytes) {
    this.fontNode.contents = bytes;
    this.font = null;
  }

  #unpack(packed, size) {
    const {module} = this, from = module._malloc(packed.length), to = module._malloc(size);
    module.HEAPU8.set(packed, from);
    module._unpack(from, packed.length, to, size);
    const bytes = module.HEAPU8.slice(to, to + size);
    module._free(from);
    module._free(to);
    return bytes;
  }
}
