#pragma once
// A room as a picture with its name and element. Rows are RoomVos.
#include "ui/controls/vu_list_item.h"

class RoomVo;
class VuBitTextField;
class VuImgContainer;

// Of a kind of room: it tells how many fit in. A tap is only heard.
struct RoomEditListItemLeftUI : VuSliderListItem {
  using VuSliderListItem::VuSliderListItem;
  Ref<VuImgContainer> container_img, container_name, container_element;
  Ref<VuBitTextField> text_num;
  FIELDS_IN_CPP
  void onSkinComplete() override;
  void onData(const Value& room) override;
};

// Of one of the keeper's: with its number, and how full it is.
struct RoomListItem : RoomEditListItemLeftUI {
  using RoomEditListItemLeftUI::RoomEditListItemLeftUI;
  Ref<VuBitTextField> text_id;
  FIELDS_IN_CPP
  void onData(const Value& room) override;
  std::function<int(const RoomVo&)> movingIn;  // are counted too
};

struct RoomSliderListItem : RoomListItem {
  static constexpr int PAGE = 6, ROW = 2;
  static constexpr double WIDTH = 284, HEIGHT = 235;
  RoomSliderListItem() : RoomListItem("ui.RoomSliderListItemUI") {}
  void onSkinComplete() override;
  Point middle(const Node& inSpaceOf) const;  // of its picture
};
