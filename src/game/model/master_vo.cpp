#include "game/model/master_vo.h"

#include "game/centers/session/time_center.h"
#include "game/model/bag_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/qel_calendar.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"

void MasterGlobalAdd::update(const Value& record) {
  if (record.none()) return;
  atk = record["globalAtk"].num();
  def = record["globalDef"].num();
  hp = record["globalHp"].num();
  dex = record["globalDex"].num();
}

void MasterVo::created() {
  Object::created();
  history = make<HistoryVo>();
  activityHistory = make<ActivityHistoryVo>();
  mailBox = make<MailBoxVo>();
  bag = make<BagVo>();
  ti = tiMax();
  timeTi = TimeCenter::timestamp();
}

int MasterVo::ap() const { return GameMath::apByLevel(level); }
int MasterVo::tiMax() const { return GameMath::tiMaxByLevel(level); }
int MasterVo::showExp() const { return clampedInt(exp - Table::farm_level[level].num()); }
int MasterVo::showNextExp() const {
  return level <= GameMath::masterMaxLevel() ? Table::farm_level[level + 1].whole() - Table::farm_level[level].whole()
                                             : 0;
}
int MasterVo::passDay() const {
  return 1 + QelCalendar::getDayNumber() - QelCalendar::getDayNumber(clampedInt(createTime, 0, INT32_MAX));
}

void MasterInfoVo::loadMasterInfoData(const Value& record) {
  masterId = record["masterId"].whole();
  if (record.none()) return;
  createTime = record["createTime"].num() / 1000;
  roleName = record["roleName"].text();
  avatar = record["avatar"].whole();
  level = record["level"].whole();
}
