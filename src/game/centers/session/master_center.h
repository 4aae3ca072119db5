#pragma once
// Turns the login reply into the keeper's record and keeps the keeper's own values. Every gain and every price goes
// through addExp, addMoney, addKe and addTi; however many come in a frame, one ROLE_NUM_CHANGE is announced.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/model/master.h"
#include "game/net/own_question.h"
#include "game/net/refused.h"

class AvatarVo;

inline Hook<> showLevelUp{"level-up"};  // the new level is Master's

class MasterCenter : public KeeperCenter {
 public:
  static Ref<MasterCenter> getIns();
  void loadMasterData(const Value& payload);

  // For the character screen. None until the server was asked; a masterId of 0: the account has no keeper here.
  std::optional<MasterInfoVo> masterInfo;

  // `done` comes in any case: at once without a level-up, else after the reply, or when its panel has closed.
  void autoCheckLevelUp(bool show = true, const Callback<>& done = {});
  void levelUp(bool show = true, const Callback<>& done = {});

  // With `show`, a toast. They refuse nothing: whoever charges has looked at the balance.
  void addExp(int exp, bool show = false);
  void addMoney(int money, bool show = false);
  void addKe(int ke, bool show = false);
  void addTi(int ti, bool show = false, bool modeTime = false);  // modeTime: regained with time, so only up to the cap
  void autoAddTi();                                              // each second: asks the server once a point is due
  void sendNumChangeEvent();

  void goCity(int city);
  void inJectFenPara();  // the keeper's and the farm's name, for stories

  void setAvatar(int avatar, const Callback<>& done = {}, const Refused& refused = {});
  void getAvatar(const Callback<>& done, const Refused& refused = {});  // fills Master->avatars, once
  std::vector<Ref<AvatarVo>> getUseableAvatar() const;                  // new ones first
  // Whether it was changed. The top bar learns of it through ROLE_NUM_CHANGE.
  void changeName(const std::string& newName, const Callback<bool>& done = {});

  int getCurZL() const;  // power of the current battle team
  int getVipDay() const { return Master->vipDays(); }
  bool getVipChecked() const;  // today's gift of special keepers was taken

 private:
  void levelled(bool show, const Callback<>& done, int level);
  void revealLevel(const Callback<>& done);
  void changed(const char* resource, int change);
  void tiChecked(int ti, double timeTi);
  void avatarSet(int avatar, const Callback<>& done);
  void avatarsLoaded(const Callback<>& done, const Value& avatars);
  void renamed(const std::string& name, const Callback<bool>& done, const Value& reply);
  OwnQuestion tiQuestion_{3000};
};
