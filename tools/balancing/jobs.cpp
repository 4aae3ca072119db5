/*
 * Distributes a list of jobs over forked processes and prints their findings in list order.
 * runJobs maps a Board that all processes share, then each child loads the game in `work`, draws
 * job numbers from the common counter and writes each text into the slot of its job. The
 * children's exit codes tell the parent whether all was sound.
 */
#include "balancing/jobs.h"

#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <cstdarg>
#include <cstdio>
#include <set>

#include "autoplay/tour.h"
#include "game/tables/table.h"
#include "runtime/core/log.h"
#include "runtime/pixels/spares.h"
#include "runtime/time/loop.h"
#include "server/house_rules.h"
#include "ui/resources/loader_center.h"
#include "ui/resources/rm.h"
#include "ui/resources/start_resources.h"
#include "ui/start_up.h"

namespace {
// No constructor runs. The anonymous mapping starts zeroed, so the counter is 0 and all texts are
// empty.
struct Board {  // in memory that all the processes share
  static constexpr size_t MOST_JOBS = 1024, LONGEST_TEXT = 32768;
  std::atomic<size_t> next;
  char texts[MOST_JOBS][LONGEST_TEXT];
};

struct Loading : Object {
  void done() { over = true; }
  bool over = false;
};

bool loadTables() {
  constexpr size_t ALL_PICTURES = 1 << 30;  // keeps all pictures in memory, or each battle would read them again
  Spares::setBudget(ALL_PICTURES);
  if (!startResources()) return false;
  startUserInterface();
  auto loading = make<Loading>();
  LoaderCenter::getIns()->loadTeam("secondload", on<&Loading::done>(loading.get()));
  // Waits at most 600 steps for the loader's callback, so that a stuck load can't hang the
  // process.
  for (int frame = 0; frame < 600 && !loading->over; ++frame) Loop::step();
  houseRules = RM::TXT->getJson("house_rules");
  return Table::startUp();
}

bool work(Board& board, const std::function<Jobs()>& list) {
  // Only exceptions in handlers count as errors. They are added to the findings. The rest of the log is ignored.
  std::set<std::string> failures;
  if (!std::freopen("/dev/null", "w", stderr)) return false;
  logListener = [&](const std::string& line, bool) {
    if (line.starts_with("【handler】")) failures.insert(line);
  };
  Tour::start();
  // Returning before the counter is touched leaves it at 0, by which runJobs recognises that
  // loading failed.
  if (!loadTables()) return false;
  bool sound = true;
  auto jobs = list();
  if (jobs.size() > Board::MOST_JOBS) throw std::length_error("too many jobs");
  // The atomic increment gives each job to one process. Every process also draws one number past
  // the end, so the counter finishes above the number of jobs.
  for (size_t at; (at = board.next++) < jobs.size();) {
    // Stays on the board if the job crashes the process, otherwise the finding replaces it.
    std::snprintf(board.texts[at], Board::LONGEST_TEXT, "job %zu: FAULT: its process died\n", at);
    auto finding = jobs[at]();
    // Emptying the set charges each error to one job only.
    for (auto& line : std::exchange(failures, {})) finding.fault(line);
    std::snprintf(board.texts[at], Board::LONGEST_TEXT, "%s", finding.text.c_str());
    sound &= finding.sound;
  }
  Tour::end();
  return sound;
}
}  // namespace

void Finding::print(const char* format, ...) {
  char line[1024];
  va_list arguments;
  va_start(arguments, format);
  std::vsnprintf(line, sizeof line, format, arguments);
  va_end(arguments);
  text += line + std::string("\n");
}

void Finding::fault(const std::string& what) {
  text += "  FAULT: " + what + "\n";
  sound = false;
}

bool runJobs(int processes, const std::function<Jobs()>& list) {
  auto board =
      static_cast<Board*>(mmap(nullptr, sizeof(Board), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
  if (board == MAP_FAILED) return false;
  for (int i = 0; i < processes; ++i)
    if (fork() == 0) _exit(work(*board, list) ? 0 : 1);
  bool sound = true;
  // wait fails once no child is left. The status is nonzero after a crash as well as after exit
  // code 1.
  for (int status; wait(&status) > 0;) sound &= status == 0;
  // The limit is needed because the counter overshoots. Slots beyond the last job are empty and
  // print nothing.
  for (size_t at = 0; at < std::min(board->next.load(), Board::MOST_JOBS); ++at) std::fputs(board->texts[at], stdout);
  if (*board->texts[0]) return sound;
  std::puts(board->next == 0 ? "FAULT: the content doesn't load; run tools/pack" : "FAULT: there is no such ID");
  return false;
}
