#include "runtime/system/file_dialog.h"

#include <fcntl.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstring>

#include "runtime/core/log.h"
#include "runtime/time/loop.h"

extern char** environ;

// A helper program of the desktop shows the dialog and prints the chosen files.
struct OpenDialog : Singleton {
  static constexpr const char* PROGRAM = "zenity";
  pid_t process = 0;
  int output = -1;
  std::string printed;
  Callback<const std::vector<File>&> chosen;

  void created() override {
    Singleton::created();
    Loop::at(Loop::LOADS).add(on<&OpenDialog::step>(this));
  }
  ~OpenDialog() override { end(); }

  void end() {
    if (output >= 0) close(std::exchange(output, -1));
    if (!process) return;
    kill(process, SIGTERM);
    waitpid(std::exchange(process, 0), nullptr, 0);
  }

  void start(std::vector<std::string> words, const Callback<const std::vector<File>&>& then) {
    end();
    printed.clear();
    chosen = then;
    words.insert(words.begin(), PROGRAM);
    std::vector<char*> arguments;
    for (auto& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    int ends[2];
    if (pipe2(ends, O_CLOEXEC | O_NONBLOCK) < 0) return logLine("【FileDialog】", strerror(errno));
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, ends[1], STDOUT_FILENO);
    int error = posix_spawnp(&process, PROGRAM, &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    close(ends[1]);
    output = ends[0];
    if (!error) return;
    process = 0;
    end();
    logLine("【FileDialog】 install", PROGRAM, "to choose files:", strerror(error));
  }

  void step() {
    char bytes[4096];
    ssize_t count = -1;
    while (output >= 0 && (count = read(output, bytes, sizeof bytes)) > 0) printed.append(bytes, size_t(count));
    if (output < 0 || count != 0) return;  // returns while the dialog is still open
    end();
    std::vector<File> files;
    for (size_t at = 0, line; (line = printed.find('\n', at)) != std::string::npos; at = line + 1)
      if (line > at) files.push_back(File::at(printed.substr(at, line - at)));
    auto then = std::exchange(chosen, {});
    if (!files.empty()) then(files);
  }
};

void FileDialog::open(const Callback<const std::vector<File>&>& chosen) const {
  std::vector<std::string> words{"--file-selection", "--title=" + title, "--separator=\n"};
  words.push_back("--filename=" + start.systemPath() + (start.isFolder() ? "/" : ""));
  if (kind == FOLDER) words.push_back("--directory");
  if (kind == FILES) words.push_back("--multiple");
  if (kind == SAVE) words.insert(words.end(), {"--save", "--confirm-overwrite"});
  for (auto& filter : filters) {
    auto patterns = filter.extension;
    std::replace(patterns.begin(), patterns.end(), ';', ' ');
    words.push_back("--file-filter=" + filter.description + " | " + patterns);
  }
  Singleton::getInstanceOrCreate<OpenDialog>()->start(std::move(words), chosen);
}
