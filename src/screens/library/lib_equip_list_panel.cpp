/*
 * Shows the equipment library as a grid of cells. init() writes the count and fills the list, and
 * the tab switch fills it again through the same showEntries(). Selecting a cell opens a detail
 * view for its type.
 */
#include "screens/library/lib_equip_list_panel.h"

#include "game/centers/farm/lib_center.h"
#include "game/model/item_vo.h"
#include "runtime/time/tween.h"
#include "screens/home/home_panel.h"
#include "screens/library/lib_equip_view_panel.h"
#include "screens/library/lib_panel_ui.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/vu_img_container.h"

namespace {
struct EquipLibSliderListItem : ThingCell {
  // 32 cells in rows of 4 make 8 rows, and a row is 4 * 147 = 588 px wide.
  static constexpr int PAGE = 32, IN_A_ROW = 4;
  static constexpr double WIDTH = 147, HEIGHT = 184;
  EquipLibSliderListItem() : ThingCell("ui.ItemSliderListItemLibLargeUI") {}

  void onData(const Value& row) override {
    constexpr uint32_t SILHOUETTE = 0x443626;
    auto entry = row.as<LibEquipVo>();
    // The picture comes from the type alone, so it can also be drawn for equipment the keeper
    // never had.
    paint(describe(itemOfType(entry->equipType)));
    showCount(entry->noName());
    // A locked entry doesn't react to taps, so its details stay closed.
    tappable(entry->unlock());
    // A tween of length 0 applies the colour at once. The unlocked case removes the tint
    // explicitly, so a cell that showed a silhouette before doesn't keep it.
    tween(container_item, 0, {entry->unlock() ? To::noColour() : To::tint(SILHOUETTE, 1)});
  }
};
}  // namespace

void LibEquipListPanel::created() {
  using Cell = EquipLibSliderListItem;
  PagePanel::created();
  buffMode = false;
  addFullScreenSkin(ui_ = make<LibPanelUI>());
  ui_->list_lib->setList<Cell>(Cell::PAGE, false, Cell::HEIGHT, Cell::IN_A_ROW, Cell::WIDTH);
  ui_->list_lib->onSelect(on<&LibEquipListPanel::openEntry>(this));
  ui_->switch_tab->onSelect(on<&LibEquipListPanel::showEntries>(this));
}

void LibEquipListPanel::init() {
  PagePanel::init();
  ui_->showCount(LibCenter::getIns()->getEquipUnlockLibs().size(), LibCenter::getIns()->countEquipLibs());
  showEntries();
}

void LibEquipListPanel::showEntries() {
  auto library = LibCenter::getIns();
  ui_->list_lib->setDatas(listOf(ui_->unlockedOnly() ? library->getEquipUnlockLibs() : library->getEquipLibs()));
}

void LibEquipListPanel::openEntry() {
  // Passes only the type. The view builds its own sample piece from it.
  make<LibEquipViewPanel>(ui_->list_lib->curSelectedItemData().as<LibEquipVo>()->equipType)->popIn();
}
