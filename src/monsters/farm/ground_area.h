#pragma once
// A rectangle in which monsters wander and slots stand: a ranch room's floor, the hatchery's, the small stage of the
// library. Between resume() and pause() it steps its monsters, keeps them apart, and draws the nearer over the farther.
#include <map>

#include "framework/display/vu_sprite.h"
#include "framework/drivers/jumper.h"

class GroundMon;
class MonsterVo;
class StackView;
class StackVo;

class GroundArea : public VuSprite {
 public:
  static constexpr int MIRROR = 1, ON_EDGE = 2;  // what becomes of a walk's target beyond an edge

  explicit GroundArea(const Rect& area) : area(area) {}

  Rect area;  // where feet may stand
  int overFixRule = MIRROR;
  bool libMode = false;  // its monsters ignore taps and show no faces
  std::vector<Ref<GroundMon>> monsters;
  std::vector<Ref<StackView>> stacks;
  std::map<int, Point> stackPoints;  // by position; set them before adding slots

  // Each at a random point.
  Ref<GroundMon> addMonsterByVo(const Ref<MonsterVo>& monster);
  Ref<GroundMon> addStoreMonsterByVo(const Ref<MonsterVo>& monster);
  Ref<GroundMon> addStackMonsterByVo(const Ref<MonsterVo>& monster, bool isEnviroment = false);
  void addMonster(const Ref<GroundMon>& view);
  void removeMonster(Ref<GroundMon> view);  // it fades, and is no longer among `monsters`
  void removeMonsterByVo(const Ref<MonsterVo>& monster);
  Ref<GroundMon> getMonByMid(int64_t id) const;
  void gcAllMonster();

  Ref<StackView> addStackByVo(const Ref<StackVo>& stack, int position);  // no record: not bought
  // Among the slots that are bought; none when there is no such.
  Ref<StackView> getStackByMid(int64_t id) const;
  Ref<StackView> getStackBySid(int id) const;
  Ref<StackView> getStackByPosition(int position) const;

  void resume();
  void pause();
  void step();
  void dispose() override;

 private:
  Ref<GroundMon> place(const Ref<GroundMon>& view);
  void removeHandler(Event& event);
  Jumper sortJump_{3};
};
