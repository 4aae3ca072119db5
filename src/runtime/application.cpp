/*
 * Fetches the singletons on start, clears them at the end, and passes questions about the window,
 * the system and web addresses on to Stage, uname and SDL. Application keeps no state of its own
 * here.
 */
#include "runtime/application.h"

#include <SDL.h>
#include <sys/utsname.h>

#include "runtime/log.h"
#include "runtime/loop.h"
#include "runtime/stage.h"

Ref<Application> Application::getIns() { return Singleton::getInstanceOrCreate<Application>(); }

void Application::start(const Options& options) {
  getIns();
  Stage::getIns()->windowSize(options.width, options.height);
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
    logLine("【openUrl】 not a web address:", url);
  else if (SDL_OpenURL(url.c_str()) != 0)
    logLine("【openUrl】", url, SDL_GetError());
}

void Application::openFolder(const std::string& path) {
  if (SDL_OpenURL(("file://" + path).c_str()) != 0) logLine("【openFolder】", path, SDL_GetError());
}
