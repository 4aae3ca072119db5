/*
 * Opens dialogs on the popup stack, and hands toasts and clips on to the classes that show them.
 * In TRELMode, a dialog function refills the shared panel with initPara(), and showOnTop() then
 * brings it to the front. Otherwise it builds a new panel, puts it on the stack and returns it to
 * the caller.
 */
#include "ui/popups/alert.h"

#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "runtime/time/inner_loop.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/screen_center.h"
#include "ui/popups/yes_no_panel.h"

// If the dialog is already open, it shows the new message once the player has answered the old one.
static void showOnTop(const Ref<TRELYesNoPanel>& dialog) {
  auto center = PopCenter::getIns();
  if (center->topPanel() == dialog) return;
  // popPanel() throws for a panel that is still on the stack. baseShowOut() closes the dialog at
  // once, and its SHOW_OUT event makes the stack remove it.
  if (dialog->showing()) dialog->baseShowOut();  // if other panels cover the dialog, it moves to the top
  center->popPanel(dialog);
}

Ref<YesNoPanel> Alert::yes(const std::string& title, const std::string& content, const Callback<>& onYes,
                           const std::string& yesText) {
  // Lives until the function returns, so the dialog is both built and shown within its scope.
  InnerLoop::LeaveLoop outside;
  DialogTexts texts{title, content, yesText};
  if (TRELMode) {
    auto dialog = TRELYesPanel::getInstance();
    dialog->initPara(texts, onYes);
    showOnTop(dialog);
    return nullptr;
  }
  auto dialog = make<YesPanel>(texts, onYes);
  PopCenter::POP(dialog);
  return dialog;
}

Ref<YesNoPanel> Alert::yesno(const std::string& title, const std::string& content, const Callback<>& onYes,
                             const Callback<>& onNo, const std::string& yesText, const std::string& noText,
                             bool callBackFirst) {
  InnerLoop::LeaveLoop outside;
  DialogTexts texts{title, content, yesText, noText};
  if (TRELMode) {
    auto dialog = TRELYesNoPanel::getInstance();
    dialog->initPara(texts, onYes, onNo, callBackFirst);
    showOnTop(dialog);
    return nullptr;
  }
  auto dialog = make<YesNoPanel>(texts, onYes, onNo, true, callBackFirst);
  PopCenter::POP(dialog);
  return dialog;
}

void Alert::showMsg(const std::string& content, int time) {
  // Only a negative time, such as the default -1, is replaced; 0 is passed on as it is.
  ScreenCenter::showMsg(content, time < 0 ? alertScreenMsgTime : time);
}
void Alert::pauseMsg() { ScreenCenter::getInstance()->pause(); }
void Alert::resumeMsg() { ScreenCenter::getInstance()->resume(); }

Ref<BitMovieClip> Alert::showOnceBMC(const std::string& mc, double x, double y, int fps) {
  auto clip = FF::getBMC(mc, fps);
  clip->moveTo(x, y);
  Director::playOnce(clip);
  return clip;
}
