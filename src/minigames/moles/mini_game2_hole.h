#pragma once
// A hole of the mole game, and whoever looks out of it: it rises, stays and sinks behind the heap.
#include "ui/controls/ui_component.h"

class BitMovieClip;
class Sequence;
struct To;

class MiniGame2Hole : public UIComponent {
 public:
  enum Kind { NOBODY, MOLE, MINER, STICKY };
  Ref<Node> mc_front;  // the heap, if there is one
  FIELDS(UIComponent, rare(mc_front))

  Kind curType = NOBODY;  // also nobody while one sinks
  int hitnum = 0;         // hits that it can still take
  bool hasMon() const { return body_ != nullptr; }
  bool reaches(Point onField) const;  // a finger there means this hole

  void showMon(Kind kind, int time, int movtime);  // ms that it stays, and takes each way
  void hit();
  void hold();  // the sticky one has the hammer, and stays until monOut()
  void shake();
  void monOut();

 private:
  std::vector<To> lowPose() const;
  void outOver();
  Ref<VuSprite> body_;     // rises and sinks
  Ref<BitMovieClip> bmc_;  // in it; takes the blows
  Ref<Sequence> course_;
  double movtime_ = 0, depth_ = 0;  // seconds; px
};
