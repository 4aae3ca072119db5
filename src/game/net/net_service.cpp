#include "game/net/net_service.h"

#include "framework/device/mobi_tools.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

Value NetService::Member::of(const Value& reply) const {
  Value value = reply;
  for (std::string_view rest = name; !rest.empty();) {
    auto end = std::min(rest.find('.'), rest.size());
    value = Value(value[std::string(rest.substr(0, end))]);
    rest.remove_prefix(std::min(end + 1, rest.size()));
  }
  return unit == 1 ? value : Value(value.num() / unit);
}

void NetService::tell(const std::string& path, Body body, const Route& route) {
  NetCenter::getIns()->send(path, Value::object(body), {}, route);
}

bool NetService::countIn(int count, int least, int most) {
  if (count >= least && count <= most) return true;
  Alert::yes(lang("非法"), lang("特殊的非法操作。"), on<&MobiTools::exit>(MobiTools::getIns().get()));
  return false;
}
