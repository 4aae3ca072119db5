#include "screens/arena/pve_start_panel.h"

#include "framework/drivers/scope.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/adventure/pve_center.h"
#include "game/model/battle/battle_data.h"
#include "game/model/pve_chara_data_vo.h"
#include "game/model/pve_info_vo.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/shared/keepers/avatar_card_ui.h"

struct PveStartPanelCardUI : UIComponent {
  Ref<AvatarCardUI> ui_avatar;
  Ref<TextField> text_level, text_score, text_name;
  FIELDS(UIComponent, ui_avatar, text_level, text_score, text_name)

  void onPveCharData(const PveCharaDataVo& keeper) {
    ui_avatar->onDataByAvatarType(keeper.masterInfo->avatar);
    text_level->text("LV:" + std::to_string(keeper.masterInfo->level));
    text_score->text(std::to_string(keeper.pveBattleData->score));
    text_name->text(keeper.masterInfo->roleName);
  }
};

struct PveStartPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Node> mc_loading, mc_pk1, mc_pk2;
  Ref<PveStartPanelCardUI> ui_me, ui_enemy;
  FIELDS(UIComponent, mc_loading, mc_pk1, mc_pk2, ui_me, ui_enemy)

  void seeking(bool on) {
    mc_loading->visible = on;
    mc_pk1->visible = mc_pk2->visible = ui_me->visible = ui_enemy->visible = !on;
  }
};

namespace {
// Reports the result of the match to the server. This is a separate object, because the panel no longer exists when the
// battle ends.
struct MatchReport : KeeperCenter {
  void send(const BattleData& data, const BattleFlow::Accepted& accepted, const Callback<>& refused) {
    PveCenter::getIns()->finishPve(
        data.getObj(), on(this, [accepted](const Ref<RewardResultVo>& reward) { accepted(reward, {}); }), refused);
  }
};
}  // namespace

void PveStartPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addChild(ui_ = make<PveStartPanelUI>("ui.PveStartPanelUI"));
}

void PveStartPanel::init() {
  dim(0.7);
  ui_->seeking(true);
  scope().after(300, on<&PveStartPanel::findOpponent>(this));
}

void PveStartPanel::findOpponent() {
  auto center = PveCenter::getIns();
  center->startPve(center->cur_area->pveAreaType, on<&PveStartPanel::faceOff>(this),
                   on<&PveStartPanel::closeHandler>(this));
}

void PveStartPanel::faceOff() {
  ui_->seeking(false);
  ui_->ui_me->onPveCharData(*PveCenter::getIns()->pve_me);
  ui_->ui_enemy->onPveCharData(*PveCenter::getIns()->pve_enemy);
  auto enter = [](const Ref<Node>& node, double from, double seconds, double alpha) {
    tween(node, seconds, {To::x(node->x + from), To::alpha(alpha), To::tint(0xFFFFFF, 1)}, {.from = true});
  };
  enter(ui_->mc_pk1, -50, 1, 1);
  enter(ui_->mc_pk2, 50, 1, 1);
  enter(ui_->ui_me, -20, 0.5, 0);
  enter(ui_->ui_enemy, 20, 0.5, 0);
  scope().after(2000, on<&PveStartPanel::fight>(this));
}

void PveStartPanel::fight() {
  BattleFlow::Report report = on<&MatchReport::send>(Singleton::getInstanceOrCreate<MatchReport>().get());
  BattleFlow::go(
      {.start = on<&PveStartPanel::startBattle>(this).kept(), .from = openPanel(), .won = report, .lost = report});
}

void PveStartPanel::startBattle(const BattleFlow::Over& over) {
  showOut();
  auto center = PveCenter::getIns();
  BattleCenter::getIns()->startPveBattle(*center->cur_area, *center->pve_enemy, over);
}
