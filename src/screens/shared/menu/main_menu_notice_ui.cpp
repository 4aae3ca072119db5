/*
 * Runs the queued messages through a masked window. start() moves one text across, ended() waits
 * two seconds and calls start() again, until no message is left; insert() sets this going. The run
 * and the wait share t_, so pause() and resume() work on both.
 */
#include "screens/shared/menu/main_menu_notice_ui.h"

#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"

FIELDS_OF(MainMenuNoticeUI, UIComponent, mc_mask, text_tip)

namespace {
constexpr double RUN_TIME = 8, SPACE_TIME = 2;  // seconds
}  // namespace

void MainMenuNoticeUI::onSkinComplete() {
  visible = false;
  tappable(false);
  text_tip->autoSize(TextField::AutoSize::LEFT);
  text_tip->mask(mc_mask);
}

void MainMenuNoticeUI::insert(const std::string& msg, int loop, const std::string& type) {
  tips_.push_back({msg, loop, type});
  start();
}

void MainMenuNoticeUI::resetAllMsg(const std::string& type) {
  std::erase_if(tips_, [&](auto& tip) { return type == "all" || tip.type == type; });
}

void MainMenuNoticeUI::start() {
  if (starting_) return;
  visible = starting_ = !tips_.empty();
  if (tips_.empty()) return;
  if (flag_ >= tips_.size()) flag_ = 0;
  text_tip->htmlText(tips_[flag_].msg);
  if (--tips_[flag_].loop <= 0) tips_.erase(tips_.begin() + long(flag_));
  Rect window = mc_mask->bounds(text_tip->parent());
  // With a window from 100 to 500 and a text 300 wide, x goes from 500 to -200. The time is fixed,
  // so longer texts run faster.
  text_tip->x = window.right();
  retween(t_, text_tip, RUN_TIME, {To::x(window.x - text_tip->textWidth())},
          {.ease = Ease::linear, .onComplete = on<&MainMenuNoticeUI::ended>(this)});
}

void MainMenuNoticeUI::ended() {
  starting_ = false;
  ++flag_;
  t_ = tween(text_tip, SPACE_TIME, {}, {.onComplete = on<&MainMenuNoticeUI::start>(this)});
}

void MainMenuNoticeUI::pause() {
  if (t_) t_->pause();
}

void MainMenuNoticeUI::resume() {
  if (t_) t_->resume();
}
