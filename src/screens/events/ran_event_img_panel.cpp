/*
 * Shows a random event and reports the player's choice. startShow stores the callbacks and fills
 * the skin before it opens the panel; yes and closeHandler then hide the panel and call the
 * matching callback.
 */
#include "screens/events/ran_event_img_panel.h"

#include "game/model/random_event_vo.h"
#include "runtime/core/utf8.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/paster.h"

namespace {
constexpr size_t SHORT_TEXT = 28;  // characters; longer texts have a smaller font
}

struct RanEventImgPanelUI : UIComponent {
  RanEventImgPanelUI() : UIComponent("ui.RandomEventPanelUI") {}
  Ref<VuLightButton> btn_yes, btn_close;
  Ref<VuImgContainer> container_img;
  Ref<VuBitTextField> text_des;
  Ref<Node> mc_minigame;
  FIELDS(UIComponent, btn_yes, btn_close, container_img, text_des, mc_minigame)
};

void RanEventImgPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<RanEventImgPanelUI>());
  ui_->btn_yes->onClick(on<&RanEventImgPanel::yes>(this));
  markMiniGame(false);
}

void RanEventImgPanel::markMiniGame(bool follows) { ui_->mc_minigame->visible = follows; }

void RanEventImgPanel::startShow(const RandomEventVo& event, bool closeMode, const Callback<>& onYes,
                                 const Callback<>& onNo) {
  onYes_ = onYes;
  onNo_ = onNo;
  // ui_ is used before popIn, so created must have run by this point.
  ui_->btn_close->visible = closeMode;
  ui_->container_img->fillNetImg(event.img());
  // Counts decoded characters, not bytes: 28 Chinese characters take 84 bytes in UTF-8 but still
  // get the normal font.
  if (fromUtf8(event.des()).size() > SHORT_TEXT)
    ui_->text_des->htmlText(Paster::font(event.des(), {}, 23));
  else
    ui_->text_des->text(event.des());
  popIn();
}

void RanEventImgPanel::init() {
  dim();
  // The button's visibility carries closeMode over from startShow, so the back key can't refuse an
  // event that has to be accepted.
  if (ui_->btn_close->visible) closeOnBack();
}

void RanEventImgPanel::yes() {
  Alert::resumeMsg();  // the start of a stage has paused the messages about the event's reward
  showOut();
  // Empties the member before the call, so a callback that calls startShow again doesn't lose its
  // new callbacks.
  std::exchange(onYes_, {})();
}

void RanEventImgPanel::closeHandler() {
  showOut();
  std::exchange(onNo_, {})();
}
