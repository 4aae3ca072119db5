// A meadow to drag about, with the farm's monsters on it and no server behind them. They can be picked up and put down,
// and a tap opens a monster's card. Each tap on the nest takes its egg a stage on: it hatches, grows up and leaves.
#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/clock_driver.h"
#include "gallery/gallery.h"
#include "gallery/scenes.h"
#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "monsters/farm/stack_view.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/shared/places/drag_glide.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

namespace {
// The four grown types walk on the meadow from the start in mode 2. The other type is laid in the
// nest in mode 0, again and again.
constexpr int GROWN[] = {1001030, 1001020, 1001010, 1005010}, IN_THE_EGG = 1001040;

struct MeadowCardUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_name, text_des;
  Ref<Clip> mc_element, mc_mon;
  Ref<VuLightButton> btn_close, btn_pat;
  FIELDS(UIComponent, text_name, text_des, mc_element, mc_mon, btn_close, btn_pat)
};

class MeadowCard : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<MeadowCard>(); }
  Ref<MeadowCardUI> ui = make<MeadowCardUI>("gallery.MeadowCardUI");

  // The card is a single shared instance, so the view of the monster shown before must be disposed
  // of, or it would stay in mc_mon beside the new one. monster_ is set before the card pops in,
  // and pat relies on that.
  void open(const Ref<MonsterVo>& vo) {
    ui->text_name->text(vo->name());
    ui->text_des->text(vo->des());
    ui->mc_element->gotoAndStop(vo->element());
    if (monster_) monster_->dispose();
    monster_ = make<MonView>();
    monster_->vo = vo;
    monster_->buildView();
    ui->mc_mon->addChild(monster_);
    popIn();
  }

  void init() override {
    asPopup();
    StageLocator::setSide(ui);
    // The card starts 60 lower, and the relative tween takes it up by 60, so it ends where setSide
    // placed it.
    ui->y += 60;
    tween(ui, 0.35, {To::y(-60).by()}, {.ease = Ease::backOut});
  }

 protected:
  void created() override {
    TRELPopPanel::created();
    wearWhole(ui);
    ui->btn_pat->onClick(on<&MeadowCard::pat>(this));
  }

 private:
  void pat() {
    GameSound::playMonVoice(monster_->vo->type, "gift3");
    // Squashes the monster at once, wide and low, and lets it spring back to its normal size.
    monster_->scaleX = 1.15;
    monster_->scaleY = 0.8;
    tween(monster_, 0.7, {To::scaleX(1), To::scaleY(1)}, {.ease = Ease::elasticOut});
  }
  Ref<MonView> monster_;
};

struct MeadowUI : UIComponent {
  // This layer lies above the meadow, so it must not take the taps and drags meant for the
  // monsters.
  MeadowUI() : UIComponent("gallery.MeadowUI") { tappable(false); }
  Ref<TextField> text_count;
  FIELDS(UIComponent, text_count)
};

// The monsters' records live in Master, while the nest stores only the id of its egg. The ground
// area shows both and sends VIEW_MONSTER, which leads to growUp for the nest and to showCard for
// the grown monsters.
class Meadow : public VuSprite {
 protected:
  void created() override {
    VuSprite::created();
    auto land = std::dynamic_pointer_cast<Clip>(Art::create("ui.GroundUI1001"));
    area_ = make<GroundArea>(land->childByName("mc_area")->bounds(land.get()));
    addChild(land);
    addChild(area_);
    glide_ = make<DragGlide>(refTo(this), land);
    glide_->area = land->bounds(land.get());  // a monster at its edge stands out over it

    area_->stackPoints[0] = {150, 930};
    // The nest must have its point and its place in the area before layEgg puts a monster into it.
    area_->addStackByVo(nest_, 0)->addEventListener(GroundMon::VIEW_MONSTER, on<&Meadow::growUp>(this));
    for (int type : GROWN)
      area_->addMonsterByVo(keep(type, 2))->addEventListener(GroundMon::VIEW_MONSTER, on<&Meadow::showCard>(this));
    layEgg();
    area_->resume();
  }

 private:
  // The id is the size of the list after adding, so ids start at 1 and 0 can stand for an empty
  // nest. The four grown monsters get 1 to 4 and the first egg 5. Records are only added here, so
  // a later egg can't get an id that is already in use.
  static Ref<MonsterVo> keep(int type, int mode) {
    auto mon = Master->monsters.emplace_back(make<MonsterVo>(type));
    mon->id = int64_t(Master->monsters.size());
    mon->mode = mode;
    return mon;
  }

  void showCard(Event& event) { MeadowCard::getIns()->open(event.targetAs<GroundMon>()->vo); }

  void layEgg() {
    auto egg = keep(IN_THE_EGG, 0);
    egg->timeStart = ClockDriver::timestamp();
    // The record is already in Master here, and the nest gets its id before the area and the
    // listeners are told, so they find the nest filled.
    nest_->monsterId = egg->id;
    area_->addStackMonsterByVo(egg);
    announce(QELEvent::MONSTER_ADD_STACK, egg);
  }

  // What the centres would tell after the server's word.
  void growUp() {
    auto mon = nest_->getMon();
    // Each tap raises the mode by one, and preMode takes the old value: the first tap on an egg
    // sets preMode to 0 and mode to 1. A monster that has reached GROWN leaves the nest instead.
    if (mon->mode < MonsterVo::GROWN) {
      mon->preMode = mon->mode++;
      announce(QELEvent::MONSTER_MODE_CHANGE, mon);
      return;
    }
    // mon was fetched above, because the nest no longer leads to it once the id is 0.
    nest_->monsterId = 0;
    announce(QELEvent::MONSTER_REMOVE_STACK, mon, "moveroom");
    // The nest stays empty for 1,500 milliseconds before the next egg.
    Caller::delayCall(on<&Meadow::layEgg>(this), 1500);
  }

  Ref<GroundArea> area_;
  Ref<StackVo> nest_ = make<StackVo>();
  Ref<DragGlide> glide_;
};

void showMeadow() {
  // Must come first, because the meadow adds its monsters to Master while it is being created.
  Game::master = make<MasterVo>();
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  auto ui = make<MeadowUI>();
  // Counts the grown monsters only, so it says 4 and leaves out the egg.
  ui->text_count->text(lang("牧场上有 {0} 只魔物", std::size(GROWN)));
  AppLayer::app()->LAYER_MAIN->addChild(make<Meadow>());
  AppLayer::app()->LAYER_MAIN->addChild(ui);
}

// The meadow is built only after the tables have loaded, since its monsters take their names and
// descriptions from their types.
const bool meadowKnown = addScene("meadow", [] { startWithTables(on<&showMeadow>()); });
}  // namespace
