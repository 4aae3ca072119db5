/*
 * Turns swipes into rings and decides what they catch. A touch below the meadow is kept in held_,
 * and its release throws a ring into holes; from then on enterHandler moves rings and geese frame
 * by frame and adds new geese. A ring leaves holes when it lands or catches, a goose leaves es
 * when it is caught, and both finish their animation on their own. The round ends when gametime is
 * used up and no ring is in the air.
 */
#include "minigames/rings/mini_game5_tao_da_e.h"

#include "framework/display/sorter.h"
#include "framework/display/stage_locator.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/model/game_sound.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"

namespace {
constexpr size_t MOST_GEESE = 10;
constexpr Point CATCH{15, 24};  // the largest distance in px between a ring and the goose that it catches
constexpr double SCARE = 5;
constexpr int RINGS_REST_MS = 2200;

const bool taoDaEKnown = Makers<BaseMiniGame, int>::add<MiniGame5_TaoDaE>(MiniGameType::GAME_TAODAE);
}  // namespace

struct MiniGame5GroundUI : UIComponent {
  using UIComponent::UIComponent;
  // text_time shows the number of rings left, not a time.
  Ref<VuBitTextField> text_point, text_time;
  Ref<Clip> mc_hand, mc_container;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, text_point, text_time, mc_hand, mc_container, btn_close)

  void onSkinComplete() override {
    mc_hand->visible = false;
    mc_hand->tappable(false);
  }
};

MiniGame5_TaoDaE::MiniGame5_TaoDaE()
    : ArcadeGame({.type = MiniGameType::GAME_TAODAE, .music = GameSound::bgm_funny2, .countsDown = true}) {}

void MiniGame5_TaoDaE::created() {
  ArcadeGame::created();
  addChild(ui_ = make<MiniGame5GroundUI>("ui.MiniGame5UI"));
  ui_->btn_close->onClick(on<&MiniGame5_TaoDaE::finish>(this, RINGS_REST_MS));
}

void MiniGame5_TaoDaE::realStart() { clock->eachFrame(on<&MiniGame5_TaoDaE::enterHandler>(this)); }

void MiniGame5_TaoDaE::playEnded() {
  for (auto& goose : es) goose->stop();
}

void MiniGame5_TaoDaE::updateTexts() {
  ui_->text_point->text(std::to_string(score));
  ui_->text_time->text(std::to_string(gametime));
}

// ---- a throw ---------------------------------------------------------------------------------------------------

void MiniGame5_TaoDaE::touchDown(Point at) {
  // While held_ is set, a second finger can't change the start of the throw.
  if (held_ || at.y < rec.bottom() || gametime <= 0) return;
  held_ = at;
  ui_->mc_hand->visible = true;
  ui_->mc_hand->x = at.x;
  ui_->mc_hand->y = at.y;
  ui_->mc_hand->gotoAndPlay("prepare");
}

void MiniGame5_TaoDaE::touchUp(const Swipe& swipe) {
  auto from = std::exchange(held_, std::nullopt);
  if (!from) return;
  ui_->mc_hand->gotoAndPlay("start");
  // The higher the swipe ends, the lower the ring starts: a release 500 px above the design's
  // bottom edge puts it 100 px below the first touch.
  throwRing({from->x, from->y + 0.2 * (StageLocator::buildHeight - swipe.to.y)}, swipe.speed);
}

void MiniGame5_TaoDaE::touchLost() {
  held_.reset();
  ui_->mc_hand->visible = false;
}

void MiniGame5_TaoDaE::throwRing(Point ground, Point speed) {
  InnerLoop::EnterLoop inside(loop);
  sound(GameSound::soundName("hit_start1"));
  auto ring = holes.emplace_back(make<MiniGame5_Hole>());
  ring->moveTo(ground.x, ground.y);
  ui_->mc_container->addChild(ring);
  ring->start(speed);
  --gametime;
  updateTexts();
}

// ---- a frame ---------------------------------------------------------------------------------------------------

void MiniGame5_TaoDaE::enterHandler() {
  if (sortJump_.jump()) Sorter::sortContainerByY(*ui_->mc_container);
  // gametime drops at the throw, so the last ring has to be awaited: if it catches a golden goose,
  // gametime is 1 again and the round goes on.
  if (gametime <= 0 && holes.empty()) return finish(RINGS_REST_MS);
  // Loops over a copy, because fly erases from holes.
  for (auto& ring : std::vector(holes)) fly(ring);
  for (auto& goose : es) goose->step();
  if (es.size() < MOST_GEESE && eJump_.jump()) addGoose();
}

void MiniGame5_TaoDaE::fly(const Ref<MiniGame5_Hole>& ring) {
  if (ring->isOver()) {
    std::erase(holes, ring);
    return ring->over();
  }
  ring->step();
  if (!ring->checking()) return;
  for (auto& goose : std::vector(es)) {
    if (std::abs(goose->x - ring->x) < CATCH.x && std::abs(goose->y - ring->y) < CATCH.y) {
      // The loop goes on after a catch, so one ring can catch several geese; for the later ones
      // erase returns 0, and caught runs only once.
      if (std::erase(holes, ring)) ring->caught();
      catchGoose(goose);
    } else {
      goose->step();  // a second step per frame: geese hurry while a ring comes down
    }
  }
}

// `goose` must not refer to an element of es, since it is still used after the erase; fly passes
// one from its copy.
void MiniGame5_TaoDaE::catchGoose(const Ref<MiniGame5_Dae>& goose) {
  goose->beCatch();
  std::erase(es, goose);
  for (auto& other : es) other->addSpd += SCARE;
  score += goose->score();
  if (goose->type == MiniGame5_Dae::GOLDEN) ++gametime;
  make<FlashEffect>()->startEffect(ui_->text_point);
  updateTexts();
}

void MiniGame5_TaoDaE::addGoose() {
  constexpr int GOLDEN = MiniGame5_Dae::GOLDEN, KINDS[] = {GOLDEN, 1, 2, 1, 2, 1};
  int type = KINDS[++etype_ % int(std::size(KINDS))];
  // The meadow is empty at first, so the first goose is golden. The next ones follow KINDS from
  // index 2, and every sixth is golden even if another golden one is out.
  if (std::ranges::none_of(es, [](auto& goose) { return goose->type == GOLDEN; })) type = GOLDEN;
  auto goose = es.emplace_back(make<MiniGame5_Dae>(type, rec));
  tween(ui_->mc_container->addChild(goose), 0.5, {To::alpha(0)}, {.from = true});
}
