#pragma once
// Named values that persist between runs: settings, the remembered login, choices. The Auto functions keep them in the
// game's own site of the local store. Records are converted to and from their save form (VuObject).
#include "runtime/core/value.h"

class Saver {
 public:
  static inline std::string GLOBAL_SITE, GLOBAL_PATH = "/";  // nothing is saved until setGlobalSite() has set the site
  // Null: uses the value of "setting.autoSaveName" in ParaCenter.
  static void setGlobalSite(const Value& value = {});
  static int autoMode() { return autoMode_; }
  static void autoMode(int mode);  // 1: the local store; others: one file per name in the app's storage

  static bool saveAuto(const std::string& name, const Value& data);
  static Value getAuto(const std::string& name);
  static void removeAuto(const std::string& name);
  static Value exportDataAuto();  // all values in the game's site of the store
  static void importDataAuto(const Value& data);

  // Saving returns false if the data isn't on the disk. The log then has the reason.
  static bool save(const std::string& site, const std::string& name, const Value& data, const std::string& path = "/");
  static Value get(const std::string& site, const std::string& name, const std::string& path = "/");
  // An empty name removes all values of the site.
  static void remove(const std::string& site, const std::string& path = "/", const std::string& name = "");

  static bool fileSave(const std::string& name, const Value& data, const std::string& path = "");
  static Value fileGet(const std::string& name, const std::string& path = "");
  static void fileRemove(const std::string& path = "", const std::string& name = "");

 private:
  static inline int autoMode_ = 1;
};
