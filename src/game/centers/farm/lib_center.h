#pragma once
// The libraries of monsters and equipment, with the entries that the keeper has unlocked.
#include "game/centers/keeper_center.h"
#include "game/model/lib_vo.h"

class LibCenter : public KeeperCenter {
 public:
  static Ref<LibCenter> getIns();

  std::vector<Ref<LibTypeVo>> getLibs() const;
  std::vector<Ref<LibEquipVo>> getEquipLibs() const;
  // Only unlocked entries, so there are gaps in their numbers (LibTypeVo::no).
  std::vector<Ref<LibTypeVo>> getUnlockLibs() const;
  std::vector<Ref<LibEquipVo>> getEquipUnlockLibs() const;
  Ref<LibTypeVo> getLibByType(int monType) const;  // shows a dialog and returns null if the type isn't listed
  int countLibs() const { return int(getLibs().size()); }
  int countEquipLibs() const { return int(getEquipLibs().size()); }

  void unlockLib(int type);
  bool checkUnlock(int type) const;
  bool checkEquipUnlock(int type) const;
  bool checkUnlocks(const std::vector<int>& types) const;
  int getNumUnlockByMonTypes(const std::vector<int>& types) const;

  Ref<LibTypeVo> curLibVo;  // the entry that the library's screen shows
};
