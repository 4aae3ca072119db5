// Cards that help players not to lose their keeper: by saving it to a file, and by adding the page to the home screen.
import {ask} from './card.js';
import {forTrial, fromHome, insideApp, ios} from './device.js';
import {makeKeeperFile, readKeeperFile} from './keeper_file.js';
import {storage} from './storage.js';
import {text} from './texts.js';

const DAY = 24 * 60 * 60 * 1000;

let install = null;  // the browser's event for adding the page to the home screen; null if there was none
addEventListener('beforeinstallprompt', event => {
  event.preventDefault();
  install = event;
});

const shareIcon = () => {
  const icon = document.createElement('span');
  icon.innerHTML = '<svg viewBox="0 0 24 24" fill="none" stroke="#2a7de1" stroke-width="2" stroke-linecap="round" ' +
    'stroke-linejoin="round"><path d="M8 9H5v12h14V9h-3M12 15V2M8 6l4-4 4 4"/></svg>';
  return icon;
};
const homeSteps = () => [
  ...insideApp ? [text('iosSafari')] : [], [text('iosShare'), ' ', shareIcon()], text('iosAdd'), text('iosOpen')
];

function pickFile() {
  return new Promise(resolve => {
    const input = Object.assign(document.createElement('input'), {type: 'file', hidden: true});
    document.body.append(input);  // Safari may drop an input that isn't part of the page
    input.onchange = input.oncancel = () => {
      input.remove();
      resolve(input.files[0]);
    };
    input.click();
  });
}

// Saves or shares the file. Returns false if that failed or the player cancelled it. `file` is a promise.
async function giveFile(file) {
  file = await file;
  if (ios && fromHome && navigator.canShare?.({files: [file]}))  // in this mode, download links don't work
    return navigator.share({files: [file]}).then(() => true, () => false);
  const link = Object.assign(document.createElement('a'), {href: URL.createObjectURL(file), download: file.name});
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60000);
  return true;
}

async function saveToFile(file) {
  if (!await giveFile(file)) return false;
  const {name} = await file;
  await ask({title: text('saved'), text: text('savedText', {name}), buttons: [{text: text('ok'), style: 'main'}]});
  return true;
}

// Replaces the keeper with the one from a file, and reloads the page. Returns only if the file is invalid or the player
// cancels. Throws a StorageError if a newer version of the game has saved the file, or if the disk is full. `leaving`
// is called first, so that the end of the running game isn't reported as an error.
async function restore(picked, leaving, mayReplace) {
  const file = await picked;
  if (!file) return;
  let save;
  try {
    save = await readKeeperFile(file);
  } catch (error) {
    if (error.kind == 'newer') throw error;
    console.warn(file.name, error);
    return ask({title: text('badFile'), text: text('badFileText', {name: `${text('title')}-2027-01-31.keeper`}),
                buttons: [{text: text('ok'), style: 'main'}]});
  }
  const date = save.date.toLocaleString(document.documentElement.lang, {dateStyle: 'long', timeStyle: 'short'});
  if (mayReplace || await ask({
    title: text('restoreTitle'), text: text('restoreText', {date}),
    buttons: [{text: text('restoreYes'), value: true, style: 'main'}, {text: text('later')}]
  })) {
    leaving();
    await storage.replaceAll(save.entries);
    location.reload();
    await new Promise(() => {});
  }
}

async function toHomeScreen() {
  if (ios) return ask({title: text('toHome'), steps: homeSteps(), buttons: [{text: text('ok'), style: 'main'}]});
  if (!install) return ask({title: text('toHome'), text: text('homeManual'), buttons: [{text: text('ok'), style: 'main'}]});
  install.prompt();
  install = null;
}

// Opens the menu of the title's button: save, restore, and add to the home screen.
export async function openMenu(leaving) {
  const file = makeKeeperFile(text('title'));  // created in advance, because browsers allow sharing only during a tap
  file.catch(() => {});  // avoids a warning: an error matters only if the player chooses to save
  let picked;
  const buttons = [
    {text: text('save'), value: 'save', style: 'main'},
    {text: text('restore'), value: 'restore', work: () => picked = pickFile()},
    ...fromHome || forTrial ? [] : [{text: text('toHome'), value: 'home'}],
    {text: text('close'), style: 'quiet'}
  ];
  const chosen = await ask({title: text('menuTitle'), text: text(forTrial ? 'menuTrial' : 'menuText'), buttons});
  if (chosen == 'save') await saveToFile(file);
  if (chosen == 'restore') await restore(picked, leaving);
  if (chosen == 'home') await toHomeScreen();
}

// Shows advice before the game begins, for example to add the page to the home screen. `played` is true if there is
// already a saved keeper.
export async function adviseBeforeStart(played) {
  if (forTrial) {
    if (!played) await ask({title: text('trialTitle'), text: text('trialText'), buttons: [{text: text('trialYes'), style: 'main'}]});
    return;
  }
  if (ios && fromHome && !played) {
    let picked;
    while (await ask({
      title: text('iosFirstTitle'), text: text('iosFirstText'),
      buttons: [{text: text('restore'), value: true, style: 'main', work: () => picked = pickFile()}, {text: text('iosFirstNew')}]
    })) await restore(picked, () => {}, true);
    return;
  }
  if (fromHome) return;
  if (ios && !played)
    return ask({title: text('iosTitle'), text: text('iosText'), steps: homeSteps(), buttons: [{text: text('iosStay'), style: 'quiet'}]});
  const advised = Number(localStorage.getItem('advised'));
  if (!played || Date.now() - advised < (ios ? 5 : 30) * DAY || !(ios || install)) return;
  localStorage.setItem('advised', Date.now());
  if (!ios) {
    return ask({
      title: text('homeTitle'), text: text('homeText'),
      buttons: [{text: text('toHome'), style: 'main', work: toHomeScreen}, {text: text('later'), style: 'quiet'}]
    });
  }
  const file = makeKeeperFile(text('title'));
  if (await ask({
    title: text('iosMoveTitle'), text: text('iosMoveText'),
    buttons: [{text: text('save'), value: true, style: 'main'}, {text: text('later'), style: 'quiet'}]
  }) && await giveFile(file)) {
    await ask({title: text('iosMoveNext'), steps: [...homeSteps(), text('iosRead')], buttons: [{text: text('ok'), style: 'main'}]});
  }
}
