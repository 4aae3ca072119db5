#include "battle/screen/winners_photo.h"

#include "battle/field/battle_ground.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/bullet_view.h"
#include "framework/display/stage_driver.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "game/model/monster_vo.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/base_move.h"
#include "runtime/core/lists.h"
#include "runtime/display/art.h"
#include "runtime/time/tween.h"

namespace {
constexpr double SIGN_LANDS = 0.35, NEXT_CHEER = 0.11, SETTLE = 0.3;  // seconds

// The course of a jump or swing, for a time `t` from 0 to 1. Positive values are a jump, or a swing to one side.
// Negative values are a crouch, or a swing to the other side.
double sway(double t) { return std::sin(360 * DEGREE * t); }

// Brings a dead monster back for the photo. Returns a copy that isn't in the field's lists and wears a sticking plaster
// in the place of a hat.
BattleMon* reviveForPhoto(const BattleMon& fallen) {
  auto copy = fallen.clone({.saveEquips = true});
  copy->moveTo(fallen.x, fallen.y);
  copy->container->y = copy->container->alpha = 0;
  copy->ground.container->addChild(refTo(copy));
  auto& hat = copy->vo->ornamentFix()["4"]["2"];
  if (hat.none() || !Art::has("img.Plaster")) return copy;
  auto plaster = FF::getBS("img.Plaster");
  plaster->moveTo(hat["x"].num() * MonMov::FIGURE_SCALE, hat["y"].num() * MonMov::FIGURE_SCALE);
  copy->monMov->addChild(plaster);
  return copy;
}

// Returns the unit to its normal pose. If it is a survivor of the keeper's team, it then jumps or swings until the
// panel closes.
void cheer(BattleMon& mon, double& delay) {
  constexpr int USUAL_WIDTH = 130, LEAP = 46, SWING = 8;
  constexpr double LEAP_UP = 0.26;  // seconds
  auto& body = mon.container;
  for (auto& hanging : mon.children())
    if (hanging != body && hanging != mon.shadow) tween(hanging, SETTLE, {To::alpha(0)});
  mon.monMov->statusNormal();
  bool fell = mon.hp() <= 0, flies = mon.canFly() && !fell;
  double size = mon.oscale, lift = flies ? -mon.leg->high : 0, weight = std::max(body->width() / USUAL_WIDTH, 1.0);
  tween(mon.shadow, SETTLE, {To::x(0)});
  tween(body, SETTLE,
        {To::x(0), To::y(lift), To::rotation(0), To::scaleX(size), To::scaleY(size), To::alpha(1), To::noColour()});
  if (mon.team() != BattleTeamVo::PLAYER || fell) return;
  mon.showFace(Face::NOTE);
  delay += NEXT_CHEER;
  auto again = [&](std::vector<To> ends, Ease::Curve curve) {
    tween(body, 4 * LEAP_UP * weight, std::move(ends), {.ease = curve, .delay = delay, .repeat = -1});
  };
  if (flies) return again({To::rotation(SWING)}, sway);
  again({To::y(-LEAP / weight)}, [](double t) { return std::max(sway(t), 0.0); });
  again({To::scaleX(size * 1.06), To::scaleY(size * 0.9)}, [](double t) { return std::max(-sway(t), 0.0); });
}

// Lines up a row of units, facing inwards. The first units of the list stand at the ends of the row and slightly in
// front. If the neighbouring row has `others` units, this row stands in its gaps.
void lineUp(const Mons& row, Point middle, int others = 0) {
  constexpr double GAP = 180, LENGTH = 460, DEEPER = 3;
  int size = int(row.size());
  double shift = others > 0 && (size - others) % 2 == 0 ? 0.5 : 0;
  double gap = std::min(GAP, LENGTH / (std::max(size, others) + shift));
  middle.x += shift * gap;
  for (int i = 0; i < size; ++i) {
    double aside = ((size - 1) / 2.0 - i / 2) * gap * (i % 2 ? 1 : -1);
    row[i]->faceTo(aside < 0 ? 1 : -1);
    tween(refTo(row[i]), SETTLE, {To::x(middle.x + aside), To::y(middle.y - i * DEEPER)},
          {.onUpdate = on<&BattleGround::sortContainer>(&row[i]->ground)});
  }
}
}  // namespace

// If a unit in the back row is so tall that the plate with the reward would cover its face, the rows move down, as far
// as the table on the result screen leaves room.
void takePhoto(BattleGround& ground) {
  constexpr int IN_A_ROW = 4, HEADROOM = 170;
  constexpr double BEHIND = -10, WINNERS = 120, IN_FRONT = 265, ROOM = 155, ROOM_FOR_TWO_ROWS = 40;
  // Enters the battle's loop, so that the tweens below replace those that still move a unit.
  InnerLoop::EnterLoop inside(ground.loop);
  double delay = SIGN_LANDS, lower = 0;
  auto all = only(ground.monsters, [](auto mon) { return !mon->monVo->isObject; });
  for (auto fallen : ground.side(BattleTeamVo::PLAYER).deadMons) {
    auto woken = [&](auto mon) { return mon->monVo->summonUnit && mon->mid() == fallen->mid(); };
    if (fallen->monVo->from == BattleMonVo::FROM_MASTER && std::ranges::none_of(all, woken))
      all.push_back(reviveForPhoto(*fallen));
  }
  for (auto mon : all) cheer(*mon, delay);
  for (auto& bullet : ground.bullets) tween(bullet, SETTLE, {To::alpha(0)});
  tween(ground.containerTop, SETTLE, {To::alpha(0)});  // hides smoke and sparks
  auto reach = [](auto mon) { return mon->leg->high / 4 - mon->monMov->bounds(mon->monMov.get()).x * mon->oscale; };
  // Sorts monsters with long heads to the front of the list, because lineUp() places the first units where no other
  // unit stands in front of them.
  std::ranges::stable_sort(all, std::greater(), reach);
  auto rest =
      std::stable_partition(all.begin(), all.end(), [](auto mon) { return mon->team() == BattleTeamVo::PLAYER; });
  auto fifth = all.begin() + std::min<ptrdiff_t>(rest - all.begin(), IN_A_ROW);
  for (auto mon : Mons(rest, all.end())) lower = std::clamp(mon->cacheHeight + mon->leg->high - HEADROOM, lower, ROOM);
  Point middle = ground.toLocal({StageDriver::stageWidth() / 2.0, StageDriver::stageHeight() / 2.0});
  int winners = int(fifth - all.begin());
  lineUp({rest, all.end()}, {middle.x, middle.y + BEHIND + lower}, winners);
  if (fifth != rest) lower = std::min(lower, ROOM_FOR_TWO_ROWS);
  lineUp({all.begin(), fifth}, {middle.x, middle.y + WINNERS + lower});
  lineUp({fifth, rest}, {middle.x, middle.y + IN_FRONT}, winners);
}
