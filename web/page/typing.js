// When the player edits a text field of the game, an input field of the page takes its place. So every keyboard and
// input method works. web/typing.cpp keeps both fields equal and checks which characters are allowed.
import {ios} from './device.js';

const form = document.getElementById('typing'), input = document.getElementById('typed');

export function startTyping({module}, canvas, doneText) {
  const call = (name, value) => {
    const given = module.allocateUTF8(value), answer = module.UTF8ToString(module[name](given));
    module._free(given);
    return answer;
  };
  const send = () => {
    const accepted = call('_typeText', input.value);
    if (accepted == input.value) return;
    const behind = input.value.length - input.selectionEnd;
    input.value = accepted;
    input.setSelectionRange(accepted.length - behind, accepted.length - behind);
  };
  const close = enter => {
    if (!form.classList.contains('open')) return;
    form.classList.remove('open');
    input.blur();
    module._endTyping(enter);
    canvas.focus({preventScroll: true});
    scrollTo(0, 0);  // Safari has moved the page to show the input field
  };

  const done = form.querySelector('button');
  done.append(doneText);
  done.onmousedown = event => event.preventDefault();  // otherwise the input field loses the focus, which closes it
  form.onsubmit = event => {
    event.preventDefault();
    if (input.value) send();  // sends a word that the input method hasn't completed
    close(true);
  };
  input.oninput = event => event.isComposing || send();
  input.addEventListener('compositionend', send);
  input.onblur = () => close(false);
  for (const type of ['keydown', 'keyup', 'keypress']) input.addEventListener(type, event => event.stopPropagation());

  // iPhones open the keyboard only at the end of a touch. By then, the game may not have handled the touch yet. So the
  // page also checks whether the touch has begun on a text field of the game.
  let onField = false;
  canvas.addEventListener('touchstart', ({changedTouches: [touch]}) => {
    const box = canvas.getBoundingClientRect(), scale = canvas.width / box.width;
    onField = module._isTypedAt((touch.clientX - box.left) * scale, (touch.clientY - box.top) * scale);
  });
  canvas.addEventListener('touchend', () => {
    if (form.classList.contains('open') || onField) input.focus({preventScroll: true});
  });

  addEventListener('keeper-typing', ({detail}) => {  // `detail` is null if no text field has the focus
    if (!detail) return close(false);
    input.type = detail.password ? 'password' : 'text';
    input.inputMode = detail.digits ? 'numeric' : 'text';
    input.value = detail.text;
    form.classList.add('open');
    if (!ios) input.focus({preventScroll: true});
    const units = characters => [...detail.text].slice(0, characters).join('').length;
    input.setSelectionRange(units(detail.from), units(detail.to));
    place();
  });
  const place = () => {
    const {height, offsetTop} = visualViewport;
    form.style.bottom = `${Math.max(0, innerHeight - height - offsetTop)}px`;
  };
  visualViewport.addEventListener('resize', place);
  visualViewport.addEventListener('scroll', place);
}
