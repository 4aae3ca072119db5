#pragma once
// The cells of gliding lists of monsters, each with a card; three in a row:
//   setCardList<MonsterLibSliderListItem>(*ui->list_mon);
// Rows are the records themselves.
#include "ui/controls/vu_slider_list.h"

class MonCardBigViewUI;
class MonsterVo;
class TextField;
class VuImgContainer;

class MonsterCardCell : public VuSliderListItem {  // what the cells share
 public:
  using VuSliderListItem::VuSliderListItem;
  static constexpr int PAGE = 18, IN_A_ROW = 3;
  static constexpr double WIDTH = 203, HEIGHT = 235;
  Ref<MonCardBigViewUI> ui_card;
  Ref<TextField> text_level;
  Ref<Node> mc_inteam, mc_explore;  // where the art has them
  FIELDS_IN_CPP
  void onSkinComplete() override;

 protected:
  bool showMonster(const Ref<MonsterVo>& mon);  // with its level; false for an unhatched one, which takes no taps
  virtual void chosen() = 0;

 private:
  void tapped();
};

template <class Cell>
void setCardList(
    VuSliderList& list, const VuSliderList::Maker& maker = [] { return make<Cell>(); }) {
  list.setList(maker, Cell::PAGE, false, Cell::HEIGHT, Cell::IN_A_ROW, Cell::WIDTH);
}

class MonsterSelectSliderListItem : public MonsterCardCell {  // a tap chooses it, or lets it go
 public:
  MonsterSelectSliderListItem() : MonsterCardCell("ui.MonsterSelectListSliderItem") {}
  Ref<VuImgContainer> container_tp;
  FIELDS_IN_CPP
  std::function<bool(const MonsterVo&)> breaksThrough;  // those wear a mark
  void onData(const Value& monster) override;

 private:
  void chosen() override { sendAutoSelectEvent(); }
};

class MonsterLibSliderListItem : public MonsterCardCell {  // rows: LibTypeVo
 public:
  MonsterLibSliderListItem() : MonsterCardCell("ui.MonsterListSliderItem") {}
  void onData(const Value& entry) override;

 private:
  void chosen() override;
  Ref<Node> newMark_;
};
