#pragma once
// The list of the day's goods, with the purchase of one of them. Used by ShopPanel and ShopListPanel, which own it.
#include "runtime/core/callback.h"
#include "runtime/core/value.h"

class VuSliderList;

class ShopShelf : public Object {
 public:
  explicit ShopShelf(Ref<VuSliderList> list) : list_(std::move(list)) {}
  void show(const Value::List& entries);
  Callback<> onBought, onRefused;  // onRefused: reload the goods, because their price may have changed

 private:
  void created() override;
  void buyHandler();
  void buyItem(const Value& entry);
  void buyItemHandler();
  void refresh();
  Ref<VuSliderList> list_;
};
