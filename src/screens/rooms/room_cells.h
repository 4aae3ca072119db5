#pragma once
// The cells of lists of rooms. Each shows the room's picture, name and element. The data are RoomVos.
#include "ui/controls/vu_list_item.h"

class RoomVo;
class VuBitTextField;
class VuImgContainer;

// A kind of room, with the number of monsters that fit in. A tap only makes a sound.
struct RoomEditListItemLeftUI : VuSliderListItem {
  using VuSliderListItem::VuSliderListItem;
  Ref<VuImgContainer> container_img, container_name, container_element;
  Ref<VuBitTextField> text_num;
  FIELDS_IN_CPP
  void onSkinComplete() override;
  void onData(const Value& room) override;
};

// A room of the keeper, with its number. Shows how many monsters live in it.
struct RoomListItem : RoomEditListItemLeftUI {
  using RoomEditListItemLeftUI::RoomEditListItemLeftUI;
  Ref<VuBitTextField> text_id;
  FIELDS_IN_CPP
  void onData(const Value& room) override;
  std::function<int(const RoomVo&)> movingIn;  // returns how many monsters are about to move in; they are counted, too
};

struct RoomSliderListItem : RoomListItem {
  static constexpr int PAGE = 6, ROW = 2;
  static constexpr double WIDTH = 284, HEIGHT = 235;
  RoomSliderListItem() : RoomListItem("ui.RoomSliderListItemUI") {}
  void onSkinComplete() override;
  Point middle(const Node& inSpaceOf) const;  // the middle of the picture
};
