#pragma once
// The root of the running game: the keeper's data and the player's settings.
#include "game/model/master.h"
#include "game/model/setting_vo.h"

class Game : public Singleton {
 public:
  static Ref<Game> getIns();
  static bool HQ() { return getIns()->setting->quality == 3; }
  static bool LQ() { return getIns()->setting->quality == 1; }

  static inline Ref<MasterVo>& master = MasterVo::current;  // the same variable that `Master` reads
  Ref<SettingVo> setting;
  void saveSetting() const;  // call after any change
  void initSetting() const;  // called once at the start: mutes what the player has switched off
  void showQuality() const;  // if the player has chosen low quality, draws all frames more coarsely from now on
  void beforeGroundCheck();  // called after the data is loaded and before the first screen opens
  static void exit();

 protected:
  void created() override;
};
