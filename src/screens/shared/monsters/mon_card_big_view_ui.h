#pragma once
// A monster's card, for use in any skin: Ref<MonCardBigViewUI> ui_card. Grown monsters wear their equipment, and their
// frame shows their quality. Eggs and young monsters have no frame.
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
  Ref<MonsterVo> mon;  // the monster that was shown last

  void onDataTypeMon(const Ref<MonsterVo>& monster);
  void onDataTypeLib(const LibTypeVo& entry);  // shows a silhouette if the species is still unknown
  void updateMonView();                        // call it when the monster's equipment has changed
  // Plays the light of a birth on the card, and calls `seen` when the light bursts. Returns null if the player can't
  // see the card.
  Ref<Clip> showBirth(const Ref<MonsterVo>& grown, const Callback<>& seen);
  void showGrowUp();
  void showBorn();
  void onSkinComplete() override;

 private:
  void frame(const MonsterVo& monster, int rank);
  void put(const Ref<Node>& picture, double x, double y);
  double elementY_ = 0;  // y of container_element in the drawing
};

// A MonCardBigViewUI with the monster's level, and with a mark if the monster is in a battle team.
struct MonCardBigUI : UIComponent {
  Ref<MonCardBigViewUI> ui_card;
  Ref<TextField> text_level;
  Ref<Node> mc_inteam, mc_explore;
  FIELDS_IN_CPP
  void onData(const Ref<MonsterVo>& mon);
};

// Returns markup for the label of a card: "LV:12", followed by the levels from breakthroughs, such as "+3". If `bold`
// is true, the "+3" is bold.
std::string levelText(const MonsterVo& mon, bool bold = false);
