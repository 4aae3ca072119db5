#pragma once
// A building in a room of the ranch. Reads its row of build_info. The server doesn't provide any buildings yet.
#include "runtime/core/value.h"

class CostVo;

class BuildVo : public Object {
 public:
  int id = 0, roomId = 0;
  std::string typeId;
  int level = 1;
  int x = 0, y = 0;  // position on the ground of the room

  const Value& table() const;
  std::string name() const { return table()["name"].text() + "Lv" + std::to_string(level); }
  std::string des() const { return table()["des"].text(); }
  std::string buildType() const { return table()["buildType"].text(); }
  const Value& productData() const { return table()["product"][level]; }

  // The requirements of the next level.
  int needLevel() const { return table()["needLevel"][level].whole(); }
  bool isMaxLevel() const { return table()["needLevel"][level].none(); }
  Ref<CostVo> buildCost() const;
  bool canBuild() const;
};
