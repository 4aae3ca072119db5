/*
 * Writes an item's name, description and effects into a skin, and overwrites the old text even
 * where the new item has none.
 */
#include "screens/shared/things/equip_sheet_ui.h"

#include "game/model/equip_vo.h"
#include "ui/controls/vu_bit_text_field.h"

FIELDS_OF(EquipSheetUI, UIComponent, text_name, text_para1, text_para2, text_para3, text_para4, text_des)

void EquipSheetUI::onSkinComplete() {
  for (auto& text : {text_name, text_para1, text_para2, text_para3, text_para4}) text->scaleMode = true;
}

void EquipSheetUI::write(const Ref<ItemVo>& item) {
  text_name->text(item ? item->name() : "");
  if (text_des) text_des->htmlText(item ? item->des() : "");
  auto equip = std::dynamic_pointer_cast<EquipVo>(item);
  auto effects = equip ? equip->effectDes() : std::vector<std::string>();
  size_t line = 0;
  // Two effects fill the first two fields and clear the others; a fifth effect is dropped.
  for (auto& text : {text_para1, text_para2, text_para3, text_para4})
    text->htmlText(line < effects.size() ? effects[line++] : "");
}
