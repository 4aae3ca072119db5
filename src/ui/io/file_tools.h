#pragma once
// Reads and writes whole files at once, and opens the desktop's file dialogs. Errors throw FileError unless noted:
// check exists() first.
#include "runtime/core/event.h"
#include "runtime/system/file_dialog.h"

class Bitmap;

class FileTools {
 public:
  static File applicationDirectory() { return File::resolve("app:/"); }  // installed with the program, read-only
  static File applicationStorageDirectory() { return File::resolve("storage:/"); }
  static File desktopDirectory() { return File::resolve("desktop:/"); }
  static File documentsDirectory() { return File::resolve("documents:/"); }
  static File userDirectory() { return File::resolve("user:/"); }

  // Creates the folder `directorName` in the given folder, and returns it.
  static File silentSaveDirector(const File& positionOrDirector, const std::string& directorName = "");
  // If `positionOrFile` is an existing folder, the data is written to `filePath` in that folder, else to
  // `positionOrFile` itself.
  static void silentSaveTextFile(const File& positionOrFile, const std::string& data, const std::string& filePath = "");
  static void silentSaveBytes(const File& file, const std::string& data) { file.write(data); }
  static void silentSaveObject(const File& positionOrFile, const Value& data, const std::string& filePath = "");
  static void silentSavePNGFile(const File& positionOrFile, const Bitmap& bitmapdata, const std::string& filePath = "");
  static std::string readFileText(const File& file) { return file.read(); }
  static std::string readFileBytes(const File& file) { return file.read(); }
  static Value readFileObject(const File& file);  // reads JSON; returns null and logs an error if it isn't valid

  static void removeFile(const File& file);  // shows a dialog if it fails
  // Includes the files in subfolders. Leaves out paths that contain one of the texts in `exceptFiles`.
  static std::vector<File> findAllFile(const File& file, const std::vector<std::string>& exceptFiles = {});
  // Copies `file` into autoBackupFiles/ below `root`, under a new name with the date.
  static void bakFile(const File& file, const File& root, const std::string& pre = "");
  static bool containsFile(const File& parent, const File& child) { return !child.relativeTo(parent).empty(); }
  static File fullPath(const File& file) { return File::at(file.systemPath()); }
  static std::string fullFlag(const std::string& flag) { return flag + "_WIXSave"; }

  // File dialogs. They call the handler later, or never if the player cancels. Each dialog opens in the folder that was
  // last used with its flag, unless a position is given.
  using Filters = std::vector<FileDialog::Filter>;
  static const FileDialog::Filter filterImg, filterArt;
  static void viewDirector(const File* position = nullptr, const Callback<const File&>& handler = {},
                           const std::string& flag = "", const std::string& title = "请选择目标文件夹");
  static void viewFile(const File* position = nullptr, const Callback<const File&>& handler = {},
                       const std::string& flag = "", const std::string& title = "请选择目标文件",
                       const Filters& typeFilters = {});
  static void viewMultiFile(const File* position = nullptr, const Callback<const std::vector<File>&>& handler = {},
                            const std::string& flag = "", const std::string& title = "请选择目标文件",
                            const Filters& typeFilters = {});
  // Writes the text before it calls the handler.
  static void viewSaveStringFile(const File* positionOrFile = nullptr, const Callback<const File&>& handler = {},
                                 const std::string& data = "", const std::string& filePath = "",
                                 const std::string& flag = "", const std::string& title = "请选择保存位置");
};
