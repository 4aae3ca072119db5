#pragma once
// The camp of an idle team: the areas to choose from, and places for a leader and two members. It sends UIEvent::CHANGE
// when another area is chosen.
#include "ui/controls/vu_light_button.h"

class ExploreAreaVo;
class ExploreMemberCard;
class MonsterVo;
class VuSliderList;

class ExploreCreateUI : public UIComponent {
 public:
  Ref<ExploreMemberCard> ui_mon0, ui_mon1, ui_mon2;
  Ref<VuSliderList> list_area;
  Ref<VuLightButton> btn_start;
  Ref<Node> mc_camp, mc_leader;
  FIELDS_IN_CPP

  Ref<ExploreAreaVo> curArea;  // none while no area of the group is open

  void update(const std::string& group);   // anew, with empty places
  std::vector<int64_t> memberIds() const;  // the leader first; only while btn_start shows
  void onSkinComplete() override;

 private:
  std::array<ExploreMemberCard*, 3> cards() const { return {ui_mon0.get(), ui_mon1.get(), ui_mon2.get()}; }
  void selectArea();
  void updateCards();
  void pick(int position);
  void picked(int position, const Ref<MonsterVo>& mon);
};
