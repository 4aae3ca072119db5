/*
 * Runs a whack-a-mole round on a timer. Each tick updates the remaining time and lets animals out
 * of the holes, faster in the second half. A touch strikes the animal it reaches, for points,
 * unless the animal is sticky: then the hammer is held, and further touches pull at it until it
 * comes free. The hammer's "hitend" event links the two phases, because pulls count only after the
 * blow has finished.
 */
#include "minigames/moles/mini_game2_mole_hitter.h"

#include "framework/display/stage_locator.h"
#include "framework/frames/ff.h"
#include "framework/frames/movier.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/model/game_sound.h"
#include "minigames/moles/jump_num_mc.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"

namespace {
using Hole = MiniGame2Hole;
// 60 ticks of 500 ms make a round of 30 seconds, and the fast half begins after 15.
constexpr int TICK_MS = 500, TICKS = 60, SLOW_TICKS = 30, MOLES_REST_MS = 2200;
constexpr int PULLS = 5;

const bool moleHitterKnown = Makers<BaseMiniGame, int>::add<MiniGame2_MoleHitter>(MiniGameType::GAME_MOLEHITTER);
}  // namespace

struct MiniGame2GroundUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_score;
  Ref<VuBitTextField> text_time;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, text_score, text_time, btn_close)

  std::vector<Ref<Hole>> bindHoles() { return bindNumbered<Hole>("mc_"); }
};

MiniGame2_MoleHitter::MiniGame2_MoleHitter()
    : ArcadeGame({.type = MiniGameType::GAME_MOLEHITTER, .music = GameSound::bgm_funny, .countsDown = true}) {}

void MiniGame2_MoleHitter::created() {
  ArcadeGame::created();
  addChild(ui_ = make<MiniGame2GroundUI>("ui.MiniGame2UI"));
  holes = ui_->bindHoles();
}

void MiniGame2_MoleHitter::realStart() {
  addChild(mc_ham_ = make<Movier>(FF::getFC("ui.FarmGame2Hammer")));
  mc_ham_->tappable(false);
  mc_ham_->gotoStatus("hide");
  mc_ham_->addEventListener("hitend", on<&MiniGame2_MoleHitter::hitEnded>(this));
  // Unlike the back key, this button ends play without a question.
  ui_->btn_close->onClick(on<&MiniGame2_MoleHitter::finish>(this, MOLES_REST_MS));
  clock->every(TICK_MS, on<&MiniGame2_MoleHitter::tick>(this));
}

void MiniGame2_MoleHitter::tick() {
  ++ticks_;
  // The integer division changes the display at every second tick: tick 1 shows 30, tick 2 shows
  // 29, tick 60 shows 0.
  ui_->text_time->text(std::to_string(TICKS / 2 - ticks_ / 2));
  popUp();
  if (ticks_ == SLOW_TICKS + 1)
    JumpNumMc::jump(FF::getBMC("mov.SpeedUp"), *this, {StageLocator::buildWidth / 2, StageLocator::buildHeight / 2}, 0);
  if (ticks_ == TICKS) finish(MOLES_REST_MS);
}

// Fills randomly chosen holes until it chooses one that is already occupied. This way, more animals appear at once if
// few holes are occupied.
void MiniGame2_MoleHitter::popUp() {
  // Repeated entries are weights: two in five animals are moles, one is a miner and two are
  // sticky.
  static const std::vector kinds{Hole::MOLE, Hole::MOLE, Hole::MINER, Hole::STICKY, Hole::STICKY};
  bool fast = ticks_ > SLOW_TICKS, any = false;
  // A hole filled here counts as occupied at once, so the loop ends at the latest when all holes
  // are full. A sinking animal also still occupies its hole.
  for (auto hole = Random::element(holes); !hole->hasMon(); hole = Random::element(holes)) {
    hole->showMon(Random::element(kinds), fast ? 700 : 1000, fast ? 150 : 400);
    any = true;
  }
  if (any) sound(GameSound::effect_maochulai);
}

// Hides the hammer. Otherwise a hammer that is stuck would still invite the player to tap, without any effect.
void MiniGame2_MoleHitter::playEnded() {
  if (nian()) mc_ham_->gotoStatus("hide");
}

// Animals that are visible when the time ends can still be hit.
bool MiniGame2_MoleHitter::takesTouches() const {
  // The hammer is created in realStart(), so it is checked before a touch may use it.
  return state() == State::PLAYING || (state() == State::ENDING && mc_ham_ && !nian());
}

void MiniGame2_MoleHitter::touchDown(Point at) {
  // While the hammer is stuck, a touch anywhere is a pull, and no other animal can be hit.
  if (nian()) return pull();
  // After its last hit an animal stays in view until its time is up, but hitnum is 0, so it gives
  // no more points.
  for (auto& hole : holes)
    if (hole->reaches(at) && hole->curType != Hole::NOBODY && hole->hitnum > 0) return strike(hole);
}

void MiniGame2_MoleHitter::strike(const Ref<Hole>& hole) {
  mc_ham_->moveTo(hole->x, hole->y);
  mc_ham_->gotoAction("hit");
  // A sticky animal gives no points and stops its own timetable in hold(); only the last pull
  // sends it down.
  if (hole->curType == Hole::STICKY) {
    nianhole_ = hole;
    hole->hold();
    return sound(GameSound::effect_skill_slice);
  }
  hole->hit();
  bool last = hole->hitnum == 0;
  sound(last && Random::direction() > 0 ? GameSound::effect_damutong2 : GameSound::effect_damutong1);
  // Points count per hit, so a miner hit twice gives 6 and a mole 2.
  int points = hole->curType == Hole::MINER ? 3 : 1;
  ui_->text_score->text(std::to_string(score += points));
  JumpNumMc::jump(FF::getBMC("mov.Add" + std::to_string(points)), *this, {hole->x, hole->y - 100});
}

void MiniGame2_MoleHitter::hitEnded() {
  // If play has ended during the blow, the hammer must not return to its stuck pose.
  if (!nian() || state() != State::PLAYING) return;
  curniantime_ = PULLS;
  mc_ham_->gotoStatus("nian");
}

void MiniGame2_MoleHitter::pull() {
  // The counter is 0 after the last pull and until hitEnded() sets it again, so taps during the
  // next blow don't count.
  if (curniantime_ == 0) return;
  sound(GameSound::effect_skill_slice, 0.6);
  mc_ham_->gotoAction("nian2");
  nianhole_->shake();
  if (--curniantime_ > 0) return;
  // Four pulls only shake the animal; the fifth lets it sink and frees the hammer for the next
  // strike.
  std::exchange(nianhole_, nullptr)->monOut();
  mc_ham_->gotoStatus("hide");
}
