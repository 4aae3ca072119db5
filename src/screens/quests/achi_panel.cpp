/*
 * Lists achievements in two tabs and lets the player claim those whose goal is reached. rows()
 * chooses the source by the selected tab, and each change of the tab or of the achievements reads
 * it again. A tap on a row's button selects the row, and the list then calls claim(), which passes
 * the achievement to AchiCenter.
 */
#include "screens/quests/achi_panel.h"

#include "game/centers/quests/achi_center.h"
#include "game/centers/session/game.h"
#include "game/model/achi_vo.h"
#include "game/model/game_math.h"
#include "game/model/img_center.h"
#include "game/model/qel_event.h"
#include "runtime/text/text_field.h"
#include "screens/shared/rewards/reward_ui.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/controls/vu_switch.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

static constexpr int OPEN_TAB = 1;

struct AchiSliderItem : VuSliderListItem {
  AchiSliderItem() : VuSliderListItem("ui.AchiSliderItemUI") {}
  Ref<TextField> text_title, text_des;
  Ref<VuLightButton> btn_finish;
  Ref<Node> mc_got;
  Ref<VuImgContainer> container_type;
  Ref<RewardUI> ui_reward;
  FIELDS(VuSliderListItem, text_title, text_des, btn_finish, mc_got, container_type, ui_reward)

  void onSkinComplete() override {
    text_des->wraps(true);  // breaks a long text into several lines; otherwise it would only be drawn smaller
    container_type->setSize(36, 55);
    btn_finish->onClick(on<&AchiSliderItem::sendSelect>(this));
  }

  void onData(const Value& row) override {
    auto achi = row.as<AchiVo>();
    // An achievement is in one of three states: claimed, open with its goal reached, or open and
    // unfinished. Only the second shows the button, and only the first shows the mark for a
    // received reward.
    bool open = !achi->isComplete, met = open && achi->canFinish();
    mc_got->visible = !open;
    btn_finish->visible = met;
    // In trace mode, open achievements that are normally hidden are drawn half transparent to tell
    // them apart.
    alpha = GameMath::ModeTrace && open && achi->hide() ? 0.5 : 1;
    auto state =
        met ? Paster::font(lang("(完成)"), "#d1ff1b") : Paster::font("(" + achi->desOfProcess() + ")", "#da3568");
    text_title->text(achi->name());
    // The state is added only to open achievements, so claimed ones show just their description.
    text_des->htmlText(open ? achi->des() + " " + state : achi->des());
    ui_reward->ondata(*achi->rewardvo());
    container_type->loadNetBitImg(ImgCenter::getAchiTagImg(achi->achiTag()), true, true, 0);
  }
};

struct AchiPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close;
  Ref<VuLightSwitch> switch_tab;
  Ref<VuSliderList> list_achi;
  Ref<Node> mc_empty;
  FIELDS(UIComponent, btn_close, switch_tab, list_achi, mc_empty)
};

void AchiPanel::created() {
  PagePanel::created();
  buffMode = false;
  addFullScreenSkin(ui_ = make<AchiPanelUI>("ui.AchiPanelUI"));
  ui_->list_achi->setList<AchiSliderItem>(10, false, 183);
  ui_->list_achi->setMcEmpty(ui_->mc_empty);
  ui_->list_achi->onSelect(on<&AchiPanel::claim>(this));
  // Also serves the first tab: init() only selects it and leaves filling the list to this
  // listener.
  ui_->switch_tab->addEventListener(UIEvent::CHANGE, on(this, [this] { ui_->list_achi->setDatas(rows()); }));
}

void AchiPanel::init() {
  PagePanel::init();
  ui_->switch_tab->selectFlag(OPEN_TAB);
  whileShown(QELEvent::ACHI_NUM_CHANGE, on(this, [this] { ui_->list_achi->refresh(rows(), true); }));
}

Value AchiPanel::rows() const {
  return listOf(ui_->switch_tab->flag() == OPEN_TAB ? AchiCenter::getIns()->getShowAchis() : Master->achispass);
}

// Works on the row that sendSelect() has just made the current one.
void AchiPanel::claim() { AchiCenter::getIns()->finishAchi(ui_->list_achi->curSelectedItemData().as<AchiVo>()); }
