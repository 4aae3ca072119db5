// Controls headless Chromium as a phone.
import {mkdtempSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {Page, Program} from './page.mjs';

export class Browser {
  calls = new Map();
  pages = new Map();
  last = 0;
  profile = mkdtempSync(join(tmpdir(), 'keeper-browser-'));  // what pages have stored

  constructor() { this.start(); }

  // Also called after kill(): the browser then finds what its pages had stored.
  start() {
    this.program = new Program(process.env.CHROMIUM ?? 'chromium', [
      '--headless=new', '--remote-debugging-pipe', `--user-data-dir=${this.profile}`, '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader', '--autoplay-policy=no-user-gesture-required', '--no-first-run', '--disable-sync',
      '--disable-background-networking', '--disable-component-update', '--disable-quic', '--lang=zh-CN',
      ...process.getuid() == 0 ? ['--no-sandbox'] : [], 'about:blank'
    ], {stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe']});
    const [, , , to, from] = this.program.process.stdio;
    let rest = '';
    from.setEncoding('utf8').on('data', data => {
      const messages = (rest + data).split('\0');
      rest = messages.pop();
      for (const message of messages) this.receive(JSON.parse(message));
    });
    to.on('error', () => {});  // ignores writes after the browser has ended
  }

  receive({id, result, error, method, params, sessionId}) {
    if (id) {
      const {resolve, reject, method} = this.calls.get(id);
      this.calls.delete(id);
      return error ? reject(new Error(`${method}: ${error.message}`)) : resolve(result);
    }
    this.pages.get(sessionId)?.notice(method, params);
  }

  send(method, params = {}, sessionId) {
    return new Promise((resolve, reject) => {
      this.calls.set(++this.last, {resolve, reject, method});
      this.program.process.stdio[3].write(JSON.stringify({id: this.last, method, params, sessionId}) + '\0');
    });
  }

  // With `fresh`, the page finds no stored data and no cache, and shares its own with no other page.
  async open(url, {fresh, ...options} = {}) {
    const context = fresh ? await this.send('Target.createBrowserContext') : {};
    const {targetId} = await this.send('Target.createTarget', {url: 'about:blank', ...context});
    const {sessionId} = await this.send('Target.attachToTarget', {targetId, flatten: true});
    const page = new ChromiumPage(this, sessionId, targetId, options);
    this.pages.set(sessionId, page);
    await page.start(url, options);
    return page;
  }

  kill() { return this.program.kill(); }
}

class ChromiumPage extends Page {
  constructor(browser, session, target, {scale = 2}) {
    super();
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
  close() { return this.browser.send('Target.closeTarget', {targetId: this.target}); }

  size(width, height, scale = this.scale) {
    return this.send('Emulation.setDeviceMetricsOverride', {
      width, height, deviceScaleFactor: scale, mobile: true, screenWidth: width, screenHeight: height,
      screenOrientation: width > height ? {type: 'landscapePrimary', angle: 90} : {type: 'portraitPrimary', angle: 0}
    });
  }

  notice(method, params) {
    if (method == 'Page.loadEventFired') this.loaded();
    if (method == 'Runtime.consoleAPICalled') this.heard(params.args.map(({value, description}) => value ?? description).join(' '));
    if (method == 'Runtime.exceptionThrown') this.heard(params.exceptionDetails.exception?.description ?? params.exceptionDetails.text);
    if (method == 'Log.entryAdded') this.heard(`${params.entry.text} ${params.entry.url ?? ''}`);
  }

  async run(code) {
    const {result, exceptionDetails} = await this.send('Runtime.evaluate', {expression: code, awaitPromise: true, returnByValue: true});
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text);
    return result.value;
  }

  touch(type, x, y) {
    return this.send('Input.dispatchTouchEvent', {type, touchPoints: type == 'touchEnd' ? [] : [{x, y, id: 0}]});
  }

  type(text) { return this.send('Input.insertText', {text}); }

  async shot(file) {
    const {data} = await this.send('Page.captureScreenshot', {format: 'png'});
    writeFileSync(file, Buffer.from(data, 'base64'));
  }
}
