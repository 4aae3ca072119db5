#include "ui/controls/text_fit.h"

#include "runtime/text/text_field.h"

bool fitText(TextField& field) {
  constexpr double STEP = 0.94, SMALLEST = 0.25;
  double width = field.width(), height = field.height();  // on the screen, where they stay
  for (double scale = 1;; scale *= STEP) {
    field.scaleX = field.scaleY = scale;
    field.width(width);
    field.height(height);
    if (field.maxScrollLine() == 1 || scale < SMALLEST) return scale < 1;
  }
}
