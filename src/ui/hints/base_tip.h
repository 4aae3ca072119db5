#pragma once
// What shows beside a target while the pointer rests on it. TipDriver places it and fills it anew at each showing.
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
  int space = 10;  // between the tip and what it belongs to

  void importData(const Value& data) override { data_ = data; }
  void resetData() override { data_ = {}; }
  double tipWidth() const override { return width(); }
  double tipHeight() const override { return height(); }
  const Value& data() const { return data_; }

 private:
  Value data_;
};
