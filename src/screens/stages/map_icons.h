#pragma once
// The icons on a wild map: stages, areas, special places and world bosses. update() fits an icon to the keeper's
// progress, and marks it if a quest waits there.
#include "ui/controls/ui_component.h"

class AreaVo;
class BossVo;
class Clip;
class NetBitImg;
class StageVo;
class TextField;
class VuLoopMC;

class MapIcon : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuLoopMC> mc_task;
  Ref<Container> container_img;
  FIELDS_IN_CPP

  void replace(const Ref<Node>& drawn);  // `drawn` is a child of the map; the icon replaces it
  virtual void update() = 0;
  void onSkinComplete() override;

 protected:
  // Shows or hides the icon, and returns true if it shows. Developers also see closed places, half transparent.
  bool showIf(bool open);
  void markQuestAt(const std::string& place);
  void showPicture(const std::string& src, Point offset, double scale, bool shadow);
  void showPicture(const Value& position, bool shadow);  // `position` is an entry from the tables of places or bosses
  void lightUpWith(const std::string& stageId);          // lights up when this stage is opened or passed

 private:
  void stageChanged(const std::string& stageId, const std::string& changed, int level);
  Ref<NetBitImg> spIcon_;
};

struct StageIconUI : MapIcon {
  Ref<Clip> mc_star, mc_icon;
  Ref<TextField> text_name;
  FIELDS_IN_CPP
  Ref<StageVo> vo;
  void setStageVo(const Ref<StageVo>& stage);
  void update() override;
};

struct AreaIconUI : MapIcon {
  Ref<AreaVo> vo;
  void setAreaVo(const Ref<AreaVo>& area);
  void update() override;
};

struct AreaPositionIconUI : MapIcon {
  AreaPositionIconUI() : MapIcon("ui.AreaPositionUI") {}
  Value posData;
  void setPosData(const Value& place);
  void update() override;
};

struct BossIconUI : MapIcon {
  BossIconUI() : MapIcon("ui.BossStageIconUI") {}
  Ref<BossVo> vo;
  void setBossVo(const Ref<BossVo>& boss);
  void update() override;
};
