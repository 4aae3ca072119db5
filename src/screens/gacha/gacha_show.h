#pragma once
// Plays the eggs of one draw out of a machine, one for each tap: an egg flies out as a shadow, lands, and shows its
// colours and stars. A rabbit announces the first egg of four stars, another the first of five. The host adds it, keeps
// its skip button above it, and disposes it at UIEvent::SHOW_OVER.
#include "framework/display/vu_sprite.h"
#include "screens/shared/next_tap.h"

class Clip;
class EggVo;
class Tween;
class VuButton;

class GachaShow : public VuSprite {
 public:
  void buildView(std::vector<Ref<EggVo>> eggs, const Ref<VuButton>& btnJump, const std::string& showType = "2");
  void skip();  // all eggs in the reward reveal, and then the end
  void dispose() override;
  std::string skipTitle;  // of that reveal, where the eggs aren't the keeper's yet

 private:
  void showHint();
  void start();
  void eggLeaves();
  void jump(const char* rabbitClass, const char* voice);
  void passRabbit();
  void flyOut(const EggVo& egg);
  void fall();
  void land();
  void reveal();
  void hideStars();
  void goOn();
  void offerSkip(bool offered);
  void over();

  std::vector<Ref<EggVo>> eggs_;
  size_t shown_ = 0;  // eggs that have left the machine
  int rabbits_ = 0;   // that have jumped
  Ref<VuButton> btnJump_;
  Ref<NextTap> nextTap_ = make<NextTap>();
  Ref<Clip> machine_, hint_, rabbit_, backdrop_, stars_;
  Ref<Container> opening_;  // of the machine: eggs and rabbits come out there
  Ref<Container> egg_;
  Ref<Node> ring_, picture_;
  Ref<Tween> starPop_;
};
