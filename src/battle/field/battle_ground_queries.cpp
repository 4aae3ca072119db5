// Finds units, and adds bullets, objects and movies to the field.
#include "battle/field/battle_ground.h"
#include "battle/field/ground_object.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/bullet_view.h"
#include "framework/display/sorter.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "runtime/core/lists.h"
#include "ui/sound/sound_center.h"

// Looks up units in the field's lists and adds display objects to one of its three layers. The
// searches return pointers to units that the field owns, and null or an empty list if nothing
// matches. Most searches see only `monsters`, the units on the field; this one goes on to each
// side's waiting units and, on request, that side's dead ones, and the first match wins. Additions
// go to the layer under the units, the one among them or the one above.
BattleMon* BattleGround::findMonByMid(int64_t mid, bool includeDeadMon) const {
  auto among = [mid](const Mons& all) -> BattleMon* {
    auto found = std::ranges::find_if(all, [mid](BattleMon* mon) { return mon->monVo->isNamed(mid); });
    return found == all.end() ? nullptr : *found;
  };
  if (auto fighting = among(monsters)) return fighting;
  for (auto& one : sides_) {
    if (auto waiting = among(one.mons)) return waiting;
    if (auto fallen = includeDeadMon ? among(one.deadMons) : nullptr) return fallen;
  }
  return nullptr;
}

// `exceptMode` inverts the test: with team 1 it returns the units of all teams but 1.
Mons BattleGround::findMonsByTeam(int team, bool exceptMode) const {
  return only(monsters, [&](BattleMon* mon) { return (mon->team() == team) != exceptMode; });
}

Mons BattleGround::findMonsByExcept(int exceptTeam, const BattleMon* exceptMon) const {
  return only(monsters, [&](BattleMon* mon) { return mon->team() != exceptTeam && mon != exceptMon; });
}

Mons BattleGround::findMonsByArea(const Rect& area, int exceptTeam, const BattleMon* exceptMon) const {
  // Each value is truncated by itself and the borders are excluded: x 10.7 with width 20.9 becomes
  // 10 to 30, so a unit at x 30 is outside.
  Rect box{std::trunc(area.x), std::trunc(area.y), std::trunc(area.width), std::trunc(area.height)};
  return only(findMonsByExcept(exceptTeam, exceptMon), [&](BattleMon* mon) {
    return mon->x > box.x && mon->x < box.right() && mon->y > box.y && mon->y < box.bottom();
  });
}

// `w` and `h` are half the size of the box: a unit at x 200 with w 50.9 searches between 150 and
// 250.
Mons BattleGround::findMonsByMonNear(const BattleMon* mon, double w, double h, int exceptTeam, bool exceptMon) const {
  w = std::trunc(w), h = std::trunc(h);
  return findMonsByArea({mon->x - w, mon->y - h, 2 * w, 2 * h}, exceptTeam, exceptMon ? mon : nullptr);
}

// `dis` is the search radius at first and then the smallest distance found. The comparison is
// strict, so of two units at the same distance the earlier one in `monsters` stays.
BattleMon* BattleGround::findNearestMon(Point from, double dis, const UnitFilter& filter) const {
  BattleMon* nearest = nullptr;
  for (auto mon : monsters) {
    if ((filter.team != ANY_TEAM && mon->team() != filter.team) || mon->team() == filter.exceptTeam) continue;
    if (mon == filter.exceptMon || mon->dead()) continue;
    if (filter.exceptControlImmune && (mon->monVo->controlImmune || mon->monVo->isObject)) continue;
    // Truncation makes 99.9 count as 99, which is within a radius of 100, while exactly 100 is
    // not.
    double distance = std::trunc(std::hypot(mon->x - from.x, mon->centerY() - from.y));
    if (distance < dis) nearest = mon, dis = distance;
  }
  return nearest;
}

void BattleGround::addBullet(const Ref<BulletView>& bullet) {
  if (stop) return;
  bullets.push_back(bullet);
  container->addChild(bullet);
}

void BattleGround::addGroundObject(const Ref<BaseGroundObject>& object) {
  objects.push_back(object);
  // A record without a layer gives −1 and lands on top, like any number other than 0 and 1.
  int layer = object->data["layer"].whole(-1);
  (layer == 0 ? containerBottom : layer == 1 ? container : containerTop)->addChild(object);
}

Ref<BitMovieClip> BattleGround::addMovInGround(const std::string& mov, Point place, const Movie& look) {
  auto clip = FF::getBMC(mov, look.fps);
  // The offset is in the layer's coordinates; the clip's scale and rotation don't affect it.
  clip->moveTo(place.x + look.offset.x, place.y + look.offset.y);
  clip->scaleX = look.scale.x;
  clip->scaleY = look.scale.y;
  clip->rotation = look.rotation;
  clip->tappable(false);
  auto& layer = look.layer == Movie::AMONG ? container : look.layer == Movie::UNDER ? containerBottom : containerTop;
  layer->addChild(clip);
  Director::playOnce(clip, {}, look.loop);
  return clip;
}

void BattleGround::sortContainer() { Sorter::sortContainerByY(*container); }

void BattleGround::playSound(const std::string& path, double volume) {
  if (inStage()) SoundCenter::getIns()->play(path, volume);
}
