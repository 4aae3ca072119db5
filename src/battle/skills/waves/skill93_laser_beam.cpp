// A beam that hurts and stuns the enemies ahead, while its recoil drives the caster back.
#include "battle/skills/skill.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/frames/ff.h"

namespace {
// Opens a beam that hangs on the caster and runs two things beside each other: waveHit() hurts and
// stuns at intervals, while recoil() pushes the caster on every frame. The last wave ends the
// recoil and the immunity to control, and stopWave() restores the remaining traits and closes the
// beam a little later.
class Skill93LaserBeam : public Skill {
  bool skillAi() override { return byCrowd(465, 100); }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::HEART);
  }

  void start() override {
    // Without this, the pending end of an earlier cast would close the new beam too early.
    stop(on<&Skill93LaserBeam::stopWave>(this));
    shakeField();
    change(Trait::ATTACKABLE, false);
    change(Trait::CONTROL_IMMUNE, true);
    pose(3000, true);
    sound("skill_deadBeam");
    openBeam();
    movieOn(mon, "mon.skill93LaserBeamStart",
            {.scale = {-2 * facing(), 2}, .fps = 30, .offset = {-30 * facing(), -10}});
    pulse(333, 8, on<&Skill93LaserBeam::waveHit>(this));
    EnterFrameDriver::getIns()->regist(on<&Skill93LaserBeam::recoil>(this));  // the recoil also builds up in pauses
  }

  void openBeam() {
    // Lets a beam left from an earlier cast shrink away by itself while the new one opens.
    closeBeam();
    auto ray = FF::getBMC("mon.skill93Laser"), muzzle = FF::getBMC("mon.skill93");
    ray->width(ground().page().width);
    ray->x = 218;
    muzzle->x = 35;
    beam_ = make<VuSprite>();
    beam_->addChild(ray);
    beam_->addChild(muzzle);
    beam_->tappable(false);
    beam_->y = mon->container->y - mon->cacheHeight / 2.0 + 8;
    beam_->alpha = 0.85;
    beam_->scaleX = -facing();
    beam_->scaleY = 0;
    mon->addChild(beam_);
    keep(beam_);
    tween(beam_, 1, {To::scaleY(1)});
  }

  // Empties beam_ at once, so a second call does nothing, and the tween disposes of the old sprite
  // when it has shrunk.
  void closeBeam() {
    if (auto beam = std::exchange(beam_, nullptr))
      tween(beam, 0.5, {To::scaleY(0)}, {.onComplete = on<&VuSprite::dispose>(beam.get())});
  }

  // Needs an open beam. Therefore it is registered after openBeam() and removed before stopWave()
  // can clear beam_. The direction is set on each frame, because the caster may turn.
  void recoil() {
    mon->addSpd(0.3 * facing(), 0);
    beam_->scaleX = -facing();
  }

  void waveHit(int left) {
    movieOn(mon, "mon.skill93LaserBeamShadow",
            {.scale = {facing() * Random::number(1, 1.4), double(Random::direction())},
             .fps = 12,
             .offset = {-200 * facing(), -20}});
    for (auto enemy : enemiesIn(boxAhead(para("w"), para("h")))) {
      // Taking the origin at the enemy's height pushes it straight back along the beam.
      hurt(enemy, para("damage") + attack() * para("atkAdd"),
           {.pow = 3, .origin = Point{mon->x, enemy->y}, .flashTime = 300});
      stun(enemy, 1000);
      movieOn(enemy, "mov.hit95", {.fps = 30, .rotation = turn(1, 360)});
    }
    if (left > 0) return;
    EnterFrameDriver::getIns()->remove(on<&Skill93LaserBeam::recoil>(this));
    // Only this trait ends with the last wave. The caster stays unattackable until stopWave().
    restore(Trait::CONTROL_IMMUNE);
    later(600, on<&Skill93LaserBeam::stopWave>(this));
  }

  void stopWave() {
    restore();
    closeBeam();
  }

  // The driver is separate from the skill's own timers, so the recoil must be removed here too, in
  // case the skill ends before its last wave.
  void dispose() override {
    EnterFrameDriver::getIns()->remove(on<&Skill93LaserBeam::recoil>(this));
    Skill::dispose();
  }

  Ref<VuSprite> beam_;  // drawn pointing to the right
};

const bool known93 = Skills::add<Skill93LaserBeam>(93);
}  // namespace
