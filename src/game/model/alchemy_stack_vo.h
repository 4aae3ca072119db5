#pragma once
// A station of the forge: idle, working until endTime, or done and waiting to be emptied.
#include "game/model/server_record.h"

class AlchemyStackVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, id, bit(starting), millis(endTime), json(itemTypes))

  int id = 0;
  int64_t endTime = 0;  // seconds
  bool starting = false;
  std::vector<int> itemTypes;  // one entry for each piece that was put in

  int formulaLevel() const;
  const Value& curFormulaLevelInfo() const;  // {cost, time} for the pieces on this station
  int leftTime() const;
  bool finish() const { return leftTime() == 0; }  // also true for an idle station: check `starting` first
  double process() const;                          // share of the time that has passed, 0 to 1
  bool checkFormula() const;
  void empty() { starting = false, itemTypes.clear(); }

 protected:
  void wasRead() override {
    if (!starting) itemTypes.clear();  // the row may still contain the pieces of the last batch
  }
};
