#pragma once
// MailSliderListItem shows a letter as a line of the mailbox, MailViewUI shows the open letter.
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_list_item.h"

class MailVo;
class TextScroller;
class VuBitTextField;
class VuImgContainer;
struct RewardUI;

class MailSliderListItem : public VuSliderListItem {
 public:
  static constexpr auto VIEW = "VIEW";  // sent to the parents, with the letter as data
  MailSliderListItem() : VuSliderListItem("ui.MsgSliderItemUI") {}
  Ref<VuBitTextField> text_title;
  Ref<TextField> text_date, text_leftDay;
  Ref<VuLightButton> btn_body;
  Ref<VuImgContainer> container_img;
  FIELDS_IN_CPP

  void onSkinComplete() override;
  void onData(const Value& row) override;

 private:
  void open();
};

class MailViewUI : public UIComponent {
 public:
  Ref<VuBitTextField> text_title;
  Ref<TextField> text_date, text_content;
  Ref<VuImgContainer> container_img;
  Ref<RewardUI> ui_reward;
  Ref<Node> mc_get;
  Ref<VuLightButton> btn_get, btn_close;
  FIELDS_IN_CPP

  void setMail(const Ref<MailVo>& mail);
  void onSkinComplete() override;

 private:
  void claim();
  void showButton();
  Ref<MailVo> curMail_;
  Ref<TextScroller> scroller_;
};
