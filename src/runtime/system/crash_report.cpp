#include "runtime/system/crash_report.h"

#include <execinfo.h>
#include <fcntl.h>
#include <link.h>
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <iostream>

extern const ElfW(Ehdr) __ehdr_start;  // defined by the linker: the start of the program in memory

static std::function<std::string()> duringCrash;
static char savedTo[4096] = "/dev/null";

// Returns the difference between the addresses in memory and those in the program's file, which addr2line needs. It is
// 0 for builds that are always loaded at the same address.
static uintptr_t shift() { return __ehdr_start.e_type == ET_DYN ? reinterpret_cast<uintptr_t>(&__ehdr_start) : 0; }

// Allocates no memory after it has printed the first line, because the heap may be damaged.
static void printReport(int signal) {
  constexpr int PATIENCE = 10;  // seconds; then the program ends, even if the report isn't complete
  std::signal(SIGALRM, SIG_DFL);
  alarm(PATIENCE);
  std::signal(signal, SIG_DFL);
  void* frames[40];
  int count = backtrace(frames, std::size(frames));
  int copy = open(savedTo, O_WRONLY | O_CREAT | O_TRUNC, S_IRUSR | S_IWUSR);
  auto doing = duringCrash();
  for (int to : {STDERR_FILENO, copy}) dprintf(to, "%s in %s\n", strsignal(signal), doing.c_str());
  char command[4096] = "set --";
  size_t end = strlen(command);
  for (int i = 2; i < count; ++i) {  // first the failed instruction, then the return addresses of the calls
    uintptr_t behind = i > 2;
    end += size_t(sprintf(command + end, " %zx", reinterpret_cast<uintptr_t>(frames[i]) - behind - shift()));
  }
  snprintf(command + end, sizeof command - end,
           "; { if command -v addr2line >/dev/null; then addr2line -Cfpsi -e /proc/%d/exe $* | "
           "grep -v '^??\\|callback.h\\|testing::' | head -n 20; else echo addr2line -Cfpsi -e %s $*; fi; echo; } | "
           "tee -a /dev/fd/%d >&2 || :",
           getpid(), program_invocation_short_name, copy);
  if (std::system(command) != 0) std::cerr << "(without a shell, the call stack can't be printed)\n";
  raise(signal);
}

void saveCrashReports(const std::string& file) { snprintf(savedTo, sizeof savedTo, "%s", file.c_str()); }

void reportCrashes(std::function<std::string()> during) {
  duringCrash = std::move(during);
  static char room[1 << 16];  // stack for the report, because the program's own may have overflowed
  stack_t stack{};
  stack.ss_sp = room;
  stack.ss_size = sizeof room;
  for (int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGBUS, SIGILL}) {
    struct sigaction now;
    sigaction(signal, nullptr, &now);
    if (now.sa_handler != SIG_DFL) continue;  // skips signals that a sanitizer handles
    sigaltstack(&stack, nullptr);
    now.sa_handler = printReport;
    now.sa_flags = SA_ONSTACK;
    sigaction(signal, &now, nullptr);
  }
}
