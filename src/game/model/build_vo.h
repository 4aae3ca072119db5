#pragma once
// A building in a ranch room, over its row of build_info. The server has none to give yet.
#include "runtime/core/value.h"

class CostVo;

class BuildVo : public Object {
 public:
  int id = 0, roomId = 0;
  std::string typeId;
  int level = 1;
  int x = 0, y = 0;  // on the room's ground

  const Value& table() const;
  std::string name() const { return table()["name"].text() + "Lv" + std::to_string(level); }
  std::string des() const { return table()["des"].text(); }
  std::string buildType() const { return table()["buildType"].text(); }
  const Value& productData() const { return table()["product"][level]; }

  // Of the next step up.
  int needLevel() const { return table()["needLevel"][level].whole(); }
  bool isMaxLevel() const { return table()["needLevel"][level].none(); }
  Ref<CostVo> buildCost() const;
  bool canBuild() const;
};
