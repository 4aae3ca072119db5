#include "screens/events/event_img_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/quests/acti_center.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"

namespace {
const bool showEventImgHooked = showEventImg.shownBy([](const Value& entry, const Callback<>&) {
  make<EventImgPanel>(entry["data"]["contentImg"].text())->popIn();
}) && showEventClickImg.shownBy([](const std::string& path, const Callback<>&) {
  make<EventClickImgPanel>(path)->popIn();
});

struct EventClickImgPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuImgContainer> container_img;
  FIELDS(UIComponent, container_img)

  void show(const std::string& path, double width, double height) {
    container_img->setSize(width, height);
    if (!path.empty()) container_img->loadNetImg(path, true, true, 0);
  }
};

struct EventImgPanelUI : EventClickImgPanelUI {
  using EventClickImgPanelUI::EventClickImgPanelUI;
  Ref<VuLightButton> btn_close;
  FIELDS(EventClickImgPanelUI, btn_close)
};
}  // namespace

void EventImgPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  auto ui = make<EventImgPanelUI>("ui.ActivityImgPanelUI");
  wear(ui);
  ui->show(path_, 600, 480);
}

void EventImgPanel::init() { asPopup(); }

void EventClickImgPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  auto ui = make<EventClickImgPanelUI>("ui.ActivityClickImgPanelUI");
  wear(ui);
  ui->show(path_, 640, 960);
  addEventListener(MobiEvent::CLICK(), on<&EventClickImgPanel::closeHandler>(this));
}

void EventClickImgPanel::init() { asPopup(); }
