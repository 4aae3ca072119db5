#pragma once
// The ranch rooms and the hatchery of one keeper. Each ground is built when it is first shown and then kept, with its
// monsters in their places.
#include <map>

#include "game/centers/keeper_center.h"

class RoomVo;
class StackGround;
class StoreGround;

class FarmGrounds : public KeeperCenter {
 public:
  static Ref<FarmGrounds> getIns() { return getInstanceOrCreate<FarmGrounds>(); }
  ~FarmGrounds() override;

  // The room that the ranch shows. It is remembered between runs. If the keeper has no rooms, returns a substitute that
  // isn't in Master->rooms.
  Ref<RoomVo> cur();
  void cur(const Ref<RoomVo>& room);
  Ref<StoreGround> ranch();  // the ground of cur(); a new one if the room has been rebuilt
  Ref<StackGround> hatchery();

  bool firstIn = true;  // true from a login until the ranch has made the checks of the first visit

 private:
  Ref<RoomVo> cur_;
  std::map<int, Ref<StoreGround>> groundLib_;  // the grounds of the ranch rooms, by room id
  Ref<StackGround> hatchery_;
};
