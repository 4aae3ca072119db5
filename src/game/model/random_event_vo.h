#pragma once
// A random event that waits at a place until the player opens it. Reads its row of the event table.
#include <array>

#include "game/tables/quest_rows.h"
#include "runtime/core/value.h"

struct RandomEventType {
  static constexpr int FARM_EVENT = 1, MON_EVENT = 2, STAGE_EVENT = 3;
  static constexpr const char *FARM_TIMER_NAME = "farmEventTimer", *MON_TIMER_NAME = "monEventTimer",
                              *STAGE_TIMER_NAME = "stageEventTimer";
  static constexpr std::array eventTimerNames{FARM_TIMER_NAME, MON_TIMER_NAME, STAGE_TIMER_NAME};
  static std::string TypeName(const std::string& eventType);
};

class RandomEventVo : public Object {
 public:
  explicit RandomEventVo(std::string typeId = {}) : typeId(std::move(typeId)) {}
  std::string typeId;

  const EventRow& table() const;
  std::string des() const { return table().des; }
  std::string img() const;
  std::string eventType() const { return table().eventType; }
  int chance() const { return table().chance; }
  int miniGame() const { return table().miniGame; }  // id of the mini-game that follows; 0: none
  std::string storyPosition() const { return table().storyPosition; }
  std::string storyNpc() const;
  std::string story() const { return table().story; }
  bool hasStory() const { return !story().empty(); }
  bool hasPositionStory() const { return hasStory(); }
  bool hasImg() const { return true; }  // events without a story are always shown as a picture
  bool hasTalk(const std::string& pos) const;
};
