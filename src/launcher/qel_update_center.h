#pragma once
// Records which version of the content is in use, and which files in the storage replace installed files. The launcher
// updates these records (docs/launcher.md), and the game's loaders look up every path here.
#include "runtime/core/value.h"
#include "runtime/system/file.h"

struct UpdateEntry;

class QelUpdateCenter : public Singleton {
 public:
  static Ref<QelUpdateCenter> getIns() { return getInstanceOrCreate<QelUpdateCenter>(); }
  static constexpr const char* updateLocalSrcPrefix = "storage:/";
  static inline std::string updateServer = "http://127.0.0.1:9099/updateserver1/ver/";  // set by each edition

  double version = 0, buildVersion = 0;   // the version in use, and the installed version
  Value updateFiles = Value::object({});  // the rows are {src, ver, type}
  static std::string versionText() { return numberText(getIns()->version); }

  static File stored(const std::string& src) { return File::resolve(updateLocalSrcPrefix + src); }
  // Checks a path from an update list or an archive and returns it relative to the storage. Returns "" if the path
  // leads out of the storage, to the player's saves or to the launcher's own files. With `records`, the record files
  // are allowed: an expansion file contains them.
  static std::string placeOf(const std::string& path, bool records = false);
  // Returns the file or folder for a path from placeOf(), after removing whatever is in the way. If the path ends with
  // "/", it is a folder, else a file: a folder of an earlier version may be a file now, and the other way round.
  static File cleared(const std::string& path);
  static std::string getStorageSrcIfExist(const std::string& src);
  static File getStorageFileIfExist(const std::string& src) { return File::resolve(getStorageSrcIfExist(src)); }
  static bool checkSrc(const std::string& src) { return !getIns()->updateFiles[src].none(); }
  static std::string getUpdateSrc(const std::string& src);
  static std::string getPictureSrc(const std::string& src);  // also finds pictures that are stored under a hashed path
  static std::string artSrcToBytes(const std::string& src) { return File::resolve(src).read(); }
  Value getConfigSrcHackLib() const;  // maps resource ids to the files that replace them
  void redirectLoaders();             // makes the game load the updated files
  // Called if the updated files prevent the game from starting. Discards the records and loads the installed files. The
  // next start may offer the update again. Returns false if there are no updated files, or if it was called before.
  bool leaveUpdate();

  // These read and write the records in the storage. All of them throw FileError.
  void readRecords();      // ignores records that are older than the installed version
  void discardOutdated();  // removes records that are older than the installed version
  void beginUpdate(const std::vector<UpdateEntry>& files, double target);
  bool holds(const UpdateEntry& file) const;  // true if the file is already downloaded and unchanged
  void store(const UpdateEntry& file, const std::string& bytes);
  void use(const UpdateEntry& file);  // records that the stored file replaces the installed one
  void finishUpdate();
  // Returns true if the file is in use, but missing or changed since its download.
  bool isDamaged(const UpdateEntry& file) const;
  // Returns true if an interrupted update has replaced files that `coming` doesn't contain. The storage then mixes two
  // versions.
  bool leftHalfDone(const std::vector<UpdateEntry>& coming) const;
  // Returns to the installed version. With notesToo = false, the notes about downloaded files are kept, so that these
  // files needn't be downloaded again.
  void reset(bool notesToo = true);

  ~QelUpdateCenter() override;

 protected:
  void created() override;

 private:
  void loadAnew();
  void saveFiles() const;
  // Notes about each downloaded `src`: `of` (the version after its update), `size`, `md5`, and `ver` and `listed`
  // (version and size in the newest row of the update list). A note without a size means that the file is being
  // replaced. Storages of other launchers have no notes.
  Value notes_ = Value::object({});
  double target_ = 0;      // the version after the current update
  bool leavable_ = false;  // true if leaveUpdate() can still return to the installed files
};
