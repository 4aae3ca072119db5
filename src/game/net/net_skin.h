#pragma once
// What a monster looks like.
#include "game/net/net_requests.h"

class NetSkin : public NetService<NetSkin> {
 public:
  static constexpr const char* SET_SKIN = "monsterService/monsterSetSkin";

  void setSkin(int64_t monsterId, const std::string& skinTypeId, const OnReply& onComplete,  // monAdd: its bonuses now
               const OnFail& onFail = {}) {
    post(SET_SKIN, {{"monsterId", monsterId}, {"skinType", skinTypeId}}, give(onComplete), onFail);
  }
};
