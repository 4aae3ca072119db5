// Controls Firefox and WebKit, the engine of Safari and of all browsers on iPhones. Both use the commands of the
// WebDriver standard: Firefox receives them on a socket, WebKit through the program WebKitWebDriver.
import {existsSync, mkdtempSync, readFileSync, writeFileSync} from 'node:fs';
import {connect, createServer} from 'node:net';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {Page, Program} from './page.mjs';

class DrivenPage extends Page {
  profile = mkdtempSync(join(tmpdir(), 'keeper-browser-'));  // also the browser's home, because Firefox requires it of root

  // Starts the browser on a display of its own, because neither has WebGL without one. With SIGTERM, Xvfb deletes its
  // socket in /tmp.
  async start(name, args, env) {
    this.display = new Program('Xvfb', ['-displayfd', '3', '-screen', '0', '2400x2400x24', '-nolisten', 'tcp'],
                               {stdio: ['ignore', 'ignore', 'ignore', 'pipe'], killSignal: 'SIGTERM'});
    const number = await new Promise(resolve => this.display.process.stdio[3].once('data', resolve));
    this.program = new Program(name, args, {
      stdio: ['ignore', 'pipe', 'pipe'],
      env: {...process.env, HOME: this.profile, DISPLAY: `:${String(number).trim()}`, NO_AT_BRIDGE: '1', ...env}
    });
    for (const output of [this.program.process.stdout, this.program.process.stderr])
      output.setEncoding('utf8').on('data', text => text.split('\n').filter(Boolean).forEach(line => this.heard(line)));
  }

  async run(code) {
    const {value: {value, error}} = await this.command('ExecuteAsyncScript', {args: [], script: `
      const done = arguments[arguments.length - 1];
      (async () => (0, eval)(${JSON.stringify(code)}))().then(value => done({value}), error => done({error: error + error.stack}));`});
    if (error) throw new Error(error);
    return value;
  }

  type(text) { return this.run(`document.execCommand('insertText', false, ${JSON.stringify(text)})`); }
  reload() { return this.command('Refresh'); }

  async shot(file) { writeFileSync(file, Buffer.from((await this.command('TakeScreenshot', {full: false})).value, 'base64')); }
}

export class Firefox extends DrivenPage {
  calls = new Map();
  last = 0;

  async open(url, {width = 360, height = 780, scale = 2} = {}) {
    const settings = {
      'marionette.port': 0, 'dom.w3c_touch_events.enabled': 1, 'layout.css.devPixelsPerPx': String(scale), 'intl.accept_languages': 'zh-CN',
      'devtools.console.stdout.content': true, 'datareporting.policy.dataSubmissionEnabled': false, 'app.update.enabled': false,
      'app.normandy.enabled': false, 'services.settings.server': 'data:,', 'network.captive-portal-service.enabled': false,
      'network.connectivity-service.enabled': false, 'browser.safebrowsing.update.enabled': false, 'extensions.update.enabled': false,
      'media.gmp-manager.url': 'data:,', 'browser.region.network.url': ''
    };
    writeFileSync(join(this.profile, 'user.js'),
                  Object.entries(settings).map(([name, value]) => `user_pref("${name}", ${JSON.stringify(value)});\n`).join(''));
    await this.start(process.env.FIREFOX ?? 'firefox-esr', ['--marionette', '-remote-allow-system-access', '--headless', '--no-remote',
      '--profile', this.profile], {MOZ_HEADLESS_WIDTH: '1600', MOZ_HEADLESS_HEIGHT: '2400'});
    const port = join(this.profile, 'MarionetteActivePort');
    await this.until('Firefox', () => existsSync(port) && readFileSync(port, 'utf8'));
    await this.connect(Number(readFileSync(port)));
    await this.command('NewSession', {unhandledPromptBehavior: 'ignore'});
    await this.size(width, height);
    await this.command('Navigate', {url});
    return this;
  }

  // A message consists of its length, a colon, and a JSON text.
  connect(port) {
    let rest = Buffer.alloc(0);
    return new Promise(greeted => this.socket = connect(port, '127.0.0.1').on('error', () => {}).on('data', data => {
      rest = Buffer.concat([rest, data]);
      for (let colon; (colon = rest.indexOf(':')) > 0;) {
        const end = colon + 1 + Number(rest.subarray(0, colon));
        if (rest.length < end) return;
        const message = JSON.parse(rest.subarray(colon + 1, end));
        rest = rest.subarray(end);
        if (!Array.isArray(message)) {
          greeted();
          continue;
        }
        const [, number, error, result] = message, {resolve, reject} = this.calls.get(number);
        this.calls.delete(number);
        error ? reject(new Error(`${error.error}: ${error.message}`)) : resolve(result);
      }
    }));
  }

  command(name, parameters = {}) {
    return new Promise((resolve, reject) => {
      this.calls.set(++this.last, {resolve, reject});
      const message = JSON.stringify([0, this.last, name.includes(':') ? name : `WebDriver:${name}`, parameters]);
      this.socket.write(`${Buffer.byteLength(message)}:${message}`);
    });
  }

  touch(type, x, y) {
    const move = {type: 'pointerMove', x: Math.round(x), y: Math.round(y), origin: 'viewport', duration: 0};
    const press = {touchStart: [{type: 'pointerDown', button: 0}], touchEnd: [{type: 'pointerUp', button: 0}]}[type] ?? [];
    const finger = {type: 'pointer', id: 'finger', parameters: {pointerType: 'touch'}, actions: [move, ...press]};
    return this.command('PerformActions', {actions: [finger]});
  }

  // Changes the size of the page inside the window, because the window can't be as narrow as a phone.
  async size(width, height) {
    await this.command('Marionette:SetContext', {value: 'chrome'});
    await this.command('ExecuteScript', {args: [], script: `
      const {style} = Services.wm.getMostRecentWindow('navigator:browser').gBrowser.selectedBrowser;
      style.cssText = 'flex: none; width: ${width}px; height: ${height}px; min-height: 0';`});
    await this.command('Marionette:SetContext', {value: 'content'});
  }
}

export class WebKit extends DrivenPage {
  async open(url, {width = 360, height = 780, scale = 2} = {}) {
    const port = await new Promise(resolve => {
      const probe = createServer().listen(0, '127.0.0.1', () => {
        const {port} = probe.address();
        probe.close(() => resolve(port));
      });
    });
    await this.start('WebKitWebDriver', ['-p', String(port)], {GDK_BACKEND: 'x11', GDK_SCALE: String(scale), LANG: 'C.UTF-8'});
    this.address = `http://127.0.0.1:${port}`;
    await this.until('WebKitWebDriver', () => fetch(`${this.address}/status`).catch(() => null));
    const {value: {sessionId}} = await this.request('POST', '/session', {capabilities: {alwaysMatch: {
      unhandledPromptBehavior: 'ignore',
      'webkitgtk:browserOptions': {
        binary: new URL('phone.py', import.meta.url).pathname, args: [this.profile]
      }
    }}});
    this.address += `/session/${sessionId}`;
    await this.size(width, height);
    await this.command('Navigate', {url});
    return this;
  }

  async request(method, path, body) {
    const reply = await fetch(this.address + path, {method, body: method == 'POST' ? JSON.stringify(body) : undefined});
    const answer = await reply.json();
    if (!reply.ok) throw new Error(`${path}: ${answer.value.error} ${answer.value.message}`);
    return answer;
  }

  command(name, parameters = {}) {
    const [method, path] = {
      ExecuteAsyncScript: ['POST', '/execute/async'], Navigate: ['POST', '/url'],
      Refresh: ['POST', '/refresh'], SetWindowRect: ['POST', '/window/rect'], TakeScreenshot: ['GET', '/screenshot']
    }[name];
    return this.request(method, path, parameters);
  }

  touch(type, x, y) { return this.run(`webkit.messageHandlers.touch.postMessage('${type} ${x} ${y}')`); }
  size(width, height) { return this.command('SetWindowRect', {width, height}); }
}
