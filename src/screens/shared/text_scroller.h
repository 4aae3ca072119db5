#pragma once
// Lets a finger scroll a text that is longer than its field. The skin holds it:
//   scroller_ = make<TextScroller>(text_content);
#include "runtime/core/object.h"

class Event;
class TextField;

class TextScroller : public Object {
 public:
  explicit TextScroller(Ref<TextField> field) : field_(std::move(field)) {}

 private:
  void created() override;
  void press(Event& event);
  void follow(Event& event);
  void release();
  Ref<TextField> field_;
  double pressY_ = 0;
  int pressLine_ = 1;
};
