/*
 * Sends the new name and changes the record only in the callback, then closes, informs the opener
 * and announces the change.
 */
#include "screens/monster/monster_name_panel.h"

#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_monster.h"

void MonsterNamePanel::take(const std::string& name) {
  NetMonster::getIns()->changeName(mon_->id, name, on<&MonsterNamePanel::changed>(this, name).kept());
}

void MonsterNamePanel::changed(const std::string& name) {
  mon_->nicName = name;
  showOut();
  renamed_();
  announce(QELEvent::MONSTER_INFO_CHANGE, mon_);
}
