#include "screens/arena/pve_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/effect_center.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/session/game.h"
#include "game/model/city_vo.h"
#include "game/model/pve_info_vo.h"
#include "game/tables/table.h"
#include "screens/arena/pve_start_panel.h"
#include "screens/city/xiehui_panel.h"
#include "screens/shared/keepers/rank_panel.h"
#include "screens/shared/rewards/reward_view_panel.h"
#include "screens/shop/exchange_panel.h"
#include "screens/team/team_panel.h"
#include "story/story_panel.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct PvePanelCenterUI : UIComponent {
  Ref<VuBitTextField> text_areaName, text_areaXiandinDes, text_areaStar, text_rankName, text_point, text_next, text_num;
  // mc_next has two frames: the background of text_next, and a picture that replaces both at the highest rank.
  Ref<Clip> mc_areaIcon, mc_rank, mc_next;
  Ref<VuLightButton> btn_start, btn_team, btn_exchange, btn_help;
  FIELDS(UIComponent, text_areaName, text_areaXiandinDes, text_areaStar, text_rankName, text_point, text_next, text_num,
         mc_areaIcon, mc_rank, mc_next, btn_start, btn_team, btn_exchange, btn_help)
};

struct PvePanelBottomUI : UIComponent {
  Ref<VuLightButton> btn_close, btn_rank, btn_weekReward;
  Ref<VuImgContainer> container_preWeekRank;
  FIELDS(UIComponent, btn_close, btn_rank, btn_weekReward, container_preWeekRank)
};

struct PVEPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<PvePanelCenterUI> ui_center;
  Ref<PvePanelBottomUI> ui_bottom;
  FIELDS(UIComponent, ui_center, ui_bottom)
};

static constexpr int SCORE_STEP_DELAY = 300;  // ms between the steps in which a new score is shown

static Ref<PveRankVo> lastWeeksRank() {
  return PveCenter::getIns()->getRankByScore(Master->pveInfo->getTopArea()->preWeekScore);
}

void PVEPanel::created() {
  VenuePanel::created();
  ui_ = make<PVEPanelUI>("ui.PvePanelUI");
  auto& ring = *ui_->ui_center;
  auto& bar = *ui_->ui_bottom;
  addScenery(ui_, ui_->ui_bottom, bar.btn_close);
  bar.btn_close->sound_click = closeSound;
  ring.text_areaXiandinDes->scaleMode = ring.text_next->scaleMode = true;
  ring.btn_start->onClick(on<&PVEPanel::startHandler>(this));
  ring.btn_team->onClick(on<&PVEPanel::teamHandler>(this));
  ring.btn_exchange->onClick(on<&PVEPanel::exchangeHandler>(this));
  ring.btn_help->onClick(on<&PVEPanel::helpHandler>(this));
  ring.mc_rank->addEventListener(MobiEvent::CLICK(), on<&PVEPanel::medalHandler>(this));
  VuLightButton::btnTouchLight().setDisplay(ring.mc_rank);
  bar.btn_rank->onClick(on<&PVEPanel::rankHandler>(this)).visible = Table::setting.isOpenPve;
  bar.btn_weekReward->onClick(on<&PVEPanel::weekRewardHandler>(this));
  bar.container_preWeekRank->setSize(40, 62);
  bar.container_preWeekRank->tappable(false);
  bar.btn_weekReward->visible = bar.container_preWeekRank->visible = false;
}

void PVEPanel::init() {
  background("data/img/bg/bg_jjc.jpg");
  if (!enter(MenuLayout::PVE, place("_pve"))) return;
  if (!PveCenter::getIns()->isStale()) return update();
  // While the request runs, the old data of this town stays visible. Data of another town is hidden.
  if (curArea_ != PveCenter::getIns()->getPveAreaInfoByCity(city()->cid)) curArea_ = nullptr;
  ui_->ui_center->visible = curArea_ != nullptr;
  PveCenter::getIns()->getPveInfo(on<&PVEPanel::update>(this), on<&PVEPanel::goBack>(this));
}

void PVEPanel::goBack() { goTo(XiehuiPanel::getIns()); }

// Called every second. Requests new data when a new day has made the old data outdated. Does nothing during a match,
// because the result of the match still belongs to the old data. If the server refuses the request, it isn't repeated.
void PVEPanel::checkDay() {
  if (!PveCenter::getIns()->isStale() || PopCenter::getIns()->topPanel().get() != this) return;
  scope().stop(on<&PVEPanel::checkDay>(this));
  PveCenter::getIns()->getPveInfo(on<&PVEPanel::update>(this));
}

// ---- display ---------------------------------------------------------------------------------------------------

void PVEPanel::update() {
  auto center = PveCenter::getIns();
  center->cur_area = curArea_ = center->getPveAreaInfoByCity(city()->cid);
  if (!curArea_) return goBack();
  scope().eachSecond(on<&PVEPanel::checkDay>(this));
  auto& ring = *ui_->ui_center;
  auto& record = *Master->pveInfo;
  ring.visible = true;
  ring.text_num->text(lang("剩余:") + fraction(record.pveLeftNum(), record.pveMaxNum()));
  ring.text_areaName->text(curArea_->areaName());
  ring.text_areaXiandinDes->text(curArea_->areaXiandinDes());
  ring.text_areaStar->text(curArea_->areaStar());
  ring.mc_areaIcon->gotoAndStop(curArea_->iconImg());
  ring.mc_rank->gotoAndStop(curArea_->getRankVo()->img());
  updateWeekReward();
  if (std::exchange(curArea_->hasUpdate, false))
    return scope().after(SCORE_STEP_DELAY, on<&PVEPanel::scoreRises>(this));
  showScore();
  showRank();
}

void PVEPanel::showScore() { ui_->ui_center->text_point->text(std::to_string(curArea_->score)); }

void PVEPanel::showRank(const char* beforeScore) {
  auto& ring = *ui_->ui_center;
  auto rank = curArea_->getRankVo();
  ring.text_rankName->text(rank->name());
  ring.text_next->visible = rank->hasNextRank();
  ring.mc_next->gotoAndStop(rank->hasNextRank() ? 1 : 2);
  if (rank->hasNextRank())
    ring.text_next->htmlText(Paster::font("NEXT ", "", 14) + rank->nextName() + beforeScore +
                             Paster::font(rank->nextScore(), "#ffff33"));
}

void PVEPanel::scoreRises() {
  showScore();
  make<FlashEffect>(500)->startEffect(ui_->ui_center->text_point);
  if (curArea_->getRankVo()->name() != ui_->ui_center->text_rankName->text())
    scope().after(SCORE_STEP_DELAY, on<&PVEPanel::rankChanges>(this));
}

void PVEPanel::rankChanges() {
  showRank("：");
  auto& medal = ui_->ui_center->mc_rank;
  make<FlashEffect>(1000)->startEffect(medal);
  Point middle = medal->toStage({55, 96});
  EffectCenter::open_effect(middle.x, middle.y);
  Alert::showMsg(curArea_->areaName() + lang(" 已达到 ") + curArea_->getRankVo()->name());
}

void PVEPanel::updateWeekReward() {
  auto& bar = *ui_->ui_bottom;
  bar.btn_weekReward->visible = bar.container_preWeekRank->visible = Master->pveInfo->canGetReward();
  if (bar.btn_weekReward->visible) bar.container_preWeekRank->loadNetBitImg(lastWeeksRank()->rankImgSrc());
}

// ---- taps ------------------------------------------------------------------------------------------------------

void PVEPanel::startHandler() {
  auto teams = TeamCenter::getIns();
  if (PveCenter::getIns()->isStale())
    return PveCenter::getIns()->getPveInfo(on(this, [this] { update(), startHandler(); }));
  if (Master->pveInfo->pveLeftNum() <= 0) return Alert::showMsg(lang("今天的挑战次数已经用完了。"));
  if (teams->checkTeamLegal(curArea_->pveAreaType, true)) return teamHandler();
  if (teams->checkTeamVail(curArea_->pveAreaType, true)) return make<PveStartPanel>()->popInWith(refTo(this));
  if (teams->checkTeamVailType == 0) teamHandler();
}

void PVEPanel::teamHandler() {
  TeamPanel::getIns()->modeOtherTeam(curArea_->pveAreaType, curArea_->areaName());
  goTo(TeamPanel::getIns());
}

void PVEPanel::exchangeHandler() { ExchangePanel::getIns()->popInExchange("pve"); }

void PVEPanel::rankHandler() {
  if (!curArea_) return;
  RankPanel::getIns()->setRank("rank_" + curArea_->pveAreaType, lang("驯养师挑战赛 ") + curArea_->areaName(),
                               RankPanel::ARENA);
  RankPanel::getIns()->popIn();
}

void PVEPanel::helpHandler() { StoryPanel::getIns()->start("sys_help_pve"); }

void PVEPanel::medalHandler() {
  auto reward = make<RewardVo>(curArea_->intoTable()["weekReward"][curArea_->getRankVo()->img()]);
  RewardViewPanel::getIns()->showRewardOn(*ui_->ui_center->mc_rank, reward->getRewardShowArray(), lang("段位周奖励"));
}

void PVEPanel::weekRewardHandler() {
  Alert::yes(lang("赛区周奖励"),
             lang("上周最高段位：") + Master->pveInfo->getTopArea()->areaName() + "—" + lastWeeksRank()->name(),
             on<&PVEPanel::claimWeekReward>(this));
}

void PVEPanel::claimWeekReward() {
  PveCenter::getIns()->weekReward(Master->pveInfo->getTopArea()->pveAreaType, on<&PVEPanel::updateWeekReward>(this));
}
