#include "game/net/net_pay.h"

#include "framework/caller.h"
#include "framework/mobi_tools.h"
#include "game/centers/account_center.h"
#include "game/centers/game.h"
#include "game/centers/table.h"
#include "game/model/qel_center.h"
#include "game/net/qel_bridge.h"

void NetPay::getTradeId(int goodId,
                        const Callback<int, const std::string&, const std::string&, const std::string&>& onComplete) {
  auto options = payServer();
  options.reads = NetCenter::ALL_CODES;
  auto account = AccountCenter::getIns();
  post(GET_TRADE_ID,
       Body{{"rewardTypeId", goodId},
            {"masterId", Master->id},
            {"serverId", account->curServer->serverId},
            {"money", Table::pay_info[goodId]["rmb"]},
            {"payAccountName", account->sdkUserId},
            {"channel", QelCenter::channel},
            {"imei", QelBridge->getIMEI()}}
           .add("tjChannel", tjChannel()),
       give(onComplete, "resCode", "resMsg", "tradeId", "extResponse.order_sign"), {}, options);
}

// A claim lives until the server has answered for good.
struct NetPay::Claim : Object {
  std::string tradeId, uid, outOrderNo;
  OnReward onComplete;
  int tries = 0;

  void send() {
    bool mobi = MobiTools::isMobi();
    auto options = payServer();
    options.reads = NetCenter::ALL_CODES;
    post(GET_TRADE_REWARD,
         Body{{"tradeId", tradeId},
              {"uid", uid},
              {"outOrderNo", outOrderNo},
              {"phoneModel", mobi ? QelBridge->getPhoneModel() : "unknow"},
              {"deviceId", mobi ? QelBridge->getDeviceId() : "unknow"},
              {"osType", mobi ? QelCenter::platform : "pc"},
              {"imei", QelBridge->getIMEI()}}
             .add("tjChannel", tjChannel()),
         with([claim = refTo(this)](const Value& re) { claim->answered(re); }), {}, options);
  }
  void answered(const Value& re) {
    int code = re["resCode"].whole();
    auto& reward = re["payRwardResult"];
    if (code == NOT_PAID_YET && reward.none() && ++tries < 10)
      Caller::delayCall(on<&Claim::send>(this).kept(), 1500);
    else
      onComplete(reward, re["resMsg"].text(), code);
  }
};

void NetPay::getTradeReward(const std::string& tradeId, const std::string& outOrderNo, const OnReward& onComplete,
                            bool delayMode) {
  auto claim = make<Claim>();
  claim->tradeId = tradeId;
  claim->uid = AccountCenter::getIns()->sdkUserId;
  claim->outOrderNo = outOrderNo;
  claim->onComplete = onComplete;
  Caller::delayCall(on<&Claim::send>(claim.get()).kept(), delayMode ? 800 : 0);
}

void NetPay::getPayRewardList(const std::string& masterId, const Callback<const Value::List&>& onComplete, bool wait,
                              const OnFail& onFail) {
  auto options = payServer();
  options.waiting = wait;
  post(GET_REWARD_LIST, {{"masterId", masterId}}, give(onComplete, "notGetRewardOrderList"), onFail, options);
}
