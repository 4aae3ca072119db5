// A sticky patch ahead of the caster catches the enemies on it. After that, the patch heals allies and hurts enemies
// each second, as long as the caster lives. Only the three latest patches remain.
#include "battle/skills/skill.h"
#include "framework/frames/ff.h"

namespace {
class Skill103Xueshuan : public Skill {
  static constexpr size_t MOST = 3;

  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    if (mon->dead()) return;
    sound("skill_flash");
    movieOn(mon, "mov.skill28start", {.scale = 1.6, .fps = 24});
    preparePatch();  // must come before Skill::activity(), which may already call start()
    Skill::activity();
  }

  void preparePatch() {
    if (patches_.size() == MOST) {
      patches_.front()->dispose();
      patches_.erase(patches_.begin());
    }
    auto patch = patches_.emplace_back(FF::getBMC("mon.skill103SkillStart"));
    patch->gotoAndStop(Random::integer(1, patch->totalFrames()));
    patch->tappable(false);
    patch->moveTo(mon->x - facing() * para("w") / 3, mon->y);
    patch->width(para("w"));
    patch->height(para("h"));
    movieAt(middleOf(*patch), "mon.skill103SkillStart2",
            {.scale = {patch->scaleX, patch->scaleY}, .fps = 24, .layer = UNDER});
  }

  static Point middleOf(const Node& patch) { return {patch.x, patch.y}; }

  void start() override {
    auto patch = patches_.back();
    Point at = middleOf(*patch);
    sound("skill_cloth");
    sound("hit_slime3");
    shakeField(0, 6);
    ground().containerBottom->addChild(patch);
    movieAt(at, "mov.hit47", {.scale = 2, .fps = 24});
    flash(patch, 400, 0xFF6600);
    tween(patch, 0.3, {To::width(para("areaW")), To::height(para("areaH"))});
    stop(on<&Skill103Xueshuan::secondHandler>(this));
    scope().eachSecond(on<&Skill103Xueshuan::secondHandler>(this));

    for (auto enemy : enemiesIn(boxAround(at, para("w"), para("h")))) {
      movieOn(enemy, "mov.skill17starteffect", {.scale = 1.3, .fps = 8});
      hurt(enemy, para("damageAdd") * attack(), {.pow = 0});
      if (!enemy->monVo->moveImmune) dash(enemy, at, 10);
      stun(enemy, seconds("stunTime"));
    }
  }

  // Heals the allies and hurts the enemies on the patches. A unit that stands on several patches gets the sum, so that
  // only one number is shown.
  void secondHandler() const {
    Mons found;
    for (auto& patch : patches_)
      std::ranges::copy(ground().findMonsByArea(boxAround(middleOf(*patch), para("areaW"), para("areaH"))),
                        std::back_inserter(found));
    for (auto ally : allies())
      if (auto times = std::ranges::count(found, ally))
        heal(ally, times * (para("areaCure") + para("areaCureAdd") * attack()));
    for (auto enemy : enemies())
      if (auto times = std::ranges::count(found, enemy))
        hurt(enemy, times * (para("areaDamage") + para("areaDamageAdd") * attack()), {.realAtk = true, .pow = 0});
  }

  std::vector<Ref<BitMovieClip>> patches_;  // the oldest first
};

const bool known103 = Skills::add<Skill103Xueshuan>(103);
}  // namespace
