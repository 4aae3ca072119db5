#pragma once
// An NPC at the edge of the screen who wants to talk: about a quest (TaskVo), about a farm event (RandomEventVo), or
// without a special reason (PositionNPC). A tap sends QELEvent::TALK with that record to the parents.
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
