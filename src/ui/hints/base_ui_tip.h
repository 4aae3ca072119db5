#pragma once
// Tips with the common background, which has the size of their content.
#include "ui/controls/ui_component.h"
#include "ui/controls/vu_9_grid.h"
#include "ui/hints/base_tip.h"

class BaseUITip : public BaseTip {
 public:
  explicit BaseUITip(Ref<UIComponent> content) : content_(std::move(content)) {}

  Ref<Vu9Grid> bg;

  void importData(const Value& data) override;  // passes the data on to the content
  void resetData() override;
  double tipWidth() const override { return content_->width(); }
  double tipHeight() const override { return content_->height(); }

 protected:
  void created() override;
  Ref<UIComponent> content_;
};

// A tip whose data is its text, which may contain markup.
class TextTip : public BaseUITip {
 public:
  explicit TextTip(bool center = true);
};
