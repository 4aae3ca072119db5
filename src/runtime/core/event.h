#pragma once
// Events, and the objects that send them. Nodes, the stage, timers, loaders and the application object are Dispatchers.
// In the display tree an event travels down to its target (capture phase) and, if it bubbles, up again.
#include <string>
#include <string_view>
#include <vector>

#include "runtime/core/callback.h"
#include "runtime/core/value.h"

class Dispatcher;

class Event {
 public:
  explicit Event(std::string_view type, bool bubbles = false, bool cancelable = false)
      : type(type), bubbles(bubbles), cancelable(cancelable) {}
  // The copy has no target yet, so it can be dispatched like a new event.
  Event(const Event& other) : Event(other.type, other.bubbles, other.cancelable) {}
  Event& operator=(const Event&) = delete;
  virtual ~Event() = default;

  const std::string type;
  const bool bubbles, cancelable;
  Dispatcher* target = nullptr;         // the object that the event was sent to; alive while listeners run
  Dispatcher* currentTarget = nullptr;  // the object whose listener is running

  template <class T>
  Ref<T> targetAs() const;
  void stop() { stopped_ = true; }  // the event isn't sent to any further node
  void stopAll() { stopped_ = stoppedAll_ = true; }
  void cancelDefault() { cancelled_ = cancelled_ || cancelable; }
  bool reached() const { return reached_; }  // true if the target's own listeners were called

  // Events that the runtime itself sends. Screens use the names in MobiEvent for pointer events.
  static constexpr const char *ENTER_FRAME = "enterFrame", *RENDER = "render", *ADDED_TO_STAGE = "addedToStage",
                              *REMOVED_FROM_STAGE = "removedFromStage", *RESIZE = "resize", *ACTIVATE = "activate",
                              *DEACTIVATE = "deactivate", *CHANGE = "change", *FOCUS_IN = "focusIn",
                              *FOCUS_OUT = "focusOut", *COMPLETE = "complete", *PROGRESS = "progress",
                              *IO_ERROR = "ioError", *SOUND_COMPLETE = "soundComplete";

 private:
  friend class Dispatcher;
  bool stopped_ = false, stoppedAll_ = false, cancelled_ = false, reached_ = false;
};

// Reports a failure ("ioError"). `text` is the reason, for the log or the player.
class ErrorEvent : public Event {
 public:
  ErrorEvent(std::string_view type, std::string text, int code = 0) : Event(type), text(std::move(text)), code(code) {}
  std::string text;
  int code;
};

class Dispatcher : public Object {
 public:
  using Listener = Callback<Event&>;
  // A listener is removed when its owner is destroyed, whatever `useWeakReference` says. If the same listener is added
  // twice for the same type and phase, the first registration stays, with its priority and place.
  void addEventListener(std::string_view type, const Listener& listener, bool useCapture = false, int priority = 0,
                        bool useWeakReference = false);
  void removeEventListener(std::string_view type, const Listener& listener, bool useCapture = false);
  bool hasEventListener(std::string_view type) const;
  void removeListeners(std::string_view type);  // removes all listeners for this type, in both phases
  void removeListeners();

  // Returns false only if the event is cancelable and a listener cancelled it.
  bool dispatchEvent(Event& event);
  bool dispatchEvent(Event&& event) { return dispatchEvent(event); }
  bool dispatchEvent(std::string_view type) { return dispatchEvent(Event(type)); }
  // Calls only this object's own listeners. Returns false if there are none; this case is very fast.
  bool notify(std::string_view type);

 protected:
  // Returns the nodes above this one, the nearest first. Empty outside the display tree.
  virtual std::vector<Ref<Dispatcher>> pathUp() { return {}; }
  virtual bool inTree() const { return false; }  // outside the tree there is no capture phase
  void callListeners(Event& event, bool capture);

 private:
  friend class Loop;
  struct Registration {
    std::string type;
    bool capture;
    int priority;
    Listener listener;
    bool gone = false;  // true once removed; a running dispatch may still refer to the registration
  };
  using Registrations = std::vector<Ref<Registration>>;
  template <class Which>
  void end(Which which);
  Registrations registrations_;  // in the order in which they are called
  bool listensToFrames_ = false;
};

template <class T>
Ref<T> Event::targetAs() const {
  return target ? std::dynamic_pointer_cast<T>(target->shared_from_this()) : nullptr;
}
