#pragma once
// Changes the format of texts that are shown, and finds their end.
#include "runtime/text/text_field.h"

class Texter {
 public:
  // For the text present; text given later takes the field's base format.
  static void setFormat(const Ref<TextField>& textField, std::optional<uint32_t> color = {},
                        std::optional<bool> bold = {}, std::optional<double> size = {});
  // Just behind the last character, in the space of the field's parent: for markers that follow the text.
  static Point getEndPosition(const Ref<TextField>& tf, int firstLineFixY = 0);
  static TextFormat cloneTextFormat(const TextFormat& tf);
};
