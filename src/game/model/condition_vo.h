#pragma once
// The conditions under which content is available: level, edition, quests, stages, weekday, time of day, and a period
// in server time. Conditions that the data doesn't contain are always met.
#include <limits>

#include "game/model/server_record.h"

class ConditionVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, finishTask, unfinishTask, passStage, unlockStage, startTime, endTime, startTimestamp,
         endTimestamp, minLevel, maxLevel, close, platform, channel, lang)

  explicit ConditionVo(const Value& data = {}) { ondata(data); }
  void normal();
  void ondata(const Value& data);  // null restores the defaults
  bool check() const;

  std::vector<std::string> finishTask, unfinishTask;
  std::vector<std::string> passStage, unlockStage;  // stages at difficulty level 1
  int startTime = 0, endTime = 2400;                // hour × 100 + minute, by the device's clock
  int64_t startTimestamp = 0, endTimestamp = std::numeric_limits<int>::max();  // seconds
  int minLevel = 0, maxLevel = 99999;
  bool close = false;
  std::string platform = "all", channel = "all", lang = "all";
  std::vector<int> week;  // weekdays, with 0 for Sunday
};
