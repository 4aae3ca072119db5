#include "story/fen_option_ui.h"

#include "framework/device/mobi_event.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/para_center.h"

namespace {
constexpr double GAP = 10;
constexpr double FADE = 0.4, FADE_OTHERS = 0.5;  // seconds
constexpr double CALM = 0.3;     // seconds; the answers take taps only after a pause of this length without any tap
constexpr uint32_t SEEN = 1500;  // ms after which taps no longer delay the answers, because the player has seen them
}  // namespace

FIELDS_OF(FenOptionItemUI, UIComponent, text_text)

void FenOptionItemUI::onSkinComplete() {
  childrenTakeTaps = false;
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  middle_ = text_text->y + text_text->height() / 2;
}

void FenOptionItemUI::text(const std::string& answer) {
  text_text->text(answer);
  text_text->y = middle_ - (text_text->textHeight() / 2 + TextField::GUTTER) * text_text->scaleY;
}

void FenOptionUI::showOption(const Value::List& options, double top, double bottom, const Callback<>& onComplete) {
  stop();
  onComplete_ = onComplete;
  items_ = make<Container>();
  for (auto& option : options) {
    auto item = make<FenOptionItemUI>();
    item->text(ParaCenter::replaceVars(option["text"].text()));
    item->y = items_->childCount() * (item->height() + GAP);
    item->addEventListener(MobiEvent::CLICK(), on<&FenOptionUI::pick>(this, option["tag"].text()));
    items_->addChild(item);
  }
  double size = std::min(1.0, (bottom - top) / items_->height());
  items_->scaleX = items_->scaleY = size;
  items_->x = -items_->width() / 2;
  items_->y = std::min(-items_->height() / 2, bottom - items_->height());
  items_->alpha = 0;
  items_->childrenTakeTaps = false;
  addChild(items_);
  askedAt_ = clockMs();
  Stage::getIns()->addEventListener(MobiEvent::CLICK(), on<&FenOptionUI::appear>(this));
  appear();
}

// Fades in the answers, which take taps once the fade has ended. Each early tap calls this function again, which delays
// the end of the fade. Otherwise fast tapping through the text would pick an answer.
void FenOptionUI::appear() {
  if (clockMs() - askedAt_ > SEEN) return;
  killTweensOf(items_.get());
  tween(items_, std::max(FADE * (1 - items_->alpha), CALM), {To::alpha(1)},
        {.onComplete = on<&FenOptionUI::shown>(this)});
}

void FenOptionUI::shown() {
  Stage::getIns()->removeEventListener(MobiEvent::CLICK(), on<&FenOptionUI::appear>(this));
  items_->childrenTakeTaps = true;
}

void FenOptionUI::pick(const std::string& tag, Event& tap) {
  selectTag = tag;
  items_->childrenTakeTaps = false;
  for (auto& item : items_->children())
    if (item.get() != tap.currentTarget) tween(item, FADE_OTHERS, {To::alpha(0)});
  tween(items_, FADE, {To::alpha(0)},
        {.delay = items_->childCount() > 1 ? FADE_OTHERS : 0, .onComplete = on<&FenOptionUI::picked>(this)});
}

void FenOptionUI::picked() {
  stop();
  std::exchange(onComplete_, {})();
}

void FenOptionUI::stop() {
  if (!items_) return;
  Stage::getIns()->removeEventListener(MobiEvent::CLICK(), on<&FenOptionUI::appear>(this));
  killTweensOf(items_.get());
  removeChild(std::exchange(items_, nullptr));
}
