#pragma once
// The ground of one ranch room, with a view for each monster that is at home. The views are updated automatically.
#include "screens/farm/farm_ground.h"

class RoomVo;

class StoreGround : public FarmGround {
 public:
  explicit StoreGround(const Ref<RoomVo>& room);
  const Ref<RoomVo> room;
  const int curRoomType;  // the type of the room when the ground was built

  void resume() override;
  void resumeOrStart() { resume(); }
  void autoCheckMon();

 private:
  void created() override;
  void checkSoon();
};
