#pragma once
// Lets the player choose rooms for monsters. Each tap on a room sends the next monster there. All moves are sent to the
// server together when the last monster has a room, or when the player closes the panel.
#include <map>

#include "screens/rooms/room_wall_panel.h"

class MonsterVo;
class RoomVo;
struct RoomSelectPanelUI;
struct RoomSliderListItem;

class RoomSelectPanel : public RoomWallPanel {
 public:
  static Ref<RoomSelectPanel> getIns() { return Singleton::getInstanceOrCreate<RoomSelectPanel>(); }
  // Call it before popIn(). `mons` are grown monsters in their slots, or a single one that already lives in a room.
  // `moved` is called only if a monster has moved.
  void modePushMon(std::vector<Ref<MonsterVo>> mons, const Callback<>& moved = {});
  void reset() override;

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  int movingInto(const RoomVo& room) const;
  bool hasSpace(const RoomVo& room) const;
  void showNext();
  void assign();
  void fly(const MonsterVo& mon, const RoomSliderListItem& cell);
  void landed(const Ref<VuSprite>& picture);
  void commit();
  void committed();

  Ref<RoomSelectPanelUI> ui_;
  std::vector<Ref<MonsterVo>> mons_;           // monsters that still need a room
  std::map<int, std::vector<int64_t>> moves_;  // monster ids by room id
  Callback<> onComplete_;
  int moving_ = 0;  // number of pictures that are still flying to a room
  bool fromRoom_ = false, saving_ = false;
};
