// Exports the whole storage to a single file, and reads such files. The file is compressed with gzip, which also
// detects damage. It begins with a line of JSON that lists the entries. Their bytes follow, one entry after the other.
import {addresses} from './addresses.js';
import {checkEntries} from './kept_files.js';
import {storage, StorageError} from './storage.js';

const KIND = 'keeper-save', FORMAT = 1;

const through = (parts, stream) => new Response(new Blob(parts).stream().pipeThrough(stream));

export async function makeKeeperFile(title) {
  const entries = [...await storage.readAll()];
  const date = new Date();
  const head = {
    kind: KIND, format: FORMAT, built: addresses.built, date: date.getTime(),
    entries: entries.map(([path, {length}]) => [path, length])
  };
  const packed = await through([JSON.stringify(head) + '\n', ...entries.map(([, bytes]) => bytes)],
                               new CompressionStream('gzip')).blob();
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => String(part).padStart(2, '0')).join('-');
  return new File([packed], `${title}-${day}.keeper`, {type: 'application/octet-stream'});
}

// Returns {date, entries} for storage.replaceAll(). Throws if the file is damaged or of another kind, or a StorageError
// of the kind 'newer' if a newer version of the game has saved it. Files of the first version lack `built`.
export async function readKeeperFile(file) {
  const bytes = new Uint8Array(await through([file], new DecompressionStream('gzip')).arrayBuffer());
  const end = bytes.indexOf(10);
  const head = JSON.parse(new TextDecoder().decode(bytes.subarray(0, end)));
  if (head.kind != KIND) throw new Error('another kind of file');
  if (head.built > addresses.built) throw new StorageError('newer');
  if (head.format > FORMAT) throw new Error('another format');
  const entries = new Map();
  let from = end + 1;
  for (const [path, length] of head.entries) entries.set(path, bytes.slice(from, from += length));
  if (from != bytes.length || !entries.size) throw new Error('sizes differ');
  checkEntries(entries);
  return {date: new Date(head.date), entries};
}
