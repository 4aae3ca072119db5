/*
 * Shows the menu at a monster and takes it away again. showout() begins with close(), so that an
 * earlier monster is released before curMon changes. Then it places the menu and lets the buttons
 * fly out from the menu's origin.
 */
#include "screens/farm/mon_menu_ui.h"

#include "framework/display/stage_driver.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "runtime/time/tween.h"

namespace {
constexpr double BELOW_HEAD = 120, MENU_MARGIN = 5;
}

FIELDS_OF(MonMenuUI, UIComponent, btn_feed, btn_gift, btn_talk, btn_status)

void MonMenuUI::onSkinComplete() {
  for (auto& button : {btn_feed, btn_gift, btn_talk, btn_status}) places_.push_back({button, {button->x, button->y}});
}

void MonMenuUI::showout(const Ref<GroundMon>& mon, Container& screen) {
  close();
  curMon = mon;
  mon->groundSelect();
  screen.addChild(refTo(this));
  // The tweens with .from below end at the buttons' current places, so a menu that reopens in
  // mid-flight must first get its drawn places back.
  for (auto& [button, place] : places_) tween(button, 0, {To::x(place.x), To::y(place.y)});

  Point feet = mon->toStage({});
  double lift = mon->vo->isFlying() ? mon->container->y : 0;
  Point wanted = screen.toLocal({feet.x, feet.y - mon->cacheHeight + BELOW_HEAD + lift});
  moveTo(wanted.x, wanted.y);
  // If the menu had to move to stay on the screen, moves the monster with it.
  if (StageDriver::keepInStageEX(refTo(this), MENU_MARGIN)) {
    // The difference of two converted points is a distance in the ground's own scale, whatever its
    // offset.
    Point from = mon->groundArea.toLocal(wanted), to = mon->groundArea.toLocal({x, y});
    tween(mon, 0.5, {To::x(to.x - from.x).by(), To::y(to.y - from.y).by()});
  }

  for (auto& [button, place] : places_) tween(button, 0.3, {To::x(0), To::y(0)}, {.from = true});
  nextTap_->await(on<&MonMenuUI::close>(this));
}

void MonMenuUI::close() {
  nextTap_->cancel();
  if (auto mon = std::exchange(curMon, nullptr)) {
    tween(mon, 0, {To::x(mon->x), To::y(mon->y)});  // stops the monster, because the player may be dragging it now
    mon->groundSelectRelease();
  }
  removeFromStage();
}
