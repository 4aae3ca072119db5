/*
 * Reads the update server's list and works out which files have to be downloaded. read() parses
 * the JSON once and keeps the rows that fit the platform and channel; missing() then picks those
 * that are newer than the version in use or damaged. dropReplaced() runs last and sees only that
 * selection, so a row that isn't due for download can't displace one that is.
 */
#include "launcher/update_list.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "game/model/qel_center.h"
#include "launcher/qel_update_center.h"
#include "runtime/core/log.h"
#include "ui/resources/qel_cryptor.h"

namespace {
bool applies(const Value& row) {
  // An empty value on either side fits: a row without "platform" is for all platforms, and a build
  // without a channel takes the rows of every channel.
  auto fits = [](auto wanted, auto& own) { return wanted.empty() || own.empty() || wanted == own; };
  return fits(row["platform"].text(), QelCenter::platform) && fits(row["channel"].text(), QelCenter::channel);
}

std::string addressOfNewBuild(const Value& list) {
  auto &channel = QelCenter::channel, &platform = QelCenter::platform;
  // Goes from the most specific key to the plainest: channel "x" and platform "y" try minVerUrlxy,
  // minVerUrly, minVerUrlx and then minVerUrl.
  for (auto& suffix : {channel + platform, platform, channel, std::string()})
    // Skips other addresses, because only http(s) can be opened.
    if (auto url = list["minVerUrl" + suffix].text(); url.starts_with("http")) return url;
  return {};
}

// If a path is a file in one version and a folder in another, removes the entries of the older version. Also sets
// lastVer and lastSize.
void dropReplaced(std::vector<UpdateEntry>& files) {
  std::map<std::string, std::pair<double, double>> newest;  // newest version of each path, and its size
  // Pairs compare by version first, so the size decides only between rows of equal version.
  for (auto& file : files) newest[file.path()] = std::max(newest[file.path()], {file.ver, file.size});
  for (auto& file : files) std::tie(file.lastVer, file.lastSize) = newest[file.path()];
  std::erase_if(files, [&](auto& file) {
    auto path = file.path(), inside = path + "/";
    for (auto end = path.find('/'); end != path.npos; end = path.find('/', end + 1))
      if (auto above = newest.find(path.substr(0, end)); above != newest.end() && above->second.first > file.lastVer)
        return true;
    // With equal versions the folder wins: if "a" and "a/b" are both at 5, the >= here removes
    // "a", while the > above lets "a/b" stay. The map is sorted, so all paths inside a folder lie
    // next to each other.
    for (auto at = newest.lower_bound(inside); at != newest.end() && at->first.starts_with(inside); ++at)
      if (at->second.first >= file.lastVer) return true;
    return false;
  });
}
}  // namespace

std::string UpdateEntry::path() const { return crypto ? QELCryptor::getHashSrc(src) : src; }

std::optional<UpdateList> UpdateList::read(const std::string& json) {
  auto given = Value::parse(json, NAME);
  double last = given["ver"].num(-1);
  // A list without "ver" gets -1 and is rejected as a whole.
  if (!std::isfinite(last) || last < 0) return {};
  UpdateList list{{}, last, given["minVer"].num(), given["minVerDes"].text(), addressOfNewBuild(given)};
  for (auto& row : given["files"].list()) {
    auto src = QelUpdateCenter::placeOf(row["src"].text()), name = row["name"].text();
    double ver = row["ver"].num();
    // A NaN version would make the comparisons in dropReplaced() meaningless, so such a row must
    // not get in.
    if (src.empty() || !std::isfinite(ver))
      logLine("【update】 the list's entry is skipped:", row.json());
    else if (applies(row))
      list.versionList.push_back({.src = src,
                                  .key = name.empty() ? src : name,
                                  .type = row["type"].text(),
                                  .ver = ver,
                                  .size = double(row["size"].big()),
                                  .crypto = row["crypto"].flag()});
  }
  return list;
}

std::vector<UpdateEntry> UpdateList::missing() const {
  auto center = QelUpdateCenter::getIns();
  std::vector<UpdateEntry> taken;
  std::ranges::copy_if(versionList, std::back_inserter(taken),
                       [&](auto& file) { return file.ver > center->version || center->isDamaged(file); });
  dropReplaced(taken);
  return taken;
}
