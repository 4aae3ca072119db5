/*
 * Turns a row of the attack catalogue into movies, positions, angles and sounds for one attack.
 * getAttack picks the row and makes a new BaseAttack; addStartAttackMov then plays the opening
 * movie, and playHitMv the hit, for which getHitMv builds the clip. The bullet and the body's
 * motion are not played here; the object only holds their values. Two counters make successive
 * shots and hits alternate, so the order and number of calls matter.
 */
#include "monsters/attacks/base_attack.h"

#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "framework/maths/angler.h"
#include "framework/maths/random.h"
#include "game/model/game_sound.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "monsters/attacks/attack_row.h"
#include "monsters/attacks/fighter.h"
#include "ui/popups/alert.h"

namespace {
using Size = AttackRow::Size;
using Turn = AttackRow::Turn;
using Start = AttackRow::Start;

// The fraction is cut off toward zero. A span in the row replaces the usual range completely.
int drawn(const std::optional<AttackRow::Span>& span, double usualFrom, double usualTo) {
  return int(span ? span->draw() : Random::number(usualFrom, usualTo));
}

// Each pair TO_HITTER and TO_TARGET joins the same points in opposite order, so the movie points
// the other way.
double angleOf(Turn::Line line, const MonView& target, const MonView& hitter, bool second) {
  switch (line) {
    case Turn::TO_HITTER:
      return Angler::getP2P(hitter.x, hitter.y, target.x, target.y);
    case Turn::TO_TARGET:
      return Angler::getP2P(target.x, target.y, hitter.x, hitter.y);
    case Turn::CENTRE_TO_HITTER:
      return Angler::getP2P(hitter.x, hitter.centerY(), target.x, target.centerY());
    case Turn::CENTRE_TO_TARGET:
      return Angler::getP2P(target.x, target.centerY(), hitter.x, hitter.centerY());
    case Turn::RAISED_TO_TARGET:
      return Angler::getP2P(target.x, target.containerY(), hitter.x, hitter.containerY());
    case Turn::SLASHES:
      return second ? Random::number(20, 40) : Random::number(-70, -40);
    default:
      return 0;
  }
}
}  // namespace

double AttackRow::Span::draw() const {
  // Equal ends give a fixed value, which is how rows state an exact position.
  if (from == to) return from;
  return whole ? Random::integer(from, to) : Random::number(from, to);
}

// `type` keeps the requested id, which differs from row.id for an alias. table() reads it while
// bulletScale is being initialized, so `type` must be declared before bulletScale in the class.
BaseAttack::BaseAttack(const AttackRow& row, std::string id)
    : type(std::move(id)),
      shotter(*row.shot.movie),
      movie_hit(row.hit.movie),
      movie_bullet(row.shot.movie),
      type_action(row.motion),
      type_rocket(row.shot.path),
      spd_bullet(row.shot.speed),
      bulletScale(table()["bulletScale"].num(row.shot.scale)),
      back(row.shot.back),
      ease(row.shot.ease),
      row_(row) {}

const Value& BaseAttack::table() const {
  auto& row = Table::monster_setting.attack[type];
  if (row.none()) Alert::showMsg("can't find attackType" + type);
  return row;
}

std::string BaseAttack::sound_start_snd() const { return table()["sound_start"]["snd"].text(); }

std::string BaseAttack::sound_hit_snd() const {
  if (row_.sound == AttackRow::BULLETS)
    return Random::element<const char*>(
        {GameSound::effect_hit_bullet1, GameSound::effect_hit_bullet2, GameSound::effect_hit_bullet3});
  if (row_.sound == AttackRow::SLIME)
    return Random::direction() == 1 ? GameSound::effect_hit_slime1 : GameSound::effect_hit_slime2;
  return table()["sound_hit"]["snd"].text();
}

int BaseAttack::targetFloatX() const { return drawn(row_.shot.spread, -20, 20); }
int BaseAttack::targetFloatY() const { return drawn(row_.shot.spread, -10, 10); }
int BaseAttack::shooterFloatY() const { return drawn(row_.shot.down, -10, 10); }
double BaseAttack::shadowScale() const { return row_.shot.shadow; }

int BaseAttack::shooterFloatX() {
  // An even count gives -10 and an odd one 70, so each call moves on to the other barrel; ask once
  // per shot.
  if (row_.shot.twoBarrels) return int((shots_++ % 2 ? 70 : -10) * Fighter::OSCALE);
  return drawn(row_.shot.ahead, -10, 30);
}

void BaseAttack::addStartAttackMov(Fighter& mon, const MonView& target) const {
  auto start = row_.start();
  if (!start) return;
  int facing = -mon.curFaceto(), toTarget = mon.x < target.x ? 1 : -1;  // directions along x: 1 or −1
  double x = start->ahead * (start->manner == Start::AIMED ? toTarget : facing);
  Movie look{.at = start->position, .scale = start->scale, .fps = start->fps, .offset = {x, start->y}};
  if (start->manner == Start::MIRRORED_ON_FIELD) look.scale.x *= facing;
  if (start->manner == Start::MIRRORED_BY_SIDE) look.scale.x *= toTarget;
  // The line starts at the movie's own height, not at the attacker's centre: 80 pixels above it
  // for attack 59.
  if (start->manner == Start::AIMED)
    look.rotation = 180 + Angler::getP2P(mon.x, mon.centerY() + start->y, target.x, target.centerY());
  if (start->manner == Start::ON_FIELD || start->manner == Start::MIRRORED_ON_FIELD)
    mon.addMovByClassInGround(start->movie, look);
  else
    mon.addMovByClass(start->movie, look);
}

Ref<BitMovieClip> BaseAttack::getHitMv(const MonView& target, const MonView& hitter) {
  auto& hit = row_.hit;
  // Every call counts as a hit, even if the row doesn't alternate, so building a clip without
  // showing it would disturb the sequence. Equal x counts as an attacker on the right.
  bool fromRight = hitter.x >= target.x, second = hits_++ % 2;
  auto mirror = hit.size.mirror;
  bool flipX = fromRight && (mirror == Size::X_BY_SIDE || mirror == Size::BOTH_BY_SIDE);
  bool flipY =
      mirror == Size::Y_IN_TURN ? second : fromRight && (mirror == Size::Y_BY_SIDE || mirror == Size::BOTH_BY_SIDE);

  auto clip = FF::getBMC(movie_hit, hit.fps);
  clip->tappable(false);
  clip->scaleX = flipX ? -hit.size.x : hit.size.x;
  // Mirroring reverses the sign in the row, which may already be negative: row 20 alternates
  // between -1.3 and 1.3.
  clip->scaleY = flipY ? -hit.size.y : hit.size.y;
  clip->rotation = angleOf(hit.turn.line, target, hitter, second);
  clip->rotation += hit.turn.degrees.draw();
  clip->x = hit.across.x.draw() * (hit.across.towardHitter && !fromRight ? -1 : 1);
  // Height is subtracted because y grows downward. container->y lifts the movie along with a
  // target that is off the ground.
  clip->y = target.container->y - target.cacheHeight * hit.height.share + hit.height.down.draw();
  return clip;
}

void BaseAttack::playHitMv(MonView& target, const MonView& hitter, Container& field) {
  // This movie becomes part of the target and lies under its body, so the row's mirror, turn and
  // offsets are not used, and hits_ doesn't advance.
  if (row_.hitsUnderBody) {
    Movie::Scale scale{row_.hit.size.x, row_.hit.size.y};
    target.addMovByClass(movie_hit, {.at = Movie::FEET, .scale = scale, .fps = row_.hit.fps, .layer = Movie::UNDER});
    return;
  }
  auto clip = getHitMv(target, hitter);
  // getHitMv places the clip relative to the target; this shifts it to the target's place on the
  // field.
  clip->move(target.x, target.y);
  field.addChild(clip);
  Director::playOnce(clip);
}

std::vector<std::string> BaseAttack::movies() const {
  std::vector<std::string> all{movie_hit};
  if (shotter) all.push_back(movie_bullet);
  if (auto start = row_.start()) all.push_back(start->movie);
  return all;
}

Ref<BaseAttack> AttackType::getAttack(const std::string& id) {
  // The same as attack 109, but with a bullet speed of 25 instead of 10. Its type remains "109",
  // so its sounds are those of 109. Changing the speed affects only this new object.
  if (id == "109a") {
    auto attack = getAttack("109");
    attack->spd_bullet = 25;
    return attack;
  }
  auto row = AttackRow::find(id);
  // An unknown id gets the motion and movies of JUMP_HITTER but keeps its own id for the table.
  // JUMP_HITTER must be in the catalogue, as this second lookup is not tested for null.
  return make<BaseAttack>(*(row ? row : AttackRow::find(JUMP_HITTER)), id);
}

bool AttackType::isShooter(int montype, int mode) {
  auto& monster = Table::monster_info[montype];
  auto row = AttackRow::find(std::to_string(mode == 1 ? monster.atk_type1 : monster.atk_type2));
  // False for an unknown attack as well as for one without a bullet movie. Any mode other than 1
  // selects the second attack.
  return row && *row->shot.movie;
}
