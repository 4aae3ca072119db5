#pragma once
// One forging station: idle, at work until endTime, or done and waiting to be emptied.
#include "game/model/server_record.h"

class AlchemyStackVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, id, bit(starting), millis(endTime), json(itemTypes))

  int id = 0;
  int64_t endTime = 0;  // seconds
  bool starting = false;
  std::vector<int> itemTypes;  // one for each piece put in

  int formulaLevel() const;
  const Value& curFormulaLevelInfo() const;  // cost, time
  int leftTime() const;
  bool finish() const { return leftTime() == 0; }  // of an idle station too: ask `starting` first
  double process() const;                          // 0 to 1
  bool checkFormula() const;
  void empty() { starting = false, itemTypes.clear(); }

 protected:
  void wasRead() override {
    if (!starting) itemTypes.clear();  // a row may still hold those of the last batch
  }
};
