// Typing into the field of the page (web/page/typing.js) in place of the game's field in focus, which follows it. So
// phones open their keyboard, and every input method works.
#include "typing.h"

#include <emscripten.h>

#include <algorithm>

#include "runtime/core/utf8.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"

EM_JS(void, openTyping, (const char* text, bool selected, bool password, bool digits), {
  const detail = {text : UTF8ToString(text), selected : selected, password : password, digits : digits};
  dispatchEvent(new CustomEvent('keeper-typing', {detail : detail}));
});
EM_JS(void, closeTyping, (), { dispatchEvent(new CustomEvent('keeper-typing')); });

namespace {
Weak<TextField> typed;
bool shown = false;  // the page's field

Ref<TextField> asInput(const Ref<Node>& node) {
  auto field = std::dynamic_pointer_cast<TextField>(node);
  return field && field->input ? field : nullptr;
}

void followFocus() {
  auto field = asInput(Stage::getIns()->focus());
  if (shown == bool(field) && field == typed.lock()) return;
  shown = bool(field);
  typed = field;
  if (field)
    openTyping(field->text().c_str(), field->selectionStart() < field->selectionEnd(), field->password,
               field->allowed == "0-9");
  else
    closeTyping();
}
}  // namespace

void Typing::start() { Loop::at(Loop::INPUT).add(on<&followFocus>()); }

extern "C" {
// The page's field has this text now. The game's field takes only what may be typed there, as if the difference had
// been typed. Returns its text. The next call overwrites it.
EMSCRIPTEN_KEEPALIVE const char* typeText(const char* text) {
  static std::string answer;
  auto field = typed.lock();
  if (!field) return "";
  const std::u32string before = fromUtf8(field->text()), after = fromUtf8(text);
  auto [differs, same] = std::mismatch(before.begin(), before.end(), after.begin(), after.end());
  auto [end, newEnd] =
      std::mismatch(before.rbegin(), std::reverse_iterator(differs), after.rbegin(), std::reverse_iterator(same));
  field->select(int(differs - before.begin()), int(end.base() - before.begin()));
  if (std::u32string added(same, newEnd.base()); !added.empty())
    field->type(toUtf8(added));
  else if (field->selectionStart() != field->selectionEnd())
    field->erase(true);
  answer = field->text();
  return answer.c_str();
}

// The keyboard is closed. `enter`: by the key that confirms.
EMSCRIPTEN_KEEPALIVE void endTyping(bool enter) {
  if (enter) {
    Input::keyDown(Keys::ENTER);
    Input::keyUp(Keys::ENTER);
  }
  if (asInput(Stage::getIns()->focus())) Stage::getIns()->focus(nullptr);
}

// Whether a touch on this pixel of the canvas reaches a field that is typed into.
EMSCRIPTEN_KEEPALIVE bool isTypedAt(double x, double y) {
  return asInput(Input::targetAt(Stage::getIns()->deviceMatrix().inverse() * Point{x, y})) != nullptr;
}
}
