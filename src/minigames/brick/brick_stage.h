#pragma once
// Stages and chapters of the brick game, numbered from 1. Both read the tables and the player's progress at each call.
#include "runtime/core/value.h"

class BrickStage : public Object {
 public:
  explicit BrickStage(int level) : level(level) {}
  const int level;

  bool unlock() const;
  bool finish() const;            // true if the player has won the stage at least once
  int point() const;              // the highest reward so far
  int stageMoney() const;         // the number of coins from which the reward is calculated
  const Value& monsters() const;  // the layout: x, y and type of each piece
  const Value& tips() const;      // the hints: x, y and text of each
  bool isFinalStage() const;
  bool isChapeterEnd() const;
};

class BrickChapterVo : public Object {
 public:
  explicit BrickChapterVo(int chapter = 1) : chapter(chapter) {}
  const int chapter;

  bool unlock() const;
};
