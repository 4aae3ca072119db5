#pragma once
// Base of tests that play without screens. Does what screens do before and after the centres' actions, and compares the
// game's record with the server's.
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
  // Owner of the callbacks for replies:  on(self.get(), [&](const Value& reply) { … })
  Ref<Object> self = make<Self>();

  static Value describe();  // returns the game's record as plain data
  static std::string differences(const Value& ours, const Value& theirs, const std::string& place = "");
  void expectSameRecord();  // compares the game's record with the server's database

  // Creates an account and a keeper, and enters the game.
  void signUp(const std::string& account, const std::string& name);
  static void closeDialogs();

  static Ref<MonsterVo> mon(int type, int nth = 0);
  static Ref<ItemVo> item(int type);
  static Ref<TaskVo> quest(const std::string& type);

  static constexpr int FIGHT = 10;  // seconds
  // Returns the report of a victory by the current team over all units of the battle's record.
  static Ref<BattleData> victory(const Value& battle = {});
  // These two functions report a victory to the server. After its reply, they call done() or refused().
  void reportStage(const std::string& stage, int level);
  void reportQuestFight(const std::string& type);
  void showWin(const BattleData& report, const Ref<RewardResultVo>& reward, const Value& monsterExp = {});

  void winStage(const std::string& stage, int level = 1);
  // Receives the quest, hands it in, or completes its step. Returns false if the step's goal isn't reached yet.
  bool playStep(const std::string& type);
};
