/*
 * Combines the device test with the channel test, so desktops fail for every channel.
 */
#include "game/bridge/qel_bridge.h"

#include "framework/device/mobi_tools.h"

bool onPhoneOf(const char* channel) { return MobiTools::isMobi() && QelCenter::channel == channel; }
