/*
 * Handles fatal signals by printing the signal, what was being done and a stack trace resolved by
 * addr2line, and then lets the signal take its default course. The function that tells what was
 * being done is stored before the handlers are installed, because they call it.
 */
#include "touring/crash_report.h"

#include <execinfo.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <cstring>
#include <iostream>
#include <sstream>

static std::function<std::string()> duringCrash;

// The daily build lies where it was linked, so addr2line knows its addresses as they are.
static void tellCrash(int signal) {
  // Without this, the raise at the end would lead back into this handler instead of ending the
  // process.
  std::signal(signal, SIG_DFL);
  void* frames[40];
  int count = backtrace(frames, std::size(frames));
  std::cerr << strsignal(signal) << " in " << duringCrash() << std::endl;
  std::ostringstream command;
  command << "addr2line -Cfpsi -e /proc/" << getpid() << "/exe";
  // The first two frames belong to the signal handling itself. A return address points behind its
  // call, so one less keeps it on the calling line.
  for (int i = 2; i < count; ++i) command << " " << std::hex << reinterpret_cast<uintptr_t>(frames[i]) - 1;
  command << " | grep -v '^??\\|callback.h\\|testing::' | head -n 20 >&2; echo >&2";
  if (std::system(command.str().c_str()) != 0) std::cerr << "(addr2line isn't there to tell the way)\n";
  raise(signal);
}

void reportCrashes(std::function<std::string()> during) {
  duringCrash = std::move(during);
  for (int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGBUS, SIGILL}) {
    struct sigaction now;
    sigaction(signal, nullptr, &now);
    if (now.sa_handler == SIG_DFL) std::signal(signal, tellCrash);  // else a sanitizer has taken it
  }
}
