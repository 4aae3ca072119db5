#pragma once
// Reusable objects of one class, such as list cells, toasts and floating numbers. The oldest is reused first.
#include <algorithm>
#include <concepts>
#include <deque>
#include <functional>

#include "runtime/core/object.h"

template <class T>
class BasePool : public Object, public IDispose {
 public:
  // `maker` creates new objects. If it is empty, they are created without arguments.
  explicit BasePool(std::function<Ref<T>()> maker = {}) : maker_(std::move(maker)) {}

  Ref<T> get() {
    if (pool_.empty()) return fresh();
    auto oldest = std::move(pool_.front());
    pool_.pop_front();
    return oldest;
  }
  // Resets the object and adds it to the pool. If it is already there, it isn't added again, because it would be handed
  // out twice.
  void drop(const Ref<T>& object) {
    if (!object || std::find(pool_.begin(), pool_.end(), object) != pool_.end()) return;
    if (auto again = dynamic_cast<IReset*>(object.get())) again->reset();
    pool_.push_back(object);
  }
  int length() const { return int(pool_.size()); }
  void dispose() override {
    for (auto& object : std::exchange(pool_, {}))
      if (auto ending = dynamic_cast<IDispose*>(object.get())) ending->dispose();
  }

 private:
  Ref<T> fresh() {
    if (maker_) return maker_();
    if constexpr (std::default_initializable<T>)
      return make<T>();
    else
      throw std::logic_error(
          "this pool is empty, and objects of its class need arguments: check length() before get()");
  }
  std::function<Ref<T>()> maker_;
  std::deque<Ref<T>> pool_;
};
