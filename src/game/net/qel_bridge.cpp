/*
 * Callers needn't check for null: a shared do-nothing bridge stands in.
 */
#include "game/net/qel_bridge.h"

BaseQelBridge* BaseQelBridge::current() {
  static const auto none = make<BaseQelBridge>();
  return (bridge ? bridge : none).get();
}
