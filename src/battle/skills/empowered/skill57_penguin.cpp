// Casts one of many other skills, chosen at random, at this skill's level.
#include "battle/skills/skill.h"
#include "framework/frames/net_bit_img.h"

namespace {
// Picks a skill at random, builds it at this skill's level and keeps it in tricks_, so that its
// effects can outlast the cast. activity prepares and stores the skill, and start runs the first
// one not yet played. Pausing, resuming and disposing are passed on to all stored skills.
class Skill57Penguin : public Skill {
  bool skillAi() override { return byChance(0.3); }

  void activity() override {
    mon->stopTargetMove();
    // 61 fills 3 of the 17 places, which makes it likelier than the others.
    int id = Random::element<int>({61, 55, 39, 37, 61, 30, 23, 22, 61, 59, 75, 34, 35, 53, 68, 88, 81});
    auto trick = SkillType::getSkill(id, lv);
    // Leaves before anything is stored, so played_ still matches the entries in tricks_.
    if (!trick) return refund();
    trick->init(mon);
    trick->startShow = false;
    // Stored before Skill::activity, so that start finds an entry at played_ however soon it runs.
    tricks_.push_back(trick);
    Skill::activity();
    movieOn(mon, "mov.skill15hit", {.scale = 1.8, .fps = 30});
    movieOn(mon, "mov.hit32", {.at = FEET, .scale = 1.4, .fps = 24, .layer = UNDER});
    pose(500);
    showIcon(trick->imgsrc());
  }

  void showIcon(const std::string& path) const {
    auto icon = make<NetBitImg>();
    icon->loadNow(path);
    icon->moveTo(mon->centerX(), mon->y - 128);
    icon->setScale(0.2);
    ground().containerTop->addChild(icon);
    tween(icon, 0.8, {To::x(-35).by(), To::y(-30).by(), To::scaleX(1), To::scaleY(1)},
          {.onComplete = on<&NetBitImg::dispose>(icon.get())});
  }

  void start() override { tricks_[played_++]->activity(); }

  void pause() override {
    Skill::pause();
    for (auto& trick : tricks_) trick->pause();
  }

  void resume() override {
    Skill::resume();
    for (auto& trick : tricks_) trick->resume();
  }

  void dispose() override {
    Skill::dispose();
    for (auto& trick : tricks_) trick->dispose();
  }

  std::vector<Ref<BaseSkill>> tricks_;  // all skills cast so far; the earlier ones may still have an effect
  size_t played_ = 0;
};

const bool known57 = Skills::add<Skill57Penguin>(57);
}  // namespace
