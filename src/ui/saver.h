#pragma once
// Named values that stay between runs: settings, the remembered login, choices. The Auto operations keep them in the
// game's own site of the local store. Records go in and out in their save form (VuObject).
#include "runtime/value.h"

class Saver {
 public:
  static const std::string& GLOBAL_SITE();  // empty until start-up has called setGlobalSite()
  static inline std::string GLOBAL_PATH = "/";
  static void setGlobalSite(const Value& value = {});  // none: the parameter "setting.autoSaveName"
  static int autoMode() { return autoMode_; }
  static void autoMode(int mode);  // 1: the store; others: a file of the app's storage for each name

  static void saveAuto(const std::string& name, const Value& data);
  static Value getAuto(const std::string& name);
  static void removeAuto(const std::string& name);
  static Value exportDataAuto();  // all of the store's site
  static void importDataAuto(const Value& data);

  // False, and a line in the log, when the disk refuses.
  static bool save(const std::string& site, const std::string& name, const Value& data, const std::string& path = "/");
  static Value get(const std::string& site, const std::string& name, const std::string& path = "/");
  static void remove(const std::string& site, const std::string& path = "/", const std::string& name = "");  // or all

  static bool fileSave(const std::string& name, const Value& data, const std::string& path = "");
  static Value fileGet(const std::string& name, const std::string& path = "");
  static void fileRemove(const std::string& path = "", const std::string& name = "");

 private:
  static inline std::string globalSite_;
  static inline int autoMode_ = 1;
};
