/*
 * Arranges the main menu's bars and its list of talking NPCs, and adapts them to the current
 * place. The list sits inside two nested containers: layout() moves the outer one and
 * npcListReshow() scales the inner one, so neither change disturbs the other. New talkers arrive
 * through showTalkers(), and the list's TALK events go on to PosCenter.
 */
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

// Returns how far the list sits below its basic position. For ALCHEMY with a stage top of 0, that
// is 110 - 80 + 0 = 30.
double drop(MenuLayout layout) {
  using enum MenuLayout;
  switch (layout) {
    case STORE_GROUND:
    case CITY:
    case WILD:
    case SHOP:
      return 0;
    case STAGE:
      return 55;
    case STAGE_SP:
      return 32;
    case ALCHEMY:
      return LOWERED - 80 + StageLocator::stageTop();
    default:
      return LOWERED;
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
  // Must run before the list gets its new parent, because the container takes over the list's
  // depth in the art.
  art->addChildAt(list_npcContainer_, art->childIndex(list_npc.get()));
  list_npcContainer_->addChild(list_npcScaleContainer_);
  list_npcScaleContainer_->addChild(list_npc);
  list_npcScaleContainer_->moveTo(StageLocator::stageLeft(), StageLocator::stageBottom() - TALKERS_ABOVE_BOTTOM);
  // Puts the list's lower end at the container's origin, so that it shrinks towards that point and
  // its foot stays in place.
  list_npc->moveTo(list_npc->originalX = 0, list_npc->originalY = -list_npc->maskLength);
}

void MainMenuUI::layout(MenuLayout layout) {
  using enum MenuLayout;
  bool atHome = layout == STORE_GROUND || layout == STACK_GROUND;
  if (layout != PVE && layout != ALCHEMY) ui_top->showBtn(atHome);
  if (layout == STACK_GROUND) ui_top->btn_mainMenu->visible = false;
  // Must follow showBtn(), which has just hidden this button for the shop.
  if (layout == SHOP) ui_top->btn_pay->visible = true;
  if (layout == MARKET || layout == PVE) list_npcContainer_->x = 0;
  if (layout == ALCHEMY) list_npcContainer_->x = 161;
  list_npcContainer_->y = drop(layout);
}

void MainMenuUI::showTalkers(const Value::List& talkers) {
  list_npc->setDatas(talkers);
  npcListReshow();
}

// Scrolls once through the whole list, so that the player sees all NPCs. Then the list shrinks, to cover less of the
// place.
void MainMenuUI::npcListReshow() {
  list_npcScaleContainer_->setScale(1);
  if (list_npc->itemDatasLength > 2) {
    list_npc->process_value(list_npc->process_max());
    tween(list_npc, 1, {To::pair<VuSliderList, &VuSliderList::process_value, &VuSliderList::process_value>(0)});
  }
  // The delay lets the one-second scroll finish first: the list shrinks from 1.5 to 2 seconds
  // after the start.
  retween(shrink_, list_npcScaleContainer_, 0.5, {To::scaleX(0.85), To::scaleY(0.85)}, {.delay = 1.5});
}

void MainMenuUI::talk(VuEvent& event) { PosCenter::getIns()->talkHandler(event); }
