#pragma once
// The shared fade to black. Call Blacker::getIns()->show(on<&Start::buildBattle>(this)), and hide() when the new screen
// is ready.
#include "runtime/display/node.h"

class Tween;

class Blacker : public Container {
 public:
  explicit Blacker(Ref<Container> container = nullptr, double transTime = 0.5);
  static Ref<Blacker> getIns();

  Weak<Container> container;  // the parent of the black cover; set at start-up
  double transTime;           // seconds for a full fade
  bool showing = false;
  Ref<Node> view;
  Callback<> onShowed, onHided;

  // A new fade replaces a running one, including its callback, and takes only the time for the rest of the way.
  void show(const Callback<>& onShowed = {});
  void hide(const Callback<>& onHided = {});
  // Like hide(), but the screen below takes no taps for half a second. If the player goes on tapping where he tapped
  // before the fade, the time begins anew with each tap. Otherwise fast tapping through the result of a fight, or
  // through a talk, would start the next fight. Also works if the black isn't shown.
  void hideAndAwaitCalm();
  void changeView(const Ref<Node>& dis);
  void buildView();

 protected:
  void created() override;

 private:
  void cover();
  void hideForDialogs();
  void showed();
  void hided();
  void awaitCalm();
  void coverPressed(Event& press);
  void fade(double seconds, double to, const Callback<>& done);
  Ref<Tween> fade_;
  Point tappedBefore_;  // the player's last tap before the fade
};
