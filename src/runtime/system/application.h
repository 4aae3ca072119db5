#pragma once
// The program as the system sees it: comes to the front, goes to the back, gets hardware keys, ends. And the device
// it runs on. With a window or without: everything above works the same.
#include "runtime/core/event.h"
#include "runtime/core/geometry.h"

class Application : public Dispatcher {
 public:
  static Ref<Application> getIns();  // sends "activate", "deactivate", and hardware keys before the stage does

  struct Options {
    bool window = true;
    int width = 640, height = 1136;  // of the window or of the picture without one
    std::string title = "Keeper";
    std::string content = {};  // folder of the packed content, read-only; empty: beside the program
    std::string storage = {};  // folder for what the game saves; empty: the user's data folder
  };
  // Brings up stage, input, sound and files. One at a time; ends with end().
  static void start(const Options& options);
  static void end();

  void exit();  // leaves the loop

  // "Desktop Linux …" here; phones begin with "Linux" or "iOS".
  std::string osDescription() const;
  Point screenSize() const;  // device pixels
  bool multiTouch = false;   // false: one finger at a time
  // http and https only, never through a shell.
  void openUrl(const std::string& url);
  void openFolder(const std::string& path);
};
