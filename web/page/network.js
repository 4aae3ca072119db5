// Sends the program's requests either to the server in its worker, or to the network.
const SERVER = 'http://127.0.0.1:1/';

export class Network {
  // `startWorker()` resolves to the first message for server_worker.js.
  constructor({startWorker, fail}) {
    this.startWorker = startWorker;
    this.fail = fail;
    this.running = new Map();  // request number → function that cancels the request
    this.program = null;       // set before the first request
    this.before = async () => {};  // called before each request to the server; stores the game's files
    this.asked = new Map();  // request number → message to the server that has no reply yet
    this.#open();
  }

  // ---- Called by web/http.cpp.

  send(number, method, url, headers, body, stallMs) {
    if (url.startsWith(SERVER)) this.#ask(number, method, url.slice(SERVER.length), body);
    else this.#sendOut(number, method, url, headers, body, stallMs);
  }

  cancel(number) {
    this.running.get(number)?.();
    this.running.delete(number);
  }

  // ----

  // Passes the reply to the program. A `status` of 0 means that no reply has arrived.
  #done(number, status, bytes = new Uint8Array(0)) {
    if (!this.running.delete(number)) return;
    const module = this.program, at = module._malloc(bytes.length || 1);
    module.HEAPU8.set(bytes, at);
    module._requestDone(number, status, at, bytes.length);
    module._free(at);
  }

  async #ask(number, method, path, body) {
    this.running.set(number, () => {});
    const zone = this.program._timeZone();
    try {
      await this.before();
    } catch (error) {
      return this.fail(error.kind ?? 'storage', error);
    }
    if (!this.running.has(number)) return;
    const message = {number, method, path, body, zone};
    this.asked.set(number, message);
    this.worker?.postMessage(message);
  }

  async #open() {
    this.worker = null;
    let start;
    try {
      start = await this.startWorker();
    } catch (error) {
      return this.fail(error.kind ?? 'crash', error);
    }
    const worker = new Worker(new URL('./server_worker.js', import.meta.url), {type: 'module'});
    worker.onmessage = ({data}) => {
      if (data.failed) return this.fail(data.failed, data.detail);
      this.asked.delete(data.number);
      if (data.last) this.#open();
      this.#done(data.number, data.status, data.bytes);
    };
    // The event has a message only if the script was loaded.
    worker.onerror = event => event.message
      ? this.fail('crash', `server: ${event.message} ${event.filename}:${event.lineno}`) : this.fail('network', 'server_worker.js');
    for (const message of [start, ...this.asked.values()]) worker.postMessage(message);
    this.worker = worker;
  }

  #sendOut(number, method, url, headers, body, stallMs) {
    const request = new XMLHttpRequest();
    request.open(method, url);
    request.responseType = 'arraybuffer';
    for (const line of headers.split('\n').slice(0, -1)) {
      const colon = line.indexOf(': ');
      try {
        request.setRequestHeader(line.slice(0, colon), line.slice(colon + 2));
      } catch {}  // browsers don't allow setting some headers
    }
    let stalls;
    const alive = () => {
      clearTimeout(stalls);
      stalls = setTimeout(() => request.abort(), 4 * stallMs);
    };
    request.onprogress = ({loaded, total}) => {
      alive();
      if (this.running.has(number)) this.program._requestProgress(number, loaded, total);
    };
    request.onloadend = () => {
      clearTimeout(stalls);
      this.#done(number, request.status, new Uint8Array(request.response ?? 0));
    };
    this.running.set(number, () => {
      request.onloadend = null;
      clearTimeout(stalls);
      request.abort();
    });
    alive();
    request.send(body.length ? body : null);
  }
}
