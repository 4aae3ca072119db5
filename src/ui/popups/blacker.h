#pragma once
// The shared fade to black:  Blacker::getIns()->show(on<&Start::buildBattle>(this)), then hide() when it stands.
#include "runtime/display/node.h"

class Tween;

class Blacker : public Container {
 public:
  explicit Blacker(Ref<Container> container = nullptr, double transTime = 0.5);
  static Ref<Blacker> getIns();

  Weak<Container> container;  // start-up gives it one
  double transTime;           // seconds of a whole fade
  bool showing = false;
  Ref<Node> view;
  Callback<> onShowed, onHided;

  // A fade replaces one that still runs, callback included, and takes the time of the rest of the way.
  void show(const Callback<>& onShowed = {});
  void hide(const Callback<>& onHided = {});
  void changeView(const Ref<Node>& dis);
  void buildView();

 protected:
  void created() override;

 private:
  void yieldToDialogs();
  void showed();
  void hided();
  Ref<Tween> fade_;
};
