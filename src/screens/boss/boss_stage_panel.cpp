#include "screens/boss/boss_stage_panel.h"

#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/time_center.h"
#include "game/model/boss_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"
#include "runtime/text/text_field.h"
#include "screens/boss/boss_battle_start_panel.h"
#include "screens/boss/boss_stage_panel_ui.h"
#include "screens/shared/keepers/rank_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/things/item_card_ui.h"
#include "screens/stages/wild_panel.h"
#include "story/story_panel.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/texts/lang.h"

namespace {
constexpr int LAST_SECONDS = 15;  // no attempt can begin in the last seconds before the boss leaves
// The longest random delay before a hit is shown, in ms: for the keeper's own hit, and for hits of other keepers.
constexpr int OWN_HIT_DELAY = 100, HIT_DELAY = 800;
constexpr double LEAST_HIT = 0.66;    // the smallest average damage of a displayed hit, as a share of maxDamage()
constexpr int DUST_TIME = 1000;       // ms
constexpr int BOSS_FLASH_TIME = 900;  // ms
constexpr uint32_t RED = 0xFF0000;
}  // namespace

void BossStagePanel::created() {
  VenuePanel::created();
  hpUpdateCd_.otime = Table::game_setting.bossHpInternal;
  hitCd_.otime = std::max(1, Table::game_setting.bossHitInternal);
  ui_ = make<BossStagePanelUI>("ui.BossStagePanelUI");
  auto& bar = *ui_->ui_bottom2;
  addScenery(ui_, ui_->ui_bottom2, bar.btn_close);
  keepToBottom(ui_->ui_bottom);
  addChild(ui_->ui_top);
  bar.btn_close->sound_click = closeSound;
  bar.btn_zhanzheng->x -= StageLocator::stageLeft();
  bar.btn_zhanzheng->onClick(on<&BossStagePanel::zhanzhengHandler>(this));
  ui_->ui_bottom->btn_start->onClick(on<&BossStagePanel::startHandler>(this));
  ui_->ui_center->btn_reward->onClick(on<&BossStagePanel::getReward>(this));
  ui_->ui_top->btn_help->onClick(on<&BossStagePanel::helpHandler>(this));
  ui_->ui_top->btn_reward->onClick(on<&BossStagePanel::rewardHandler>(this));
  ui_->ui_top->btn_rank->onClick(on<&BossStagePanel::rankHandler>(this));
}

void BossStagePanel::init() {
  hpUpdateCd_.activity();
  ui_->ui_center->clearHits();
  int& userHit = BossCenter::getIns()->userHit;
  bool lastBlow = std::exchange(BossCenter::getIns()->lastBlow, false);
  bool there = findBoss();
  if (!there || curVo->isOver()) userHit = 0;
  if (!there) return runAndClose();
  curVo->showHp = curVo->currentHp + userHit;
  ui_->ui_top->moveTo(StageLocator::stageLeft(), MainMenu::top());
  update();
  if (!enter(MenuLayout::STAGE_SP, "boss_" + curVo->bossId, {ui_->ui_bottom})) return;
  whileShown(QELEvent::BOSS_LIST_UPDATE, on<&BossStagePanel::listChanged>(this));
  startTick();
  secondUpdate();
  if (lastBlow && curVo->showHp >= 0) raiseDust();
}

// Every list from the server contains new records, so curVo has to be replaced.
bool BossStagePanel::findBoss() {
  auto listed = BossCenter::getIns()->getBossByBossId(curVo->bossId);
  if (listed) curVo = listed;
  return listed && listed->isShow();
}

void BossStagePanel::listChanged() {
  if (findBoss()) update();
}

void BossStagePanel::update() {
  background(curVo->position()["mapImg"].text());
  ui_->ui_top->update(*curVo);
  ui_->ui_center->update(*curVo);
  ui_->ui_bottom->update(*curVo);
  ui_->ui_bottom->visible = !curVo->isOver();
}

void BossStagePanel::runAndClose() {
  if (closed_) return;
  Alert::showMsg(curVo->closeMsg());
  goBack();
}

void BossStagePanel::goBack() { goTo(WildPanel::getIns()); }

// ---- time and hits ---------------------------------------------------------------------------------------------

void BossStagePanel::startTick() { scope().eachSecond(on<&BossStagePanel::secondUpdate>(this)); }

void BossStagePanel::secondUpdate() {
  if (!findBoss()) {
    // Leaves only if no panel lies over this one. Otherwise the map would cover what the player is reading.
    if (PopCenter::getIns()->topPanel().get() == this) runAndClose();
    return;
  }
  ui_->ui_bottom->secondUpdate(*curVo);
  ui_->ui_top->secondUpdate(*curVo);
  if (curVo->isOver() && !std::exchange(curVo->gotoReward, true)) update();
  auto center = BossCenter::getIns();
  if (hitCd_.cooldown() && curVo->showHp > curVo->currentHp) {
    hitCd_.activity();
    int delay = Random::integer(0, center->userHit > 0 ? OWN_HIT_DELAY : HIT_DELAY);
    scope().after(delay, on<&BossStagePanel::showHit>(this));
  }
  if (!hpUpdateCd_.cooldown() || (!curVo->isOver() && !hpRequest_.shouldSend())) return;
  hpUpdateCd_.activity();
  if (curVo->isOver()) return update();
  center->updateBossHp(curVo->bossId, on<&BossStagePanel::hpCame>(this));
}

void BossStagePanel::hpCame() {
  hpRequest_.resetInterval();
  ui_->ui_center->update(*curVo, true);
}

void BossStagePanel::showHit() {
  double gap = std::floor(curVo->showHp - curVo->currentHp);
  if (gap <= 0) return;
  int own = std::exchange(BossCenter::getIns()->userHit, 0);
  double blowsLeft = double(hpUpdateCd_.leftTime()) / hitCd_.otime;  // number of hits until the next request
  double base = std::floor(std::max(blowsLeft > 0 ? gap / blowsLeft : 0, curVo->maxDamage() * LEAST_HIT));
  double factor = Random::number(0.5, 1.5);
  int amount = own > 0 ? own : clampedInt(std::min(base * factor, gap));
  ui_->ui_center->hitNumJump(*curVo, amount, own > 0 || factor > 1, own > 0);
  bool awake = curVo->showHp >= 0;
  curVo->showHp -= amount;
  ui_->ui_center->update(*curVo, true);
  if (awake && curVo->showHp < 0 && !ui_->ui_center->inDust()) ui_->ui_center->fallAsleep(false);
}

// Hides the boss in dust after the keeper has defeated it. Otherwise the boss would fall asleep while the battle's
// black cover still hides the scene from the player.
void BossStagePanel::raiseDust() {
  ui_->ui_center->hideInDust();
  scope().after(DUST_TIME, on<&BossStagePanel::settleDust>(this));
}

void BossStagePanel::settleDust() {
  if (PopCenter::getIns()->topPanel().get() == this)
    ui_->ui_center->fallAsleep(true);
  else
    scope().after(DUST_TIME, on<&BossStagePanel::settleDust>(this));
}

// ---- buttons ---------------------------------------------------------------------------------------------------

void BossStagePanel::startHandler() {
  // Ignores a hasty tap, which would skip the scene in which the boss falls asleep.
  if (ui_->ui_center->inDust()) return;
  if (curVo->currentHp > 0) return realStart();
  curVo->showHp = curVo->currentHp;
  update();
  Alert::yes(curVo->finishTitle(), curVo->finishContent(), on<&BossStagePanel::realStart>(this));
}

void BossStagePanel::realStart() {
  auto& costs = *ui_->ui_bottom;
  if (curVo->endTime - TimeCenter::timestamp() < LAST_SECONDS) {
    Alert::showMsg(lang("地区威胁即将被消除。"));
  } else if (curVo->costTi() > Master->ti) {
    Alert::showMsg(lang("体力不足！"));
    make<FlashEffect>(BOSS_FLASH_TIME, RED)->startEffect(costs.text_ti);
  } else if (!BagCenter::getIns()->checkCost(*curVo->battleCost())) {
    Alert::showMsg(lang("必要道具不足！"));
    make<FlashEffect>(BOSS_FLASH_TIME, RED, 0.5)->startEffect(costs.card_needItem);
  } else if (TeamCenter::getIns()->checkTeamVail(Master->curBattleTeam, true)) {
    BossBattleStartPanel::getIns()->startBattle(curVo, refTo(this));
  }
}

// Stops the updates during the request. When the reward has been taken, the boss is gone from the list, and an update
// would close this screen while the reward is being shown.
void BossStagePanel::getReward() {
  scope().stop(on<&BossStagePanel::secondUpdate>(this));
  BossCenter::getIns()->getBossReward(curVo->bossId, on<&BossStagePanel::runAndClose>(this),
                                      on<&BossStagePanel::startTick>(this));
}

void BossStagePanel::helpHandler() { StoryPanel::getIns()->start(curVo->helpScript()); }
void BossStagePanel::rewardHandler() { showEventClickImg(curVo->rewardImg()); }
void BossStagePanel::rankHandler() {
  RankPanel::getIns()->setRank(curVo->rankId(), lang("地区威胁"));
  RankPanel::getIns()->popIn();
}
