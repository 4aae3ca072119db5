/*
 * Lowers the cord into view and stretches it under the player's finger. startRightShow() drops it
 * folded, and unfold() then lets it spring to full length. A drag leads to pull(), which follows
 * that touch on the stage until released() lets the cord spring back and counts the pull.
 */
#include "screens/shared/menu/main_menu_top_right_ui.h"

#include "framework/device/mobi_event.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/session/game.h"
#include "game/model/achi_vo.h"
#include "game/model/history_vo.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/time/tween.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_loop_mc.h"

FIELDS_OF(MainMenuTopRightUI, UIComponent, btn_mail, btn_bag, btn_task, mc_tipMail, mc_tipTask)

namespace {
constexpr double HIDDEN_Y = -145, RESTING_Y = 45, FOLDED = 0.4;
constexpr double PIXELS_A_LENGTH = 1600, LONGEST = 1.5;
}  // namespace

void MainMenuTopRightUI::onSkinComplete() {
  visible = false;
  mc_tipMail->tappable(false);
  gesturer_ = make<Gesturer>(refTo(this), true);
  gesturer_->start();
  gesturer_->addEventListener(Gesturer::DRAG, on<&MainMenuTopRightUI::pull>(this));
}

void MainMenuTopRightUI::startRightShow() {
  visible = true;
  y = HIDDEN_Y;
  scaleY = FOLDED;
  tween(refTo(this), 1, {To::y(RESTING_Y)},
        {.ease = Ease::quintIn, .onComplete = on<&MainMenuTopRightUI::unfold>(this)});
}

void MainMenuTopRightUI::unfold() { retween(spring_, refTo(this), 1, {To::scaleY(1)}, {.ease = Ease::elasticOut}); }

void MainMenuTopRightUI::pull(PointerEvent& touch) {
  touchId_ = touch.touchId;
  // The cord may still be springing. A tween of no duration replaces that movement and restores
  // the scale, so that height() below gives the unstretched length.
  retween(spring_, refTo(this), 0, {To::scaleY(1)});
  length_ = height();
  // Listens on the stage, because the finger may leave the cord while it pulls.
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_MOVE(), on<&MainMenuTopRightUI::stretch>(this));
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_UP(), on<&MainMenuTopRightUI::released>(this));
}

void MainMenuTopRightUI::stretch(PointerEvent& touch) {
  if (touch.touchId != touchId_) return;
  // The finger's distance below the resting end sets the scale: 160 px give 1.1, and from 800 px
  // on it stays at 1.5. Above the end it is 1.
  scaleY = std::clamp(1 + (touch.local(parent()).y - y - length_) / PIXELS_A_LENGTH, 1.0, LONGEST);
}

void MainMenuTopRightUI::released(PointerEvent& touch) {
  if (touch.touchId != touchId_) return;
  Stage::getIns()->removeEventListener(MobiEvent::MOUSE_MOVE(), on<&MainMenuTopRightUI::stretch>(this));
  Stage::getIns()->removeEventListener(MobiEvent::MOUSE_UP(), on<&MainMenuTopRightUI::released>(this));
  retween(spring_, refTo(this), 0.8, {To::scaleY(1)}, {.ease = Ease::elasticOut});
  // Raised before the check, so that this pull already counts. The length of the pull doesn't
  // matter.
  ++Master->history->pullMenu;
  AchiCenter::getIns()->autoCheck(AchiType::PULL_MENU);
}
