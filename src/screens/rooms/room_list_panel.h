#pragma once
// All rooms of the ranch. A tap on a room offers to enter or to rebuild it. Closing the list opens the ranch.
#include "screens/rooms/room_wall_panel.h"
#include "screens/shared/next_tap.h"

class RoomVo;
struct RoomListPanelUI;

class RoomListPanel : public RoomWallPanel {
 public:
  static Ref<RoomListPanel> getIns() { return Singleton::getInstanceOrCreate<RoomListPanel>(); }
  void reset() override;

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void update();
  void guide();
  void select();
  void showMenu(Point place);
  void hideMenu();
  void enter();
  void edit();
  Ref<RoomListPanelUI> ui_;
  Ref<NextTap> nextTap_ = make<NextTap>();
  Ref<RoomVo> chosen_;
};
