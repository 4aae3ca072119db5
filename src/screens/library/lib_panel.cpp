/*
 * Fills the card list of monsters for the chosen tab and opens the page of a selected one.
 * Meanwhile the library stays open but invisible, and it reappears when that page closes.
 */
#include "screens/library/lib_panel.h"

#include "game/centers/farm/lib_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/pos_center.h"
#include "game/model/history_vo.h"
#include "screens/library/lib_panel_ui.h"
#include "screens/library/lib_view_panel.h"
#include "screens/shared/monsters/monster_cells.h"

void LibPanel::created() {
  PagePanel::created();
  addFullScreenSkin(ui_ = make<LibPanelUI>());
  setCardList<MonsterLibSliderListItem>(*ui_->list_lib);
  ui_->list_lib->onSelect(on<&LibPanel::openEntry>(this));
  ui_->switch_tab->onSelect(on<&LibPanel::showEntries>(this));
}

void LibPanel::init() {
  PagePanel::init();
  ui_->showCount(Master->history->monLib.size(), LibCenter::getIns()->countLibs());
  PosCenter::activity("lib");
  showEntries();
  // openEntry() may have left this shared instance invisible.
  visible = true;
  whileShown(LibViewPanel::getInst(), PanelEvent::SHOW_OUT, on(this, [this] { visible = true; }));
}

// Empties the list, which init() fills again through showEntries().
void LibPanel::reset() { ui_->list_lib->setDatas({}); }

void LibPanel::showEntries() {
  auto library = LibCenter::getIns();
  ui_->list_lib->setDatas(listOf(ui_->unlockedOnly() ? library->getUnlockLibs() : library->getLibs()));
}

void LibPanel::openEntry() {
  // Only hidden and not closed, so the list stays as it was.
  visible = false;
  LibViewPanel::show(ui_->list_lib->curSelectedItemData().as<LibTypeVo>(), refTo(this));
}
