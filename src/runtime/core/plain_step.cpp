#include "runtime/core/plain_step.h"

#include <algorithm>

#include "runtime/core/log.h"
#include "runtime/core/mapper.h"

PlainStep::PlainStep(std::vector<const void*>& above, const Value& value) : above_(above), value_(value) {
  if (value.kind() < Value::LIST) return;
  auto object = value.as<Object>();
  const void* self = object ? object.get() : value.map() ? static_cast<const void*>(value.map()) : &value.list();
  if (above.size() >= DEEPEST || std::find(above.begin(), above.end(), self) != above.end()) {
    logLine("【value】 a value was written as null, because it contains itself or is nested too deeply");
    value_ = {};
    return;
  }
  if (object) {
    auto listed = std::dynamic_pointer_cast<IFields>(object);
    value_ = listed ? Mapper::mapOf(*listed) : Value();
  }
  entered_ = true;
  above.push_back(self);
}

PlainStep::~PlainStep() {
  if (entered_) above_.pop_back();
}
