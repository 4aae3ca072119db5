#pragma once
// A monster's card, as a child of any skin: Ref<MonCardBigViewUI> ui_card. Grown ones stand in the frame of their
// quality with what they wear; eggs and young ones are shown bare.
#include "ui/controls/ui_component.h"

class Clip;
class LibTypeVo;
class MonsterVo;
class TextField;
class VuImgContainer;

class MonCardBigViewUI : public UIComponent {
 public:
  Ref<VuImgContainer> container_back, container_front, container_element;
  Ref<Container> container_mon;
  Ref<Node> mc_mask;
  FIELDS_IN_CPP

  Ref<Node> img;       // the monster's picture
  Ref<MonsterVo> mon;  // shown last

  void onDataTypeMon(const Ref<MonsterVo>& monster);
  void onDataTypeLib(const LibTypeVo& entry);  // a silhouette while the species is unknown
  void updateMonView();                        // after what it wears has changed
  Ref<Clip> showBirth(const Ref<MonsterVo>& grown, const Callback<>& seen);  // StackGroundMon's light
  void showGrowUp();
  void showBorn();
  void onSkinComplete() override;

 private:
  void frame(const MonsterVo& monster, int rank);
  void put(const Ref<Node>& picture, double x, double y);
  double elementY_ = 0;  // as drawn
};

// The same with its level, and a mark while it is in a battle team.
struct MonCardBigUI : UIComponent {
  Ref<MonCardBigViewUI> ui_card;
  Ref<TextField> text_level;
  Ref<Node> mc_inteam, mc_explore;
  FIELDS_IN_CPP
  void onData(const Ref<MonsterVo>& mon);
};

// Markup for a card's label: "LV:12", and what breakthroughs have added as "+3", which may be bold.
std::string levelText(const MonsterVo& mon, bool bold = false);
