#pragma once
// A monster on its stand, with its equipment, level, stars and element. Used for teams and for comparing two monsters.
#include "ui/controls/ui_component.h"

class MonsterVo;
class TextField;
class VuImgContainer;

struct MonCardMidViewUI : UIComponent {
  Ref<VuImgContainer> container_element, container_front, container_star;
  Ref<Container> container_mon;
  Ref<Node> mc_mask;
  FIELDS_IN_CPP
  Ref<VuSprite> img;

  void onData(const MonsterVo& mon);
  void onSkinComplete() override;
};

struct MonCardMidUI : UIComponent {
  Ref<TextField> text_level;
  Ref<MonCardMidViewUI> ui_cardView;
  FIELDS_IN_CPP

  void onData(const MonsterVo& mon);
  void reset() override { visible = false; }
  void showJoin();
  void showOut(bool out = true);  // shows the monster half transparent, because it is away
};
