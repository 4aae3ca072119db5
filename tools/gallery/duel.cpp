/*
 * Plays one attack between two standing monsters as a chain of callbacks. strike() shows the
 * preparation and starts the hit action, which calls blow(). A close attack then lands at once,
 * while a shooting attack sends a Shot that calls land() on arrival. land() plays the effects and
 * sends HIT, after which the owner can strike again. The action is made in created(), so strike()
 * must come later.
 */
#include "gallery/duel.h"

#include "framework/frames/bit_movie_clip.h"
#include "game/model/game_setting.h"
#include "game/model/monster_vo.h"
#include "monsters/attacks/base_attack.h"
#include "monsters/attacks/bullet.h"
#include "monsters/attacks/hit_action.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/move_type.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr double SHOOTING = 380, STRIKING = 110;  // distances between the monsters

class Sparrer : public Fighter {
 public:
  Sparrer(int type, double place) {
    vo = make<MonsterVo>(type);
    vo->mode = MonsterVo::GROWN;
    x = place;
    oscale = OSCALE;
  }

  // Adds the attack poses to those of Fighter, for strike() and blow() to show.
  void buildMov(MonMov& body) override {
    Fighter::buildMov(body);
    body.addFrameByMon(MonMovFramesType::ATTACK, vo->type, curMode, "a");
    body.addFrameByMon(MonMovFramesType::BEFOREATK, vo->type, curMode, "ab");
  }

  // These monsters don't walk, so a clip on the ground can be attached to the monster.
  Ref<BitMovieClip> addMovByClassInGround(const std::string& mov, const Movie& look) override {
    return addMovByClass(mov, look);
  }

 protected:
  void created() override {
    Fighter::created();
    container->setScale(oscale);
    buildView();
    // The side decides the mirroring, so the two face opposite ways whoever attacks. monMov is
    // used only after buildView().
    monMov->scaleX = x < 0 ? -1 : 1;
    leg = MoveType::getMove(vo->getCurMove()["type"].text());
    leg->init(container, oscale);
    leg->startWithAction(vo->isFlying() ? "flyUp" : "none");
  }
};
}  // namespace

struct Duel::Shot : Bullet {
  Callback<> arrived;
  void hit() override {
    // Reports the arrival before the bullet's own handling of the hit.
    arrived();
    Bullet::hit();
  }
};

Duel::Duel(const std::string& attackId, int attackerType, int targetType, bool fromLeft)
    : attack(AttackType::getAttack(attackId)) {
  // The sign puts the attacker left or right of 0. For a shooting attack from the left, half is
  // 190: attacker at -190, target at 190. From the right, both signs flip.
  double half = (attack->shotter ? SHOOTING : STRIKING) / (fromLeft ? 2 : -2);
  attacker_ = make<Sparrer>(attackerType, -half);
  target_ = make<Sparrer>(targetType, half);
}

void Duel::created() {
  VuSprite::created();
  // The target is added first, so the attacker is drawn in front of it.
  addChild(target_);
  addChild(attacker_);
  action_ = HitActionType::getHitAction(attack->type_action);
  action_->init(attacker_->container);
  action_->onHit = on<&Duel::blow>(this);
}

void Duel::strike() {
  attacker_->monMov->statusBeforeAtk();
  action_->start();
  attack->addStartAttackMov(*attacker_, *target_);
  SoundCenter::getIns()->play(attack->sound_start_snd());
}

void Duel::blow() {
  attacker_->monMov->statusAttack(GameSetting::attackImgWaitTime);
  if (!attack->shotter) return land();
  auto shot = make<Shot>();
  shot->arrived = on<&Duel::land>(this);
  shot->launch(target_, *attacker_, attack);
  addChild(shot);
}

void Duel::land() {
  attack->playHitMv(*target_, *attacker_, *this);
  SoundCenter::getIns()->play(attack->sound_hit_snd(), attack->sound_hit_volume());
  dispatchEvent(HIT);
}

void Duel::dispose() {
  // The action works on the attacker's container, so it ends before the sprites do.
  action_->dispose();
  VuSprite::dispose();
}
