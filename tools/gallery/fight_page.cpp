// Any fight of a stage, fought by four monsters of its level that decide for themselves:
//   ./play fight 0109/2              the stage, and how deep; in a tour: scene "fight 0109/2"
// After its end others have their turn.
#include "battle/field/battle_ground.h"
#include "framework/display/app_layer.h"
#include "framework/drivers/caller.h"
#include "framework/maths/random.h"
#include "gallery/gallery.h"
#include "gallery/scenes.h"
#include "game/centers/session/game.h"
#include "game/model/monster_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "ui/texts/paster.h"

namespace {
class FightPage : public VuSprite {
  static constexpr int FIGHTERS = 4, ACTION_POINTS = 20, REST = 2000;  // ms

  void created() override {
    VuSprite::created();
    if (!Master) Game::master = make<MasterVo>();
    begin();
  }

  void begin() {
    if (ground_) ground_->dispose();
    auto words = Paster::split(sceneDetail().empty() ? "0101" : sceneDetail(), "/");
    auto& record = Table::stage_info[words[0]].level.get(words.size() > 1 ? words[1].text() : "1").battle;
    auto battle = make<BattleVo>();
    battle->buildByObject(record);
    battle->addTeam(keepersSide(record["teams"][0]["mons"][0]["level"].whole()));
    addChild(ground_ = make<BattleGround>());
    ground_->init(battle);
    ground_->setAutoSkill(true);
    ground_->battleStart(on<&FightPage::over>(this));
  }

  void over() { Caller::delayCall(on<&FightPage::begin>(this), REST); }

  static Ref<BattleTeamVo> keepersSide(int level) {
    auto side = make<BattleTeamVo>();
    side->team = BattleTeamVo::PLAYER;
    side->ap = side->apMax = ACTION_POINTS;
    side->numMax = FIGHTERS;
    for (auto species : Random::randomArr(Table::monster_infoArr)) {
      if (species->hideLib) continue;
      auto mon = make<MonsterVo>(species->type);
      mon->buildByArea();
      mon->buildSkill();
      mon->level = level;
      mon->mode = MonsterVo::GROWN;
      auto unit = side->mons.emplace_back(make<BattleMonVo>());
      unit->buildByMonster(mon);
      unit->team = side->team;
      unit->teamPos = int(side->mons.size());
      if (side->mons.size() == FIGHTERS) break;
    }
    return side;
  }

  Ref<BattleGround> ground_;
};

void showFight() { AppLayer::app()->LAYER_MAIN->addChild(make<FightPage>()); }

const bool fightKnown = addScene("fight", [] { startWithTables(on<&showFight>()); });
}  // namespace
