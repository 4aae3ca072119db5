/*
 * Stores each buff as a value with an end time and, separately, the movies that show buffs.
 * Records of scripts and skills pass through setByName() or buff_hps(), which set the value, and
 * then addBuffMov(), which adds the movie. Value and movie each run out at their own time; only
 * the stop functions end both together. Expired values simply read as 0, but ticks and movies need
 * regular calls of checkActiveBuff() and checkBuffMov(), and the latter also releases legs that a
 * movie has paused. At death, dead() clears the movies and sets off the explosion, if there is
 * one.
 */
#include "battle/unit/battle_mon_buff.h"

#include "battle/field/battle_ground.h"
#include "battle/unit/battle_mon.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/base_move.h"
#include "runtime/time/tween.h"
#include "ui/texts/paster.h"

namespace {
constexpr int ANY = -1;  // the movie is used for every movType above 0
constexpr int BUBBLE = 3;
constexpr Point LOW{0, 10};

struct StandardMovie {
  std::string_view kind;
  int movType;
  const char* mov;
  BuffMovie look;
};
// At most one row matches a kind and a movType. Combinations without a row, such as atk with 3,
// show no movie.
constexpr StandardMovie STANDARD_MOVIES[] = {
    {"atk", 1, "mov.BuffAtk", {.scale = 1.8, .fps = 24, .offset = LOW}},
    {"atk", 2, "mov.BuffAtk2", {.scale = 1.8, .fps = 24, .offset = LOW}},
    {"def", 1, "mov.BuffDef", {.fps = 24, .offset = LOW}},
    {"def", 2, "mov.BuffStone", {.scale = 1.3, .fps = 24, .offset = LOW}},
    {"stun", 1, "mov.BuffStun", {.at = Movie::ABOVE, .scale = 1, .fps = 24, .stopMove = true}},
    {"stun", 2, "mov.BuffIce", {.scale = 1.4, .fps = 20, .stopMove = true}},
    {"stun", BUBBLE, "mov.BuffBumb", {.fps = 20, .stopMove = true}},
    {"movespd", ANY, "mov.BuffAtk", {.scale = 1.8, .fps = 24, .offset = LOW}},
    {"atkspd", 1, "mov.BuffAtk", {.scale = 1.8, .fps = 24, .offset = LOW}},
    {"atkspd", 2, "mov.BuffAtk2", {.fps = 24, .offset = LOW, .layer = Movie::UNDER}},
    {"powdef", ANY, "mov.BuffDef", {.fps = 24, .offset = LOW}},
    {"defdama", ANY, "mov.BuffDef", {.fps = 24, .offset = LOW}},
};
}  // namespace

int BattleMonBuff::now() const { return mon_.ground.battleTime.passTime(); }
bool BattleMonBuff::immune() const { return mon_.monVo->buffImmune; }

// The new value wins even if the old one was stronger or would have lasted longer. Expired buffs
// aren't cleared, because get() compares their end with the clock.
void BattleMonBuff::set(Timed& kind, double value, double time) {
  if (!immune()) kind = {value, now() + std::trunc(time)};
}

// With 3000 ms left, a new stun of 2000 ms still lasts 3000, and one of 4000 lasts 4000.
void BattleMonBuff::buff_stun(double time) {
  if (immune() || mon_.dead()) return;
  mon_.monMov->statusNormal();
  set(stun_, 1, std::max(time, stun_.end - now()));
}

void BattleMonBuff::buff_hps(double num, double time, const HpsOptions& how) {
  if (immune()) return;
  auto& slot = hps_[how.no2];
  set(slot, num, time);
  slot.color = how.color;
  slot.realAtk = how.realAtk;
  // The timer survives a renewal, so applying the buff again doesn't restart the interval or cause
  // an extra tick.
  if (!slot.timer) slot.timer.emplace(how.loopTime);
  slot.timer->otime = how.loopTime;
}

void BattleMonBuff::checkActiveBuff() {
  for (auto& slot : hps_) {
    // The timer exists whenever `end` lies ahead, because buff_hps() sets both.
    if (slot.end <= now() || !slot.timer->cooldown()) continue;
    slot.timer->activity();
    int tick = toInt(slot.value);
    if (tick > 0) mon_.beCure(DamageType::BUFF_CURE, tick);
    if (tick < 0)
      mon_.beHurt(DamageType::BUFF_POI, nullptr, -tick,
                  {.realAtk = slot.realAtk, .origin = mon_.place(), .flashColor = slot.color, .flashTime = 400});
  }
}

void BattleMonBuff::stop(Timed& kind, std::initializer_list<const char*> movies) {
  // Through the Timed reference, only the value and the end of an hps slot are reset. Its timer is
  // kept.
  kind = {};
  for (auto type : movies) removeBuffMov(type);
}

void BattleMonBuff::stop_hps() {
  for (auto& slot : hps_) stop(slot, {"hps", "poi"});
}

void BattleMonBuff::stopAll() {
  stop_atk();
  stop_def();
  stop_defdama();
  stop_atkspd();
  stop_stun();
  stop_bosou();
}

// Unknown kinds are ignored. That includes hps, which needs more than these two numbers, so the
// callers handle it themselves.
void BattleMonBuff::setByName(const std::string& kind, double num, double time) {
  if (kind == "atk") buff_atk(num, time);
  if (kind == "def") buff_def(num, time);
  if (kind == "defdama") buff_defdama(num, time);
  if (kind == "powdef") buff_powdef(num, time);
  if (kind == "movespd") buff_movespd(num, time);
  if (kind == "atkspd") buff_atkspd(num, time);
  if (kind == "stun") buff_stun(time);
  if (kind == "bosou") buff_bosou(time);
}

void BattleMonBuff::activityByObject(const Value& para) {
  auto kind = para["buff"].text();
  setByName(kind, para["num"].num(), para["time"].num());
  if (kind == "hps") {
    auto& color = para["color"];
    buff_hps(para["num"].num(), para["time"].num(),
             {.loopTime = para["loopTime"].whole(),
              .color = color.text().starts_with('#') ? Paster::parseColor(color.text()) : uint32_t(color.whole())});
  }
  auto& mov = para["mov"];
  if (mov["mov"].text().empty()) return;
  addBuffMov(mov["mov"].text(), mov["type"].text(), mov["time"].num(), BuffMovie::of(mov));
}

void BattleMonBuff::activityByObjectType2(const Value& para) {
  auto kind = para["buff"].text();
  double num = para["num"].num(), time = para["time"].num();
  int movType = para["movType"].whole();
  if (kind == "hps") return standardHps(num, time, movType, para["realAtk"].flag(), para["loopTime"].whole(1000));
  if (para["percentMode"].flag() && (kind == "atk" || kind == "def"))
    num = (kind == "atk" ? mon_.all_atk() : mon_.all_def()) * (1 + num);
  setByName(kind, num, time);
  addStandardMov(kind, movType, time);
}

void BattleMonBuff::addStandardMov(const std::string& kind, int movType, double time) {
  for (auto& standard : STANDARD_MOVIES) {
    if (standard.kind != kind || movType <= 0 || (standard.movType != ANY && standard.movType != movType)) continue;
    // Must be evaluated before addBuffMov() enters the movie in the map. A bubble then grows only
    // when it first appears, from a third of its size, 0.4, to 1.2.
    bool grows = standard.movType == BUBBLE && !buffMovies_.contains(kind);
    auto movie = addBuffMov(standard.mov, kind, time, standard.look);
    if (movie && grows)
      tween(movie, 0.3, {To::scaleX(movie->scaleX / 3), To::scaleY(movie->scaleY / 3)}, {.from = true});
  }
}

void BattleMonBuff::standardHps(double num, double time, int movType, bool realAtk, int loopTime) {
  constexpr uint32_t HEALING = 0x00FF00, HARM[] = {0x000000, 0xF01CFF, 0xFF0000, 0xFF0000, 0x999900};
  // The cast turns a negative movType into a huge number, so it gets the first colour, like any
  // value above 4.
  uint32_t color = num >= 0 ? HEALING : HARM[size_t(movType) < std::size(HARM) ? movType : 0];
  buff_hps(num, time, {.loopTime = loopTime, .color = color, .realAtk = realAtk});
  if (num >= 0) return;
  // These movies share the type hps, so fire that follows poison can only extend the poison movie
  // that is still playing.
  if (movType == POISON) addBuffMov("mov.BuffPoi", "hps", time, {.scale = 1.1, .fps = 24, .offset = {0, -30}});
  if (movType == FIRE)
    addBuffMov("mov.BuffFire", "hps", time, {.at = Movie::FEET, .scale = Random::number(0.7, 0.9), .fps = 12});
  if (movType == PLAGUE) addBuffMov("mov.BuffPoi2", "hps", time, {.scale = 2, .fps = 20});
}

Ref<BitMovieClip> BattleMonBuff::addBuffMov(const std::string& mov, const std::string& type, double time,
                                            const BuffMovie& look) {
  bool refused = mon_.dead() || (look.preCheck && (immune() || mon_.leg->readyActioning));
  // A playing movie is returned even if the request is refused, but its time then stays as it is.
  // A different `mov` doesn't replace it.
  if (auto shown = buffMovies_.find(type); shown != buffMovies_.end()) {
    if (!refused) shown->second.end = std::max(shown->second.end, now() + time);
    return shown->second.bmc;
  }
  if (refused) return nullptr;

  auto movie = FF::getBMC(mov, look.fps);
  movie->gotoAndPlay(Random::integer(1, movie->totalFrames()));
  movie->setScale(look.scale);
  movie->tappable(false);
  double lift = mon_.canFly() ? mon_.container->y : 0;
  if (look.at == Movie::CENTER) movie->moveTo(mon_.container->x, lift - mon_.cacheHeight / 2.0);
  if (look.at == Movie::ABOVE) movie->moveTo(mon_.container->x, lift - mon_.cacheHeight);
  if (look.at == Movie::FEET) movie->moveTo(mon_.container->x, 0);
  movie->move(look.offset.x, look.offset.y);
  mon_.addChildAt(movie, look.layer == Movie::UNDER ? mon_.childIndex(mon_.shadow.get()) + 1 : mon_.childCount());
  buffMovies_[type] = {movie, now() + time, look.stopMove};
  if (look.stopMove) mon_.leg->pause(true);
  return movie;
}

// Ice has its own type, so it can play beside the stars. stop_stun() removes both.
void BattleMonBuff::addStunMovByType(int stunType, double time) {
  if (stunType == 1) addBuffMov("mov.BuffStun", "stun", time, {.at = Movie::ABOVE, .scale = 1, .fps = 24});
  if (stunType != 2) return;
  mon_.addEffectSound(GameSound::effect_skill_icehit);
  addBuffMov("mov.BuffIce", "ice", time, {.scale = 1.4, .fps = 20, .stopMove = true});
}

void BattleMonBuff::removeBuffMov(const std::string& type, bool fade) {
  // The entry leaves the map at once, so a new movie of this type can start while the old one
  // fades.
  auto entry = buffMovies_.extract(type);
  if (!entry) return;
  auto& movie = entry.mapped().bmc;
  tween(movie, fade ? 0.3 : 0, {To::alpha(0)},
        {.ease = Ease::linear, .onComplete = on<&BitMovieClip::dispose>(movie.get())});
  // The legs resume only if this movie held them and no other movie still does.
  if (!entry.mapped().stopMove || std::ranges::any_of(buffMovies_, [](auto& one) { return one.second.stopMove; }))
    return;
  mon_.leg->resume(true);
}

// Doesn't resume the legs. At a unit's death, checkDead() has already disposed of them.
void BattleMonBuff::removeAllBuffMov() {
  for (auto& [type, shown] : std::exchange(buffMovies_, {})) shown.bmc->dispose();
}

void BattleMonBuff::checkBuffMov() {
  // The iterator moves on first, because removeBuffMov() takes the entry out of the map. The key
  // is copied because it belongs to that entry.
  for (auto at = buffMovies_.begin(); at != buffMovies_.end();)
    if (auto one = at++; one->second.end <= now()) removeBuffMov(std::string(one->first));
}

void BattleMonBuff::dead() {
  removeAllBuffMov();
  // Emptied first, so the same blast can't go off twice. Units that it kills may explode in turn
  // while the loop below runs.
  auto blast = std::exchange(deadBoom, {});
  if (!blast) return;
  mon_.addMovByClassInGround("mov.skill2", {.scale = {3.4, 1.8}, .fps = 30});
  // `length` is the full width, so 300 reaches 150 to each side.
  double reach = blast->length / 2.0;
  for (auto enemy : mon_.ground.findMonsByMonNear(&mon_, reach, reach * GameSetting::Y_DISTANCE_SCALE, mon_.team()))
    enemy->beHurt(DamageType::DEAD_BOOM, nullptr, blast->atk, {.pow = double(blast->pow), .origin = mon_.place()});
}

BuffMovie BuffMovie::of(const Value& record) {
  return {.at = Movie::Place(record["position"].whole()),
          .scale = record["scale"].num(),
          .fps = record["fps"].whole(),
          .offset = {record["floatX"].num(), record["floatY"].num()},
          .layer = record["front"].flag() ? Movie::OVER : Movie::UNDER,
          .stopMove = record["stopMove"].flag(),
          .preCheck = record["preCheck"].flag()};
}
