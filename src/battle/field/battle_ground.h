#pragma once
// The field of one battle: builds the units from the record, steps them, lets waiting ones join, and decides who wins.
//   ground = make<BattleGround>();  ground->hud = this;  ground->init(vo);  …  ground->battleStart(on<&X::over>(this));
// All of a fight runs in its `loop`. The operations of the first two groups enter it themselves; who calls any other,
// or a unit's, from a screen or a test holds an InnerLoop::EnterLoop meanwhile. docs/battles.md tells about clocks and
// pauses.
#include <deque>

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
class Key;

// Plays a story script over the paused field: without a black cover, with the skip button, not recorded as seen.
inline Hook<const std::string&> showBattleStory{"battle story"};

struct Sought {  // whom a search looks for; −1: any team
  int team = -1, exceptTeam = -1;
  const BattleMon* exceptMon = nullptr;
  bool exceptControlImmune = false;  // who takes no orders
};

class BattleGround : public VuSprite {
 public:
  static constexpr int ANY_TEAM = -1;

  BattleGround();  // with a seed of its own choosing
  explicit BattleGround(uint64_t seed);
  ~BattleGround() override;

  // Its life.
  void init(const Ref<BattleVo>& record);  // the first units enter; the battle's time stands until the start
  void loadMovies() const;                 // takes the frames of what its units will show, so that the fight needn't
  void battleStart(const Callback<>& onComplete);  // called once, when there is a winner
  void pause();
  void resume();              // it still stands while a cast show, a story or an order holds it, and after the end
  bool battlePauseHandler();  // the pause button; false when this is no moment for it
  void escape();              // the keeper gives up
  void dispose() override;

  // What the keeper does.
  bool useSkill(BaseSkill& skill);  // false: it can't be cast now, or action points are lacking
  void setAutoSkill(bool on, bool save = false);
  bool getAutoSkill() const { return autoSkill_; }
  void selectMonster(BattleMon* mon);
  void lostSelect();
  // An order holds the field from its beginning until one of the next three; only the first two cost action points.
  bool beginOrder(BattleMon* mon);  // false: the unit takes none now, or action points are lacking
  void orderAttack(BattleMon* target);
  void orderMove(Point to);
  void cancelOrder();
  void darken(bool dark, double seconds);  // the background, behind a cast show or an order

  // Who is where. All but the first look only at the living on the field, in the order of their joining.
  BattleMon* findMonByMid(int64_t mid, bool includeDeadMon = false) const;  // of the record, not the keeper's
  Mons findMonsByTeam(int team, bool exceptMode = false) const;
  Mons findMonsByExcept(int exceptTeam = ANY_TEAM, const BattleMon* exceptMon = nullptr) const;
  Mons findMonsByArea(const Rect& area, int exceptTeam = ANY_TEAM, const BattleMon* exceptMon = nullptr) const;  // open
  // So far to each side, and so far above and below.
  Mons findMonsByMonNear(const BattleMon* mon, double w, double h, int exceptTeam = ANY_TEAM,
                         bool exceptMon = true) const;
  BattleMon* findNearestMon(Point from, double dis, const Sought& sought = {}) const;  // to the middle of bodies
  // Sides may share a number; then this is the last of them. One that the record lacks is made like the enemy's.
  BattleSide& side(int team);
  BattleSide& sideOf(const BattleMon& mon);
  int waitingNum(int team) const;  // of all sides with this number

  // New units aren't on the field before addMonster(). An `oscale` of 0 is the usual one.
  BattleMon* makeUnit(const Ref<BattleMonVo>& record, const Ref<BattleTeamVo>& ofSide, double oscale = 0);
  // Of a species, at the middle of its growth; none, and a dialog, when the tables lack it.
  BattleMon* makeBattleMon(int type, int level, int team = BattleTeamVo::ENEMY, int mode = 2, double oscale = 0,
                           const std::string& name = {}, const std::vector<int>& equips = {});
  void setMonToPoint(BattleMon* mon, std::string pointname = {});  // without a name: to its joinPoint
  void addMonster(BattleMon* mon, bool autoMid = false);
  void addSummon(BattleMon* mon);  // takes none of its side's places, and never flies in
  void addBullet(const Ref<BulletView>& bullet);
  void addGroundObject(const Ref<BaseGroundObject>& object);
  Ref<BitMovieClip> addMovInGround(const std::string& mov, Point place, const Movie& look = {});
  void sortContainer();
  void playSound(const std::string& path, double volume = 1);  // unless nobody sees the fight

  // For units, skills and scripts.
  void someOneUseSkill(BaseSkill& skill);  // its start() follows the cast show, which waits for those before it
  void storyStart(const std::string& script);
  void monsterHurt(BattleMon& mon, int lost);
  void monsterChanged(BattleMon& mon);
  void monsterDead(BattleMon& mon);
  template <class... P, class... A>
  void tell(void (BattleHud::*news)(P...), A&&... a) const {
    InnerLoop::LeaveLoop outside;
    if (hud) (hud->*news)(a...);
  }
  int now() const { return int(*loop->clock()); }  // ms of its loop, pauses included
  Rect page() const { return mc_bg->page(); }

  const Ref<InnerLoop> loop;
  BattleHud* hud = nullptr;  // it must outlive dispose()
  Ref<BattleVo> vo;
  Mons monsters;
  std::vector<Ref<BulletView>> bullets;
  std::vector<Ref<BaseGroundObject>> objects;
  std::vector<Ref<BaseBattleArea>> areas;
  std::vector<Ref<BaseBattleController>> controllers;
  Ref<BattleTrigger> trigger;  // none for a record without triggers
  Ref<BattleBackdrop> mc_bg = make<BattleBackdrop>();
  Ref<VuSprite> containerBottom = make<VuSprite>(), container = make<VuSprite>(), containerTop = make<VuSprite>();
  Ref<FloatingNumbers> numbers;

  Cooldowner battleTime{0};  // the battle clock: passTime() and leftTime() stand still while the field is paused
  BattleRecords battleRecords;
  int winnerTeam = 0;
  bool battleIsStart = false, paused = false, stop = false;
  bool someSkillUsedInTheStep = false;
  bool quickSkill = false;  // the short cast show
  BattleMon* curSelectMon = nullptr;
  BattleMon* curControlMon = nullptr;  // while its order is being given

 protected:
  void created() override;

 private:
  friend class CastShow;
  void buildGround();
  void buildScript();
  void step();
  void stepAreas();
  void stepUnits();
  void addAp();
  void secondHandler();
  void settlePause();
  void holdAll(bool hold);
  void tellStory();
  void storyEnd();
  void battleStop();
  void cheat();

  void prepareTimeMonster();
  void letIn(BattleMon& mon, bool flying);
  void recoverAp(BattleMon& mon);
  void walkIn(BattleMon& mon) const;
  void mourn(const BattleMon& dead);
  void checkWave();
  void processWave(BattleSide* ofSide);
  void addBossPoints(double points);
  void showBossPoints() { tell(&BattleHud::updateBossDamage); }
  int winner();
  void checkGameOver();
  void payOrder();

  std::vector<Ref<BattleMon>> units_;
  std::deque<BattleSide> sides_;
  std::deque<std::string> stories_;  // the first one plays
  Ref<BitMovieClip> selectMark_;
  Ref<CastShow> castShow_;
  Ref<Key> cheatKey_;
  Cooldowner apTime_{0}, areaEffectTime_{0};
  Jumper sortJump_{3};
  Callback<> onComplete_;
  bool pauseAsked_ = false, run_ = false, autoSkill_ = false;
};
