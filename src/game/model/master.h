#pragma once
// `Master` gives access to the keeper who is logged in. It converts to false before the login reply is loaded and after
// a logout.
#include "game/model/master_vo.h"

inline constexpr struct {
  MasterVo* operator->() const { return MasterVo::current.get(); }
  MasterVo& operator*() const { return *MasterVo::current; }
  explicit operator bool() const { return bool(MasterVo::current); }
} Master;
