#pragma once
// An achievement of the keeper. Whether its goal is met is worked out from the keeper's record each time; the server
// only takes the claim.
#include "runtime/core/value.h"

class RewardVo;
struct AchiRow;

struct AchiType {
  static constexpr const char *HUNTER = "hunter", *FEED = "feed", *COLLECTION = "collection", *LIB = "lib",
                              *EQUIP = "equipLib", *STAGE = "stage", *STARS = "stars", *MONEY = "money",
                              *PULL_MENU = "pullMenu", *LEVEL = "level", *STAGE_LEVELS = "stageLevel",
                              *ENTANGLE = "entangle", *ITEM = "item", *NONE = "none", *SKIN = "skin";
  static Value achiTypeObject(const std::string& kind);     // an example of its parameters
  static std::string achiTypeDes(const std::string& kind);  // with the parameters in braces
};

class AchiVo : public Object {
 public:
  explicit AchiVo(int id = 0) : id(id) {}
  int id;
  bool isComplete = false;    // claimed
  bool showComplete = false;  // the keeper has been told that the goal is met

  void init(int achiId) { id = achiId; }
  const AchiRow& table() const;
  std::string name() const;
  std::string des() const;
  const Value& reward() const;
  const Value& next() const;
  const Value& achiPara() const;
  std::string achiType() const;
  std::string type() const { return achiType(); }
  std::string achiTag() const;
  bool hide() const;
  Ref<RewardVo> rewardvo() const;
  bool canFinish() const;
  std::string desOfProcess() const;

 private:
  struct Process {
    int have = 0, need = 0;
    bool met = false;
  };
  Process process() const;
};
