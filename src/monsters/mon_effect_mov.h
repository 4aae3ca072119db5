#pragma once
// The movies that a piece of equipment shows on its wearer: now and then, when it strikes, or when it is hurt.
#include "framework/drivers/cooldowner.h"
#include "runtime/core/value.h"

class BitMovieClip;
class MonView;

class BaseMonEffectMov : public Object, public IDispose {
 public:
  explicit BaseMonEffectMov(std::string typeId) : typeId(std::move(typeId)) {}
  const std::string typeId;
  const Value& table() const;
  std::string type() const { return table()["type"].text(); }  // MonEffectMovType
  const Value& para() const { return table()["para"]; }

  virtual void startEffect(MonView& target);
  // These reach the movie that was started last; earlier ones end by themselves.
  virtual void pause();
  virtual void resume();
  void dead() { dispose(); }
  void dispose() override;

 private:
  Weak<BitMovieClip> lastMov_;
};

// Starts at most once in its interval.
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
  // One for each effect of these pieces; an id without a row is left out.
  static std::vector<Ref<BaseMonEffectMov>> ofEquips(const std::vector<int>& equipTypes);
};
