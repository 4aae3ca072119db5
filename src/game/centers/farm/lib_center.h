#pragma once
// The libraries of monsters and of equipment: what there is, and what the keeper has seen.
#include "game/model/lib_vo.h"

class LibCenter : public Singleton {
 public:
  static Ref<LibCenter> getIns();

  std::vector<Ref<LibTypeVo>> getLibs() const;
  std::vector<Ref<LibEquipVo>> getEquipLibs() const;
  bool checkUnlock(int type) const;
  bool checkEquipUnlock(int type) const;
  bool checkUnlocks(const std::vector<int>& types) const;
};
