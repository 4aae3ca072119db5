#pragma once
// The card of one thing, for use in any skin: Ref<ItemCardUI> ui_needItem. The art defines its size.
#include "screens/shared/things/thing_view.h"
#include "ui/controls/ui_component.h"

class ItemCardUI : public UIComponent, public ThingView {
 public:
  using UIComponent::UIComponent;
  FIELDS_IN_CPP

  // For things that are needed: the count is red if the bag holds fewer, and the tip names the source.
  bool modeNeed = false;
  int showMode = 0;   // 1: onAutoData() names an egg's species even if the library doesn't know it yet
  int itemType = -1;  // the type of the item that getItem() returns

  void onItemVo(const Ref<ItemVo>& item = nullptr);  // null: clears the card
  void onItemByType(int type = -1, int num = 1);     // -1: clears the card
  void onAutoData(const Value& record);              // accepts every kind of record in a list of rewards
  const Ref<ItemVo>& getItem() const { return item_; }
  void modeLib();  // call it after showing a thing: removes the tip, the count and the light under a touch

  void onSkinComplete() override;
  void reset() override { onItemVo(); }

 private:
  void tip(const std::string& text);
  Ref<ItemVo> item_;
};
