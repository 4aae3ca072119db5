#pragma once
// An achievement of the keeper. The client calculates from the keeper's history whether the goal is met; the server
// only receives the claim.
#include "game/tables/quest_rows.h"
#include "runtime/core/value.h"

class RewardVo;

struct AchiType {
  static constexpr const char *HUNTER = "hunter", *FEED = "feed", *COLLECTION = "collection", *LIB = "lib",
                              *EQUIP = "equipLib", *STAGE = "stage", *STARS = "stars", *MONEY = "money",
                              *PULL_MENU = "pullMenu", *LEVEL = "level", *STAGE_LEVELS = "stageLevel",
                              *ENTANGLE = "entangle", *ITEM = "item", *NONE = "none", *SKIN = "skin";
  static Value achiTypeObject(const std::string& kind);     // parameters that a goal of this kind can have
  static std::string achiTypeDes(const std::string& kind);  // text for the goal, with the parameters' names in braces
};

class AchiVo : public Object {
 public:
  explicit AchiVo(int id = 0) : id(id) {}
  int id;
  bool isComplete = false;    // the reward has been claimed
  bool showComplete = false;  // the player has been notified that the goal is met

  void init(int achiId) { id = achiId; }
  const AchiRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const { return table().des; }
  const Value& reward() const { return table().reward; }
  const Value& next() const { return table().next; }
  const Value& achiPara() const { return table().achiPara; }
  std::string achiType() const { return table().achiType; }
  std::string type() const { return achiType(); }
  std::string achiTag() const { return table().tag; }
  bool hide() const { return table().hide; }
  Ref<RewardVo> rewardvo() const;
  bool canFinish() const { return process().met; }
  std::string desOfProcess() const;

 private:
  struct Process {
    int have = 0, need = 0;
    bool met = false;
  };
  Process process() const;
};
