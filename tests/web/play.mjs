// Plays the page in headless Chromium: node tests/web/play.mjs FOLDER, with the folder that tools/web makes. Ends with a
// picture of the page at the first step that fails.
import {createReadStream, existsSync, mkdirSync} from 'node:fs';
import {createServer} from 'node:http';
import {networkInterfaces} from 'node:os';
import {extname, join, normalize} from 'node:path';
import {Browser} from './browser.mjs';
import {Player} from './player.mjs';

const PICTURE = 'build/shots/web_failure.png';
const TYPES = {'.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css', '.json': 'application/json', '.webp': 'image/webp'};

// Serves the folder's files without any special settings, as a simple web host does.
const folder = process.argv[2];
const server = createServer(({url}, reply) => {
  const file = join(folder, normalize(url.split('?')[0].replace(/\/$/, '/index.html')));
  if (!existsSync(file)) return reply.writeHead(404).end();
  reply.writeHead(200, {'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream'});
  createReadStream(file).pipe(reply);
}).listen();
const {port} = server.address();

const browser = new Browser();
let page;
const before = "localStorage.setItem('advised', Date.now())";  // the home screen has been recommended already
const open = async address => page = await browser.open(`http://${address}:${port}/`, {before});
const card = title => page.until(`the card ${title}`, async () =>
  await page.run("document.getElementById('card_title')?.textContent") == title);

const start = `
  until btn_pressstart
  wait 1500
  tap btn_pressstart
`;
const enterAgain = `${start}
  tap LoginCharaPanel/btn_login
  until StoreGroundPanel
`;

const steps = {
  async 'a new keeper plays up to the end of the first fight'() {
    const player = new Player(await open('127.0.0.1'));
    await player.script(`${start}
      until NoticePanel/btn_close
      wait 1000
      tap NoticePanel/btn_close
      tap list_servers/item_1
      tap CreateCharaPanel/text_name
      wait 500
      type 小溪
    `);
    await page.press('确定');
    await player.script(`
      tap CreateCharaPanel/btn_yes
      tap LoginCharaPanel/btn_login
      until StoryPanel
      play
      tap quest_1001001
      play
      tap TRELYesNoPanel/lbtn_no
      play
      tap TRELYesPanel/lbtn_yes
    `);
  },
  async 'a second page of the same browser has to ask'() {
    const first = page;
    await open('127.0.0.1');
    await card('牧场已经在另一个页面打开');
    await browser.send('Target.closeTarget', {targetId: page.target});
    page = first;
  },
  async 'a browser that is killed finds the keeper again'() {
    await browser.kill();
    browser.start();
    await new Player(await open('127.0.0.1')).script(enterAgain);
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
    server.close();
    server.closeAllConnections();
    await page.reload();
    await new Player(page).script(enterAgain);
  },
  async 'plain http from another machine is for trying out, also by one page at a time'() {
    const own = Object.values(networkInterfaces()).flat().find(({family, internal}) => family == 'IPv4' && !internal);
    if (!own) return console.log('This machine is in no network.');
    server.listen(port);
    await open(own.address);
    await card('这个地址只供试玩');
    await page.press('开始试玩');
    await page.node('btn_pressstart');
    await open(own.address);
    await card('牧场已经在另一个页面打开');
  }
};

let failed = 0;
for (const [name, step] of Object.entries(steps)) {
  const began = Date.now();
  try {
    await step();
    const refused = page.log.find(line => line.includes('【refused】'));
    if (refused) throw new Error(refused);
    console.log(`${name}: ${((Date.now() - began) / 1000).toFixed(1)} s`);
  } catch (error) {
    mkdirSync('build/shots', {recursive: true});
    await page.shot(PICTURE);
    console.error(`Failed: ${name}\n${error.stack}\nSee ${PICTURE}. The page has logged:\n${page.log.join('\n')}`);
    failed = 1;
    break;
  }
}
await browser.close();
process.exit(failed);
