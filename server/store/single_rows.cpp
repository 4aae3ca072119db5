/*
 * Builds small keyed objects from the keeper's history, activity and random event fields and
 * writes nothing back. The functions follow the history and activityHistory pointers without a
 * check, so both must be set before a row is asked for. mapOf() copies a map entry by entry, so
 * later changes to the record's map don't reach a finished row.
 */
#include "server/store/single_rows.h"

#include "server/service.h"

namespace {
template <class Map>
Value mapOf(const Map& map) {
  auto all = std::make_shared<Value::Map>();
  for (auto& [key, value] : map) (*all)[key] = value;
  return all;
}
}  // namespace

Value rowOf(const Abilities& abilities) {
  auto all = std::make_shared<Value::Map>();
  for (auto& one : Abilities::EQUIP_PARAS) (*all)[std::string(one.name)] = abilities.*one.value;
  return all;
}

Value secondRow(const MasterVo& master) {
  auto& history = *master.history;
  // Only the second part of each pair goes out, so the reader has to know the entries by their
  // position.
  return Value::object({{"itemExchangeInfo", listOf(history.exchangeNum, [](auto& one) { return one.second; })},
                        {"unlockSkins", listOf(history.unlockSkins)},
                        {"timeEggItems", history.timeEggItems}});
}

Value activityRow(const MasterVo& master) {
  auto& activity = *master.activityHistory;
  // dailyGiftCheckTime goes out multiplied by 1000, while checkTime, getTime and vipTime keep the
  // unit of the record. vipTime is read from the master itself, not from its activity history.
  return Value::object(
      {{"dailyGift", Value::object({{"dailyGiftCheckTime", int64_t(activity.dailyGiftCheckTime * 1000)},
                                    {"dailyGiftLevel", activity.dailyGiftLevel},
                                    {"dailyGiftCount", activity.dailyGiftCount},
                                    {"signCount", activity.dailyGiftSignCount}})},
       {"dailyCheck",
        Value::object({{"checkDay", activity.dailyCheckCount}, {"checkTime", int64_t(activity.dailyCheckTime)}})},
       {"vipInfo",
        Value::object({{"getTime", int64_t(activity.vipCheckTime)}, {"vipTime", int64_t(master.vipTime)}})}});
}

Value payRow(const MasterVo& master) {
  std::string gifts;
  // The comma is added only when text is already there: "a" and "b" become "a,b", and no gifts
  // give an empty text.
  for (auto& gift : master.history->payGiftTypes) gifts += (gifts.empty() ? "" : ",") + gift;
  return Value::object({{"payPoint", master.history->payPoint}, {"payGiftTypes", gifts}});
}

Value eventTimersRow(const MasterVo& master) { return mapOf(master.randomEventTimer); }
Value eventsRow(const MasterVo& master) { return mapOf(master.randomEvent); }
