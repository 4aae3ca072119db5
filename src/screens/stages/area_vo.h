#pragma once
// An area of a city's wild with a map of its own: a view over its row.
#include "runtime/core/value.h"

struct AreaPositionAction {  // what a tap on a place of a map does
  static constexpr const char *AREA = "area", *DUNGEON = "dungeon";
};

class AreaVo : public Object {
 public:
  explicit AreaVo(std::string area = {}) : area(std::move(area)) {}
  std::string area;

  const Value& table() const;
  std::string name() const;
  std::string des() const;
  std::string openStage() const { return table()["openStage"].text(); }  // whose unlocking opens it
  int city() const { return table()["city"].whole(); }
  bool isOpen() const;
  bool canExplore() const;  // expeditions start from it
};
