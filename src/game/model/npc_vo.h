#pragma once
// The characters that the player can talk to, and their places.
#include "game/tables/home_rows.h"
#include "runtime/core/value.h"

class ConditionVo;

// Name and picture of a character. "jb_" with a monster type means the keeper's bonded monster of that type.
class NPCVo : public Object {
 public:
  explicit NPCVo(std::string type = {}) : type(std::move(type)) {}
  std::string type;

  bool exsist() const;
  std::string name() const;
  std::string des() const;
  bool darkMode() const { return getTable().darkMode; }  // shown as a black silhouette
  std::string img_avatar() const;
  const NpcRow& getTable() const;

 private:
  std::string bondedType() const;  // empty for all other characters
};

// A character at a place, with its chats.
class PositionNPC : public Object {
 public:
  std::string npc, position;
  double random = 0;  // probability of appearing, decided each time the place is shown
  std::vector<std::string> storys;
  Ref<ConditionVo> condition;

  void ondata(const Value& data);
  std::string getStory() const;
};
