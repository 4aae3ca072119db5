#pragma once
// The root of the running game: the keeper's record, reached everywhere as `Master`, and the player's settings.
#include "game/model/master_vo.h"

class SettingVo;

class Game : public Singleton {
 public:
  static Ref<Game> getIns();
  static inline Ref<MasterVo> master;  // null before the login reply is loaded and after a logout
};

inline constexpr struct {
  MasterVo* operator->() const { return Game::master.get(); }
  explicit operator bool() const { return bool(Game::master); }
} Master;
