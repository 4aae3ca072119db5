#include "monsters/movement/move_type.h"

#include "framework/maths/random.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "monsters/mon_view.h"
#include "monsters/motion.h"
#include "runtime/core/log.h"

namespace {
using Steps = Motion::Steps;

// ---- walking: two alternating poses, and back to rest ----

struct Walk {
  double seconds;  // duration of one step
  // Returns the container's pose for the scale s and the facing f. `side` alternates between 1 and -1, and is 0 at
  // rest.
  std::vector<To> (*pose)(double side, double s, double f);
  double tilt = 0;  // degrees, reached TILT seconds after the step begins
};

std::vector<To> wobble(double side, double, double) { return {To::rotation(side), To::x(0)}; }
std::vector<To> sway(double side, double, double) { return {To::x(-7 * side)}; }
std::vector<To> trot(double side, double, double) { return {To::rotation(10 * side), To::x(-4 * side)}; }
std::vector<To> skip(double side, double, double) { return {To::y(side > 0 ? -39 : 0)}; }
std::vector<To> crawl(double side, double s, double f) {
  return {To::scaleY(s - 0.02 * side), To::scaleX(s + 0.04 * side), To::x(8 * f * side)};
}
std::vector<To> ooze(double side, double s, double) {
  return {To::scaleY(s - 0.03 * side), To::scaleX(s + 0.05 * side), To::y(side < 0 ? -5 : 0)};
}

class Walker : public BaseMove {
 public:
  explicit Walker(const Walk& walk) : walk_(walk) {}

 private:
  static constexpr double SETTLE = 0.1, TILT = 0.1;  // seconds

  Motion::Step step(double side) const {
    double facing = mon().curFaceto();
    auto ease = side ? Ease::sineInOut : Ease::quintInOut;
    Motion::Step step{side ? walk_.seconds : SETTLE, {{walk_.pose(side, scale, facing), ease}}};
    if (walk_.tilt) step.moves.push_back({{To::rotation(walk_.tilt * side * facing)}, Ease::quadOut, TILT});
    return step;
  }

  void run() override {
    if (walking_ && motion_->running()) return;
    walking_ = true;
    motion_->overwrite = Overwrite::SHARED;
    motion_->loop([this] { return Steps{step(1), step(-1)}; });
  }

  void settle() override {
    if (!walking_ && motion_->running()) return;
    walking_ = false;
    motion_->play(Steps{step(0)}, on<&Walker::stopComplete>(this));
  }

  const Walk walk_;
  bool walking_ = false;
};

// ---- hopping: stretched on the way up, squashed when landing. A hop that has begun is always completed ----

struct Jump {
  double height, stretch, squash;
  double seconds, settle;
};

class Hopper : public BaseMove {
 public:
  explicit Hopper(const Jump& jump) : jump_(jump) {}

 private:
  Motion::Step step(double seconds, double y, double stretch, Ease::Curve ease) const {
    return {seconds, {{{To::y(y), To::scaleY(scale + stretch), To::scaleX(scale - stretch)}, ease}}};
  }

  Steps steps() {
    Steps all{step(jump_.seconds, -jump_.height, jump_.stretch, Ease::cubicOut),
              step(jump_.seconds, 0, stopping_ ? 0 : -jump_.squash, Ease::cubicIn)};
    all[0].then = on<&Hopper::turn>(this);
    all[1].then = on<&Hopper::touchDown>(this);
    return all;
  }

  void run() override {
    stopping_ = false;
    motion_->overwrite = Overwrite::SHARED;
    if (!std::exchange(jumping_, true) || !motion_->running()) motion_->loop([this] { return steps(); });
  }

  void settle() override { stopping_ = true; }
  void turn() { squashed_ = !stopping_; }

  void touchDown() {
    if (!stopping_) return;
    jumping_ = false;
    motion_->play(Steps{step(squashed_ ? jump_.settle : 0, 0, 0, Ease::cubicIn)}, on<&Hopper::stopComplete>(this));
  }

  const Jump jump_;
  bool jumping_ = false, stopping_ = false, squashed_ = false;
};

// ---- flying: bobs up and down until it is disposed, also during attacks ----

struct Flight {
  int lowest, highest;   // the flying height is chosen at random between these values
  double first, second;  // the two ends of the up-and-down movement, above the flying height
  double seconds;
  int drift = 0;       // largest random offset to either side
  bool soars = false;  // true: flies twice as high on a farm
};

class Flyer : public BaseMove {
 public:
  explicit Flyer(const Flight& flight) : flight_(flight) {}

  void setHigh() override {
    int times = flight_.soars && target_ && mon().onFarm() ? 2 : 1;
    high = Random::integer(flight_.lowest * times, flight_.highest * times);
  }
  bool isStopCompletely() const override { return true; }

 private:
  Motion::Step step(double above) const {
    std::vector<To> ends{To::y(-high - above)};
    if (flight_.drift) ends.push_back(To::x(Random::integer(-flight_.drift, flight_.drift)));
    return {flight_.seconds, {{ends, Ease::sineInOut}}};
  }

  void run() override {
    if (!motion_->running()) motion_->loop([this] { return Steps{step(flight_.first), step(flight_.second)}; });
  }
  void settle() override { stopComplete(); }

  const Flight flight_;
};

const std::map<std::string, Walk> WALKS{{"1", {0.2, wobble}}, {"4", {0.3, crawl}}, {"5", {0.3, ooze}},
                                        {"9", {0.2, sway}},   {"10", {0.2, trot}}, {"11", {0.15, skip, 10}}};
const std::map<std::string, Jump> JUMPS{
    {"2", {50, 0.05, 0.09, 0.2, 0.05}}, {"3", {20, 0.03, 0.03, 0.15, 0.04}}, {"12", {35, 0.05, 0.09, 0.3, 0.05}}};
const std::map<std::string, Flight> FLIGHTS{
    {"6", {50, 100, 30, 0, 0.4, 10}}, {"7", {55, 75, 0, 22, 0.2}}, {"8", {50, 75, 0, 7, 0.1, 0, true}}};
}  // namespace

Ref<BaseMove> MoveType::getMove(const std::string& moveType) {
  if (moveType == STILL) return make<BaseMove>();
  if (JUMPS.contains(moveType)) return make<Hopper>(JUMPS.at(moveType));
  if (FLIGHTS.contains(moveType)) return make<Flyer>(FLIGHTS.at(moveType));
  if (!WALKS.contains(moveType)) logLine("there is no gait", moveType);
  return make<Walker>(WALKS.at(WALKS.contains(moveType) ? moveType : "1"));
}

bool MoveType::isFly(int type) { return Table::monster_setting.move[type]["isFly"].flag(); }
