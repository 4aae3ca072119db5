/*
 * Runs the alchemy workshop: choosing a stove, filling its places, starting, speeding up,
 * collecting, and buying another stove. Requests go to AlchemyCenter, and most replies lead to
 * update(), which repaints everything from the selected stove. shown_ keeps the state painted
 * last, and secondPassed() compares it with the stove's real state to notice the end of the
 * alchemy. Materials being placed exist only in ui_left and in the usingNum counts of the bag,
 * until start() sends them.
 */
#include "screens/workshop/equip_maker_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "game/bridge/analytics.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/city_vo.h"
#include "game/model/cp.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/game_math.h"
#include "game/model/game_sound.h"
#include "game/model/guide_ids.h"
#include "game/rules/places.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"
#include "screens/city/market_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/things/item_select_panel.h"
#include "screens/shared/things/use_item_panel.h"
#include "screens/shared/when_closed.h"
#include "screens/workshop/equip_maker_complete_panel.h"
#include "screens/workshop/equip_maker_panel_ui.h"
#include "ui/controls/vu_data_list.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr int MOST_TICKETS = 100;  // the largest number in one request
}  // namespace

void EquipMakerPanel::created() {
  VenuePanel::created();
  ui_ = make<EquipMakerPanelUI>();
  addScenery(ui_, ui_->ui_controller, ui_->btn_close);
  ui_->btn_close->sound_click = closeSound;
  keepToBottom(ui_);
  keepToBottom(ui_->btn_close);
  // Remembers the drawn positions before init() moves the nodes. init() calculates from these
  // values at each showing, so the shifts don't add up.
  slateY_ = ui_->ui_tips->y;
  shelfY_ = ui_->ui_left->y;
  ui_->ui_left->x += StageLocator::stageLeft();
  ui_->mc_npc->x = StageLocator::stageRight();
  ui_->mc_npc->takesTaps = false;

  auto& places = ui_->ui_left->places;
  // Each listener carries the index of its place, which comes back in putMaterial() after the
  // picker.
  for (size_t i = 0; i < places.size(); ++i)
    places[i]->addEventListener(MobiEvent::CLICK(), on<&EquipMakerPanel::pickMaterial>(this, i));
  ui_->ui_stackList->list_stack->onSelect(on<&EquipMakerPanel::chooseStack>(this));
  ui_->ui_stackList->btn_add->onClick(on<&EquipMakerPanel::askForStack>(this));
  ui_->ui_controller->btn_start->onClick(on<&EquipMakerPanel::start>(this));
  ui_->ui_controller->btn_speed->onClick(on<&EquipMakerPanel::chooseSpeedUp>(this));
  ui_->mc_mov->addEventListener(MobiEvent::CLICK(), on<&EquipMakerPanel::collect>(this));
  ui_->mc_mov->addEventListener("hit",
                                on(this, [] { SoundCenter::getIns()->play(GameSound::soundName("effect_alchemy")); }));
}

void EquipMakerPanel::init() {
  auto& stacks = Master->alchemyStacks;
  // The stove kept from the last showing may no longer be in the list. Then the first one is
  // taken, or null if the player has none.
  if (!holds(stacks, curSelectStack_)) curSelectStack_ = stacks.empty() ? nullptr : stacks.front();
  // A finished stove takes precedence over the kept one. If several are finished, the last wins:
  // with the first and third finished, the third is shown.
  for (auto& stack : stacks)
    if (stateOf(*stack) == FINISHED) curSelectStack_ = stack;
  title(city()->name() + lang("炼金工坊"), city()->alchemyDes());
  ui_->mc_npc->gotoAndStop(city()->cid);
  if (!enter(MenuLayout::ALCHEMY, place("_alchemy"), {ui_->btn_close})) return;
  // If the bar's edge is 40 below the panel's top, both nodes move down by 40. If it is 40 above,
  // the tips move up by 40, but the shelf stays at shelfY_.
  double bar = MainMenu::top() - ui_->y;
  ui_->ui_tips->y = slateY_ + bar;                 // hangs from the top bar
  ui_->ui_left->y = shelfY_ + std::max(bar, 0.0);  // stays below the signboard, which moves with the top bar
  slideIn();
  whenClosed(*this, on<&EquipMakerPanel::returnMaterials>(this));
  scope().eachSecond(on<&EquipMakerPanel::secondPassed>(this));
  // Also does the first painting, through update().
  clearPlaces();
}

void EquipMakerPanel::slideIn() {
  constexpr double SECONDS = 0.8, WAY = 30;
  // Completes slides that are still running, so that their nodes stand at their final places. A
  // node caught halfway would otherwise take that position as its new target.
  for (auto& slide : std::exchange(slides_, {})) slide->complete();
  auto slide = [&](const Ref<Node>& node, double dx, double dy) {
    // With `from`, the given position is the start and the node's present one the end. The
    // cauldron, with dy = -15, starts 15 above its place and moves down to it.
    slides_.push_back(tween(node, SECONDS, {To::x(node->x + dx), To::y(node->y + dy)}, {.from = true}));
  };
  slide(ui_->mc_npc, WAY, 0);
  slide(ui_->mc_mov, 0, -WAY / 2);
  slide(ui_->ui_left, -WAY, 0);
  slide(ui_->ui_stackList, 0, WAY);
}

void EquipMakerPanel::goBack() { goTo(MarketPanel::getIns()); }

// Called whenever the panel closes, also when the main menu opens another screen. Returns the placed materials to the
// bag, which would otherwise show too few items.
void EquipMakerPanel::returnMaterials() {
  BagCenter::getIns()->resetItemUsingNum();
  // Otherwise the clip could go on playing and sending "hit" events, with their sound, after the
  // panel has closed.
  ui_->mc_mov->stop();
}

// ---- display ---------------------------------------------------------------------------------------------------

EquipMakerPanel::State EquipMakerPanel::stateOf(const AlchemyStackVo& stack) {
  // `starting` is tested first, so finish() counts only for a stove that is in use.
  return !stack.starting ? IDLE : stack.finish() ? FINISHED : RUNNING;
}

const Value& EquipMakerPanel::formula() const { return Formula::terms(ui_->ui_left->getTypes()); }

void EquipMakerPanel::clearPlaces() {
  // Empties the places for an idle stove only: if the selected one is running or finished,
  // update() fills them again with its own materials.
  ui_->ui_left->onTypes({});
  update();
}

void EquipMakerPanel::update() {
  auto& controller = *ui_->ui_controller;
  ui_->ui_stackList->visible = controller.visible = bool(curSelectStack_);
  if (!curSelectStack_) {
    // secondPassed() returns early for IDLE, which keeps it from using the null stove.
    shown_ = IDLE;
    Alert::yes(lang("数据异常"), lang("炼金槽位丢失，请联系客服。"));
    return;
  }
  ui_->ui_stackList->show(Master->alchemyStacks, curSelectStack_);
  if (AlchemyCenter::getIns()->hasFinish()) GameSound::playSysVoice("alchemyFinish", true, true);
  shown_ = stateOf(*curSelectStack_);
  // Materials can be changed only before the start. Afterwards the places just show what the stove
  // is processing.
  ui_->ui_left->childrenTakeTaps = shown_ == IDLE;
  if (shown_ != IDLE) ui_->ui_left->onTypes(curSelectStack_->itemTypes);
  if (shown_ == FINISHED) {
    ui_->modeComplete();
    controller.modeComplete();
  } else if (shown_ == RUNNING) {
    ui_->modeWaiting();
    controller.modeing(*curSelectStack_);
  } else {
    ui_->modeNormal();
    controller.modeNormal(false, formula()["time"].whole());
  }
  updateTip();
}

void EquipMakerPanel::updateTip() {
  auto types = ui_->ui_left->getTypes();
  ui_->ui_tips->text_tips->htmlText(Paster::join(listOf(MaterialType::getMaterialsTip(types)), "<br/>"));
  // With no materials the cost is 0, without a look at the formula.
  ui_->ui_left->text_cost->text("×" + std::to_string(types.empty() ? 0 : formula()["cost"].whole()));
}

void EquipMakerPanel::secondPassed() {
  ui_->ui_stackList->list_stack->refreshItem();
  // An idle stove has no countdown, so refreshing the row of stoves was enough.
  if (shown_ == IDLE) return;
  auto state = stateOf(*curSelectStack_);
  if (state == IDLE) return;             // the equipment has been collected, and the player is looking at it
  if (state != shown_) return update();  // the alchemy has finished, or the device's date was set back
  // Only the bar and the time change from second to second. A full update() would also refill the
  // places and restart the cauldron's clip.
  if (state == RUNNING) ui_->ui_controller->modeing(*curSelectStack_);
}

// ---- from the materials to the equipment -----------------------------------------------------------------------

void EquipMakerPanel::chooseStack() {
  curSelectStack_ = ui_->ui_stackList->list_stack->curSelectedItemData().as<AlchemyStackVo>();
  // All stoves share one set of places, so materials laid out for the previous stove go back
  // first.
  clearPlaces();
}

void EquipMakerPanel::pickMaterial(size_t place) {
  if (!curSelectStack_) return;
  SoundCenter::getIns()->play(GameSound::effect_click_mon);
  ItemSelectPanel::modeEquipMakeMaterial(on<&EquipMakerPanel::putMaterial>(this, place));
}

void EquipMakerPanel::putMaterial(size_t place, const Ref<ItemVo>& item) {
  ui_->ui_left->put(place, item);
  // Each material can change the formula, so the time is looked up again. The start button becomes
  // usable only when all places are filled.
  ui_->ui_controller->modeNormal(ui_->ui_left->full(), formula()["time"].whole());
  updateTip();
}

void EquipMakerPanel::start() {
  Forge forge{*curSelectStack_, ui_->ui_left->getItems()};
  // The price is checked before the other conditions, and only the first reason is shown. With a
  // reason, no request is sent.
  auto lack = lackOf(forge.price());
  if (auto why = lack ? lack : forge.refusal()) {
    Alert::yes(lang("提示"), lang(why));
  } else {
    AlchemyCenter::getIns()->startAlchemy(curSelectStack_->id, forge.pieces, on<&EquipMakerPanel::update>(this));
    Analytics::activity("alchem");
  }
}

void EquipMakerPanel::chooseSpeedUp() {
  constexpr int SAVED = AlchemyCenter::alchemySpeedTime;
  // Rounds up, so that the last ticket may cover a part of its time. If a ticket saved 600 s, 1500
  // s left would give (1500 + 599) / 600 = 3. With 0 s left the result is 0.
  int owned = BagCenter::alchemySpeedItemNum(), needed = (curSelectStack_->leftTime() + SAVED - 1) / SAVED;
  if (owned == 0) return Alert::showMsg(lang("没有炼金加速券"));
  // The time ran out before the next tick of secondPassed(), so the panel catches up now.
  if (needed == 0) return update();
  auto message = [](int count) {
    return lang("加速") + CP::lightYellow(Paster::secondFormatAutoString(count * SAVED));
  };
  UseItemPanel::pickNumber(
      describe(itemOfType(GameMath::alchemySpeedItemId())),
      {.maxNum = std::min({owned, needed, MOST_TICKETS}), .startAtMax = true, .onModeNumChange = message},
      on<&EquipMakerPanel::speedUp>(this));
}

void EquipMakerPanel::speedUp(int count) {
  // Doesn't use the tickets if the stove has finished while the player was choosing their number: they would be wasted.
  if (stateOf(*curSelectStack_) != RUNNING) return;
  AlchemyCenter::getIns()->speedAlchemyByItem(curSelectStack_->id, count, on<&EquipMakerPanel::update>(this));
}

void EquipMakerPanel::collect() {
  // The cauldron can be tapped in all states, but only a finished one has something to collect.
  if (shown_ != FINISHED) return;
  AlchemyCenter::getIns()->overAlchemy(curSelectStack_->id, on<&EquipMakerPanel::collected>(this));
}

void EquipMakerPanel::collected(const Ref<EquipVo>& equip) {
  TaskCenter::getIns()->activityLockStatus(GSub::ALCHEMY_OVER);
  // `equip` is null if the tables of this version don't list the type as equipment.
  if (!equip) return clearPlaces();
  // Only these two qualities have a voice here: 3 plays "getEquip3", and 4 plays "getEquip4".
  if (int quality = equip->quality(); quality == 3 || quality == 4)
    GameSound::playSysVoice("getEquip" + std::to_string(quality), true, true);
  // The places are cleared when the result panel closes. Until then the old materials stay visible
  // behind it, and the IDLE test in secondPassed() leaves them alone.
  EquipMakerCompletePanel::show(equip, on<&EquipMakerPanel::clearPlaces>(this));
}

// ---- buying a stove --------------------------------------------------------------------------------------------

void EquipMakerPanel::askForStack() {
  auto price = nextStation().cost;
  // A stove costs either money or ke. The question names ke when the money price is 0.
  auto question = price.money > 0
                      ? lang("是否要花费 {0}金币  开启一个新的炼金槽位？", CP::money(std::to_string(price.money)))
                      : lang("是否要花费 {0}氪金 开启一个新的炼金槽位？", CP::ke(std::to_string(price.ke)));
  Alert::yesno(lang("提示"), question, on<&EquipMakerPanel::buyStack>(this));
}

void EquipMakerPanel::buyStack() {
  // Reads the price again, as this runs only after the player's answer. Both currencies are
  // compared, and the one that isn't asked for has a price of 0 and passes.
  auto price = nextStation().cost;
  if (Master->money < price.money) return Alert::showMsg(lang("没有足够的 ") + CP::money(lang("金币")) + " !");
  if (Master->ke < price.ke) return Alert::showMsg(lang("没有足够的 ") + CP::ke(lang("氪金")) + " !");
  AlchemyCenter::getIns()->addAlchemeyStack(on<&EquipMakerPanel::stackBought>(this));
}

void EquipMakerPanel::stackBought() {
  // Repaints first, so that the flash plays over a row that already contains the new stove.
  update();
  make<FlashEffect>()->startEffect(ui_->ui_stackList);
}
