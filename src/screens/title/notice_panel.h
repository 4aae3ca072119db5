#pragma once
// The server's notice, with the box for the agreement, which must stay ticked. A notice can block the login. An attempt
// to close such a notice requests it again, because the new one may allow the login.
#include "screens/title/title_popup.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"

class TextScroller;

struct NoticePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_rule, btn_readRule;
  Ref<TextField> text_content;
  Ref<VuImgContainer> container_img;
  FIELDS_IN_CPP
};

class NoticePanel : public TitlePopup {
 public:
  Ref<NoticePanelUI> ui = make<NoticePanelUI>("ui.NoticePanelUI");
  void init() override;

 private:
  void created() override;
  void closeHandler() override;
  void fetch();
  void apply(const Value& notice);
  void showRule();
  Ref<TextScroller> scroller_;
  Value notice_;
};
