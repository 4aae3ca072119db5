#pragma once
// One position of a team. It is locked, empty or taken, and its monster may be on an expedition. The data is a
// TeamPositionVo. A tap selects the position. A long press on a monster sends VIEW_MON to the parents.
#include "ui/controls/vu_list_item.h"

class Gesturer;
class MonsterVo;
class TextField;
struct MonCardMidUI;

class TeamListItem : public VuListItem {
 public:
  Ref<Node> mc_lock, mc_empty, mc_explore;
  Ref<MonCardMidUI> ui_card;
  Ref<TextField> text_unlocklv;
  FIELDS_IN_CPP

  Ref<MonsterVo> monster() const;  // null if the position is empty
  void onData(const Value& position) override;
  void onSkinComplete() override;

 private:
  void showMonster();
  void numChangeHandler(const Ref<MonsterVo>& changed);
  void clickHandler();
  void pressHandler();
  Ref<Gesturer> gesturer_;
};
