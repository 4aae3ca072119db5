#pragma once
// The menu of a stage spot in a mine, with the possible rewards, the cost, and the start button for this kind of spot.
#include "ui/controls/vu_light_button.h"

class MineObject;
class VuDataList;
class VuImgContainer;

class MineMenuUI : public UIComponent {
 public:
  std::vector<Ref<VuLightButton>> startButtons;  // btn_start1 first
  Ref<VuDataList> list_drop;
  Ref<VuImgContainer> container_item;
  Ref<TextField> text_item, text_ti;
  FIELDS_IN_CPP

  void update(const MineObject& spot);  // fills, places and shows the menu
  void hide() { visible = false; }
  void onSkinComplete() override;

 private:
  void loadItemType(int type);  // 0: no tool is needed
  void standBy(const MineObject& spot);
};
