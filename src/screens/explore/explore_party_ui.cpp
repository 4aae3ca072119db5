/*
 * Puts the monsters of a team on a GroundArea inside a drawing, for the journey or the return.
 * Both views start with placeMembers, which replaces the previous ground. The return view can then
 * show the experience gained, with one tween per member, each starting the next.
 */
#include "screens/explore/explore_party_ui.h"

#include "framework/effects/tween_effects.h"
#include "game/centers/session/game.h"
#include "game/model/explore_team_vo.h"
#include "game/model/face.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/base_move.h"
#include "runtime/core/lists.h"
#include "runtime/text/text_field.h"

struct ExploreLevelUpUI : UIComponent {
  Ref<Node> mc_levelup;
  Ref<TextField> text_exp;
  FIELDS(UIComponent, mc_levelup, text_exp)
};

FIELDS_OF(ExploreFinishUI, ExplorePartyUI, mc_getReward, ui_levelUp)

Point ExplorePartyUI::pointOf(size_t member) const {
  auto point = childOfSkin("point_" + std::to_string(member));
  return point ? Point{point->x, point->y} : Point{};
}

void ExplorePartyUI::reset() {
  if (ground_) std::exchange(ground_, nullptr)->dispose();
}

void ExplorePartyUI::placeMembers(const ExploreTeamVo& team, double scale) {
  // The call is virtual: in the return view it also kills a running tween, hides the level-up sign
  // and shows the chest again.
  reset();
  addChildAt(ground_ = make<GroundArea>(Rect{-200, -200, 1200, 500}), 0);
  ground_->setScale(scale);
  ground_->tappable(false);
  for (auto& mon : Master->monstersOf(team.monsters)) {
    Point at = pointOf(ground_->monsters.size());
    auto view = ground_->addMonsterByVo(mon);
    // The points use the coordinates of the drawing, but the ground is scaled. At a scale of 0.75,
    // x = 300 becomes 400 on the ground.
    view->moveTo(at.x / scale, at.y / scale);
    view->fitToDepth(ground_->area);
    view->spd = view->freq = 0;
  }
}

void ExploreIngUI::update(const ExploreTeamVo& team) {
  placeMembers(team, 0.75);
  for (auto& view : ground_->monsters) {
    view->leg->high /= 2;  // flying monsters hover lower, because the picture isn't tall
    // Cancels the scale of the ground: 0.8 / 0.75 is about 1.07, so the face appears at 0.8.
    view->faceScale = 0.8 / ground_->scaleX;
    // placeMembers has set spd to 0, so the members walk towards this target without leaving their
    // spot.
    view->walkTo({view->x + 200, view->y});
  }
  ground_->resume();
}

void ExploreIngUI::showFace(int64_t monId, int face) {
  for (auto& view : ground_->monsters)
    if (monId == 0 || view->vo->id == monId) view->showFace(face);
}

void ExploreFinishUI::onSkinComplete() { VuLightButton::btnTouchLight().setDisplay(mc_getReward); }

void ExploreFinishUI::reset() {
  ExplorePartyUI::reset();
  if (rise_) rise_->kill();
  ui_levelUp->visible = false;
  mc_getReward->visible = true;
}

void ExploreFinishUI::update(const ExploreTeamVo& team) {
  placeMembers(team, 0.6);
  // Positions on the ground are scaled back before the comparison: 500 at 0.6 lies at 300 in the
  // drawing. Only members left of the chest are mirrored.
  for (auto& view : ground_->monsters)  // turns all members towards the chest
    if (view->x * ground_->scaleX < mc_getReward->x) view->monMov->scaleX = -std::abs(view->monMov->scaleX);
}

void ExploreFinishUI::showExp(const Value& monexp, const Callback<>& onComplete) { showExpOf(monexp, 0, onComplete); }

// Each call shows one member, and the end of its tween calls the next. After members 0, 1 and 2,
// index 3 finds nobody, hides the sign and calls onComplete.
void ExploreFinishUI::showExpOf(const Value& monexp, size_t member, const Callback<>& onComplete) {
  ui_levelUp->visible = ground_ && member < ground_->monsters.size();
  if (!ui_levelUp->visible) return onComplete();
  auto view = ground_->monsters[member];
  // Matched by id, so the order of monexp need not follow the order on the ground.
  auto gain = firstWith(monexp.list(), view->vo->id, [](const Value& one) { return one["monId"].big(); });
  bool levelUp = gain["levelUp"].flag();
  ui_levelUp->moveTo(pointOf(member).x, pointOf(member).y - 100);
  ui_levelUp->mc_levelup->visible = levelUp;
  ui_levelUp->text_exp->text("EXP+" + std::to_string(gain["exp"].whole()));
  view->showFace(levelUp ? Face::HEARTS : Face::HEART, 800);
  if (levelUp)
    for (auto& node : std::vector<Ref<Node>>{view, ui_levelUp}) make<FlashEffect>(700)->startEffect(node);
  rise_ = tween(ui_levelUp, 0.8, {To::y(-30).by()},
                {.onComplete = on<&ExploreFinishUI::showExpOf>(this, monexp, member + 1, onComplete)});
}
