#pragma once
// The grounds of one keeper. Each is built when it is first shown and then kept, with its monsters where they stood.
#include <map>

#include "game/centers/keeper_center.h"

class RoomVo;
class StackGround;
class StoreGround;

class FarmGrounds : public KeeperCenter {
 public:
  static Ref<FarmGrounds> getIns() { return getInstanceOrCreate<FarmGrounds>(); }
  ~FarmGrounds() override;

  // The room that the ranch shows, which is remembered between runs. Who has none gets one that is in no list.
  Ref<RoomVo> cur();
  void cur(const Ref<RoomVo>& room);
  Ref<StoreGround> ranch();  // of that room; a new one after it was rebuilt
  Ref<StackGround> hatchery();

  bool firstIn = true;  // the ranch hasn't been entered since the login

 private:
  Ref<RoomVo> cur_;
  std::map<int, Ref<StoreGround>> groundLib_;  // by room id
  Ref<StackGround> hatchery_;
};
