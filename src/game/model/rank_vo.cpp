#include "game/model/rank_vo.h"

#include "ui/texts/lang.h"

std::string RankType::rankName(const std::string& rankType) {
  return lang(rankType == STAGE_STAR ? "探索" : rankType == LEVEL ? "等级" : rankType == MON_LIB ? "图鉴" : "积分");
}

void RankDataVo::onData(const Value& record) {
  // The server's `score` contains the points, multiplied by POINT, and a smaller number that is only used for sorting.
  constexpr int64_t POINT = 100'000'000'000'000;
  auto& score = record["score"];  // from 92234 points on, the score exceeds int64 and is read as a real number
  point = (score.kind() == Value::REAL ? Value(score.num() / POINT) : Value(score.big() / POINT)).whole();
  read(record);
}

void RankVo::onData(const Value& reply) {
  auto row = [](const Value& record, int rank) {
    auto data = make<RankDataVo>();
    data->onData(record);
    data->rank = rank;
    return data;
  };
  myData = row(reply["myRankData"], reply["myIndex"].whole());
  datas.clear();
  for (auto& record : reply["rankDatas"].list()) datas.push_back(row(record, int(datas.size()) + 1));
}
