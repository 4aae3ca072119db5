#pragma once
// The small parts of the expedition screen: a team's tent, an area to choose, and a member's place by the fire.
#include "ui/controls/vu_list_item.h"

class ExploreAreaVo;
class MonsterVo;
class TextField;
class VuImgContainer;

struct ExploreTeamListItem : VuListItem {  // data: ExploreTeamVo; update() shows the remaining time
  Ref<TextField> text_time;
  Ref<Node> mc_select, mc_light, mc_bar;
  FIELDS_IN_CPP

  void onData(const Value& team) override;
  using VuListItem::selected;
  void selected(bool on) override;
  void onSkinComplete() override;
};

struct AreaSliderListItem : VuSliderListItem {  // data: ExploreAreaVo
  AreaSliderListItem() : VuSliderListItem("ui.AreaSliderListItemUI") {}
  Ref<TextField> text_ti, text_time;
  Ref<VuImgContainer> container_img, container_select;
  FIELDS_IN_CPP

  void onData(const Value& area) override;
  using VuListItem::selected;
  void selected(bool on) override;
  void onSkinComplete() override;
};

class ExploreMemberCard : public UIComponent {
 public:
  Ref<TextField> text_level, text_minLevel;
  Ref<Node> mc_empty;
  Ref<Container> container_img;
  FIELDS_IN_CPP

  Ref<MonsterVo> monvo;
  int position = 0;  // 0: the leader

  void setMon(const Ref<MonsterVo>& mon);  // null: shows an empty place
  void update(const ExploreAreaVo& area, const MonsterVo* leader);
  int needLevel(const ExploreAreaVo& area) const;
  bool autoCheck(const ExploreAreaVo& area) const;  // true if the card has a monster that may go to this area
  void onSkinComplete() override;

 private:
  int addExp(const ExploreAreaVo& area, const MonsterVo* leader) const;
  double secondLine_ = 0;
};
