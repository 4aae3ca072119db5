#include "launcher/qel_update_center.h"

#include <algorithm>
#include <cmath>
#include <set>
#include <sstream>

#include "framework/frames/net_img.h"
#include "game/model/qel_center.h"
#include "launcher/expansion_file.h"
#include "launcher/main_program.h"
#include "launcher/update_list.h"
#include "runtime/core/log.h"
#include "runtime/display/art.h"
#include "ui/resources/config_manager.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/resources/rm.h"
#include "ui/resources/start_resources.h"

namespace {
constexpr auto VERSION = "version.json", FILES = "updateFiles.qel";
constexpr size_t LARGE_FILE = 1024000;  // beyond it the record is saved at once

File notesFile() { return QelUpdateCenter::own("downloads.json"); }  // a line for the beginning, and for each file

Value recordIn(const File& file) { return file.exists() ? Value::parse(file.read(), file.name()) : Value(); }
Value record(const char* name) { return recordIn(QelUpdateCenter::stored(name)); }
bool drop(const std::string& name) {  // whether there was one
  auto file = QelUpdateCenter::stored(name);
  bool there = file.exists();
  if (there) file.remove();
  return there;
}
bool isFile(const std::string& src) {
  auto file = QelUpdateCenter::stored(src);
  return file.exists() && !file.isFolder();
}
bool dropFile(const std::string& src) { return isFile(src) && drop(src); }
bool keepsRecords() { return ExpansionFile::offered() && QelCenter::smallPackage; }
}  // namespace

std::string QelUpdateCenter::placeOf(const std::string& path, bool records) try {
  auto place = stored(path).relativeTo(stored(""));
  auto top = place.substr(0, place.find('/'));
  bool taken = top == "server" || top == "store" || top == "launcher" || top.ends_with(".lock") ||
               (!records && (top == VERSION || top == FILES));
  return taken ? "" : place;
} catch (const FileError&) {
  return "";
}

bool QelUpdateCenter::makeFolder(const std::string& path) {
  bool cleared = false;
  for (auto end = path.find('/'); end != path.npos; end = path.find('/', end + 1))
    cleared |= dropFile(path.substr(0, end));
  cleared |= dropFile(path);
  stored(path).createFolder();
  return cleared;
}

bool QelUpdateCenter::put(const File& arrived, const std::string& path) {
  auto end = path.rfind('/');
  bool cleared = end != path.npos && makeFolder(path.substr(0, end));
  if (stored(path).isFolder()) cleared = drop(path);
  arrived.moveTo(stored(path));
  return cleared;
}

void QelUpdateCenter::created() {
  Singleton::created();
  version = buildVersion = recordIn(File::resolve(VERSION))["version"].num();
}

QelUpdateCenter::~QelUpdateCenter() {
  File::besides("app", "");
  if (redirects_) RM::globalSrcHack = RM::artSrcToBytesFunction = NetImg::globalImgSrcHack = nullptr;
}

std::string QelUpdateCenter::getStorageSrcIfExist(const std::string& src) {
  return stored(src).exists() ? updateLocalSrcPrefix + src : src;
}

std::string QelUpdateCenter::getUpdateSrc(const std::string& src) {
  auto plain = src.substr(src.starts_with('/'));
  return checkSrc(plain) ? updateLocalSrcPrefix + getIns()->updateFiles[plain]["src"].text() : plain;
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
  if (updateFiles.map()->size() == 0 && !QelCenter::smallPackage) return;
  redirects_ = true;
  RM::globalSrcHack = getUpdateSrc;
  NetImg::globalImgSrcHack = getPictureSrc;
  RM::artSrcToBytesFunction = artSrcToBytes;
  loadAnew();
}

void QelUpdateCenter::loadAnew() {
  removeIns<RM>();  // with the sound of the launcher's buttons
  removeIns<ConfigManager>();
  if (!startResources(getConfigSrcHackLib())) throw std::runtime_error("the list of resources can't be read");
}

bool QelUpdateCenter::leaveUpdate() try {
  if (updateFiles.map()->size() == 0) return false;
  logLine("【update】 its files stop the game; it starts with the installed ones");
  reset();
  updateFiles = Value::object({});
  version = buildVersion;
  Art::unloadAll();
  loadAnew();
  return true;
} catch (const std::exception& error) {
  logLine("【update】", error.what());
  return false;
}

void QelUpdateCenter::readRecords() {
  auto saved = record(VERSION)["version"];
  auto files = record(FILES)["files"];
  updateFiles = files.map() ? files : Value::object({});
  notes_ = Value::object({});
  std::istringstream lines(notesFile().exists() ? notesFile().read() : "");
  for (std::string line; std::getline(lines, line);)
    if (auto notes = Value::parse(line, notesFile().name()); notes.map())  // a kill may have cut off the last one
      for (auto& [src, note] : notes.map()->rows()) (*notes_.map())[src] = note;

  bool overtaken = !saved.none() && saved.num() < buildVersion;
  // Without a version, the first update broke off: what it has recorded may be older than the build, too.
  if (!keepsRecords() && (overtaken || saved.none())) dropFilesBelow(overtaken ? INFINITY : buildVersion);
  if (overtaken) {
    if (QelCenter::platform == QelCenter::PLATFORM_ANDROID && !QelCenter::smallPackage) drop(MainProgram::PLAIN);
    drop(MainProgram::MYCARD);
    drop(MainProgram::ALIPAY);
    drop(VERSION);  // last: after a kill, the next start still sees that there is something to drop
    saved = {};
  }
  version = files.map() ? saved.num(buildVersion) : buildVersion;  // without its files a version is worth nothing
}

// With the files themselves: some are looked for without a record, such as the launcher's own screen.
void QelUpdateCenter::dropFilesBelow(double version) {
  std::set<std::string> old;
  auto rows = updateFiles.map()->rows(), notes = notes_.map()->rows();
  for (auto& [key, file] : rows)
    if (file["ver"].num() < version) old.insert(file["src"].text()), updateFiles.map()->erase(key);
  for (auto& [src, note] : notes)
    if (note["of"].num() < version) old.insert(src), notes_.map()->erase(src);
  for (auto& src : old) {
    if (src == MainProgram::PLAIN || placeOf(src).empty()) continue;
    dropFile(src);
    dropFile(QELCryptor::getHashSrc(src));
  }
  if (updateFiles.map()->size() == 0)
    drop(FILES);
  else if (!old.empty())
    saveFiles();
}

void QelUpdateCenter::beginUpdate(const std::vector<UpdateEntry>& files, double target) {
  for (auto& file : files)
    if (!holds(file)) (*notes_.map())[file.src] = Value::object({{"of", target}});
  notesFile().write(notes_.json() + "\n");
}

bool QelUpdateCenter::holds(const UpdateEntry& file) const {
  auto& note = notes_[file.src];
  auto place = stored(file.path());
  return note["state"].text() == file.state && note["crypto"].flag() == file.crypto && place.exists() &&
         double(place.size()) == note["size"].num(-1);
}

void QelUpdateCenter::store(const UpdateEntry& file, const File& arrived) {
  if (put(arrived, file.path())) {
    auto rows = updateFiles.map()->rows();
    for (auto& [key, row] : rows)
      if (auto src = row["src"].text(); !isFile(src) && !isFile(QELCryptor::getHashSrc(src)))
        updateFiles.map()->erase(key);
  }
  dropFile(file.crypto ? file.src : QELCryptor::getHashSrc(file.src));  // or the older form might be found first
}

void QelUpdateCenter::use(const UpdateEntry& file, double target) {
  auto size = stored(file.path()).size();
  auto note = Value::object({{"state", file.state}, {"size", size}, {"crypto", file.crypto}, {"of", target}});
  (*notes_.map())[file.src] = note;
  FileWriter(notesFile(), true).add(Value::object({{file.src, note}}).json() + "\n");

  auto row = Value::object({{"src", file.src}, {"ver", file.ver}});
  if (!file.type.empty()) (*row.map())["type"] = file.type;
  (*updateFiles.map())[file.key] = row;
  if (size > LARGE_FILE) saveFiles();
}

void QelUpdateCenter::saveFiles() const { stored(FILES).write(Value::object({{"files", updateFiles}}).json()); }

void QelUpdateCenter::finishUpdate(double target) {
  saveFiles();  // first: the version vouches for it
  stored(VERSION).write(Value::object({{"version", target}}).json());
  version = target;
}

void QelUpdateCenter::takeUp(std::vector<UpdateEntry>& missing) {
  auto there = std::erase_if(missing, [&](auto& file) {
    bool held = file.ver <= version && holds(file);
    if (held) use(file, version);
    return held;
  });
  if (there) saveFiles();
}

bool QelUpdateCenter::isDamaged(const std::string& src) const {
  auto &note = notes_[src], &size = note["size"];
  auto hidden = QELCryptor::getHashSrc(src);
  if (note.none()) return !isFile(src) && !isFile(hidden);
  return size.none() || note["of"].num() > version ||
         double(stored(note["crypto"].flag() ? hidden : src).size()) != size;
}

bool QelUpdateCenter::leftHalfDone(const std::vector<UpdateEntry>& coming) const {
  std::set<std::string> replaced;
  for (auto& file : coming) replaced.insert(file.src);
  return std::ranges::any_of(notes_.map()->rows(), [&](auto& note) {
    return note.second["of"].num() > version && !replaced.contains(note.first);
  });
}

void QelUpdateCenter::reset() {
  // What was unpacked loses its record and its program here, so it has to be unpacked again.
  if (QelCenter::smallPackage) drop(ExpansionFile::lockName());
  for (auto name : {FILES, VERSION, MainProgram::PLAIN, MainProgram::MYCARD, MainProgram::ALIPAY, "launcher"})
    drop(name);
}
