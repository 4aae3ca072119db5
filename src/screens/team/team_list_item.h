#pragma once
// One position of a team: locked, free, taken, or with a monster that is away. Its row is a TeamPositionVo. A tap asks
// the list to select it; a long press on a monster sends the bubbling VIEW_MON.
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

  Ref<MonsterVo> monster() const;  // none while the position is empty
  void onData(const Value& position) override;
  void onSkinComplete() override;

 private:
  void showMonster();
  void numChangeHandler(const Ref<MonsterVo>& changed);
  void clickHandler();
  void pressHandler();
  Ref<Gesturer> gesturer_;
};
