/*
 * Flies a bullet with two motions of equal duration: flight_ raises way_ from 0 to 1, from which
 * place() finds the point on the ground, and path_ moves the container through the air. Each
 * step() refreshes the point that the flight heads for, so the bullet can follow a moving target.
 * Arrival calls hit(), which disposes the bullet.
 */
#include "monsters/attacks/bullet.h"

#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "game/model/game_setting.h"
#include "monsters/attacks/base_attack.h"
#include "monsters/attacks/rocket_type.h"
#include "monsters/mon_mov.h"
#include "monsters/mon_view.h"
#include "monsters/motion.h"
#include "runtime/time/loop.h"

void Bullet::launch(const Ref<MonView>& target, const MonView& master, const Ref<BaseAttack>& byAttack) {
  tappable(false);
  target_ = target;
  attack = byAttack;
  targetFloat_ = {double(attack->targetFloatX()), double(attack->targetFloatY())};
  allDistance = std::hypot(target->x - master.x, target->y - master.y,
                           (target->container->y - master.container->y) / GameSetting::Y_DISTANCE_SCALE);
  // At 10 pixels a frame, a distance of 330 takes (330 - 30) / 10 = 30 frames. A target nearer
  // than HIT_SPACE would give a negative time, so the least is 1 ms.
  allTime = std::max(int((allDistance - HIT_SPACE) * 1000 / std::max(attack->spd_bullet, 1) / Loop::FRAME_RATE), 1);
  step();
  buildView(master);

  flight_ = make<Motion>(refTo(this));
  flight_->onUpdate = on<&Bullet::place>(this);
  flight_->play(Motion::Steps{{allTime / 1000.0, {{{To::field<&Bullet::way_>(1)}, attack->ease}}}},
                on<&Bullet::hit>(this));
  // The path reads targetPoint, allTime and the container's height, so step() and buildView() must
  // have run.
  path_ = RocketType::getAttack(attack->type_rocket);
  if (path_) path_->start(*this);
}

void Bullet::buildView(const MonView& master) {
  auto shadow = FF::getBS("img.Shadow");
  shadow->setScale(attack->shadowScale());
  addChild(shadow);
  addChild(container);
  img = FF::getBMC(attack->movie_bullet);
  if (attack->bulletScale > 0) img->setScale(attack->bulletScale);
  container->addChild(img);
  from_ = {master.x - attack->shooterFloatX() * master.curFaceto(), master.y};
  moveTo(from_.x, from_.y);
  container->y = master.container->y + attack->shooterFloatY() - (master.monMov ? master.monMov->height() / 2 : 0);
}

void Bullet::place() {
  moveTo(std::lerp(from_.x, targetPoint.x + targetFloat_.x, way_),
         std::lerp(from_.y, targetPoint.y + targetFloat_.y, way_));
}

void Bullet::step() {
  if (target_) targetPoint = {target_->x, target_->y, target_->centerYSelf()};
}

void Bullet::divert(const Ref<MonView>& target, Point from) {
  target_ = target;
  step();
  moveTo(from.x, from.y);
  // place() interpolates between the starting point from_ and the target. The bullet has already flown the share way_,
  // so this calculates the starting point for which the bullet is now at `from`.
  double ahead = std::max(1 - way_, 0.001);
  // With way_ at 0.5, `from` at 100 and the aim at 300, this gives (100 - 150) / 0.5 = -100, and
  // place() finds 100 again halfway.
  from_ = {(from.x - way_ * (targetPoint.x + targetFloat_.x)) / ahead,
           (from.y - way_ * (targetPoint.y + targetFloat_.y)) / ahead};
}

void Bullet::lostTarget() {
  // Takes the last position while there is still a target; later calls of step() change nothing.
  step();
  target_ = nullptr;
}

void Bullet::hit() {
  // dispose() clears the target, so an override must read aimedAt() before it calls this method.
  remove = true;
  dispose();
}

void Bullet::stop() {
  if (path_) path_->stop();
  if (flight_) flight_->kill();
}

void Bullet::dispose() {
  stop();
  target_ = nullptr;
  VuSprite::dispose();
}
