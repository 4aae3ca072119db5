/*
 * Plays speeches piece by piece. run() fills in variables and cuts the text at its brackets,
 * layOut() adds a page to the text field and notes in textEnds_ where each piece ends, and next()
 * goes through the pieces. piece() returns true if the next one can follow at once; otherwise a
 * timer, tap or fade calls next() later. expFlag_ already points behind the piece being played,
 * and both resuming and the layout after "cm" rely on this. reset() only clears the display, so a
 * running speech has to be ended with stop() first.
 */
#include "story/fen_dialog.h"

#include "runtime/time/tween.h"
#include "story/fen_lore.h"
#include "story/fen_stage.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/para_center.h"
#include "ui/texts/paster.h"

namespace {
constexpr int TEXT_DELAY = 30, TRANS_TIME = 200;  // ms; defaults of the variables textDelay and dialogTransTime
constexpr double LEADING = 12;
constexpr double ANSWERS_FROM = 180;  // answers stay below this y, because wide screens cut off the stage above it

// Empty pieces are kept: "a[r]" gives "a", "r" and "". Even an empty text gives one piece, so
// tag() can rely on parts[0].
std::vector<std::string> cut(const std::string& text, const char* marks) {
  std::vector<std::string> pieces;
  for (size_t from = 0, to; from <= text.size(); from = to + 1) {
    to = std::min(text.find_first_of(marks, from), text.size());
    pieces.push_back(text.substr(from, to - from));
  }
  return pieces;
}

std::pair<std::string, std::string> tag(const std::string& exp) {
  auto parts = cut(exp, "=");
  return {parts[0], parts.size() > 1 ? parts[1] : ""};
}
// Tags are recognised by name alone. A new tag that adds no text has to be listed here, or
// layOutRest() prints its name.
bool isStep(const std::string& name) { return name == "show" || name == "hide" || name == "l" || name == "wait"; }
}  // namespace

FIELDS_OF(FenNameUI, UIComponent, mc_bg, text_name)
FIELDS_OF(FenDialogUI, UIComponent, ui_name, text_content, mc_charabg, mc_click, ui_option)

void FenDialogUI::onSkinComplete() {
  text_content->baseFormat(text_content->baseFormat().with({.leading = LEADING}));
  nameLeft_ = ui_name->x;
  // Mirrors the left position: with a width of 1000, a plate 200 wide at x = 50 moves to x = 750.
  nameRight_ = width() - nameLeft_ - ui_name->width();
}

void FenDialogUI::nameLeft() {
  ui_name->mc_bg->scaleX = 1;
  ui_name->x = nameLeft_;
}
void FenDialogUI::nameRight() {
  ui_name->mc_bg->scaleX = -1;
  ui_name->x = nameRight_;
}
void FenDialogUI::showClick() { mc_click->visible = true; }
void FenDialogUI::hideClick() { mc_click->visible = false; }

void FenDialog::created() {
  VuSprite::created();
  addChild(ui);
  textFormat_ = {ui->text_content->baseFormat()};
  // Writes the default back into the variable, because type() reads it again for each text,
  // without a default. dialogTransTime is read only here, so later changes to it have no effect.
  FenLore::para("textDelay", FenLore::para("textDelay").whole(TEXT_DELAY));
  FenLore::para("dialogClickSkip", FenLore::para("dialogClickSkip").whole());
  dialogTransTime_ = FenLore::para("dialogTransTime").whole(TRANS_TIME);
  reset();
}

void FenDialog::runPara(const Value& para) {
  auto speaker = para["charaName"].text();
  ui->ui_name->visible = !speaker.empty();
  ui->ui_name->text_name->text(ParaCenter::replaceVars(speaker));
  para["nameSide"].text() == "right" ? ui->nameRight() : ui->nameLeft();
  run(para["text"].text());
}

void FenDialog::ask(const Value::List& options, const Callback<>& onComplete) {
  auto& box = ui->ui_option;
  // If the box shows a question, the answers are placed above it. Otherwise they may cover the box.
  double bottom = ui->text_content->length() > 0 ? ui->ui_name->y : FenStage::HEIGHT;
  // The list expects heights relative to its own origin: if that is at y = 300, the upper limit of
  // 180 becomes -120.
  box->showOption(options, ANSWERS_FROM - box->y, bottom - box->y, onComplete);
}

void FenDialog::run(const std::string& text) {
  textExps_ = cut(ParaCenter::replaceVars(text), "[]");
  std::erase(textExps_, "");
  textEnds_.assign(textExps_.size(), 0);
  expFlag_ = 0;
  layOut();
  next();
}

void FenDialog::layOut() {
  auto& field = *ui->text_content;
  auto formats = textFormat_;
  // If the field was empty from the start, there is no older text to remove, and a second pass
  // would change nothing.
  bool empty = field.length() == 0;
  layOutRest();
  if (!field.smaller() || empty) return;
  field.text("");
  // The first pass has already pushed and popped formats, so the second must start from the saved
  // stack.
  textFormat_ = formats;
  layOutRest();
}

void FenDialog::layOutRest() {
  auto& field = *ui->text_content;
  field.visibleLength = field.length();
  for (size_t at = expFlag_; at < textExps_.size() && textExps_[at] != "cm"; ++at) {
    auto [name, value] = tag(textExps_[at]);
    if (name == "r")
      print("\n");
    else if (name == "l" && at + 1 < textExps_.size() && textExps_[at + 1] != "cm")
      print(std::string(1, TextField::REST));
    else if (!isStep(name) && !format(name, value))
      print(name);
    // For "Hello,[wait=300]World[l][cm]" in an empty field, the ends are 6, 6, 11 and 11. Pieces
    // without text repeat the end before them, so type() has nothing to show for them.
    textEnds_[at] = field.length();
  }
}

void FenDialog::next() {
  while (expFlag_ < textExps_.size())
    if (!piece(expFlag_++)) return;
  dispatchEvent(Event::COMPLETE);
}

bool FenDialog::piece(size_t at) {
  auto [name, value] = tag(textExps_[at]);
  if (name == "show" || name == "hide") return fade(name == "show" ? 1 : 0);
  if (name == "l") {
    ui->showClick();
    tap_->await(ReaderTap::SPACE, on<&FenDialog::clicked>(this));
    return false;
  }
  if (name == "wait") {
    timers_->after(Value(value).whole(), on<&FenDialog::next>(this));
    return false;
  }
  // Formats were applied during the layout, so a formatting tag passes through here without a
  // pause.
  if (name != "cm") return type(textEnds_[at]);
  ui->text_content->text("");
  layOut();
  return true;
}

bool FenDialog::format(const std::string& name, const std::string& value) {
  if (name == "colorEnd" || name == "sizeEnd" || name == "alignEnd") {
    // An end tag of any kind removes the latest format, so tags must be closed in reverse order.
    // The first entry has to stay, as print() uses the last one.
    if (textFormat_.size() > 1) textFormat_.pop_back();
    return true;
  }
  // Starts from a copy of the current format, so nested tags add up: a colour inside a size keeps
  // the size.
  auto changed = textFormat_.back();
  if (name == "color")
    changed.colour = Paster::parseColor(value);
  else if (name == "size")
    changed.size = Value(value).whole();
  else if (name == "align")
    changed.align = value;
  else
    return false;
  textFormat_.push_back(changed);
  return true;
}

void FenDialog::print(const std::string& text) {
  if (text.empty()) return;
  auto& field = *ui->text_content;
  int from = field.length();
  field.append(text);
  field.setFormat(textFormat_.back(), from, field.length());
}

bool FenDialog::type(int end) {
  int delay = FenLore::para("textDelay").whole(), length = end - ui->text_content->visibleLength;
  typesTo_ = end;
  // A single letter also appears at once. The first typeNext() below therefore can't reach the end
  // and call next() while next() is still in its loop.
  if (delay <= 0 || length < 2) {
    ui->text_content->visibleLength = end;
    return true;
  }
  if (FenLore::para("dialogClickSkip").whole() == 1)
    tap_->await(ReaderTap::ANY_KEY, on<&FenDialog::finishTyping>(this));
  // The direct call below shows the first letter and the timer the others: 6 letters take one call
  // and 5 ticks.
  timers_->every(delay, on<&FenDialog::typeNext>(this), length - 1);
  typeNext();
  return false;
}

void FenDialog::typeNext() {
  if (++ui->text_content->visibleLength < typesTo_) return;
  tap_->cancel();
  next();
}

void FenDialog::finishTyping() {
  timers_->stop(on<&FenDialog::typeNext>(this));
  ui->text_content->visibleLength = typesTo_;
  // Continues from a timer rather than within the handling of this tap, so a following "l" starts
  // to wait for its own tap only afterwards.
  timers_->after(0, on<&FenDialog::next>(this));
}

void FenDialog::clicked() {
  SoundCenter::getIns()->play(FenLore::getIns()->sound_click);
  ui->hideClick();
  next();
}

bool FenDialog::fade(double to) {
  fadesTo_ = to;
  if (dialogTransTime_ <= 0 || alpha == to) {
    // Needed even if alpha already has this value, because it also brings the visibility and the
    // backdrop into line.
    opacity(to);
    return true;
  }
  fade_ =
      tween(refTo(this), dialogTransTime_ / 1000.0, {To::pair<FenDialog, &FenDialog::opacity, &FenDialog::opacity>(to)},
            {.onComplete = on<&FenDialog::faded>(this)});
  return false;
}

void FenDialog::faded() {
  // Must be cleared before next(), which may start another fade and store it here.
  fade_ = nullptr;
  next();
}

void FenDialog::opacity(double value) {
  for (Node* node : {static_cast<Container*>(this), ui->mc_charabg.get()}) {
    node->alpha = value;
    node->visible = value > 0;
  }
}

void FenDialog::stop() {
  if (fade_) {
    std::exchange(fade_, nullptr)->kill();
    // Jumps to the end of the fade, so the box doesn't stay half transparent.
    opacity(fadesTo_);
  }
  ui->ui_option->stop();
  timers_->end();
  tap_->cancel();
}

void FenDialog::reset() {
  ui->nameLeft();
  ui->ui_name->visible = false;
  ui->ui_name->text_name->text("");
  ui->hideClick();
  ui->text_content->text("");
  opacity(0);
  // Drops formats that a speech left open; run() would carry them into the next speech.
  textFormat_.resize(1);
}
