/*
 * Lets monsters, eggs and nests live on a GroundArea and checks crowding, carrying and above all
 * growth. Growth starts in the data: grow() raises the mode and the count of unseen stages and
 * announces it, and the view then plays a light with a fanfare before it shows the new stage. The
 * count goes back to zero only when the player could see this, so a light that was covered, left
 * or carried away starts again. Tests interrupt the light at chosen times and then look at
 * visibility, colours, sound and that count.
 */
#include "framework/drivers/enter_frame_driver.h"
#include "framework/frames/ff.h"
#include "game/centers/session/game.h"
#include "game/model/bag_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/stack_ground_mon.h"
#include "monsters/farm/stack_view.h"
#include "monsters/farm/store_ground_mon.h"
#include "monsters/mon_mov.h"
#include "monsters/pasture.h"
#include "runtime/display/clip.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/sound/sound_center.h"

// The area lies in a container of its own, so that tests can shift the whole ground or take it off
// the stage. It has to be resumed before its monsters live.
struct FarmTest : Pasture {
  FarmTest() {
    stage->addChild(ground);
    ground->addChild(area);
    area->resume();
  }
  // Two calls for an egg give preMode 1, mode 2 and two unseen stages. The data must be complete
  // before the event, because listeners read it.
  static void grow(const Ref<MonsterVo>& mon) {
    mon->preMode = mon->mode++;
    ++mon->unseen;
    announce(QELEvent::MONSTER_MODE_CHANGE, mon);
  }
  static bool fanfare() {
    constexpr int CHANNEL = 52;
    auto& sounds = SoundCenter::getIns()->soundChannel;
    // Looks for the channel first, because [] on a map would add an empty entry.
    return sounds.contains(CHANNEL) && sounds[CHANNEL]->status == VuSound::PLAYING;
  }
  static constexpr int FIVE_STARS = 5022010;
  Ref<Container> ground = make<Container>();
  Ref<GroundArea> area = make<GroundArea>(Rect{40, 500, 560, 400});
};

TEST_F(FarmTest, ACrowdSpreadsOutButStaysOnItsGround) {
  // Others may push a monster this far off its ground, until its next walk leads it back.
  constexpr double PUSHED_OUT = 30;
  // All eight begin within 35 by 21 pixels, so they overlap and have to push each other apart.
  for (int i = 0; i < 8; ++i) area->addMonsterByVo(monster())->moveTo(60 + i * 5, 520 + i * 3);
  Tour::wait(20000);
  for (auto& one : area->monsters) {
    EXPECT_TRUE(one->x >= 40 - PUSHED_OUT && one->x <= 600 + PUSHED_OUT && one->y >= 500 - PUSHED_OUT &&
                one->y <= 900 + PUSHED_OUT)
        << one->x << " " << one->y;
    // Two monsters may be close in one direction, as long as they are far enough apart in the
    // other.
    for (auto& other : area->monsters)
      EXPECT_TRUE(one == other || std::abs(one->x - other->x) > 62 || std::abs(one->y - other->y) > 31);
  }
}

TEST_F(FarmTest, CarriedMonstersStayInsideAndDropWithoutATap) {
  auto view = area->addMonsterByVo(monster());
  auto taps = make<Calls>();
  view->addEventListener(GroundMon::VIEW_MONSTER, on<&Calls::call>(taps.get()));
  // Keeps the monster from walking off by itself, so that only the drag moves it.
  view->freq = 0;
  view->monMov->statusWalk();
  // The drag leads far above the ground, whose upper edge is at 500, so the monster must land
  // exactly there.
  Tour::drag("mon_1001020", 0, -420);
  Tour::wait(1000);
  EXPECT_EQ(std::tuple(view->y, view->monMov->status), std::tuple(500, MonMovStatus::NORMAL));
  EXPECT_TRUE(view->activity);
  EXPECT_EQ(taps->count, 0);
  Tour::tap("mon_1001020");
  // One tap comes before this and one after it, but a single report is expected.
  area->libMode = true;
  Tour::tap("mon_1001020");
  EXPECT_EQ(taps->count, 1);
}

TEST_F(FarmTest, OtherMonstersReactToAFace) {
  auto one = area->addMonsterByVo(monster()), other = area->addMonsterByVo(monster());
  auto hen = area->addStackMonsterByVo(monster(), true);
  announce(QELEvent::MONSTER_FACE, one->vo, 13);
  // The face 13 is answered with 14 by the ordinary monster, but not by the one added as a hen.
  EXPECT_EQ(std::tuple(one->curface, other->curface, hen->curface), std::tuple(13, 14, 0));
}

TEST_F(FarmTest, EggsHatchInTheirNestAndGrowInPlace) {
  auto egg = monster(0);
  auto stack = make<StackVo>();
  stack->monsterId = egg->id;
  area->stackPoints[1] = {300, 700};
  auto slot = area->addStackByVo(stack, 1);
  Weak<GroundMon> gone = area->addStackMonsterByVo(egg);
  // A plain pointer, since a Ref kept here would prevent the check at the end that the area has
  // let go of the monster. It mustn't be used after the removal.
  auto view = gone.lock().get();
  // Whether the monster is visible, its shown stage and the stage of its nest. All three must
  // change together when the light bursts, between 500 and 900 ms.
  auto seen = [&] { return std::tuple(view->visible, view->curMode, int(slot->curmode)); };
  const std::tuple asAnEgg(false, 0, 0), young(true, 1, 1), grown(true, 2, 2);
  EXPECT_EQ(seen(), asAnEgg);

  view->monMov->scaleX = -1;
  grow(egg);
  Tour::wait(500);
  EXPECT_EQ(seen(), asAnEgg) << "the egg is still shown while the light gathers";
  Tour::wait(400);
  EXPECT_EQ(seen(), young);
  // The young monster appears at its nest, one pixel lower, and keeps facing the way the egg did.
  EXPECT_EQ(std::tuple(view->x, view->y, view->curFaceto()), std::tuple(300, 701, -1));
  Tour::wait(2500);
  EXPECT_GT(view->y, 710) << "the monster steps aside, so that the balloons don't cover it";

  // The second growth happens wherever the monster stands now, not back at the nest.
  view->moveTo(500, 600);
  grow(egg);
  Tour::wait(900);
  EXPECT_EQ(seen(), grown);
  EXPECT_EQ(std::tuple(view->x, view->y), std::tuple(500, 600));

  stack->monsterId = 0;
  announce(QELEvent::MONSTER_REMOVE_STACK, egg, "moveroom");
  EXPECT_EQ(slot->curmode, StackViewUI::EMPTY);
  Tour::wait(1600);
  EXPECT_TRUE(gone.expired());
  EXPECT_EQ(area->addStackByVo(stack, 3)->curmode, StackViewUI::BLOCK);
}

TEST_F(FarmTest, CoveredBirthsRestartAndAreShownOnlyOnce) {
  auto popup = make<TRELPopPanel>();
  auto mon = monster(0, FIVE_STARS);
  auto view = area->addStackMonsterByVo(mon);
  auto lit = [] { return Tour::shows("mc_shells"); };
  auto leave = [&] { area->pause(), stage->removeChild(ground); };
  auto comeBack = [&] { stage->addChild(ground), area->resume(); };
  // Covered, a birth shows no light, plays no fanfare and doesn't reveal the monster. Uncovered,
  // it begins anew: after 500 ms the light is there, but the monster isn't yet.
  auto coveredBy = [&](const auto& cover, const auto& uncover) {
    cover();
    Tour::wait(1500);
    EXPECT_FALSE(lit() || fanfare() || view->visible);
    uncover();
    Tour::wait(500);
    EXPECT_TRUE(lit() && fanfare() && !view->visible);
  };
  auto open = [&] { popup->popIn(); };
  auto close = [&] { popup->showOut(); };

  open();
  grow(mon), grow(mon);
  // The popup is already open, so there is nothing left to do to cover the birth.
  coveredBy([] {}, close);
  coveredBy(open, close);
  coveredBy(leave, comeBack);
  open();
  auto card = make<Container>();
  popup->addChild(card);
  // Shows the same birth on a card as well, while the one on the ground is covered.
  StackGroundMon::showBirth(mon, make<Container>(), *card, {});
  Tour::wait(300);
  close();
  Tour::wait(300);
  EXPECT_TRUE(lit() && fanfare()) << "closing the card only ends its own light and fanfare";
  // Opens a popup over the birth for one frame, and again a little later in each round. One of these frames is that in
  // which the light bursts.
  for (int frames = 38; mon->unseen; ++frames) {
    open(), Loop::step(), close();
    // One frame lasts 8 seconds, as if the phone had been in standby.
    for (int i = 0; i < frames; ++i) Loop::step(i == 20 ? 8000 : 16);
    int unseen = mon->unseen;
    open(), Loop::step();
    // A frame in which the popup covers the light must not count the birth as seen.
    EXPECT_EQ(mon->unseen, unseen);
    close();
  }
  EXPECT_TRUE(view->visible && view->selecting);
  Tour::wait(2000);
  EXPECT_FALSE(lit() || view->selecting);
  // Nothing is unseen any more, so neither the return nor the repeated event may play the light
  // again.
  leave(), comeBack();
  announce(QELEvent::MONSTER_MODE_CHANGE, mon);  // the event is sent a second time
  Tour::wait(300);
  EXPECT_FALSE(lit());

  auto hasty = monster(0, FIVE_STARS);
  area->addStackMonsterByVo(hasty);
  grow(hasty);
  Tour::wait(400);
  // The second growth comes while the first light still gathers. Both stages stay unseen until the
  // one light has shown them.
  grow(hasty);
  Tour::wait(500);
  EXPECT_TRUE(hasty->unseen == 2 && Tour::shows("mc_stars")) << "the light for both stages is shown";
  Tour::wait(2500);

  auto young = monster(1);
  view = area->addStackMonsterByVo(young);
  view->moveTo(200, 600);
  grow(young);
  Tour::wait(300);
  EXPECT_TRUE(Tour::shows("mc_stars") && !lit()) << "only eggs have shells";
  Tour::drag("mon_1001020", 100, 0);
  Tour::wait(300);
  EXPECT_GT(view->x, 250);
  // The stars travel with the monster while it is carried.
  EXPECT_EQ(Tour::need("mc_stars")->parent()->x, view->x);
}

TEST_F(FarmTest, InterruptedGrowthRestoresTheMonstersColours) {
  auto popup = make<TRELPopPanel>();
  auto mon = monster(1, FIVE_STARS);
  auto view = area->addStackMonsterByVo(mon);
  view->freq = 0;
  view->moveTo(300, 700);
  // Keeps hold of the old body, because the view exchanges its own when the light is over.
  Ref<Node> young = view->monMov;
  // A large red offset means that the body is drawn in white by the light.
  auto white = [&] { return young->colour().rOff > 200; };
  // Presses and moves without letting go, so the monster stays in the player's hand until
  // Tour::release.
  auto carry = [] { Tour::press("mon_5022010"), Input::pointerMove({330, 680}); };
  struct {
    const char* what;
    std::function<void()> lose, back;
  } ways[] = {{"covered", [&] { popup->popIn(); }, [&] { popup->showOut(); }},
              {"drawn aside", [&] { ground->x = -301; }, [&] { ground->x = 0; }},
              {"set back", [&] { mon->mode = 1, mon->unseen = 0; }, [] {}},
              {"carried", carry, &Tour::release}};
  for (auto& [what, lose, back] : ways) {
    // After most interruptions the stage is still unseen and the light restarts by itself. Only
    // the first round and the one after "set back", which clears the count, have to grow the
    // monster again.
    if (!mon->unseen) grow(mon);
    Tour::wait(600);
    EXPECT_TRUE(white() && fanfare()) << what;
    lose();
    Tour::wait(20);
    // One frame or so after the interruption, colour, sound and stars must all be gone, or the
    // monster would stay white.
    EXPECT_TRUE(young->colour() == ColourTransform() && !fanfare() && !Tour::shows("mc_stars")) << what;
    back();
    Tour::wait(20);
  }
  Tour::wait(1000);
  EXPECT_TRUE(white() && view->curMode == MonsterVo::GROWN && view->monMov == young)
      << "the new body appears out of the light";
  Tour::wait(600);
  EXPECT_TRUE(view->monMov != young && view->monMov->colour() == ColourTransform() && view->monMov->alpha == 1);
}

TEST_F(FarmTest, OffScreenMonstersKeepTheirColoursAndReturn) {
  auto mon = monster(1);
  auto view = area->addStackMonsterByVo(mon);
  view->freq = 0;
  view->moveTo(300, 700);
  // Kept in a variable, because the same handler is needed again to remove it.
  auto glide = on(view.get(), [&] { ground->x = -301; });
  EnterFrameDriver::getIns()->regist(glide);  // moves the monster out of sight in the first frame of its light
  grow(mon);
  Tour::wait(1000);
  EXPECT_TRUE(view->monMov->colour() == ColourTransform());
  EnterFrameDriver::getIns()->remove(glide);
  ground->x = 0;
  // The ground ends at x 600. The monster must walk back, and then its birth is finally shown.
  view->moveTo(700, 700);  // as if other monsters had pushed this one
  Tour::wait(1000);
  EXPECT_EQ(mon->unseen, 0);
}

TEST_F(FarmTest, BirthStarsDisappearWhenMonstersLeaveOrAreCarried) {
  // A reference into the shared settings, which outlive this test, so the value is put back at the
  // end.
  auto& quality = Game::getIns()->setting->quality;
  auto mon = monster(1);
  auto leave = [&] { announce(QELEvent::MONSTER_REMOVE_STACK, mon, "moveroom"); };
  auto carry = [] { Tour::drag("mon_1001020", 60, 0); };
  for (auto& [picture, go] : std::vector<std::pair<int, std::function<void()>>>{{3, carry}, {3, leave}, {1, leave}}) {
    quality = picture;
    // Removes the monster of the round before, so that its stars can't be mistaken for the new
    // ones.
    area->gcAllMonster();
    area->addStackMonsterByVo(mon = monster(1))->moveTo(300, 700);
    grow(mon);
    Tour::wait(1000);
    EXPECT_TRUE(Tour::shows("mc_stars"));
    go();
    Tour::wait(20);
    EXPECT_FALSE(Tour::shows("mc_stars")) << picture;
  }
  quality = 3;
}

TEST_F(FarmTest, BirthsEndEvenIfTheirDrawingIsMissing) {
  for (bool missing : {true, false}) {
    auto egg = monster(0);
    auto view = area->addStackMonsterByVo(egg);
    // Replaces the drawing either by nothing or by an empty clip without the expected parts. In
    // both cases the monster must appear and the stage count as seen; without any drawing this
    // takes no more than 100 ms.
    FF::hackMCApplication["ui.Birth"] = [=] { return missing ? nullptr : make<Clip>(); };
    grow(egg);
    Tour::wait(missing ? 100 : 2600);
    EXPECT_TRUE(view->visible && egg->unseen == 0 && !view->selecting) << missing;
  }
  // The replacement applies to the whole program and would spoil later tests.
  FF::hackMCApplication.clear();
}

TEST_F(FarmTest, EquipmentPutOnDuringGrowthIsWornAfterwards) {
  auto mon = monster(1);
  auto view = area->addStackMonsterByVo(mon);
  grow(mon);
  Tour::wait(1000);
  auto drawn = std::ranges::find_if(Table::item_info, [](auto& row) { return row.second.position["position"] == 4; });
  auto hat = make<EquipVo>(drawn->second.type);
  hat->id = 1;
  // The monster refers to its equipment by id, so the hat must be in the bag before it is put on.
  Master->bag->add(hat);
  mon->equip(hat->part(), hat->id);
  announce(QELEvent::MONSTER_EQUIP_CHANGE, mon, hat->part(), true);
  // By now the new body has replaced the old one, and it must wear what was put on in between.
  Tour::wait(1500);
  EXPECT_EQ(view->monMov->ornaments().size(), 1);
}

TEST_F(FarmTest, HiddenEggsPushOtherMonstersAside) {
  auto hen = area->addStackMonsterByVo(monster(), true), view = area->addStackMonsterByVo(monster(0));
  hen->freq = 0;
  // The hen stands 10 pixels to the right of the invisible egg, so it must be pushed further to
  // the right.
  double x = view->x + 10;
  hen->moveTo(x, view->y);
  Tour::wait(200);
  EXPECT_GT(hen->x, x);
}

TEST_F(FarmTest, FlyersHoverOnlyWhileTheirGroundIsVisible) {
  auto flyer = area->addMonsterByVo(monster(2, 1006010));
  Tour::wait(100);
  area->removeFromStage();
  area->pause();
  Tour::wait(1000);  // without the pause, the monster would take off now
  double height = flyer->container->y;
  Tour::wait(300);
  EXPECT_EQ(flyer->container->y, height);
  stage->addChild(area);
  area->resume();
  Tour::wait(1000);
  // A smaller y is higher up: the flyer rises again once its ground is back.
  EXPECT_LT(flyer->container->y, height - 10);
}

TEST_F(FarmTest, DisposingTheAreaFreesAllItsMonsters) {
  auto newborn = monster(1), young = monster(1);
  // Only weak references are kept, so that they show whether anything still owns the monsters.
  // Each monster is in another state when the area goes: just born, in the middle of growing with
  // a bubble, and held by a finger.
  Weak<GroundMon> born = area->addStackMonsterByVo(newborn);
  grow(newborn);
  Tour::wait(1000);
  Weak<GroundMon> growing = area->addStoreMonsterByVo(young);
  Weak<GroundMon> held = area->addMonsterByVo(monster(2, 1001030));
  grow(young);
  announce(QELEvent::MONSTER_INFO_CHANGE, young);
  growing.lock()->showFace(1);
  Tour::press("mon_1001030");
  Weak<MonMov> body = growing.lock()->monMov;
  area->dispose();
  // The finger is lifted and the data changes again after the area is gone; neither may reach a
  // freed monster.
  Tour::release();
  Tour::wait(50);
  grow(young);
  EXPECT_TRUE(born.expired() && growing.expired() && held.expired() && body.expired());
}
