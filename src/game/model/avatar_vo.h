#pragma once
// A portrait that the keeper can choose. Reads its row of the portrait table.
#include "game/tables/home_rows.h"
#include "runtime/core/value.h"

struct AvatarType {  // what the keeper needs to use a portrait
  static constexpr const char *FREE = "free", *ACHIVEMENT = "achi", *TASK = "task", *ENTANGLE = "entangle",
                              *SKIN = "skin", *LOCK = "lock";
};

class AvatarVo : public Object {
 public:
  explicit AvatarVo(int avatarId = 1) : avatarId(avatarId) {}
  int avatarId;

  const AvatarRow& table() const;
  std::string type() const { return table().type; }
  std::string task() const { return table().task; }
  int achi() const { return table().achi; }
  std::string img() const { return table().img; }
  bool useable() const;
};
