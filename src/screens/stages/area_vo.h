#pragma once
// An area of a town's wild that has its own map. Reads the area's row of the tables.
#include "runtime/core/value.h"

struct AreaPositionAction {  // what a tap on a place of the map opens
  static constexpr const char *AREA = "area", *DUNGEON = "dungeon";
};

class AreaVo : public Object {
 public:
  explicit AreaVo(std::string area = {}) : area(std::move(area)) {}
  std::string area;

  const Value& table() const;
  std::string name() const;
  std::string des() const;
  std::string openStage() const { return table()["openStage"].text(); }  // the area opens when this stage is unlocked
  int city() const { return table()["city"].whole(); }
  bool isOpen() const;
  bool canExplore() const;  // expeditions can start from here
};
