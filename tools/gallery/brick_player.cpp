#include "gallery/brick_player.h"

#include "framework/drivers/enter_frame_driver.h"
#include "gallery/scenes.h"
#include "minigames/brick/brick_ground_center.h"
#include "minigames/brick/match/brick_controls.h"
#include "minigames/brick/match/brick_ground.h"
#include "minigames/brick/screens/brick_ground_panel.h"
#include "runtime/time/inner_loop.h"
#include "ui/popups/pop_center.h"

static Ref<BasePopPanel> topPanelOfBrickGame() {
  // Asking for PopCenter would create it, and the tour would crash at its end when it closes the panels.
  if (!Singleton::hasIns<PopCenter>()) throw std::runtime_error("Open the brick game first: scene \"minigame 6\"");
  return PopCenter::getIns()->topPanel();
}

// Scenes of the brick game for tours: `scene "brick_match 72 4"` opens stage 72 with hero 4, and `scene brick_expert`
// lets the simulated player play the open match.
static const bool match = addScene("brick_match", [] {
  auto before = topPanelOfBrickGame();
  int stage = 1, hero = 1;
  std::sscanf(sceneDetail().c_str(), "%d %d", &stage, &hero);
  BrickGroundCenter::getInstance()->selectStage = make<BrickStage>(stage);
  BrickGroundCenter::getInstance()->p1 = make<BrickHeroVo>(hero);
  if (auto shown = std::dynamic_pointer_cast<BrickScreen>(before)) shown->showOut();
  make<BrickGroundPanel>()->popIn();
});
static const bool expert = addScene("brick_expert", [] {
  auto panel = std::dynamic_pointer_cast<BrickGroundPanel>(topPanelOfBrickGame());
  if (!panel) throw std::runtime_error("no match of the brick game is showing");
  BrickPlayer::takeOver(*panel->ground, BrickPlayer::EXPERT);
});

void BrickPlayer::takeOver(BrickGround& ground, Skill skill, unsigned seed) {
  InnerLoop::EnterLoop inside(ground.loop);
  auto player = make<BrickPlayer>(ground, skill, seed);
  EnterFrameDriver::getIns()->regist(on<&BrickPlayer::play>(player.get()).kept());
}

void BrickPlayer::play() {
  if (ground_.loop->frame() % skill_.looksEvery == 0) look();
  double off = goal_ - ground_.p1->centre().x, near = ground_.p1->speed();
  ground_.controls->key1->key_left->isdown = off < -near;
  ground_.controls->key1->key_right->isdown = off > near;
}

// Predicts when and where a ball or bullet reaches the plank. If it is rising, assumes that it turns back at TURN, the
// usual height of a stage's lowest pieces.
BrickPlayer::Landing BrickPlayer::landing(const BrickMissile& thing) {
  constexpr double PLANK = 1046, TURN = 400;
  auto& flight = *thing.engine;
  double way = flight.speedY > 0 ? PLANK - thing.y : std::abs(thing.y - TURN) + PLANK - TURN;
  double frames = way / std::max(std::abs(flight.speedY), 1.0);
  return {frames, std::abs(std::remainder(thing.x + flight.speedX * frames, 2 * flight.boardMaxX))};
}

double BrickPlayer::noise(double size) { return size * (double(chance_()) / double(chance_.max()) * 2 - 1); }

void BrickPlayer::look() {
  ground_.sendball();
  if (skill_.plans || noise(1) > 0.8) ground_.castSkill();
  std::optional<Landing> next;
  bool falls = false;
  for (auto& ball : ground_.balls)
    if (auto at = landing(*ball); !ball->isBullet && at.frames > -4 && (!next || at.frames < next->frames)) {
      next = at;
      falls = ball->engine->speedY > 0;
    }
  if (!next) return;
  if (!falls) aim_ = noise(skill_.plans ? 45 : 25);
  goal_ = next->x + aim_ + noise(skill_.misjudges * (0.5 + next->frames / 120));
  if (!falls) goal_ = (goal_ + BrickGround::WIDTH / 2) / 2;
  if (skill_.plans || !falls) fetchBullet(*next);
}

void BrickPlayer::fetchBullet(Landing ball) {
  auto& hero = *ground_.p1;
  auto framesFor = [&](double from, double to) { return std::max(std::abs(to - from) - 40, 0.0) / hero.speed(); };
  double soonest = skill_.plans ? ball.frames : 60;
  for (auto& bullet : ground_.bullets) {
    auto at = landing(*bullet);
    if (at.frames < -4 || at.frames > soonest || framesFor(hero.centre().x, at.x) > at.frames + 8) continue;
    if (skill_.plans && at.frames + framesFor(at.x, ball.x) + 20 > ball.frames) continue;
    soonest = at.frames;
    goal_ = at.x;
  }
}
