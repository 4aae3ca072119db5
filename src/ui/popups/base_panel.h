#pragma once
// The first layer of every screen and popup: shown or not, the four events, input only while fully shown. Above it come
// BasePopPanel (keeps its place on the stage), AlphaPopPanel (fades) and TRELPopPanel (what game panels derive from).
#include "framework/channel.h"
#include "framework/display/vu_sprite.h"

class Scope;

class PanelEvent : public Event {
 public:
  using Event::Event;
  static constexpr auto SHOW_IN = "showin";           // a show starts
  static constexpr auto SHOW_IN_END = "showinend";    // it is fully shown and takes input
  static constexpr auto SHOW_OUT = "showout";         // closing starts; the popup stack drops it
  static constexpr auto SHOW_OUT_END = "showoutend";  // closed, about to be disposed
};

class BasePanel : public VuSprite {
 public:
  bool showing() const { return showing_; }  // from showIn() until closing starts
  virtual void showIn();
  virtual void showOut();
  void dispose() override;
  // The same for panels that play their own closing animation: this at once, showOutEnd() at its end.
  void baseShowOut();

 protected:
  void created() override;
  virtual void showInEnd();
  virtual void showOutEnd();

  // Listens until the panel closes: to a broadcast, or to the events of another.
  template <class... A, class Heard>
  void whileShown(const Channel<A...>& channel, const Heard& listener) {
    subscriptions_.add(channel, listener);
  }
  void whileShown(const Ref<Dispatcher>& sender, std::string_view type, const Listener& listener) {
    subscriptions_.add(sender, type, listener);
  }

  Scope& scope();  // of this showing: its delays and ticks end when the panel closes

  void hidden();         // ends what lasts one showing
  bool closed_ = false;  // since the last show began

 private:
  Subscriptions subscriptions_;
  Ref<Scope> scope_;
  bool showing_ = false;
};
