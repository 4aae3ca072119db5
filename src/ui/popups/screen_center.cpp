/*
 * Shows queued messages one at a time, with a pause between them. showMsg() adds to the queue, and
 * next() takes one entry, books its own next call and puts a pooled ScreenMessage on the layer.
 * From there the message runs by itself: onAddToStage() lets it rise, hide() fades it, and
 * dispose() returns it to the pool.
 */
#include "ui/popups/screen_center.h"

#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "runtime/text/text_field.h"
#include "runtime/time/inner_loop.h"
#include "runtime/time/tween.h"

FIELDS_OF(ScreenMessage, UIComponent, text_content)

ScreenMessage::ScreenMessage() : UIComponent(SysSetting::baseScreenMsg) {}

void ScreenMessage::created() {
  UIComponent::created();
  skin()->x -= skin()->width() / 2;
  tappable(false);
}

void ScreenMessage::setContent(const std::string& htmlText) {
  text_content->htmlText(htmlText);
  auto plate = childOfSkin("img_plate");
  if (!plate) return;
  constexpr double BESIDE = 24, ABOVE = 10;  // px between the text and the edges of its background
  double middle = text_content->x + text_content->width() / 2;
  plate->width(text_content->textWidth() + 2 * BESIDE);
  plate->height(text_content->textHeight() + 2 * ABOVE);
  // For a field at x 50 that is 200 wide, the middle is 150. A text 100 wide gets a plate of 148,
  // which starts at 76.
  plate->x = middle - plate->width() / 2;
}

void ScreenMessage::onAddToStage() {
  tween(refTo(this), time / 1000.0, {To::y(-70).by()},
        {.ease = Ease::cubicOut, .onComplete = on<&ScreenMessage::hide>(this)});
}

void ScreenMessage::hide() {
  tween(refTo(this), 0.3, {To::alpha(0)}, {.onComplete = on<&ScreenMessage::dispose>(this)});
}

void ScreenMessage::dispose() {
  auto held = refTo(this);
  removeFromStage();
  killTweensOf(&*skin());
  // Undoes the shift that newer messages gave the skin; otherwise the message would start too high
  // when it is reused.
  skin()->y = 0;
  ScreenCenter::getInstance()->messagePool().drop(held);
}

void ScreenCenter::showMsg(const std::string& content, int time) {
  auto self = getInstance();
  self->queue_.push_back({content, time});
  if (!self->pace_->paused() && !self->pace_->waitsFor(on<&ScreenCenter::next>(self.get()))) self->next();
}

void ScreenCenter::next() {
  if (queue_.empty()) return;
  InnerLoop::LeaveLoop outside;  // leaves the battle's loop, so that messages outlast the battle
  // Booked even if this is the last message. With a delay of 350 ms, a message that arrives 100 ms
  // later waits for the other 250.
  pace_->after(delay_, on<&ScreenCenter::next>(this));
  auto [content, time] = std::move(queue_.front());
  queue_.pop_front();
  auto message = messagePool_->get();
  message->setContent(content);
  message->time = time;
  message->moveTo(StageDriver::stageWidth() / 2.0, StageDriver::stageHeight() / 2.0 - 50);
  message->alpha = 1;
  auto layer = AppLayer::app()->LAYER_MOUSE;
  // Collected before the new message is added, so that it isn't shifted itself. The shift moves
  // the skins, while the rise moves the messages, so both can run at once.
  std::vector<Ref<ScreenMessage>> older;
  for (auto& shown : layer->children())
    if (auto one = std::dynamic_pointer_cast<ScreenMessage>(shown)) older.push_back(one);
  for (auto& one : older)  // moves older messages up, so that they don't overlap the new one
    tween(one->skin(), 0.25, {To::y(-older.back()->height()).by()});
  layer->addChild(message);
}

void ScreenCenter::pause() { pace_->pause(); }

void ScreenCenter::resume() {
  pace_->end();
  next();
}
