/*
 * Provides two kinds of dialog on the same YesNoPanelUI. A YesNoPanel gets its texts and callbacks
 * when it is constructed and serves one message. A TRELYesNoPanel has a queue whose first question
 * is on display: initPara() adds to it, answer() and withdraw() take from it, and next() shows the
 * question that is then first, or closes the panel.
 */
#include "ui/popups/yes_no_panel.h"

#include "framework/display/stage_locator.h"
#include "framework/drivers/oncer.h"
#include "framework/sys_setting.h"
#include "runtime/text/text_field.h"
#include "ui/texts/lang.h"

FIELDS_OF(YesNoPanelUI, UIComponent, rare(btn_yes), rare(btn_no), rare(lbtn_yes), rare(lbtn_no), text_title,
          text_content)

void YesNoPanelUI::onSkinComplete() {
  // From here on the other code needs only btn_yes and btn_no, whichever kind the art has. Either
  // may still be null.
  if (lbtn_yes) btn_yes = lbtn_yes;
  if (lbtn_no) btn_no = lbtn_no;
}

void YesNoPanelUI::setTexts(const DialogTexts& texts) {
  text_title->text(texts.title);
  text_content->htmlText(texts.content);
  if (btn_yes) btn_yes->setText(lang(texts.yes));
  if (btn_no) btn_no->setText(lang(texts.no));
}

void YesNoPanelUI::showButtons(bool on) {
  if (btn_yes) btn_yes->visible = on;
  if (btn_no) btn_no->visible = on;
}

static Ref<YesNoPanelUI> makeUI(bool showCancel) {
  return make<YesNoPanelUI>(showCancel ? SysSetting::baseYesNoPanel : SysSetting::baseYesPanel);
}

// ---- a new panel for every message ----------------------------------------------------------------------------------

YesNoPanel::YesNoPanel(DialogTexts texts, Callback<> onYes, Callback<> onNo, bool showCancel, bool callBackFirst)
    : texts_(std::move(texts)),
      onYes_(std::move(onYes)),
      onNo_(std::move(onNo)),
      showCancel_(showCancel),
      callBackFirst_(callBackFirst) {}

void YesNoPanel::created() {
  AlphaPopPanel::created();  // the panel is still empty, so its origin moves to the middle of the stage
  ui = makeUI(showCancel_);
  ui->setTexts(texts_);
  // open_ is raised only below, so the first dialog has no offset and the third, with open_ at 2,
  // is 8 px further left and up.
  ui->x -= ui->width() / 2 + 4 * open_;  // each further dialog is slightly offset from the last one
  ui->y -= ui->height() * 0.6 + 4 * open_;
  addChild(ui);
  if (ui->btn_yes) ui->btn_yes->onClick(on<&YesNoPanel::yes>(this));
  if (ui->btn_no) ui->btn_no->onClick(on<&YesNoPanel::no>(this));
  ++open_;
  counted_ = true;
}

// A callback that fails must not keep its dialog open, because the player may have no other way to continue.
void YesNoPanel::yes(Event& click) {
  click.stop();
  // A copy, because dispose() empties onYes_ and the callback may run after the panel has closed.
  auto callback = onYes_;
  if (callBackFirst_) callback.guarded();
  showOut();
  if (!callBackFirst_) Oncer::lastRun(callback);
}

void YesNoPanel::no(Event& click) {
  click.stop();
  Callback<>(onNo_).guarded();
  showOut();
}

void YesNoPanel::dispose() {
  onYes_ = onNo_ = {};
  // Counts down once at most, even if dispose() is called again or created() was never reached.
  if (std::exchange(counted_, false)) --open_;
  AlphaPopPanel::dispose();
}

// ---- one shared panel for all messages ------------------------------------------------------------------------------

void TRELYesNoPanel::created() {
  TRELPopPanel::created();
  ui = makeUI(showCancel_);
  addChild(ui);
  if (ui->btn_yes) ui->btn_yes->onClick(on<&TRELYesNoPanel::yes>(this));
  if (ui->btn_no) ui->btn_no->onClick(on<&TRELYesNoPanel::no>(this));
  StageLocator::setPosition(refTo<Node>(this));
  x -= width() / 2;
  y -= height() / 2;
}

void TRELYesNoPanel::initPara(const DialogTexts& texts, const Callback<>& onYes, const Callback<>& onNo,
                              bool callBackFirst) {
  // Questions left over from an earlier showing must not come up again.
  if (!showing()) questions_.clear();
  Question question{texts, onYes, onNo, callBackFirst};
  if (answering_)
    questions_.push_front(question);  // the player's last answer has led to this question, so it comes next
  else if (std::ranges::find(questions_, question) == questions_.end())
    questions_.push_back(question);
  // Shows the first question, which need not be the new one. If B is asked while A is open, A
  // stays; if A's callback then asks C, C comes before B.
  ui->setTexts(questions_.front().texts);
}

void TRELYesNoPanel::yes() { answer(questions_.empty() ? Callback<>() : questions_.front().onYes); }
void TRELYesNoPanel::no() { answer(questions_.empty() ? Callback<>() : questions_.front().onNo); }

// The callback is passed by value, because pop_front() destroys the question that holds it. The
// question is removed before the callback runs, so that one asked by the callback can take the
// first place.
void TRELYesNoPanel::answer(Callback<> callback) {
  bool atOnce = questions_.empty() || questions_.front().callBackFirst;
  if (!questions_.empty()) questions_.pop_front();
  // While this is set, withdraw() leaves the call of next() to this function, so the dialog
  // doesn't close or change in the middle of an answer.
  answering_ = true;
  if (atOnce)
    callback.guarded();
  else
    Oncer::lastRun(callback);
  answering_ = false;
  next();
}

void TRELYesNoPanel::withdraw(const CallbackName& onYes) {
  // If nothing was removed, the display stays as it is. Otherwise the first question may be gone,
  // so next() sets the texts again or closes the panel.
  if (std::erase_if(questions_, [&](auto& one) { return one.onYes.is(onYes); }) > 0 && !answering_) next();
}

void TRELYesNoPanel::next() {
  if (questions_.empty())
    showOut();
  else
    ui->setTexts(questions_.front().texts);
}

void TRELYesNoPanel::reset() { questions_.clear(); }
