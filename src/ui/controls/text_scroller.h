#pragma once
// Lets a touch scroll a text that is longer than its field. The skin class stores the scroller in a field:
//   scroller_ = make<TextScroller>(text_content);
#include <optional>

#include "runtime/core/object.h"

class PointerEvent;
class TextField;

class TextScroller : public Object {
 public:
  explicit TextScroller(Ref<TextField> field) : field_(std::move(field)) {}

 private:
  void created() override;
  void press(PointerEvent& event);
  void follow(PointerEvent& event);
  void release(PointerEvent& event);
  Ref<TextField> field_;
  std::optional<int> touchId_;  // number of the touch that scrolls the text
  double pressY_ = 0;
  int pressLine_ = 1;
};
