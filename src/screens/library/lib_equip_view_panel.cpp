/*
 * Builds a sample piece of the given type and writes it to the sheet, the two clips and the item
 * card. All of this happens once, in created(), so an instance stays tied to its type.
 */
#include "screens/library/lib_equip_view_panel.h"

#include "game/model/equip_vo.h"
#include "runtime/display/clip.h"
#include "screens/shared/things/equip_sheet_ui.h"
#include "screens/shared/things/item_card_ui.h"
#include "ui/controls/vu_light_button.h"

namespace {
struct LibEquipViewPanelUI : EquipSheetUI {
  LibEquipViewPanelUI() : EquipSheetUI("ui.LibEquipViewPanelUI") {}
  Ref<Clip> mc_quality, mc_part;
  Ref<ItemCardUI> ui_item;
  Ref<VuLightButton> btn_close;
  FIELDS(EquipSheetUI, mc_quality, mc_part, ui_item, btn_close)
};
}  // namespace

void LibEquipViewPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  auto ui = make<LibEquipViewPanelUI>();
  addSkin(ui);
  auto equip = make<EquipVo>(equipType_);
  // Must come before the lines below, which all read the finished piece.
  equip->buildAuto();
  ui->write(equip);
  ui->mc_part->gotoAndStop(equip->part());
  ui->mc_quality->gotoAndStop(equip->quality());
  ui->ui_item->onItemVo(equip);
  ui->ui_item->modeLib();
}

void LibEquipViewPanel::init() {
  dim();
  closeOnBack();
}
