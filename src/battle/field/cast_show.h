#pragma once
// The animation before a skill takes effect: the field pauses and darkens, a movie plays on the caster, and a rare
// monster shows its portrait. Casts that begin during a show are queued.
#include <deque>
#include <string>

#include "runtime/core/object.h"

class BaseSkill;
class BattleGround;
class BattleMon;
class BitMovieClip;
class NetBitImg;

class CastShow : public Object, public IDispose {
 public:
  explicit CastShow(BattleGround& ground) : ground_(ground) {}
  static const char* movie(bool quick) { return quick ? "mov.skillStartSpd" : "mov.skillStart"; }
  static std::string levelMovie(int level) { return "mov.SkillStartLevel" + std::to_string(level); }

  // Queues a skill. Its start() follows the show, unless the caster dies or the battle ends first.
  void add(const Ref<BaseSkill>& skill);
  bool running() const { return bool(casting_); }
  void dispose() override;  // removes the portrait

 private:
  void beginNext();
  void end();
  void showPortrait(const BattleMon& caster);
  void slidePortrait(bool own);

  BattleGround& ground_;
  std::deque<Ref<BaseSkill>> waiting_;
  Ref<BaseSkill> casting_;
  Ref<BitMovieClip> movie_;
  Ref<NetBitImg> portrait_;
};
