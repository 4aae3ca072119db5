#pragma once
// The card of one thing, as a child of any skin: Ref<ItemCardUI> ui_needItem. Its size is that of its art.
#include "screens/shared/things/thing_face.h"
#include "ui/controls/ui_component.h"

class ItemCardUI : public UIComponent, public ThingFace {
 public:
  using UIComponent::UIComponent;
  FIELDS_IN_CPP

  bool modeNeed = false;  // what is shown is needed: red while the bag holds fewer, and the tip says where to get it
  int showMode = 0;       // 1: onAutoData() names an egg's species also while the library doesn't know it
  int itemType = -1;      // of getItem()

  void onItemVo(const Ref<ItemVo>& item = nullptr);  // none: empty
  void onItemByType(int type = -1, int num = 1);     // -1: empty
  void onAutoData(const Value& record);              // anything of a reward's list
  const Ref<ItemVo>& getItem() const { return item_; }
  void modeLib();  // after showing: no tip, no count, no light under the finger

  void onSkinComplete() override;
  void reset() override { onItemVo(); }

 private:
  void tip(const std::string& text);
  Ref<ItemVo> item_;
};
