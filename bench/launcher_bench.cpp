// What the launcher costs a game that is up to date: from its start to the hand-over, in frames of real length. The
// local server starts with it, as it does for players. One that runs already may answer within the very frame that
// asks, so that the same start would take 1 ms or 17, by luck.
#include <thread>

#include "bench/bench.h"
#include "launcher/home_edition.h"
#include "launcher/main_program.h"
#include "launcher/qel_loader_starter.h"
#include "launcher/qel_update_center.h"
#include "runtime/display/art.h"
#include "runtime/display/stage.h"
#include "runtime/time/loop.h"
#include "ui/resources/start_resources.h"

namespace {
struct NoGame : MainProgram {
  void start() override {}
};
const bool known = Makers<MainProgram, std::string>::add<NoGame>("none");
}  // namespace

BENCH(launcher) {
  startResources();
  auto edition = HomeEdition::install(HomeEdition::PHONE);
  QelUpdateCenter::stored(MainProgram::PLAIN).write(R"({"entry": "none"})");
  return [edition] {
    Stage::getIns()->removeChildren();
    Singleton::removeIns<QELLoaderStarter>();
    Art::unload("qelLoader");
    edition->server.restart();
    HomeEdition::launch();
    for (auto next = std::chrono::steady_clock::now();; std::this_thread::sleep_until(next)) {
      next += std::chrono::microseconds(1'000'000 / Loop::FRAME_RATE);
      Loop::step();
      if (!QELLoaderStarter::getIns()->running()) break;
      Stage::getIns()->picture();
    }
  };
}
