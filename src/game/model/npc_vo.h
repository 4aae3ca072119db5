#pragma once
// Who can be talked to, and where they stand.
#include "game/tables/home_rows.h"
#include "runtime/core/value.h"

class ConditionVo;

// How an NPC is named and pictured. "jb_" and a monster type stand for the keeper's bonded monster of that type.
class NPCVo : public Object {
 public:
  explicit NPCVo(std::string type = {}) : type(std::move(type)) {}
  std::string type;

  bool exsist() const;
  std::string name() const;
  std::string des() const;
  bool darkMode() const { return getTable().darkMode; }  // a black silhouette
  std::string img_avatar() const;
  const NpcRow& getTable() const;

 private:
  std::string bondedType() const;  // empty for all others
};

class PositionNPC : public Object {
 public:
  std::string npc, position;
  double random = 0;  // chance to show, drawn anew each time
  std::vector<std::string> storys;
  Ref<ConditionVo> condition;

  void ondata(const Value& data);
  std::string getStory() const;
};
