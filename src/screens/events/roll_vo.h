#pragma once
// One wheel of fortune from the activity table. Each spin is bought through a row of the exchange table, which contains
// the price and the possible prizes.
#include "runtime/core/value.h"

class ItemVo;
struct ExchangeRow;

class RollVo {
 public:
  explicit RollVo(std::string id) : id(std::move(id)) {}
  std::string id;

  std::string bgImgSrc() const { return table()["bg"].text(); }
  bool hideItem() const { return table()["hideItem"].flag(); }
  std::string itemExchangeID() const { return table()["itemExchangeID"].text(); }
  const ExchangeRow& itemExchangeVo() const;  // an empty row if the table doesn't have it
  std::vector<Ref<ItemVo>> rewardItems() const;
  Ref<ItemVo> needItemVo() const;

 private:
  const Value& table() const;
};
