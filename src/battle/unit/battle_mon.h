#pragma once
// One fighting unit: a monster, a summoned copy, or an object such as a barrel. It chooses its targets, walks, strikes
// and casts by itself, a step each frame. The field makes it (BattleGround::makeUnit) and keeps it until the battle is
// gone, so a pointer to it stays good; ask dead() before acting on it matters.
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
  double oscale = -1;  // −1, here and in the next two: as the original
  int mode = -1, type = -1;
  bool saveSkill1 = false, saveSkill2 = false, saveEquips = false;
};

class BattleMon : public Fighter {
 public:
  static constexpr const char* BE_HURT = "behurt";  // after each hurt: {enemy, damage}; see also BattleEvent
  static constexpr int STANDING = 0, WALKING = 1;
  static constexpr double TOP_SPEED = 999;

  BattleMon(BattleGround& field, Ref<BattleTeamVo> side);
  ~BattleMon() override;
  void init(const Ref<BattleMonVo>& record);

  BattleGround& ground;
  Ref<BattleMonVo> monVo;
  Ref<BattleTeamVo> teamVo;
  Ref<BaseSkill> skill_1, skill_2;
  std::vector<BaseSkill*> skilling;  // those that ride on its blows now; only skills change it
  std::vector<Ref<BaseMonController>> controllers;
  Ref<BattleMonBuff> buff;
  UnitChanges changes{*this};
  Ref<Engine2D> engine;     // knock-back and dashes
  Ref<BattleMonInfoUI> ui;  // none once it is dead
  Cooldowner cd_atk{0};
  Jumper faceJump{3};

  BattleMon* targetMon = nullptr;
  bool lockTarget = false;           // it was ordered
  std::optional<Point> targetPoint;  // goes before targetMon
  bool moveable = true;              // false: it decides nothing
  bool attackable = true;
  int attackWaitTime = GameSetting::attackImgWaitTime;  // ms of rest after a strike
  bool forceToStage = false;                            // joins whatever its time, its wave and the free places

  // Its figures, buffs included.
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
  bool commanded() const { return team() == BattleTeamVo::PLAYER && !monVo->controlImmune; }  // by the keeper
  bool obeys() const { return !dead() && !buff->get_stun() && !buff->get_bosou(); }
  bool reaches(const BattleMon& target) const;  // with its basic attack
  std::vector<BaseSkill*> skills() const;       // those of the two that it has

  // Summons and objects.
  BattleMon* clone(const CloneOptions& options = {}) const;  // not on the field yet
  void scaleAbility(double factor);                          // attack, defence, dexterity and life
  void setModeItem(bool moveImmune = true);
  void setOScale(double scale);
  void setAutoSkill(bool on);
  void updateHpBar();
  void updateHpBarXP();  // its name too, and what the screen shows of it

  // Moving.
  void aiStep();
  BattleMon* findEnemy() const;
  int status() const { return status_; }
  void status(int standingOrWalking);
  void stopTargetMove();
  void backAwayFrom(const BattleMon& enemy);  // a few steps
  void faceTo(int direct);                    // 1: to the right; mind that curFaceto() is then −1
  void faceToward(double pointX) { faceTo(pointX < x ? -1 : 1); }
  void givePow(double pow, Point from, bool autofix = true);  // without autofix one below 0 pulls
  void addSpd(double spdX, double spdY, double maxX = TOP_SPEED, double maxY = TOP_SPEED);
  void hitSomeOne(BattleMon& other);  // keeps apart from one that it overlaps

  // Fighting. None of these touches the dead, or anybody after the end of the battle.
  // A strike of its basic attack, without the swing; −1: its own attack and knock-back.
  void onAttack(BattleMon* enemy, int setatk = -1, int setpow = -1, bool checkSkill = true);
  // Such a strike lands on this one. This and the next return the damage, which may be more than the life it had.
  int beAttack(BattleMon& attacker, BulletView* bullet = nullptr, int setatk = -1, double setpow = -1);
  int beHurt(int from, BattleMon* enemy, double atk, const Hurt& how = {});
  void beCure(int from, double amount, bool showCureMovie = true, bool showFlash = true);
  void checkDead();                                     // after its hit points were set by hand
  void changeAttackType(const std::string& type = {});  // empty: its species' own
  void addEffectSound(const std::string& sound, int soundDelay = 0, double soundVolume = 1);

  void showFace(int facetype, int time = FACE_TIME) override;
  Ref<BitMovieClip> addMovByClassInGround(const std::string& mov, const Movie& look = {}) override;
  void buildMov(MonMov& body) override;
  void updateSize() override;
  void shakeGround(double dy, double damping) override;

  // For the field.
  void startController();
  void enter();  // its entrance has begun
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
  void stepToTarget(Point target);  // gives up where it is stuck
  bool stuckPoint();                // false once it is
  void meetImmovable(BattleMon& other);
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

  Ref<BaseHitAction> action_, swingAction_;  // the latter is under way, and outlasts a change of attack
  std::vector<Ref<BaseMonEffectMov>> effectMovs_;
  BattleMon* targetHit_ = nullptr;
  Jumper searchJumper_{60}, skillJumper_{100}, buffJumper_{2};
  Point prePoint_;
  int status_ = STANDING, stuckCount_ = 0;
  bool swinging_ = false, hitAfterDelaying_ = false;
};
