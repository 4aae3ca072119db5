#pragma once
// A library in the phone's own language, such as a publisher's SDK. Its functions are called by name, and it sends
// "status" events. A build for a phone registers the extensions that it contains; tests register stand-ins in the same
// way:
//   static const bool publisherKnown = Makers<NativeExtension, std::string>::add<Publisher>(VokSdk::EXTENSION_ID);
#include "framework/makers.h"
#include "runtime/core/event.h"

class StatusEvent : public Event {
 public:
  static constexpr const char* STATUS = "status";
  StatusEvent(std::string level, std::string code) : Event(STATUS), level(std::move(level)), code(std::move(code)) {}
  std::string level, code;
};

class NativeExtension : public Dispatcher {
 public:
  // Returns null and logs it if this build doesn't contain the extension.
  static Ref<NativeExtension> open(const std::string& id) { return Makers<NativeExtension, std::string>::make(id); }
  virtual Value call(const std::string& function, const Value::List& arguments) = 0;
};
