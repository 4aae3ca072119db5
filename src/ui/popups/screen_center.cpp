#include "ui/popups/screen_center.h"

#include <algorithm>

#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "runtime/text/text_field.h"
#include "runtime/time/inner_loop.h"
#include "runtime/time/tween.h"
#include "ui/popups/pop_center.h"

FIELDS_OF(ScreenMessage, UIComponent, text_content)

namespace {
constexpr double RISE = 12;
constexpr double TITLES = 60;   // where the titles of popups begin: the newest comes to rest just above
constexpr double SMALL = 0.82;  // for screens without room for two there
}  // namespace

ScreenMessage::ScreenMessage() : UIComponent(SysSetting::baseScreenMsg) {}

void ScreenMessage::created() {
  UIComponent::created();
  skin()->x -= skin()->width() / 2;
  tappable(false);
}

void ScreenMessage::setContent(const std::string& htmlText) {
  content = htmlText;
  if (!text_content) return;
  text_content->htmlText(htmlText);
  room = text_content->textHeight();
  auto plate = childOfSkin("img_plate");
  if (!plate) return;
  constexpr double BESIDE = 24, ABOVE = 9;  // between the text and the edge of its plate
  double middle = text_content->x + text_content->width() / 2;
  plate->width(text_content->textWidth() + 2 * BESIDE);
  plate->height(room += 2 * ABOVE);
  plate->x = middle - plate->width() / 2;
}

void ScreenMessage::makeRoom(double height) {
  lifted_ += height;
  bool stays = ++newer_ < 2;
  tween(skin(), 0.25, {To::y(-lifted_), To::alpha(stays ? 1 : 0)});
  if (!stays) content.clear();
}

void ScreenMessage::sink(double by) {
  lifted_ -= by / scaleY;
  tween(skin(), 0.25, {To::y(-lifted_)});
}

void ScreenMessage::onAddToStage() {
  newer_ = 0;
  lifted_ = skin()->y = 0;
  skin()->alpha = 1;
  tween(refTo(this), time / 1000.0, {To::y(-RISE).by()},
        {.ease = Ease::cubicOut, .onComplete = on<&ScreenMessage::hide>(this)});
}

void ScreenMessage::hide() {
  content.clear();
  tween(refTo(this), 0.3, {To::alpha(0)}, {.onComplete = on<&ScreenMessage::dispose>(this)});
}

void ScreenMessage::dispose() {
  auto held = refTo(this);
  removeFromStage();
  ScreenCenter::getInstance()->messagePool().drop(held);
}

void ScreenCenter::showMsg(const std::string& content, int time) {
  auto self = getInstance();
  self->queue_.push_back({content, time});
  if (!self->pace_->paused() && !self->pace_->waitsFor(on<&ScreenCenter::next>(self.get()))) self->next();
}

void ScreenCenter::next() {
  InnerLoop::Outside outside;  // a fight's last words outlive it
  std::erase_if(awaited_, [](auto& show) { return show.expired() || !show.lock()->stage(); });
  if (queue_.empty()) return;
  pace_->after(delay_, on<&ScreenCenter::next>(this));
  if (!awaited_.empty()) return;
  auto [content, time] = std::move(queue_.front());
  queue_.pop_front();
  auto message = messagePool_->get();
  message->setContent(content);
  message->time = time;
  double edge = StageLocator::stageTop(), scale = edge + 2 * message->room > TITLES ? SMALL : 1;
  message->setScale(scale);
  message->x = StageDriver::stageWidth() / 2.0;
  auto layer = AppLayer::app()->LAYER_MOUSE;
  auto title = title_.lock();
  auto panel = PopCenter::getIns()->facingPanel();
  bool below = title && panel && panel->contains(title.get());
  double top = below ? title->bounds(layer.get()).bottom() : std::max(TITLES - message->room * (1 + scale), edge);
  if (below != std::exchange(belowTitle_, below)) sinkTo(top);
  top_ = top;
  message->y = top_ + message->room * scale + RISE;
  message->alpha = 1;
  for (auto& shown : layer->children())
    if (auto older = std::dynamic_pointer_cast<ScreenMessage>(shown)) older->makeRoom(message->room);
  layer->addChild(message);
}

void ScreenCenter::pause() { pace_->pause(); }

void ScreenCenter::resume() {
  if (!pace_->paused()) return;  // or a second call would bring the next one early
  pace_->end();
  next();
}

void ScreenCenter::waitFor(const Ref<Node>& show) {
  awaited_.push_back(show);
  auto shown = AppLayer::app()->LAYER_MOUSE->children();
  std::ranges::reverse(shown);
  for (auto& node : shown) {
    auto message = std::dynamic_pointer_cast<ScreenMessage>(node);
    if (!message || message->content.empty()) continue;
    queue_.push_front({message->content, message->time});
    killTweensOf(message.get());
    killTweensOf(&*message->skin());
    message->dispose();
  }
  if (!pace_->waitsFor(on<&ScreenCenter::next>(this))) pace_->after(delay_, on<&ScreenCenter::next>(this));
}

void ScreenCenter::keepFree(const Ref<Node>& title) {
  title_ = title;
  belowTitle_ = true;
  sinkTo(title->bounds(AppLayer::app()->LAYER_MOUSE.get()).bottom());
}

void ScreenCenter::sinkTo(double top) {
  double by = top - std::exchange(top_, top);
  for (auto& shown : AppLayer::app()->LAYER_MOUSE->children())
    if (auto message = std::dynamic_pointer_cast<ScreenMessage>(shown)) message->sink(by);
}
