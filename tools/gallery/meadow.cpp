// A meadow to drag about, with monsters that walk on it. They can be picked up and put down, and a tap opens a
// monster's card.
#include <array>
#include <numbers>

#include "framework/device/mobi_event.h"
#include "framework/display/app_layer.h"
#include "framework/display/locator.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/engine2d.h"
#include "framework/maths/pointer.h"
#include "gallery/gallery.h"
#include "game/model/game_sound.h"
#include "runtime/art.h"
#include "runtime/clip.h"
#include "runtime/random.h"
#include "runtime/shape.h"
#include "runtime/text_field.h"
#include "runtime/tween.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/sound/sound_center.h"
#include "ui/start_up.h"
#include "ui/texts/lang.h"

namespace {
struct Species {
  const char *art, *element, *voice, *name, *about;
  Point place;  // where it stands at first
};
constexpr std::array<Species, 4> ALL{
    {{"monster.Brook", "water", "bubble", "小溪", "住在池塘里，\n会把最圆的石头送给朋友。", {290, 850}},
     {"monster.Ember", "fire", "spark", "火苗", "最爱晒太阳，下雨天不出门。\n打呼噜时会冒小火花。", {580, 920}},
     {"monster.Sprig", "wind", "whistle", "芽芽", "头上的小树枝每年春天发芽，\n记得帮它浇水。", {470, 800}},
     {"monster.Chime", "none", "none", "铃铃", "一天要睡十六个小时，\n梦里也在数自己。", {360, 965}}}};

void say(const Species& species, const std::string& what) {
  SoundCenter::getIns()->play("data/snd/voice/" + std::string(species.voice) + "_" + what + ".mp3");
}

Ref<Clip> portrait(const Species& species) { return std::dynamic_pointer_cast<Clip>(Art::create(species.art)); }

// ---- the card --------------------------------------------------------------------------------------------------

class MeadowCardUI : public UIComponent {
 public:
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

  void open(const Species& species) {
    species_ = &species;
    ui->text_name->text(lang(species.name));
    ui->text_des->text(lang(species.about));
    ui->mc_element->gotoAndStop(species.element);
    ui->mc_mon->removeChildren();
    monster_ = portrait(species);
    monster_->gotoAndStop("stand");
    monster_->scaleX = monster_->scaleY = 1.6;
    ui->mc_mon->addChild(monster_);
    popIn();
  }

  void init() override {
    closeOnBack();
    closeBeside();
    dim();
    StageLocator::setSide(ui);
    ui->y += 60;
    tween(ui, 0.35, {To::y(-60).by()}, {.ease = Ease::backOut});
  }

 protected:
  void created() override {
    TRELPopPanel::created();
    addChild(ui);
    ui->btn_close->onClick(on<&MeadowCard::closeHandler>(this));
    ui->btn_pat->onClick(on<&MeadowCard::pat>(this));
  }

 private:
  void pat() {
    say(*species_, "joy");
    monster_->scaleX = 1.85;
    monster_->scaleY = 1.3;
    tween(monster_, 0.7, {To::scaleX(1.6), To::scaleY(1.6)}, {.ease = Ease::elasticOut});
  }
  const Species* species_ = nullptr;
  Ref<Clip> monster_;
};

// ---- who walks -------------------------------------------------------------------------------------------------

class Walker : public VuSprite {
 public:
  Walker(const Species& species, const Rect& area) : species_(species), area_(area), body_(FF::getBMC(species.art)) {}

 protected:
  void created() override {
    VuSprite::created();
    name = species_.art;
    moveTo(species_.place.x, species_.place.y);
    auto shadow = make<Shape>();
    shadow->fillPath(Path().ellipse(0, 0, 56, 13), Paint::solid(0x2f5a1e, 0.28));
    addChild(shadow);
    addChild(body_);
    rest();
    gesturer_ = make<Gesturer>(refTo<Node>(this), true);
    gesturer_->start();
    gesturer_->addEventListener(Gesturer::DRAG, on<&Walker::lift>(this));
    gesturer_->addEventListener(Gesturer::TAP_OVER, on<&Walker::drop>(this));
    addEventListener(MobiEvent::CLICK(), on<&Walker::tapped>(this));
    EnterFrameDriver::getIns()->regist(on<&Walker::step>(this));
  }

 private:
  static constexpr double SPEED = 1.2;

  void pose(std::string_view label) {
    for (int i = 0; i < body_->totalFrames(); ++i)
      if (body_->bitFrameCollector->get(i)->label == label) body_->gotoAndStop(i + 1);
  }

  void rest() {
    going_ = false;
    left_ = 60 + int(uniform() * 180);
    pose("stand");
  }

  void go() {
    going_ = true;
    goal_ = {area_.x + uniform() * area_.width, area_.y + uniform() * area_.height};
    body_->scaleX = goal_.x < x ? 1 : -1;
  }

  void step() {
    if (held_) return;
    ++frame_;
    if (!going_) {
      body_->scaleY = 1 + 0.015 * std::sin(frame_ * std::numbers::pi / 45);  // breathes
      if (--left_ <= 0) go();
      return;
    }
    constexpr int STRIDE = 12;
    if (frame_ % STRIDE == 0) pose(frame_ / STRIDE % 2 ? "walk" : "stand");
    body_->y = -5 * std::abs(std::sin(frame_ * std::numbers::pi / STRIDE));
    Point next = Pointer::Point2Point({x, y}, goal_, SPEED);
    moveTo(next.x, next.y);
    if (next == goal_) rest();
  }

  void lift() {
    held_ = true;
    pose("cast");
    tween(body_, 0.15, {To::y(-30)});
    Rect range = area_;
    startMoveDrag(false, &range);
    say(species_, "oops");
  }

  void drop() {
    if (!std::exchange(held_, false)) return;
    stopMoveDrag();
    rest();
    tween(body_, 0.5, {To::y(0)}, {.ease = Ease::bounceOut});
  }

  void tapped() {
    if (gesturer_->draging) return;
    say(species_, "hello1");
    MeadowCard::getIns()->open(species_);
  }

  const Species& species_;
  const Rect area_;         // where its feet may stand
  Ref<BitMovieClip> body_;  // all of a species share its cached frames
  Ref<Gesturer> gesturer_;
  Point goal_;
  bool going_ = false, held_ = false;
  int left_ = 0, frame_ = 0;
};

class MeadowUI : public UIComponent {
 public:
  MeadowUI() : UIComponent("gallery.MeadowUI") { takesTaps = childrenTakeTaps = false; }
  Ref<TextField> text_count;
  FIELDS(UIComponent, text_count)
};

// The land is wider than the screen: a finger drags it, and it glides on.
class Meadow : public VuSprite {
 protected:
  void created() override {
    VuSprite::created();
    addChild(land_);
    addChild(field_);
    gesturer_ = make<Gesturer>(land_, true);
    gesturer_->start();
    gesturer_->addEventListener(Gesturer::TAP_OVER, on<&Meadow::glide>(this));
    land_->addEventListener(MobiEvent::MOUSE_DOWN(), on<&Meadow::grab>(this));

    Rect area = land_->childByName("mc_area")->bounds(land_.get());
    constexpr double POND = 180;
    area = area.cut({area.x, area.y + POND, area.width, area.height});
    for (auto& species : ALL) field_->addChild(make<Walker>(species, area));
    EnterFrameDriver::getIns()->regist(on<&Meadow::step>(this));
  }

 private:
  // By the land alone: a monster at its edge stands out over it.
  Rect range() { return Locator::getInStageRectangleByDisplay(land_); }

  void grab() {
    glide_->speedX = glide_->speedY = 0;
    Rect whole = range();
    startMoveDrag(false, &whole);
  }

  void glide() {
    stopMoveDrag();
    glide_->speedX = gesturer_->speedX;
  }

  void step() {
    Locator::layerSort(field_);
    if (!glide_->hasSpeed()) return;
    glide_->step(refTo<Node>(this));
    glide_->autoSetSpeedByViewInRect(refTo<Node>(this), range());
  }

  Ref<Clip> land_ = std::dynamic_pointer_cast<Clip>(Art::create("ui.GroundUI1001"));
  Ref<Container> field_ = make<Container>();
  Ref<Gesturer> gesturer_;
  Ref<Engine2D> glide_ = make<Engine2D>(0, 0, 0, 0, 0.86);
};
}  // namespace

void openMeadow() {
  startUserInterface({"baseui", "mainui", "monsters", "gallery"});
  GameSound::startup();
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  auto meadow = make<Meadow>();
  meadow->x = -160;
  auto ui = make<MeadowUI>();
  ui->text_count->text(lang("牧场上有 {0} 只怪兽", ALL.size()));
  AppLayer::app()->LAYER_MAIN->addChild(meadow);
  AppLayer::app()->LAYER_MAIN->addChild(ui);
}
