/*
 * Shows the daily chest with its track of levels and the VIP gift, and lets the keeper take both.
 * The panel is reached through showDailyGift, with which it registers at the end. init() fills the
 * VIP rewards and calls update(), which redraws the rest and ends with updateVip(). The buttons
 * hand these two methods to ActiCenter as callbacks, and the day and VIP events call them too, so
 * the view is always redrawn from the centre's state.
 */
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/achi_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/qel_center.h"
#include "game/model/qel_event.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "screens/shared/things/drop_list_item.h"
#include "screens/topup/pay_pack_panel.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/texts/lang.h"

// Levels count from 1, and each call builds a new RewardVo from the table.
static Ref<RewardVo> giftOf(int level) { return make<RewardVo>(Table::activity_info.dailyGift[level]); }

class ActiDailyGiftUI : public UIComponent {
 public:
  ActiDailyGiftUI() : UIComponent("ui.EventDailyGiftPanelUI") {}
  Ref<Clip> mc_path, mc_box;  // one frame per level
  Ref<Clip> mc_today;         // frame 1: today's gift, 2: the next one
  Ref<VuBitTextField> text_boxLevel, text_daynum, text_signCount, text_vip;
  Ref<VuDataList> list_reward, list_vipReward;
  Ref<VuLightButton> btn_check, btn_vipCheck, btn_vipBuy, btn_close;
  FIELDS(UIComponent, mc_path, mc_box, mc_today, text_boxLevel, text_daynum, text_signCount, text_vip, list_reward,
         list_vipReward, btn_check, btn_vipCheck, btn_vipBuy, btn_close)

  void onSkinComplete() override {
    boxes_ = bindNumbered<VuLightButton>("btn_box");
    // Index 0 is level 1, so the third button's tip comes from giftOf(3).
    for (size_t i = 0; i < boxes_.size(); ++i) boxes_[i]->setTip(giftOf(int(i) + 1)->toDesString("<br/>"));
    VuLightButton::btnTouchLight().setDisplay(mc_box);
    text_daynum->scaleMode = true;
    // The marker is placed on one of the box buttons and would otherwise catch its taps.
    mc_today->tappable(false);
    for (auto& list : {list_reward, list_vipReward}) {
      list->itemClass<DropListItem>();
      list->setItemPara("modeResult", true);
    }
  }

  void todaylevel(int level, bool taken) {
    // A taken gift adds 1, so the marker moves on to the next one: level 3 gives box 3 before and
    // box 4 after. min() holds it at the last box. The level must be at least 1, because marked -
    // 1 is used as an index.
    int marked = std::min(level + taken, ActiCenter::GIFT_LEVELS);
    mc_today->x = boxes_[size_t(marked) - 1]->x;
    mc_today->y = boxes_[size_t(marked) - 1]->y;
    mc_today->gotoAndStop(taken ? 2 : 1);
    mc_path->gotoAndStop(marked);
    // The chest itself stays at the level given, even when the path and the marker have moved on.
    mc_box->gotoAndStop(level);
    btn_check->visible = !taken;
  }

 private:
  std::vector<Ref<VuLightButton>> boxes_;
};

// The daily gift: a chest whose level rises if the keeper takes it every day. VIP cards bring a second gift below it.
class ActiDailyGiftPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<ActiDailyGiftPanel>(); }

 private:
  void created() override {
    TRELPopPanel::created();
    buffMode = false;
    addSkin(ui_ = make<ActiDailyGiftUI>());
    ui_->btn_check->onClick(
        on(this, [this] { ActiCenter::getIns()->dailyGiftCheck(on<&ActiDailyGiftPanel::update>(this)); }));
    ui_->btn_vipCheck->onClick(
        on(this, [this] { ActiCenter::getIns()->vipDailyGiftCheck(on<&ActiDailyGiftPanel::updateVip>(this)); }));
    ui_->btn_vipBuy->onClick(on(this, [] { PayPackPanel::getIns()->popByPayId(PayPackPanel::VIP_CARD); }));
  }

  void init() override {
    asPopup();
    // A day can end while the panel is open, which calls for a full redraw. A change of VIP status
    // concerns only the second gift.
    whileShown(QELEvent::DAY_CHANGE, on<&ActiDailyGiftPanel::update>(this));
    whileShown(QELEvent::VIP_STATUS_CHANGE, on<&ActiDailyGiftPanel::updateVip>(this));
    // These rewards don't depend on the level, so update() needn't fill them again.
    ui_->list_vipReward->setDatas(listOf(make<RewardVo>(Table::game_setting.vipReward)->getRewardShowArray()));
    update();
    // The VIP days are tested first, so that a keeper without VIP doesn't use up the one-time
    // record.
    if (MasterCenter::getIns()->getVipDay() > 0 && GuideCenter::getIns()->firstTime(GSub::ACHI_VIP))
      AchiCenter::getIns()->autoCheck(AchiType::NONE, true);
  }

  void update() {
    auto center = ActiCenter::getIns();
    // Runs before the level and the counts are read, so that whatever it changes is on view at
    // once.
    center->checkMissedDays();
    int level = center->dailyGiftShowLevel();
    auto gift = giftOf(level);
    ui_->todaylevel(level, center->dailyGiftChecked());
    ui_->text_boxLevel->text("LV:" + std::to_string(level));
    ui_->text_daynum->text(std::to_string(Master->activityHistory->dailyGiftCount));
    ui_->text_signCount->text(lang("累计签到：{0}天", Master->activityHistory->dailyGiftSignCount));
    ui_->list_reward->setDatas(listOf(gift->getRewardShowArray()));
    // Registered on every update, because the chest's contents change with its level.
    TipCenter::registTextTip(ui_->mc_box, gift->toDesString("<br/>"));
    updateVip();
  }

  // The check button needs days above 0 and the buy button needs none left, so the two never
  // appear together. Buying also needs both payment switches to be on.
  void updateVip() {
    int days = MasterCenter::getIns()->getVipDay();
    ui_->text_vip->visible = days > 0;
    ui_->text_vip->text(lang("剩余：") + std::to_string(days) + lang("天"));
    ui_->btn_vipCheck->visible = days > 0 && !ActiCenter::getIns()->dailyVipGiftChecked();
    ui_->btn_vipBuy->visible = days <= 0 && GameMath::OpenPay && QelCenter::payOpen;
  }

  Ref<ActiDailyGiftUI> ui_;
};

// The constant exists for its initialiser, which registers the handler when the program's statics
// are set up, so that callers needn't know the panel's class.
static const bool showDailyGiftHooked = showDailyGift.shownBy([](const Callback<>&) {
  auto panel = ActiDailyGiftPanel::getIns();
  if (!panel->showing()) panel->popIn();  // another event may already have opened the panel
});
