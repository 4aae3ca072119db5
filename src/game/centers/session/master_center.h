#pragma once
// Builds the keeper's record from the login reply and updates the keeper's own values. All gains and prices go through
// addExp, addMoney, addKe and addTi. Several changes in a frame are announced as one ROLE_NUM_CHANGE.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/model/master.h"
#include "game/net/background_request.h"
#include "game/net/refused.h"

class AvatarVo;

inline Hook<> showLevelUp{"level-up"};  // the new level is in Master

class MasterCenter : public KeeperCenter {
 public:
  static Ref<MasterCenter> getIns();
  void loadMasterData(const Value& payload);

  // The keeper's data on the character screen. Empty until the data is loaded. A masterId of 0 means that the account
  // has no keeper on this server.
  std::optional<MasterInfoVo> masterInfo;

  // `done` is always called: at once if there is no level-up, otherwise after the reply or when the level-up panel
  // closes.
  void autoCheckLevelUp(bool show = true, const Callback<>& done = {});
  void levelUp(bool show = true, const Callback<>& done = {});

  // With `show`, these show a toast. They don't check the balance; callers must do that before.
  void addExp(int exp, bool show = false);
  void addMoney(int money, bool show = false);
  void addKe(int ke, bool show = false);
  void addTi(int ti, bool show = false, bool modeTime = false);  // modeTime: limits the stamina to tiMax()
  void autoAddTi();  // called every second: sends a request when the next point of stamina is due
  void sendNumChangeEvent();

  void goCity(int city);
  void inJectFenPara();  // sets the names of keeper and farm as variables for stories

  void setAvatar(int avatar, const Callback<>& done = {}, const Refused& refused = {});
  void getAvatar(const Callback<>& done, const Refused& refused = {});  // loads Master->avatars once
  std::vector<Ref<AvatarVo>> getUseableAvatar() const;                  // new portraits first
  // `done` gets true if the name was changed. The top bar is updated through ROLE_NUM_CHANGE.
  void changeName(const std::string& newName, const Callback<bool>& done = {});

  int getCurZL() const;  // combat power of the current battle team
  int getVipDay() const { return Master->vipDays(); }
  bool getVipChecked() const;  // true if today's gift for special keepers was taken

 private:
  void levelled(bool show, const Callback<>& done, int level);
  void revealLevel(const Callback<>& done);
  void changed(const char* resource, int change);
  void tiChecked(int ti, double timeTi);
  void avatarSet(int avatar, const Callback<>& done);
  void avatarsLoaded(const Callback<>& done, const Value& avatars);
  void renamed(const std::string& name, const Callback<bool>& done, const Value& reply);
  BackgroundRequest tiRequest_{3000};
};
