#include "screens/stages/table_drop.h"

#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "game/tables/table_dates.h"
#include "runtime/display/stage.h"
#include "runtime/system/file.h"
#include "runtime/system/file_drop_event.h"
#include "runtime/time/loop.h"
#include "ui/popups/alert.h"

void TableDrop::created() {
  Singleton::created();
  Stage::getIns()->addEventListener(FileDropEvent::FILE_DROP, on<&TableDrop::fileDragHandler>(this));
}

// If several files are dropped together, this function is called once for each file, at the same clockMs(). It reads
// all of them, and ignores only drops that follow a moment later.
void TableDrop::fileDragHandler(FileDropEvent& drop) {
  constexpr uint32_t REST = 2000;  // ms after a drop in which further drops are ignored
  auto sinceLast = clockMs() - readAt_;
  if (sinceLast > 0 && sinceLast < REST) return;
  auto file = File::at(drop.path);
  // The name may have additions, such as "new_stage_info.json".
  auto isNamed = [&](const char* name) { return file.name().find(name) != std::string::npos; };
  bool stages = isNamed("stage_info.json");
  if (!stages && !isNamed("mine_info.json")) return;
  auto read = [&](const std::string& id) {
    auto rows = Value::parse(file.read(), file.name());
    readDates(rows, id + ".json");
    return rows;
  };
  auto table = readTable(read, stages ? "stage_info" : "mine_info");
  if (table.none()) return;  // the log names the line with the error
  if (stages)
    Table::stage_info.add(table["datas"], "id");
  else
    Table::mine_info = rowFrom<MineInfoRow>(table);
  readAt_ = clockMs();
  if (sinceLast > 0) Alert::showMsg(stages ? "已更新关卡配置" : "已更新矿洞&amp;地下城配置");
}
