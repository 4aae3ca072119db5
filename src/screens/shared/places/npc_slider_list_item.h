#pragma once
// Someone at the screen's edge who wants to talk: for a quest (TaskVo), a farm event (RandomEventVo) or just so
// (PositionNPC). A tap sends QELEvent::TALK with that record up the tree.
#include "ui/controls/vu_list_item.h"

class NetBitImg;
class TextField;
class VuBitTextField;
class VuLoopMC;

class NPCSliderListItem : public VuSliderListItem {
 public:
  NPCSliderListItem() : VuSliderListItem("ui.NPCSliderItemUI") {}
  Ref<VuLoopMC> mc_talk;
  Ref<Container> mc_container;
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_des;
  FIELDS_IN_CPP

  void onData(const Value& talker) override;
  void onSkinComplete() override;

 private:
  void pictureCame();
  Ref<NetBitImg> img_;
};
