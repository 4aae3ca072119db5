#pragma once
// The cells of lists that hold things. Rows are the records themselves:
//   ui->list_item->setList<ItemSliderListItemLarge>(12, false, 132, 4, 146);
//   ui->list_item->setDatas(listOf(items));
// A screen that needs another tip or count derives from ThingCell and overrides onThing().
#include "screens/shared/things/thing_face.h"
#include "ui/controls/vu_list_item.h"
#include "ui/hints/tip_driver.h"

class TextField;

// Serves gliding and paged lists alike. A tap clicks and asks the list to select it.
class ThingCell : public VuSliderListItem, public ThingFace {
 public:
  using VuSliderListItem::VuSliderListItem;
  FIELDS_IN_CPP

  void onData(const Value& record) override;
  void onSkinComplete() override;

 protected:
  virtual void onThing(const Thing& thing) { tip(thing.name); }  // it is painted already
  virtual void tapped();
  virtual bool lightsWhole() const { return false; }                             // under a finger, or just its plate
  void tip(const std::string& text, int direction = TipDirectionType::MOBI_UP);  // empty: none
};

// ---- for gliding lists, with art of their own ------------------------------------------------------------------

class ItemSliderListItemMiddle : public ThingCell {  // rewards and goods; 70 × 72
 public:
  explicit ItemSliderListItemMiddle(const char* artClass = "ui.ItemSliderListItemMiddleUI") : ThingCell(artClass) {}
  bool desTipMode = false;  // the tip describes an item instead of naming it

 private:
  void onThing(const Thing& thing) override;
};

class ItemSliderListItemCompareMiddle : public ThingCell {  // rows {type, num}: needed, and red while lacking
 public:
  ItemSliderListItemCompareMiddle() : ThingCell("ui.ItemSliderListItemMiddleUI") {}
  void onData(const Value& need) override;

 private:
  void onThing(const Thing& thing) override;
};

class ItemSliderListItemLarge : public ThingCell {  // the bag's items, less those that a picker has taken; 146 × 132
 public:
  ItemSliderListItemLarge() : ThingCell("ui.ItemSliderListItemLargeUI") {}
  // What the tip tells. The picker of things sets it, and the bag goes on telling the same.
  static inline std::function<std::string(const ItemVo&)> itemTipGetFunction;

 private:
  void onThing(const Thing& thing) override;
};

class EggSelectSliderListItem : public ThingCell {  // 146 × 165
 public:
  EggSelectSliderListItem() : ThingCell("ui.EggSliderListItemUI") {}
  Ref<VuImgContainer> container_egg, container_star, container_element;
  Ref<TextField> text_time;
  FIELDS_IN_CPP
  void onSkinComplete() override;

 private:
  void onThing(const Thing& thing) override;
  bool lightsWhole() const override { return true; }
};

// ---- for paged lists, whose art has the cells ------------------------------------------------------------------

struct RewardShowListSmallItem : ThingCell {
  void onThing(const Thing& thing) override;
};

struct CostShowMiddleItem : ThingCell {  // rows: CostVo::getShowArray()
  void onThing(const Thing& thing) override;
  void tapped() override {}
};
