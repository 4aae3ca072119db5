#include "screens/gacha/exhibition.h"

#include "game/model/egg_vo.h"
#include "runtime/system/http.h"
#include "ui/io/saver.h"
#include "ui/resources/start_resources.h"

namespace {
constexpr int RARE = 4;  // stars

struct Exhibition : Singleton {
  Ref<HttpLoader> report;  // nobody reads its answer
};
}  // namespace

void reportToExhibition(const std::vector<Ref<EggVo>>& eggs) {
  if (!Saver::getAuto("fesMode").flag()) return;
  std::string types;
  for (auto& egg : eggs)
    if (egg->star() >= RARE) types += (types.empty() ? "" : ",") + std::to_string(egg->type);
  auto address = installedSettings()["exhibitionAddress"].text();
  if (types.empty() || address.empty()) return;
  auto& report = Singleton::getInstanceOrCreate<Exhibition>()->report = make<HttpLoader>();
  report->load({.url = address + "/client/receive?monster=" + types});
}
