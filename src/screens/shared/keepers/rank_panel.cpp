/*
 * Shows a leaderboard as a list, with the keeper's own row drawn by the same RankUI. setRank()
 * stores the type and the mode, init() clears the view and requests the board, and onRankLoaded()
 * fills in the rows when it arrives. The rows read the mode from the RankPanel singleton, so
 * setRank() has to come before popIn().
 */
#include "screens/shared/keepers/rank_panel.h"

#include "game/centers/adventure/pve_center.h"
#include "game/centers/adventure/rank_center.h"
#include "game/model/pve_info_vo.h"
#include "game/model/rank_vo.h"
#include "screens/shared/keepers/avatar_card_ui.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/hints/tip_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

class RankUI : public UIComponent {
 public:
  Ref<VuBitTextField> text_rank, text_name, text_point, text_point2;
  Ref<AvatarCardUI> ui_avatarCard;
  Ref<VuImgContainer> container_rankbg, container_scoreImg;
  FIELDS(UIComponent, text_rank, text_name, text_point, text_point2, ui_avatarCard, container_rankbg,
         container_scoreImg)

  void onSkinComplete() override {
    container_rankbg->setSize(88, 88);
    container_scoreImg->setSize(70, 94);
    text_rank->scaleMode = text_name->scaleMode = true;
  }

  // The same row can be filled again with another record, so the parts of both modes are shown or
  // hidden anew in each call.
  void ondata(const RankDataVo& row) {
    showRank(row.rank);
    bool arena = RankPanel::getIns()->itemMode == RankPanel::ARENA;
    auto badge = arena ? PveCenter::getIns()->getRankByScore(row.point) : nullptr;
    container_scoreImg->visible = badge != nullptr;
    if (badge) container_scoreImg->loadNetBitImg(badge->rankImgSrc(), true, true, 0);
    text_point->visible = arena;
    text_point2->visible = !arena;
    (arena ? text_point : text_point2)->text(std::to_string(row.point));
    text_name->text(row.roleName);
    ui_avatarCard->onDataByAvatarType(row.roleAvatar);
  }

 private:
  // Places 1 to 3 have a picture of their own and no text. Other places use picture 0 with the
  // number on it, or "-" for a rank below 1.
  void showRank(int rank) {
    constexpr int FAR_DOWN = 10000;
    bool podium = rank >= 1 && rank <= 3;
    container_rankbg->loadNetBitImg("data/img/common/ranklist_place_" + std::to_string(podium ? rank : 0) + ".png");
    text_rank->visible = !podium;
    // Without this, the tip of an earlier rank of 10000 or more would stay on the row.
    TipCenter::remove(container_rankbg);
    if (rank < FAR_DOWN) return text_rank->text(rank < 1 ? "-" : std::to_string(rank));
    // The division drops the rest: 23456 is shown as 2万+, and the tip gives the exact rank.
    text_rank->htmlText(std::to_string(rank / FAR_DOWN) + Paster::font(lang("万+"), "", 28));
    TipCenter::registTextTip(container_rankbg, std::to_string(rank), 12);
  }
};

struct RankSliderListItem : VuSliderListItem {
  RankSliderListItem() : VuSliderListItem("ui.RankSliderListItemUI") {}
  Ref<RankUI> ui_rank;
  FIELDS(VuSliderListItem, ui_rank)
  void onData(const Value& row) override { ui_rank->ondata(*row.as<RankDataVo>()); }
};

struct RankPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close;
  Ref<VuSliderList> list_rank;
  Ref<RankUI> ui_myRank;
  Ref<VuBitTextField> text_rankName, text_title;
  Ref<Node> switch_rank;  // a switch that some art has; always hidden, because no leaderboard uses it
  FIELDS(UIComponent, btn_close, list_rank, ui_myRank, text_rankName, text_title, rare(switch_rank))
};

void RankPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<RankPanelUI>("ui.RankPanelUI"));
  ui_->list_rank->setList<RankSliderListItem>(6, false, 95);
  ui_->text_title->scaleMode = true;
  if (ui_->switch_rank) ui_->switch_rank->visible = false;
}

void RankPanel::setRank(const std::string& rankType, const std::string& rankTitle, ItemMode mode) {
  curRankType = rankType;
  itemMode = mode;
  ui_->text_title->text(rankTitle);
}

void RankPanel::init() {
  asPopup();
  // The panel is a singleton and still holds the last board. It is cleared before the request, so
  // that old rows don't stand under the new title.
  ui_->ui_myRank->visible = false;
  ui_->list_rank->reset();
  ui_->text_rankName->text(RankType::rankName(curRankType));
  RankCenter::getIns()->getRank(curRankType, on<&RankPanel::onRankLoaded>(this), on<&RankPanel::closeHandler>(this));
}

void RankPanel::onRankLoaded(const Ref<RankVo>& board) {
  // The keeper's row stays hidden if the board has no data for the keeper, or data without a name.
  ui_->ui_myRank->visible = board->myData && !board->myData->roleName.empty();
  if (ui_->ui_myRank->visible) ui_->ui_myRank->ondata(*board->myData);
  ui_->list_rank->setDatas(listOf(board->datas));
}
