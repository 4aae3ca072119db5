/*
 * Reformats existing text and estimates where it ends from the metrics of its last line.
 */
#include "framework/display/texter.h"

void Texter::setFormat(const Ref<TextField>& textField, std::optional<uint32_t> color, std::optional<bool> bold,
                       std::optional<double> size) {
  textField->setFormat({.size = size, .colour = color, .bold = bold});
}

Point Texter::getEndPosition(const Ref<TextField>& tf, int firstLineFixY) {
  constexpr double EMPTY_LINE_SIZE = 14;
  if (tf->text().empty()) return {tf->x, tf->y};
  auto last = tf->line(tf->numLines() - 1);
  // The size comes from the last character, or is 14 if the last line is empty.
  double size = last.to > last.from ? tf->format(last.to - 1, last.to).size.value_or(EMPTY_LINE_SIZE) : EMPTY_LINE_SIZE;
  Point by;
  // Only a single line is shifted: size 20 gives 5 to the right and 10 up, plus firstLineFixY.
  if (tf->numLines() <= 1) by = {std::trunc(size / 4), std::trunc(-size / 2 + firstLineFixY)};
  return {tf->x + last.box.width + by.x, std::min(tf->y + tf->textHeight() - size / 2 + by.y, tf->y + tf->height())};
}

TextFormat Texter::cloneTextFormat(const TextFormat& tf) { return tf; }
