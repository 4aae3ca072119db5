#pragma once
// The day's goods in a list, and buying one of them: what the city's shop and the small shops share. The panel holds
// it.
#include "runtime/core/callback.h"
#include "runtime/core/value.h"

class VuSliderList;

class ShopShelf : public Object {
 public:
  explicit ShopShelf(Ref<VuSliderList> list) : list_(std::move(list)) {}
  void show(const Value::List& entries);
  Callback<> onBought, onRefused;  // refused: its price may have changed

 private:
  void created() override;
  void buyHandler();
  void buyItem(const Value& entry);
  void buyItemHandler();
  void refresh();
  Ref<VuSliderList> list_;
};
