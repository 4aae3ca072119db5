#include "screens/library/lib_panel.h"

#include "game/centers/farm/lib_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/pos_center.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"
#include "screens/library/lib_panel_ui.h"
#include "screens/library/lib_view_panel.h"
#include "screens/shared/list_rows.h"
#include "screens/shared/monster_cells.h"
#include "ui/controls/ui_event.h"

void LibPanel::created() {
  TRELPopPanel::created();
  addChild(ui_ = make<LibPanelUI>());
  setCardList<MonsterLibSliderListItem>(*ui_->list_lib);
  ui_->list_lib->addEventListener(UIEvent::SELECT, on<&LibPanel::openEntry>(this));
  ui_->switch_tab->addEventListener(UIEvent::SELECT, on<&LibPanel::showEntries>(this));
  ui_->btn_close->onClick(on<&LibPanel::closeHandler>(this));
}

void LibPanel::init() {
  ui_->showCount(Master->history->monLib.size(), LibCenter::getIns()->countLibs());
  PosCenter::activity("lib");
  showEntries();
  visible = true;
  ImgCenter::addFsMask(*this);
  closeOnBack();
  whileShown(LibViewPanel::getInst(), PanelEvent::SHOW_IN_END, on<&LibPanel::covered>(this, true));
  whileShown(LibViewPanel::getInst(), PanelEvent::SHOW_OUT, on<&LibPanel::covered>(this, false));
}

void LibPanel::reset() { ui_->list_lib->setDatas({}); }

void LibPanel::closeHandler() {
  showOut();
  if (auto opener = openPanel()) opener->popIn();
}

void LibPanel::showEntries() {
  auto library = LibCenter::getIns();
  ui_->list_lib->setDatas(rowsOf(ui_->unlockedOnly() ? library->getUnlockLibs() : library->getLibs()));
}

void LibPanel::openEntry() { LibViewPanel::show(ui_->list_lib->curSelectedItemData().as<LibTypeVo>(), refTo(this)); }

// Under the entry's page it needn't be drawn.
void LibPanel::covered(bool byEntry) {
  if (LibViewPanel::getInst()->openPanel().get() == this) visible = !byEntry;
}
