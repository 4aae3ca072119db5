#include "screens/shared/menu/main_menu_ui.h"

#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "game/centers/session/pos_center.h"
#include "game/model/qel_event.h"
#include "runtime/time/tween.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/npc_slider_list_item.h"
#include "screens/shared/places/qel_event_button.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_slider_list.h"

FIELDS_OF(MainMenuUI, UIComponent, ui_top, ui_bottom, list_npc)

namespace {
constexpr double TALKERS_ABOVE_BOTTOM = 240, LOWERED = 110;
constexpr Point AT_THE_FORGE{188, -255};  // from the right: on the bare wall above the wizard
constexpr double ABOVE_THE_LEVELS = -370;
constexpr double SHOP_WALL = 145;  // from the top, between the awning and the goods

double drop(MenuLayout layout) {
  using enum MenuLayout;
  switch (layout) {
    case STORE_GROUND:
    case CITY:
    case WILD:
      return 0;
    case SHOP:
      return MainMenu::top() + SHOP_WALL + 289 - (StageLocator::stageBottom() - TALKERS_ABOVE_BOTTOM);
    case STAGE:
      return ABOVE_THE_LEVELS;  // whose board and card fill the width below
    case STAGE_FAMILY:
      return LOWERED / 2;
    case STAGE_SP:
      return 32;
    case ALCHEMY:
      return AT_THE_FORGE.y;
    default:
      return LOWERED;
  }
}

double noticeY(MenuLayout layout) {
  using enum MenuLayout;
  constexpr double HIGH = 102, BELOW_SIGNBOARD = 244, BELOW_RECIPE = 300, SKY = 55;
  switch (layout) {
    case STORE_GROUND:
    case STACK_GROUND:
    case SHOP:
    case GAME_ROOM:
      return HIGH;
    case PVE:  // the arena's stays in the middle of tall screens, the tallest of which have sky above it
      return MainMenu::top() < -SKY ? HIGH : BELOW_SIGNBOARD - std::min(MainMenu::top(), 0.0);
    case ALCHEMY:
      return BELOW_RECIPE;
    default:
      return BELOW_SIGNBOARD;
  }
}
}  // namespace

void MainMenuUI::onSkinComplete() {
  ui_bottom->y = StageLocator::stageBottom() - StageDriver::stageHeight();
  list_npc->setList<NPCSliderListItem>(3, false, 170);
  list_npc->stickInEnd = true;
  list_npc->addEventListener(QELEvent::TALK, on<&MainMenuUI::talk>(this));
  list_npc->addEventListener(UIEvent::SLIDE, on(this, [this] { killTweensOf(list_npc.get()); }));

  auto art = skinAsContainer();
  art->addChildAt(list_npcContainer_, art->childIndex(list_npc.get()));
  list_npcContainer_->addChild(list_npcScaleContainer_);
  list_npcScaleContainer_->addChild(list_npc);
  list_npcScaleContainer_->moveTo(StageLocator::stageLeft(), StageLocator::stageBottom() - TALKERS_ABOVE_BOTTOM);
  list_npc->moveTo(list_npc->originalX = 0, list_npc->originalY = -list_npc->maskLength);
}

void MainMenuUI::layout(MenuLayout layout) {
  using enum MenuLayout;
  bool atHome = layout == STORE_GROUND || layout == STACK_GROUND;
  if (layout != PVE && layout != ALCHEMY) ui_top->showBtn(atHome);
  ui_top->ui_notice->y = noticeY(layout);
  if (layout == STACK_GROUND) ui_top->btn_mainMenu->visible = false;
  if (layout == SHOP) ui_top->btn_pay->visible = true;
  ui_top->roomAtRight(layout != SHOP);  // there they would lie on the buttons of the goods
  if (layout == MARKET || layout == PVE) list_npcContainer_->x = 0;
  if (layout == ALCHEMY)
    list_npcContainer_->x = StageLocator::stageRight() - StageLocator::stageLeft() - AT_THE_FORGE.x;
  list_npcContainer_->y = drop(layout);
  list_npc->stickInEnd = layout != SHOP;
  if (layout == SHOP) list_npc->moveTo(list_npc->originalX, list_npc->originalY);  // few talkers had stood lower
  keeper_.reset();
}

void MainMenuUI::showTalkers(const Value::List& talkers) {
  list_npc->setDatas(talkers);
  list_npc->visible = !talkers.empty();
  updateKeeper();
  npcListReshow();
}

void MainMenuUI::hideTalkers(bool hidden) {
  constexpr double AS_A_STORY = 0.2;
  tween(list_npcContainer_, AS_A_STORY, {To::alpha(hidden ? 0 : 1)});
  talkersHidden_ = hidden;
  updateKeeper();
}

void MainMenuUI::standInFor(const Ref<Node>& keeper) {
  keeper_ = keeper;
  updateKeeper();
}

void MainMenuUI::updateKeeper() {
  if (auto keeper = keeper_.lock()) keeper->visible = talkersHidden_ || !list_npc->visible;
}

// All of them pass by; then those in view make room for the place.
void MainMenuUI::npcListReshow() {
  list_npcScaleContainer_->setScale(1);
  if (list_npc->itemDatasLength > 2) {
    list_npc->process_value(list_npc->process_max());
    tween(list_npc, 1, {To::pair<VuSliderList, &VuSliderList::process_value, &VuSliderList::process_value>(0)});
  }
  retween(shrink_, list_npcScaleContainer_, 0.5, {To::scaleX(0.85), To::scaleY(0.85)}, {.delay = 1.5});
}

void MainMenuUI::talk(VuEvent& event) { PosCenter::getIns()->talkHandler(event); }
