#pragma once
// Short effects on a display object. An effect stays alive until it ends, so the caller needn't store it:
//   make<FlashEffect>(300)->startEffect(monster, on<&Hit::over>(this));
#include "runtime/display/node.h"

class BaseEffect : public Object {
 public:
  void startEffect(const Ref<Node>& target, const Callback<>& onComplete = {});
  virtual void stopEffect();
  bool effecting() const { return effecting_; }

 protected:
  virtual void doEffect() {}
  void effectComplete();
  Ref<Node> target() const { return target_.lock(); }

 private:
  Weak<Node> target_;
  Callback<> onComplete_;
  bool effecting_ = false;
};
