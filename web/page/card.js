// Shows a card above the page, with a text and buttons.
const shade = document.getElementById('shade'), card = document.getElementById('card');
let close = null;  // closes the open card; null if there is none

const element = (tag, content, properties = {}) => {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...[content].flat());
  return made;
};

// Resolves with the `value` of the button that is tapped, or with null if another card takes its place or the player
// goes back. `work` of a button is called inside its tap, as browsers require for sharing and for choosing files.
// `steps` may be strings or nodes. A card without a button with the value null stays when the player goes back.
export function ask({title, text = '', steps = [], small = '', buttons}) {
  close?.(null);
  return new Promise(resolve => {
    close = value => {
      shade.hidden = true;
      close = null;
      resolve(value);
    };
    close.byBack = buttons.some(({value}) => value == null);
    card.replaceChildren(element('h1', title, {id: 'card_title'}));
    for (const line of [text].flat()) if (line) card.append(element('p', line));
    if (steps.length) card.append(element('ol', steps.map(step => element('li', step))));
    for (const {text, value = null, style = '', work} of buttons)
      card.append(element('button', text, {className: style, onclick: () => {
        work?.();
        close?.(value);
      }}));
    if (small) card.append(element('small', small));
    shade.hidden = false;
  });
}

// Called when the player goes back. Returns true if a card was open.
export function cardTakesBack() {
  if (!close) return false;
  if (close.byBack) close(null);
  return true;
}
