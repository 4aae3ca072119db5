#include "launcher/qel_update_center.h"

#include <algorithm>
#include <set>
#include <sstream>

#include "framework/frames/net_img.h"
#include "game/model/qel_center.h"
#include "launcher/expansion_file.h"
#include "launcher/main_program.h"
#include "launcher/update_list.h"
#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/display/art.h"
#include "ui/resources/config_manager.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/resources/rm.h"
#include "ui/resources/start_resources.h"

namespace {
constexpr auto VERSION = "version.json", FILES = "updateFiles.qel";
constexpr size_t LARGE_FILE = 1024000;  // bytes; after a larger file the records are saved at once

// Contains one line for the beginning of an update, and one for each downloaded file.
File notesFile() { return QelUpdateCenter::stored("launcher/downloads.json"); }

Value recordIn(const File& file) { return file.exists() ? Value::parse(file.read(), file.name()) : Value(); }
Value record(const char* name) { return recordIn(QelUpdateCenter::stored(name)); }
void drop(const std::string& name) {
  if (auto file = QelUpdateCenter::stored(name); file.exists()) file.remove();
}
void dropFile(const std::string& src) {
  if (!QelUpdateCenter::stored(src).isFolder()) drop(src);
}
// Returns the stored file for `src`. Encrypted files are stored under a hashed path.
File formOf(const std::string& src) {
  auto hidden = QelUpdateCenter::stored(QELCryptor::getHashSrc(src));
  return hidden.exists() ? hidden : QelUpdateCenter::stored(src);
}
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

File QelUpdateCenter::cleared(const std::string& path) {
  for (auto end = path.find('/'); end != path.npos; end = path.find('/', end + 1)) dropFile(path.substr(0, end));
  auto place = stored(path);
  if (place.isFolder() && !path.ends_with('/')) place.remove();
  return place;
}

void QelUpdateCenter::created() {
  Singleton::created();
  version = buildVersion = recordIn(File::resolve(VERSION))["version"].num();
}

QelUpdateCenter::~QelUpdateCenter() {
  File::setFallback("app", "");
  RM::globalSrcHack = RM::artSrcToBytesFunction = NetImg::globalImgSrcHack = nullptr;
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
    if (file["type"].text() == "config") replaced.set(key, updateLocalSrcPrefix + file["src"].text());
  return replaced;
}

void QelUpdateCenter::redirectLoaders() {
  if (updateFiles.map()->size() == 0 && !QelCenter::smallPackage) return;
  leavable_ = true;
  RM::globalSrcHack = getUpdateSrc;
  NetImg::globalImgSrcHack = getPictureSrc;
  RM::artSrcToBytesFunction = artSrcToBytes;
  try {
    loadAnew();
  } catch (const std::exception&) {
    if (!leaveUpdate()) throw;
  }
}

void QelUpdateCenter::loadAnew() {
  removeIns<RM>();  // frees all loaded resources, which also ends the click sound of the launcher's button
  removeIns<ConfigManager>();
  if (!startResources(getConfigSrcHackLib())) throw std::runtime_error("the list of resources can't be read");
}

bool QelUpdateCenter::leaveUpdate() try {
  if (!std::exchange(leavable_, false)) return false;
  logLine("【update】 its files stop the game; it starts with the installed ones");
  reset(false);
  auto notes = notes_.map()->rows();
  // Removes the notes of files that don't have their listed size, so that these files are downloaded again: the server
  // may have sent them incomplete.
  for (auto& [src, note] : notes)
    if (note["size"] != note["listed"]) notes_.sharedMap()->erase(src);
  notesFile().write(notes_.json() + "\n");
  if (keepsRecords()) ExpansionFile::unpack();  // the update has overwritten some of the unpacked files
  readRecords();
  Art::unloadAll();
  loadAnew();
  return true;
} catch (const std::exception& error) {
  logLine("【update】", error.what());
  return false;
}

void QelUpdateCenter::discardOutdated() {
  if (record(VERSION)["version"].num(buildVersion) >= buildVersion) return;
  if (!keepsRecords()) drop(FILES);
  if (QelCenter::platform == QelCenter::PLATFORM_ANDROID && !QelCenter::smallPackage) drop(MainProgram::PLAIN);
  drop(MainProgram::MYCARD);
  drop(MainProgram::ALIPAY);
  drop(VERSION);  // must come last: if the program is killed before, the next start repeats all of this
}

void QelUpdateCenter::readRecords() {
  notes_ = Value::object({});
  std::istringstream lines(notesFile().exists() ? notesFile().read() : "");
  for (std::string line; std::getline(lines, line);)
    // The last line may be incomplete if the program was killed.
    if (auto notes = Value::parse(line, notesFile().name()); notes.map())
      for (auto& [src, note] : notes.map()->rows()) notes_.set(src, note);

  auto saved = record(VERSION)["version"];
  if (saved.num(buildVersion) < buildVersion) saved = {};
  // If the version is missing, the first update was interrupted, and its files are ignored until it is complete.
  auto files = saved.none() && !keepsRecords() ? Value() : record(FILES)["files"];
  updateFiles = files.map() ? files : Value::object({});
  version = files.map() ? saved.num(buildVersion) : buildVersion;  // a version without its file records is ignored
}

void QelUpdateCenter::beginUpdate(const std::vector<UpdateEntry>& files, double target) {
  target_ = target;
  for (auto& file : files) {
    if (!holds(file)) notes_.set(file.src, Value::object({}));
    notes_[file.src].set("of", target);
  }
  notesFile().write(notes_.json() + "\n");
}

bool QelUpdateCenter::holds(const UpdateEntry& file) const try {
  auto& note = notes_[file.src];
  return note["ver"] == file.lastVer && note["listed"] == file.lastSize &&
         note["md5"].text() == md5(stored(file.path()).read());
} catch (const FileError&) {  // the file is missing or can't be read
  return false;
}

void QelUpdateCenter::store(const UpdateEntry& file, const std::string& bytes) {
  cleared(file.path()).write(bytes);
  // The previous version may be stored under the other kind of path (hashed or plain), and formOf() could find it
  // first.
  dropFile(file.crypto ? file.src : QELCryptor::getHashSrc(file.src));
  auto note = Value::object(
      {{"of", target_}, {"size", bytes.size()}, {"md5", md5(bytes)}, {"ver", file.lastVer}, {"listed", file.lastSize}});
  notes_.set(file.src, note);
  FileWriter(notesFile(), true).add(Value::object({{file.src, note}}).json() + "\n");
}

void QelUpdateCenter::use(const UpdateEntry& file) {
  auto row = Value::object({{"src", file.src}, {"ver", file.ver}});
  if (!file.type.empty()) row.set("type", file.type);
  updateFiles.set(file.key, row);
  if (stored(file.path()).size() > LARGE_FILE) saveFiles();
}

void QelUpdateCenter::saveFiles() const { stored(FILES).write(Value::object({{"files", updateFiles}}).json()); }

void QelUpdateCenter::finishUpdate() {
  auto rows = updateFiles.map()->rows();
  for (auto& [key, row] : rows)  // removes records of files that a folder has replaced
    if (auto file = formOf(placeOf(row["src"].text())); !file.exists() || file.isFolder())
      updateFiles.sharedMap()->erase(key);
  saveFiles();  // must come first: a saved version means that the file records are complete
  stored(VERSION).write(Value::object({{"version", target_}}).json());
}

bool QelUpdateCenter::isDamaged(const UpdateEntry& file) const {
  if (updateFiles[file.key]["src"].text() != file.src) return false;
  auto& note = notes_[file.src];
  auto place = formOf(file.src);
  return !place.exists() ||
         (!note.none() && (note["of"].num() > version || double(place.size()) != note["size"].num(-1)));
}

bool QelUpdateCenter::leftHalfDone(const std::vector<UpdateEntry>& coming) const {
  std::set<std::string> replaced;
  for (auto& file : coming) replaced.insert(file.src);
  return std::ranges::any_of(notes_.map()->rows(), [&](auto& note) {
    return note.second["of"].num() > version && !replaced.contains(note.first);
  });
}

void QelUpdateCenter::reset(bool notesToo) {
  // In editions with an expansion file, the records and the program file were unpacked from that file. If the expansion
  // file is missing, they are kept, because they couldn't be restored.
  if (!keepsRecords() || ExpansionFile::archive().exists()) {
    if (QelCenter::smallPackage) drop(ExpansionFile::lockName());
    for (auto name : {FILES, MainProgram::PLAIN, MainProgram::MYCARD, MainProgram::ALIPAY}) drop(name);
  }
  drop(VERSION);
  if (notesToo) drop("launcher");
}
