#pragma once
// The three of an expedition that has set out: walking on the spot while it lasts, and around their chest after it.
#include "ui/controls/vu_light_button.h"

class ExploreTeamVo;
class GroundArea;
class Tween;
struct ExploreLevelUpUI;

class ExplorePartyUI : public UIComponent {
 public:
  void reset() override;

 protected:
  void gather(const ExploreTeamVo& team, double scale);  // on the points of the drawing, standing still
  Point pointOf(size_t member) const;
  Ref<GroundArea> ground_;
};

struct ExploreIngUI : ExplorePartyUI {
  Ref<VuLightButton> btn_close;  // calls the team back
  FIELDS(UIComponent, btn_close)

  void update(const ExploreTeamVo& team);
  void showFace(int64_t monId, int face);  // 0, the narrator: over all of them
};

class ExploreFinishUI : public ExplorePartyUI {
 public:
  Ref<Node> mc_getReward;
  Ref<ExploreLevelUpUI> ui_levelUp;
  FIELDS_IN_CPP

  void update(const ExploreTeamVo& team);
  void showExp(const Value& monexp, const Callback<>& onComplete);  // over each member in turn
  void onSkinComplete() override;
  void reset() override;

 private:
  void showExpOf(const Value& monexp, size_t member, const Callback<>& onComplete);
  Ref<Tween> rise_;
};
