#include "ui/popups/screen_center.h"

#include <ranges>

#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "framework/sys_setting.h"
#include "runtime/text_field.h"
#include "runtime/tween.h"
#include "ui/popups/base_panel.h"

FIELDS_OF(ScreenMessage, UIComponent, text_content)

ScreenMessage::ScreenMessage() : UIComponent(SysSetting::baseScreenMsg) {}

void ScreenMessage::created() {
  UIComponent::created();
  skin()->x -= skin()->width() / 2;
  takesTaps = childrenTakeTaps = false;
}

void ScreenMessage::setContent(const std::string& htmlText) {
  content = htmlText;
  if (!text_content) return;
  text_content->htmlText(htmlText);
  auto plate = childOfSkin("img_plate");
  if (!plate) return;
  constexpr double BESIDE = 24, ABOVE = 9;  // between the text and the edge of its plate
  double middle = text_content->x + text_content->width() / 2;
  plate->width(text_content->textWidth() + 2 * BESIDE);
  plate->height(text_content->textHeight() + 2 * ABOVE);
  plate->x = middle - plate->width() / 2;
}

void ScreenMessage::makeRoom(double height) {
  lifted_ += height;
  tween(skin(), 0.25, {To::y(-lifted_)});
}

void ScreenMessage::onAddToStage() {
  lifted_ = skin()->y = 0;
  tween(refTo(this), time / 1000.0, {To::y(-70).by()},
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

void ScreenCenter::created() {
  Singleton::created();
  pacing_ = make<Timer>(SysSetting::screenDelay);
  pacing_->addEventListener(Timer::TIMER, on<&ScreenCenter::next>(this));
}

void ScreenCenter::showMsg(const std::string& content, int time) {
  auto self = getInstance();
  self->queue_.push_back({content, time});
  if (self->paused_ || self->pacing_->running()) return;
  self->next();
  self->pacing_->start();
}

void ScreenCenter::next() {
  std::erase_if(awaited_, [](auto& panel) { return panel.expired() || !panel.lock()->showing(); });
  if (queue_.empty()) return pacing_->stop();
  if (!awaited_.empty()) return;
  auto [content, time] = std::move(queue_.front());
  queue_.pop_front();
  auto message = messagePool_->get();
  message->setContent(content);
  message->time = time;
  message->x = StageDriver::stageWidth() / 2.0;
  message->y = StageDriver::stageHeight() / 2.0 - 50;
  message->alpha = 1;
  auto layer = AppLayer::app()->LAYER_MOUSE;
  for (auto& shown : layer->children())
    if (auto older = std::dynamic_pointer_cast<ScreenMessage>(shown)) older->makeRoom(message->height() - 4);
  layer->addChild(message);
}

void ScreenCenter::pause() {
  paused_ = true;
  pacing_->stop();
}

void ScreenCenter::resume() {
  paused_ = false;
  next();
  pacing_->start();
}

void ScreenCenter::waitFor(const Ref<BasePanel>& panel) {
  awaited_.push_back(panel);
  auto shown = AppLayer::app()->LAYER_MOUSE->children();
  for (auto& node : shown | std::views::reverse) {
    auto message = std::dynamic_pointer_cast<ScreenMessage>(node);
    if (!message || message->content.empty()) continue;
    queue_.push_front({message->content, message->time});
    killTweensOf(message.get());
    killTweensOf(&*message->skin());
    message->dispose();
  }
  if (!paused_) pacing_->start();
}

void ScreenCenter::setShowMsgDelay(double ms) { pacing_->delay(ms); }
