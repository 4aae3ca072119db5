#pragma once
// A portrait that keepers can choose: a view over its row.
#include "runtime/core/value.h"

struct AvatarType {  // what makes one usable
  static constexpr const char *FREE = "free", *ACHIVEMENT = "achi", *TASK = "task", *ENTANGLE = "entangle",
                              *SKIN = "skin", *LOCK = "lock";
};

class AvatarVo : public Object {
 public:
  explicit AvatarVo(int avatarId = 1) : avatarId(avatarId) {}
  int avatarId;

  const Value& table() const;
  std::string type() const { return table()["type"].text(); }
  std::string task() const { return table()["task"].text(); }
  int achi() const { return table()["achi"].whole(); }
  std::string img() const { return table()["img"].text(); }
  bool useable() const;
};
