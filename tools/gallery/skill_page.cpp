// Repeats a skill at any level, in a battle that nobody can win:
//   ./play skill 55 lv=3 slow=4            in a tour: scene "skill 55 lv=3"; a tour may open several such scenes
// Further settings: caster=TYPE, ally=TYPE, enemy=TYPE, allies=N, enemies=N, hp=N and seed=N. side=2 lets an enemy
// cast. at=MS is the time of the first cast, and every=MS the time between casts. show=0 skips the cast show. With
// still=1, only the caster acts. fallen=N is the number of allies that die at once. The arrow keys change skill and
// level. A tap restarts the battle.
#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/display/app_layer.h"
#include "framework/drivers/caller.h"
#include "framework/makers.h"
#include "gallery/gallery.h"
#include "gallery/scenes.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "ui/texts/paster.h"

namespace {
constexpr int CASTER = 1, FIRST_HELPER = 10001;  // ids; some skills search for two helpers by their ids

class SkillPage : public VuSprite {
 public:
  void read(const std::string& words) {
    set_ = {{"skill", 2},   {"lv", 1},   {"slow", 1},  {"ally", 1006010}, {"enemy", 1001020}, {"allies", 2},
            {"enemies", 3}, {"side", 1}, {"at", 1500}, {"every", 8000},   {"show", 1},        {"hp", 3000}};
    for (auto& piece : Paster::split(words, " ")) {
      auto word = piece.text();
      auto equals = word.find('=');
      set_[equals == word.npos ? "skill" : word.substr(0, equals)] = Value(word.substr(equals + 1)).whole();
    }
    begin();
  }

 private:
  void created() override {
    VuSprite::created();
    label_->x = label_->y = 20;
    label_->width(600);
    label_->height(160);
    label_->manyLines(true);
    label_->wraps(true);
    addEventListener(PointerEvent::CLICK, on<&SkillPage::begin>(this));
    Stage::getIns()->addEventListener(KeyEvent::KEY_DOWN, on<&SkillPage::steer>(this));
  }

  void steer(KeyEvent& key) {
    auto ids = Makers<BaseSkill, int>::ids();
    int at = int(std::ranges::lower_bound(ids, set_["skill"]) - ids.begin()), count = int(ids.size());
    at += (key.keyCode == Keys::RIGHT) - (key.keyCode == Keys::LEFT);
    set_["skill"] = ids[(at + count) % count];
    set_["lv"] += (key.keyCode == Keys::UP) - (key.keyCode == Keys::DOWN);
    set_["lv"] = std::clamp(set_["lv"], 1, BaseSkill::TOP_LEVEL);
    begin();
  }

  int casterType() {  // a species that has the skill, if there is one
    for (auto row : Table::monster_infoArr)
      if (!set_["caster"] && (row->skill_1 == set_["skill"] || row->skill_2 == set_["skill"])) return row->type;
    return set_["caster"] ? set_["caster"] : 1001010;
  }

  Value side(int team, int count, int type, bool casts) {
    Value::List mons;
    for (int i = 0; i < count; ++i) {
      bool caster = casts && i == 0;
      mons.push_back(Value::object({{"type", caster ? casterType() : type},
                                    {"mid", caster  ? CASTER
                                            : casts ? FIRST_HELPER + i - 1
                                                    : 0},
                                    {"team", team},
                                    {"teamPos", i % 6},
                                    {"autoValue", true},
                                    {"level", 20},
                                    {"mode", 2},
                                    {"crit", 0},
                                    {"ai_search", caster || !set_["still"] ? 2 : 0},
                                    {"skill_1", caster ? set_["skill"] : 0},
                                    {"skill_1_lv", set_["lv"]},
                                    {"skill_2", 0}}));
    }
    return Value::object({{"team", team}, {"numMax", count}, {"ap", 10}, {"mons", mons}});
  }

  void begin() {
    if (ground_) ground_->dispose();
    auto battle = make<BattleVo>();
    battle->buildByObject(
        Value::object({{"time", 3600},
                       {"battleField", Value::object({{"fieldMode", true}})},
                       {"teams", Value::List{side(3 - set_["side"], set_["enemies"], set_["enemy"], false),
                                             side(set_["side"], set_["allies"] + 1, set_["ally"], true)}}}));
    for (auto& team : battle->teams)
      for (auto& unit : team->mons) unit->hp = (unit->hpMax = set_["hp"]) * 2 / 3;  // wounded, to make healing visible

    ground_ = make<BattleGround>(set_["seed"]);
    addChild(ground_);
    addChild(label_);
    ground_->init(battle);
    ground_->setAutoSkill(false);
    ground_->loop->speed = 1.0 / std::max(set_["slow"], 1);
    ground_->battleStart({});
    auto& skill = ground_->findMonByMid(CASTER)->skill_1;
    auto title = std::to_string(set_["skill"]) + " · LV" + std::to_string(set_["lv"]) + " ";
    label_->htmlText(Paster::font(title + (skill ? skill->getTip() : "—"), "#203040", 24));
    if (!skill) return;
    skill->startShow = skill->startShow && set_["show"];
    InnerLoop::EnterLoop inside(ground_->loop);
    for (int i = 0; i < set_["fallen"]; ++i)
      if (auto ally = ground_->findMonByMid(FIRST_HELPER + i))
        ally->beHurt(DamageType::CHEAT, nullptr, ally->hp(), {.realAtk = true});
    Caller::delayCall(on<&SkillPage::cast>(this, skill.get()), set_["at"]);
  }

  void cast(BaseSkill* skill) {
    skill->activity();
    Caller::delayCall(on<&SkillPage::cast>(this, skill), std::max(set_["every"], 100));
  }

  std::map<std::string, int> set_;
  Ref<BattleGround> ground_;
  Ref<TextField> label_ = make<TextField>();
};

Weak<SkillPage> shown;

void showSkill() {
  auto page = shown.expired() ? make<SkillPage>() : shown.lock();
  shown = page;
  AppLayer::app()->LAYER_MAIN->addChild(page);
  page->read(sceneDetail());
}

void checkSkill() {
  auto known = listOf(Makers<BaseSkill, int>::ids());
  for (auto& word : Paster::split(sceneDetail(), " "))
    if (word.text().find('=') == std::string::npos && !holds(known, word)) refuseScene("skill " + word.text(), known);
}

const bool skillKnown = addScene(
    "skill", [] { shown.expired() ? startWithTables(on<&showSkill>()) : showSkill(); }, checkSkill);
}  // namespace
