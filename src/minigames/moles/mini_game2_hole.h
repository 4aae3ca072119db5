#pragma once
// A hole of the mole game, with the animal that looks out of it. The animal rises, stays for a while, and sinks behind
// the heap of earth.
#include "ui/controls/ui_component.h"

class BitMovieClip;
class Sequence;
struct To;

class MiniGame2Hole : public UIComponent {
 public:
  enum Kind { NOBODY, MOLE, MINER, STICKY };
  Ref<Node> mc_front;  // the heap of earth; null in some holes
  FIELDS(UIComponent, rare(mc_front))

  Kind curType = NOBODY;  // NOBODY also while an animal is sinking
  int hitnum = 0;         // number of hits until the animal disappears
  bool hasMon() const { return body_ != nullptr; }
  bool reaches(Point onField) const;  // true if a touch at this point counts for this hole

  void showMon(Kind kind, int time, int movtime);  // in ms: how long it stays, and the duration of each movement
  void hit();
  void hold();  // the sticky animal holds the hammer, and stays until monOut()
  void shake();
  void monOut();

 private:
  std::vector<To> lowPose() const;
  void outOver();
  Ref<VuSprite> body_;     // the animal, which moves up and down
  Ref<BitMovieClip> bmc_;  // child of body_; the animal's picture, which changes with each hit
  Ref<Sequence> course_;
  double movtime_ = 0, depth_ = 0;  // duration of a movement in seconds; height of the animal in px
};
