// Exports the whole storage to a single file, and reads such files. The file is compressed with gzip, which also
// detects damage. It begins with a line of JSON that lists the entries. Their bytes follow, one entry after the other.
import {storage} from './storage.js';

const KIND = 'keeper-save', FORMAT = 1;

const through = (parts, stream) => new Response(new Blob(parts).stream().pipeThrough(stream));

export async function makeKeeperFile(title) {
  const entries = [...await storage.readAll()];
  const date = new Date();
  const head = {kind: KIND, format: FORMAT, date: date.getTime(), entries: entries.map(([path, {length}]) => [path, length])};
  const packed = await through([JSON.stringify(head) + '\n', ...entries.map(([, bytes]) => bytes)],
                               new CompressionStream('gzip')).blob();
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => String(part).padStart(2, '0')).join('-');
  return new File([packed], `${title}-${day}.keeper`, {type: 'application/octet-stream'});
}

// Returns {date, entries} for storage.replaceAll(). Throws if the file is damaged or of another kind.
export async function readKeeperFile(file) {
  const bytes = new Uint8Array(await through([file], new DecompressionStream('gzip')).arrayBuffer());
  const end = bytes.indexOf(10);
  const head = JSON.parse(new TextDecoder().decode(bytes.subarray(0, end)));
  if (head.kind != KIND || head.format > FORMAT) throw new Error('another kind of file');
  const entries = new Map();
  let from = end + 1;
  for (const [path, length] of head.entries) {
    if (!/^(game|server)\//.test(path)) throw new Error(`not a path of the game: ${path}`);
    entries.set(path, bytes.slice(from, from += length));
  }
  if (from != bytes.length || !entries.size) throw new Error('sizes differ');
  return {date: new Date(head.date), entries};
}
