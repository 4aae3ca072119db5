#pragma once
// A tip beside a target, shown while the pointer is over the target. TipDriver places the tip and fills it again each
// time.
#include "framework/display/vu_sprite.h"
#include "runtime/core/value.h"

struct ITip {
  virtual void importData(const Value& data) = 0;
  virtual void resetData() = 0;
  virtual double tipWidth() const = 0;
  virtual double tipHeight() const = 0;

 protected:
  ~ITip() = default;
};

class BaseTip : public VuSprite, public ITip {
 public:
  int space = 10;  // px between the tip and its target

  void importData(const Value& data) override { data_ = data; }
  void resetData() override { data_ = {}; }
  double tipWidth() const override { return width(); }
  double tipHeight() const override { return height(); }
  const Value& data() const { return data_; }

 private:
  Value data_;
};
