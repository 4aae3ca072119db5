#include "ui/controls/vu_button.h"

#include "framework/sys_setting.h"
#include "runtime/display/clip.h"
#include "runtime/display/input.h"
#include "runtime/text/text_field.h"
#include "ui/hints/tip_center.h"
#include "ui/sound/sound_center.h"

FIELDS_OF(VuButton, UIComponent, rare(text_text), rare(mc_bg), rare(img_selected))

void VuButton::created() {
  UIComponent::created();
  childrenTakeTaps = false;
  handCursor = SysSetting::buttonUseHandCursor;
}

void VuButton::onSkinComplete() {
  bool touch = SysSetting::buttonUseTouchEvent;
  addEventListener(touch ? PointerEvent::TOUCH_BEGIN : PointerEvent::MOUSE_DOWN, on<&VuButton::pressed>(this));
  addEventListener(touch ? PointerEvent::TOUCH_END : PointerEvent::MOUSE_UP, on<&VuButton::released>(this));
  addEventListener(PointerEvent::MOUSE_OVER, on<&VuButton::over>(this));
  addEventListener(PointerEvent::MOUSE_OUT, on<&VuButton::out>(this));
  enabled_ = true;
  selected_ = false;
  status_ = NORMAL;
  if (text_text) {
    originTextX = int(text_text->x);
    originTextY = int(text_text->y);
  }
  if (!childOfSkin("mc_bg")) mc_bg = std::dynamic_pointer_cast<Clip>(skin());
  updateView();
  applySounds(VuButton::all);
}

void VuButton::applySounds(const ButtonSounds& from) {
  if (!from.sound_click.empty()) sound_click = from.sound_click;
  if (!from.sound_hover.empty()) sound_hover = from.sound_hover;
  if (from.sound_volume != 1) sound_volume = from.sound_volume;
}

static const char* tapType() { return SysSetting::buttonUseTouchEvent ? PointerEvent::TOUCH_TAP : PointerEvent::CLICK; }

VuButton& VuButton::onClick(const Listener& handler, bool remove) {
  if (remove)
    removeEventListener(tapType(), handler);
  else
    addEventListener(tapType(), handler);
  return *this;
}

void VuButton::change(std::string_view status, const std::string& sound) {
  status_ = status;
  updateView();
  if (!sound.empty()) SoundCenter::getIns()->play(sound, sound_volume);
}

void VuButton::updateView() {
  takesTaps = enabled_;
  if (!enabled_)
    status_ = DISABLED;
  else if (selected_ && !img_selected)
    status_ = SELECTED;
  if (img_selected) img_selected->visible = selected_;
  if (text_text) {
    int shift = status_ == DOWN ? textFloat : 0;
    text_text->x = originTextX + shift;
    text_text->y = originTextY + shift;
  }
  gotoStatus();
  if (!text_text) return;
  // The frame that is now visible may contain its own label, which needs the text, too.
  if (auto label = std::dynamic_pointer_cast<TextField>(childOfSkin("text_text"))) label->text(inText_);
}

void VuButton::gotoStatus() {
  if (!mc_bg) return;
  int frames = mc_bg->totalFrames(), frame = 1;
  if (status_ == HOVER) frame = frames > 2 ? 2 : 1;
  if (status_ == DOWN) frame = std::min(frames, 3);
  if (status_ == SELECTED) frame = std::min(frames, 4);
  if (status_ == DISABLED) frame = frames > 4 ? 5 : std::min(frames, 3);
  mc_bg->gotoAndStop(frame);
}

void VuButton::enabled(bool on) {
  if (on == enabled_) return;
  if (on) status_ = NORMAL;
  enabled_ = on;
  updateView();
}

void VuButton::usable(bool on) {
  enabled(on);
  alpha = on ? 1 : 0.5;
}

void VuButton::selected(bool on) {
  if (on == selected_) return;
  if (!on) status_ = NORMAL;
  selected_ = on;
  updateView();
}

void VuButton::swiButtonHandler(Event& event) {
  if (auto button = event.targetAs<VuButton>()) button->switchSelectStatus();
}

void VuButton::setText(const std::string& text) {
  if (!text_text) return;
  inText_ = text;
  updateView();
}

void VuButton::setTip(const std::string& text) {
  if (hasTip_) TipCenter::remove(refTo<Node>(this));
  hasTip_ = !text.empty();
  if (hasTip_) TipCenter::registTextTip(refTo<Node>(this), text);
}

void VuButton::reset() {
  if (text_text) setText("");
  visible = true;
  enabled(true);
  selected(false);
  setTip();
}

void VuButton::dispose() {
  setTip();
  UIComponent::dispose();
}
