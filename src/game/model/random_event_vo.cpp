#include "game/model/random_event_vo.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "game/model/img_center.h"
#include "game/model/master.h"
#include "game/tables/table.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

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
  // Places match if each part of `pos` begins with the corresponding part of the event's place: an event at "city" also
  // happens at "city1". The added "_" appends an empty part, so that an empty place matches, too.
  auto parts = [](const std::string& place) { return Paster::split(place + "_", "_"); };
  auto begins = [](const Value& part, const Value& ofEvent) { return part.text().starts_with(ofEvent.text()); };
  return std::ranges::equal(parts(pos), parts(storyPosition()), begins);
}
