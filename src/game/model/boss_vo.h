#pragma once
// A world boss: the server's data about the boss and the keeper's hunt, and the rules that follow from the time and the
// boss's row. BossCenter keeps one BossVo for each boss in the server's list.
#include "game/model/server_record.h"
#include "game/tables/adventure_rows.h"

class CostVo;

class BossVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, bossId, name, totalHp, currentHp, millis(startTime), millis(endTime), millis(huntTime),
         millis(getRewardTime), bit(getReward), damage, huntNumCount)

  std::string bossId = "1001", name;
  double totalHp = 1000000000, currentHp = 0;
  double showHp = -1;  // hit points shown on the boss screen, where they count down to currentHp
  int64_t startTime = 0, endTime = 0;
  int64_t huntTime = 0;  // attempts have been accumulating since this time
  int64_t getRewardTime = 0;
  bool getReward = false;
  double damage = 0;
  int huntNumCount = 0;
  double damageCount = 0;
  bool preNoticed = false, noticed = false;
  int status = 0;  // 1: announced, 2: over
  bool gotoReward = false, updateOver = false;
  std::vector<Weak<BossVo>> before;  // the bosses in linkBoss: this boss stays hidden while any of them is alive

  const BossRow& table() const;
  std::string des() const { return table().des; }
  std::string overMsg() const { return table().overMsg; }
  std::string closeMsg() const { return table().closeMsg; }
  std::string pointMsg() const { return table().pointMsg; }
  std::string pointName() const { return table().pointName; }
  std::string finishTitle() const { return table().finishTitle; }
  std::string finishContent() const { return table().finishContent; }
  std::string rewardImg() const { return table().rewardImg; }
  std::string helpScript() const { return table().helpScript; }
  std::string rankId() const { return table().rankId; }
  double maxDamage() const { return table().maxDamage; }
  int maxNum() const { return table().maxNum; }
  int cd() const { return std::max(1, table().cd); }
  int element() const { return table().element; }
  const Value& linkBoss() const { return table().linkBoss; }
  const Value& hitMovs() const { return table().hitMov; }
  const Value& position() const { return table().position; }
  Ref<CostVo> battleCost() const;
  int costTi() const { return table().battleCost["ti"].whole(); }
  std::string preNotice() const;
  std::string notice() const;
  std::string getDamageMsg(double bossDamage) const;

  void setData(const Value& record);
  void setHuntInfo(const Value& record) { read(record); }

  int getLeftNum() const;  // attempts left
  int cdLeft() const;      // seconds until the next attempt is added
  bool isOver() const;
  bool needPreNotice() const;
  bool needNotice() const;
  bool hasDamage() const;  // the keeper took part in the hunt that ended today
  bool hasGetReward() const;
  bool isShow() const;
  int getMode() const { return modeAt(currentHp); }  // the current form; 3: beaten
  int getShowMode() const { return modeAt(showHp); }
  const Value& getCurBattle() const;
  std::string getImg() const;
  double getShowHpScale() const;  // share of the displayed form's hit points that is left, 0 to 1

 private:
  int modeAt(double hp) const;
};
