#include "game/net/net_alchemy.h"

void NetAlchemy::addAlchemyStack(const Callback<const Value&>& done, const Refused& refused) {
  ask("alchemyStackService/alchemyOpen", {}, done, refused, {"alchemyStack"});
}

void NetAlchemy::startAlchemy(int alchemyStackId, const Value& materialDic, const Callback<double, int>& done,
                              const Refused& refused) {
  for (auto& material : materialDic.list())
    if (!countIn(material["num"].whole(), 1, 4)) return;
  ask("alchemyStackService/alchemyStart", {{"alChemyStackId", alchemyStackId}, {"materialDic", materialDic}}, done,
      refused, {seconds("endTime"), "cost"});
}

void NetAlchemy::speedAlchemy(int alchemyStackId, int num, int64_t itemId, const Callback<double>& done,
                              const Refused& refused) {
  if (!countIn(num, 1, 100)) return;
  ask("alchemyStackService/alchemySpeed", {{"stackId", alchemyStackId}, {"num", num}, {"itemId", itemId}}, done,
      refused, {seconds("endTime")});
}

void NetAlchemy::finishAlchemy(int alchemyStackId, const Callback<const Value&>& done, const Refused& refused) {
  ask("alchemyStackService/alchemyComplete", {{"alchemyStackId", alchemyStackId}}, done, refused, {"item"});
}
