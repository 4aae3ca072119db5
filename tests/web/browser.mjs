// Controls headless Chromium as a phone: opens pages, touches them and takes pictures. Finds the game's buttons and
// other nodes by paths such as "MinigameOverPanel/btn_yes", as the scripts in tests/tours do.
import {spawn} from 'node:child_process';
import {mkdtempSync, rmSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

// Ends the program normally, so that the handler of 'exit' ends the browsers, too.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));

export const sleep = ms => new Promise(resolve => setTimeout(resolve, ms));

export class Browser {
  calls = new Map();
  pages = new Map();
  last = 0;
  profile = mkdtempSync(join(tmpdir(), 'keeper-browser-'));  // what pages have stored

  constructor() {
    process.on('exit', () => this.kill());
    this.start();
  }

  // Also called after kill(): the browser then finds what its pages had stored.
  start() {
    this.process = spawn(process.env.CHROMIUM ?? 'chromium', [
      '--headless=new', '--remote-debugging-pipe', `--user-data-dir=${this.profile}`, '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader', '--autoplay-policy=no-user-gesture-required', '--no-first-run', '--disable-sync',
      '--disable-background-networking', '--disable-component-update', '--disable-quic', '--lang=zh-CN',
      ...process.getuid() == 0 ? ['--no-sandbox'] : [], 'about:blank'
    ], {stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'], detached: true});
    this.process.on('error', error => { throw error; });
    let rest = '';
    this.process.stdio[4].setEncoding('utf8').on('data', data => {
      const messages = (rest + data).split('\0');
      rest = messages.pop();
      for (const message of messages) this.receive(JSON.parse(message));
    });
    this.process.stdio[3].on('error', () => {});  // ignores writes after the browser has ended
  }

  receive({id, result, error, method, params, sessionId}) {
    if (id) {
      const {resolve, reject, method} = this.calls.get(id);
      this.calls.delete(id);
      return error ? reject(new Error(`${method}: ${error.message}`)) : resolve(result);
    }
    this.pages.get(sessionId)?.heard(method, params);
  }

  send(method, params = {}, sessionId) {
    return new Promise((resolve, reject) => {
      this.calls.set(++this.last, {resolve, reject, method});
      this.process.stdio[3].write(JSON.stringify({id: this.last, method, params, sessionId}) + '\0');
    });
  }

  async open(url, options = {}) {
    const {targetId} = await this.send('Target.createTarget', {url: 'about:blank'});
    const {sessionId} = await this.send('Target.attachToTarget', {targetId, flatten: true});
    const page = new Page(this, sessionId, targetId, options);
    this.pages.set(sessionId, page);
    await page.start(url, options);
    return page;
  }

  // Ends the browser like a phone that runs out of memory: neither the browser nor its pages are notified.
  kill() {
    if (this.process.exitCode !== null || this.process.signalCode) return;
    const ended = new Promise(resolve => this.process.once('exit', resolve));
    process.kill(-this.process.pid, 'SIGKILL');
    return ended;
  }

  async close() {
    await this.kill();
    rmSync(this.profile, {recursive: true, force: true, maxRetries: 5});
  }
}

export class Page {
  log = [];

  constructor(browser, session, target, {scale = 2}) {
    Object.assign(this, {browser, session, target, scale});
  }

  send(method, params) { return this.browser.send(method, params, this.session); }

  // The page passes `test` on to startGame(), for example {development: 'rich'}.
  async start(url, {width = 360, height = 780, scale = 2, userAgent, test, before}) {
    await Promise.all(['Runtime', 'Page', 'Network', 'Log'].map(domain => this.send(`${domain}.enable`)));
    await this.size(width, height, scale);
    await this.send('Emulation.setTouchEmulationEnabled', {enabled: true, maxTouchPoints: 5});
    if (userAgent) await this.send('Emulation.setUserAgentOverride', {userAgent});
    await this.send('Page.addScriptToEvaluateOnNewDocument', {source: `window.keeperTest = ${JSON.stringify(test ?? {})}; ${before ?? ''}`});
    await this.load('Page.navigate', {url});
  }

  // Waits until the page has loaded. Don't call run() meanwhile: calls to a page that is being replaced never return.
  async load(method, params) {
    const loaded = new Promise(resolve => this.loaded = resolve);
    await this.send(method, params);
    await loaded;
  }
  reload() { return this.load('Page.reload'); }

  size(width, height, scale = this.scale) {
    return this.send('Emulation.setDeviceMetricsOverride', {
      width, height, deviceScaleFactor: scale, mobile: true, screenWidth: width, screenHeight: height,
      screenOrientation: width > height ? {type: 'landscapePrimary', angle: 90} : {type: 'portraitPrimary', angle: 0}
    });
  }

  heard(method, params) {
    let text;
    if (method == 'Page.loadEventFired') this.loaded();
    if (method == 'Runtime.consoleAPICalled') text = params.args.map(({value, description}) => value ?? description).join(' ');
    if (method == 'Runtime.exceptionThrown') text = params.exceptionDetails.exception?.description ?? params.exceptionDetails.text;
    if (method == 'Log.entryAdded') text = `${params.entry.text} ${params.entry.url ?? ''}`;
    if (text) this.log.push(text.slice(0, 2000));
    if (process.env.SHOW_LOG && text) console.log('  |', text.slice(0, 500));
  }

  async run(code) {
    const {result, exceptionDetails} = await this.send('Runtime.evaluate', {expression: code, awaitPromise: true, returnByValue: true});
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text);
    return result.value;
  }

  async until(what, condition, ms = 30000) {
    for (const began = Date.now(); Date.now() - began < ms; await sleep(100)) {
      const value = await condition();
      if (value) return value;
    }
    throw new Error(`${what} hasn't come within ${ms / 1000} s`);
  }

  // Returns a point of the page where a touch reaches the node, or null.
  async place(path) {
    const answer = await this.run(`(() => {
      const place = window.game?.whereIs(${JSON.stringify(path)}) ?? '!';
      if (place[0] == '!') return null;
      const box = canvas.getBoundingClientRect(), [x, y] = place.split(' ');
      return [box.left + x * box.width / canvas.width, box.top + y * box.height / canvas.height];
    })()`);
    return answer;
  }

  node(path, ms) { return this.until(path, () => this.place(path), ms); }

  touch(type, x, y) {
    return this.send('Input.dispatchTouchEvent', {type, touchPoints: type == 'touchEnd' ? [] : [{x, y, id: 0}]});
  }

  async tapAt(x, y) {
    await this.touch('touchStart', x, y);
    await sleep(60);
    await this.touch('touchEnd');
    await sleep(100);
  }

  async tap(path, ms) { await this.tapAt(...await this.node(path, ms)); }

  async swipe(x, y, dx, dy, ms = 200) {
    await this.touch('touchStart', x, y);
    for (let step = 1; step <= 10; ++step) {
      await sleep(ms / 10);
      await this.touch('touchMove', x + dx * step / 10, y + dy * step / 10);
    }
    await sleep(50);
    await this.touch('touchEnd');
  }

  // Taps one of the page's own buttons, found by its text.
  async press(text, ms) {
    await this.tapAt(...await this.until(`the button ${text}`, () => this.run(`(() => {
      const button = [...document.querySelectorAll('button')].find(button => button.textContent == ${JSON.stringify(text)} && button.getClientRects().length);
      const box = button?.getBoundingClientRect();
      return box && [box.left + box.width / 2, box.top + box.height / 2];
    })()`), ms));
  }

  async shot(file) {
    const {data} = await this.send('Page.captureScreenshot', {format: 'png'});
    writeFileSync(file, Buffer.from(data, 'base64'));
  }
}
