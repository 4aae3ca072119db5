/*
 * Checks when attacks take effect and how they look, on single monsters outside a real fight. An
 * attack from the table names a hit action, which moves the attacker's container and reports the
 * blow and the end through callbacks, and for shooters a rocket. Hit effects are placed by the
 * positions of target and hitter, while bullets fly on their own clock until they set their remove
 * flag.
 */
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "monsters/attacks/attack_row.h"
#include "monsters/attacks/base_attack.h"
#include "monsters/attacks/bullet.h"
#include "monsters/attacks/hit_action.h"
#include "monsters/attacks/rocket_type.h"
#include "monsters/mon_mov.h"
#include "monsters/pasture.h"
#include "runtime/display/art.h"
#include "runtime/system/file.h"
#include "runtime/time/inner_loop.h"

using AttackTest = Pasture;

TEST_F(AttackTest, HitsLandOnTimeAndEndWhereTheyStarted) {
  // Milliseconds until the blow and until the end, for the ids from 1 on. The sixth pair, {0,
  // 400}, means that action 6 hits at once but ends after 400 ms.
  constexpr std::pair<int, int> TIMES[] = {{200, 400}, {100, 300}, {200, 400}, {200, 400}, {0, 0},
                                           {0, 400},   {100, 200}, {200, 300}, {200, 400}, {200, 300}};
  auto view = standing();
  for (int id = 1; auto [blow, length] : TIMES) {
    SCOPED_TRACE(id);
    auto action = HitActionType::getHitAction(std::to_string(id++));
    // Calls measures time from its creation, so the counters are made right before the action
    // starts.
    auto hit = make<Calls>(), over = make<Calls>();
    action->init(view->container);
    action->onHit = on<&Calls::call>(hit.get());
    action->onComplete = on<&Calls::call>(over.get());
    action->start();
    Tour::wait(500);
    action->stop();
    EXPECT_TRUE(hit->count == 1 && over->count == 1);
    EXPECT_NEAR(hit->afterMs, blow, 1);
    EXPECT_NEAR(over->afterMs, length, 1);
    auto& body = *view->container;
    // Every action must undo its movement completely, or the offsets would add up from one attack
    // to the next.
    EXPECT_EQ(std::tuple(body.x, body.y, body.scaleX, body.scaleY), std::tuple(0, 0, 0.55, 0.55));
  }
}

TEST_F(AttackTest, HitsLeanForwardAndFinishDespiteOtherAnimations) {
  auto view = standing();
  view->monMov->scaleX = -1;
  auto action = HitActionType::getHitAction(HitActionType::HORIZON_HIT);
  auto over = make<Calls>();
  action->init(view->container);
  action->onComplete = on<&Calls::call>(over.get());
  action->start();
  Tour::wait(200);
  EXPECT_EQ(view->container->x, 20);
  // A second animation takes over the same container in the middle of the action. The end must be
  // reported all the same, or whoever waits for it would hang.
  tween(view->container, 0.05, {To::x(0), To::scaleY(1)});
  Tour::wait(250);
  EXPECT_EQ(over->count, 1);
}

TEST_F(AttackTest, EveryAttackHasItsMoviesSoundsAndParts) {
  for (auto& [id, row] : Table::monster_setting.attack.map()->rows()) {
    SCOPED_TRACE(id);
    auto attack = AttackType::getAttack(id);
    EXPECT_TRUE(AttackRow::find(id)) << "this attack is missing in attack_catalogue.cpp";
    EXPECT_NE(attack->attackname(), "");
    EXPECT_TRUE(HitActionType::getHitAction(attack->type_action));
    // An attack has a known rocket exactly if it shoots.
    EXPECT_EQ(bool(RocketType::getAttack(attack->type_rocket)), attack->shotter);
    for (auto& movie : attack->movies()) EXPECT_TRUE(Art::has(movie)) << movie;
    EXPECT_TRUE(attack->sound_hit_snd().starts_with("data/snd/effect/"));
  }
  EXPECT_EQ(AttackType::getAttack("102")->movie_hit, "mov.hit36");
  // The id with a letter is still of type 109, with its own bullet speed, and an unknown id falls
  // back to the jump.
  auto fast = AttackType::getAttack("109a"), unknown = AttackType::getAttack("0");
  EXPECT_EQ(std::pair(fast->type, fast->spd_bullet), std::pair(std::string("109"), 25));
  EXPECT_EQ(unknown->type_action, HitActionType::JUMP_HIT);
}

TEST_F(AttackTest, HitEffectsDependOnTheSideAndAlternate) {
  // The target stands at 300. A hitter at 200 counts as left of it, one at the same place as
  // right.
  auto target = standing(300), left = standing(200), same = standing(300);
  auto hit = [&](const char* id, auto& hitter) { return AttackType::getAttack(id)->getHitMv(*target, *hitter); };
  EXPECT_LE(hit("1", left)->x, -20);
  EXPECT_GE(hit("1", same)->x, 20);
  EXPECT_LE(hit("17", same)->x, -10);
  EXPECT_EQ(hit("14", same)->scaleX, -1.3);
  EXPECT_EQ(hit("36", same)->scaleY, 1.1);
  EXPECT_EQ(std::fmod(hit("47", left)->rotation, 360), 0);

  // The side alternates within each attack object, so the same three objects are used in all
  // rounds.
  auto claws = AttackType::getAttack("8"), tail = AttackType::getAttack("20"), guns = AttackType::getAttack("19");
  for (bool first : {true, false, true}) {
    EXPECT_EQ(claws->getHitMv(*target, *left)->rotation < 0, first);
    EXPECT_EQ(tail->getHitMv(*target, *left)->scaleY, first ? -1.3 : 1.3);
    EXPECT_EQ(guns->shooterFloatX(), first ? -5 : 38);
  }
}

TEST_F(AttackTest, ThrownBulletsRisePauseAndFollowTheirTarget) {
  for (double side : {1, -1}) {
    auto master = standing(320), target = standing(320 + 390 * side);
    auto bullet = make<Bullet>();
    auto fight = make<InnerLoop>(1);
    fight->run();
    {
      // The bullet is launched inside the fight's loop, so that it rests whenever the fight does.
      InnerLoop::EnterLoop inside(fight);
      bullet->launch(target, *master, AttackType::getAttack("4"));
    }
    ASSERT_EQ(bullet->allTime, 1000);
    double start = bullet->container->y;
    EXPECT_NEAR(bullet->container->rotation, side > 0 ? -45 : 225, 1e-9);
    // Flies for 300 + 200 = 500 of its 1000 ms; the two rests of 2000 ms don't count. Half way it
    // is 195 higher, which is half of the distance of 390.
    for (int flight : {300, 200}) {
      fight->resting = true;
      Tour::wait(2000);
      fight->resting = false;
      Tour::wait(flight);
    }
    EXPECT_NEAR(bullet->container->y, start - 195, 1e-9);

    target->y = 200;
    // From here on the bullet aims at the target's last place, y 200, and ignores the move to 900.
    bullet->lostTarget();
    target->y = 900;
    bullet->step();
    // 980 ms of flight in all, just before the arrival; the next 40 ms pass it.
    Tour::wait(480);
    EXPECT_FALSE(bullet->remove);
    Tour::wait(40);
    EXPECT_TRUE(bullet->remove);
    EXPECT_NEAR(bullet->y, 200, 10);
    EXPECT_NEAR(bullet->container->rotation, side > 0 ? 45 : 135, 1);
  }
}

TEST_F(AttackTest, PointBlankBulletsArriveWithTheNextFrame) {
  auto bullet = make<Bullet>();
  // Both stand at the same place, so the flight has no length. The bullet must still outlive
  // launch() itself.
  bullet->launch(standing(), *standing(), AttackType::getAttack("4"));
  EXPECT_FALSE(bullet->remove);
  Tour::wait();
  EXPECT_TRUE(bullet->remove);
}
