/*
 * Runs a match from the setup of the field to the announcement of its end. prepareGame() builds
 * the field, startGame() leads through tutorial pages or directly to gameRun(), and from then on
 * mainEnterHandler() moves everything once per frame. Objects on the field act on the match
 * through methods such as hurt() and addBullet(), and leave it by setting `gone`. Methods that can
 * be called from outside enter the match's own loop before they schedule work in it.
 */
#include "minigames/brick/match/brick_ground.h"

#include "framework/drivers/caller.h"
#include "framework/effects/shake_effect.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_event.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/match/brick_controls.h"
#include "minigames/brick/match/brick_ground_ui.h"
#include "minigames/brick/match/jump_number.h"
#include "minigames/brick/match/tip_show.h"
#include "runtime/display/clip.h"
#include "runtime/time/inner_loop.h"
#include "ui/popups/alert.h"
#include "ui/popups/logo_show.h"

namespace {
constexpr int TUTORIAL_STAGES = 3;
constexpr int SUPPLY_MS = 10'000, SUPPLY_CHEST = 20;
// Subtracted from the hit points of every piece, because the table is balanced for two players with keyboards.
constexpr int LIFE_RELIEF = 6;
constexpr int FINISH_MS = 500;

// Iterates by index, because step() may add objects to the list.
template <class T>
void stepAll(const std::vector<Ref<T>>& all) {
  // The size is read again in each round, so objects added during the frame also take their first
  // step in it. `one` is a copy of the Ref, because an addition can move the list's storage.
  for (size_t i = 0; i < all.size(); ++i)
    if (auto one = all[i]; !one->gone) one->step();
}

template <class T>
void cleanUp(std::vector<Ref<T>>& all) {
  std::erase_if(all, [](auto& one) { return one->gone; });
}
}  // namespace

BrickGround::BrickGround(Ref<BrickStage> stage, Ref<BrickHeroVo> hero, uint64_t seed)
    : gs(std::move(stage)), loop(make<InnerLoop>(seed)), hero_(std::move(hero)) {}

void BrickGround::created() {
  VuSprite::created();
  // With 10 stages per chapter, stage 10 gives 9 / 10 + 1 = 1 and stage 11 gives 10 / 10 + 1 = 2.
  int chapter = (gs->level - 1) / BrickDataCenter::ChapterStageNum() + 1;
  addChild(FF::getMC("bg.bg" + std::to_string(chapter)));
  addChild(layer_main = make<Container>());
  addChild(ui = make<BrickGroundUI>("ui.BrickScoreGroundUI"));
  addChild(layer_top = make<Container>());
  // This layer lies above the buttons and would otherwise take their taps.
  layer_top->tappable(false);
  controls = make<BrickControls>(ui->mc_skill, on<&BrickGround::sendball>(this), on<&BrickGround::castSkill>(this));
  numbers_ = make<BasePool<JumpNumber>>();
  prepareGame();
}

void BrickGround::prepareGame() {
  InnerLoop::EnterLoop inside(loop);
  hp = hpmax = hero_->all_hp();
  def = hero_->all_def();
  ui->prepare(gs->level, hero_->type, def);
  ui->updateInfo(hp, hpmax);

  awaitSupply();
  for (auto& piece : gs->monsters().list()) addMonster(piece["type"].whole(), {piece["x"].num(), piece["y"].num()});

  // The hero has to come before the ball, whose constructor reads its speed from p1 and whose
  // hold() places it at the hero.
  p1 = make<BrickHeroView>(*this, hero_);
  layer_main->addChild(p1);
  auto ball = make<BrickBallView>(*this, Point{});
  ball->hold();
  addBall(ball);
}

void BrickGround::dispose() {
  // A call of startGame2() or gameRun() that arrives after this returns at once instead of
  // starting play.
  gameOver = true;
  running_ = false;
  loop->end();
  controls->dispose();
  VuSprite::dispose();
}

// ---- start, pause and end --------------------------------------------------------------------------------------

void BrickGround::startGame() {
  if (gs->level > TUTORIAL_STAGES) return startGame2();
  auto pages = make<LogoShow>(on<&BrickGround::startGame2>(this), "ui.tech" + std::to_string(gs->level));
  pages->time_in = pages->time_out = 500;
  pages->time_wait = 7000;
  layer_top->addChild(pages);
  tutorial_ = pages;
  // begun_ is still false, so this only starts the pages. Play begins when they call startGame2().
  resume();
}

void BrickGround::startGame2() {
  if (gameOver) return;
  tutorial_.reset();
  InnerLoop::EnterLoop inside(loop);
  auto tips = make<TipShow>(gs->tips());
  layer_top->addChild(tips);
  tips->start();
  gameRun();
}

void BrickGround::gameRun() {
  if (gameOver) return;
  begun_ = true;
  resume();
}

void BrickGround::resume() {
  paused_ = false;
  // Continues the tutorial after a short delay. Otherwise, the tap that has ended the pause would also turn its page.
  if (auto pages = tutorial_.lock()) Caller::delayCall(on<&LogoShow::start>(pages.get()), 50);
  if (!begun_) return;
  InnerLoop::EnterLoop inside(loop);
  running_ = true;
  awaitSupply();
  controls->unlock();
  play_->eachFrame(on<&BrickGround::mainEnterHandler>(this));
}

void BrickGround::gamePause() {
  // The pages run outside the match's loop. Their delayed start from resume() may still be pending
  // and has to be stopped too, or they would begin to turn during the pause.
  if (auto pages = tutorial_.lock()) {
    InnerLoop::LeaveLoop outside;
    Caller::stopCall(on<&LogoShow::start>(pages.get()));
    pages->stop();
  }
  InnerLoop::EnterLoop inside(loop);
  paused_ = true;
  running_ = false;
  controls->lock();
  play_->end();
}

void BrickGround::backGame() {
  if (gameOver) return;
  InnerLoop::EnterLoop inside(loop);
  // With this flag, BrickResult::pay() gives no coins, however far the match had got.
  back_ = true;
  finishGame(false);
}

void BrickGround::checkGameOver() {
  // The hit points decide the result, so a hero who falls in the same moment as the last piece has
  // lost.
  if (!gameOver && decided()) finishGame(hp > 0);
}

// Walls can't be broken and don't count, so a field with nothing but walls, or with nothing at
// all, is cleared. A broken piece counts until cleanUp() has removed it from the list.
bool BrickGround::decided() const {
  return gameOver || hp <= 0 || std::ranges::all_of(monsters, [](auto& piece) { return piece->vo.wall; });
}

void BrickGround::finishGame(bool won) {
  // Set first, so that checkGameOver() and backGame() can't finish the match a second time during
  // the delay below.
  gameOver = true;
  win_ = won;
  gamePause();
  Caller::delayCall(on<&BrickGround::realFinishGame>(this), FINISH_MS);
}

void BrickGround::realFinishGame() {
  // The listeners' work must not belong to the match's loop, which ends with dispose().
  InnerLoop::LeaveLoop outside;
  announce(BrickEvent::HIDE_OUT);
}

BrickResult BrickGround::result() const { return {.win = win_, .back = back_, .hp = hp, .hpmax = hpmax}; }

// ---- play ------------------------------------------------------------------------------------------------------

void BrickGround::mainEnterHandler() {
  // The hero moves first, so that balls and bullets meet the plank at its new place.
  p1->step(controls->direction());
  stepAll(balls);
  stepAll(bullets);
  // Removal waits until the steps are over, because they go through these lists themselves.
  cleanUp(monsters);
  cleanUp(bullets);
  cleanUp(balls);
}

void BrickGround::sendball() {
  if (!running_) return;
  for (auto& ball : balls) ball->release();
}

void BrickGround::castSkill() {
  InnerLoop::EnterLoop inside(loop);
  if (running_) p1->startSkill();
}

void BrickGround::awaitSupply() {
  auto supply = on<&BrickGround::supTimerHandler>(this);
  // Both prepareGame() and resume() come here; the check prevents a second timer beside the first.
  if (!play_->waitsFor(supply)) play_->every(SUPPLY_MS, supply);
}

// Drops a blast from above if no creature is left, because then nothing else on the field shoots power-ups.
void BrickGround::supTimerHandler() {
  if (std::ranges::any_of(monsters, [](auto& piece) { return piece->vo.mon; })) return;
  auto buff = Random::element<int>({BrickBuffs::BIG_BLASTS, BrickBuffs::SMALL_BLASTS});
  Point above{double(Random::integer(1, WIDTH)), -80};
  addBullet(make<BrickBulletView>(*this, BrickMonsterVo(SUPPLY_CHEST), above, false, buff));
}

void BrickGround::addBall(const Ref<BrickBallView>& ball) {
  layer_main->addChild(ball);
  balls.push_back(ball);
}

void BrickGround::addBullet(const Ref<BrickBulletView>& bullet) {
  layer_main->addChild(bullet);
  bullets.push_back(bullet);
}

BrickMonsterView& BrickGround::addMonster(int type, Point place) {
  BrickMonsterVo vo(type);
  // A piece with 20 hit points gets 14, and one with 4 gets 1 instead of -2.
  vo.hp = vo.hpmax = std::max(vo.hpmax - LIFE_RELIEF, 1);
  // A skillcd of 0 has to stay 0, because it marks a piece that doesn't shoot. A value of 2000
  // becomes 3000 to 4000.
  if (vo.skillcd > 0) vo.skillcd += 500 + Random::integer(500, 1500);  // so that creatures don't shoot at the same time
  auto piece = make<BrickMonsterView>(*this, std::move(vo), place);
  layer_main->addChild(piece);
  return *monsters.emplace_back(piece);
}

void BrickGround::hurt(int attack, Point place) {
  // An attack of 12 against a defence of 5 costs 7 points; an attack of 3 still costs 1.
  int damage = std::max(attack - def, 1);
  hp = std::max(hp - damage, 0);
  BrickGameSound::play(BrickGameSound::hurt, 0.7);
  make<ShakeEffect>(5)->startEffect(refTo(this));
  showNum(damage, {place.x, place.y - 40});
  ui->onHurt();
  ui->updateInfo(hp, hpmax);
  // Comes last, so that the display already shows the final hit points when the match ends.
  checkGameOver();
}

void BrickGround::heal(int points) {
  hp = std::min(hp + points, hpmax);
  ui->updateInfo(hp, hpmax);
}

// ---- effects ---------------------------------------------------------------------------------------------------

Ref<BitMovieClip> BrickGround::playOnce(const std::string& movie, Point place, int fps) {
  // The clip is returned so that the caller can still adjust it, as sendBoom() does with its
  // scale.
  auto clip = Alert::showOnceBMC(movie, place.x, place.y, fps);
  layer_main->addChild(clip);
  return clip;
}

void BrickGround::showNum(int number, Point place) {
  // Numbers come from a pool, because hits are frequent, and jump() receives the pool along with
  // the number.
  auto shown = numbers_->get();
  layer_main->addChild(shown);
  shown->jump(number, place, numbers_);
}
