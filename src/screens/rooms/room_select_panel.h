#pragma once
// Finds rooms for monsters: each tap on a room sends the next of them there. All moves go to the server together, when
// the last has a room or the keeper closes it.
#include <map>

#include "screens/rooms/room_wall_panel.h"

class MonsterVo;
class RoomVo;
struct RoomSelectPanelUI;
struct RoomSliderListItem;

class RoomSelectPanel : public RoomWallPanel {
 public:
  static Ref<RoomSelectPanel> getIns() { return Singleton::getInstanceOrCreate<RoomSelectPanel>(); }
  // Before popIn(): grown monsters of the slots, or one that has a room already. `moved` comes only when somebody has.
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
  std::vector<Ref<MonsterVo>> mons_;           // who still waits
  std::map<int, std::vector<int64_t>> moves_;  // by room
  Callback<> onComplete_;
  int moving_ = 0;  // pictures in the air
  bool fromRoom_ = false, saving_ = false;
};
