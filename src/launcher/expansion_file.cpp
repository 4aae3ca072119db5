#include "launcher/expansion_file.h"

#include "game/model/qel_center.h"
#include "launcher/qel_update_center.h"
#include "launcher/update_list.h"
#include "runtime/core/zip.h"
#include "ui/resources/start_resources.h"

namespace {
bool ofTelmark() { return QelCenter::channel == QelCenter::CHANNEL_TELMARK; }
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
  auto entries = readZip(archive().read());
  if (!entries) throw FileError(FileError::IO, "The expansion file is damaged");
  for (auto& entry : *entries)
    if (!isPlainPath(entry.name)) throw FileError(FileError::REFUSED, "The path leaves its folder: " + entry.name);
  for (auto& entry : *entries) QelUpdateCenter::stored(entry.name).write(entry.bytes);
  if (auto old = QelUpdateCenter::stored("version.json"); old.exists()) old.remove();
  QelUpdateCenter::stored(lockName()).write("helloWord!!");  // last: after a kill, all is done again
}
