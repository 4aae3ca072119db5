#pragma once
// Stages and chapters of the brick game, by their numbers from 1. Both read the tables and the save anew each time.
#include "runtime/core/value.h"

class BrickStage : public Object {
 public:
  explicit BrickStage(int level) : level(level) {}
  const int level;

  bool unlock() const;
  bool finish() const;            // won at least once
  int point() const;              // the best reward
  int stageMoney() const;         // what rewards are reckoned from
  const Value& monsters() const;  // the layout: x, y and type of each piece
  const Value& tips() const;      // x, y and text of each
  bool isFinalStage() const;
  bool isChapeterEnd() const;
};

class BrickChapterVo : public Object {
 public:
  explicit BrickChapterVo(int chapter = 1) : chapter(chapter) {}
  const int chapter;

  bool unlock() const;
};
