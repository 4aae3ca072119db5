#pragma once
// The forge. The server has three names for a station's id.
#include "game/net/net_requests.h"

class NetAlchemy : public NetService<NetAlchemy> {
 public:
  static constexpr const char *START_ALCHEMY = "alchemyStackService/alchemyStart",
                              *FINISH_ALCHEMY = "alchemyStackService/alchemyComplete",
                              *ADD_ALCHEMY_STACK = "alchemyStackService/alchemyOpen",
                              *SPEED_ALCHEMY = "alchemyStackService/alchemySpeed";

  void addAlchemyStack(const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {  // the new station
    post(ADD_ALCHEMY_STACK, {}, give(onComplete, "alchemyStack"), onFail);
  }
  // `materialDic` has one {itemId, num} for each kind of item; back come the second of the end and the cost.
  void startAlchemy(int alchemyStackId, const Value::List& materialDic, const Callback<double, int>& onComplete,
                    const OnFail& onFail = {}) {
    for (auto& material : materialDic)
      if (!allowed(material["num"].num(), 1, 4)) return;
    post(START_ALCHEMY, {{"alChemyStackId", alchemyStackId}, {"materialDic", materialDic}},
         give(onComplete, seconds("endTime"), "cost"), onFail);
  }
  void speedAlchemy(int alChemyStackId, int num, int64_t itemId, const Callback<double>& onComplete,
                    const OnFail& onFail = {}) {
    if (allowed(num, 1, 100))
      post(SPEED_ALCHEMY, {{"stackId", alChemyStackId}, {"num", num}, {"itemId", itemId}},
           give(onComplete, seconds("endTime")), onFail);
  }
  void finishAlchemy(int AlchemyStackId, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {  // item
    post(FINISH_ALCHEMY, {{"alchemyStackId", AlchemyStackId}}, give(onComplete, "item"), onFail);
  }
};
