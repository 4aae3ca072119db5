/*
 * Lists the rewards of monColAchi and lets the player claim those whose species count has been
 * reached. The number from collected() feeds the heading, the state of the buttons and the
 * analytics. A tap on a button selects its row, the list passes that on to claim(), and the reply
 * refreshes the rows, which then ask AchiCenter for their state again.
 */
#include "game/bridge/analytics.h"
#include "game/centers/farm/lib_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/game.h"
#include "game/model/achi_vo.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "runtime/text/text_field.h"
#include "screens/shared/things/thing_cells.h"
#include "screens/shared/when_closed.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct MonColPanelUI : UIComponent {
  MonColPanelUI() : UIComponent("ui.MonColPanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<VuSliderList> list_list;
  Ref<TextField> text_col;
  FIELDS(UIComponent, btn_close, list_list, text_col)
};

namespace {
int collected() { return int(LibCenter::getIns()->getUnlockLibs().size()); }
// The rows and claim() both build the record from the id under "achi", so the reward shown and the
// reward claimed stay the same.
Ref<AchiVo> achiOf(const Value& row) { return make<AchiVo>(row["achi"].whole()); }

struct MonColSliderItem : VuSliderListItem {
  static constexpr int PAGE = 5;
  static constexpr double HEIGHT = 165;
  MonColSliderItem() : VuSliderListItem("ui.PayPointSliderListItemUI") {}
  Ref<TextField> text_name;
  Ref<VuLightButton> btn_getReward;
  Ref<VuDataList> list_reward;
  Ref<Node> mc_get;
  FIELDS(VuSliderListItem, text_name, btn_getReward, list_reward, mc_get)

  void onSkinComplete() override {
    list_reward->itemClass<RewardShowListSmallItem>();
    btn_getReward->onClick(on<&MonColSliderItem::sendSelect>(this));
  }

  // Each row is in one of three states. With 50 species needed, a count of 42 shows the button but
  // makes it unusable, and a count of 50 makes it usable. Once the achievement is finished, mc_get
  // takes the button's place, whatever the count is.
  void onData(const Value& row) override {
    auto achi = achiOf(row);
    int needed = achi->achiPara()["num"].whole();
    text_name->htmlText(Paster::font(lang("解锁图鉴："), "#ffffff", 24) + std::to_string(needed));
    list_reward->setDatas(listOf(achi->rewardvo()->getRewardShowArray()));
    mc_get->visible = AchiCenter::getIns()->checkAchiFinished(achi->id);
    btn_getReward->visible = !mc_get->visible;
    btn_getReward->usable(collected() >= needed);
  }
};
}  // namespace

// Shows the rewards for the number of species in the library. Each reward belongs to an achievement. ActiCenter opens
// this panel through the hook showMonCol.
class MonColPanel : public TRELPopPanel {
  void created() override {
    TRELPopPanel::created();
    buffMode = false;
    addSkin(ui_ = make<MonColPanelUI>());
    ui_->list_list->setList<MonColSliderItem>(MonColSliderItem::PAGE, false, MonColSliderItem::HEIGHT);
    ui_->list_list->onSelect(on<&MonColPanel::claim>(this));
  }

  void init() override {
    closeOnBack();
    ui_->text_col->text(lang("已收集：") + std::to_string(collected()));
    ui_->list_list->setDatas(Table::activity_info.monColAchi);
  }

  // The claimed row is the one that the button has just selected. The refresh waits for the reply,
  // because onData() reads the finished state from AchiCenter.
  void claim() {
    AchiCenter::getIns()->finishAchi(achiOf(ui_->list_list->curSelectedItemData()),
                                     on(this, [this] { ui_->list_list->refresh(); }));
    Analytics::trace("activity", {{"hero_num", collected()}, {"level", std::to_string(Master->level)}});
    Analytics::telmark(std::to_string(collected()) + "_mon_unlocked");
  }

  Ref<MonColPanelUI> ui_;
};

// The variable exists only so that its initialiser registers the hook when the program loads. The
// panel itself is created at each call, and `done` is handed on to whenClosed().
static const bool showMonColHooked = showMonCol.shownBy([](const Callback<>& done) {
  auto panel = make<MonColPanel>();
  panel->popIn();
  whenClosed(*panel, done);
});
