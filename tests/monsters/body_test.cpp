/*
 * Checks the parts of a monster's view one by one: the body with its poses and worn equipment, the
 * bubbles and movies attached for a time, and the leg that moves the container. Poses are
 * recognised by the tag of the body's current frame. The tests of legs exchange the leg of one
 * standing monster and look at where the container ends up.
 */
#include "framework/frames/bit_movie_clip.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/move_type.h"
#include "monsters/pasture.h"

using BodyTest = Pasture;

TEST_F(BodyTest, IsMeasuredWhenBuiltAndResumesAfterPauses) {
  auto view = standing();
  EXPECT_GT(view->cacheHeight, 60);
  auto body = view->monMov;
  auto pose = [&] { return body->currentFrame()->tag; };
  body->statusWalk();
  Tour::wait(200);
  // The pose is "2m" after 200 ms of walking and "2" again after 370 ms. Neither the repeated call
  // nor the second spent in the pause may shift this.
  body->statusWalk();  // a second call changes nothing
  body->pause();
  Tour::wait(1000);
  EXPECT_EQ(pose(), "2m");
  body->resume();
  Tour::wait(170);
  EXPECT_EQ(pose(), "2");

  // The status lasts for the 500 ms and then ends by itself, even though the standing pose is
  // shown instead.
  body->statusAttack(500, true);  // the monster has no picture for skills or attacks
  EXPECT_EQ(body->status, MonMovStatus::ATTACK);
  EXPECT_EQ(pose(), "2");
  Tour::wait(520);
  EXPECT_EQ(body->status, MonMovStatus::NORMAL);
}

TEST_F(BodyTest, WornEquipmentFollowsThePose) {
  // Takes whichever item of the table is worn at position 4, so the test doesn't depend on an id.
  auto worn = std::ranges::find_if(Table::item_info, [](auto& row) { return row.second.position["position"] == 4; });
  ASSERT_NE(worn, Table::item_info.end());
  auto body = standing()->monMov;
  body->addEquips({worn->second.type},
                  Value::parse(R"({"4": {"2": {"x": 5, "y": 6, "rotation": 30}, "2m": {"x": 7, "hide": true}}})"),
                  true);
  auto hat = body->ornaments().at(0);
  EXPECT_TRUE(hat->visible && hat->x == 5 && hat->width() > 0);
  body->statusWalk();
  // The entry for "2m" gives no rotation, so the 30 degrees of the pose before remain.
  EXPECT_TRUE(!hat->visible && hat->x == 7 && hat->rotation == 30);
  body->updateEquips({});
  EXPECT_FALSE(hat->parent());
}

TEST_F(BodyTest, BubblesAndMoviesDisappearAfterTheirTime) {
  auto view = standing();
  int bare = view->childCount();
  // The longest possible time, which must not overflow and end the bubble at once.
  view->showFace(2, std::numeric_limits<int>::max());
  auto under = view->addMovByClass("mov.hit1", {.at = Movie::FEET, .layer = Movie::UNDER});
  EXPECT_EQ(view->childIndex(under.get()), 1);
  Tour::wait(3000);
  EXPECT_EQ(view->curface, 2);
  // The new face replaces the endless one, and its own 500 ms count. The rest of the wait lets it
  // disappear.
  view->showFace(4, 500);
  Tour::wait(950);
  EXPECT_EQ(view->curface, 0);
  EXPECT_EQ(view->childCount(), bare);
}

struct LegsTest : Pasture {
  Ref<MonView> view = standing();
  // The view gets the leg before init() and the entrance, and init() takes the scale, so a test
  // that changes the scale must do so first.
  Ref<BaseMove> legs(const std::string& type, const std::string& entrance = "none") {
    view->leg = MoveType::getMove(type);
    view->leg->init(view->container, view->oscale);
    view->leg->startWithAction(entrance);
    return view->leg;
  }
};

TEST_F(LegsTest, AllWalksAndJumpsStopOnTheGround) {
  for (auto type : {"1", "2", "3", "4", "5", "9", "10", "11", "12", "unknown"})
    for (int ms : {70, 320, 520}) {
      SCOPED_TRACE(type + (" after " + std::to_string(ms)));
      auto leg = legs(type);
      leg->start();
      Tour::wait(ms);
      EXPECT_FALSE(leg->isStopCompletely());
      auto stopped = make<Calls>();
      // Stopping takes time: the leg first finishes its movement, then reports once, with the
      // container back at its place, angle and scale.
      leg->stopWithFunction(on<&Calls::call>(stopped.get()));
      Tour::wait(700);
      auto& body = *view->container;
      EXPECT_EQ(stopped->count, 1);
      EXPECT_EQ(std::tuple(body.x, body.y, body.rotation, body.scaleX, body.scaleY), std::tuple(0, 0, 0, 0.55, 0.55));
    }
}

TEST_F(LegsTest, FlyersStopInTheAirAndLockedPausesPersist) {
  auto leg = legs("7", "flyDown");
  leg->start();  // as when a fight begins during the monster's entrance, which must still end
  EXPECT_TRUE(leg->readyActioning);
  Tour::wait(550);
  EXPECT_FALSE(leg->readyActioning);
  auto stopped = make<Calls>();
  leg->stopWithFunction(on<&Calls::call>(stopped.get()));
  // A flyer has no ground to return to, so it reports within the call.
  EXPECT_EQ(stopped->count, 1);

  // pause(true) locks the pause. The plain resume() doesn't end it; only resume(true) does.
  leg->pause(true);
  leg->pause();
  leg->resume();
  double held = view->container->y;
  Tour::wait(250);
  EXPECT_EQ(view->container->y, held);
  leg->resume(true);
  Tour::wait(250);
  EXPECT_NE(view->container->y, held);
  EXPECT_TRUE(view->flying());
}

TEST_F(LegsTest, OnlyHeavyMonstersShakeTheGroundAndOnlyOnce) {
  // Counts the shakes instead of showing them.
  struct Shaker : MonView {
    void shakeGround(double, double) override { ++shakes; }
    int shakes = 0;
  };
  for (auto entrance : {"drop", "flyFromL"})
    for (double scale : {0.6, 0.7}) {
      auto shaker = make<Shaker>();
      view = shaker;
      // The scale decides whether a monster is heavy: 0.6 lands quietly, 0.7 shakes the ground
      // once.
      view->container->setScale(view->oscale = scale);
      auto leg = legs(MoveType::STILL, entrance);
      Tour::wait(1600);
      EXPECT_EQ(shaker->shakes, scale > 0.66 ? 1 : 0) << entrance;
      EXPECT_FALSE(leg->readyActioning);
    }
}
