// Creates an update for players with an earlier build: tool_update OLD NEW SHELF ADDRESS
// OLD and NEW are folders with packed content. Writes the files that differ to SHELF, the update server's folder. Then
// updates the list there, which contains the changed files of all versions (docs/launcher.md). If the old build can't
// use the new files, the list refers its players to a new build at ADDRESS.
#include <algorithm>
#include <filesystem>
#include <iostream>
#include <map>
#include <set>

#include "launcher/update_list.h"
#include "runtime/core/xml.h"
#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/system/file.h"
#include "ui/resources/qel_cryptor.h"

namespace fs = std::filesystem;

namespace {
// Files that updates never contain. They belong to the installed build or to the packer.
const std::set<std::string> NEVER{"made.json",   "settings.json",      "version.json",
                                  "QELMain.app", "QELMain_alipay.app", "QELMain_mycard.app"};

// The first build whose code can use today's content. The servers of earlier builds don't read the tables of updates.
constexpr double FIRST_SUPPORTED_VERSION = 1.07;

double versionOf(const File& content) { return Value::parse(content.child("version.json").read())["version"].num(); }
Value settingsOf(const File& content) { return Value::parse(content.child("settings.json").read()); }

// Maps the paths under which encrypted files are stored to their original paths.
std::map<std::string, std::string> hiddenFiles(const File& content) {
  std::map<std::string, std::string> paths;
  if (auto config = readXml(content.child("config.xml").read(), "config.xml"))
    for (auto& row : config->children)
      if (auto src = row.attribute("src"); row.attribute("crypto") == "1") paths[QELCryptor::getHashSrc(src)] = src;
  return paths;
}

// Returns the columns that all rows of a table have, because code may rely on them.
std::set<std::string> columnsOf(const Value& table) {
  std::map<std::string, size_t> found;
  size_t rows = 0;
  if (auto datas = table["datas"].map())
    for (auto& [id, row] : datas->rows()) {
      if (!row.map()) continue;
      ++rows;
      for (auto& [column, value] : row.map()->rows()) ++found[column];
    }
  std::set<std::string> columns;
  for (auto& [column, count] : found)
    if (count == rows) columns.insert(column);
  return columns;
}

// Returns why a build with the old file can't use the new one, or "" if it can. If today's code can't read the old
// file, the format has changed, and the old build can't read the new file either.
std::string obstacle(const std::string& src, bool hidden, const std::string& old, const std::string& now) try {
  if (hidden && src.ends_with(".json")) {
    auto before = QELCryptor::jsonDecodeHandler(old);
    if (before.none()) return "has another format";
    auto columns = columnsOf(QELCryptor::jsonDecodeHandler(now));
    for (auto& column : columnsOf(before))
      if (!columns.contains(column)) return "has rows without " + column;
  } else if (src.starts_with("ui/") && src != Art::CATALOGUE) {
    listPackedArt(old);
  } else if (src.starts_with("data/img/") || src.starts_with("data/snd/")) {
    if (old.substr(0, 4) != now.substr(0, 4)) return "has another format";
  }
  return {};
} catch (const std::runtime_error&) {
  return "has another format";
}

// Returns the versions of all updates in the list. Lists that were written before version 1.07 only contain some of
// them: their own version, and those of their files.
std::set<double> updatesIn(const Value& list) {
  std::set<double> versions{list["ver"].num()};
  for (auto& version : list["updates"].list()) versions.insert(version.num());
  for (auto& row : list["files"].list()) versions.insert(row["ver"].num());
  versions.erase(0);  // for values that are missing
  return versions;
}

bool isWithin(const File& file, const File& folder) {
  return *fs::relative(file.systemPath(), folder.systemPath()).begin() != "..";
}

void publish(const File& old, const File& now, const File& shelf, const std::string& address) {
  // Later updates are compared with these folders. If they contained the files of this update, players would be assumed
  // to have them already.
  for (auto& content : {old, now})
    if (isWithin(shelf, content)) throw std::runtime_error("SHELF must be a folder outside " + content.systemPath());
  auto listFile = shelf.child(UpdateList::NAME);
  auto list = listFile.exists() ? Value::parse(listFile.read(), listFile.name()) : Value::object({});
  if (!list.map())
    throw std::runtime_error(listFile.systemPath() +
                             " can't be read. Repair it, because players still need the files in it");
  double version = versionOf(now), known = std::max(versionOf(old), list["ver"].num());
  if (version <= known)  // players with this version would never request the changes
    throw std::runtime_error("players already have version " + numberText(known) +
                             ": raise it in content/version.json");
  // Otherwise minVer would become a version of which no build exists, and all players would be locked out.
  auto updates = updatesIn(list);
  if (updates.contains(versionOf(old)) && versionOf(old) != list["minVer"].num())
    throw std::runtime_error(old.systemPath() + " is the content of an update. OLD must be that of a build");
  updates.insert(version);

  std::map<std::string, Value> files;
  Value::List all;
  for (auto& row : list["files"].list())  // rows for single editions are written by hand, and kept
    row["platform"].none() && row["channel"].none() ? void(files[row["src"].text()] = row) : all.push_back(row);

  // Builds before OLD must be replaced by a new one, because they lack files that OLD already contains.
  double readers = std::max(list["minVer"].num(), versionOf(old));
  auto requireBuild = [&](double first, const std::string& why) {
    std::cout << "Builds before " << numberText(first) << " must be replaced by a new one: " << why << "\n";
    readers = std::max(readers, first);
  };
  if (readers < FIRST_SUPPORTED_VERSION) requireBuild(FIRST_SUPPORTED_VERSION, "their code can't use today's content");
  if (settingsOf(old)["textKey"] != settingsOf(now)["textKey"])
    requireBuild(version, "texts are encrypted with another key");

  auto hidden = hiddenFiles(now);
  for (auto& entry : fs::recursive_directory_iterator(now.systemPath())) {
    auto path = fs::relative(entry.path(), now.systemPath()).generic_string();
    if (!entry.is_regular_file() || NEVER.contains(path)) continue;
    auto src = hidden.contains(path) ? hidden[path] : path;
    auto bytes = now.child(path).read();
    auto before = (files.contains(src) ? shelf : old).child(path);
    if (before.exists() && before.read() == bytes) continue;
    if (auto own = old.child(path); own.exists())
      if (auto why = obstacle(src, src != path, own.read(), bytes); !why.empty())
        requireBuild(version, src + " " + why);
    shelf.child(path).write(bytes);
    files[src] = Value::object({{"src", src}, {"ver", version}, {"size", bytes.size()}});
    if (src != path) files[src].set("crypto", true);
    std::cout << src << " " << bytes.size() << "\n";
  }
  for (auto& [src, row] : files) all.push_back(row);
  list.set("ver", version);
  list.set("minVer", readers);
  if (list["minVerDes"].text().empty()) list.set("minVerDes", "这个版本太旧了，请下载新版本。");
  list.set("minVerUrl", address);
  list.set("updates", Value::List(updates.begin(), updates.end()));
  list.set("files", all);
  listFile.write(list.json());  // must come last, when all listed files exist
}
}  // namespace

int main(int argc, char** argv) try {
  if (argc != 5 || !std::string(argv[4]).starts_with("http"))  // builds open no other addresses
    throw std::runtime_error("tools/update OLD SHELF ADDRESS; ADDRESS must begin with http");
  publish(File::at(argv[1]), File::at(argv[2]), File::at(argv[3]), argv[4]);
  return 0;
} catch (const std::exception& failure) {
  std::cerr << failure.what() << "\n";
  return 1;
}
