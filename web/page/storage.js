// The data that game and server store in this browser: an IndexedDB database that maps paths to bytes. Pages and
// workers share it. Only one page at a time can write, which is the last one that called claim().
import {addresses} from './addresses.js';

const OWNER = 'owner', FILES = 'files';  // names of the key and of the object store

// `kind` is
// - 'owner' if another page has claimed the storage,
// - 'newer' if a newer version of the game has used the data,
// - 'full' if the disk is full,
// - 'lost' if the browser has ended the process of its databases. Only reloading the page helps.
// - 'storage' for all other errors.
export class StorageError extends Error {
  constructor(kind, cause) {
    super(`storage: ${kind}${cause ? `, ${cause.name}: ${cause.message}` : ''}`);
    this.kind = kind;
  }
}

const sleep = ms => new Promise(resolve => setTimeout(resolve, ms));

// Deletes the downloads that are cached for starts without a network. Does nothing without a network, and returns false
// if there was nothing to delete.
async function deleteDownloads() {
  if (!self.caches || !navigator.onLine) return false;
  const names = (await caches.keys()).filter(name => name.startsWith('keeper'));
  return (await Promise.all(names.map(name => caches.delete(name)))).length > 0;
}

const result = request => new Promise((resolve, reject) => {
  request.onsuccess = () => resolve(request.result);
  request.onerror = () => reject(request.error);
});

// Copies bytes that are only a part of a larger buffer, such as the program's memory. Otherwise the whole buffer would
// be stored.
const alone = bytes => bytes.byteLength == bytes.buffer.byteLength ? bytes : bytes.slice();

// The owner's value contains the time of the build. The first version of the page stored a value that begins with a
// digit.
const newOwner = () => `b${addresses.built}-${Math.random()}`;

class Storage {
  // In a worker, `owner` is the result of the page's claim().
  owner = null;

  // Gives this page the right to write. From now on, writes by the previous owner fail. Fails if a newer version of the
  // game has used the data, because this version would delete fields that it doesn't know.
  async claim() {
    const owner = newOwner();
    await this.withOwner((store, stored) => {
      const [, built] = /^b(\d+)/.exec(stored) ?? [];
      if (built > addresses.built) throw new StorageError('newer');
      store.put(owner, OWNER);
    });
    return this.owner = owner;
  }

  // Returns a Map with the bytes of all paths that begin with `prefix`.
  async readAll(prefix = '') {
    const range = IDBKeyRange.bound(prefix, prefix + '\uffff');
    const [paths, values] = await this.run('readonly', store =>
      Promise.all([result(store.getAllKeys(range)), result(store.getAll(range))]));
    return new Map(paths.map((path, i) => [path, values[i]]).filter(([path]) => path != OWNER));
  }

  async holds(prefix) {
    return await this.run('readonly', store => result(store.count(IDBKeyRange.bound(prefix, prefix + '\uffff')))) > 0;
  }

  // Stores a Map from paths to bytes. Paths with null are deleted. When the promise resolves, all changes are on the
  // disk. If it rejects, nothing has changed.
  write(changes) {
    return this.change(store => {
      for (const [path, bytes] of changes) bytes ? store.put(alone(bytes), path) : store.delete(path);
    });
  }

  // Replaces all data. Afterwards, no running game can write, not even this page's: nobody knows the new owner.
  replaceAll(files) {
    return this.run('readwrite', store => {
      store.clear();
      store.put(newOwner(), OWNER);
      for (const [path, bytes] of files) store.put(bytes, path);
    });
  }

  change(make) {
    return this.withOwner((store, stored) => {
      if (stored !== this.owner) throw new StorageError('owner');
      make(store);
    });
  }

  // Calls make(store, stored) with the stored owner, within the event of the request. A promise would be too late: while
  // the game reads a file with a blocking request, Firefox handles events but no promises, and ends the transaction.
  withOwner(make) {
    return this.run('readwrite', store => new Promise((resolve, reject) => {
      const request = store.get(OWNER);
      request.onerror = () => reject(request.error);
      request.onsuccess = () => {
        try {
          resolve(make(store, request.result));
        } catch (error) {
          reject(error);
          store.transaction.abort();
        }
      };
    }));
  }

  // If the disk is full, deletes the cached downloads, and tries again for ten seconds, because browsers count the
  // space as free only later.
  async run(mode, work) {
    for (let attempt = 0;; ++attempt) {
      try {
        return await this.connected(mode, work);
      } catch (error) {
        if (error.kind != 'full' || attempt == 20) throw error;
        const deleted = await deleteDownloads().catch(() => false);  // each time, because the game may be downloading more
        if (!attempt && !deleted) throw error;
        await sleep(500);
      }
    }
  }

  async connected(mode, work) {
    try {
      return await this.transaction(mode, work);
    } catch (error) {
      // Safari drops connections of pages that were in the background.
      if (error.name != 'InvalidStateError' && error.name != 'UnknownError') throw this.explain(error);
      this.database = null;
    }
    return this.transaction(mode, work).catch(error => { throw this.explain(error); });
  }

  async transaction(mode, work) {
    const database = this.database ?? await this.connect();
    const transaction = database.transaction(FILES, mode, {durability: 'strict'});
    const ended = new Promise((resolve, reject) => {
      transaction.oncomplete = resolve;
      transaction.onabort = () => reject(transaction.error);
    });
    ended.catch(() => {});  // avoids a warning: if `work` fails, only its error is reported
    let value;
    try {
      value = await work(transaction.objectStore(FILES));
    } catch (error) {
      try {
        transaction.abort();
      } catch { /* it has ended already */ }
      throw error;
    }
    await ended;
    return value;
  }

  async connect() {
    try {
      const opening = indexedDB.open('keeper', 1);
      opening.onupgradeneeded = () => opening.result.createObjectStore(FILES);
      this.database = await result(opening);
    } catch (error) {
      throw this.explain(error);
    }
    this.database.onclose = () => this.database = null;
    // Lets a newer version of the page change the structure of the database.
    this.database.onversionchange = () => {
      this.database?.close();
      this.database = null;
    };
    return this.database;
  }

  explain(error) {
    if (error instanceof StorageError) return error;
    if (/server lost/i.test(error?.message)) return new StorageError('lost', error);
    return new StorageError({QuotaExceededError: 'full', VersionError: 'newer'}[error?.name] ?? 'storage', error);
  }
}

export const storage = new Storage();
