/*
 * Lets the player choose an area and a monster for each place of a team. A selected area goes into
 * curArea, and a chosen monster goes into its card; both paths end in updateCards, which decides
 * what is visible. A new area is also announced with a CHANGE event. The start button appears only
 * when every card passes autoCheck.
 */
#include "screens/explore/explore_create_ui.h"

#include "framework/device/mobi_event.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/explore_center.h"
#include "game/model/explore_area_vo.h"
#include "game/model/monster_vo.h"
#include "runtime/core/lists.h"
#include "screens/explore/explore_cells.h"
#include "screens/shared/monsters/monster_select_panel.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_slider_list.h"

FIELDS_OF(ExploreCreateUI, UIComponent, ui_mon0, ui_mon1, ui_mon2, list_area, btn_start, mc_camp, mc_leader)

void ExploreCreateUI::onSkinComplete() {
  list_area->setList<AreaSliderListItem>(3, true, 264);
  list_area->onSelect(on<&ExploreCreateUI::selectArea>(this));
  // The order of cards() fixes the positions, which pick and picked use as indexes; 0 is the
  // leader.
  for (int position = 0; auto card : cards()) {
    card->position = position++;
    card->addEventListener(MobiEvent::CLICK(), on<&ExploreCreateUI::pick>(this, card->position));
  }
}

void ExploreCreateUI::update(const std::string& group) {
  // Members chosen for the previous group must not carry over to this one.
  for (auto card : cards()) card->setMon(nullptr);
  auto areas = ExploreCenter::getIns()->getAreaByTeam(group);
  list_area->setDatas(listOf(areas));
  // Makes the margin at the end of the list as wide as the one at its start.
  if (list_area->canRoll) list_area->maxContainerLength -= 2 * list_area->x;
  auto free = firstWith(areas, false, &ExploreAreaVo::exploreing);
  // Prefers an area without an expedition. If all are busy, the first is selected, and the cards
  // stay hidden.
  if (!areas.empty()) list_area->selectByData(free ? free : areas.front());
  // Called directly, so that the cards and the listeners are refreshed even if there was no area
  // to select.
  selectArea();
}

void ExploreCreateUI::selectArea() {
  curArea = list_area->curSelectedItemData().as<ExploreAreaVo>();
  updateCards();
  dispatchEvent(UIEvent(UIEvent::CHANGE));
}

void ExploreCreateUI::updateCards() {
  bool free = curArea && !curArea->exploreing();
  // Hides the camp if another team is travelling in this area, because the landscape behind the camp moves then.
  mc_camp->visible = free;
  mc_leader->visible = free;
  for (auto card : cards()) {
    // The other places wait for a leader, because pick reads the leader's level for them.
    card->visible = free && (card->position == 0 || ui_mon0->monvo);
    if (free) card->update(*curArea, ui_mon0->monvo.get());
  }
  // free has to come first, because the test of the cards dereferences curArea.
  bool ready = free && std::ranges::all_of(cards(), [this](auto card) { return card->autoCheck(*curArea); });
  if (ready) make<FlashEffect>(500)->startEffect(btn_start);
  btn_start->visible = ready;
}

// Limits the choice so that no member is above the leader. For a leader's place that needs 10,
// with members of 14 and 12, the lowest level is 14 and there is no upper limit. For a member's
// place that needs 8, with a leader of 20, levels 8 to 20 are offered.
void ExploreCreateUI::pick(int position) {
  int lowest = cards()[position]->needLevel(*curArea);
  MonsterSelectPanel::Monsters members;
  for (auto card : cards()) {
    members.push_back(card->monvo);
    if (position == 0 && card->position > 0 && card->monvo) lowest = std::max(lowest, card->monvo->level);
  }
  MonsterSelectPanel::modeExplore(lowest, position == 0 ? MonsterSelectPanel::NO_LIMIT : ui_mon0->monvo->level, members,
                                  on<&ExploreCreateUI::picked>(this, position));
}

void ExploreCreateUI::picked(int position, const Ref<MonsterVo>& mon) {
  cards()[position]->setMon(mon);
  // Refreshes all cards, since a new leader changes the others' experience and whether they are
  // visible.
  updateCards();
}

// Every place must hold a monster, as is the case while the start button is visible; an empty one
// would be a null access.
std::vector<int64_t> ExploreCreateUI::memberIds() const {
  return each(cards(), [](auto card) { return card->monvo->id; });
}
