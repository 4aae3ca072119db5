/*
 * Fills a bubble with reward cards and a message, places it above a node within the edges of the
 * screen, and opens it. The position is worked out once per call, so the bubble doesn't follow a
 * node that moves.
 */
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
  FIELDS(UIComponent, list_list, text_msg)
};

namespace {
// The width of the bubble, its height above the node, and its distance to the edges of the screen.
constexpr double WIDTH = 434, ABOVE = 139, MARGIN = 12;
constexpr int CARDS = 5, CARD = 70, BETWEEN = 8;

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
  // The width is five cards and the four gaps between them: 5 * 78 - 8 = 382.
  ui_->list_list->autoCenterItems(CARDS * (CARD + BETWEEN) - BETWEEN, CARD, CARDS, CARD, CARD, BETWEEN);
  ui_->text_msg->text(msg);
  Point at = dis.toStage({});
  // On a stage from 0 to 640, x stays between 12 and 194: a node at 600 would give 383 and gets
  // 194. The limits need a stage at least 458 wide.
  ui_->x =
      std::clamp(at.x - WIDTH / 2, StageLocator::stageLeft() + MARGIN, StageLocator::stageRight() - WIDTH - MARGIN);
  // A node at y 100 would put the bubble at -39, so it stops at the top edge.
  ui_->y = std::max(at.y - ABOVE, StageLocator::stageTop());
  popIn();
}

void RewardViewPanel::init() {
  dim();
  closeOnTapOutside();
}
