#include "screens/shared/rewards/reward_view_panel.h"

#include <algorithm>

#include "framework/display/stage_locator.h"
#include "runtime/text/text_field.h"
#include "screens/shared/things/item_card_ui.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/vu_data_list.h"

struct RewardViewPanelUI : UIComponent {
  RewardViewPanelUI() : UIComponent("ui.RewardViewPanelUI") {}
  Ref<VuDataList> list_list;
  Ref<TextField> text_msg;
  Ref<Node> mc_tail;
  FIELDS(UIComponent, list_list, text_msg, mc_tail)
};

namespace {
constexpr Point TAIL{217, 139};  // its tip, in the middle of the lower edge
constexpr double CARD_SPACE = 78, CARD_GAP = 8, MARGIN = 22;
constexpr double BELOW_MESSAGE = 40, ALONE = 27;  // where the cards begin

struct RewardViewListItem : VuListItem {
  Ref<ItemCardUI> ui_card;
  FIELDS(VuListItem, ui_card)
  void onData(const Value& record) override { ui_card->onAutoData(record); }
};
}  // namespace

void RewardViewPanel::created() {
  TRELPopPanel::created();
  addChild(ui_ = make<RewardViewPanelUI>());
  ui_->list_list->itemClass<RewardViewListItem>();
}

void RewardViewPanel::showRewardOn(const Node& dis, const RewardList& rewards, const std::string& msg) {
  ui_->list_list->setDatas(listOf(rewards));
  ui_->text_msg->text(msg);
  Point at = dis.toStage({});
  ui_->x = std::clamp(at.x - TAIL.x, StageLocator::stageLeft(), StageLocator::stageRight() - 2 * TAIL.x);
  ui_->y = std::max(at.y - TAIL.y, StageLocator::stageTop());
  ui_->mc_tail->x = at.x - ui_->x;  // it points there also when the bubble had to make way
  double cards = CARD_SPACE * std::min(ui_->list_list->totalItems(), ui_->list_list->pageSize());
  double middle = msg.empty() ? ui_->mc_tail->x : TAIL.x;  // the cards stand over the tail, or under the message
  ui_->list_list->x = std::max(MARGIN, std::min(middle - cards / 2, 2 * TAIL.x - MARGIN - cards)) + CARD_GAP / 2;
  ui_->list_list->y = msg.empty() ? ALONE : BELOW_MESSAGE;
  popIn();
}

void RewardViewPanel::init() {
  dim();
  closeBeside();
}
