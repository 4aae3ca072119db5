#include "launcher/update_list.h"

#include <cmath>

#include "game/model/qel_center.h"
#include "launcher/qel_update_center.h"
#include "runtime/core/log.h"
#include "ui/resources/qel_cryptor.h"

namespace {
bool applies(const std::string& wanted, const std::string& own) {
  return wanted.empty() || own.empty() || wanted == own;
}
bool isAmount(double number) { return std::isfinite(number) && number >= 0; }

std::string addressOfNewBuild(const Value& list) {
  auto &channel = QelCenter::channel, &platform = QelCenter::platform;
  for (auto& suffix : {channel + platform, platform, channel, std::string()})
    if (auto& address = list["minVerUrl" + suffix]; !address.none()) return address.text();
  return {};
}
}  // namespace

bool isPlainPath(const std::string& path) {
  auto steps = "/" + path + "/";
  for (auto bad : {"//", "/./", "/../", "\\", ":"})
    if (steps.find(bad) != steps.npos) return false;
  return path.find('\0') == path.npos;
}

std::string UpdateEntry::path() const { return crypto ? QELCryptor::getHashSrc(src) : src; }

std::optional<UpdateList> UpdateList::read(const std::string& json) {
  auto given = Value::parse(json, NAME);
  if (given["files"].kind() != Value::LIST || !isAmount(given["ver"].num(-1))) return {};
  UpdateList list{{}, given["ver"].num(), given["minVer"].num(), given["minVerDes"].text(), addressOfNewBuild(given)};
  for (auto& row : given["files"].list()) {
    UpdateEntry file{.src = row["src"].text(),
                     .key = row["name"].text(row["src"].text()),
                     .type = row["type"].text(),
                     .platform = row["platform"].text(),
                     .channel = row["channel"].text(),
                     .ver = row["ver"].num(-1),
                     .size = row["size"].num(),
                     .crypto = row["crypto"].flag()};
    if (!isPlainPath(file.src) || QelUpdateCenter::isRecord(file.src) || !isAmount(file.ver) || !isAmount(file.size)) {
      logLine("【update】 the list is refused for its entry", row.json());
      return {};
    }
    list.versionList.push_back(std::move(file));
  }
  return list;
}

std::vector<UpdateEntry> UpdateList::missing() const {
  auto center = QelUpdateCenter::getIns();
  std::vector<UpdateEntry> taken;
  for (auto& file : versionList)
    if ((file.ver > center->version || center->isDamaged(file)) && applies(file.platform, QelCenter::platform) &&
        applies(file.channel, QelCenter::channel))
      taken.push_back(file);
  return taken;
}
