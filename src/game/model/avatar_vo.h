#pragma once
// A portrait that keepers can choose: a view over its row.
#include "runtime/core/value.h"

struct AvatarRow;

struct AvatarType {  // what makes one usable
  static constexpr const char *FREE = "free", *ACHIVEMENT = "achi", *TASK = "task", *ENTANGLE = "entangle",
                              *SKIN = "skin", *LOCK = "lock";
};

class AvatarVo : public Object {
 public:
  explicit AvatarVo(int avatarId = 1) : avatarId(avatarId) {}
  int avatarId;

  const AvatarRow& table() const;
  std::string type() const;
  std::string task() const;
  int achi() const;
  std::string img() const;
  bool useable() const;
};
