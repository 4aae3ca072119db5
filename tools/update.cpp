// Makes an update for players of an earlier build: tool_update OLD NEW SHELF
// OLD and NEW are packed contents. What differs goes to SHELF, the update server's folder, and then its list, which
// names each changed file of all versions once (docs/launcher.md).
#include <algorithm>
#include <filesystem>
#include <iostream>
#include <map>
#include <set>

#include "launcher/update_list.h"
#include "runtime/core/xml.h"
#include "runtime/system/file.h"
#include "server/update_shelf.h"
#include "ui/resources/qel_cryptor.h"

namespace fs = std::filesystem;

namespace {
// They belong to the installed build, or to the packer.
const std::set<std::string> NEVER{"made.json",   "settings.json",      "version.json",
                                  "QELMain.app", "QELMain_alipay.app", "QELMain_mycard.app"};

double versionOf(const File& content) { return Value::parse(content.child("version.json").read())["version"].num(); }

// Where enciphered files lie → their paths.
std::map<std::string, std::string> hiddenFiles(const File& content) {
  std::map<std::string, std::string> paths;
  if (auto config = readXml(content.child("config.xml").read(), "config.xml"))
    for (auto& row : config->children)
      if (auto src = row.attribute("src"); row.attribute("crypto") == "1") paths[QELCryptor::getHashSrc(src)] = src;
  return paths;
}

void publish(const File& old, const File& now, const File& shelf) {
  auto listFile = shelf.child(UpdateList::NAME);
  auto list = listFile.exists() ? Value::parse(listFile.read(), listFile.name()) : Value::object({});
  double version = versionOf(now), known = std::max(versionOf(old), list["ver"].num());
  if (version <= known)  // who has it would never ask for what has changed since
    throw std::runtime_error("players have version " + numberText(known) + ": raise it in content/version.json");
  std::map<std::string, Value> files;
  Value::List all;
  for (auto& row : list["files"].list())  // those of one edition are written by hand
    row["platform"].none() && row["channel"].none() ? void(files[row["src"].text()] = row) : all.push_back(row);

  auto hidden = hiddenFiles(now);
  for (auto& entry : fs::recursive_directory_iterator(now.systemPath())) {
    auto path = fs::relative(entry.path(), now.systemPath()).generic_string();
    if (!entry.is_regular_file() || NEVER.contains(path)) continue;
    auto src = hidden.contains(path) ? hidden[path] : path;
    auto bytes = now.child(path).read();
    auto before = (files.contains(src) ? shelf : old).child(path);
    if (before.exists() && before.read() == bytes) continue;
    shelf.child(path).write(bytes);
    files[src] = Value::object({{"src", src}, {"ver", version}, {"size", bytes.size()}});
    if (src != path) (*files[src].map())["crypto"] = true;
    std::cout << src << " " << bytes.size() << "\n";
  }
  for (auto& [src, row] : files) all.push_back(row);
  (*list.map())["ver"] = version;
  UpdateShelf::askForReader(list);
  (*list.map())["files"] = all;
  listFile.write(list.json());  // last: it vouches for the files
}
}  // namespace

int main(int argc, char** argv) try {
  if (argc != 4) throw std::runtime_error("tool_update OLD NEW SHELF");
  publish(File::at(argv[1]), File::at(argv[2]), File::at(argv[3]));
  return 0;
} catch (const std::exception& failure) {
  std::cerr << failure.what() << "\n";
  return 1;
}
