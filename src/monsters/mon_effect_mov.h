#pragma once
// Movies that a piece of equipment shows on the monster that wears it: from time to time, when the monster attacks, or
// when it is hurt.
#include "framework/drivers/cooldowner.h"
#include "runtime/core/value.h"

class BitMovieClip;
class MonView;

class BaseMonEffectMov : public Object, public IDispose {
 public:
  explicit BaseMonEffectMov(std::string typeId) : typeId(std::move(typeId)) {}
  const std::string typeId;
  const Value& table() const;
  std::string type() const { return table()["type"].text(); }  // a value of MonEffectMovType
  const Value& para() const { return table()["para"]; }

  virtual void startEffect(MonView& target);
  // These only affect the movie that was started last. Earlier movies play to their end.
  virtual void pause();
  virtual void resume();
  void dead() { dispose(); }
  void dispose() override;

 private:
  Weak<BitMovieClip> lastMov_;
};

// Starts at most once per interval (`interval` of its row, in ms).
class MonEffectMovKeep : public BaseMonEffectMov {
 public:
  using BaseMonEffectMov::BaseMonEffectMov;
  void startEffect(MonView& target) override;
  void pause() override;
  void resume() override;

 private:
  Cooldowner cd_{para()["interval"].whole()};
};

struct MonEffectMovType {
  static constexpr const char *ATTACK_MOV = "attack", *DEFENCE_MOV = "defence", *NORMAL_MOV = "normal";
  static Ref<BaseMonEffectMov> getMonEffectMovByTypeId(const std::string& typeId);
  // Returns one object for each effect of these pieces of equipment. Effects without a row in the table are skipped.
  static std::vector<Ref<BaseMonEffectMov>> ofEquips(const std::vector<int>& equipTypes);
};
