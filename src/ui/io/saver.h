#pragma once
// Named values that stay between runs: settings, the remembered login, choices. The Auto operations keep them in the
// game's own site of the local store. Records go in and out in their save form (VuObject).
#include "runtime/core/value.h"

class Saver {
 public:
  static inline std::string GLOBAL_SITE, GLOBAL_PATH = "/";  // no site, and nothing is kept, before setGlobalSite()
  static void setGlobalSite(const Value& value = {});        // none: the parameter "setting.autoSaveName"
  static int autoMode() { return autoMode_; }
  static void autoMode(int mode);  // 1: the store; others: a file of the app's storage for each name

  static bool saveAuto(const std::string& name, const Value& data);
  static Value getAuto(const std::string& name);
  static void removeAuto(const std::string& name);
  static Value exportDataAuto();  // all of the store's site
  static void importDataAuto(const Value& data);

  // Saving tells whether it's on the disk; the log says why not.
  static bool save(const std::string& site, const std::string& name, const Value& data, const std::string& path = "/");
  static Value get(const std::string& site, const std::string& name, const std::string& path = "/");
  static void remove(const std::string& site, const std::string& path = "/", const std::string& name = "");  // or all

  static bool fileSave(const std::string& name, const Value& data, const std::string& path = "");
  static Value fileGet(const std::string& name, const std::string& path = "");
  static void fileRemove(const std::string& path = "", const std::string& name = "");

 private:
  static inline int autoMode_ = 1;
};
