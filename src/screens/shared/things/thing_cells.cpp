/*
 * Provides the list cells that show a Thing. ThingCell::onData() describes and paints the record,
 * then onThing() lets the subclass add its count and tip. Cells that need more than a Thing holds
 * read the record again from data_.
 */
#include "screens/shared/things/thing_cells.h"

#include "framework/device/mobi_event.h"
#include "game/model/egg_vo.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/paster.h"

FIELDS_OF(ThingCell, VuSliderListItem, container_bg, container_item, text_num)
FIELDS_OF(EggSelectSliderListItem, ThingCell, container_egg, container_star, container_element, text_time)

void ThingCell::onSkinComplete() {
  fitView(lightsWhole() ? refTo(this) : nullptr);
  addEventListener(MobiEvent::CLICK(), on<&ThingCell::tapped>(this));
}

void ThingCell::onData(const Value& record) {
  Thing thing = describe(record);
  paint(thing);
  // Cells are reused for other rows, so an unknown record has to clear the old tip.
  thing.kind == Thing::NONE ? tip("") : onThing(thing);
}

void ThingCell::tapped() {
  SoundCenter::getIns()->play(GameSound::effect_click_mon);
  sendSelect();
}

void ThingCell::tip(const std::string& text, int direction) {
  // An empty text means no tip, which is how callers switch it off.
  text.empty() ? TipCenter::remove(refTo(this)) : TipCenter::registTextTip(refTo(this), text, direction);
}

void ItemSliderListItemMiddle::onThing(const Thing& thing) {
  if (desTipMode)
    tip(thing.kind == Thing::ITEM || thing.kind == Thing::EQUIP ? data_.as<ItemVo>()->des() : thing.name);
  else
    tip(thing.stacks() ? thing.nameAndCount() : thing.name);
}

void ItemSliderListItemCompareMiddle::onData(const Value& need) {
  // The row holds only a type and a number, which describe() doesn't recognize, so an item is
  // built from them.
  ThingCell::onData(itemOfType(need["type"].whole(), need["num"].whole()));
}

void ItemSliderListItemCompareMiddle::onThing(const Thing& thing) {
  // If 5 are needed, a bag with 3 turns the number red, and one with 5 leaves it white.
  showCount(Paster::font(std::to_string(thing.count), thing.lacking() ? "#FF6067" : "#ffffff"));
  tip(thing.name);
}

void ItemSliderListItemLarge::onThing(const Thing&) {
  auto item = data_.as<ItemVo>();
  skin_->name = "item_" + std::to_string(item->type);
  // Items with a maximum of 1 show no number, since it would say nothing.
  showCount(item->maxNum() > 1 ? std::to_string(item->showNum()) : "");
  // The function is static and may be unset. The tip is then removed, as it is when the function
  // returns an empty text.
  tip(itemTipGetFunction ? itemTipGetFunction(*item) : "", TipDirectionType::MOBI_UP3);
}

void EggSelectSliderListItem::onSkinComplete() {
  // The base class works with container_item, but this skin's picture is container_egg. The alias
  // has to be set before the base class fits the view.
  container_item = container_egg;
  ThingCell::onSkinComplete();
  // The size is taken from the drawn badge and fixed here, before onThing() loads other pictures
  // into the container.
  Rect badge = container_element->skin()->bounds(container_element.get());
  container_element->setSize(badge.width, badge.height);
}

void EggSelectSliderListItem::onThing(const Thing& thing) {
  // The row has to be an egg, because its element and time aren't part of a Thing.
  auto egg = data_.as<EggVo>();
  container_star->loadNetBitImg(ImgCenter::getStarImg(thing.rank));
  container_element->loadNetBitImg(ImgCenter::getMonElement(egg->element()));
  text_time->text(Paster::secondFormat(egg->timeTotal()));
  tip(thing.name, TipDirectionType::MOBI_UP2);
}

void RewardShowListSmallItem::onThing(const Thing& thing) {
  switch (thing.kind) {
    case Thing::EGG:
      return tip(thing.nameAndCount());
    case Thing::EQUIP:
      // For equipment, `des` already contains the name, so it isn't put in front as it is for
      // items.
      return tip(thing.des);
    case Thing::ITEM:
      return tip(thing.name + "<br/>" + thing.des);
    default:
      return tip(thing.name);
  }
}

void CostShowMiddleItem::onThing(const Thing& thing) {
  showNeed(thing);
  // A Thing doesn't know where it comes from, so the source is looked up by type.
  tip(needTip(thing, ItemVo::getFrom(thing.type)));
}
