/*
 * Shows one thing as a card with its picture, count and tip. onItemVo() also remembers the item
 * for getItem(), whereas onAutoData() paints a record of any kind and leaves getItem() and
 * itemType unchanged.
 */
#include "screens/shared/things/item_card_ui.h"

#include "game/model/egg_vo.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hints/tip_center.h"

FIELDS_OF(ItemCardUI, UIComponent, container_bg, container_item, text_num)

void ItemCardUI::onSkinComplete() {
  fitView();
  reset();
}

void ItemCardUI::onItemVo(const Ref<ItemVo>& item) {
  item_ = item;
  itemType = item ? item->type : -1;
  Thing thing = describe(item);
  // Null is painted too, as a thing of kind NONE, before the early return removes the tip.
  paint(thing);
  if (!item) return TipCenter::remove(refTo(this));
  modeNeed ? showNeed(thing) : showCount(std::to_string(thing.count));
  tip(modeNeed ? needTip(thing, item->from()) : thing.name);
}

void ItemCardUI::onItemByType(int type, int num) { onItemVo(type == -1 ? nullptr : itemOfType(type, num)); }

void ItemCardUI::onAutoData(const Value& record) {
  Thing thing = describe(record);
  // Changes only the local copy, so the egg's record keeps its name.
  if (thing.kind == Thing::EGG && showMode == 1) thing.name = record.as<EggVo>()->desName();
  paint(thing);
  tip(thing.kind == Thing::EQUIP ? thing.des : thing.nameAndCount());
}

void ItemCardUI::modeLib() {
  TipCenter::remove(refTo(this));
  if (text_num) text_num->visible = false;
  VuLightButton::btnTouchLight().removeDisplay(container_bg);
}

void ItemCardUI::tip(const std::string& text) {
  TipCenter::registTextTip(refTo(this), text, TipDirectionType::MOBI_UP);
}
