#pragma once
// The root of the running game: the keeper's record and the player's settings.
#include "game/model/master.h"
#include "game/model/setting_vo.h"

class Game : public Singleton {
 public:
  static Ref<Game> getIns();
  static bool HQ() { return getIns()->setting->quality == 3; }
  static bool LQ() { return getIns()->setting->quality == 1; }

  static inline Ref<MasterVo>& master = MasterVo::current;  // `Master` reads it
  Ref<SettingVo> setting;
  void saveSetting() const;  // after any change
  void initSetting() const;  // once, at start-up: silences what the player switched off
  void showQuality() const;  // low: frames are coarser from the next on, until the program ends
  void beforeGroundCheck();  // between the loading of the record and the first screen
  static void exit();

 protected:
  void created() override;
};
