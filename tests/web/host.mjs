// A small web host for the tests. It needs no special settings to serve the page, and misbehaves if a test asks for it.
import {existsSync, readFileSync, readdirSync} from 'node:fs';
import {createServer} from 'node:http';
import {extname, join, normalize} from 'node:path';

const TYPES = {'.html': 'text/html', '.js': 'text/javascript', '.json': 'application/json', '.webp': 'image/webp'};
const half = bytes => bytes.subarray(0, bytes.length / 2);

// Wrong answers to a request for a file. `headers` and `bytes` are those of the right answer.
const missing = reply => reply.writeHead(404).end();
const busy = reply => reply.writeHead(503).end();
const cutOff = (reply, headers, bytes) => reply.writeHead(200, headers).end(half(bytes));
const startPage = reply => reply.writeHead(200, {'Content-Type': 'text/html'}).end('<!doctype html><title>Welcome</title>');
const silence = () => {};

// What can go wrong while a new player opens the page. The host answers requests for `files` with `answer`; with
// `once`, only the first request for each file. Then the page says `says`, or otherwise shows the game's title and
// downloads everything. `before` is a script that runs before those of the page.
export const CASES = {
  'the files of this version are gone': {files: /^files\/start/, answer: missing, says: '游戏有新版本了'},
  'a missing file is answered with a page': {files: /^files\/program/, answer: startPage, says: '游戏有新版本了'},
  'there is no network': {files: /^files/, answer: reply => reply.destroy(), says: '没能连上网络'},
  'the host is busy for a moment': {files: /^files\/(start|program)/, answer: busy, once: true},
  'files are cut off': {files: /^files\/(start|content)/, answer: cutOff, once: true},
  'a connection is silent': {
    files: /^files\/start/, answer: silence, once: true,
    before: 'const wait = setTimeout; window.setTimeout = (work, ms, ...rest) => wait(work, ms / 10, ...rest);'
  }
};

export class Host {
  asked = [];     // the paths of all requests
  wrong = null;   // a value of CASES
  versions = {};  // name → edit, see publish()

  // `folder` is the one that tools/web makes.
  constructor(folder) {
    this.folder = folder;
    this.scripts = readdirSync(join(folder, 'files')).find(name => name.startsWith('page-'));
    this.server = createServer((request, reply) => this.#answer(request, reply)).listen();
    this.port = this.server.address().port;
  }

  // Ends all connections, as if there were no network. start() continues at the same address.
  stop() {
    this.server.close();
    this.server.closeAllConnections();
  }
  start() { this.server.listen(this.port); }

  // Replaces index.html with that of another version of the page. Its scripts are the same, except for what
  // `edit(text, path)` changes.
  publish(name, edit = text => text) {
    this.current = `page-${name}`;
    this.versions[this.current] = edit;
  }

  #answer({url}, reply) {
    const path = normalize(url.split('?')[0]).slice(1) || 'index.html';
    const version = path.split('/')[1] in this.versions ? path.split('/')[1] : path == 'index.html' && this.current;
    const file = join(this.folder, version ? path.replace(version, this.scripts) : path);
    const {files, answer, once} = this.wrong ?? {}, again = this.asked.includes(path);
    this.asked.push(path);
    if (!existsSync(file)) return missing(reply);
    let bytes = readFileSync(file);
    if (version && /\.(html|js|json)$/.test(path))
      bytes = Buffer.from(this.versions[version](String(bytes).replaceAll(this.scripts, version), path));
    const headers = {'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream'};
    if (files?.test(path) && !(once && again)) answer(reply, headers, bytes);
    else reply.writeHead(200, headers).end(bytes);
  }
}
