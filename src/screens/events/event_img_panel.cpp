/*
 * Shows a single picture in a popup, in one of two forms. The framed form holds the shared
 * building steps in show, and the derived form passes a different skin and size to it and closes
 * at a tap. Two hooks open them, one with a table entry and one with a plain path.
 */
#include "framework/device/mobi_event.h"
#include "game/centers/quests/acti_center.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"

struct EventClickImgPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuImgContainer> container_img;
  FIELDS(UIComponent, container_img)
};

struct EventImgPanelUI : EventClickImgPanelUI {
  using EventClickImgPanelUI::EventClickImgPanelUI;
  Ref<VuLightButton> btn_close;
  FIELDS(EventClickImgPanelUI, btn_close)
};

// An event that consists only of a picture, in a frame with a close button.
class EventImgPanel : public TRELPopPanel {
 public:
  explicit EventImgPanel(std::string path) : path_(std::move(path)) {}

 protected:
  void created() override { show(make<EventImgPanelUI>("ui.ActivityImgPanelUI"), 600, 480); }
  void init() override { asPopup(); }
  // Calls the base class's created itself, so an override of created calls show instead of the
  // base version, and only once.
  void show(const Ref<EventClickImgPanelUI>& ui, double width, double height) {
    TRELPopPanel::created();
    buffMode = false;
    addSkin(ui);
    ui->container_img->setSize(width, height);
    if (!path_.empty()) ui->container_img->loadNetImg(path_, true, true, 0);
  }

 private:
  std::string path_;
};

class EventClickImgPanel : public EventImgPanel {  // a taller picture, which closes at a tap anywhere
  using EventImgPanel::EventImgPanel;
  void created() override {
    show(make<EventClickImgPanelUI>("ui.ActivityClickImgPanelUI"), 640, 960);
    // This skin has no btn_close, so the panel itself listens for the tap.
    addEventListener(MobiEvent::CLICK(), on<&EventClickImgPanel::closeHandler>(this));
  }
};

// The && puts both registrations into one initializer. The second runs only if the first returns
// true.
static const bool showEventImgHooked = showEventImg.shownBy([](const Value& entry, const Callback<>&) {
  make<EventImgPanel>(entry["data"]["contentImg"].text())->popIn();
}) && showEventClickImg.shownBy([](const std::string& path, const Callback<>&) {
  make<EventClickImgPanel>(path)->popIn();
});
