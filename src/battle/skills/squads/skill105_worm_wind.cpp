// A foul wind puts a sick young monster beside one enemy after the other. When such a monster dies, it poisons and
// weakens the enemies around it.
#include "battle/skills/summoning.h"
#include "game/model/qel_event.h"
#include "ui/texts/lang.h"

namespace {
class Skill105WormWind : public Summoning {
  static constexpr int GUSTS = 12, MOST_STEPS = 100;

  bool skillAi() override { return byChance(0.1) && enemies().size() >= 2; }

  void activity() override {
    sound("effect_huangchong");
    movieOn(mon, "mov.hit103", {.scale = 4.1, .fps = 24})->alpha = 0.5;
    Skill::activity();
  }

  void start() override {
    hitedMons_.clear();
    count_ = 0;
    face_ = facing();
    change(Trait::ATTACKABLE, false);
    repeat(360, GUSTS, on<&Skill105WormWind::random>(this));
    repeat(300, MOST_STEPS, on<&Skill105WormWind::step>(this));
  }

  void random(int) {  // shows a gust of wind at a random place of the field
    movieAt(Point{double(Random::integer(100, 620)), double(Random::integer(236, 830))}, "mov.skill105wind",
            {.scale = {-face_ * 1.2, 1.2}, .fps = 30});
  }

  // A cast creates at least minNum + 1 and at most maxNum + 1 monsters, as long as there are enemies.
  void step(int left) {
    auto fresh = enemies();
    if (fresh.empty()) left = 0;
    std::erase_if(fresh, [&](BattleMon* enemy) { return holds(hitedMons_, enemy); });
    if (!fresh.empty() && count_ <= whole("maxNum"))
      addSource(fresh.front());
    else if (count_ > whole("minNum"))
      left = 0;
    else if (!hitedMons_.empty())
      hitedMons_.erase(hitedMons_.begin());
    if (left > 0) return;
    stop(on<&Skill105WormWind::step>(this));
    restore();
  }

  void addSource(BattleMon* enemy) {
    hitedMons_.push_back(enemy);
    ++count_;
    auto source = copy({.oscale = mon->oscale - 0.12, .mode = YOUNG},
                       {.ability = para("ability"), .hp = lifeShare("ability"), .reach = 80, .apCost = 1});
    rename(source, lang("疫病之源"));
    source->moveTo(enemy->x - face_ * 30, enemy->y);
    source->monVo->spd_mov *= 2;
    giveBlast(source, mon->monVo->deadBoom, 12);
    // Doesn't use listen(), because such a listener is removed when the caster dies. The sick monsters stay, and must
    // still infect others.
    source->addEventListener(BattleEvent::MONSTER_DEAD, on<&Skill105WormWind::mdead>(this, source));
    release(source, {5 * face_, 0});
  }

  void mdead(BattleMon* source) {  // called when a sick monster has died: infects the enemies around it
    movieAt(source->place(), "mov.BuffPoi2", {.scale = 3, .fps = 6});
    double time = para("time"), poison = para("damage") + para("atkAdd") * source->all_atk();
    for (auto enemy : enemiesIn(boxAround(source->place(), para("w"), para("h")))) {
      auto& buff = *enemy->buff;
      buff.standardHps(-poison, time, BattleMonBuff::PLAGUE, true);
      buff.buff_atk(enemy->all_atk() * para("atk"), time);
      buff.buff_atkspd(enemy->monVo->spd_atk * para("atkSpd"), time);
      buff.buff_movespd(enemy->monVo->spd_mov * para("movSpd"), time);
    }
  }

  Mons hitedMons_;  // enemies that already got a sick monster beside them, the earliest first
  int count_ = 0;
  double face_ = 1;
};

const bool known105 = Skills::add<Skill105WormWind>(105);
}  // namespace
