/*
 * Runs the server program as a child process that shares a listening socket and a block of memory
 * with the game. The constructor creates both once and they outlive the child, so restart() can
 * replace the process while the address and waiting connections remain. Two hooks in the loop look
 * after it: updateClock() writes the time zone and the stepped time into the shared block, and
 * serve() replaces a child that has ended. Simulated failures and held replies are controlled
 * through the same block.
 */
#include "game/net/local_server.h"

#include <fcntl.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <spawn.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <filesystem>

#include "framework/drivers/clock_driver.h"
#include "runtime/system/file.h"
#include "runtime/time/loop.h"
#include "ui/texts/calendar.h"

namespace {
constexpr auto PROGRAM = "keeper_server";

// Start of the stepped clock: on Saturday evenings, all weekly places, the arena and the boss are open.
int64_t saturdayEvening() {
  int64_t local = fromLocalDate({2026, 6, 13, 19, 0, 0, 6});
  int zone = Calendar::GLOBAL_TIMEOFFSET;
  // Moves 19:00 on the device to 19:00 in the game's zone; -1 keeps the device's zone. With
  // offsets of 0 for the device and -480 for the game, the result is 8 hours earlier.
  return zone == -1 ? local : local + (zone - zoneOffsetMinutes(local)) * 60'000LL;
}

// Moves a file descriptor above the numbers that the server process uses. Otherwise passing one file to the server
// could close another.
int moveAboveServerFiles(int file) {
  // The new number closes on exec, so the child gets only the copies that start() makes for it.
  int moved = fcntl(file, F_DUPFD_CLOEXEC, ServerControl::LISTENER + 1);
  close(file);
  return moved;
}

// Opens the port before the server starts, so that requests can queue until the server is ready. The system chooses a
// free port.
int listenOn(int& port) {
  int listener = moveAboveServerFiles(socket(AF_INET, SOCK_STREAM, 0)), yes = 1;
  setsockopt(listener, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof yes);
  // The loopback address keeps the port unreachable from other machines. Port 0 asks for a free
  // one, which getsockname() then reports.
  sockaddr_in place{AF_INET, 0, {htonl(INADDR_LOOPBACK)}, {}};
  auto any = reinterpret_cast<sockaddr*>(&place);
  socklen_t size = sizeof place;
  if (bind(listener, any, size) != 0 || listen(listener, SOMAXCONN) != 0 || getsockname(listener, any, &size) != 0) {
    close(listener);
    throw std::runtime_error("There is no port for the local server");
  }
  port = ntohs(place.sin_port);
  return listener;
}
}  // namespace

// The loop's handlers are bound to this object, because LocalServer itself isn't an Object.
struct LocalServer::Watch : Object {
  explicit Watch(LocalServer& server) : server(server) {}
  void updateClock() {  // called at the beginning of every frame
    server.control_->zone = Calendar::GLOBAL_TIMEOFFSET;
    if (server.options_.steppedClock) server.control_->nowMs = nowMs();
  }
  void serve() {  // restarts the server if it has ended and a request is waiting
    pollfd waiting{server.listener_, POLLIN, 0};
    auto now = std::chrono::steady_clock::now();
    // The listener is readable while a connection waits to be accepted. That can also happen
    // briefly with a running server, hence the check of ended(). The timeout of 0 keeps the frame
    // from blocking.
    if (now < nextStart_ || poll(&waiting, 1, 0) <= 0 || !server.ended()) return;
    nextStart_ = now + std::chrono::seconds(1);  // limits restarts of a server that ends immediately
    server.restart();
  }
  LocalServer& server;

 private:
  std::chrono::steady_clock::time_point nextStart_;
};

LocalServer::LocalServer(const Options& options)
    : options_(options), data_(File::resolve("storage:/server").systemPath()) {
  memory_ = moveAboveServerFiles(memfd_create(PROGRAM, 0));
  // A new memory file has size 0, and touching mapped pages beyond its end would crash, so it is
  // enlarged first.
  void* shared = ftruncate(memory_, sizeof(ServerControl)) == 0
                     ? mmap(nullptr, sizeof(ServerControl), PROT_READ | PROT_WRITE, MAP_SHARED, memory_, 0)
                     : MAP_FAILED;
  if (shared == MAP_FAILED) throw std::runtime_error("There is no memory to share with the local server");
  control_ = new (shared) ServerControl;
  if (options_.steppedClock) setNowMs(saturdayEvening());
  watch_ = make<Watch>(*this);
  // Fills in zone and time before start(), so that the server doesn't have to wait for the first
  // frame to get them.
  watch_->updateClock();
  listener_ = listenOn(port_);
  start();
  Loop::at(Loop::INPUT).add(on<&Watch::updateClock>(watch_.get()));
  Loop::at(Loop::REPLIES).add(on<&Watch::serve>(watch_.get()));
}

LocalServer::~LocalServer() {
  watch_ = nullptr;
  kill();
  close(listener_);
  // Must come after kill(), which still writes to control_ through release().
  munmap(control_, sizeof(ServerControl));
  close(memory_);
}

std::string LocalServer::address() const { return "http://127.0.0.1:" + std::to_string(port_) + "/"; }

void LocalServer::start() {
  auto program = (std::filesystem::read_symlink("/proc/self/exe").parent_path() / PROGRAM).string();
  std::vector<std::string> words{
      program,  "--controlled", "--port",    std::to_string(port_),
      "--data", data_,          "--content", File::resolve("app:/settings.json").parent().systemPath()};
  if (options_.development) words.push_back("--development");
  if (options_.steppedClock) words.push_back("--seeded");
  std::vector<char*> arguments;
  // These pointers refer to the strings in words, so words mustn't change after this loop.
  for (auto& word : words) arguments.push_back(word.data());
  arguments.push_back(nullptr);

  int lifeline[2];
  // Only the game keeps the writing end. When the game ends in any way, the system closes it, and
  // the child can notice that at its reading end. Without O_CLOEXEC, the child would inherit the
  // writing end and keep the pipe open itself.
  if (pipe2(lifeline, O_CLOEXEC) != 0) throw std::runtime_error("There is no pipe to the local server");
  posix_spawn_file_actions_t files;
  posix_spawn_file_actions_init(&files);
  // Copies made by dup2 stay open in the new program, unlike their originals.
  posix_spawn_file_actions_adddup2(&files, lifeline[0], ServerControl::PARENT);
  posix_spawn_file_actions_adddup2(&files, listener_, ServerControl::LISTENER);
  posix_spawn_file_actions_adddup2(&files, memory_, ServerControl::MEMORY);
  if (posix_spawn(&process_, program.c_str(), &files, nullptr, arguments.data(), environ) != 0) process_ = 0;
  posix_spawn_file_actions_destroy(&files);
  close(lifeline[0]);
  lifeline_ = lifeline[1];
  if (!process_)
    throw std::runtime_error("The game's server is missing: " + program + ". Please install the game again.");
}

void LocalServer::kill() {
  if (int process = std::exchange(process_, 0)) {
    ::kill(process, SIGKILL);
    // Collects the ended process, which would otherwise remain as a zombie.
    waitpid(process, nullptr, 0);
  }
  if (lifeline_ >= 0) close(std::exchange(lifeline_, -1));
  release();
}

bool LocalServer::ended() const {  // only checks whether the process has ended; kill() releases it
  siginfo_t end{};
  // waitid() also succeeds while the child is running, but then si_pid stays 0. WNOWAIT leaves the
  // process for waitpid() in kill().
  return !process_ || (waitid(P_PID, id_t(process_), &end, WEXITED | WNOHANG | WNOWAIT) == 0 && end.si_pid);
}

void LocalServer::restart() {
  kill();
  start();
}

void LocalServer::moveDate(int64_t seconds) {
  if (!options_.steppedClock) throw std::logic_error("Only a stepped clock can be moved");
  setNowMs(nowMs() + seconds * 1000);
  // Passes the new time on at once, not only at the next frame.
  watch_->updateClock();
}

void LocalServer::advance(int64_t seconds) {
  moveDate(seconds);
  ClockDriver::getIns()->timestamp(ClockDriver::timestamp() + seconds);
}

void LocalServer::failNext(const std::string& path, ServerControl::SimulatedFailure failure) {
  // The failure is cleared first and set last, so that none is pending while the path is half
  // written.
  control_->failure = NONE;
  // copy() adds no final 0 but returns the length, which is where the 0 goes. Longer paths are cut
  // to fit.
  control_->path[path.copy(control_->path, sizeof control_->path - 1)] = 0;
  control_->failure = failure;
}

void LocalServer::release() { control_->holding = false; }
