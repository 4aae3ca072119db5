/*
 * Runs the hatchery screen: a bar of buttons over the ground that FarmGrounds keeps. created()
 * wires the buttons and the scenery's events once, init() puts the ground into the scenery on a
 * visit, and reset() takes it out again. The buttons hand the work on to StackCenter,
 * MonsterCenter and the popups, and the ground follows new slots and monsters through its own
 * event handlers. guide() ties the tutorial to this: it scrolls to a slot, locks the ground, and
 * unlocks it when no step is left.
 */
#include "screens/farm/stack_ground_panel.h"

#include "framework/display/stage_locator.h"
#include "framework/drivers/activity_driver.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "game/bridge/analytics.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/bag_vo.h"
#include "game/model/cp.h"
#include "game/model/egg_vo.h"
#include "game/model/game_sound.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_center.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "monsters/farm/stack_view.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/farm/egg_select_panel.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/stack_ground.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/rooms/room_select_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/qel_event_button.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

// The menu that btn_fill opens, with three orders of filling and the choice of one egg. mc_font
// lets taps through to what lies below it.
struct FillMenuUI : UIComponent {
  Ref<VuLightButton> btn_short, btn_long, btn_moreStar, btn_select;
  Ref<Container> mc_font;
  FIELDS(UIComponent, btn_short, btn_long, btn_moreStar, btn_select, mc_font)
  void onSkinComplete() override { mc_font->tappable(false); }
};

struct StackGroundPanelTopUI : UIComponent {
  Ref<VuLightButton> btn_gacha;
  FIELDS(UIComponent, btn_gacha)
};

struct StackGroundPanelBottomUI : UIComponent {
  Ref<VuLightButton> btn_fill, btn_get, btn_sell, btn_storeGround;
  Ref<QELEventButton> btn_event, btn_event2;
  Ref<FillMenuUI> ui_fillMenu;
  Ref<VuLoopMC> mc_taskTip_farm;
  FIELDS(UIComponent, btn_fill, btn_get, btn_sell, btn_storeGround, btn_event, btn_event2, ui_fillMenu, mc_taskTip_farm)
};

struct StackGroundPanelUI : UIComponent {
  StackGroundPanelUI() : UIComponent("ui.StackGroundPanelUI") {}
  Ref<StackGroundPanelTopUI> ui_top;
  Ref<StackGroundPanelBottomUI> ui_bottom;
  Ref<Node> mc_gailvup;  // announces better chances at the egg machine; shown only in one publisher's edition
  FIELDS(UIComponent, ui_top, ui_bottom, mc_gailvup)

  void onSkinComplete() override {
    ui_top->addChild(mc_gailvup);  // mc_gailvup points at a button in ui_top, and must move together with that button
    mc_gailvup->tappable(false);   // lets taps through to a nest below
    ui_top->x = StageLocator::stageLeft();
    mc_gailvup->visible = QelCenter::channel == QelCenter::CHANNEL_HALVERN && Table::setting.isOpenGailvUp;
    auto& bar = *ui_bottom;
    // The drawing is made for a stage of buildWidth by buildHeight. On a larger stage the bar
    // moves down and the nodes listed below move right by the difference: a right edge at 1100
    // with a buildWidth of 1000 gives 100.
    bar.y = StageLocator::stageBottom() - StageLocator::buildHeight;
    for (auto& node :
         std::initializer_list<Ref<Node>>{bar.btn_storeGround, bar.mc_taskTip_farm, bar.btn_event, bar.btn_event2})
      node->x += StageLocator::stageRight() - StageLocator::buildWidth;
    bar.ui_fillMenu->visible = false;
  }
};

Ref<StackGround> StackGroundPanel::ground() { return FarmGrounds::getIns()->hatchery(); }

void StackGroundPanel::created() {
  HubPanel::created();
  zooms = {{scenery, 0.95, 1, 1, true}};
  ui_ = make<StackGroundPanelUI>();
  auto& bar = *ui_->ui_bottom;
  ui_->ui_top->btn_gacha->onClick(on(this, [] { showGacha(Table::game_setting.normalKeShop); }));
  bar.btn_fill->onClick(on<&StackGroundPanel::showFillMenu>(this));
  bar.btn_get->onClick(on<&StackGroundPanel::collect>(this));
  bar.btn_sell->onClick(on<&StackGroundPanel::autoSellHandler>(this));
  bar.btn_storeGround->onClick(on<&StackGroundPanel::toRanch>(this));
  bar.ui_fillMenu->btn_short->onClick(on<&StackGroundPanel::fill>(this, AutoFillEggsMode::TIME_SHORT));
  bar.ui_fillMenu->btn_long->onClick(on<&StackGroundPanel::fill>(this, AutoFillEggsMode::TIME_LONG));
  bar.ui_fillMenu->btn_moreStar->onClick(on<&StackGroundPanel::fill>(this, AutoFillEggsMode::STAR_MORE));
  bar.ui_fillMenu->btn_select->onClick(on<&StackGroundPanel::selectEgg>(this));
  scenery->addEventListener(FarmGround::DRAGGED, on<&StackGroundPanel::closeMenuHandler>(this));
  scenery->addEventListener(GroundMon::SOLD, on<&StackGroundPanel::soldHandler>(this));
  // If a tap on a nest has become a drag, the tutorial points at the nest again.
  scenery->addEventListener(QELEvent::STACK_DRAG_OVER, on(this, [this] {
                              if (Tutorial::pointing()) guide();
                            }));
}

void StackGroundPanel::init() {
  if (!enter(MenuLayout::STACK_GROUND, "stackGround", {ui_})) return;
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  // Kept for reset(), which has to pause this very ground and unregister its callback.
  shown_ = ground();
  scenery->addChild(ground());
  ActivityDriver::getIns()->regist(on<&StackGroundPanel::activity>(this), on<&StackGround::pause>(ground().get()));
  MonsterCenter::getIns()->resetNewGrowUp();

  auto& bar = *ui_->ui_bottom;
  auto& buttons = Table::activity_info.specialBtn;
  ui_->ui_top->y = MainMenu::top();
  bar.mc_taskTip_farm->visible = TaskCenter::getIns()->hasTaskByPosition("farm");
  bar.btn_event->loadByBtnData(buttons["stackBtn"]);
  bar.btn_event2->loadByBtnData(buttons["stack2Btn"]);
  activity();
  guide();
}

void StackGroundPanel::activity() {
  ground()->resume();
  MonsterCenter::getIns()->startSecondListener();
}

void StackGroundPanel::reset() {
  // Calling ground() here could build a new hatchery if FarmGrounds is already gone. The weak
  // reference gives the ground that init() showed, or null.
  auto shown = shown_.lock();
  ActivityDriver::getIns()->remove(on<&StackGroundPanel::activity>(this), on<&StackGround::pause>(shown.get()));
  closeMenuHandler();
  if (shown) shown->pause();
  scenery->removeChildren();  // only removes the ground: FarmGrounds keeps it until the keeper logs out
}

void StackGroundPanel::guide() {
  // Popups and the tutorial may call this after the panel has closed.
  if (closed_) return;
  auto guides = GuideCenter::getIns();
  auto step = Tutorial::guide(*this, on<&StackGroundPanel::guide>(this));
  // The hint of this step is about the new monster, which has usually left its slot by now. If the monster is still in
  // its slot, the pointer shows the same button without the hint.
  if (step == GMain::stackMon9 && GuideCenter::firstSlotTaken())
    Tutorial::point(*this, ui_->ui_bottom->btn_storeGround, "", true);
  bool locks = step == GMain::stackMon2 || step == GMain::stackMon4 || step == GMain::stackMon7;
  // Two cases lead to the first slot: a step that locks the ground, and the time when no step is
  // current but stackMon9 isn't finished yet. The second one points at the slot without locking
  // the ground.
  if (locks || (step.empty() && !guides->checkFin(GMain::stackMon9))) {
    auto slot = ground()->showFirstSlot();
    if (!slot) return Tutorial::stopPointing();
    if (locks) ground()->draglock(true);
    // If one of these steps is current and the slot is the first one, Tutorial::guide() already points at the slot.
    if (!locks || slot->position > 0) Tutorial::point(*this, slot);
  } else if (step.empty()) {
    // Reached with stackMon9 finished and no step current. During the remaining steps the ground
    // keeps the lock state it has.
    if (Master->history->openKeGacha()) guides->fin(GSub::OPEN_KEGACHA);
    ground()->draglock(false);
  }
}

// ---- filling the slots -----------------------------------------------------------------------------------------

void StackGroundPanel::showFillMenu() {
  auto& menu = ui_->ui_bottom->ui_fillMenu;
  if (menu->visible) return closeMenuHandler();
  menu->visible = true;
  menu->scaleY = 0.5;
  tween(menu, 0.2, {To::scaleY(1)}, {.ease = Ease::backOut});
  nextTap_->await(on<&StackGroundPanel::closeMenuHandler>(this));
}

void StackGroundPanel::closeMenuHandler() {
  // The menu can also close through a drag or reset(). The awaited tap must not arrive later, when
  // the menu may be open again.
  nextTap_->cancel();
  ui_->ui_bottom->ui_fillMenu->visible = false;
}

bool StackGroundPanel::beginFill() {
  // Checked before the events are counted, so that a tap without eggs isn't reported as a filling.
  if (Master->bag->getEggArr().empty()) {
    Alert::showMsg(lang("一个蛋也没有了！"));
    return false;
  }
  Analytics::activity("brood_broodall");
  Analytics::telmark("egg_incubated");
  return true;
}

void StackGroundPanel::fill(int order) {
  if (beginFill()) StackCenter::getIns()->autoFillEggToStack(order);
}

void StackGroundPanel::selectEgg() {
  if (!beginFill()) return;
  // beginFill() has already reported the filling, even if the player now chooses no egg.
  EggSelectPanel::getIns()->modeSingle(on<&StackGroundPanel::fillWith>(this));
  EggSelectPanel::getIns()->popIn();
}

void StackGroundPanel::fillWith(const Ref<EggVo>& egg) {
  StackCenter::getIns()->autoFillEggToStack(AutoFillEggsMode::TIME_SHORT, {}, egg);
}

// ---- emptying the slots ----------------------------------------------------------------------------------------

void StackGroundPanel::collect() {
  auto grown = StackCenter::getIns()->getMonsterCanFromStack();
  // While showUnseen() returns true, the tap does no more than bring an unseen monster into view,
  // so that the player sees it before the list offers it. If the ground is locked and can't scroll
  // there, the list opens at once.
  if (grown.empty() || ground()->showUnseen()) return;
  // Some of the monsters were born beyond the edge of the screen. When they have left, the view returns to the nests.
  RoomSelectPanel::getIns()->modePushMon(grown, on(this, [] { ground()->showFirstSlot(); }));
  RoomSelectPanel::getIns()->popIn();
}

void StackGroundPanel::autoSellHandler() {
  // The same check as in collect() comes before the question, so that a new monster isn't sent
  // away unseen.
  if (ground()->showUnseen()) return;
  Alert::yesno(lang("自动派遣"), lang("是否派遣 {0} 的成年魔物？", CP::mon(lang("2星以下"))),
               on(this, [] { MonsterCenter::getIns()->autoSell(); }));
}

void StackGroundPanel::soldHandler(Event& event) {
  // The target is the sold monster. Its origin goes through the stage into the panel's
  // coordinates, because the coin becomes a child of the panel.
  Point place = toLocal(event.targetAs<Node>()->toStage({}));
  addMoneyShow(place.x, place.y);
}

void StackGroundPanel::addMoneyShow(double x, double y, int num) {
  Point middle{StageLocator::buildWidth / 2, StageLocator::buildHeight / 2};
  // The goal is given in the coordinates of ui_top, 160 to the right of the middle and 20 down,
  // and then converted to the panel's.
  Point purse = toLocal(MainMenu::getIns()->ui->ui_top->toStage({middle.x + 160, 20}));
  auto coin = FF::getBS("ui.MoneyShowImg", false);
  coin->moveTo(x, y);
  addChild(coin);
  // A series spreads out by 0.1 per index: coin 0 flies for 1.5, coin 3 for 1.8. A single coin
  // gets a random addition of up to 0.3, so that several monsters sold together don't send their
  // coins as one. At the purse the coin shrinks and is then disposed.
  make<Sequence>()
      ->then(coin, 1.5 + (num < 0 ? Random::number(0, 0.3) : num * 0.1),
             {To::x(purse.x).through(middle.x), To::y(purse.y).through(middle.y)})
      .then(coin, 0.4, {To::scaleX(0.1), To::scaleY(0.1)}, {.ease = Ease::backIn})
      .call(on<&BitSprite::dispose>(coin.get()))
      .start();
}

// ---- leaving ---------------------------------------------------------------------------------------------------

void StackGroundPanel::toRanch() {
  Singleton::removeIns<EggSelectPanel>();  // resets the sort order of the eggs for the next visit
  goTo(StoreGroundPanel::getIns(), Way::OUT);
}
