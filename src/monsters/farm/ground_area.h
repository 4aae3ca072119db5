#pragma once
// A rectangular ground on which monsters wander and slots stand: the floor of a ranch room or of the hatchery, or the
// small stage in the library. Between resume() and pause() it steps its monsters, keeps them apart, and draws those in
// front over those behind.
#include <map>

#include "framework/display/vu_sprite.h"
#include "framework/drivers/jumper.h"

class GroundMon;
class MonsterVo;
class StackView;
class StackVo;

class GroundArea : public VuSprite {
 public:
  // What happens if a monster's next target lies beyond an edge: it is mirrored at the edge, or moved onto it.
  static constexpr int MIRROR = 1, ON_EDGE = 2;

  explicit GroundArea(const Rect& area) : area(area) {}

  Rect area;  // where the monsters' feet may be
  int overFixRule = MIRROR;
  bool libMode = false;  // true (in the library): monsters ignore taps and show no faces
  std::vector<Ref<GroundMon>> monsters;
  std::vector<Ref<StackView>> stacks;
  std::map<int, Point> stackPoints;  // coordinates by StackView::position; set them before adding slots

  // These place the monster at a random point.
  Ref<GroundMon> addMonsterByVo(const Ref<MonsterVo>& monster);
  Ref<GroundMon> addStoreMonsterByVo(const Ref<MonsterVo>& monster);
  Ref<GroundMon> addStackMonsterByVo(const Ref<MonsterVo>& monster, bool isEnviroment = false);
  void addMonster(const Ref<GroundMon>& view);
  void removeMonster(Ref<GroundMon> view);  // removes the monster from `monsters` at once; its view then fades out
  void removeMonsterByVo(const Ref<MonsterVo>& monster);
  Ref<GroundMon> getMonByMid(int64_t id) const;
  void gcAllMonster();

  Ref<StackView> addStackByVo(const Ref<StackVo>& stack, int position);  // stack is null if the slot isn't bought yet
  // These search the slots that the keeper has bought, and return null if there is no match.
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
