#pragma once
// The cells of lists that show things. The list's data are the records themselves:
//   ui->list_item->setList<ItemSliderListItemLarge>(12, false, 132, 4, 146);
//   ui->list_item->setDatas(listOf(items));
// A screen that needs another tip or count derives from ThingCell and overrides onThing().
#include "screens/shared/things/thing_view.h"
#include "ui/controls/vu_list_item.h"
#include "ui/hints/tip_driver.h"

class TextField;

// For scrolling and for paged lists. A tap plays a click and selects the cell.
class ThingCell : public VuSliderListItem, public ThingView {
 public:
  using VuSliderListItem::VuSliderListItem;
  FIELDS_IN_CPP

  void onData(const Value& record) override;
  void onSkinComplete() override;

 protected:
  virtual void onThing(const Thing& thing) { tip(thing.name); }  // called when the thing has been painted
  virtual void tapped();
  // True if the whole cell lights up under a touch, not only the plate.
  virtual bool lightsWhole() const { return false; }
  void tip(const std::string& text, int direction = TipDirectionType::MOBI_UP);  // empty: removes the tip
};

// ---- for scrolling lists, with their own art -------------------------------------------------------------------

class ItemSliderListItemMiddle : public ThingCell {  // rewards and goods; 70 × 72 px
 public:
  explicit ItemSliderListItemMiddle(const char* artClass = "ui.ItemSliderListItemMiddleUI") : ThingCell(artClass) {}
  bool desTipMode = false;  // the tip shows an item's description instead of its name

 private:
  void onThing(const Thing& thing) override;
};

// Things that are needed. The count is red if the bag holds fewer. Data: {type, num}.
class ItemSliderListItemCompareMiddle : public ThingCell {
 public:
  ItemSliderListItemCompareMiddle() : ThingCell("ui.ItemSliderListItemMiddleUI") {}
  void onData(const Value& need) override;

 private:
  void onThing(const Thing& thing) override;
};

// Items of the bag. The count leaves out those that have been picked as material. 146 × 132 px.
class ItemSliderListItemLarge : public ThingCell {
 public:
  ItemSliderListItemLarge() : ThingCell("ui.ItemSliderListItemLargeUI") {}
  // Returns the text of the tip. ItemSelectPanel sets this function for all cells of this class, including those of the
  // bag.
  static inline std::function<std::string(const ItemVo&)> itemTipGetFunction;

 private:
  void onThing(const Thing& thing) override;
};

class EggSelectSliderListItem : public ThingCell {  // 146 × 165 px
 public:
  EggSelectSliderListItem() : ThingCell("ui.EggSliderListItemUI") {}
  Ref<VuImgContainer> container_egg, container_star, container_element;
  Ref<TextField> text_time;
  FIELDS_IN_CPP
  void hackUiMap(FieldMap& map) override { map.drop("container_item"); }
  void onSkinComplete() override;

 private:
  void onThing(const Thing& thing) override;
  bool lightsWhole() const override { return true; }
};

// ---- for paged lists, whose art contains the cells -------------------------------------------------------------

struct RewardShowListSmallItem : ThingCell {
  void onThing(const Thing& thing) override;
};

struct CostShowMiddleItem : ThingCell {  // data: CostVo::getShowArray()
  void onThing(const Thing& thing) override;
  void tapped() override {}
};
