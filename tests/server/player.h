#pragma once
// Plays without a screen: does what the screens do around the centres' actions, and holds the game's record against the
// server's.
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "support/session.h"

class BattleData;
class RewardResultVo;
class TaskVo;

class Player : public Session {
  struct Self : Object {};

 protected:
  using Session::Session;
  Ref<Object> self = make<Self>();  // who waits for replies:  on(self.get(), [&](const Value& reply) { … })

  static Value describe();  // the game's record, as plain data
  static std::string differences(const Value& ours, const Value& theirs, const std::string& place = "");
  void expectInStep();  // with what the server reads from its database

  void signUp(const std::string& account, const std::string& name);  // and enters the game
  static void closeDialogs();

  static Ref<MonsterVo> mon(int type, int nth = 0);
  static Ref<ItemVo> item(int type);
  static Ref<TaskVo> quest(const std::string& type);

  static constexpr int FIGHT = 10;  // seconds
  // A victory of the current team, over all that the battle's record sends against it.
  static Ref<BattleData> victory(const Value& battle = {});
  void reportStage(const std::string& stage, int level);  // each ends in done() or refused()
  void reportQuestFight(const std::string& type);
  void showWin(const BattleData& report, const Ref<RewardResultVo>& reward, const Value& monsterExp = {});

  void winStage(const std::string& stage, int level = 1);
  bool playStep(const std::string& type);  // receives, hands in or completes it; false: its goal is open
};
