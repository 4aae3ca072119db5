/*
 * Draws the check-in as a list of day cells, each of which derives its state from the claimed
 * count in Master and the checked flag in ActiCenter. A tap on the claimable cell goes through the
 * list's onSelect to ActiCenter, with update as the callback. update also runs when the panel
 * opens and when the day changes, so the cells follow the shared state and keep none of their own.
 */
#include "framework/device/mobi_event.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "runtime/time/tween.h"
#include "screens/shared/rewards/reward_view_panel.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"

struct DailyCheckPanelUI : UIComponent {
  DailyCheckPanelUI() : UIComponent("ui.DailyCheckPanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<VuDataList> list_list;
  Ref<Container> container_bg;
  FIELDS(UIComponent, btn_close, list_list, container_bg)
};

namespace {
class DailyCheckListItem : public VuListItem {  // data: the day, from 0
 public:
  Ref<VuImgContainer> container_img;
  Ref<Node> mc_today, mc_get, mc_gotted;
  FIELDS(VuListItem, container_img, mc_today, mc_get, mc_gotted)

  void onSkinComplete() override {
    // The marks are only decoration. A tap is meant for the cell, whose own listener handles it.
    for (auto& mark : {mc_today, mc_get, mc_gotted}) mark->tappable(false);
    // The -12 is relative to the mark's place in the skin, and repeat -1 with yoyo keeps it
    // bobbing without end.
    tween(mc_today, 0.6, {To::y(-12).by()}, {.ease = Ease::sineInOut, .repeat = -1, .yoyo = true});
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
    addEventListener(MobiEvent::CLICK(), on<&DailyCheckListItem::tapped>(this));
  }

  void onData(const Value& row) override {
    int day = row.whole(), claimed = Master->activityHistory->dailyCheckCount;
    bool checked = ActiCenter::getIns()->dailyCheckChecked();
    // The pictures are numbered from 1, so day 0 loads day1.png.
    container_img->loadNetBitImg("data/img/event/dailyCheck/day" + std::to_string(day + 1) + ".png");
    // With a count of 3 and no check-in today, days 0 to 2 are claimed, and day 3 is both
    // claimable and today. With a count of 4 and today's check-in done, days 0 to 3 are claimed,
    // none is claimable, and today is 4 - 1 = 3.
    mc_gotted->visible = day < claimed;
    mc_get->visible = day == claimed && !checked;
    mc_today->visible = day == claimed - checked;
  }

 private:
  void tapped() {
    // The visible mark doubles as the claimable state, so select is sent for no other day.
    if (mc_get->visible) return sendSelect();
    auto reward = make<RewardVo>(Table::activity_info.dailyCheck[data().whole()]);
    RewardViewPanel::getIns()->showRewardOn(*skin(), reward->getRewardShowArray());
  }
};
}  // namespace

// The check-in for seven days: a house with seven windows. Each day, the player can open the next window. A tap on any
// other window shows its reward.
class DailyCheckPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<DailyCheckPanel>(); }

 private:
  void created() override {
    TRELPopPanel::created();
    buffMode = false;
    addFullScreenSkin(ui_ = make<DailyCheckPanelUI>());
    ui_->container_bg->addChild(make<NetBitImg>("data/img/ui/act_daily_botm.png"));
    ui_->container_bg->tappable(false);
    ui_->list_list->itemClass<DailyCheckListItem>();
    ui_->list_list->onSelect(
        on(this, [this] { ActiCenter::getIns()->dailyCheckCheck(on<&DailyCheckPanel::update>(this)); }));
  }

  void init() override {
    asPopup();
    whileShown(QELEvent::DAY_CHANGE, on<&DailyCheckPanel::update>(this));
    update();
  }

  void update() {
    Value::List days;
    for (int day = 0; day < ActiCenter::CHECK_DAYS; ++day) days.push_back(day);
    // The rows are plain day numbers and don't change. They are set again so that the cells read
    // the claimed count anew.
    ui_->list_list->setDatas(days);
  }

  Ref<DailyCheckPanelUI> ui_;
};

// The constant exists for its initializer, which registers the panel with the hook.
static const bool showDailyCheckHooked = showDailyCheck.shownBy([](const Callback<>&) {
  auto panel = DailyCheckPanel::getIns();
  if (!panel->showing()) panel->popIn();  // another event may already have opened the panel
});
