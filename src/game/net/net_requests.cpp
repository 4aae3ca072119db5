/*
 * Holds the shared steps of the request classes: reading reply fields, sending, checking counts
 * and the pay server's options.
 */
#include "game/net/net_requests.h"

#include "framework/mobi_tools.h"
#include "game/centers/table.h"
#include "game/model/game_math.h"
#include "ui/alert.h"
#include "ui/lang.h"

Value NetRequests::Field::in(const Value& reply) const {
  std::string_view name = name_;
  auto dot = name.find('.');
  // "dailyGift.dailyGiftLevel" splits at its first dot: reply["dailyGift"], then "dailyGiftLevel"
  // in it.
  auto& value = dot == name.npos ? reply[name_] : reply[std::string(name.substr(0, dot))][name_ + dot + 1];
  // Only a divisor other than 1 turns the value into a number, so texts and objects pass
  // unchanged.
  return per_ == 1 ? value : Value(value.num() / per_);
}

void NetRequests::post(const char* path, const Body& body, const Answer& answer, const OnFail& onFail,
                       NetCenter::Options options) {
  options.onFail = onFail;
  options.wanted = answer.wanted || onFail;
  NetCenter::getIns()->send(path, body.value, answer.read, options);
}

bool NetRequests::allowed(double count, int least, int most, bool translated) {
  // Both limits are allowed: with 1 and 100, a count of 100 passes and 0 doesn't.
  if (count >= least && count <= most) return true;
  Alert::yes(translated ? lang("非法") : "非法", translated ? lang("特殊的非法操作。") : "特殊的非法操作。",
             on<&MobiTools::exit>(MobiTools::getIns().get()));
  return false;
}

Value NetRequests::tjChannel() { return Table::tjchannel["tjchannel"]; }

NetCenter::Options NetRequests::payServer() {
  return {.cryptoMode = GameMath::ModePayCrypto, .serverMode = NetCenter::SERVER_MODE_PAY, .jsonMode = true};
}
