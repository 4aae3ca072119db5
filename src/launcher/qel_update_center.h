#pragma once
// Which version of the content is in use, and which files of the storage take the place of installed ones. The launcher
// fills it (docs/launcher.md); the game's loaders ask it for every path.
#include "runtime/core/value.h"
#include "runtime/system/file.h"

struct UpdateEntry;

class QelUpdateCenter : public Singleton {
 public:
  static Ref<QelUpdateCenter> getIns() { return getInstanceOrCreate<QelUpdateCenter>(); }
  static constexpr const char* updateLocalSrcPrefix = "storage:/";
  static inline std::string updateServer = "http://127.0.0.1:9099/updateserver1/ver/";  // each edition sets its own

  double version = 0, buildVersion = 0;   // in use, and installed
  Value updateFiles = Value::object({});  // key → {src, ver, type}
  static std::string versionText() { return numberText(getIns()->version); }

  static File stored(const std::string& src) { return File::resolve(updateLocalSrcPrefix + src); }
  static std::string getStorageSrcIfExist(const std::string& src);
  static File getStorageFileIfExist(const std::string& src) { return File::resolve(getStorageSrcIfExist(src)); }
  static bool checkSrc(const std::string& src) { return !getIns()->updateFiles[src].none(); }
  static std::string getUpdateSrc(const std::string& src);
  static std::string getPictureSrc(const std::string& src);  // also of one under its hashed path
  static std::string artSrcToBytes(const std::string& src) { return File::resolve(src).read(); }
  Value getConfigSrcHackLib() const;  // resource ids → the files that replace them
  void redirectLoaders();             // from now on the game loads what the record names

  // The records in the storage. All of these throw FileError.
  void readRecords();  // and drops those that a newer installation has overtaken
  void beginUpdate(const std::vector<UpdateEntry>& files, double target);
  void store(const UpdateEntry& file, const std::string& bytes);
  void finishUpdate(double target);
  bool isDamaged(const UpdateEntry& file) const;  // it has come, but isn't as large as it was
  // An update that broke off has replaced files which `coming` won't replace again: the storage is of no one version.
  bool leftHalfDone(const std::vector<UpdateEntry>& coming) const;
  void reset();  // back to the installed version
  static bool isRecord(const std::string& src);

  ~QelUpdateCenter() override;

 protected:
  void created() override;

 private:
  void saveFiles() const;
  bool redirects_ = false;
};
