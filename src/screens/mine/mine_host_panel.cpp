/*
 * Holds a map inside a draggable container and turns taps on its objects into a menu, a claimed
 * treasure or a started stage. The container stays for the life of the panel, while buildMap()
 * replaces the map in it, so the listeners and the scroll position outlast each map. A press hides
 * the menu, and the SELECT that may follow opens it for the new spot. That spot's stage is
 * remembered for the start button.
 */
#include "screens/mine/mine_host_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_locator.h"
#include "game/centers/session/game.h"
#include "game/model/cost_vo.h"
#include "game/model/cp.h"
#include "game/model/game_setting.h"
#include "game/model/history_vo.h"
#include "game/model/stage_vo.h"
#include "screens/mine/mine_map.h"
#include "screens/mine/mine_menu_ui.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/drag_glide.h"
#include "screens/stages/stage_start_panel.h"
#include "ui/controls/ui_event.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

FIELDS_OF(MineBarUI, UIComponent, btn_close, btn_zhanzheng)

void MineHostPanel::addScenery(const Ref<Node>& skin, const Ref<MineBarUI>& bar, const Ref<MineMenuUI>& menu) {
  scenery->addChild(container_);
  VenuePanel::addScenery(skin, bar, bar->btn_close);
  bar->btn_close->sound_click = closeSound;
  // The shift is relative, so a second call would move the button again. A left edge at -40 moves
  // it 40 px to the right.
  bar->btn_zhanzheng->x -= StageLocator::stageLeft();
  bar->btn_zhanzheng->onClick(on<&MineHostPanel::zhanzhengHandler>(this));
  menu_ = menu;
  for (auto& button : menu->startButtons) button->onClick(on<&MineHostPanel::startHandler>(this));
  glide_ = make<DragGlide>(container_);
  glide_->sideways = false;
  container_->addEventListener(MobiEvent::MOUSE_DOWN(), on<&MineMenuUI::hide>(menu.get()));
  container_->addEventListener(UIEvent::SELECT, on<&MineHostPanel::selectHandler>(this));
}

bool MineHostPanel::enter(const std::string& mineType, const std::string& place) {
  auto& entry = MineMap::table(mineType);
  title(entry["name"].text(), entry["des"].text());
  menu_->hide();
  glide_->locked = false;
  return VenuePanel::enter(MenuLayout::MINE, place, {menu_});
}

// builtType_ is left as it is, so a map of the same mine that is built later still keeps the
// scroll position.
void MineHostPanel::dropMap() {
  menu_->hide();
  if (auto old = std::exchange(mineMap, nullptr)) old->dispose();
}

void MineHostPanel::buildMap(const std::string& mineType) {
  dropMap();
  container_->addChild(mineMap = make<MineMap>(mineType));
  // The map is scaled to fill the width of the stage. If the stage reaches from -45 to 765, it is
  // 810 wide and the scale is 810 / 720 = 1.125. A depth of 1600 then gives a drag area 1800 high.
  double left = StageLocator::stageLeft(), across = StageLocator::stageRight() - left;
  mineMap->setScale(across / MineMap::WIDTH);
  mineMap->x = left;
  glide_->area = Rect{left, 0, across, mineMap->depth * mineMap->scaleY};
  if (std::exchange(builtType_, mineType) != mineType) toTop();
}

void MineHostPanel::toTop() { container_->y = MainMenu::top() + GameSetting::MainUITopHeight; }

void MineHostPanel::holdAtTop() {
  toTop();
  glide_->locked = true;
}

void MineHostPanel::selectHandler(Event& event) {
  // A drag that ends on an object must not count as a tap on it.
  if (glide_->dragging()) return;
  glide_->locked = false;
  auto object = event.targetAs<MineObject>();
  if (object->isTreasure()) return object->getRewardHandler();
  if (!opensMenu(*object)) return;
  // Set only after opensMenu() has agreed, so it names the stage of the menu that is about to
  // show.
  curStageId_ = object->stageId();
  menu_->update(*object);
}

void MineHostPanel::startHandler() {
  menu_->hide();
  // The base opensMenu() accepts every spot, so the menu can be open for a locked stage. This test
  // stops the start.
  if (!Master->history->unlockStage.contains(curStageId_)) return Alert::showMsg(lang("元素矿石被附近的魔物看守着..."));
  auto stage = make<StageVo>(curStageId_);
  if (auto tool = stage->costItem(); tool && !stage->canPay())
    Alert::yes(lang("缺少工具"), lang("缺少挖掘所需的工具：") + CP::item(tool->name()));
  else if (StageStartPanel::checkStage(*stage))
    StageStartPanel::getIns()->start(stage, 1, refTo(this));  // the map is built again when this screen is back
}
