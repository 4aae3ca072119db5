#pragma once
// The numeric rules of the game, and switches for editions and development. The numbers are read from the game settings
// at each call.
#include "game/model/numbers.h"
#include "game/tables/table.h"

class MonsterVo;

class GameMath {
 public:
  static inline bool ModeTrace = false;  // for developers: unlocks everything, shows what is hidden, and logs more
  static inline bool ModeTraceOpened = false;  // the player has opened the hidden set-up dialog that offers ModeTrace
  static inline bool ModeTraceServer = false;
  static inline bool ModeCrypto = true;
  static inline bool ModeNetCrypto = true;
  static inline bool ModePayCrypto = true;
  static inline bool OpenPay = true;  // shops for real money are shown

  static constexpr int maxTpLevel = 4;
  static double critAdd() { return Table::game_setting.critAdd; }
  static double counterAdd() { return Table::game_setting.counterAdd; }
  static int apCD() { return Table::game_setting.apCD; }  // milliseconds
  static int tiCD() { return Table::game_setting.tiCD; }  // seconds
  static int apCostByStar(int star) { return Table::game_setting.apCostByStar[star - 1L].whole(); }
  static int monGiftTime() { return Table::game_setting.monGiftTime; }
  static int monGiftMax() { return Table::game_setting.monGiftMax; }
  static int masterMaxLevel() { return Table::game_setting.masterMaxLevel; }
  static int loopTaskMaxNum() { return Table::game_setting.loopTaskMaxNum; }
  static int normalBattleTime() { return Table::game_setting.normalBattleTime; }
  static double countDamagePerAtk() { return Table::game_setting.countDamagePerAtk; }
  static double countGuardPerDef() { return Table::game_setting.countGuardPerDef; }
  // Total breakthrough experience by level.
  static const Value& tpExp(int star) { return Table::game_setting.tpExp[star]; }
  static const Value& alchemyFormulaLevel() { return Table::game_setting.alchemyFormulaLevel; }
  static const Value& alchemyFormulaCost() { return Table::game_setting.alchemyFormulaCost; }
  static double feedExpScale() { return Table::game_setting.monExpScale; }
  static int speedItemId() { return Table::game_setting.monSpeedItemId; }
  static int alchemySpeedItemId() { return Table::game_setting.alchemySpeedItemId; }
  static int equipNum();
  static int monSpeedItemTime() { return Table::game_setting.monSpeedItemTime; }

  static int damage(int atk, int dex, int targetDex, int targetDef, double reduction = 0);
  static double critByDex(double crit, int dex, int targetDex);
  static int pveThornDmg(int damage, int thorn);
  static int fix_spd_atk(int interval) { return interval; }
  static int addAtkSpdByDex(int dex);
  static double addMovSpdByDex(int dex);
  static int addPowByAtk(int) { return 0; }
  static int addPowDefByHp(int) { return 0; }
  static int apByLevel(int level);
  static int tiMaxByLevel(int level);
  static double feelAdd(int feel);
  static int getFeedExpByMonsterVo(const MonsterVo& mon);
  static int getMonMaxLevel(int potentialLevel);
  static int getStageNumByLevel(int level);  // maximum number of the keeper's monsters on the battle field
  static int getLevelByStageNum(int num) { return num <= 2 ? 0 : num == 3 ? 6 : 12; }
  static int getSwitchMoney(int star) { return Table::game_setting.monSwitchCost[star - 1L].whole(); }
  static bool isVipGood(const std::string& payId) { return payId == "301"; }

  // What each attribute adds to the combat power.
  static int zl_atk(int atk, int interval = 1600);
  static int zl_def(int def) { return def * 5; }
  static int zl_hp(int hp) { return hp; }
  static int zl_dex(int dex) { return dex * 10; }
  static int zl_crit(double v) { return toInt(v * 30); }
  static int zl_atkSpd(double v) { return toInt(v * 20); }
  static int zl_atkVim(double v) { return toInt(v * 50); }
  static int zl_selfCure(double v) { return toInt(v * 6); }
  static int zl_deadBoom(double v) { return toInt(v * 1.5); }
  static int zl_atkStun(double v) { return toInt(v * 20); }
  static int zl_defStun(double v) { return toInt(v * 30); }
  static int zl_atkPoi(double chance, double damage) { return toInt(chance * 10 + damage * 2); }
  static int zl_skillCooldown(double v) { return toInt(v * 20); }
  static int zl_sunFire(double v) { return toInt(v * 4); }
  static int zl_moonHeal(double v) { return toInt(v * 10); }
  static int zl_thorns(double v) { return toInt(v * 2); }
  static int zl_monVo(const MonsterVo& mon);
  // Combat power of a battle unit: any type with hp, def, dex, atk and spd_atk.
  template <class Unit>
  static int zl_battleMonVo(const Unit& unit) {
    return zl_hp(int(unit.hp)) + zl_def(int(unit.def)) + zl_dex(int(unit.dex)) +
           zl_atk(int(unit.atk), int(unit.spd_atk));
  }
};
