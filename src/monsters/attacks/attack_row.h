#pragma once
// What the catalogue (attack_catalogue.cpp) says of one attack, for BaseAttack to act on.
#include <optional>

#include "monsters/movie.h"
#include "runtime/time/tween.h"

struct AttackRow {
  // A number that is drawn anew each time.
  struct Span {
    double from = 0, to = from;
    bool whole = true;  // the ends come half as often then
    double draw() const;
  };

  struct Size {
    // What is negated: when the hitter stands on the right, or at every second hit.
    enum Mirror { NEVER, X_BY_SIDE, Y_BY_SIDE, BOTH_BY_SIDE, Y_IN_TURN };
    double x = 1, y = x;
    Mirror mirror = NEVER;
  };

  struct Turn {
    // The line along which the movie lies: between the feet, the centres or the lifted feet. SLASHES: up and down in
    // turn.
    enum Line { LEVEL, TO_HITTER, TO_TARGET, CENTRE_TO_HITTER, CENTRE_TO_TARGET, RAISED_TO_TARGET, SLASHES };
    Line line = LEVEL;
    Span degrees = {};
  };

  struct Across {
    Span x = {};
    bool towardHitter = false;  // else to the right
  };

  struct Height {
    double share;  // of the target's body, from below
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
    const char* movie = "";  // none: melee
    const char* path = "";
    int speed = 6;
    Ease::Curve ease = Ease::linear;
    double scale = 0, shadow = 0.5;
    int back = 0;
    std::optional<Span> ahead = {}, down = {};  // where it starts
    std::optional<Span> spread = {};            // around the target
    bool twoBarrels = false;                    // starts behind and ahead in turn
  };

  enum Sound { OF_TABLE, BULLETS, SLIME };

  int id;
  const char* motion;
  Hit hit;
  Shot shot = {};
  Sound sound = OF_TABLE;
  bool hitsUnderBody = false;

  // The movie at the attacker as it begins.
  struct Start {
    enum Manner { PLAIN, AIMED, MIRRORED_BY_SIDE, ON_FIELD, MIRRORED_ON_FIELD };
    int id;
    const char* movie;
    Manner manner;
    Movie::Place position;
    int fps;
    double scale, ahead, y;
  };
  const Start* start() const;  // none for most

  static const AttackRow* find(const std::string& id);  // none for an unknown id
};
