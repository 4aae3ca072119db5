#pragma once
// The arena: battles against the teams of other keepers. An area goes by its key in getPveInfo's answer.
#include "game/net/net_requests.h"

class NetPve : public NetService<NetPve> {
 public:
  static constexpr const char *START_PVE = "pveService/startPVE", *FINISH_PVE = "pveService/finishPVE",
                              *WEEK_REWARD = "pveService/getPVEWeekReward", *GET_PVE_INFO = "pveService/queryPVEInfo";
  static constexpr int CLOSED = 100;  // resCode of startPve

  void getPveInfo(const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(GET_PVE_INFO, {}, give(onComplete, "pveInfo"), onFail);
  }
  void startPve(const std::string& pveAreaName, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(START_PVE, {{"pveAreaName", pveAreaName}}, give(onComplete), onFail, {.reads = CLOSED});
  }
  void finishPve(const std::string& pveAreaName, const Value& battleData, const OnReply& onComplete,
                 const OnFail& onFail = {}) {
    post(FINISH_PVE, {{"battleDataReq", battleData}, {"pveAreaName", pveAreaName}}, give(onComplete), onFail);
  }
  void weekReward(const std::string& pveAreaName, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(WEEK_REWARD, {{"pveAreaName", pveAreaName}}, give(onComplete), onFail);
  }
};
