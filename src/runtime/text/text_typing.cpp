// Typing in text fields.
#include <SDL.h>

#include "runtime/core/utf8.h"
#include "runtime/display/input.h"
#include "runtime/pixels/font.h"
#include "runtime/text/text_layout.h"
#include "runtime/time/loop.h"

namespace {
// In "0-9", the loop takes three characters as one range and goes on after them. In "a-", i + 2
// isn't below the size, so the "-" stands for itself.
bool isAllowed(char32_t c, const std::u32string& allowed) {
  if (allowed.empty()) return true;
  for (size_t i = 0; i < allowed.size(); ++i)
    if (i + 2 < allowed.size() && allowed[i + 1] == '-') {
      if (c >= allowed[i] && c <= allowed[i + 2]) return true;
      i += 2;
    } else if (c == allowed[i])
      return true;
  return false;
}

// Characters without width, such as U+200D, which joins the parts of an emoji. The font lacks the parts, so only this
// character would be left, and the server would refuse the name.
bool isVisible(char32_t c) { return Font::has(c) && (c < 0x200B || c > 0x200F); }

std::string withoutWindow;  // replaces the system's clipboard if there is no window
std::string clipboard() {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return withoutWindow;
  auto text = SDL_GetClipboardText();
  std::string copy = text ? text : "";
  SDL_free(text);
  return copy;
}
void clipboard(const std::string& text) {
  if (SDL_WasInit(SDL_INIT_VIDEO))
    SDL_SetClipboardText(text.c_str());
  else
    withoutWindow = text;
}
}  // namespace

// `from` is the end that stays when a selection is extended. Both positions are clamped, so
// callers may pass caret_ - 1 at the start of the text.
void TextField::select(int from, int to) {
  anchor_ = std::clamp(from, 0, length());
  caret_ = std::clamp(to, 0, length());
  // Restarts the blinking, so the caret is visible right after a move.
  caretMoved_ = clockMs();
  const int line = layout().lineOf(layout().shownAt(caret_)) + 1;
  // Scrolls only as far as needed to show the caret. endOfPage() counts from 0 but returns the
  // line after the page, which equals the last visible line counted from 1, as `line` is.
  scrollLine_ = std::min(scrollLine(), line);
  while (line > layout().endOfPage(scrollLine_ - 1)) ++scrollLine_;
}

// Both positions must lie within the text, with `from` not after `to`. A run reaches from the end
// of the one before it to its own `end`, so the ends must follow every change.
void TextField::replace(int from, int to, const std::u32string& with) {
  characters_.replace(size_t(from), size_t(to - from), with);
  text_ = toUtf8(characters_);
  // For runs ending at 3, 6 and 10, replacing 2 to 7 by two characters first gives 2, 2 and 5. The
  // second run is now empty and is dropped, then the insertion makes 4 and 7.
  for (auto& run : runs_) run.end = run.end <= from ? run.end : std::max(from, run.end - (to - from));
  int before = 0;
  std::erase_if(runs_, [&](auto& run) { return run.end <= std::exchange(before, run.end); });
  // If the field was empty or all its text is replaced, the new characters take the base format.
  if (runs_.empty()) runs_.push_back({0, base_});
  // Becomes true at the run to which the new characters are added, because they get the format of the character before
  // them.
  bool grown = false;
  for (auto& run : runs_) {
    grown = grown || run.end >= from;
    if (grown) run.end += int(with.size());
  }
  if (characters_.empty()) runs_.clear();
  changed();
  caret(from + int(with.size()));
}

void TextField::type(const std::string& typed) {
  if (!input) return;
  compose("");
  std::u32string allowedHere = fromUtf8(allowed), fitting;
  // A line break isn't checked against `allowed`. Others below the space, such as tabs, are
  // dropped. The font doesn't matter for a password.
  for (char32_t c : fromUtf8(typed))
    if (c == '\n' ? manyLines_ : c >= ' ' && isAllowed(c, allowedHere) && (password || isVisible(c))) fitting += c;
  if (maxLength > 0) {
    // The selection will be replaced, so it counts as free: with maxLength 10 and 3 of 8
    // characters selected, 5 fit. Room is negative if the text is already too long.
    int room = maxLength - (length() - (selectionEnd() - selectionStart()));
    fitting.resize(std::min(fitting.size(), size_t(std::max(room, 0))));
  }
  // Returning here keeps the selection if nothing that was typed is accepted.
  if (fitting.empty()) return;
  replace(selectionStart(), selectionEnd(), fitting);
  dispatchEvent(Event(Event::CHANGE, true));
}

// Unfinished text is kept apart from characters_, so text() doesn't contain it. Like typing, it
// takes the place of a selection.
void TextField::compose(const std::string& unfinished) {
  if (!input || (unfinished.empty() && composition_.empty())) return;
  if (!unfinished.empty() && anchor_ != caret_) erase(true);
  composition_ = fromUtf8(unfinished);
  changed();
}

void TextField::erase(bool forward) {
  if (!input) return;
  int from = selectionStart(), to = selectionEnd();
  // Without a selection, the range grows by one character. At the edge of the text, the limits
  // below make it empty again, and no event is sent.
  if (from == to) (forward ? to : from) += forward ? 1 : -1;
  from = std::max(from, 0);
  to = std::min(to, length());
  if (from == to) return;
  replace(from, to, {});
  dispatchEvent(Event(Event::CHANGE, true));
}

// True means that the key is used up, even if nothing changed, as with Backspace in a field that
// is only selectable.
bool TextField::key(int keyCode, bool ctrl, bool shift) {
  if (!input && !selectable) return false;
  if (composing()) return true;  // the input method handles the key
  auto go = [&](int to) { select(shift ? anchor_ : to, to); };
  auto goLine = [&](int by) {
    auto& l = layout();
    int line = l.lineOf(caret_) + by;
    if (line < 0 || line >= int(l.lines.size())) return go(line < 0 ? 0 : length());
    // Looks for the character at the caret's x on the target line, in the field's coordinates, as
    // press() does.
    go(characterAt({l.left[size_t(caret_)] - this->shift(), l.lines[size_t(line)].baseline - up()}));
  };
  const std::string selected =
      toUtf8(characters_.substr(size_t(selectionStart()), size_t(selectionEnd() - selectionStart())));
  const bool any = anchor_ != caret_;
  // Other keys with Ctrl go on to the second switch and act as they do without it.
  if (ctrl) switch (keyCode) {
      case 'A':
        select(0, length());
        return true;
      case 'C':
      case 'X':
        if (password || selected.empty()) return true;
        clipboard(selected);
        if (keyCode == 'X') erase(true);
        return true;
      case 'V':
        type(clipboard());
        return true;
    }
  switch (keyCode) {
    case Keys::LEFT:
      // Without Shift, a selection collapses to its start instead of the caret moving by one.
      go(any && !shift ? selectionStart() : caret_ - 1);
      return true;
    case Keys::RIGHT:
      go(any && !shift ? selectionEnd() : caret_ + 1);
      return true;
    case Keys::UP:
      goLine(-1);
      return true;
    case Keys::DOWN:
      goLine(1);
      return true;
    case Keys::HOME_KEY:
      go(line(layout().lineOf(caret_)).from);
      return true;
    case Keys::END:
      go(line(layout().lineOf(caret_)).to);
      return true;
    case Keys::BACKSPACE:
    case Keys::DELETE:
      erase(keyCode == Keys::DELETE);
      return true;
    case Keys::ENTER:
      if (!manyLines_) return false;
      type("\n");
      return true;
  }
  return false;
}

void TextField::press(Point local, bool extend) {
  int at = characterAt(local);
  select(extend ? anchor_ : at, at);
}

Rect TextField::caretBox() const {
  constexpr double WIDTH = 2.5;
  auto& l = layout();
  // At the place of composition, shownAt() puts the caret behind the unfinished text. `left` also
  // has an entry for the end, so the last position works too.
  size_t at = size_t(l.shownAt(caret_));
  auto& line = l.lines[size_t(l.lineOf(int(at)))];
  return {l.left[at] - WIDTH / 2 - shift(), line.box.y - up(), WIDTH, line.box.height};
}
