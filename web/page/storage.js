// What the game and its server keep in this browser: an IndexedDB database whose keys are paths and whose values are
// bytes. Pages and workers share it. Only one page at a time may write: the last one that called claim().
const OWNER = 'owner', FILES = 'files';  // names of the key and of the object store

// `kind` says what has happened: 'owner' (another page has claimed the storage), 'full' or 'storage' (anything else).
export class StorageError extends Error {
  constructor(kind, cause) {
    super(`storage: ${kind}${cause ? `, ${cause.name}: ${cause.message}` : ''}`);
    this.kind = kind;
  }
}

const result = request => new Promise((resolve, reject) => {
  request.onsuccess = () => resolve(request.result);
  request.onerror = () => reject(request.error);
});

// Without the rest of a buffer that the bytes are only a part of, such as the program's memory.
const alone = bytes => bytes.byteLength == bytes.buffer.byteLength ? bytes : bytes.slice();

class Storage {
  // For a worker, with the owner that its page has got from claim().
  async open(owner) {
    this.owner = owner;
    await this.connect();
  }

  // Takes the storage over. Writes of the page that had it before fail from now on.
  async claim() {
    const owner = `${Date.now()}-${Math.random()}`;
    await this.run('readwrite', store => store.put(owner, OWNER));
    return this.owner = owner;
  }

  // A Map from each path that begins with `prefix` to its bytes.
  async readAll(prefix = '') {
    const range = IDBKeyRange.bound(prefix, prefix + '\uffff');
    const [paths, values] = await this.run('readonly', store =>
      Promise.all([result(store.getAllKeys(range)), result(store.getAll(range))]));
    return new Map(paths.map((path, i) => [path, values[i]]).filter(([path]) => path != OWNER));
  }

  async holds(prefix) {
    return await this.run('readonly', store => result(store.count(IDBKeyRange.bound(prefix, prefix + '\uffff')))) > 0;
  }

  // Takes a Map from paths to bytes, or to null for what is to be deleted. Either all of it is on the disk when the promise
  // resolves, or nothing has changed.
  write(changes) {
    return this.change(store => {
      for (const [path, bytes] of changes) bytes ? store.put(alone(bytes), path) : store.delete(path);
    });
  }

  // The same, but nothing else remains.
  replaceAll(files) {
    return this.change(store => {
      store.clear();
      store.put(this.owner, OWNER);
      for (const [path, bytes] of files) store.put(bytes, path);
    });
  }

  change(make) {
    return this.run('readwrite', async store => {
      if (await result(store.get(OWNER)) !== this.owner) throw new StorageError('owner');
      make(store);
    });
  }

  async run(mode, work) {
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
    ended.catch(() => {});  // if `work` fails, its error counts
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
    return this.database;
  }

  explain(error) {
    if (error instanceof StorageError) return error;
    return new StorageError(error?.name == 'QuotaExceededError' ? 'full' : 'storage', error);
  }
}

export const storage = new Storage();
