#pragma once
// The camp of a team that is at home: the areas to choose from, and places for a leader and two members. It sends
// UIEvent::CHANGE when the player chooses another area.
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

  Ref<ExploreAreaVo> curArea;  // null if no area of the group is open

  void update(const std::string& group);   // shows the areas of this group and removes all monsters from the team
  std::vector<int64_t> memberIds() const;  // the leader first; call it only while btn_start is visible
  void onSkinComplete() override;

 private:
  std::array<ExploreMemberCard*, 3> cards() const { return {ui_mon0.get(), ui_mon1.get(), ui_mon2.get()}; }
  void selectArea();
  void updateCards();
  void pick(int position);
  void picked(int position, const Ref<MonsterVo>& mon);
};
