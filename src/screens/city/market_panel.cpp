/*
 * Dresses the market for the current town and leads on to the egg machine or the alchemist. init()
 * picks the town's frames, sets which signs are visible and, if enter() succeeds, calls guide(),
 * which chooses at most one hint by priority. A purchase goes through buyHandler(), whose first
 * call after init() takes the way through a talk.
 */
#include "screens/city/market_panel.h"

#include "game/centers/goods/alchemy_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/city_vo.h"
#include "game/model/game_math.h"
#include "game/model/game_sound.h"
#include "game/model/history_vo.h"
#include "game/model/task_vo.h"
#include "runtime/display/clip.h"
#include "screens/shared/places/task_start_panel.h"
#include "screens/shared/tutorial/new_function_guide_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/workshop/equip_maker_panel.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/texts/lang.h"

struct MarketBottomUI : UIComponent {
  Ref<VuLightButton> btn_buy, btn_alchemy, btn_city;
  Ref<VuLoopMC> mc_tipAlch;
  FIELDS(UIComponent, btn_buy, btn_alchemy, btn_city, mc_tipAlch)
};

struct MarketPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Clip> mc_town, mc_host;  // with one frame for each town's ground and goods
  Ref<MarketBottomUI> ui_bottom;
  FIELDS(UIComponent, mc_town, mc_host, ui_bottom)
};

void MarketPanel::created() {
  VenuePanel::created();
  ui_ = make<MarketPanelUI>("ui.MarketPanelUI");
  auto& bottom = *ui_->ui_bottom;
  addScenery(ui_, ui_->ui_bottom, bottom.btn_city);
  keepToBottom(ui_->mc_host);
  bottom.btn_buy->onClick(on<&MarketPanel::buyHandler>(this));
  bottom.btn_alchemy->onClick(on<&MarketPanel::alchemyHandler>(this));
}

void MarketPanel::init() {
  // Set again on each init(), because the panel is a single instance that keeps its fields between
  // visits.
  firstBuy_ = true;
  background("data/img/bg/bg_2.jpg");
  title(city()->name() + lang("市场"), city()->marketDes());
  ui_->mc_town->gotoAndStop(city()->cid);
  ui_->mc_host->gotoAndStop(city()->cid);
  // Trace mode shows the button even if the keeper's history hasn't opened alchemy yet.
  ui_->ui_bottom->btn_alchemy->visible = GameMath::ModeTrace || Master->history->openAlchemy();
  ui_->ui_bottom->mc_tipAlch->visible = AlchemyCenter::getIns()->hasFinish();
  if (enter(MenuLayout::MARKET, place("_market"))) guide();
}

void MarketPanel::guide() {
  auto guides = GuideCenter::getIns();
  // May be null, so the branches below test it before they read its step. At step 0 the talk
  // starts, but only in the lesson's own town; at step 1 the buy button is pointed out until
  // BUY_EGG3 is on record.
  auto lesson = TaskCenter::getIns()->getProcessTask(GQuest::BUY_AND_SELL);
  // After a talk, the market opens again. If the player has declined the talk's offer, or the server has refused it,
  // the same talk mustn't start again, or the player could never leave.
  bool justTalked = openPanel() == TaskStartPanel::getIns();
  // showOnce() gets guide() as its callback, so the choice of a hint is made again afterwards. The
  // return keeps a second hint from appearing on top of the introduction.
  if (Master->history->openAlchemy() &&
      NewFunctionGuidePanel::showOnce(GSub::OPEN_ALCHEMY, "alchemy", on<&MarketPanel::guide>(this)))
    return;
  // The introduction's record is tested first, so that the pointer's single showing isn't used up
  // before it. Once the pointer has been given, firstTime() is false and the lesson gets its turn.
  if (guides->checkFin(GSub::OPEN_ALCHEMY) && guides->firstTime(GSub::GUIDE_ALCHEMY2))
    Tutorial::point(*this, ui_->ui_bottom->btn_alchemy, "ui.guideicon_alchemy", true);
  else if (lesson && lesson->step == 0 && !justTalked && lesson->taskCity() == city()->cid)
    TaskStartPanel::getIns()->start(lesson, refTo(this));
  else if (lesson && lesson->step == 1 && !guides->checkFin(GSub::BUY_EGG3))
    Tutorial::point(*this, ui_->ui_bottom->btn_buy);
}

void MarketPanel::buyHandler() {
  GameSound::playSysVoice(city()->marketOpenSnd(), true, true);
  auto machine = city()->marketMachine();
  // std::exchange() returns the old flag and clears it in one step: the first tap reads true and
  // opens the talk, the second reads false and goes straight to the machine.
  std::exchange(firstBuy_, false) ? purchaseTalk(city()->marketBuyStory(), machine) : showGacha(machine);
}

void MarketPanel::alchemyHandler() {
  GameSound::playSysVoice("alchemyOpen", true, true);
  goTo(EquipMakerPanel::getIns());
}
