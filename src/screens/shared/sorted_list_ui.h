#pragma once
// The skin of a full screen with a list that the player sorts: a switch of keys, and a button for the direction.
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_switch.h"

class SortedListUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_sortDirect;  // selected: rising
  Ref<VuLightSwitch> switch_sort;
  Ref<TextField> text_info;
  FIELDS_IN_CPP

  virtual std::vector<Ref<VuLightSwitch>> keySwitches() const { return {switch_sort}; }  // the bag has one a tab
  void onSkinComplete() override;
  void onSort(const Callback<>& sortAgain);  // after a tap on a key or on the direction

  // The rows in the chosen direction; equal ones keep their order.
  Value::List sorted(const Value& rows, const std::function<double(const Value& row)>& key) const;
  Value::List sortedMonsters(const Value& rows) const;  // by the chosen key: level, stars, quality, affection

 private:
  void turn();
  void changed() { sortAgain_(); }
  Callback<> sortAgain_;
};
