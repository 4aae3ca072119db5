#pragma once
// The shared fade to black. Call Blacker::getIns()->show(on<&Start::buildBattle>(this)), and hide() when the new screen
// is ready.
#include <optional>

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
  // through a talk, would start the next fight. After 1.5 seconds, taps on buttons that only lead to another screen no
  // longer delay the end. Also works if the black isn't shown.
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
  const Node* targetBelow(Point at);
  void fade(double seconds, double to, const Callback<>& done);
  Ref<Tween> fade_;
  Point lastTap_;                     // the player's last tap before the fade, and then the last one near it
  std::optional<uint32_t> calmFrom_;  // time of hideAndAwaitCalm(), until the next fade
};
