// A stone arrow turns towards the target, then accelerates and pierces every enemy in its path.
#include "battle/skills/skill.h"
#include "framework/frames/ff.h"
#include "framework/maths/angler.h"

namespace {
class Skill99StoneArrow : public Skill {
  static constexpr double MARGIN = 200;  // px beyond the edge of the field, where the arrow is removed

  bool skillAi() override { return byChance(chance == -1 ? 0.25 : chance) && hasLivingTarget(); }

  void activity() override {
    if (mon->dead()) return;
    sound("skill_stonefall");
    pose(1000);
    movieOn(mon, "mov.skill15hit", {.scale = 2, .fps = 30, .offset = {0, 15}});
    auto target = targetOrNearest();
    if (!target) return refund();
    raiseArrow(Angler::getP2P(target->x, target->y, mon->x, mon->y));
    Skill::activity();
  }

  void raiseArrow(double aim) {
    endFlight();
    aim_ = aim;
    arrow_ = FF::getBMC("mon.skill99");
    arrow_->gotoAndStop(1);
    arrow_->y = -3.0 * mon->cacheHeight;
    arrow_->rotation = 90;
    arrow_->setScale(0.1);
    flash(arrow_, 700, 0xFFFFFF);
    tween(arrow_, 0.8, {To::scaleX(1), To::scaleY(1), To::y(-mon->cacheHeight), To::rotation(aim).shorterWay()},
          {.ease = Ease::backOut});
    holder_ = make<VuSprite>();
    holder_->tappable(false);
    holder_->moveTo(mon->x, mon->y);
    holder_->addChild(FF::getBS("img.Shadow"));
    holder_->addChild(arrow_);
    ground().container->addChild(holder_);
    keep(holder_);
  }

  void start() override {
    // Does nothing if the arrow has been removed. This happens if the flight of an earlier cast ends during this cast's
    // show.
    if (!holder_) return;
    sound("skill_vambullet");
    speed_ = 3;
    scope().eachFrame(on<&Skill99StoneArrow::fly>(this));
  }

  void fly() {
    Point at = Angler::getPointByRotation(holder_->x, holder_->y, aim_, speed_);
    for (auto enemy : enemiesIn(boxAround(at, para("w"), para("h")))) pierce(enemy, at);
    holder_->moveTo(at.x, at.y);
    speed_ += 2;
    if (trailGate_.jump())
      movieAt(at, "mov.skill67",
              {.scale = {0.9, 1.8}, .fps = 40, .rotation = arrow_->rotation, .offset = {0, arrow_->y}});
    Rect page = ground().page();
    if (at.x < -MARGIN || at.x > page.right() + MARGIN || at.y < -MARGIN || at.y > page.bottom() + MARGIN) endFlight();
  }

  void pierce(BattleMon* enemy, Point from) {
    if (holds(pierced_, enemy)) return;
    pierced_.push_back(enemy);
    sound("hit_punch");
    hurt(enemy, attack() * para("damage"), {.pow = 14, .origin = from});
    stun(enemy, whole("stunTime"));
    movieAt(enemy, "mov.hit98", {.scale = 2, .fps = 24, .rotation = arrow_->rotation, .offset = {0, -20}});
  }

  void endFlight() {
    stop(on<&Skill99StoneArrow::fly>(this));
    pierced_.clear();
    if (holder_) std::exchange(holder_, nullptr)->dispose();
  }

  void dispose() override {  // doesn't remove the arrow if it is in flight when the caster dies
    if (!scope().waitsFor(on<&Skill99StoneArrow::fly>(this)) || ground().stop) Skill::dispose();
  }

  Ref<VuSprite> holder_;     // contains the arrow and its shadow
  Ref<BitMovieClip> arrow_;  // may still be turning when a short cast show ends
  double aim_ = 0, speed_ = 0;
  Mons pierced_;
  Jumper trailGate_{6};
};

const bool known99 = Skills::add<Skill99StoneArrow>(99);
}  // namespace
