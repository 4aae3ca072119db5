#pragma once
// A room of the ranch for grown monsters. Its inhabitants are the monsters with its id as their roomId.
#include "game/model/server_record.h"
#include "game/tables/home_rows.h"

class MonsterVo;
class Node;

struct RoomOpenType {  // how a room was obtained
  static constexpr int MONEY = 1, KE = 2, FREE = 3;
};

class RoomVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, id, as("typeId", type), openType, as("name", computed<&RoomVo::autoName>(this)))

  int id = 0;
  int type = 0;
  int openType = 0;

  const RoomRow& table() const;
  int maxNum() const { return table().maxNum; }
  int curNum() const { return int(getMonsterVoArr().size()); }
  // Can be negative after the room was rebuilt into a smaller type.
  int curEmptyNum() const { return maxNum() - curNum(); }
  const Value& view() const { return table().view; }
  const Value& para() const { return table().para; }
  int star() const { return table().star; }
  int element() const { return table().element; }
  std::string autoName() const { return table().name; }
  int position() const;  // index among the keeper's rooms; -1 if it isn't one of them
  int getPosition() const { return position() + 1; }
  std::vector<Ref<MonsterVo>> getMonsterVoArr() const;
  bool hasMon(int64_t mid) const;
  std::string getImgSrc() const { return getImgSrcByType(type); }
  std::string getNameSrc() const { return getNameSrcByType(type); }
  Ref<Node> getGroundUI() const;
  static std::string getImgSrcByType(int type) { return "data/img/room/room_bg_" + std::to_string(type) + ".png"; }
  static std::string getNameSrcByType(int type) { return "data/img/room/room_font_" + std::to_string(type) + ".png"; }
};
