// Downloads the program's content. One pack contains the files for the start. The others are downloaded in the
// background. All files exist in the program's file system from the beginning.
import {addresses} from './addresses.js';

const ATTEMPTS = 4;
const RECENT = 8 << 20;  // bytes of the files that stay in the page's memory after the program has read them
const PAUSE = 1000;  // ms until a failed download is repeated
const SILENCE = 20000;  // ms without a byte after which a download counts as failed
const sleep = ms => new Promise(resolve => setTimeout(resolve, ms));

export class LoadError extends Error {
  constructor(kind, detail) {
    super(detail);
    this.kind = kind;  // "gone": the host now has a newer version; "network": the download failed
  }
}

// Many hosts answer a missing file with a page and the status 200.
const isMissing = (status, type) => status == 404 || (status == 200 && /^text\/html/i.test(type));

// The service worker answers with the files of this cache. Each folder of a host has its own (service-worker.js).
export const openCache = () => caches.open('keeper ' + new URL('../../', import.meta.url).pathname);

// Stores complete files for a start without a network. `again` replaces the stored one.
let keeping = Promise.resolve();
export const allKept = () => keeping;
function keep(url, response, again) {
  if (globalThis.caches) keeping = keeping.then(async () => {
    const cache = await openCache();
    if (again || !await cache.match(url)) await cache.put(url, response);
  }).catch(error => console.warn('cache', error));  // the disk may be full
}

const bytesOf = async response => new Uint8Array(await response.arrayBuffer());

// Downloads a file, stores it for a start without a network, and resolves to the result of `read(response)`. Fails if a
// part of the file is missing. `packed` means that the build has compressed the file, `loaded(count)` is called with
// the size of each part, and `again` ignores what the browser has cached. index.html has already requested the `early`
// files.
async function download({address, size}, {read = bytesOf, packed = false, type = '', loaded = () => {}, again = false} = {}) {
  const url = new URL(address, import.meta.url).href, early = again ? null : globalThis.early?.[url], parts = [];
  const control = early?.control ?? new AbortController();
  let count = 0, silence, response;
  const alive = () => {
    clearTimeout(silence);
    silence = setTimeout(() => control.abort(), SILENCE);
  };
  try {
    alive();
    response = await (early?.reply ?? fetch(url, {signal: control.signal, cache: again ? 'reload' : 'default'}));
    if (isMissing(response.status, response.headers.get('Content-Type'))) throw new LoadError('gone', address);
    if (!response.ok) throw new Error(response.status);
    let body = response.body.pipeThrough(new TransformStream({
      transform(bytes, out) {
        alive();
        loaded(bytes.length);
        count += bytes.length;
        parts.push(bytes);
        out.enqueue(bytes);
      },
      flush() {
        if (count != size) throw new Error(`${count} bytes instead of ${size}`);
        keep(url, new Response(new Blob(parts), {headers: {'Content-Type': response.headers.get('Content-Type')}}), again);
      }
    }));
    if (packed) body = body.pipeThrough(new DecompressionStream('gzip'));
    return await read(new Response(body, {headers: {'Content-Type': type}}));
  } catch (error) {
    loaded(-count);
    throw Object.assign(error, {answered: Boolean(response)});
  } finally {
    clearTimeout(silence);
  }
}

// Like download(), but repeats failed downloads. Used for the start; later, Downloads does this.
export async function fetchFile(file, options) {
  for (let attempt = 1;; ++attempt) {
    try {
      return await download(file, {...options, again: attempt > 1});
    } catch (error) {
      if (error instanceof LoadError || error instanceof WebAssembly.CompileError) throw error;
      if (document.hidden) {  // phones may stop the network of pages in the background
        await new Promise(resolve => document.addEventListener('visibilitychange', resolve, {once: true}));
        attempt = 0;
      }
      if (attempt == ATTEMPTS) throw new LoadError('network', `${file.address}: ${error.message}`);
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

// Blocks until the request is complete. Returns no bytes unless there are `size`. Blocking requests can only return
// text, so each character stands for a byte.
function requestAtOnce(url, size) {
  const request = new XMLHttpRequest();
  request.open('GET', url, false);
  request.overrideMimeType('text/plain; charset=x-user-defined');
  try {
    request.send();
  } catch { /* no connection: the status stays 0 */ }
  const {status, response} = request, type = request.getResponseHeader('Content-Type');
  if (status != 200 || response.length != size) return {status, type};
  const bytes = new Uint8Array(size);
  for (let i = 0; i < size; ++i) bytes[i] = response.charCodeAt(i);
  return {status, type, bytes};
}

// Downloads a pack and blocks until the download is complete.
function fetchAtOnce({address, size}) {
  console.info('The game waits for', address);
  for (let again = '';; again = '?' + Date.now()) {  // another address, so that no cache answers
    const {status, type, bytes} = requestAtOnce(new URL(address + again, import.meta.url), size);
    if (isMissing(status, type)) throw new LoadError('gone', address);
    if (bytes) return bytes;
    for (const until = Date.now() + PAUSE; Date.now() < until;) { /* nothing else can run during a blocking call */ }
  }
}

// Returns a part of a blob, or undefined if the browser can't read it.
function readAtOnce(blob, from, size) {
  const url = URL.createObjectURL(blob.slice(from, from + size));
  const {bytes} = requestAtOnce(url, size);
  URL.revokeObjectURL(url);
  return bytes;
}

// Downloads the other packs and the whole font, one after the other. Without a network, it tries again until all are
// complete. Packs are kept as blobs, outside of the page's memory. If the program reads a file that isn't downloaded
// yet, the call blocks until its pack is complete. Loaders avoid this by calling has() first.
export class Downloads {
  // `failed(error)` is called if the program is waiting for a file that the host no longer has.
  constructor(module, {later, font}, failed) {
    this.module = module;
    this.failed = failed;
    this.missing = [...later, font];  // in the order in which they are downloaded
    this.font = font;
    this.packOf = new Map();  // path → pack
    this.asked = this.waitsSince = -Infinity;  // when the program last asked for a missing file, and since when it does
    this.heard = performance.now();  // when the last byte has arrived
    this.recent = new Map();  // file → its bytes, for those that were read last
    this.recentSize = 0;
    for (const pack of later) {
      let end = 0;
      for (const [path, size] of pack.files) {
        const node = put(module.FS, '/content/' + path, new Uint8Array(0)), from = end;
        Object.defineProperty(node, 'contents', {get: () => this.#read(node, pack, from, size)});
        node.usedBytes = size;
        this.packOf.set('/content/' + path, pack);
        end += size;
      }
    }
    this.#watchFont();
  }

  // Returns true if the file, or everything in the folder, is downloaded. Otherwise its pack is downloaded next. Called
  // by web/downloads.cpp.
  has(path) {
    const isInside = ([file]) => `/content/${file}`.startsWith(path + '/');
    const pack = this.packOf.get(path) ?? this.missing.find(({files}) => files?.some(isInside));
    if (!this.missing.includes(pack)) return true;
    this.#want(pack, path.includes('/snd/'));
    return false;
  }

  // Returns the key of a text for the player if the program has been waiting for a file for a second, otherwise ''.
  waitsFor() {
    const now = performance.now();
    if (now - this.asked > 500 || now - this.waitsSince < 1000) return '';
    return now - this.heard > 3000 ? 'offline' : 'downloading';
  }

  // The file is downloaded next. Players aren't told that a `sound` is missing, because they can play on without it.
  #want(file, sound) {
    const now = performance.now();
    if (!sound) {
      if (now - this.asked > 500) this.waitsSince = now;
      this.asked = now;
    }
    if (this.missing[0] != file) this.missing = [file, ...this.missing.filter(other => other != file)];
    if (!file.wanted) this.wake?.();
    file.wanted = true;
  }

  async fetchAll() {
    const loaded = count => {  // a failed download reports a negative count
      if (count > 0) this.heard = performance.now();
    };
    while (this.missing.length) {
      const file = this.missing[0];
      try {
        const how = file == this.font ? {packed: true} : {read: response => response.blob()};
        const content = await download(file, {...how, again: file.failures > 0, loaded});
        if (this.missing.includes(file)) this.#take(file, content);
      } catch (error) {
        if (error.kind == 'gone' && file.wanted) return this.failed(error);
        console.warn('downloads', error);
        // If the host sends a wrong answer, the other files come first, and the pauses become longer.
        if (error.answered) {
          file.failures = (file.failures ?? 0) + 1;
          this.missing = [...this.missing.filter(other => other != file), file];
        }
        await Promise.race([sleep(PAUSE * Math.min(file.failures ?? 1, 30)), new Promise(resolve => this.wake = resolve)]);
      }
    }
  }

  #take(file, content) {
    this.missing = this.missing.filter(other => other != file);
    if (file != this.font) return file.blob = content;
    this.fontNode.contents = content;
    this.module._fontComplete();
  }

  // Returns the bytes of a file, for the program's file system.
  #read(node, pack, from, size) {
    let bytes = this.recent.get(node);
    if (bytes) return bytes;
    if (!pack.blob) this.#take(pack, new Blob([fetchAtOnce(pack)]));
    bytes = readAtOnce(pack.blob, from, size) ?? fetchAtOnce(pack).slice(from, from + size);  // browsers may lose blobs
    this.recent.set(node, bytes);
    this.recentSize += size;
    for (const [other, {length}] of this.recent) {
      if (this.recentSize <= RECENT || other == node) break;
      this.recent.delete(other);
      this.recentSize -= length;
    }
    return bytes;
  }

  // In the font of the first pack, most glyphs are overwritten with the byte GAP, which no glyph begins with
  // (web/first_glyphs.py). If the program reads such a glyph, it stays blank until the whole font is downloaded.
  #watchFont() {
    const GAP = 0xEE, {node} = this.module.FS.lookupPath('/content/font'), {read} = node.stream_ops;
    this.fontNode = node;
    node.stream_ops = {...node.stream_ops, read: (stream, buffer, offset, length, position) => {
      if (this.missing.includes(this.font) && node.contents[position] == GAP && node.contents[position + 1] == GAP)
        this.#want(this.font);
      return read(stream, buffer, offset, length, position);
    }};
  }
}
