#pragma once
// Events that controls send. Unless noted, the events contain no data: read the new value or selection from the control
// that sent the event.
#include "runtime/core/event.h"

class UIEvent : public Event {
 public:
  using Event::Event;

  static constexpr auto CHANGE = "vuchange";               // a control's value has changed
  static constexpr auto SLIDE = "vuslide";                 // sent while a control is dragged
  static constexpr auto SELECT = "vuselect";               // the player has selected a cell or a button
  static constexpr auto SELECT_RELEASE = "realeseSelect";  // a selected cell was deselected
  static constexpr auto PAGE_TURN = "pageturn";            // a paged list shows another page
  static constexpr auto DATA_UPDATE = "dataupdate";        // a paged list has new rows
  static constexpr auto PREV = "prev";
  static constexpr auto NEXT = "next";
  static constexpr auto COMPLETE = "vucomplete";
  static constexpr auto SHOW_OVER = "showOver";  // a screen's animation has ended
  static constexpr auto HOVER_IN = "hoverIn";    // the pointer enters a list cell; a VuEvent with the picture's path
  static constexpr auto HOVER_OUT = "hoverOut";
};
