// Plays one part of the test: node tests/web/play.mjs FOLDER PART [WORD], with the folder that tools/web makes. With a
// WORD, plays only the steps whose name contains it. Ends with a picture of the page at the first step that fails.
import {mkdirSync} from 'node:fs';
import {networkInterfaces} from 'node:os';
import {Browser} from './browser.mjs';
import {CASES, Host} from './host.mjs';
import {sleep} from './page.mjs';
import {Player} from './player.mjs';
import {Firefox, WebKit} from './webdriver.mjs';

const [folder, part, word = ''] = process.argv.slice(2);
const PICTURE = `build/shots/web_failure_${part}.png`;
const host = new Host(folder), address = `http://127.0.0.1:${host.port}/`;
let browser, page;

const start = `
  until btn_pressstart
  wait 1500
  tap btn_pressstart
`;
const enter = `${start}
  tap LoginCharaPanel/btn_login
`;
const enterAgain = `${enter}
  until StoreGroundPanel
`;

async function createKeeper(player) {
  await player.script(`${start}
    until NoticePanel/btn_close
    wait 1000
    tap NoticePanel/btn_close
    tap list_servers/item_1
    tap CreateCharaPanel/text_name
    type 小溪
  `);
  await page.press('确定');
  await player.script(`
    tap LoginCharaPanel/btn_login
    until StoryPanel
  `);
}

// Turns the phone and back, and uses the back gesture. Both leave the game as it was.
async function disturb() {
  const pixels = () => page.run('canvas.width * canvas.height'), all = await pixels();
  await page.size(780, 360);
  await page.until('the turned game', async () => await pixels() < all);
  await page.size(360, 780);
  await page.until('the game in its full size', async () => await pixels() == all);
  await page.run('history.back()');
  await sleep(500);
  await page.node('StoryPanel');
}

const options = {
  scale: 1,  // fewer pixels than a phone has, because the browsers draw without a GPU
  before: "localStorage.setItem('advised', Date.now())"  // the home screen has been recommended already
};
const open = async (url = address) => page = await browser.open(url, options);

// Each step continues where the one before it has ended.
const play = {
  async 'a new keeper plays up to the end of the first fight'() {
    const player = new Player(await open());
    await createKeeper(player);
    await disturb();
    await player.script(`
      play
      tap quest_1001001
      play
      tap TRELYesNoPanel/lbtn_yes
      play
      tap TRELYesPanel/lbtn_yes
    `);
  },
  async 'a second page of the same browser has to ask'() {
    const first = page;
    await open();
    await page.card('牧场已经在另一个页面打开');
    await page.close();
    page = first;
  },
  async 'a browser that is killed finds the keeper again'() {
    await browser.kill();
    browser.start();
    await new Player(await open()).script(enterAgain);
  },
  async 'the game continues after the background, also if the phone has taken the GPU away'() {
    await page.reload();
    await page.node('btn_pressstart');
    const show = targetId => browser.send('Target.activateTarget', {targetId});
    const {targetId} = await browser.send('Target.createTarget', {url: 'about:blank'});
    await show(targetId);
    await page.until('the background', () => page.run('document.hidden'));
    await page.run("(window.gpu = canvas.getContext('webgl2').getExtension('WEBGL_lose_context')).loseContext()");
    await show(page.target);
    await page.run('new Promise(requestAnimationFrame).then(() => gpu.restoreContext())');
    await new Player(page).script(enterAgain);
  },
  async 'the game starts without a network'() {
    await page.until('the kept start', () => page.run("caches.match('./').then(Boolean)"));
    host.wrong = {files: /^index/, answer: reply => reply.writeHead(429).end()};
    await page.reload();
    await page.node('btn_pressstart');
    host.wrong = null;
    host.stop();
    await page.reload();
    await new Player(page).script(enterAgain);
    host.start();
  }
};

const faults = {
  async 'the running game writes nothing into a keeper from a file, and files with foreign entries are refused'() {
    await open();
    await page.node('btn_pressstart');
    const scripts = await page.run("document.querySelector('script[src]').src.replace('page.js', '')");
    const accepted = await page.run(`(async () => {
      const {readKeeperFile} = await import('${scripts}keeper_file.js');
      const accepted = [];
      for (const key of ['game/x@0', 'game/x', 'game/x@99999999999', 'game/../content/font@0', 'owner']) {
        const text = JSON.stringify({kind: 'keeper-save', format: 1, date: 0, entries: [[key, 1]]}) + '\\n.';
        const file = new Response(new Blob([text]).stream().pipeThrough(new CompressionStream('gzip')));
        await readKeeperFile(await file.blob()).then(() => accepted.push(key), () => {});
      }
      return accepted.join();
    })()`);
    if (accepted != 'game/x@0') throw new Error(`accepted: ${accepted}`);
    await page.run(`import('${scripts}storage.js').then(async ({storage}) => {
      window.before = true;
      await storage.replaceAll(new Map([['game/restored@0', new Uint8Array(1)]]));
      game.module.FS.writeFile('/game/late', 'late');
    })`);
    await page.until('the reload', () => page.run('!window.before && Boolean(window.game)').catch(() => false));
    const files = await page.run("game.module.FS.readdir('/game').join()");
    if (!files.includes('restored') || files.includes('late')) throw new Error(`restored: ${files}`);
  },
  async 'an old version refuses the data of a newer one'() {
    await page?.close();
    const later = text => text.replace('"built": ', '$&9');
    const restructured = text => later(text).replace("open('keeper', 1)", "open('keeper', 2)").replace(/opening.onupgradeneeded.*/, '');
    for (const [name, edit] of Object.entries({later, restructured})) {
      host.publish(name, edit);
      await open();  // while the page with the old version is still open
      await page.node('btn_pressstart');
      host.publish('old');
      await page.reload();
      await page.card('游戏有新版本了');
    }
    host.publish('restructured', restructured);
    const loaded = new Promise(resolve => page.loaded = resolve);
    await page.press('再试一次');
    await loaded;
    await page.node('btn_pressstart');
    host.publish('old');
  },
  async 'the words are drawn if everything is downloaded while the page shows advice'() {
    page = await browser.open(address, {...options, fresh: true, userAgent: 'iPhone Safari/'});
    await page.card('先放到主屏幕，再开始');
    const complete = "performance.getEntriesByType('resource').some(({name}) => name.includes('/font.'))";
    await page.until('the whole font', () => page.run(complete));
    await sleep(1000);  // until it is unpacked
    await page.press('先在这里试玩');
    await page.node('btn_pressstart');
    if (page.log.some(line => line.includes('【字体】'))) throw new Error('the page shows boxes instead of words');
    await page.close();
  },
  async 'the title reports no download while only its music is missing'() {
    const late = (reply, headers, bytes) => setTimeout(() => reply.writeHead(200, headers).end(bytes), 4000);
    host.wrong = {files: /^files\/content/, answer: late};
    page = await browser.open(address, {...options, fresh: true});
    await page.node('btn_pressstart');
    await sleep(3000);
    if (await page.run("!document.getElementById('waiting').hidden")) throw new Error('the page shows a message');
    host.wrong = null;
    await page.close();
  },
  async 'plain http from another machine is for trying out, also by one page at a time'() {
    const own = Object.values(networkInterfaces()).flat().find(({family, internal}) => family == 'IPv4' && !internal);
    if (!own) return console.log('This machine is in no network.');
    const start = async () => {
      await open(`http://${own.address}:${host.port}/`);
      await page.press('开始试玩');
      await page.node('btn_pressstart');
      return page;
    };
    const first = await start(), second = await start();
    await second.close();
    await browser.send('Target.activateTarget', {targetId: first.target});
    page = first;
    await page.tap('btn_pressstart');
    await page.card('牧场已经在另一个页面打开');
  }
};
for (const [name, wrong] of Object.entries(CASES)) {
  faults[name] = async () => {
    host.asked = [];
    host.wrong = wrong;
    page = await browser.open(address, {...options, before: `${options.before}; ${wrong.before ?? ''}`, fresh: true});
    if (wrong.says) {
      await page.until(wrong.says, () => page.run(`document.body.innerText.includes('${wrong.says}')`));
      host.wrong = null;
      await page.reload();
    }
    await page.node('btn_pressstart');
    if (!wrong.says) await page.until('the last download', () => page.run('!game.module.downloads.missing.length'));
    host.wrong = null;
    await page.close();
  };
}

const reload = {
  async 'a new keeper is still there after a reload'() {
    await createKeeper(new Player(await open()));
    await disturb();
    await page.reload();
    await new Player(page).script(`${enter}
      until StoryPanel
    `);
  }
};

async function run(name, step) {
  const began = Date.now();
  try {
    await step();
    const refused = page.log.find(line => line.includes('【refused】'));
    if (refused) throw new Error(refused);
    console.log(`${part}: ${name}: ${((Date.now() - began) / 1000).toFixed(1)} s`);
  } catch (error) {
    mkdirSync('build/shots', {recursive: true});
    await page?.shot(PICTURE).catch(() => {});
    console.error(`Failed: ${part}: ${name}\n${error.stack}\nSee ${PICTURE}. The page has logged:\n${page?.log.join('\n')}`);
    process.exit(1);
  }
}

const parts = {
  chromium: [Browser, play], faults: [Browser, faults], firefox: [Firefox, reload], webkit: [WebKit, reload]
};
const [Kind, steps] = parts[part];
browser = new Kind();
for (const [name, step] of Object.entries(steps))
  if (name.includes(word)) await run(name, step);
process.exit();
