/*
 * Takes a piece from its first shot to its removal. A timer calls tick(), which shoots through
 * cast(), while hit() takes hit points and finally calls die(). That casts once more and leaves
 * the rest to vanish(), which disposes the piece and lets the ground check whether the match is
 * over. In between, the piece is marked as gone and ignores further hits.
 */
#include "minigames/brick/match/brick_monster_view.h"

#include <map>

#include "framework/drivers/caller.h"
#include "framework/effects/shake_effect.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/match/brick_ground.h"
#include "minigames/brick/match/brick_ground_ui.h"

namespace {
constexpr int VANISH_MS = 200;

struct Monskill {
  int bullets;
  bool aslant;  // true: each bullet has a random direction; false: all fall straight down
  // Power-ups, of which each bullet carries a random one; the first and last are half as likely.
  std::vector<int> buffs = {};
  bool upright = false;  // true: the picture isn't turned in the direction of flight
};
using B = BrickBuffs;
// The keys are the values of vo.skill and vo.dsk. Listing a power-up twice raises its chance: the
// five entries of row 10 weigh 1/2, 1, 1, 1 and 1/2, so small blasts come in 4 of 8 cases, big
// ones in 3 and the twin in 1.
const std::map<int, Monskill> MONSKILLS = {
    {1, {1, true}},
    {2, {1, false, {B::BIG_BLASTS, B::COINS, B::HEAL, B::HASTE, B::SLOW, B::SMALL_BLASTS, B::TWIN, B::TWIN}, true}},
    {3, {1, false}},
    {4, {1, false}},
    {5, {2, true}},
    {6, {1, true}},
    {7, {1, true}},
    {8, {1, false}},
    {9, {1, false, {B::WEB}}},
    {10, {1, false, {B::BIG_BLASTS, B::BIG_BLASTS, B::SMALL_BLASTS, B::SMALL_BLASTS, B::TWIN}}},
    {11, {5, true}},
};
}  // namespace

BrickMonsterView::BrickMonsterView(BrickGround& ground, BrickMonsterVo record, Point place)
    : BrickActor(ground, record.rect, place), vo(std::move(record)) {}

void BrickMonsterView::created() {
  BrickActor::created();
  addChild(ui = FF::getBMC(vo.ui));
  ui->stopFrame = 1;
  ui->gotoAndStop(1);
  if (vo.skill > 0 && vo.skillcd > 0) Caller::delayCall(on<&BrickMonsterView::tick>(this), vo.skillcd, 0);
}

void BrickMonsterView::tick() {
  if (ui->totalFrames() > 1) ui->gotoAndPlay(2);
  // If the match isn't running, the shot is dropped, not postponed.
  if (ground.running()) cast(vo.skill);
}

void BrickMonsterView::cast(int skill) {
  auto row = MONSKILLS.find(skill);
  // A number without a row shoots nothing, so die() can pass vo.dsk without a test.
  if (row == MONSKILLS.end()) return;
  auto& [bullets, aslant, buffs, upright] = row->second;
  for (int i = 0; i < bullets; ++i) {
    auto bullet = make<BrickBulletView>(ground, vo, centre(), aslant, Random::element(buffs));
    if (upright) bullet->rotation = 0;
    ground.addBullet(bullet);
  }
}

void BrickMonsterView::hit(const BrickBallView& ball) {
  if (vo.wall || gone) return;
  // A hit takes at least one point: an attack of 5 against a defence of 8 still does a damage of
  // 1.
  int damage = std::max(ground.p1->vo->all_atk() - vo.def, 1);
  vo.hp -= damage;
  if (vo.mon) {
    make<ShakeEffect>(0, 4)->startEffect(ui);
    ground.showNum(damage, {ball.hitrect.x, ball.hitrect.y});
    ground.ui->ui_moninfo->showHurt(vo, damage);
    BrickGameSound::play(BrickGameSound::hitMonster, 0.7);
  } else {
    BrickGameSound::play(BrickGameSound::hitWall);
  }
  if (vo.hp <= 0) return die();
  // Since hp is above zero here, the result never passes the last frame. With 4 frames and 3 hit
  // points, a loss of 1 shows frame 2 and a loss of 2 shows frame 3.
  if (!vo.mon) ui->gotoAndStop(1 + ui->totalFrames() * (vo.hpmax - vo.hp) / vo.hpmax);  // shows cracks
}

void BrickMonsterView::die() {
  vo.hp = 0;
  gone = true;
  BrickGameSound::play(BrickGameSound::monsterDie);
  BrickGameSound::play(BrickGameSound::monsterdie(vo.type));
  cast(vo.dsk);
  ground.playOnce("mov.boom1", centre())->setScale(ui->width() / 100);
  // tick() doesn't test `gone`, so without this a broken piece could shoot again before it
  // vanishes.
  Caller::stopCall(on<&BrickMonsterView::tick>(this));
  Caller::delayCall(on<&BrickMonsterView::vanish>(this), VANISH_MS);
}

void BrickMonsterView::vanish() {
  ui->stop();
  dispose();
  ground.checkGameOver();
}
