#pragma once
// The three members of an expedition. They walk on the spot during the journey, and stand around their chest after it.
#include "ui/controls/vu_light_button.h"

class ExploreTeamVo;
class GroundArea;
class Tween;
struct ExploreLevelUpUI;

class ExplorePartyUI : public UIComponent {
 public:
  void reset() override;

 protected:
  // Creates the members on the numbered points of the drawing. They stand still.
  void placeMembers(const ExploreTeamVo& team, double scale);
  Point pointOf(size_t member) const;
  Ref<GroundArea> ground_;
};

struct ExploreIngUI : ExplorePartyUI {
  Ref<VuLightButton> btn_close;  // calls the team back
  FIELDS(ExplorePartyUI, btn_close)

  void update(const ExploreTeamVo& team);
  void showFace(int64_t monId, int face);  // monId 0 is the narrator: all members show the face
};

class ExploreFinishUI : public ExplorePartyUI {
 public:
  Ref<Node> mc_getReward;
  Ref<ExploreLevelUpUI> ui_levelUp;
  FIELDS_IN_CPP

  void update(const ExploreTeamVo& team);
  // Shows the experience of one member after the other.
  void showExp(const Value& monexp, const Callback<>& onComplete);
  void onSkinComplete() override;
  void reset() override;

 private:
  void showExpOf(const Value& monexp, size_t member, const Callback<>& onComplete);
  Ref<Tween> rise_;
};
