#pragma once
// When content is available: level, edition, quests, stages, weekday, time of day, and a window of server time. What a
// rule leaves out passes.
#include <limits>

#include "game/model/server_record.h"

class ConditionVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, finishTask, unfinishTask, passStage, unlockStage, startTime, endTime, startTimestamp,
         endTimestamp, minLevel, maxLevel, close, platform, channel, lang)

  explicit ConditionVo(const Value& data = {}) { ondata(data); }
  void normal();
  void ondata(const Value& data);  // none: back to the defaults
  bool check() const;

  std::vector<std::string> finishTask, unfinishTask;
  std::vector<std::string> passStage, unlockStage;  // at level 1
  int startTime = 0, endTime = 2400;                // hours × 100 + minutes, on the device's clock
  int64_t startTimestamp = 0, endTimestamp = std::numeric_limits<int>::max();  // seconds
  int minLevel = 0, maxLevel = 99999;
  bool close = false;
  std::string platform = "all", channel = "all", lang = "all";
  std::vector<int> week;  // 0: Sunday
};
