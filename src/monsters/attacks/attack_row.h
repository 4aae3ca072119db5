#pragma once
// One row of the attack catalogue (attack_catalogue.cpp). BaseAttack plays what it describes.
#include <optional>

#include "monsters/movie.h"
#include "runtime/time/tween.h"

struct AttackRow {
  // A range of random numbers. draw() returns a new one at each call.
  struct Span {
    double from = 0, to = from;
    bool whole = true;  // true: only whole numbers; `from` and `to` are then half as likely as the others
    double draw() const;
  };

  struct Size {
    // The axes on which the movie is mirrored. …_BY_SIDE: only if the attacker stands on the right. …_IN_TURN: only at
    // every second hit.
    enum Mirror { NEVER, X_BY_SIDE, Y_BY_SIDE, BOTH_BY_SIDE, Y_IN_TURN };
    double x = 1, y = x;
    Mirror mirror = NEVER;
  };

  struct Turn {
    // The line with which the movie is aligned. It joins the attacker and the target at their feet, at their centres
    // (CENTRE_…), or at their feet including the flying height (RAISED_…). SLASHES alternates between upward and
    // downward strokes.
    enum Line { LEVEL, TO_HITTER, TO_TARGET, CENTRE_TO_HITTER, CENTRE_TO_TARGET, RAISED_TO_TARGET, SLASHES };
    Line line = LEVEL;
    Span degrees = {};
  };

  struct Across {
    Span x = {};
    bool towardHitter = false;  // true: positive x is toward the attacker; false: to the right
  };

  struct Height {
    double share;  // 0 is the target's feet, 1 its top
    Span down = {};
  };

  // The movie on the monster that is hit.
  struct Hit {
    const char* movie;
    int fps = 40;
    Size size = {};
    Turn turn = {Turn::LEVEL, {0, 360, false}};
    Across across = {{20, 30}, true};
    Height height = {0.5, {-10, 10, false}};
  };

  struct Shot {
    const char* movie = "";  // empty: a melee attack
    const char* path = "";
    int speed = 6;
    Ease::Curve ease = Ease::linear;
    double scale = 0, shadow = 0.5;
    int back = 0;
    std::optional<Span> ahead = {}, down = {};  // where the bullet starts, relative to the attacker
    std::optional<Span> spread = {};            // random offset from the target
    bool twoBarrels = false;                    // true: alternates between two starting points
  };

  enum Sound { OF_TABLE, BULLETS, SLIME };

  int id;
  const char* motion;
  Hit hit;
  Shot shot = {};
  Sound sound = OF_TABLE;
  bool hitsUnderBody = false;

  // A movie that plays at the attacker when the attack begins.
  struct Start {
    enum Manner { PLAIN, AIMED, MIRRORED_BY_SIDE, ON_FIELD, MIRRORED_ON_FIELD };
    int id;
    const char* movie;
    Manner manner;
    Movie::Place position;
    int fps;
    double scale, ahead, y;
  };
  const Start* start() const;  // null for most attacks, which have no movie at the start

  static const AttackRow* find(const std::string& id);  // null if the id is unknown
};
