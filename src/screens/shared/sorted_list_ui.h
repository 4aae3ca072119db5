#pragma once
// The skin of a full-screen list that the player can sort, with a switch for the sort key and a button for the
// direction.
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_switch.h"

class SortedListUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_sortDirect;  // btn_sortDirect is selected if the order is ascending
  Ref<VuLightSwitch> switch_sort;
  Ref<TextField> text_info;
  FIELDS_IN_CPP

  // Returns the switches that select the sort key. The bag has one for each of its tabs.
  virtual std::vector<Ref<VuLightSwitch>> keySwitches() const { return {switch_sort}; }
  void onSkinComplete() override;
  void onSort(const Callback<>& sortAgain);  // called after a tap on a key or on the direction

  // Returns the rows in the chosen direction. Equal rows keep their order.
  Value::List sorted(const Value& rows, const std::function<double(const Value& row)>& key) const;
  Value::List sortedMonsters(const Value& rows) const;  // sorts by level, stars, quality or affection, as chosen

 private:
  void switchDirection();
  void changed() { sortAgain_(); }
  Callback<> sortAgain_;
};
