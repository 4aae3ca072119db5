#include "game/model/random_event_vo.h"

#include "framework/drivers/clock_driver.h"
#include "game/model/img_center.h"
#include "game/model/master.h"
#include "game/tables/table.h"
#include "ui/texts/lang.h"

std::string RandomEventType::TypeName(const std::string& eventType) {
  return eventType == "1"   ? lang("牧场事件")
         : eventType == "2" ? lang("魔物事件")
         : eventType == "3" ? lang("关卡事件")
                            : "";
}

const EventRow& RandomEventVo::table() const { return Table::event_table[typeId]; }
std::string RandomEventVo::img() const { return ImgCenter::farmEventImg(table().img); }
std::string RandomEventVo::storyNpc() const {
  auto npc = table().storyNpc;
  return npc.empty() ? "event" : npc;
}

bool RandomEventVo::hasTalk(const std::string& pos) const {
  auto& timers = Master->randomEventTimer;
  auto timer = timers.find(RandomEventType::FARM_TIMER_NAME);
  if (eventType() == "1" && timer != timers.end() && timer->second < double(ClockDriver::timestamp() - 30) * 1000)
    return false;
  // each part of the place begins with the part of the event's place; "city" is every city
  auto place = storyPosition();
  for (size_t i = 0, j = 0;;) {
    auto iEnd = std::min(pos.find('_', i), pos.size()), jEnd = std::min(place.find('_', j), place.size());
    if (!std::string_view(pos).substr(i, iEnd - i).starts_with(std::string_view(place).substr(j, jEnd - j)))
      return false;
    if (iEnd == pos.size() || jEnd == place.size()) return iEnd == pos.size() && jEnd == place.size();
    i = iEnd + 1, j = jEnd + 1;
  }
}
