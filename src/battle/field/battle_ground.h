#pragma once
// The field of one battle. It creates the units from the record, updates them each frame, adds waiting units, and
// decides who wins.
//   ground = make<BattleGround>();  ground->hud = this;  ground->init(vo);  …  ground->battleStart(on<&X::over>(this));
// The whole battle runs in its `loop`. The functions under "Setup and end" and "The player's actions" enter the loop
// automatically. A screen or a test that calls any other function of the field or of a unit must create an
// InnerLoop::EnterLoop first, and destroy it after the call. docs/battles.md explains clocks and pauses.
#include <deque>
#include <map>

#include "battle/field/battle_backdrop.h"
#include "battle/field/battle_hud.h"
#include "battle/field/battle_side.h"
#include "framework/display/vu_sprite.h"
#include "framework/drivers/cooldowner.h"
#include "framework/drivers/jumper.h"
#include "framework/hook.h"
#include "game/model/battle/battle_data.h"
#include "game/model/battle/battle_vo.h"
#include "monsters/movie.h"
#include "runtime/time/inner_loop.h"

class BaseBattleArea;
class BaseBattleController;
class BaseGroundObject;
class BaseSkill;
class BattleTrigger;
class BitMovieClip;
class BulletView;
class CastShow;
class FloatingNumbers;
class FrameCollector;
class Key;

// Plays a story script over the paused field: without a black cover, with a skip button, and without marking the story
// as seen.
inline Hook<const std::string&> showBattleStory{"battle story"};

struct UnitFilter {  // limits a search for units; by default, all units are included
  int team = -1, exceptTeam = -1;
  const BattleMon* exceptMon = nullptr;
  bool exceptControlImmune = false;  // leaves out objects and units that take no orders
};

class BattleGround : public VuSprite {
 public:
  static constexpr int ANY_TEAM = -1;

  BattleGround();  // seeds the battle's random numbers at random
  explicit BattleGround(uint64_t seed);
  ~BattleGround() override;

  // Setup and end.
  void init(const Ref<BattleVo>& record);  // adds the first units; the battle clock starts in battleStart()
  // Caches the movies that the battle may show, one in each frame, and keeps them until the end of the battle. If they
  // take too much memory, those of the last units are left out.
  void loadMovies();
  void battleStart(const Callback<>& onComplete);  // `onComplete` is called once, when there is a winner
  void pause();
  void resume();  // ends pause(), but the field doesn't run during a cast show, a story or an order, or after the end
  bool battlePauseHandler();  // for the pause button; returns false if the field can't be paused now
  void escape();              // the player gives up
  void dispose() override;

  // The player's actions.
  bool useSkill(BaseSkill& skill);  // false: the skill can't be cast now, or action points are lacking
  void setAutoSkill(bool on, bool save = false);
  bool getAutoSkill() const { return autoSkill_; }
  void selectMonster(BattleMon* mon);
  void lostSelect();
  // An order pauses the field from beginOrder() until one of the three functions below it is called. Only orderAttack()
  // and orderMove() cost action points.
  bool beginOrder(BattleMon* mon);  // returns false if the unit takes no orders now or action points are lacking
  void orderAttack(BattleMon* target);
  void orderMove(Point to);
  void cancelOrder();
  void darken(bool dark, double seconds);  // darkens or lights the background, during a cast show or an order

  // Queries. All but findMonByMid() search only living units on the field, in the order in which they joined.
  BattleMon* findMonByMid(int64_t mid, bool includeDeadMon = false) const;  // `mid`: the unit's id in the battle record
  Mons findMonsByTeam(int team, bool exceptMode = false) const;
  Mons findMonsByExcept(int exceptTeam = ANY_TEAM, const BattleMon* exceptMon = nullptr) const;
  // Units on the border of `area` are left out.
  Mons findMonsByArea(const Rect& area, int exceptTeam = ANY_TEAM, const BattleMon* exceptMon = nullptr) const;
  // `w` is the distance to each side, `h` the distance up and down.
  Mons findMonsByMonNear(const BattleMon* mon, double w, double h, int exceptTeam = ANY_TEAM,
                         bool exceptMon = true) const;
  // Distances are measured to the middle of a unit's body. Returns null if no unit is closer than `dis`.
  BattleMon* findNearestMon(Point from, double dis, const UnitFilter& filter = {}) const;
  // Several sides may have the same team number; side() returns the last of them. If the record has no such side,
  // side() adds one that is set up like the enemy's.
  BattleSide& side(int team);
  BattleSide& sideOf(const BattleMon& mon);
  int waitingNum(int team) const;  // the number of waiting units on all sides with this team number

  // Creates a unit, which isn't on the field until addMonster() or addSummon(). An `oscale` of 0 is the usual scale.
  BattleMon* makeUnit(const Ref<BattleMonVo>& record, const Ref<BattleTeamVo>& ofSide, double oscale = 0);
  // Creates a unit of a species, with average growth values. If the tables lack the species, shows a dialog and returns
  // null.
  BattleMon* makeBattleMon(int type, int level, int team = BattleTeamVo::ENEMY, int mode = 2, double oscale = 0,
                           const std::string& name = {}, const std::vector<int>& equips = {});
  void setMonToPoint(BattleMon* mon, std::string pointname = {});  // an empty name means the unit's joinPoint
  void addMonster(BattleMon* mon, bool autoMid = false);
  // The unit doesn't count towards its side's limit, and appears where it is instead of flying in.
  void addSummon(BattleMon* mon);
  void addBullet(const Ref<BulletView>& bullet);
  void addGroundObject(const Ref<BaseGroundObject>& object);
  Ref<BitMovieClip> addMovInGround(const std::string& mov, Point place, const Movie& look = {});
  void sortContainer();
  void playSound(const std::string& path, double volume = 1);  // silent if the battle isn't on the screen

  // Called by units, skills and scripts. someOneUseSkill() plays the skill's cast show, if it has one, and then calls
  // the skill's start().
  void someOneUseSkill(BaseSkill& skill);
  void storyStart(const std::string& script);
  void monsterHurt(BattleMon& mon, int lost);
  void monsterChanged(BattleMon& mon);
  void monsterDead(BattleMon& mon);
  template <class... P, class... A>
  void notifyHud(void (BattleHud::*news)(P...), A&&... a) const {
    InnerLoop::LeaveLoop outside;
    if (hud) (hud->*news)(a...);
  }
  int now() const { return int(*loop->clock()); }  // ms on the clock of `loop`, which also runs in pauses
  Rect page() const { return mc_bg->page(); }

  const Ref<InnerLoop> loop;
  BattleHud* hud = nullptr;  // must stay valid until dispose()
  Ref<BattleVo> vo;
  Mons monsters;
  std::vector<Ref<BulletView>> bullets;
  std::vector<Ref<BaseGroundObject>> objects;
  std::vector<Ref<BaseBattleArea>> areas;
  std::vector<Ref<BaseBattleController>> controllers;
  Ref<BattleTrigger> trigger;  // null if the record has no triggers
  Ref<BattleBackdrop> mc_bg = make<BattleBackdrop>();
  Ref<VuSprite> containerBottom = make<VuSprite>(), container = make<VuSprite>(), containerTop = make<VuSprite>();
  Ref<FloatingNumbers> numbers;

  Cooldowner battleTime{0};  // the battle clock: passTime() and leftTime() don't change while the field is paused
  BattleRecords battleRecords;
  int winnerTeam = 0;
  bool battleIsStart = false, paused = false, stop = false;
  bool someSkillUsedInTheStep = false;
  bool quickSkill = false;  // plays the short cast show
  BattleMon* curSelectMon = nullptr;
  BattleMon* curControlMon = nullptr;  // the unit that the player is giving an order, or null

 protected:
  void created() override;

 private:
  friend class CastShow;
  void loadNextMovie();
  void buildGround();
  void buildScript();
  void step();
  void stepAreas();
  void stepUnits();
  void addAp();
  void secondHandler();
  void updatePaused();
  void setUnitsPaused(bool on);
  void playNextStory();
  void storyEnd();
  void battleStop();
  void cheat();

  void prepareTimeMonster();
  void joinField(BattleMon& mon, bool flying);
  void recoverAp(BattleMon& mon);
  void walkIn(BattleMon& mon) const;
  void showDeathReactions(const BattleMon& dead);
  void checkWave();
  void processWave(BattleSide* ofSide);
  void addBossPoints(double points);
  void showBossPoints() { notifyHud(&BattleHud::updateBossDamage); }
  int winner();
  void checkGameOver();
  void payOrder();

  std::deque<std::string> moviesToLoad_;
  std::map<std::string, Ref<FrameCollector>> movies_;
  size_t sizeOfMovies_ = 0;  // bytes
  std::vector<Ref<BattleMon>> units_;
  std::deque<BattleSide> sides_;
  std::deque<std::string> stories_;  // names of story scripts; the first story is playing
  Ref<BitMovieClip> selectMark_;
  Ref<CastShow> castShow_;
  Ref<Key> cheatKey_;
  Cooldowner apTime_{0}, areaEffectTime_{0};
  Jumper sortJump_{3};
  Callback<> onComplete_;
  bool pauseRequested_ = false, escaped_ = false, autoSkill_ = false;
};
