#pragma once
// The moment before a skill acts: the field stands still and darkens, a movie plays on the caster, and a rare monster
// shows its portrait. Casts that come meanwhile wait for their turn.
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

  void add(const Ref<BaseSkill>& skill);  // its start() follows, unless the caster or the battle ends first
  bool running() const { return bool(casting_); }
  void dispose() override;  // takes the portrait away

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
