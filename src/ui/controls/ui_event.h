#pragma once
// What the controls tell those who use them. Without payload: ask the sender.
#include "runtime/core/event.h"

class UIEvent : public Event {
 public:
  using Event::Event;

  static constexpr auto CHANGE = "vuchange";               // the value of a control
  static constexpr auto SLIDE = "vuslide";                 // while it is dragged
  static constexpr auto SELECT = "vuselect";               // the player chose
  static constexpr auto SELECT_RELEASE = "realeseSelect";  // a chosen cell was given up
  static constexpr auto PAGE_TURN = "pageturn";            // a paged list shows another page
  static constexpr auto DATA_UPDATE = "dataupdate";        // a paged list has other rows
  static constexpr auto PREV = "prev";
  static constexpr auto NEXT = "next";
  static constexpr auto COMPLETE = "vucomplete";
  static constexpr auto SHOW_OVER = "showOver";  // a screen's show has ended
  static constexpr auto HOVER_IN = "hoverIn";    // a list cell, as a VuEvent that carries its picture source
  static constexpr auto HOVER_OUT = "hoverOut";
};
