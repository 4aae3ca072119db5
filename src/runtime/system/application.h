#pragma once
// The program as the system sees it: it comes to the foreground, goes to the background, receives hardware keys, and
// ends. Also describes the device. It works the same with and without a window.
#include "runtime/core/event.h"
#include "runtime/core/geometry.h"

class Application : public Dispatcher {
 public:
  // The instance sends "activate" and "deactivate". It also sends each hardware key, before the stage receives it.
  static Ref<Application> getIns();

  struct Options {
    bool window = true;
    int width = 640, height = 1136;  // size of the window, or of the picture if there is no window
    std::string content = {};        // folder with the packed content, read-only; empty: beside the program
    std::string storage = {};        // folder for what the game saves; empty: the user's data folder
  };
  // Starts stage, input, sound and files. Only one application runs at a time; end() ends it. If the storage can't be
  // used, throws a StorageError, and the window stays open for a message.
  static void start(const Options& options);
  static void end();

  std::string title;  // of the window; from the settings, until the launcher translates it

  void exit();  // ends the main loop

  // "Desktop Linux …" on desktops; on phones it begins with "Linux" or "iOS".
  std::string osDescription() const;
  Point screenSize() const;  // device pixels
  bool multiTouch = false;   // false: further touches are ignored during a touch
  // Opens only http and https addresses, and never through a shell.
  void openUrl(const std::string& url);
  void openFolder(const std::string& path);
};
