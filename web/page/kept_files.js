// Saves a folder of the program's file system to the browser's storage, and loads it again. Files are stored in blocks,
// because a transaction changes only a few blocks of the server's database. Keys look like "server/world.sqlite@3".
const BLOCK = 16384;
const KEY = /^((?:game|server)(?:\/[\w~-][\w.~-]*)+)@(0|[1-9]\d{0,4})$/;

// Throws if load() couldn't load these entries of a storage: a Map from keys to bytes.
export function checkEntries(entries) {
  for (const [key, {length}] of entries) {
    const [, path, number] = KEY.exec(key) ?? [];
    const follows = number == 0 || entries.get(`${path}@${number - 1}`)?.length == BLOCK;
    if (!path || !follows || length > BLOCK) throw new Error(`not a block of the game's files: ${key}`);
  }
}

export class KeptFiles {
  // `module` is the program before its start, and `folder` a path such as "/server".
  constructor(module, folder, storage) {
    this.FS = module.FS;
    this.folder = folder;
    this.storage = storage;
    this.stored = new Map();  // path → number of blocks in the storage
    this.changed = new Map();  // path → set of changed block numbers, or null if all blocks have changed
    this.saving = Promise.resolve();  // the last save; the next one waits for it
  }

  async load() {
    const {FS} = this, files = new Map();
    FS.mkdirTree(this.folder);
    for (const [key, bytes] of await this.storage.readAll(this.folder.slice(1) + '/')) {
      const mark = key.lastIndexOf('@'), path = '/' + key.slice(0, mark);
      if (!files.has(path)) files.set(path, []);
      files.get(path)[+key.slice(mark + 1)] = bytes;
    }
    for (const [path, blocks] of files) {
      const all = new Uint8Array((blocks.length - 1) * BLOCK + blocks[blocks.length - 1].length);
      blocks.forEach((bytes, number) => all.set(bytes, number * BLOCK));
      FS.mkdirTree(path.slice(0, path.lastIndexOf('/')));
      FS.writeFile(path, all);
      this.stored.set(path, blocks.length);
    }
    this.#watch();
  }

  // Resolves when all changes up to now are stored. If this fails, the next call stores them too.
  save() {
    return this.saving = this.saving.catch(() => {}).then(() => this.#write());
  }

  async #write() {
    if (!this.changed.size) return;
    const taken = this.changed, sizes = new Map(), changes = new Map();
    this.changed = new Map();
    for (const [path, blocks] of taken) {
      const bytes = this.#read(path), before = this.stored.get(path) ?? 0;
      const count = bytes ? Math.max(1, Math.ceil(bytes.length / BLOCK)) : 0;
      const key = number => path.slice(1) + '@' + number;
      for (let number = 0; number < count; ++number)
        if (!blocks || blocks.has(number) || number >= before)
          changes.set(key(number), bytes.slice(number * BLOCK, (number + 1) * BLOCK));
      for (let number = count; number < before; ++number) changes.set(key(number), null);
      sizes.set(path, count);
    }
    try {
      await this.storage.write(changes);
    } catch (error) {
      for (const [path, blocks] of taken) this.#mark(path, blocks);
      throw error;
    }
    for (const [path, count] of sizes) this.stored.set(path, count);
  }

  #read(path) {
    const found = this.FS.analyzePath(path).object;
    if (!found || !this.FS.isFile(found.mode)) return null;
    return found.contents ? found.contents.subarray(0, found.usedBytes) : new Uint8Array(0);
  }

  #mark(path, blocks) {
    // Skips unfinished files, which are renamed when they are complete, and the database's journal, which is empty
    // after each transaction.
    if (!path.startsWith(this.folder + '/') || path.endsWith('.~new') || path.endsWith('-journal')) return;
    const known = this.changed.get(path);
    if (!blocks || known === null) this.changed.set(path, null);
    else this.changed.set(path, known ? new Set([...known, ...blocks]) : new Set(blocks));
  }

  #markAllOf(node) {
    if (this.FS.isDir(node.mode)) Object.values(node.contents).forEach(inner => this.#markAllOf(inner));
    else this.#mark(this.FS.getPath(node), null);
  }

  // Wraps the operations of the file system, because it sends no events.
  #watch() {
    const {FS} = this, {file, dir} = FS.filesystems.MEMFS.ops_table;
    const {write} = file.stream, {setattr} = file.node, {rename, unlink} = dir.node;
    file.stream.write = (stream, buffer, offset, length, position, own) => {
      const from = Math.min(position, stream.node.usedBytes), blocks = [];
      const count = write(stream, buffer, offset, length, position, own);
      for (let at = Math.floor(from / BLOCK); at * BLOCK < position + count; ++at) blocks.push(at);
      this.#mark(FS.getPath(stream.node), blocks);
      return count;
    };
    file.node.setattr = (node, attributes) => {
      setattr(node, attributes);
      if (attributes.size !== undefined) this.#mark(FS.getPath(node), null);
    };
    dir.node.rename = (node, folder, name) => {
      this.#markAllOf(node);
      rename(node, folder, name);
      this.#markAllOf(node);
    };
    dir.node.unlink = (parent, name) => {
      this.#mark(FS.getPath(parent) + '/' + name, null);
      unlink(parent, name);
    };
  }
}
