/*
 * Sends statistics events through QelBridge after a check of platform and channel. Halvern's
 * events come together in traceMap, which adds the device fields; attribute and telmark call the
 * bridge themselves, each after its own check.
 */
#include "game/bridge/analytics.h"

#include "game/bridge/qel_bridge.h"
#include "game/model/master.h"
#include "ui/resources/start_resources.h"

void Analytics::traceMap(const std::string& event, Value fields) {
  if (!onPhoneOf(QelCenter::CHANNEL_HALVERN)) return;
  fields.set("os", QelCenter::platform);
  fields.set("install_source", QelCenter::installSource);
  QelBridge->traceEvent(event, fields.json());
}

void Analytics::activity(const std::string& action) {
  trace("common_activities", {{"action", action}, {"level", std::to_string(Master->level)}});
}

void Analytics::resourceChange(const std::string& name, int change, Fields more) {
  // The direction goes into `type` and the size into `num`: a change of −5 is sent as "out" and 5,
  // and 0 also counts as "out". The cast comes before abs because the smallest int has no positive
  // counterpart in 32 bits.
  auto fields =
      Value::object({{"name", name}, {"type", change > 0 ? "in" : "out"}, {"num", std::abs(int64_t(change))}});
  for (auto& [key, value] : more) fields.set(key, value);
  traceMap("resource_change", fields);
}

void Analytics::attribute(const std::string& moment) {
  if (!onPhoneOf(QelCenter::CHANNEL_HALVERN)) return;
  auto tokens = installedSettings()["attributionTokens"][moment];
  auto& token = tokens[QelCenter::platform == QelCenter::PLATFORM_ANDROID ? "android" : "other"];
  if (!token.none()) QelBridge->common("adjustTrackEvent", token.text());
}

void Analytics::telmark(const std::string& event) {
  if (onPhoneOf(QelCenter::CHANNEL_TELMARK)) QelBridge->traceEventTelmark(event, "", "");
}
