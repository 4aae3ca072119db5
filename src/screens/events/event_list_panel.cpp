/*
 * Shows the banners of the events whose condition holds, and hands the table entry of a tapped
 * banner to ActiCenter. The filter runs when the panel opens and again when the day changes.
 * Opening pauses the store ground if that is showing, and closeHandler resumes it. The notice
 * button hides the list for a while and brings back the same panel afterwards.
 */
#include "screens/events/event_list_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/quests/acti_center.h"
#include "game/model/condition_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "screens/farm/store_ground.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/menu/main_menu_top_ui.h"
#include "screens/shared/when_closed.h"
#include "screens/title/notice_panel.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"

class EventPanelSliderItem : public VuSliderListItem {
 public:
  void onData(const Value& entry) override {
    // The name comes from the entry's action and not from its place in the list, so it stays the
    // same when the filter drops other banners.
    img_->name = "event_" + entry["action"].text();
    img_->src(entry["img"].text());
  }

 private:
  void created() override {
    VuSliderListItem::created();
    addChild(img_);
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
    // Prevents a drag from opening the banner on which it ends. The list itself doesn't always prevent that: if it has
    // only a few banners, it hardly moves during a drag, and would treat the drag as a tap.
    gesture_ = make<Gesturer>(refTo<Node>(this), true);
    gesture_->dragLength = 20;
    gesture_->start();
    addEventListener(MobiEvent::CLICK(), on(this, [this] {
                       if (!gesture_->draging) ActiCenter::getIns()->startEvent(data());
                     }));
  }
  // Starts without a picture. onData sets the source, so new data changes the picture without
  // adding another child.
  Ref<NetBitImg> img_ = make<NetBitImg>("", 560, 160);
  Ref<Gesturer> gesture_;
};

struct EventListPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuSliderList> list_event;
  Ref<VuLightButton> btn_close, btn_notice;
  FIELDS(UIComponent, list_event, btn_close, btn_notice)
};

void EventListPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<EventListPanelUI>("ui.EventListPanelUI"));
  ui_->list_event->setList<EventPanelSliderItem>(6, false, 170);
  ui_->btn_notice->onClick(on<&EventListPanel::noticeHandler>(this));
}

void EventListPanel::init() {
  asPopup();
  // closeHandler makes the same check before it resumes, so keep the two in step.
  if (StoreGroundPanel::getIns()->showing()) StoreGroundPanel::ground()->pause();
  whileShown(QELEvent::DAY_CHANGE, on<&EventListPanel::update>(this));
  update();
}

void EventListPanel::update() {
  ui_->list_event->setDatas(
      only(Table::activity_info.events.list(), [](auto& entry) { return ConditionVo(entry["condition"]).check(); }));
}

void EventListPanel::noticeHandler() {
  // Calls showOut and not closeHandler, so the store ground isn't resumed and eventsSeen isn't
  // called while the player reads the notice.
  showOut();
  auto notice = make<NoticePanel>();
  notice->popIn();
  whenClosed(*notice, on<&EventListPanel::popIn>(this));
}

void EventListPanel::closeHandler() {
  if (StoreGroundPanel::getIns()->showing()) StoreGroundPanel::ground()->resumeOrStart();
  MainMenu::getIns()->ui->ui_top->eventsSeen();
  showOut();
}
