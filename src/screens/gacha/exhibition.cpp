#include "screens/gacha/exhibition.h"

#include "game/model/egg_vo.h"
#include "runtime/core/lists.h"
#include "runtime/system/http.h"
#include "ui/io/saver.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/paster.h"

namespace {
constexpr int RARE = 4;  // the number of stars from which an egg is shown

struct Exhibition : Singleton {
  Ref<HttpLoader> report;  // keeps the request alive; its reply is ignored
};
}  // namespace

void reportToExhibition(const std::vector<Ref<EggVo>>& eggs) {
  if (!Saver::getAuto("fesMode").flag()) return;
  auto rare = only(eggs, [](auto& egg) { return egg->star() >= RARE; });
  auto address = installedSettings()["exhibitionAddress"].text();
  if (rare.empty() || address.empty()) return;
  auto& report = Singleton::getInstanceOrCreate<Exhibition>()->report = make<HttpLoader>();
  report->load({.url = address + "/client/receive?monster=" + Paster::join(listOf(rare, &EggVo::type))});
}
