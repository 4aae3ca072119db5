// Pools of mud that hurt and slow the enemies: one under the caster, or several around a boss.
#include "battle/field/ground_object.h"
#include "battle/script/battle_area.h"
#include "battle/skills/skill.h"

namespace {
// If the caster dies, its pools stay until the battle ends.
class MadPools : public Skill {
 protected:
  // Called by start() once the old pools are gone. An override calls pour() for each pool it
  // wants, and all of them dry up together.
  virtual void pourAll() = 0;

  // The offset counts from where the caster stands now, and the pool does not follow it later. w
  // and h set the area that hurts, while scale sets only the picture, so change them together.
  void pour(Point offset, double w, double h, Movie::Scale scale) {
    Point at{mon->x + offset.x, mon->y + offset.y};
    auto pool = GroundObjectType::createGroundObjectByType(Value::object(
        {{"type", "madPool01"}, {"x", at.x}, {"y", at.y}, {"scaleX", scale.x}, {"scaleY", scale.y}, {"layer", 0}}));
    pools_.push_back(pool);
    ground().addGroundObject(pool);
    growIn(pool, 0.2, 0.5);
    flash(pool, 600, 0xFFFFFF);
    movieAt(mon, "mov.hit26", {.scale = 2.2, .fps = 4, .offset = offset, .loop = 2});

    int other = mon->opposingTeam();
    // Fixed at the pouring: later changes to the caster's attack do not affect this pool.
    int damage = toInt(para("damage") + para("damageAdd") * attack());
    Rect box = boxAround(at, w, h);
    addArea("hp", box, Value::object({{"team", other}, {"interval", 1000}, {"hp", -damage}}));
    // The slowing is renewed every 500 ms and lasts 500 ms, so it ends soon after an enemy leaves.
    addArea("movespd", box,
            Value::object({{"team", other}, {"interval", 500}, {"time", 500}, {"speed", -0.7}, {"percentMode", true}}));
  }

 private:
  void activity() override {
    Skill::activity();
    sound("skill_flash");
    movieOn(mon, "mov.skill28start", {.scale = 1.6, .fps = 24});
  }

  void start() override {
    sound("hit_slime3");
    // Removes the pools of an earlier cast at once, so that the two lists hold only the pools of
    // this one.
    dryUp(0);
    pourAll();
    scope().after(whole("time"), on<&MadPools::dryUp>(this, 0.6));
  }

  // The ground's list puts the area into play, and areas_ remembers it so that dryUp() can take
  // out exactly this skill's areas.
  void addArea(const char* kind, const Rect& box, const Value& numbers) {
    areas_.push_back(BattleAreaType::getByVo(Value::object(
        {{"type", kind}, {"x", box.x}, {"y", box.y}, {"w", box.width}, {"h", box.height}, {"para", numbers}})));
    ground().areas.push_back(areas_.back());
  }

  void dryUp(double inSeconds) {
    // Cancels the timer of an earlier cast, which would otherwise dry up the new pools too soon.
    stop(on<&MadPools::dryUp>(this));
    // The harm ends here at once, even when the pictures below still take time to fade.
    for (auto& area : std::exchange(areas_, {})) std::erase(ground().areas, area);
    for (auto& pool : std::exchange(pools_, {})) {
      std::erase(ground().objects, pool);
      fadeAway(pool, inSeconds);
    }
  }

  std::vector<Ref<BaseGroundObject>> pools_;
  std::vector<Ref<BaseBattleArea>> areas_;
};

class Skill55MadPool : public MadPools {
  bool skillAi() override { return byChance(0.2) && mon->targetMon && mon->reaches(*mon->targetMon); }
  void pourAll() override { pour({}, 300, 130, {1.2, 1.1}); }
};

class Skill62BossMadPool : public MadPools {
  bool skillAi() override { return byCrowd(165, 100); }

  void pourAll() override {
    // The offsets are drawn independently, so pools may overlap, and each brings its own two
    // areas.
    for (int i = 0; i < whole("num"); ++i)
      pour({double(Random::integer(-200, 200)), double(Random::integer(-160, 160))}, 260, 110, 1);
  }
};

const bool known55 = Skills::add<Skill55MadPool>(55) && Skills::add<Skill62BossMadPool>(62);
}  // namespace
