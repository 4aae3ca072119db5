/*
 * Shows reward tiers that are unlocked by a number of points and lets the player claim them. The
 * base panel owns the list, and its cells ask the panel through virtual methods for rows, label,
 * points and claimed state, so the two derived panels differ mainly in where these come from. One
 * fills the list at once from the local table; the other must first get the event's points and
 * claimed tiers from the server. After a claim, the reward handler gives out the reward and
 * refreshes the cells in place.
 */
#include "screens/topup/pay_point_panel.h"

#include "game/centers/goods/pay_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/qel_calendar.h"
#include "game/net/net_pay_point.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"
#include "runtime/text/text_field.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

// Initialising this constant registers the opener. Each call makes a new panel instead of reusing
// one.
static const bool showPayPointHooked = showPayPoint.shownBy([](const Callback<>&) { make<PayPointPanel>()->popIn(); });

class PayPointSliderItem : public VuSliderListItem {
 public:
  explicit PayPointSliderItem(const PayTierPanel* panel)
      : VuSliderListItem("ui.PayPointSliderListItemUI"), panel_(panel) {}
  Ref<VuBitTextField> text_name;
  Ref<VuDataList> list_reward;
  Ref<VuLightButton> btn_getReward;
  Ref<Node> mc_get;
  FIELDS(VuSliderListItem, text_name, list_reward, btn_getReward, mc_get)

  void onSkinComplete() override {
    list_reward->itemClass<RewardShowListSmallItem>();
    btn_getReward->onClick(on<&PayPointSliderItem::sendSelect>(this));
  }
  void onData(const Value& id) override {
    // The list holds only ids. The row comes from the panel's own table, which lets one cell class
    // serve both panels.
    auto& tier = panel_->tiers()[id];
    text_name->htmlText(Paster::font(panel_->label(), "#ffffff", 24) + std::to_string(tier.payPoint));
    list_reward->setDatas(listOf(make<RewardVo>(tier.reward)->getRewardShowArray()));
    // A claimed tier shows its mark in place of the button. Otherwise the button is visible, but
    // enabled only when the points suffice: with 500 points, the tiers for 300 and 500 can be
    // claimed and the one for 800 can't.
    mc_get->visible = panel_->claimed(tier.id);
    btn_getReward->visible = !mc_get->visible;
    btn_getReward->usable(tier.payPoint <= panel_->points());
  }

 private:
  const PayTierPanel* panel_;  // the owner of this cell
};

struct PayPointPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close;
  Ref<VuSliderList> list_list;
  Ref<VuBitTextField> text_payPoint;
  FIELDS(UIComponent, btn_close, list_list, text_payPoint)
  Ref<TextField> text_time() const { return std::dynamic_pointer_cast<TextField>(childOfSkin("text_time")); }
};

void PayTierPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<PayPointPanelUI>(artClass_));
  // A factory is used instead of a cell type, because each cell needs a pointer to this panel.
  ui_->list_list->setList([this] { return make<PayPointSliderItem>(this); }, 5, false, 165);
  ui_->list_list->onSelect(on<&PayTierPanel::selectHandler>(this));
}

void PayTierPanel::init() {
  asPopup();
  // Clears the number until showTiers() supplies it, which in the event panel happens only after
  // the server's reply.
  ui_->text_payPoint->text("");
}

void PayTierPanel::showTiers(const std::vector<const PayTierRow*>& tiers) {
  ui_->list_list->setDatas(each(tiers, [](auto tier) { return Value(tier->id); }));
  updateInfo();
}

// Updates the existing cells and doesn't set the list's data again, as a claim changes the state
// of the tiers but not which tiers there are.
void PayTierPanel::updateInfo() {
  ui_->text_payPoint->text(std::to_string(points()));
  for (auto& cell : ui_->list_list->items) cell->update();
}

void PayTierPanel::selectHandler() {
  // A tier that is already claimed is skipped, so a repeated selection doesn't send another
  // request.
  if (auto tier = ui_->list_list->curSelectedItemData().text(); !claimed(tier)) claim(tier);
}

// ---- for all points --------------------------------------------------------------------------------------------

const Rows<PayTierRow>& PayPointPanel::tiers() const { return Table::payGift_info; }
std::string PayPointPanel::label() const { return lang("累计积分："); }
int PayPointPanel::points() const { return Master->history->payPoint; }
bool PayPointPanel::claimed(const std::string& tier) const { return !PayCenter::getIns()->checkPayGiftCanGet(tier); }

void PayPointPanel::init() {
  // Has to come first: it clears the number of points that showTiers() then fills in.
  PayTierPanel::init();
  showTiers(Table::payGift_infoArr);
}

void PayPointPanel::claim(const std::string& tier) {
  PayCenter::getIns()->payPointReward(tier, on<&PayPointPanel::rewardHandler>(this));
}

void PayPointPanel::rewardHandler(const Ref<RewardResultVo>& reward) {
  RewardShowPanel::showByVo(*reward);
  // Turns the button of the claimed tier into its mark.
  updateInfo();
}

// ---- for the payments during an event --------------------------------------------------------------------------

const Rows<PayTierRow>& PayPointTimePanel::tiers() const { return Table::chargeReward_info; }
std::string PayPointTimePanel::label() const { return lang("累计充值："); }

void PayPointTimePanel::init() {
  PayTierPanel::init();
  std::vector<const PayTierRow*> tiers;
  // The table holds the tiers of several events; only those of this panel's team are kept. The
  // pointers refer to rows of the table, so nothing is copied.
  for (auto& [id, row] : Table::chargeReward_info)
    if (row.team == curTeam_) tiers.push_back(&row);
  ui_->text_time()->text("");
  // The panel stays open with an empty list, and the period and the points stay blank. The return
  // also protects the access to tiers[0] below.
  if (tiers.empty()) return Alert::showMsg("No Data");

  // The period is read from the first row only, so all tiers of a team must have the same start
  // and end. A period from March 1 to March 15 is shown as 3月1日~3月15日.
  int64_t start = tiers[0]->startTime, end = tiers[0]->endTime;
  auto first = QelCalendar::getShowDate(start), last = QelCalendar::getShowDate(end);
  ui_->text_time()->text(lang("{0}月{1}日~{2}月{3}日", first.month, first.day, last.month, last.day));
  // Puts the lowest requirement first, whatever the order of the table. Tiers with equal points
  // keep their order.
  std::ranges::stable_sort(tiers, {}, &PayTierRow::payPoint);
  // The list stays empty until the reply arrives, since the cells can't show their state without
  // the points and the claimed tiers.
  NetPayPoint::getIns()->timeChargeInfo(start, end, on<&PayPointTimePanel::loadChargeInfoHandler>(this, tiers),
                                        on<&PayPointTimePanel::closeHandler>(this));
}

void PayPointTimePanel::loadChargeInfoHandler(const std::vector<const PayTierRow*>& tiers, const Value& reply) {
  // The points and the claimed tiers are stored before showTiers(), because it displays the points
  // and updates the cells right away.
  countPayPoint_ = reply["payPoint"].whole();
  for (auto& tier : reply["records"].list()) getRecords_.insert(tier.text());
  showTiers(tiers);
}

void PayPointTimePanel::claim(const std::string& tier) {
  // The tier is recorded before the reply arrives, and the second callback below takes it out
  // again.
  getRecords_.insert(tier);
  // kept() keeps this panel alive, because the reward must be applied even if the panel has closed.
  NetPayPoint::getIns()->timeChargeReward(tier, on<&PayPointTimePanel::rewardHandler>(this).kept(),
                                          on(this, [this, tier] { getRecords_.erase(tier); }));
}

void PayPointTimePanel::rewardHandler(const Value& reward) {
  RewardCenter::getIns()->getRewardByData(reward, RewardCenter::PANEL);
  // The reward is applied in any case, but the cells are refreshed only if the panel is still
  // open.
  if (showing()) updateInfo();
}
