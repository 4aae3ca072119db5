#pragma once
// What can be tapped on a wild map: stages, areas, special places and world bosses. Each keeps its look in step with
// the keeper's progress, and shows a mark while a quest waits there.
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

  void takeOver(const Ref<Node>& drawn);  // a child of the map
  virtual void update() = 0;
  void onSkinComplete() override;

 protected:
  bool showIf(bool open);  // developers also see what is closed, half clear; whether it shows
  void markQuestAt(const std::string& place);
  void showPicture(const std::string& src, Point offset, double scale, bool shadow);
  void showPicture(const Value& position, bool shadow);  // as the tables of places and bosses have it
  void lightUpWith(const std::string& stageId);          // when that stage is opened or passed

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
