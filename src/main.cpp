// The game's program. `phone` shows the edition for phones in a window, `desktop` the one for desktops. `phone cht`
// uses traditional Chinese.
#include <unistd.h>

#include <cstdio>

#include "launcher/home_edition.h"
#include "launcher/start_error.h"
#include "runtime/system/application.h"
#include "runtime/system/crash_report.h"
#include "runtime/system/file.h"
#include "runtime/time/loop.h"
#include "ui/resources/start_resources.h"

int main(int argc, char** argv) {
  std::string device = argc > 1 ? argv[1] : "phone", language = argc > 2 ? argv[2] : "";
  // The arguments are checked before the application is started, so this early return with status
  // 2 has nothing to end.
  if ((device != "phone" && device != "desktop") || (language != "" && language != "chs" && language != "cht"))
    return std::fputs("keeper [phone|desktop] [chs|cht]\n", stderr), 2;
  reportCrashes([&] { return "keeper " + device; });
  // Without a terminal, messages on stderr would go unseen, so crash reports go to a file and
  // errors are shown on the screen.
  bool terminal = isatty(STDERR_FILENO);
  // The status stays 1 unless the loop returns normally. A std::exception from any step below is
  // caught, so Application::end() still runs.
  int status = 1;
  try {
    Application::start({});
    if (!terminal) saveCrashReports(File::resolve("storage:/crash.txt").systemPath());
    // Throwing here sends damaged files down the same path as any other start error.
    if (!startResources()) throw std::runtime_error("The program's own files are damaged. Please install it again.");
    HomeEdition::install(device == "phone" ? HomeEdition::PHONE : HomeEdition::DESKTOP);
    HomeEdition::launch(language);
    Loop::run();
    status = 0;
  } catch (const std::exception& failure) {
    fprintf(stderr, "%s\n", failure.what());
    if (!terminal) StartError::show(failure, language);
  }
  Application::end();
  return status;
}
