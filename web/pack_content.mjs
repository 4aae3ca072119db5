// Packs the content and the program for the page:
//   node web/pack_content.mjs CONTENT FONT FIRST_GLYPHS PROGRAM COMPRESSED TARGET
// Packs are written to TARGET/files, and their addresses to TARGET/page/addresses.js. File names contain a checksum, so
// that a browser never mixes two versions. `built` is the time of the build in seconds since 1970. By it, the page
// recognises data of a newer version. COMPRESSED is a folder in which the next build finds what hasn't changed.
import {execFile} from 'node:child_process';
import {createHash} from 'node:crypto';
import {existsSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, writeFileSync} from 'node:fs';
import {join, relative} from 'node:path';
import {promisify} from 'node:util';
import {gzipSync} from 'node:zlib';

const [content, font, firstGlyphs, program, compressed, target] = process.argv.slice(2);
const PACK = 1 << 20;  // approximate size of a pack in bytes

const filesBelow = folder => readdirSync(folder, {withFileTypes: true}).flatMap(
    entry => entry.isDirectory() ? filesBelow(join(folder, entry.name)) : [join(folder, entry.name)]);
const checksum = bytes => createHash('sha256').update(bytes).digest('hex').slice(0, 16);
const publish = (name, bytes) => {
  const path = `${name}.${checksum(bytes)}.bin`;
  writeFileSync(join(target, 'files', path), bytes);
  return {address: `../${path}`, size: bytes.length};
};

// START matches the files that are read before the title shows, and those of the server. The other files are downloaded
// in the order of the patterns in LATER. Files that match none of them come last.
const START = /^[^/]*$|^(FenLore|codes)\/|^data\/[^/]*$|^ui\/(baseui|title|qelLoader|mainui|clips|catalogue\.txt)$/;
const LATER = [
  // The game reads these files directly, so it would stop until they are downloaded.
  /^ui\//,
  /^data\/snd\/(bgm\/bgm_theme|effect\/click)|^data\/img\/(event\/notice|avatar\/avatar_|bg\/bg_farm)/,
  /^data\/img\/monster\/q/, /^data\/snd\/(effect|voice|bgm\/bgm_farm)|^data\/img\/(face|roll|obj|ui|sp|farmevent)/,
  /^data\/img\/(city|item|avatar|skill|monster\/a)/, /^data\/img\/(story|monster|common)/, /^data\/img\/(?!cht)/, /^data\/snd/
];
// The first story comes before everything else. It doesn't wait for its music.
const firstScript = readFileSync(join(content, 'FenLore/scripts/sys_guide_1.json'), 'utf8');
const firstStory = ['ui/story'].concat(JSON.parse(readFileSync(join(content, 'FenLore/FenLoreFileList.json'))).files
  .filter(({name}) => firstScript.includes(`"${name}"`) && !name.startsWith('bgm_')).map(({src}) => src));
const need = path => firstStory.includes(path) ? -1 : [...LATER, /^/].findIndex(rule => rule.test(path));
const first = [], rest = [];
for (const file of filesBelow(content).sort()) {
  const path = relative(content, file);
  if (path == 'made.json') continue;
  let bytes = readFileSync(file);
  if (path == 'settings.json')
    bytes = Buffer.from(String(bytes).replace('"fontFile": ""', '"fontFile": "app:/font"'));
  (START.test(path) ? first : rest).push({path, bytes});
}
first.push({path: 'font', bytes: readFileSync(firstGlyphs)});

rest.sort((a, b) => need(a.path) - need(b.path));
const later = [];
let size = 0, group;
for (const {path, bytes} of rest) {
  if (size > PACK || group != need(path)) later.push({files: [], parts: []}), size = 0, group = need(path);
  const pack = later.at(-1);
  pack.files.push([path, bytes.length]);
  pack.parts.push(bytes);
  size += bytes.length;
}
const listed = later.map(({files, parts}) => ({...publish('content', Buffer.concat(parts)), files}));
const wholeFont = publish('font', gzipSync(readFileSync(font), {level: 9}));
const list = Buffer.from(JSON.stringify({files: first.map(({path, bytes}) => [path, bytes.length]), later: listed, font: wholeFont}));
const length = Buffer.alloc(4);
length.writeUInt32LE(list.length);

// zopfli's files are 5 % smaller than gzip's, but it takes a minute.
const compress = async (name, bytes) => {
  const file = join(compressed, `${name}.${checksum(bytes)}.gz`), unfinished = join(compressed, name);
  if (!existsSync(file)) {
    for (const old of readdirSync(compressed)) if (old.startsWith(name)) rmSync(join(compressed, old));
    writeFileSync(unfinished, bytes);
    await promisify(execFile)('zopfli', [unfinished]);
    renameSync(unfinished + '.gz', file);
    rmSync(unfinished);
  }
  return publish(name, readFileSync(file));
};
mkdirSync(compressed, {recursive: true});
const [start, code] = await Promise.all([
  compress('start', Buffer.concat([length, list, ...first.map(({bytes}) => bytes)])),
  compress('program', readFileSync(program))
]);
writeFileSync(join(target, 'page/addresses.js'), `export const addresses = ${JSON.stringify(
    {built: Math.floor(Date.now() / 1000), start, program: code}, null, 2)};\n`);
console.log(`until the title ${start.size + code.size} bytes, later ${rest.reduce((sum, {bytes}) => sum + bytes.length, 0)}`);
