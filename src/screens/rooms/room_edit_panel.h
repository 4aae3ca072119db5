#pragma once
// Rebuilds a room into another kind:  make<RoomEditPanel>(room)->popIn();  Closing leads back to the list of rooms.
#include "screens/rooms/room_wall_panel.h"

class RoomVo;
struct RoomEditPanelUI;

class RoomEditPanel : public RoomWallPanel {
 public:
  explicit RoomEditPanel(Ref<RoomVo> room) : cur(std::move(room)) {}
  const Ref<RoomVo> cur;

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void update();
  void guide();
  void ask();
  void rebuild(int type);
  void rebuilt();
  Ref<RoomEditPanelUI> ui_;
};
