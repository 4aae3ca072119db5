// The page around the game: the loading screen, messages, and what phones expect of an app.
import {ask, cardTakesBack} from './card.js';
import {forTrial, missing} from './device.js';
import {explain} from './explain.js';
import {startGame} from './game.js';
import {keepForOffline, startOffline} from './offline.js';
import {adviseBeforeStart, openMenu} from './saves.js';
import {storage} from './storage.js';
import {text, useLanguage} from './texts.js';
import {startTyping} from './typing.js';

window.pageStarted = true;
const find = id => document.getElementById(id);
const canvas = find('canvas'), place = find('place'), loading = find('loading'), menu = find('menu');

// ?language=cht is stored, because the page's address on the home screen has no parameters. Without it, the language of
// the game's settings is used.
const wish = new URLSearchParams(location.search).get('language');
let language = '';
try {
  if (wish) localStorage.setItem('language', wish);
  language = localStorage.getItem('language');
} catch { /* the browser forbids storing data: opening the game's storage reports that later */ }
if (!['chs', 'cht'].includes(language)) language = document.documentElement.lang == 'zh-Hant' ? 'cht' : 'chs';
useLanguage(language);
document.documentElement.lang = language == 'cht' ? 'zh-Hant' : 'zh-Hans';
document.title = text('title');
find('logo').classList.add(language);
find('status').textContent = text('opening');
menu.textContent = text('menu');

// ---- what can go wrong ---------------------------------------------------------------------------------------------

let over = false;  // true if the game has ended, or if the page is about to reload

async function stop(kind, detail = '') {
  if (over) return;
  over = true;
  console.warn(kind, detail);
  // If another page plays, this one asks after the reload where to continue. Without locks, it asks before. A page that
  // has lost its databases within its first ten seconds isn't reloaded, because the reload may already have been for
  // this reason.
  if (kind == 'owner' && navigator.locks || kind == 'lost' && performance.now() > 10000) return location.reload();
  menu.hidden = true;
  release();
  await tell(kind, detail);
  openAgain();
}

// Shows a card about an error. Resolves when the player wants to reload the page.
async function tell(kind, detail) {
  if (kind == 'lost') kind = 'storage';
  const isFault = ['crash', 'memory', 'storage'].includes(kind);
  const reopen = {network: 'retry', newer: 'retry', ended: 'endedYes', owner: 'ownerYes'}[kind] ?? 'reopen';
  const told = [text(`${kind}Text`)], buttons = [{text: text(reopen), value: true, style: 'main'}];
  // If the game crashes at every start because of the saved keeper, the player can load another one from a file.
  if (['crash', 'memory'].includes(kind)) {
    told.push(text('backupText'));
    buttons.push({text: text('menu'), value: 'menu'});
  }
  const chosen = await ask({
    title: text(`${kind}Title`), text: told,
    small: isFault && detail ? text('details') + detail.slice(0, 600) : '', buttons
  });
  if (chosen != 'menu') return;
  await openMenu(() => {}).then(() => tell(kind, detail), error => tell(error.kind ?? 'crash', explain(error)));
}

const fail = error => stop(error.kind ?? 'crash', explain(error));

// ---- one page at a time --------------------------------------------------------------------------------------------

// The page that plays holds this lock. A request for it gets its answer at once, even if the other page is busy or
// frozen. Returns false if another page holds the lock; `steal` takes it from that page.
let release = () => {};
const lock = steal => new Promise(resolve => {
  const hold = lock => {
    resolve(Boolean(lock));
    return lock && new Promise(done => release = done);
  };
  navigator.locks.request('keeper', steal ? {steal} : {ifAvailable: true}, hold).catch(error => {
    if (error.name == 'AbortError') return stop('owner');  // another page has taken the lock
    resolve(true);  // no data may be stored: opening the storage then reports the reason
  });
});

// Tries twice, because after a reload, the lock may still belong to the page from before for a moment.
const mayPlay = async () => await lock() || new Promise(resolve => setTimeout(resolve, 250)).then(() => lock());

async function claimStorage() {
  const played = await storage.holds('server/copy.sqlite');  // the server makes this copy once there is a keeper
  const owner = await storage.claim();
  if (!played) find('note').textContent = text('firstTime');
  if (forTrial) find('note').textContent = text('trial');
  await adviseBeforeStart(played);
  return owner;
}

// ---- the canvas ----------------------------------------------------------------------------------------------------

// The game's screens are always upright. If the page is wider than high, as on a computer or a rotated phone, the
// canvas only fills the middle.
let shape = Math.min(Math.max(Math.min(screen.width, screen.height) / Math.max(screen.width, screen.height), 0.46), 0.75);
let width = 0;
function fit() {
  const height = place.clientHeight;
  width = place.clientWidth;
  if (width <= height) shape = width / height;
  canvas.style.width = `${Math.min(width, Math.round(height * shape))}px`;
  canvas.style.height = `${height}px`;
  dispatchEvent(new Event('resize'));  // the game reads the canvas's size at this event; the browser's own came too early
}
// The game keeps its size while the keyboard is open, which changes only the height.
new ResizeObserver(() => (document.activeElement != find('typed') || place.clientWidth != width) && fit()).observe(place);
find('typed').addEventListener('blur', fit);
fit();

// ---- the game ------------------------------------------------------------------------------------------------------

let stalled;
function showProgress(loaded, total) {
  clearTimeout(stalled);
  if (loaded < total) stalled = setTimeout(() => find('status').textContent = text('slow'), 6000);
  const part = total ? Math.min(loaded / total, 1) : 0;
  find('done').style.width = `${part * 100}%`;
  find('runner').style.left = `${6 + part * 88}%`;
}

function followPlayer(game) {
  // Keeps the screen on while the game is visible. Browsers refuse this when the battery is low.
  const stayAwake = () => navigator.wakeLock?.request('screen').catch(() => {});
  stayAwake();
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) return game.pause();
    game.resume();
    stayAwake();
  });

  // The back gesture closes what is open in the game, and leaves the page only from the title. The page receives the
  // gesture only if it has further entries in the browser's history. Browsers skip entries that were added without a
  // touch before. So touches add the entries, and after a gesture, the page returns to the last one. There are several,
  // because the player may repeat the gesture before that. An entry's state is its number; the first one has none.
  const LAST = 9, entry = () => Number(history.state) || 0;
  for (const type of ['touchend', 'mouseup'])
    addEventListener(type, () => {
      while (entry() < LAST) history.pushState(entry() + 1, '');
    });
  addEventListener('popstate', () => {
    if (entry() == LAST) return;
    if (!cardTakesBack()) {
      if (game.whereIs('btn_pressstart')[0] != '!') return history.go(-entry() || -1);  // by way of the first entry
      game.pressBack();
    }
    entry() ? history.go(LAST - entry()) : history.pushState(1, '');
  });

  // Requests persistent storage at the first touch, not earlier, because Firefox asks the player for permission.
  canvas.addEventListener('pointerup', () => navigator.storage?.persist?.(), {once: true});

  menu.onclick = () => openMenu(() => over = true).catch(error => {
    over = false;
    fail(error);
  });
  setInterval(() => {
    menu.hidden = over || game.whereIs('btn_pressstart') == '!missing';
    const reason = over ? '' : game.waitsFor();
    find('waiting').hidden = !reason;
    if (reason) find('waiting').textContent = text(reason);
  }, 500);
}

async function open() {
  const lack = missing();
  if (lack) return ask({title: text('oldTitle'), text: text(lack), buttons: []});
  startOffline();
  if (navigator.locks && !await mayPlay()) {  // pages with plain http have no locks: the last one to start plays
    await tell('owner');
    await lock(true);
  }
  const owner = claimStorage();
  owner.catch(fail);  // at once, not after the downloads
  const game = await startGame({
    canvas, language, owner, progress: showProgress, failed: stop, ...window.keeperTest
  });
  startTyping(game, canvas, text('done'));
  followPlayer(game);
  const frame = () => new Promise(requestAnimationFrame);
  for (let count = 0; count < 300 && game.whereIs('btn_pressstart') == '!missing'; ++count) await frame();
  loading.classList.add('over');
  setTimeout(() => loading.remove(), 600);
  window.game = game;  // for tests
  keepForOffline().catch(error => console.warn('offline', error));
}
open().catch(fail);
