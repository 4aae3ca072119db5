#pragma once
// Shows the hints of a stage one after the other over the running match.
#include "runtime/text/text_field.h"
#include "ui/controls/ui_component.h"

class TipShow : public UIComponent {
 public:
  explicit TipShow(Value tips) : UIComponent("ui.tips"), tips_(std::move(tips)) {}  // each tip is {x, y, text}
  Ref<TextField> text_text;
  FIELDS(UIComponent, text_text)

  void start();  // the object disposes itself after the last hint

 private:
  Value tips_;
  size_t next_ = 0;
};
