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
  // Where in the storage a path from outside leads; empty when it leaves it, or would touch the player's saves or the
  // launcher's own files. The record of an expansion file is taken over with `records`.
  static std::string placeOf(const std::string& path, bool records = false);
  // That place, with room for a file, or for a folder when it ends with "/": a version may have made one of the other.
  static File cleared(const std::string& path);
  static std::string getStorageSrcIfExist(const std::string& src);
  static File getStorageFileIfExist(const std::string& src) { return File::resolve(getStorageSrcIfExist(src)); }
  static bool checkSrc(const std::string& src) { return !getIns()->updateFiles[src].none(); }
  static std::string getUpdateSrc(const std::string& src);
  static std::string getPictureSrc(const std::string& src);  // also of one under its hashed path
  static std::string artSrcToBytes(const std::string& src) { return File::resolve(src).read(); }
  Value getConfigSrcHackLib() const;  // resource ids → the files that replace them
  void redirectLoaders();             // from now on the game loads what the record names
  // Where what came stops the game: drops the records, and has the installed files loaded. The next start of the
  // program may offer the update again. False when nothing came, or this was done before.
  bool leaveUpdate();

  // The records in the storage. All of these throw FileError.
  void readRecords();  // and drops those that a newer installation has overtaken
  void beginUpdate(const std::vector<UpdateEntry>& files, double target);
  bool holds(const UpdateEntry& file) const;  // it has come already, and hasn't changed since
  void store(const UpdateEntry& file, const std::string& bytes);
  void use(const UpdateEntry& file);  // records what is stored
  void finishUpdate();
  bool isDamaged(const UpdateEntry& file) const;  // in use, and not what came of it
  // An update that broke off has replaced files which `coming` won't replace again: the storage is of no one version.
  bool leftHalfDone(const std::vector<UpdateEntry>& coming) const;
  void reset(bool notesToo = true);  // back to the installed version; what keeps its notes needn't come again

  ~QelUpdateCenter() override;

 protected:
  void created() override;

 private:
  void loadAnew();
  void saveFiles() const;
  // What came of each `src`: {of: the version that its update makes, size, md5, ver and listed: its newest row's
  // version and size}; without a size it is being replaced. Other launchers' storages have no such notes.
  Value notes_ = Value::object({});
  double target_ = 0;  // the version that the update makes
  bool leavable_ = false;
};
