#include "runtime/system/application.h"

#include <SDL.h>
#include <pwd.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <cstdlib>

#include "runtime/core/log.h"
#include "runtime/core/value.h"
#include "runtime/display/stage.h"
#include "runtime/sound/sound.h"
#include "runtime/system/file.h"
#include "runtime/system/http.h"
#include "runtime/system/storage_lock.h"
#include "runtime/system/window.h"
#include "runtime/time/loop.h"

Ref<Application> Application::getIns() { return Singleton::getInstanceOrCreate<Application>(); }

static std::string takeText(char* fromSdl) {
  std::string text = fromSdl ? fromSdl : "";
  SDL_free(fromSdl);
  return text;
}

// Packed content is in a folder beside the program, or one folder up, where all builds share it.
static std::string contentFolder() {
  auto program = File::at(takeText(SDL_GetBasePath()));
  auto beside = program.child("content");
  return (beside.exists() ? beside : program.parent().child("content")).systemPath();
}

// SDL_GetPrefPath() returns the same folder, but nothing if it can't create the folder. The error message names it.
static std::string dataFolder(const std::string& home) {
  auto data = getenv("XDG_DATA_HOME");
  return (data ? data : home + "/.local/share") + "/keeper/";
}

static std::string titleInSettings() {  // empty if the settings are missing, which startResources() reports
  auto settings = File::resolve("app:/settings.json");
  return settings.exists() ? Value::parse(settings.read(), settings.name())["title"].text() : "";
}

void Application::start(const Options& options) {
  for (auto folder : {"HOME", "XDG_DATA_HOME"})  // removes variables whose path isn't absolute
    if (auto path = getenv(folder); path && *path != '/') unsetenv(folder);
  if (auto user = getenv("HOME") ? nullptr : getpwuid(getuid())) setenv("HOME", user->pw_dir, 1);
  std::string home = getenv("HOME") ? getenv("HOME") : ".";
  File::root("app", options.content.empty() ? contentFolder() : options.content);
  auto storage = options.storage.empty() ? dataFolder(home) : options.storage;
  File::root("user", home);
  File::root("documents", home + "/Documents");
  File::root("desktop", home + "/Desktop");
  getIns()->title = titleInSettings();
  Stage::getIns()->windowSize(options.width, options.height);
  if (options.window) make<Window>(options.width, options.height);
  StorageLock::take(storage);
  File::root("storage", storage);
  if (options.window) AudioDevice::open();
}

void Application::end() { Singleton::clear(); }

void Application::exit() { Loop::quit(); }

std::string Application::osDescription() const {
  utsname system{};
  uname(&system);
  return std::string("Desktop ") + system.sysname + " " + system.release;
}

Point Application::screenSize() const {
  auto stage = Stage::getIns();
  return {double(stage->windowWidth()), double(stage->windowHeight())};
}

void Application::openUrl(const std::string& url) {
  if (!url.starts_with("http://") && !url.starts_with("https://"))
    logLine("【openUrl】 not a web address:", publicAddress(url));
  else if (SDL_OpenURL(url.c_str()) != 0)
    logLine("【openUrl】", publicAddress(url), SDL_GetError());
}

void Application::openFolder(const std::string& path) {
  auto full = File::at(path).systemPath();  // an absolute path can't be mistaken for an address or an option
  if (SDL_OpenURL(full.c_str()) != 0) logLine("【openFolder】", full, SDL_GetError());
}
