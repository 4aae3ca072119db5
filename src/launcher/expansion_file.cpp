#include "launcher/expansion_file.h"

#include <unistd.h>

#include "game/model/qel_center.h"
#include "launcher/qel_update_center.h"
#include "runtime/core/log.h"
#include "runtime/core/zip.h"
#include "ui/resources/start_resources.h"

namespace {
bool ofTelmark() { return QelCenter::channel == QelCenter::CHANNEL_TELMARK; }
constexpr size_t LARGEST_CONTENT = size_t(16) << 30;  // bytes of all unpacked files
std::string version() { return ofTelmark() ? "1001006" : "1002016"; }
}  // namespace

bool ExpansionFile::offered() {
  return QelCenter::platform == QelCenter::PLATFORM_ANDROID &&
         (ofTelmark() || QelCenter::channel == QelCenter::CHANNEL_HALVERN);
}

File ExpansionFile::archive() {
  auto package = installedSettings()[ofTelmark() ? "telmark" : "halvern"]["packageId"].text();
  return File::resolve("documents:/Android/obb/" + package + "/main." + version() + "." + package + ".obb");
}

std::string ExpansionFile::lockName() { return version() + ".lock"; }

void ExpansionFile::unpack() {
  ZipArchive entries(archive().systemPath(), LARGEST_CONTENT);
  for (size_t i = 0; i < entries.size(); ++i) {
    auto name = entries.name(i), place = QelUpdateCenter::placeOf(name, true);
    if (place.empty()) {
      logLine("【launcher】 the expansion file's entry is skipped:", name);
    } else if (name.ends_with('/')) {
      QelUpdateCenter::cleared(place + "/").createFolder();
    } else {
      FileWriter writer(QelUpdateCenter::cleared(place));
      entries.read(i, [&](std::string_view bytes) { writer.add(bytes); });
    }
  }
  for (auto old : {"version.json", "launcher"})  // removes the records of earlier updates
    if (auto file = QelUpdateCenter::stored(old); file.exists()) file.remove();
  sync();  // flushes all files at once, because flushing each file takes ten times as long
  // Must come last: if the program is killed before, the next start unpacks everything again.
  QelUpdateCenter::stored(lockName()).write("helloWord!!");
}
