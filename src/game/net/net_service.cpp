#include "game/net/net_service.h"

#include "framework/device/mobi_tools.h"
#include "game/tables/value_path.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

Value NetService::Member::of(const Value& reply) const {
  auto& value = *name ? valueAt(reply, name) : reply;
  return unit == 1 ? value : Value(value.num() / unit);
}

void NetService::notify(const std::string& path, Body body, const Route& route) {
  NetCenter::getIns()->send(path, Value::object(body), {}, route);
}

bool NetService::countIn(int count, int least, int most, bool translate) {
  if (count >= least && count <= most) return true;
  std::string title = "非法", text = "特殊的非法操作。";
  if (translate) title = lang(title), text = lang(text);
  Alert::yes(title, text, on<&MobiTools::exit>(MobiTools::getIns().get()));
  return false;
}
