#pragma once
// The ground of one ranch room, with a view for each monster that is at home. It keeps them in step by itself.
#include "screens/farm/farm_ground.h"

class RoomVo;

class StoreGround : public FarmGround {
 public:
  explicit StoreGround(const Ref<RoomVo>& room);
  const Ref<RoomVo> room;
  const int curRoomType;  // for which it was built

  void resume() override;
  void resumeOrStart() { resume(); }
  void autoCheckMon();

 private:
  void created() override;
  void checkSoon();
};
