// What the tests' browsers have in common: a page that is played by touch, and the program that shows it.
import {spawn} from 'node:child_process';

export const sleep = ms => new Promise(resolve => setTimeout(resolve, ms));

// Ends the test normally, so that the handler of 'exit' ends the browsers, too.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

// A running program, together with all programs that it starts. They end at the latest when the test ends.
export class Program {
  constructor(name, args, options) {
    this.signal = options.killSignal ?? 'SIGKILL';
    this.process = spawn(name, args, {...options, detached: true});
    this.process.on('error', error => { throw error; });
    process.on('exit', () => this.kill());
  }

  // Ends the program like a phone that runs out of memory: without notifying it.
  kill() {
    if (this.process.exitCode !== null || this.process.signalCode) return;
    const ended = new Promise(resolve => this.process.once('exit', resolve));
    process.kill(-this.process.pid, this.signal);
    return ended;
  }
}

// A page in any of the browsers. Finds the game's buttons and other nodes by paths such as "MinigameOverPanel/btn_yes",
// as the scripts in tests/tours do. Each browser adds:
// - run(code), which returns the value of an expression, or of its promise
// - touch(type, x, y), with the types "touchStart", "touchMove" and "touchEnd"
// - type(text), size(width, height), reload() and shot(file)
export class Page {
  log = [];  // lines of the page's console

  heard(line) {
    this.log.push(line.slice(0, 2000));
    if (process.env.SHOW_LOG) console.log('  |', line.slice(0, 500));
  }

  async until(what, condition, ms = 120000) {
    for (const began = Date.now(); Date.now() - began < ms; await sleep(100)) {
      const value = await condition();
      if (value) return value;
    }
    throw new Error(`${what} hasn't come within ${ms / 1000} s`);
  }

  // Returns a point of the page where a touch reaches the node, or null.
  place(path) {
    return this.run(`(() => {
      const place = window.game?.whereIs(${JSON.stringify(path)}) ?? '!';
      if (place[0] == '!') return null;
      const box = canvas.getBoundingClientRect(), [x, y] = place.split(' ');
      return [box.left + x * box.width / canvas.width, box.top + y * box.height / canvas.height];
    })()`);
  }

  async tapAt(x, y) {
    await this.touch('touchStart', x, y);
    await sleep(60);
    await this.touch('touchEnd', x, y);
    await sleep(100);
  }

  async swipe(x, y, dx, dy, ms = 200) {
    await this.touch('touchStart', x, y);
    for (let step = 1; step <= 10; ++step) {
      await sleep(ms / 10);
      await this.touch('touchMove', x + dx * step / 10, y + dy * step / 10);
    }
    await sleep(50);
    await this.touch('touchEnd', x + dx, y + dy);
  }

  node(path, ms) { return this.until(path, () => this.place(path), ms); }

  async tap(path, ms) { await this.tapAt(...await this.node(path, ms)); }

  // Taps one of the page's own buttons, found by its text.
  async press(text, ms) {
    await this.tapAt(...await this.until(`the button ${text}`, () => this.run(`(() => {
      const button = [...document.querySelectorAll('button')].find(button => button.textContent == ${JSON.stringify(text)} && button.getClientRects().length);
      const box = button?.getBoundingClientRect();
      return box && [box.left + box.width / 2, box.top + box.height / 2];
    })()`), ms));
  }

  // Waits for one of the page's own cards.
  card(title, ms) {
    return this.until(`the card ${title}`, async () =>
      await this.run("document.getElementById('card_title')?.textContent") == title, ms);
  }
}
