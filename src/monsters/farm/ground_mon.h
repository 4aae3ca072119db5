#pragma once
// A monster that lives on a farm ground. It wanders, looks smaller at the back, keeps apart from its neighbours, can be
// carried, answers a tap, and changes its body when it grows. GroundArea makes, places and steps it.
#include <optional>

#include "framework/channel.h"
#include "framework/drivers/jumper.h"
#include "monsters/mon_view.h"

class BaseMonEffectMov;
class Gesturer;
class GroundArea;
class Tween;

class GroundMon : public MonView {
 public:
  static constexpr auto VIEW_MONSTER = "viewMonster";  // on itself, when it is tapped
  // Up the tree, for its screen: it wants the ranch's menu; a finger has picked it up; it was sold out of its slot.
  static constexpr auto SELECT = "groundSelect", LIFT = "groundLift", SOLD = "groundSold";

  // An environment monster is decoration: no taps, no broadcasts, no faces.
  GroundMon(Ref<MonsterVo> monster, GroundArea& area, bool isEnviroment = false);

  std::optional<Point> target;  // where it walks to
  double spd = 0;               // px a frame
  double freq = 0;              // how eager it is to set out: with 0.3 it rests for about a second
  double dis = 0;               // how far it goes at most
  bool activity = true;         // false while it is stopped
  bool selecting = false;       // all look at it: the ranch's menu is open over it, or it is born
  bool legStarted = false;
  const bool isEnviroment;
  GroundArea& groundArea;  // which disposes it, at its own end at the latest

  void buildView() override;
  void buildMov(MonMov& body) override;
  void onBuildMovComplete() override;
  virtual void rebuildView(bool show = false);  // for its present stage and skin; `show`: coming out of the old body

  virtual void step();                // one frame
  void fitToDepth(const Rect& area);  // its size and shadow; step() does it
  void findPointTarget();
  void walkTo(Point place);  // with a `spd` of 0 it walks on the spot
  void moveToRandomPoint();
  void hitSomeOne(GroundMon& one);

  void groundSelect();  // by the menu, which holds it
  void groundSelectRelease();

  virtual void stop();   // stands still
  virtual void pause();  // freezes
  void resume();         // ends either

  void showFace(int facetype, int time = FACE_TIME) override;
  bool flying() const override { return container->y < -20; }
  bool onFarm() const override { return true; }
  void dispose() override;

 protected:
  void created() override;
  virtual void modeChangeHandler(const Ref<MonsterVo>& grown);
  Hearing hearing_;  // until it is disposed
  bool carried_ = false, leaving_ = false;

 private:
  void buildLeg();
  void rebuildEquipEffectMovs();
  void startLeg();
  void endMorph();

  void turnTo(Point place);
  void walk();
  void rest();
  void shove(Point from);

  void clickHandler(Event& event);
  void dragHandler();
  void putDown();
  void faceHandler(const Ref<MonsterVo>& mon, int face);
  void equipChangeHandler(const Ref<MonsterVo>& mon, int part, bool ornamentChange);
  void removeStackHandler(const Ref<MonsterVo>& mon, const std::string& why);
  void leave();

  Ref<Gesturer> gesture_;
  std::vector<Ref<BaseMonEffectMov>> effectMovs_;
  Jumper buffJumper_{2};
  Ref<MonMov> growing_;  // the new body, during the morph
  Ref<Tween> morph_;
};
