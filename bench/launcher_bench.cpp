// The time from the launcher's start until the game takes over, if there is no update. Frames have their real length.
// The local server is restarted each time, as for players. A server that is already running may reply within the frame
// of the request, so that the result would vary between 1 and 17 ms.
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
