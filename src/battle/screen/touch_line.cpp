/*
 * Draws what the player sees while dragging an order: a line with a mark at each end, and a cost
 * that floats away. set() moves the line and marks together, and light() changes the look of the
 * mark at the goal.
 */
#include "battle/screen/touch_line.h"

#include "framework/display/img_line.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bit_text_field.h"

FIELDS_OF(TouchLine, UIComponent, img_p1, img_line, img_p2)
FIELDS_OF(BattleCostUI, UIComponent, text_cost)

void TouchLine::onSkinComplete() {
  line_ = make<ImgLine>(img_line);
  // Index 0 puts the line behind the marks at its ends.
  skinAsContainer()->addChildAt(line_, 0);
}

void TouchLine::set(Point from, Point to) {
  line_->moveTo(from.x, from.y);
  line_->toPoint(to.x, to.y);
  img_p1->x = from.x, img_p1->y = from.y;
  img_p2->x = to.x, img_p2->y = to.y;
}

void TouchLine::start() {
  tween(img_p1, 0.6, {To::scaleX(0.1), To::scaleY(0.1)}, {.ease = Ease::backOut, .from = true});
}

void TouchLine::light(int frame, double scale) {
  img_p2->gotoAndStop(frame);
  tween(img_p2, 0.5, {To::scaleX(scale), To::scaleY(scale)});
}

void BattleCostUI::showHide() {
  // The move is relative: a cost at y = 200 ends at 170, fully transparent, and is then disposed
  // of.
  tween(refTo(this), 0.5, {To::y(-30).by(), To::alpha(0)}, {.onComplete = on<&BattleCostUI::dispose>(this)});
}
