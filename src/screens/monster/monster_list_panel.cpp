/*
 * Lists the monsters of a room or of the whole store, depending on the tab, and follows their
 * changes while it is shown. show() stores the room before the panel pops in, because init() reads
 * it at once through showData(). Events go through refreshSoon(), which joins them into one
 * refresh, while a new tab or a new order sets the rows afresh.
 */
#include "screens/monster/monster_list_panel.h"

#include "framework/drivers/scope.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/game_setting.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/room_vo.h"
#include "runtime/core/lists.h"
#include "runtime/text/text_field.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "screens/shared/monsters/monster_cells.h"
#include "screens/shared/sorted_list_ui.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

struct MonsterListPanelUI : SortedListUI {
  using SortedListUI::SortedListUI;
  Ref<VuSliderList> list_mon;
  Ref<VuLightSwitch> switch_tab;
  FIELDS(SortedListUI, list_mon, switch_tab)
};

class MonsterSliderListItem : public MonsterCardCell {
 public:
  MonsterSliderListItem() : MonsterCardCell("ui.MonsterListSliderItem") {}

  void onData(const Value& monster) override {
    auto mon = monster.as<MonsterVo>();
    // If showMonster() returns false, both marks stay hidden, whatever the record says.
    bool hatched = showMonster(mon);
    mc_inteam->visible = hatched && mon->inteam();
    mc_explore->visible = hatched && mon->inExploreTeam;
    // Both cases set the alpha, since a cell can get another monster later and must not stay pale.
    ui_card->img->alpha = mc_explore->visible ? 0.5 : 1;
  }

 private:
  void chosen() override { MonsterViewPanel::show(ui_card->mon); }
};

namespace {
constexpr int ROOM_TAB = 1;
}

void MonsterListPanel::show(const Ref<RoomVo>& room, const Ref<TRELPopPanel>& opener) {
  getIns()->cur_ = room;
  getIns()->popInWith(opener);
}

void MonsterListPanel::created() {
  PagePanel::created();
  addFullScreenSkin(ui_ = make<MonsterListPanelUI>("ui.StorePanelUI"));
  setCardList<MonsterSliderListItem>(*ui_->list_mon);
  // Chosen before onSelect() is bound, so that it doesn't call showData() yet. init() leaves the
  // tab alone, so a later showing keeps the player's last choice.
  ui_->switch_tab->selectFlag(ROOM_TAB);
  ui_->switch_tab->onSelect(on<&MonsterListPanel::showData>(this, false));
  ui_->onSort(on<&MonsterListPanel::updateSort>(this));
}

void MonsterListPanel::init() {
  PagePanel::init();
  showData(false);
  // The rows have just been loaded without sorting, so no sort button may stay pressed.
  ui_->switch_sort->releaseAll();
  Tutorial::guide(*this);
  PosCenter::activity("store");
  whileShown(QELEvent::MONSTER_NUM_CHANGE, on<&MonsterListPanel::refreshSoon>(this));
  whileShown(QELEvent::MONSTER_EQUIP_CHANGE, on<&MonsterListPanel::refreshSoon>(this));
  // These two events name a monster, so monsterChanged() can filter them. The two above refresh in
  // any case.
  for (auto change : {QELEvent::MONSTER_CHANGE_ROOM, QELEvent::MONSTER_REMOVE})
    whileShown(change, on<&MonsterListPanel::monsterChanged>(this));
}

void MonsterListPanel::reset() { ui_->list_mon->setDatas({}); }

void MonsterListPanel::showData(bool refreshMode) {
  // The room tab needs a room, as cur_ is used without a check. It shows the count with the limit,
  // such as 12/20, the other tab only the count.
  bool ofRoom = ui_->switch_tab->flag() == ROOM_TAB;
  auto monsters = ofRoom ? cur_->getMonsterVoArr() : MonsterCenter::getIns()->getStoreMon();
  auto count = std::ssize(monsters);
  ui_->text_info->text(ofRoom ? lang("空间:") + fraction(count, cur_->maxNum())
                              : lang("共有:") + std::to_string(count));
  Value rows = listOf(monsters);
  refreshMode ? ui_->list_mon->refresh(rows) : ui_->list_mon->setDatas(rows);
}

// With a delay of 0 the refresh runs after the current events. If five monsters leave at once, the
// first event queues it and the other four find it waiting.
void MonsterListPanel::refreshSoon() {
  auto refresh = on<&MonsterListPanel::showData>(this, true);
  if (!scope().waitsFor(refresh)) scope().after(0, refresh);
}

void MonsterListPanel::monsterChanged(const Ref<MonsterVo>& mon) {
  // A monster that isn't among the listed rows causes no refresh.
  if (holds(ui_->list_mon->itemDatas.list(), Value(mon))) refreshSoon();
}

// Sorts the rows that the list holds now and doesn't fetch them again.
void MonsterListPanel::updateSort() { ui_->list_mon->setDatas(ui_->sortedMonsters(ui_->list_mon->itemDatas)); }
