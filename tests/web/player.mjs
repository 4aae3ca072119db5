// Plays the game in a web page with touches only. Runs the steps of tours that a player could do (tools/tour.cpp).
// Coordinates are those of a screen of 720 × 1560.
import {sleep} from './page.mjs';

// play() searches for something to tap every THINKING frames. It ends after IDLE_LOOKS searches without a result, and
// fails after MAX_PLAY_MS.
const THINKING = 21, IDLE_LOOKS = 8, MAX_PLAY_MS = 300000;

// What `play` taps: the first of these nodes that a touch reaches. '' is the target of the tutorial's pointer.
const ANSWERS = [
  '', 'GachaShow', 'FenOptionItemUI#3', 'FenOptionItemUI#2', 'FenOptionItemUI', 'FenDialog', 'StoryPanel', 'RewardShowPanel',
  'LevelUpPanel', 'NewFunctionGuidePanel', 'BattleGuidePanel', 'RanEventImgPanel/btn_yes', 'BattleStartTipUI',
  'BattleOverPanel/mc_continue'
];
// While one of BUSY shows, the game will ask for more taps, unless one of QUESTIONS waits for the player's answer.
const BUSY = ['Blacker', 'TaskStartPanel', 'StoryPanel', 'BattlePanel', 'BattleOverPanel'];
const QUESTIONS = ['TRELYesNoPanel/lbtn_yes', 'TRELYesPanel/lbtn_yes'];

export class Player {
  routines = new Map();
  turn = 0;

  constructor(page) { this.page = page; }

  point(x, y) {
    return this.page.run(`(() => {
      const box = canvas.getBoundingClientRect();
      return [box.left + ${x} * box.width / 720, box.top + ${y} * box.height / 1560];
    })()`);
  }

  shows(path) { return this.page.run(`Boolean(window.game) && game.whereIs(${JSON.stringify(path)}) != "!missing"`); }

  async answer() {
    const [name, x, y] = await this.page.run(`(() => {
      for (const name of ${JSON.stringify(ANSWERS)}) {
        const place = game.whereIs(name);
        if (place[0] != '!') return [name, ...place.split(' ')];
      }
      if (${JSON.stringify(QUESTIONS)}.some(name => game.whereIs(name)[0] != '!')) return [];
      return [${JSON.stringify(BUSY)}.find(name => game.whereIs(name) != '!missing')];
    })()`);
    if (x === undefined) {
      if (name == 'BattlePanel') await this.cast();
      return name;
    }
    if (!name) await sleep(1000);  // until the pointer has reached its target
    const [left, top, scale] = await this.page.run(`(() => {
      const box = canvas.getBoundingClientRect();
      return [box.left, box.top, box.width / canvas.width];
    })()`);
    await this.page.tapAt(left + x * scale, top + y * scale);
    return name || 'pointer';
  }

  async cast() {
    for (const path of [`BattleMonItem#${1 + this.turn++ % 4}`, 'ui_skill1']) {
      const place = await this.page.place(path);
      if (!place) return;
      await this.page.tapAt(...place);
    }
  }

  // Taps what the game suggests, until there is nothing more to tap. Counts frames instead of time, because the game is
  // slower on a busy machine.
  async play() {
    for (let quiet = 0, began = Date.now(); quiet < IDLE_LOOKS; ++quiet) {
      if (await this.answer()) quiet = 0;
      if (Date.now() - began > MAX_PLAY_MS) throw new Error('the game never comes to rest');
      await this.page.run(`new Promise(resolve => {
        let left = ${THINKING};
        const frame = () => --left ? requestAnimationFrame(frame) : resolve();
        requestAnimationFrame(frame);
      })`);
    }
  }

  async do(line) {
    const [step, ...words] = line.match(/"[^"]*"|\S+/g).map(word => word.replaceAll('"', ''));
    const numbers = words.map(Number);
    if (this.routines.has(step)) {
      for (const inner of this.routines.get(step)) await this.do(inner.replace('$', words[0]));
    } else if (step == 'insist') {
      for (let time = 0; !await this.shows(words[0]); await sleep(200)) {
        if (++time > 24) throw new Error(`${words[0]} doesn't come`);
        await this.do(words.slice(1).join(' '));
      }
      await this.do(`until ${words[0]}`);
    } else if (step == 'tap') {
      await this.page.tap(words[0]);
    } else if (step == 'until') {
      await this.page.until(words[0], () => this.shows(words[0]));
      await this.page.node(words[0], 1000).catch(() => {});  // some nodes can't be touched
    } else if (step == 'gone') {
      await this.page.until(`the end of ${words[0]}`, async () => !await this.shows(words[0]));
    } else if (step == 'play') {
      await this.play();
    } else if (step == 'wait') {
      await sleep(numbers[0]);
    } else if (step == 'touch') {
      await this.page.tapAt(...await this.point(...numbers));
    } else if (step == 'swipe') {
      const [x, y] = await this.point(numbers[0], numbers[1]), to = await this.point(numbers[0] + numbers[2], numbers[1] + numbers[3]);
      await this.page.swipe(x, y, to[0] - x, to[1] - y, numbers[4]);
    } else if (step == 'drag') {
      const [x, y] = await this.page.node(words[0]), [from, to] = [await this.point(0, 0), await this.point(numbers[1], numbers[2])];
      await this.page.swipe(x, y, to[0] - from[0], to[1] - from[1], numbers[3]);
    } else if (step == 'back') {
      await this.page.run('history.back()');
    } else if (step == 'type') {
      await this.page.until('the input field', () => this.page.run("document.activeElement.id == 'typed'"));
      await this.page.type(words[0]);
    } else if (step == 'shot') {
      await this.page.shot(words[0]);
    } else {
      throw new Error(`a page can't ${step}`);
    }
  }

  // Runs all lines of a script. Calls heard(line) before each step.
  async script(lines, heard = () => {}) {
    let routine = null;
    for (const line of lines.split('\n').map(line => line.trim())) {
      const [word, name] = line.split(' ');
      if (word == 'routine') this.routines.set(name, routine = []);
      else if (word == 'end') routine = null;
      else if (!word || word[0] == '#') continue;
      else if (routine) routine.push(line);
      else heard(line), await this.do(line);
    }
  }
}
