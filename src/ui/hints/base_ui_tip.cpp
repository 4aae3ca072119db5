/*
 * Gives a tip's content a background and fits that background to the content whenever data
 * arrives, so that one tip can serve for texts of different lengths.
 */
#include "ui/hints/base_ui_tip.h"

#include "framework/frames/ff.h"
#include "framework/sys_setting.h"
#include "framework/zorb_setting.h"
#include "runtime/display/clip.h"
#include "ui/controls/vu_text_field.h"
#include "ui/hints/tip_center.h"

void BaseUITip::created() {
  BaseTip::created();
  bg = TipCenter::getInstance()->createBackground();
  addChild(bg);
  addChild(content_);
}

void BaseUITip::importData(const Value& data) {
  BaseTip::importData(data);
  // Filled before it is measured, because the background takes its size from the new content.
  content_->data(data);
  bg->width(content_->width() / ZorbSetting::UIScale);
  bg->height(content_->height() / ZorbSetting::UIScale);
}

void BaseUITip::resetData() {
  BaseTip::resetData();
  content_->reset();
}

TextTip::TextTip(bool center) : BaseUITip(make<VuTextField>(FF::getMC(SysSetting::baseTextTipUIName), center)) {}
