#include "launcher/update_list.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "game/model/qel_center.h"
#include "launcher/qel_update_center.h"
#include "runtime/core/log.h"
#include "ui/resources/qel_cryptor.h"

namespace {
bool applies(const UpdateEntry& file) {
  auto fits = [](auto& wanted, auto& own) { return wanted.empty() || own.empty() || wanted == own; };
  return fits(file.platform, QelCenter::platform) && fits(file.channel, QelCenter::channel);
}

std::string addressOfNewBuild(const Value& list) {
  auto &channel = QelCenter::channel, &platform = QelCenter::platform;
  for (auto& suffix : {channel + platform, platform, channel, std::string()})
    if (auto& address = list["minVerUrl" + suffix]; !address.none()) return address.text();
  return {};
}

void tellStates(std::vector<UpdateEntry>& files) {
  std::map<std::string, std::vector<UpdateEntry*>> bySrc;
  for (auto& file : files) bySrc[file.src].push_back(&file);
  for (auto& [src, rows] : bySrc) {
    auto last = *std::ranges::max_element(rows, {}, &UpdateEntry::ver);
    auto state = numberText(last->ver) + ":" + numberText(last->size);
    std::vector<double> sizes;
    for (auto row : rows) sizes.push_back(row->size);
    for (auto row : rows) row->state = state, row->sizes = sizes;
  }
}
}  // namespace

std::string UpdateEntry::path() const { return crypto ? QELCryptor::getHashSrc(src) : src; }

std::optional<UpdateList> UpdateList::read(const std::string& json) {
  auto given = Value::parse(json, NAME);
  double last = given["ver"].num(-1);
  if (given["files"].kind() != Value::LIST || !std::isfinite(last) || last < 0) return {};
  UpdateList list{{}, last, given["minVer"].num(), given["minVerDes"].text(), addressOfNewBuild(given)};
  for (auto& row : given["files"].list()) {
    auto src = QelUpdateCenter::placeOf(row["src"].text());
    double ver = row["ver"].num(), size = row["size"].num();
    if (src.empty() || !std::isfinite(ver)) {
      logLine("【update】 the list's entry is skipped:", row.json());
      continue;
    }
    auto name = row["name"].text();
    list.versionList.push_back({.src = src,
                                .key = name.empty() ? src : name,
                                .type = row["type"].text(),
                                .platform = row["platform"].text(),
                                .channel = row["channel"].text(),
                                .ver = ver,
                                .size = std::isfinite(size) ? std::max(size, 0.0) : 0,
                                .crypto = row["crypto"].flag()});
  }
  tellStates(list.versionList);
  return list;
}

// The latest version counts, in whatever order the list is: of the files with one name, and where one version has a
// file and another a folder.
static void dropReplaced(std::vector<UpdateEntry>& files) {
  std::map<std::string, double> named, changed;
  std::erase_if(files, [&](auto& file) {
    return file.ver < std::exchange(named[file.key], std::max(named[file.key], file.ver));
  });
  for (auto& file : files) changed[file.path()] = std::max(changed[file.path()], file.ver);
  std::erase_if(files, [&](auto& file) {
    auto path = file.path(), inside = path + "/";
    for (auto end = path.find('/'); end != path.npos; end = path.find('/', end + 1))
      if (auto above = changed.find(path.substr(0, end)); above != changed.end() && above->second > changed[path])
        return true;
    for (auto at = changed.lower_bound(inside); at != changed.end() && at->first.starts_with(inside); ++at)
      if (at->second >= changed[path]) return true;
    return false;
  });
}

std::vector<UpdateEntry> UpdateList::missing() const {
  auto center = QelUpdateCenter::getIns();
  std::vector<UpdateEntry> files, taken;
  // What the build has brought is never replaced by what is older.
  std::ranges::copy_if(versionList, std::back_inserter(files),
                       [&](auto& file) { return file.ver > center->buildVersion && applies(file); });
  dropReplaced(files);
  std::set<std::pair<std::string, std::string>> own;
  for (auto& file : files) own.emplace(file.key, file.src);
  for (auto& file : files) {
    auto used = center->updateFiles[file.key]["src"].text();
    // Another edition on this storage may have left a file of its own under the name.
    if (file.ver > center->version || !own.contains({file.key, used}) || (file.src == used && center->isDamaged(used)))
      taken.push_back(file);
  }
  return taken;
}
