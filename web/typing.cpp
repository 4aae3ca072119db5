// Connects the game's text field that has the focus with the input field of the page (web/page/typing.js), where the
// player really types. So phones open their keyboard, and every input method works.
#include "typing.h"

#include <emscripten.h>

#include <algorithm>

#include "runtime/core/utf8.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"

// Shows the page's input field with this text. The characters from `from` to `to` are selected.
EM_JS(void, showTyping, (const char* text, int from, int to, bool password, bool digits), {
  const detail = {text : UTF8ToString(text), from : from, to : to, password : password, digits : digits};
  dispatchEvent(new CustomEvent('keeper-typing', {detail : detail}));
});
EM_JS(void, closeTyping, (), { dispatchEvent(new CustomEvent('keeper-typing')); });

namespace {
struct Typed {  // the content of the page's field
  Weak<TextField> field;
  std::string text;
  int from = 0, to = 0;
} typed;
bool shown = false;

Ref<TextField> asInput(const Ref<Node>& node) {
  auto field = std::dynamic_pointer_cast<TextField>(node);
  return field && field->input ? field : nullptr;
}

bool same(const Ref<TextField>& field) {
  return field == typed.field.lock() && field->text() == typed.text && field->selectionStart() == typed.from &&
         field->selectionEnd() == typed.to;
}

void remember(const Ref<TextField>& field) {
  typed = {field, field->text(), field->selectionStart(), field->selectionEnd()};
}

void followFocus() {
  auto field = asInput(Stage::getIns()->focus());
  if (!field) {
    if (std::exchange(shown, false)) closeTyping();
  } else if (!shown || !same(field)) {
    shown = true;
    remember(field);
    showTyping(typed.text.c_str(), typed.from, typed.to, field->password, field->allowed == "0-9");
  }
}
}  // namespace

void Typing::start() { Loop::at(Loop::INPUT).add(on<&followFocus>()); }

extern "C" {
// Called when the text of the page's field has changed. Types the difference into the game's field, which drops
// characters that aren't allowed. Returns the text of the game's field; the next call overwrites it.
EMSCRIPTEN_KEEPALIVE const char* typeText(const char* text) {
  auto field = typed.field.lock();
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
  remember(field);
  return typed.text.c_str();
}

// Called when the keyboard is closed. `enter` is true if the player pressed Enter.
EMSCRIPTEN_KEEPALIVE void endTyping(bool enter) {
  if (enter) {
    Input::keyDown(Keys::ENTER);
    Input::keyUp(Keys::ENTER);
  }
  if (asInput(Stage::getIns()->focus())) Stage::getIns()->focus(nullptr);
}

// Returns true if a touch on this pixel of the canvas reaches a text field.
EMSCRIPTEN_KEEPALIVE bool isTypedAt(double x, double y) {
  return asInput(Input::targetAt(Stage::getIns()->deviceMatrix().inverse() * Point{x, y})) != nullptr;
}
}
