#pragma once
// A monster that lives on the ground of a ranch room or the hatchery. It wanders, looks smaller at the back, keeps
// apart from its neighbours, can be tapped and carried, and changes its body when it grows up. GroundArea creates,
// places and steps it.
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
  static constexpr auto VIEW_MONSTER = "viewMonster";  // sent when the monster is tapped; doesn't bubble
  // These bubble up to the monster's screen. SELECT: it was tapped and the ranch's menu should open. LIFT: the player
  // has picked it up. SOLD: it was sold, and its slot is empty now.
  static constexpr auto SELECT = "groundSelect", LIFT = "groundLift", SOLD = "groundSold";

  // isEnviroment: the monster is only decoration. It ignores taps and broadcasts, and shows no faces.
  GroundMon(Ref<MonsterVo> monster, GroundArea& area, bool isEnviroment = false);

  std::optional<Point> target;  // where the monster walks to
  double spd = 0;               // pixels per frame
  double freq = 0;              // how often it starts walking: with 0.3 it rests for about a second
  double dis = 0;               // the longest distance that it walks at once
  bool activity = true;         // false between stop() and resume()
  bool selecting = false;       // true while the ranch's menu is open over it, or while its birth is shown
  bool legStarted = false;
  const bool isEnviroment;
  GroundArea& groundArea;  // disposes this monster, at the latest when the area itself is disposed

  void buildView() override;
  void buildMov(MonMov& body) override;
  void onBuildMovComplete() override;
  // Replaces the body with that of the monster's current stage and skin. show: animates the change.
  virtual void rebuildView(bool show = false);

  virtual void step();                // called every frame
  void fitToDepth(const Rect& area);  // sets size and shadow for the monster's place; step() calls it
  void findPointTarget();
  void walkTo(Point place);  // if `spd` is 0, the monster walks on the spot
  void moveToRandomPoint();
  void hitSomeOne(GroundMon& one);

  void groundSelect();  // called by the ranch's menu; the monster stands still until groundSelectRelease()
  void groundSelectRelease();

  virtual void stop();   // the monster comes to rest and stays there
  virtual void pause();  // freezes all animations
  void resume();         // ends stop() and pause()

  void showFace(int facetype, int time = FACE_TIME) override;
  bool flying() const override { return container->y < -20; }
  bool onFarm() const override { return true; }
  void dispose() override;

 protected:
  void created() override;
  virtual void modeChangeHandler(const Ref<MonsterVo>& grown);
  Subscriptions subscriptions_;  // all broadcasts that the monster listens to, until dispose()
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
  Ref<MonMov> growing_;  // the new body while its change is animated, else null
  Ref<Tween> morph_;
};
