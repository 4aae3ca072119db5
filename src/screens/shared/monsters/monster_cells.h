#pragma once
// The cells of scrolling lists of monsters. Each cell is a card, with three in a row:
//   setCardList<MonsterLibSliderListItem>(*ui->list_mon);
// The list's data are the monster records themselves.
#include "ui/controls/vu_slider_list.h"

class MonCardBigViewUI;
class MonsterVo;
class TextField;
class VuImgContainer;

class MonsterCardCell : public VuSliderListItem {  // the base of the cells below
 public:
  using VuSliderListItem::VuSliderListItem;
  static constexpr int PAGE = 18, IN_A_ROW = 3;
  static constexpr double WIDTH = 203, HEIGHT = 235;
  Ref<MonCardBigViewUI> ui_card;
  Ref<TextField> text_level;
  Ref<Node> mc_inteam, mc_explore;  // null if the art has none
  FIELDS_IN_CPP
  void onSkinComplete() override;

 protected:
  // Shows the monster's card and level. Returns false if the monster hasn't hatched yet; its cell then takes no taps.
  bool showMonster(const Ref<MonsterVo>& mon);
  virtual void chosen() = 0;

 private:
  void tapped();
};

template <class Cell>
void setCardList(
    VuSliderList& list, const VuSliderList::Maker& maker = [] { return make<Cell>(); }) {
  list.setList(maker, Cell::PAGE, false, Cell::HEIGHT, Cell::IN_A_ROW, Cell::WIDTH);
}

class MonsterSelectSliderListItem : public MonsterCardCell {  // a tap selects or deselects the monster
 public:
  MonsterSelectSliderListItem() : MonsterCardCell("ui.MonsterSelectListSliderItem") {}
  Ref<VuImgContainer> container_tp;
  FIELDS_IN_CPP
  std::function<bool(const MonsterVo&)> breaksThrough;  // monsters for which it returns true get a mark
  void onData(const Value& monster) override;

 private:
  void chosen() override { sendAutoSelectEvent(); }
};

class MonsterLibSliderListItem : public MonsterCardCell {  // data: LibTypeVo
 public:
  MonsterLibSliderListItem() : MonsterCardCell("ui.MonsterListSliderItem") {}
  void onData(const Value& entry) override;

 private:
  void chosen() override;
  Ref<Node> newMark_;
};
