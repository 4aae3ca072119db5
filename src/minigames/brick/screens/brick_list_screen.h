#pragma once
// The base of screens in the brick game that offer a list to choose from. It also has the status box and the shop
// button.
#include "minigames/brick/screens/brick_screen.h"
#include "minigames/brick/screens/status_info_ui.h"
#include "ui/controls/vu_data_list.h"

struct BrickListUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<BrickSoundButton> btn_back, btn_shop;
  Ref<VuDataList> list_stage, list_level;  // the screen's drawing contains one of these lists; the other is null
  Ref<StatusInfoUI> ui_info;
  FIELDS_IN_CPP
  const Ref<VuDataList>& list() const { return list_stage ? list_stage : list_level; }
};

class BrickListScreen : public BrickScreen {
 public:
  explicit BrickListScreen(const std::string& skin) : ui(make<BrickListUI>(skin)) {}
  const Ref<BrickListUI> ui;
  void init() override;

 protected:
  void created() override;
  virtual void choose(const Value& row) = 0;

 private:
  void backHandler();
  void openShopHandler();
};
