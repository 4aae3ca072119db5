#include "launcher/qel_update_center.h"

#include <algorithm>

#include "framework/frames/net_img.h"
#include "game/model/qel_center.h"
#include "launcher/expansion_file.h"
#include "launcher/main_program.h"
#include "launcher/update_list.h"
#include "ui/resources/config_manager.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/resources/rm.h"
#include "ui/resources/start_resources.h"

namespace {
constexpr auto VERSION = "version.json", FILES = "updateFiles.qel";
constexpr auto UNDER_WAY = "updating.qel";  // what the running update replaces
constexpr size_t LARGE_FILE = 1024000;      // beyond it the record is saved at once

Value recordIn(const File& file) { return file.exists() ? Value::parse(file.read(), file.name()) : Value(); }
Value record(const char* name) { return recordIn(QelUpdateCenter::stored(name)); }
void drop(const std::string& name) {
  if (auto file = QelUpdateCenter::stored(name); file.exists()) file.remove();
}
}  // namespace

void QelUpdateCenter::created() {
  Singleton::created();
  version = buildVersion = recordIn(File::resolve(VERSION))["version"].num();
}

QelUpdateCenter::~QelUpdateCenter() {
  if (redirects_) RM::globalSrcHack = RM::artSrcToBytesFunction = NetImg::globalImgSrcHack = nullptr;
}

std::string QelUpdateCenter::getStorageSrcIfExist(const std::string& src) {
  return stored(src).exists() ? updateLocalSrcPrefix + src : src;
}

std::string QelUpdateCenter::getUpdateSrc(const std::string& src) {
  auto plain = src.substr(src.starts_with('/'));
  return checkSrc(plain) ? updateLocalSrcPrefix + plain : plain;
}

std::string QelUpdateCenter::getPictureSrc(const std::string& src) {
  auto path = getUpdateSrc(src), hashed = QELCryptor::getHashSrc(path);
  return File::resolve(hashed).exists() ? hashed : path;
}

Value QelUpdateCenter::getConfigSrcHackLib() const {
  auto replaced = Value::object({});
  for (auto& [key, file] : updateFiles.map()->rows())
    if (file["type"].text() == "config") (*replaced.map())[key] = updateLocalSrcPrefix + file["src"].text();
  return replaced;
}

void QelUpdateCenter::redirectLoaders() {
  if (updateFiles.map()->size() == 0) return;
  redirects_ = true;
  RM::globalSrcHack = getUpdateSrc;
  NetImg::globalImgSrcHack = getPictureSrc;
  RM::artSrcToBytesFunction = artSrcToBytes;
  removeIns<RM>();  // with the sound of the launcher's buttons
  removeIns<ConfigManager>();
  if (!startResources(getConfigSrcHackLib())) throw std::runtime_error("the list of resources can't be read");
}

void QelUpdateCenter::readRecords() {
  auto saved = record(VERSION)["version"];
  if (!saved.none() && saved.num() < buildVersion) {
    if (!(ExpansionFile::offered() && QelCenter::smallPackage)) drop(FILES);
    if (QelCenter::platform == QelCenter::PLATFORM_ANDROID && !QelCenter::smallPackage) drop(MainProgram::PLAIN);
    drop(MainProgram::MYCARD);
    drop(MainProgram::ALIPAY);
    drop(VERSION);  // last: after a kill, the next start still sees that there is something to drop
    saved = {};
  }
  auto files = record(FILES)["files"];
  updateFiles = files.map() ? files : Value::object({});
  version = files.map() ? saved.num(buildVersion) : buildVersion;  // without its files a version is worth nothing
}

void QelUpdateCenter::beginUpdate(const std::vector<UpdateEntry>& files, double target) {
  auto paths = listOf(files, &UpdateEntry::path);
  stored(UNDER_WAY).write(Value::object({{"version", target}, {"paths", paths}}).json());
}

void QelUpdateCenter::store(const UpdateEntry& file, const std::string& bytes) {
  stored(file.path()).write(bytes);
  auto row = Value::object({{"src", file.src}, {"ver", file.ver}});
  if (!file.type.empty()) (*row.map())["type"] = file.type;
  (*updateFiles.map())[file.key] = row;
  if (bytes.size() > LARGE_FILE) saveFiles();
}

void QelUpdateCenter::saveFiles() const { stored(FILES).write(Value::object({{"files", updateFiles}}).json()); }

void QelUpdateCenter::finishUpdate(double target) {
  saveFiles();  // first: the version vouches for it
  stored(VERSION).write(Value::object({{"version", target}}).json());
  version = target;
  drop(UNDER_WAY);
}

bool QelUpdateCenter::isDamaged(const UpdateEntry& file) const {
  return updateFiles[file.key]["ver"] == file.ver && double(stored(file.path()).size()) != file.size;
}

bool QelUpdateCenter::leftHalfDone(const std::vector<UpdateEntry>& coming) const {
  auto begun = record(UNDER_WAY);
  if (begun.none() || record(VERSION)["version"].num() >= begun["version"].num()) return false;
  std::vector<std::string> paths;
  for (auto& file : coming) paths.push_back(file.path());
  std::ranges::sort(paths);
  return !std::ranges::all_of(begun["paths"].list(),
                              [&](auto& path) { return std::ranges::binary_search(paths, path.text()); });
}

void QelUpdateCenter::reset() {
  // What was unpacked loses its record and its program here, so it has to be unpacked again.
  if (QelCenter::smallPackage) drop(ExpansionFile::lockName());
  for (auto name : {FILES, VERSION, MainProgram::PLAIN, MainProgram::MYCARD, MainProgram::ALIPAY, UNDER_WAY})
    drop(name);
}

bool QelUpdateCenter::isRecord(const std::string& src) { return src == VERSION || src == FILES || src == UNDER_WAY; }
