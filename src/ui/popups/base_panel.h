#pragma once
// The base class of all screens and popups. It tracks whether the panel is shown, sends four events, and accepts input
// only while the panel is fully shown. Derived from it are BasePopPanel (keeps its place on the stage), AlphaPopPanel
// (fades) and TRELPopPanel (the base of the game's panels).
#include "framework/channel.h"
#include "framework/display/vu_sprite.h"

class Scope;

class PanelEvent : public Event {
 public:
  using Event::Event;
  static constexpr auto SHOW_IN = "showin";           // the panel starts to appear
  static constexpr auto SHOW_IN_END = "showinend";    // the panel is fully shown and takes input
  static constexpr auto SHOW_OUT = "showout";         // the panel starts to close; the popup stack removes it
  static constexpr auto SHOW_OUT_END = "showoutend";  // the panel has closed and is about to be disposed of
};

class BasePanel : public VuSprite {
 public:
  bool showing() const { return showing_; }  // from showIn() until closing starts
  virtual void showIn();
  virtual void showOut();
  void dispose() override;
  // For panels with a closing animation of their own: call baseShowOut() when it starts, and showOutEnd() when it ends.
  void baseShowOut();

 protected:
  void created() override;
  virtual void showInEnd();
  virtual void showOutEnd();

  // Listens until the panel closes, to a broadcast or to the events of another object.
  template <class... A, class Heard>
  void whileShown(const Channel<A...>& channel, const Heard& listener) {
    subscriptions_.add(channel, listener);
  }
  void whileShown(const Ref<Dispatcher>& sender, std::string_view type, const Listener& listener) {
    subscriptions_.add(sender, type, listener);
  }

  Scope& scope();  // for delayed calls, which are cancelled when the panel closes

  // Removes the timers and listeners that last only while the panel is shown, and turns off input.
  void hidden();
  bool closed_ = false;  // has closed since the last showIn()

 private:
  Subscriptions subscriptions_;
  Ref<Scope> scope_;
  bool showing_ = false;
};
