// All basic attacks by id: the motion of the attacker's body, the movie of the hit and its position, and the bullet.
// Names and sounds are in the table monster_setting. `./play attacks` shows all attacks.
#include <map>

#include "monsters/attacks/attack_row.h"
#include "monsters/attacks/hit_action.h"
#include "monsters/attacks/rocket_type.h"

namespace {
using Body = HitActionType;
using Way = RocketType;
using Span = AttackRow::Span;
using Turn = AttackRow::Turn;
using Start = AttackRow::Start;
using enum AttackRow::Size::Mirror;
using enum AttackRow::Sound;
using enum Turn::Line;

// UPRIGHT has an empty span, from 0 to 0, so the movie is not rotated at all. ANY draws a
// fractional angle from the full circle. ANY is also what a Hit gets when its row names no turn,
// so a movie that must stay upright has to say UPRIGHT; leaving the turn out gives a random angle,
// as in row 1.
constexpr Turn UPRIGHT{}, ANY{LEVEL, {0, 360, false}};
// A random angle in whole degrees, measured from the unrotated movie and independent of where the
// fighters stand. turned(-40, 40) keeps the movie within 40 degrees of upright. With turned(0,
// 360) both ends mean the same direction, and as each end is half as likely as another number, the
// two together weigh as much as any other angle.
constexpr Turn turned(double from, double to) { return {LEVEL, {from, to}}; }
// The angle of the line between the fighters, plus a random deviation of at most `jitter` whole
// degrees to either side. angleOf supplies the line and getHitMv adds the deviation: if the line
// gives 170 and the jitter is 20, the movie is turned by 150 to 190 degrees. A jitter of 0 makes
// both ends of the span equal, so draw returns without a random number and the movie lies exactly
// on the line, as in row 47.
constexpr Turn along(Turn::Line line, double jitter) { return {line, {-jitter, jitter}}; }

// Horizontal offsets of the hit movie from the target, in whole pixels: none, up to 10, or up to
// 20 to either side. They don't depend on the side of the attacker, since the ranges are
// symmetrical and turning them round would change nothing. CENTRED has to be named in a row,
// because a Hit without this field is shifted 20 to 30 pixels toward the attacker.
constexpr AttackRow::Across CENTRED{}, CLOSE{{-10, 10}}, AROUND{{-20, 20}};
// Offsets whose sign follows the attacker. getHitMv keeps the drawn number if the attacker stands
// on the right and negates it if it stands on the left. A draw of 25 for FACING puts the movie 25
// pixels right of the target in the first case and 25 left in the second, each time on the
// attacker's side. BEHIND uses negative numbers for the opposite effect: a draw of -15 with the
// attacker on the right lands 15 pixels to the left, on the far side of the target. FACING equals
// the default of Hit.
constexpr AttackRow::Across FACING{{20, 30}, true}, NEAR{{10, 20}, true}, BEHIND{{-20, -10}, true};
// Heights on the target as a share of its cached height, plus an offset in pixels that counts
// downward. For a target 120 high, MID lies exactly 60 above the feet, FOOT at the feet, and LOW
// between 10 above and 10 below them. MID is not the default: a row without a height also aims at
// the middle, but varies by up to 10 pixels. Row 52 writes 1 / 1.5 for two thirds of the height,
// here 80; row 32 adds 20 to 30 to go below the middle.
constexpr AttackRow::Height MID{0.5}, FOOT{0}, LOW{0, {-10, 10, false}};

// clang-format off
const AttackRow ROWS[] = {
    {1, Body::JUMP_HIT, {"mov.hit1"}},
    {2, Body::HORIZON_HIT, {"mov.hit1"}},
    {3, Body::DOWN_HIT, {"mov.hit1"}},
    {4, Body::Y_SCALE_SHOOT, {"mov.hit4"}, {.movie = "mov.bullet1", .path = Way::THROW}},
    {5, Body::HORIZON_HIT, {"mov.hit17", 30, {}, {LEVEL, {-20, 20, false}}, FACING}},
    {6, Body::Y_SCALE_SHOOT, {"mov.hit7", 40, {}, UPRIGHT, FACING},
     {.movie = "mov.bullet2", .path = Way::THROW_LOW, .speed = 8}},
    {7, Body::Y_SCALE_SHOOT, {"mov.hit6", 40, {}, UPRIGHT, FACING},
     {.movie = "mov.bullet3", .path = Way::THROW_LOW, .speed = 8}},
    {8, Body::HORIZON_HIT_QUICK, {"mov.hit3", 40, {1.4}, {SLASHES}, FACING}},
    {9, Body::HORIZON_HIT, {"mov.hit2", 30, {}, ANY, FACING}},
    {10, Body::Y_SCALE_SHOOT, {"mov.hit5"}, {.movie = "mov.bullet4", .path = Way::THROW_LOW, .ease = Ease::backIn}},
    {11, Body::Y_SCALE_SHOOT, {"mov.hit1"}, {.movie = "mov.bullet5", .path = Way::THROW, .speed = 5}},
    {12, Body::HORIZON_HIT, {"mov.hit8", 40, {-1.3}, along(TO_HITTER, 20), CENTRED}},
    {13, Body::Y_SCALE_SHOOT, {"mov.hit9", 40, {}, UPRIGHT, FACING},
     {.movie = "mov.bullet6", .path = Way::THROW_LOW, .speed = 8}},
    {14, Body::HORIZON_HIT, {"mov.hit10", 40, {1.3, 1, X_BY_SIDE}, turned(-40, 40), CENTRED}},
    {15, Body::Y_SCALE_SHOOT, {"mov.hit11", 40, {1.3}, ANY, FACING},
     {.movie = "mov.bullet7", .path = Way::NORMAL, .speed = 10, .ahead = Span{-80}}},
    {16, Body::HORIZON_HIT, {"mov.hit4"}, {.movie = "mov.bullet8", .path = Way::THROW_LOW, .speed = 10}},
    {17, Body::Y_SCALE_SHOOT, {"mov.hit12", 24, {-1.2, 1.2}, along(CENTRE_TO_HITTER, 5), BEHIND}},
    {18, Body::HORIZON_HIT, {"mov.hit4"}, {.movie = "mov.bullet9", .path = Way::ROTATE, .speed = 12}},
    {19, Body::Y_SCALE_SHOOT, {"mov.hit13", 40, {1.7, 1, X_BY_SIDE}, along(TO_HITTER, 20), NEAR},
     {.movie = "mov.bullet10", .path = Way::NORMAL, .speed = 23, .shadow = 0.3, .down = Span{55},
      .twoBarrels = true}, BULLETS},
    {20, Body::DOWN_HIT, {"mov.hit14", 30, {-1.5, -1.3, Y_IN_TURN}, along(TO_HITTER, 10), CENTRED}},
    {21, Body::Y_SCALE_SHOOT, {"mov.skill1"},
     {.movie = "mov.bullet21", .path = Way::THROW_LOW, .speed = 4, .ease = Ease::backIn}},
    {22, Body::Y_SCALE_SHOOT, {"mov.hit15", 30, {1.4}, ANY, FACING},
     {.movie = "mov.bullet22", .path = Way::THROW_LOW, .speed = 3, .ease = Ease::backIn}},
    {23, Body::Y_SCALE_SHOOT, {"mov.hit16", 30, {1.6}, ANY, NEAR},
     {.movie = "mov.bullet23", .path = Way::THROW_LOW, .speed = 4, .ease = Ease::backIn}},
    {24, Body::Y_SCALE_SHOOT, {"mov.hit21", 40, {1.2}, ANY, FACING},
     {.movie = "mov.bullet24", .path = Way::NORMAL, .speed = 17}},
    {25, Body::Y_SCALE_SHOOT, {"mov.hit18", 30, {1.7}, ANY, CENTRED},
     {.movie = "mov.bullet26", .path = Way::THROW_RANDOM, .speed = 3, .ease = Ease::cubicIn,
      .ahead = Span{-100, 100}, .down = Span{1, 70}}},
    {26, Body::Y_SCALE_SHOOT, {"mov.hit18", 30, {1.2}, ANY, CENTRED},
     {.movie = "mov.bullet25", .path = Way::THROW, .speed = 5, .ease = Ease::expoInOut}},
    {27, Body::Y_SCALE_SHOOT, {"mov.hit19", 30, {1.4}, UPRIGHT, AROUND},
     {.movie = "mov.bullet27", .path = Way::THROW_LOW, .ease = Ease::cubicOut}},
    {28, Body::HORIZON_HIT_QUICK, {"mov.hit3", 40, {1.5}, {SLASHES}, FACING}},
    {29, Body::Y_SCALE_SHOOT, {"mov.hit20", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet28", .path = Way::NORMAL, .speed = 16}},
    {30, Body::DOWN_HIT, {"mov.hit21", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet29", .path = Way::ROTATE, .speed = 10}},
    {31, Body::DOWN_HIT, {"mov.hit21", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet30", .path = Way::ROTATE, .speed = 10}},
    {32, Body::Y_SCALE_SHOOT, {"mov.hit22", 30, {-1, -1.2, Y_IN_TURN}, along(CENTRE_TO_HITTER, 10), BEHIND, {0.5, {20, 30, false}}},
     },
    {33, Body::DOWN_HIT, {"mov.bullet33", 24, {}, ANY, AROUND},
     {.movie = "mov.bullet33", .path = Way::THROW, .speed = 4}},
    {34, Body::X_SCALE_SHOOT, {"mov.hit21", 24, {1.4}, ANY, AROUND},
     {.movie = "mov.bullet34", .path = Way::NORMAL, .speed = 18, .ahead = Span{50, 70}, .down = Span{30, 50},
      .spread = Span{-10, 10}}},
    {35, Body::FRONT_HIT, {"mov.hit24", 30, {1.3}, turned(-90, 90), CENTRED}},
    {36, Body::JUMP_HIT2, {"mov.hit14", 30, {-1.3, -1.1, Y_BY_SIDE}, along(TO_HITTER, 10), CENTRED}},
    {37, Body::X_SCALE_SHOOT, {"mov.hit25", 40, {1.1}, ANY, AROUND},
     {.movie = "mov.bullet37", .path = Way::NORMAL, .speed = 28, .ahead = Span{0}, .down = Span{-10},
      .spread = Span{-10, 10}}},
    {38, Body::X_SCALE_SHOOT, {"mov.hit16", 40, {1.1}, ANY, AROUND},
     {.movie = "mov.bullet38", .path = Way::NORMAL_NO_ROTATION, .speed = 8, .spread = Span{-10, 10}}},
    {39, Body::X_SCALE_SHOOT, {"mov.hit16", 40, {1.1}, ANY, AROUND},
     {.movie = "mov.bullet39", .path = Way::NORMAL_NO_ROTATION, .speed = 3, .spread = Span{-10, 10}}},
    {40, Body::X_SCALE_SHOOT, {"mov.hit16", 40, {1.1}, ANY, AROUND},
     {.movie = "mov.bullet40", .path = Way::NORMAL_NO_ROTATION, .speed = 3, .spread = Span{-10, 10}}},
    {41, Body::Y_SCALE_SHOOT, {"mov.hit26", 30, {1.3}, UPRIGHT, CENTRED}},
    {42, Body::Y_SCALE_SHOOT, {"mov.hit27", 40, {}, UPRIGHT, FACING},
     {.movie = "mov.bullet41", .path = Way::THROW}, SLIME},
    {45, Body::Y_SCALE_SHOOT, {"mov.hit21", 40, {1.2}, ANY, FACING},
     {.movie = "mov.bullet42", .path = Way::NORMAL, .speed = 17}},
    {46, Body::DOWN_HIT, {"mov.hit21", 40, {1.2}, ANY, CENTRED},
     {.movie = "mov.bullet46", .path = Way::NORMAL, .speed = 12, .down = Span{20}}},
    {47, Body::Y_SCALE_SHOOT, {"mon.hit30", 40, {}, along(TO_TARGET, 0), CENTRED, MID},
     {.movie = "mov.bullet47", .path = Way::NORMAL, .speed = 12, .ahead = Span{20}, .down = Span{60}}},
    {48, Body::Y_SCALE_SHOOT, {"mov.hit21", 30, {1.6}, turned(0, 180), CENTRED, MID},
     {.movie = "mov.bullet48", .path = Way::NORMAL, .speed = 18, .ahead = Span{20}, .down = Span{60}}},
    {49, Body::Y_SCALE_SHOOT, {"mov.hit31", 40, {1.3}, turned(0, 180), CENTRED, MID},
     {.movie = "mov.bullet49", .path = Way::NORMAL, .speed = 16, .ahead = Span{70}, .down = Span{10}}},
    {50, Body::Y_SCALE_SHOOT, {"mov.hit32", 24, {1.3}, UPRIGHT, CENTRED, FOOT}, {}, OF_TABLE, true},
    {51, Body::Y_SCALE_SHOOT, {"mov.hit21", 24, {1.5}, ANY, CENTRED},
     {.movie = "mov.bullet50", .path = Way::THROW_LOW, .ahead = Span{70}, .down = Span{10}}},
    {52, Body::JUMP_HIT2, {"mov.hit33", 30, {-1.3, -1.1, Y_BY_SIDE}, along(TO_HITTER, 10), CENTRED, {1 / 1.5, {-10, 10, false}}},
     },
    {53, Body::NONE, {"mov.hit21", 24, {1.4}, ANY, AROUND},
     {.movie = "mov.bullet34", .path = Way::NORMAL, .speed = 22, .ahead = Span{60}, .down = Span{53},
      .spread = Span{-10, 10}}},
    {54, Body::FRONT_HIT, {"mov.hit34", 45, {1.7}, turned(0, 360), CENTRED}},
    {55, Body::FRONT_HIT, {"mov.hit35", 45, {1.7}, along(TO_TARGET, 10), CENTRED, {0.5, {-30, -10, false}}}},
    {56, Body::Y_SCALE_SHOOT, {"mov.skill67", 24, {1.2}, turned(0, 360), FACING},
     {.movie = "mov.bullet51", .path = Way::THROW, .speed = 8}},
    {57, Body::Y_SCALE_SHOOT, {"mov.hit36", 30, {1.4}, UPRIGHT, AROUND},
     {.movie = "mov.bullet57", .path = Way::THROW_LOW, .ease = Ease::cubicOut}},
    {58, Body::Y_SCALE_SHOOT, {"mov.hit21", 40, {1.4}, ANY, FACING},
     {.movie = "mov.bullet58", .path = Way::NORMAL, .speed = 15}},
    {59, Body::Y_SCALE_SHOOT, {"mov.hit34", 45, {1.7}, turned(0, 360), CENTRED}},
    {60, Body::HORIZON_HIT, {"mov.hit38", 30, {1.5}, ANY, FACING},
     {.movie = "mov.bullet59", .path = Way::THROW_LOW, .speed = 8}},
    {61, Body::HORIZON_HIT, {"mov.hit39", 40, {-1.3}, along(TO_HITTER, 20), CENTRED}},
    {62, Body::Y_SCALE_SHOOT, {"mov.hit13start", 45, {1.7}, turned(0, 360), CENTRED}},
    {63, Body::Y_SCALE_SHOOT, {"mov.hit41", 45, {1.4}, UPRIGHT, CENTRED, LOW}},
    {64, Body::HORIZON_HIT, {"mov.hit10", 30, {1.8}, ANY, CENTRED}},
    {65, Body::Y_SCALE_SHOOT, {"mov.hit42", 24, {1.2}, turned(0, 360), FACING},
     {.movie = "mov.bullet60", .path = Way::THROW, .speed = 4}},
    {66, Body::X_SCALE_SHOOT, {"mov.hit43", 40, {1.5}, ANY, CLOSE},
     {.movie = "mov.bullet61", .path = Way::NORMAL, .speed = 14, .scale = 1.8, .down = Span{45},
      .spread = Span{-10, 10}}},
    {67, Body::Y_SCALE_SHOOT, {"mov.hit44", 24, {1.5}, ANY, CLOSE},
     {.movie = "mov.bullet67", .path = Way::NORMAL, .speed = 10, .ease = Ease::cubicIn}},
    {68, Body::Y_SCALE_SHOOT, {"mov.skill1"},
     {.movie = "mov.bullet68", .path = Way::THROW_LOW, .speed = 2, .ease = Ease::expoIn, .scale = 1.4}},
    {69, Body::X_SCALE_SHOOT, {"mov.hit5", 40, {1.1}, ANY, AROUND},
     {.movie = "mov.bullet69", .path = Way::NORMAL, .speed = 12, .ahead = Span{0}, .down = Span{20},
      .spread = Span{-10, 10}}},
    {70, Body::Y_SCALE_SHOOT, {"mov.hit25", 30, {1.1}, ANY, FACING},
     {.movie = "mov.bullet70", .path = Way::NORMAL, .speed = 30, .down = Span{30}}},
    {71, Body::Y_SCALE_SHOOT, {"mov.hit4"}, {.movie = "mov.bullet71", .path = Way::THROW, .speed = 7}},
    {72, Body::NONE, {"mov.hit47", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet72", .path = Way::ROTATE, .speed = 10}},
    {73, Body::Y_SCALE_SHOOT, {"mov.hit1", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet73", .path = Way::THROW_LOW, .speed = 10}},
    {74, Body::HORIZON_HIT, {"mov.hit4"}, {.movie = "mov.bullet74", .path = Way::ROTATE, .speed = 12}},
    {75, Body::Y_SCALE_SHOOT, {"mov.hit48", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet75", .path = Way::NORMAL, .speed = 16}},
    {76, Body::DOWN_HIT, {"mov.hit49", 30, {-1.5, -1.3, Y_IN_TURN}, along(TO_HITTER, 10), CENTRED}},
    {77, Body::Y_SCALE_SHOOT, {"mov.hit21", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet77", .path = Way::NORMAL, .speed = 16}},
    {78, Body::HORIZON_HIT, {"mov.hit50", 40, {-1.5}, along(TO_HITTER, 20), CENTRED}},
    {79, Body::HORIZON_HIT, {"mov.hit52", 20, {}, ANY, CENTRED}},
    {80, Body::Y_SCALE_SHOOT, {"mov.hit16", 24, {1.2}, ANY, AROUND},
     {.movie = "mov.bullet80", .path = Way::NORMAL, .speed = 23, .down = Span{20}}},
    {81, Body::Y_SCALE_SHOOT, {"mov.hit31", 40, {1.3}, turned(0, 180), CENTRED, MID},
     {.movie = "mov.bullet49", .path = Way::NORMAL, .speed = 16, .ahead = Span{10}, .down = Span{33}}},
    {82, Body::Y_SCALE_SHOOT, {"mov.hit532", 24, {1.7}, turned(0, 360), CENTRED}},
    {83, Body::Y_SCALE_SHOOT, {"mov.hit83", 40, {1.7, 1.7, BOTH_BY_SIDE}, along(TO_HITTER, 20), NEAR},
     {.movie = "mov.bullet83", .path = Way::NORMAL, .speed = 29, .shadow = 0.3, .ahead = Span{47},
      .down = Span{68}}, BULLETS},
    {84, Body::Y_SCALE_SHOOT, {"mov.hit86", 30, {0.7}, UPRIGHT, CENTRED},
     {.movie = "mov.bullet86", .path = Way::NORMAL, .speed = 35, .ahead = Span{30}, .down = Span{11}}},
    {85, Body::Y_SCALE_SHOOT, {"mov.hit87", 30, {0.7}, UPRIGHT, CENTRED},
     {.movie = "mov.bullet87", .path = Way::NORMAL, .speed = 35, .ahead = Span{30}, .down = Span{12}}},
    {86, Body::Y_SCALE_SHOOT, {"mov.hit88", 24, {}, UPRIGHT, CENTRED, FOOT},
     {.movie = "mov.bullet88", .path = Way::NORMAL, .speed = 8, .ease = Ease::cubicIn, .back = 1}},
    {87, Body::Y_SCALE_SHOOT, {"mov.hit89", 24, {}, UPRIGHT, CENTRED, FOOT},
     {.movie = "mov.bullet89", .path = Way::NORMAL, .speed = 8, .ease = Ease::cubicIn, .back = 1}},
    {88, Body::Y_SCALE_SHOOT, {"mov.hit89", 16, {1.5}, UPRIGHT, AROUND},
     {.movie = "mov.bullet91", .path = Way::THROW_HUGE, .speed = 5, .down = Span{30}, .spread = Span{-40, 40}}},
    {89, Body::Y_SCALE_SHOOT, {"mov.hit90", 24, {1.1}, UPRIGHT, CENTRED, LOW},
     {.movie = "mov.bullet91", .path = Way::ROTATE_SPDx2, .speed = 12, .down = Span{30}}},
    {90, Body::Y_SCALE_SHOOT, {"mov.hit90", 24, {1.2}, UPRIGHT, CENTRED, LOW},
     {.movie = "mov.bullet92", .path = Way::NORMAL, .speed = 8, .ease = Ease::cubicIn, .scale = 0.6, .down = Span{50}}},
    {91, Body::Y_SCALE_SHOOT, {"mov.hit92", 16, {1.5}, UPRIGHT, AROUND},
     {.movie = "mov.bullet70", .path = Way::THROW_HUGE, .speed = 5, .ahead = Span{-100}, .down = Span{70},
      .spread = Span{-40, 40}}},
    {92, Body::HORIZON_HIT, {"mov.hit14", 30, {-1.5, -1.3, Y_IN_TURN}, along(TO_HITTER, 10), CENTRED}},
    {93, Body::Y_SCALE_SHOOT, {"mov.hit84", 24, {1.4}, UPRIGHT, CENTRED, LOW},
     {.movie = "mov.bullet93", .path = Way::NORMAL, .speed = 8, .ease = Ease::cubicIn, .back = 2, .down = Span{50}}},
    {94, Body::Y_SCALE_SHOOT, {"mov.hit84", 24, {1.4}, UPRIGHT, CENTRED, LOW},
     {.movie = "mov.bullet95", .path = Way::THROW_LOW2, .speed = 13, .scale = 1.4, .ahead = Span{75},
      .down = Span{-30}}},
    {95, Body::Y_SCALE_SHOOT, {"mov.hit13", 40, {1.7, 1, X_BY_SIDE}, along(TO_HITTER, 20), NEAR},
     {.movie = "mov.bullet10", .path = Way::NORMAL, .speed = 33, .shadow = 0.3, .down = Span{-10},
      .twoBarrels = true}, BULLETS},
    {96, Body::Y_SCALE_SHOOT, {"mov.hit89", 16, {1.5}, UPRIGHT, AROUND},
     {.movie = "mov.bullet90", .path = Way::NORMAL, .speed = 15, .scale = 1, .ahead = Span{0}, .down = Span{-115},
      .spread = Span{-40, 40}}},
    {97, Body::Y_SCALE_SHOOT, {"mov.hit89", 16, {1.5}, UPRIGHT, AROUND},
     {.movie = "mov.bullet90", .path = Way::NORMAL, .speed = 15, .scale = 1, .ahead = Span{0}, .down = Span{-115},
      .spread = Span{-40, 40}}},
    {98, Body::Y_SCALE_SHOOT, {"mov.hit98", 30, {1.3, 1, X_BY_SIDE}, along(TO_TARGET, 20), NEAR},
     {.movie = "mov.bullet98", .path = Way::NORMAL, .speed = 25}},
    {99, Body::Y_SCALE_SHOOT, {"mov.hit99", 24, {1.8}, along(RAISED_TO_TARGET, 20), CENTRED, {0.5, {-5, 5, false}}}},
    {100, Body::Y_SCALE_SHOOT, {"mov.hit50", 24, {1.5}, along(CENTRE_TO_TARGET, 20), AROUND},
     {.movie = "mov.bullet100", .path = Way::NORMAL, .speed = 20}},
    {101, Body::Y_SCALE_SHOOT, {"mov.hit4"}, {.movie = "mov.bullet101", .path = Way::THROW_LOW, .speed = 10}},
    {103, Body::Y_SCALE_SHOOT, {"mov.hit103", 24, {1.5}, along(CENTRE_TO_TARGET, 20), AROUND},
     {.movie = "mov.bullet103", .path = Way::NORMAL, .speed = 10}},
    {104, Body::HORIZON_HIT, {"mov.hit4"},
     {.movie = "mov.bullet104", .path = Way::ROTATE, .speed = 12, .down = Span{30}}},
    {105, Body::X_SCALE_SHOOT, {"mov.hit105", 24, {1.4}, ANY, AROUND},
     {.movie = "mov.bullet105", .path = Way::NORMAL, .speed = 23, .ahead = Span{50, 70}, .down = Span{50, 55},
      .spread = Span{-10, 10}}},
    {106, Body::Y_SCALE_SHOOT, {"mov.hit106", 40, {}, along(TO_TARGET, 0), CENTRED, MID},
     {.movie = "mov.bullet106", .path = Way::NORMAL, .speed = 12, .ahead = Span{20}, .down = Span{60}}},
    {107, Body::DOWN_HIT, {"mov.hit107", 24, {}, ANY, AROUND},
     {.movie = "mov.bullet107", .path = Way::THROW, .speed = 4}},
    {108, Body::NONE, {"mov.hit108", 24, {0.9}, UPRIGHT, AROUND},
     {.movie = "mov.bullet108", .path = Way::THROW, .speed = 4}},
    {109, Body::Y_SCALE_SHOOT, {"mov.hit5", 24, {1.5}, along(CENTRE_TO_TARGET, 20), AROUND},
     {.movie = "mov.bullet109", .path = Way::NORMAL, .speed = 10, .ahead = Span{-140, -100}, .down = Span{-300, -50}}},
};

// Joined to ROWS by the id, which must be that of a row and not of an alias in SAME_AS. An attack
// can have one entry, since the search stops at the first match. `ahead` has no fixed side:
// addStartAttackMov counts it toward the target for AIMED and in the direction the attacker faces
// for the other manners. So the 30 of attack 59 becomes -30 when the target is on the left, and
// the -100 of attack 91 puts its movie behind the attacker. A negative y is upward.
constexpr Start STARTS[] = {
    // id, movie, manner, position, fps, scale, ahead, y
    {59, "mov.hit37", Start::AIMED, Movie::CENTER, 30, 1, 30, -80},
    {62, "mov.hit40", Start::MIRRORED_BY_SIDE, Movie::FEET, 30, 1, 0, 0},
    {82, "mov.hit53", Start::AIMED, Movie::CENTER, 30, 1, 30, -80},
    {91, "mov.hit91", Start::ON_FIELD, Movie::CENTER, 24, 1, -100, -90},
    {94, "mov.hit93", Start::PLAIN, Movie::FEET, 30, 1.2, 77, -90},
    {96, "mov.bullet96Start", Start::MIRRORED_ON_FIELD, Movie::CENTER, 40, 1, 0, -200},
    {97, "mov.bullet96Start2", Start::MIRRORED_ON_FIELD, Movie::CENTER, 40, 1, 0, -200},
};
// clang-format on

// Attacks that differ from another attack only in name and sound.
const std::map<std::string, std::string> SAME_AS{{"43", "2"}, {"44", "2"}, {"102", "57"}};
}  // namespace

// Resolves an alias first and then searches ROWS from the top. The result points into the static
// table, so it stays valid while the program runs and the caller must not delete it. SAME_AS is a
// map built at program start, so don't call this from the initializer of a global object in
// another file: the order of such initializers is not fixed, and the map might not exist yet.
const AttackRow* AttackRow::find(const std::string& id) {
  // An alias gets the row of the other attack, including that row's id: find("43") returns the row
  // with id 2. The caller has to keep the id it asked for, as BaseAttack does in `type`, or the
  // alias would lose its own name and sounds in monster_setting. The alias is checked before ROWS,
  // so a row added for 43 has no effect while 43 is listed here. Aliases may be chained but must
  // not form a circle, because the recursion would then never end.
  if (SAME_AS.contains(id)) return find(SAME_AS.at(id));
  // Compares the ids as text, because an id can be more than a number. "109a" therefore doesn't
  // match row 109, and neither "07" nor an empty id matches a row; each gives null instead of a
  // conversion error. If two rows had the same id, the upper one would win and the lower one would
  // never be found. The order of the rows has no other meaning, and gaps in the numbers do no
  // harm.
  auto row = std::ranges::find(ROWS, id, [](auto& one) { return std::to_string(one.id); });
  // A failed search yields the address just past the last row. That address is not null, so
  // without this test callers would take it for a row and read beyond the table. getAttack relies
  // on the null to choose its substitute, and isShooter relies on it to answer false.
  return row == std::end(ROWS) ? nullptr : row;
}

// Finds the opening movie that belongs to this row. Because it goes by the row's own id, an alias
// also shares the opening movie of the attack it stands for. The lookup runs anew at each call and
// stores nothing in the row, so the rows can stay constant; the table is short enough for a plain
// search.
const Start* AttackRow::start() const {
  // Two different ids meet here: the plain `id` is that of this attack row, and &Start::id picks
  // the column of STARTS that is compared with it. Both are whole numbers, so no conversion to
  // text is needed as in find. For row 59 the search stops at the first entry; for row 60 it runs
  // through to the end.
  auto start = std::ranges::find(STARTS, id, &Start::id);
  // Null is the usual answer here and not an error: addStartAttackMov then plays nothing, and
  // movies leaves the opening movie out of its list. As in find, the end address must not get out,
  // since both callers test only for null before they read the entry.
  return start == std::end(STARTS) ? nullptr : start;
}
