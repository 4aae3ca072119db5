#pragma once
// Changes the format of existing text, and finds its end.
#include "runtime/text/text_field.h"

class Texter {
 public:
  // Changes only the existing text. Text that is set later gets the field's base format.
  static void setFormat(const Ref<TextField>& textField, std::optional<uint32_t> color = {},
                        std::optional<bool> bold = {}, std::optional<double> size = {});
  // Returns the position after the last character, in the space of the field's parent. Used for markers that follow the
  // text.
  static Point getEndPosition(const Ref<TextField>& tf, int firstLineFixY = 0);
  static TextFormat cloneTextFormat(const TextFormat& tf);
};
