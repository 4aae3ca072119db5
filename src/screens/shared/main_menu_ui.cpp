/*
 * Arranges the main menu for each place and shows the NPCs who want to talk. The list sits in two
 * nested containers, so that its movements don't disturb each other: layout() shifts the outer
 * one, the inner one shrinks, and the list itself scrolls. showTalkers() fills the list and starts
 * the roll and the shrinking; a TALK event goes on to PosCenter.
 */
#include "screens/shared/main_menu_ui.h"

#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "game/centers/session/pos_center.h"
#include "game/model/qel_event.h"
#include "runtime/tween.h"
#include "screens/shared/npc_slider_list_item.h"
#include "screens/shared/qel_event_button.h"
#include "ui/controls/vu_slider_list.h"

FIELDS_OF(MainMenuUI, UIComponent, ui_top, ui_bottom, list_npc)

namespace {
constexpr int TALKERS_IN_VIEW = 3;
constexpr double TALKER_SPACE = 170, TALKERS_ABOVE_BOTTOM = 240, LOWERED = 110, RESTING_SCALE = 0.85;
constexpr Point AT_THE_FORGE{161, LOWERED - 80};

// How far the list of talkers is lowered, in px. Places that aren't named here, such as MARKET and
// PVE, get 110.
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
      // LOWERED - 80 is 30. If the stage begins at -50, the result is -20, so the list is raised
      // by 20.
      return AT_THE_FORGE.y + StageLocator::stageTop();
    default:
      return LOWERED;
  }
}
}  // namespace

void MainMenuUI::onSkinComplete() {
  ui_bottom->y = StageLocator::stageBottom() - StageDriver::stageHeight();
  list_npc->setList<NPCSliderListItem>(TALKERS_IN_VIEW, false, TALKER_SPACE);
  list_npc->stickInEnd = true;
  list_npc->addEventListener(QELEvent::TALK, on<&MainMenuUI::talk>(this));

  auto art = skinAsContainer();
  // The index has to be read while the list is still a child of the skin. The container then takes
  // over its place in the drawing order.
  art->addChildAt(list_npcContainer_, art->childIndex(list_npc.get()));
  list_npcContainer_->addChild(list_npcScaleContainer_);
  list_npcScaleContainer_->addChild(list_npc);
  list_npcScaleContainer_->moveTo(StageLocator::stageLeft(), StageLocator::stageBottom() - TALKERS_ABOVE_BOTTOM);
  // The list lies above the origin of its container by the length of its mask, so it shrinks
  // towards its lower left corner.
  list_npc->moveTo(list_npc->originalX = 0, list_npc->originalY = -list_npc->maskLength);
}

void MainMenuUI::layout(MenuLayout layout) {
  using enum MenuLayout;
  constexpr double NOTICE_Y = 102, NOTICE_BELOW_SIGNBOARD = 244;
  bool atHome = layout == STORE_GROUND || layout == STACK_GROUND;
  if (layout != PVE && layout != ALCHEMY) ui_top->showBtn(atHome);
  ui_top->ui_notice->y = atHome ? NOTICE_Y : NOTICE_BELOW_SIGNBOARD;
  ui_top->ui_notice->alpha =
      atHome || layout == CITY || layout == WILD;  // elsewhere it would cover what the place shows
  // Has to follow showBtn(), which has just shown this button for both home places.
  if (layout == STACK_GROUND) ui_top->btn_mainMenu->visible = false;
  if (layout == SHOP) ui_top->btn_pay->visible = true;
  ui_top->roomAtRight(layout != SHOP);  // there they would lie on the buttons of the goods
  if (layout == MARKET || layout == PVE) list_npcContainer_->x = 0;
  if (layout == ALCHEMY) list_npcContainer_->x = AT_THE_FORGE.x;
  list_npcContainer_->y = drop(layout);
}

void MainMenuUI::showTalkers(const Value::List& talkers) {
  list_npc->setDatas(talkers);
  list_npc->visible = !talkers.empty();
  npcListReshow();
}

// A long list rolls by once, so that the player sees that there are more; then it steps back.
void MainMenuUI::npcListReshow() {
  // An old roll would go on moving the list against the new one.
  if (scroll_) scroll_->kill();
  if (list_npc->itemDatasLength >= TALKERS_IN_VIEW) {
    list_npc->process_value(list_npc->process_max());
    scroll_ =
        tween(list_npc, 1, {To::pair<VuSliderList, &VuSliderList::process_value, &VuSliderList::process_value>(0)});
  }
  // The list is shown at full size first. The shrinking begins half a second after the roll of one
  // second has ended.
  list_npcScaleContainer_->setScale(1);
  retween(shrink_, list_npcScaleContainer_, 0.5, {To::scaleX(RESTING_SCALE), To::scaleY(RESTING_SCALE)},
          {.delay = 1.5});
}

void MainMenuUI::talk(VuEvent& event) { PosCenter::getIns()->talkHandler(event); }
