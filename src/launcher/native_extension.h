#pragma once
// A piece of the phone's own code: functions by name, and "status" events that it sends by itself. A build for a phone
// enters those that it carries, as tests enter their stand-ins:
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
  // None, and a line in the log, where the build doesn't carry it.
  static Ref<NativeExtension> open(const std::string& id) { return Makers<NativeExtension, std::string>::make(id); }
  virtual Value call(const std::string& function, const Value::List& arguments) = 0;
};
