/*
 * Shows the launcher's messages and passes the player's answers back as callbacks. Both modes
 * share the same two text fields: a question is a waiting message whose buttons are shown again,
 * and both buttons lead to answer().
 */
#include "launcher/qel_loader_ui.h"

#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "ui/texts/lang_center.h"

FIELDS_OF(QELLoaderUI, UIComponent, rare(mc_logo), text_title, text_content, btn_yes, btn_no)

void QELLoaderUI::onSkinComplete() {
  if (mc_logo) mc_logo->gotoAndStop(LangCenter::getInstance()->targetLang);
  scroller_ = make<TextScroller>(text_content);
  btn_yes->onClick(on<&QELLoaderUI::answer>(this, true));
  btn_no->onClick(on<&QELLoaderUI::answer>(this, false));
}

void QELLoaderUI::modeWaiting(const std::string& title, const std::string& content) {
  text_title->htmlText(title);
  text_content->htmlText(content);
  // Goes back to the top, since the previous message may have been scrolled.
  text_content->scrollLine(1);
  btn_yes->visible = btn_no->visible = false;
}

void QELLoaderUI::modeYesNo(const std::string& title, const std::string& content, const Callback<>& onYes,
                            const Callback<>& onNo) {
  // Must come before the buttons are shown, because it hides them.
  modeWaiting(title, content);
  onYes_ = onYes;
  onNo_ = onNo;
  btn_yes->visible = btn_no->visible = true;
}

void QELLoaderUI::answer(bool yes) {
  auto action = yes ? onYes_ : onNo_;  // a copy, because the callback may set the next question
  action();
}

void QELLoaderUI::dispose() {
  btn_yes->removeListeners();
  btn_no->removeListeners();
  UIComponent::dispose();
}
