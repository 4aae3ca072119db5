#pragma once
// One fighting unit: a monster, a summoned copy, or an object such as a barrel. It chooses targets, walks, attacks and
// casts automatically, one step per frame. BattleGround::makeUnit() creates units, and the field keeps them until it is
// destroyed, so pointers to units stay valid after their death. dead() returns true for dead units.
#include "battle/unit/battle_mon_buff.h"
#include "battle/unit/hurt.h"
#include "battle/unit/unit_changes.h"
#include "framework/drivers/jumper.h"
#include "framework/maths/engine2d.h"
#include "game/model/battle/battle_team_vo.h"
#include "game/model/face.h"
#include "game/model/game_setting.h"
#include "monsters/attacks/fighter.h"

class BaseHitAction;
class BaseMonController;
class BaseMonEffectMov;
class BaseSkill;
class BattleGround;
class BattleMonInfoUI;
class BulletView;

struct CloneOptions {
  double oscale = -1;  // −1 in `oscale`, `mode` or `type`: same as the original
  int mode = -1, type = -1;
  bool saveSkill1 = false, saveSkill2 = false, saveEquips = false;
};

class BattleMon : public Fighter {
 public:
  static constexpr const char* BE_HURT = "behurt";  // sent after damage, with {enemy, damage}; see also BattleEvent
  static constexpr int STANDING = 0, WALKING = 1;
  static constexpr double TOP_SPEED = 999;

  BattleMon(BattleGround& field, Ref<BattleTeamVo> side);
  ~BattleMon() override;
  void init(const Ref<BattleMonVo>& record);

  BattleGround& ground;
  Ref<BattleMonVo> monVo;
  Ref<BattleTeamVo> teamVo;
  Ref<BaseSkill> skill_1, skill_2;
  std::vector<BaseSkill*> skilling;  // skills that modify the unit's attacks now; only skills change this list
  std::vector<Ref<BaseMonController>> controllers;
  Ref<BattleMonBuff> buff;
  UnitChanges changes{*this};
  Ref<Engine2D> engine;     // for knock-back and dashes
  Ref<BattleMonInfoUI> ui;  // null once the unit is dead
  Cooldowner cd_atk{0};
  Jumper faceJump{3};

  BattleMon* targetMon = nullptr;
  bool lockTarget = false;           // the target was ordered, so the unit doesn't choose another
  std::optional<Point> targetPoint;  // takes precedence over targetMon
  bool moveable = true;              // false: the unit makes no decisions
  bool attackable = true;
  int attackWaitTime = GameSetting::attackImgWaitTime;  // ms of rest after an attack
  bool forceToStage = false;                            // joins regardless of its time, its wave and the side's limit

  // Attributes, including buffs.
  int all_atk() const { return monVo->atk + buff->get_atk(); }
  int all_def() const { return monVo->def + buff->get_def(); }
  int all_powdef() const { return int(monVo->powdef + buff->get_powdef()); }
  int all_dex() const { return monVo->dex; }
  double all_movespd() const { return monVo->spd_mov + buff->get_movespd(); }
  double all_defdama() const { return buff->get_defdama(); }
  int team() const { return monVo->team; }
  int opposingTeam() const { return team() == BattleTeamVo::PLAYER ? BattleTeamVo::ENEMY : BattleTeamVo::PLAYER; }
  int64_t mid() const { return monVo->mid; }
  int hp() const { return monVo->hp; }
  bool dead() const { return monVo->dead; }
  Point place() const { return {x, y}; }
  bool canFly() const;
  // True if the player can give this unit orders.
  bool takesOrders() const { return team() == BattleTeamVo::PLAYER && !monVo->controlImmune; }
  bool canActNow() const { return !dead() && !buff->get_stun() && !buff->get_bosou(); }
  bool reaches(const BattleMon& target) const;  // true if the unit's basic attack reaches `target`
  std::vector<BaseSkill*> skills() const;       // the unit's skills, at most two

  // Summons and objects.
  BattleMon* clone(const CloneOptions& options = {}) const;  // the copy isn't on the field yet
  void scaleAbility(double factor);                          // multiplies attack, defence, dexterity and hit points
  void setModeItem(bool moveImmune = true);
  void setOScale(double scale);
  void setAutoSkill(bool on);
  void updateHpBar();
  void updateHpBarXP();  // updates hit points and name, on the plate and for the selected unit

  // Moving.
  void aiStep();
  BattleMon* findEnemy() const;
  int status() const { return status_; }
  void status(int standingOrWalking);
  void stopTargetMove();
  void backAwayFrom(const BattleMon& enemy);  // walks a few steps away from `enemy`
  void faceTo(int direct);                    // 1: to the right. Note that curFaceto() then returns −1
  void faceToward(double pointX) { faceTo(pointX < x ? -1 : 1); }
  void givePow(double pow, Point from, bool autofix = true);  // if `autofix` is false, a negative `pow` pulls
  void addSpd(double spdX, double spdY, double maxX = TOP_SPEED, double maxY = TOP_SPEED);
  void hitSomeOne(BattleMon& other);  // moves two overlapping units apart

  // Fighting. These functions have no effect on dead units, and none after the end of the battle.
  // Performs a basic attack without its swing. −1 means the unit's own attack value and knock-back.
  void onAttack(BattleMon* enemy, int setatk = -1, int setpow = -1, bool checkSkill = true);
  // Applies a basic attack of `attacker` to this unit. beAttack() and beHurt() return the damage, which may exceed the
  // hit points that were left.
  int beAttack(BattleMon& attacker, BulletView* bullet = nullptr, int setatk = -1, double setpow = -1);
  int beHurt(int from, BattleMon* enemy, double atk, const Hurt& how = {});
  void beCure(int from, double amount, bool showCureMovie = true, bool showFlash = true);
  void checkDead();                                     // call after setting the hit points directly
  void changeAttackType(const std::string& type = {});  // empty: the attack of its species
  void addEffectSound(const std::string& sound, int soundDelay = 0, double soundVolume = 1);

  void showFace(int facetype, int time = FACE_TIME) override;
  Ref<BitMovieClip> addMovByClassInGround(const std::string& mov, const Movie& look = {}) override;
  void buildMov(MonMov& body) override;
  void updateSize() override;
  void shakeGround(double dy, double damping) override;

  // Called by the field.
  void startController();
  void enter();  // called when the unit's entrance has begun
  void pause();
  void resume();
  void battleDispose();
  void dispose() override;

 private:
  void buildSkills();
  void buildControllers();
  void placeInfo();
  void startEffects(const char* kind, MonView& on);

  void upkeep();
  bool castSkill();
  void walkToPoint();
  void pursue();
  void stepToTarget(Point target);  // gives up if the unit is stuck
  bool stuckPoint();                // counts steps without progress; returns false if there were too many
  void attackBlockingEnemy(BattleMon& other);
  void stayOnField(Point before);
  bool mayAttackAt(const BattleMon& other) const;
  void fallBack(const BattleMon* enemy);

  void startAttack(BattleMon& target);
  void swing();
  void strikeSpecials(BattleMon& attacker);
  int thornsFor(int damage) const;
  void showHurtFaces(const BattleMon* enemy);
  Point numberPlace() const { return {x, centerY() - cacheHeight / 2.0 + 20}; }
  void showDeath();

  // `swingAction_` is the attack in progress. It continues even if the attack type changes meanwhile.
  Ref<BaseHitAction> action_, swingAction_;
  std::vector<Ref<BaseMonEffectMov>> effectMovs_;
  BattleMon* targetHit_ = nullptr;
  Jumper searchJumper_{60}, skillJumper_{100}, buffJumper_{2};
  Point prePoint_;
  int status_ = STANDING, stuckCount_ = 0;
  bool swinging_ = false, hitAfterDelaying_ = false;
};
