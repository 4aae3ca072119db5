#pragma once
// Whole files, read and written at once. A failure throws FileError unless it says otherwise: test exists() first.
#include "runtime/event.h"
#include "runtime/file.h"

class Bitmap;

class FileTools {
 public:
  static File applicationDirectory();  // installed with the program, read-only
  static File applicationStorageDirectory();
  static File desktopDirectory();
  static File documentsDirectory();
  static File userDirectory();

  // A folder, or a file; in a folder that exists, `filePath` names the file.
  static File silentSaveDirector(const File& positionOrDirector, const std::string& directorName = "");
  static void silentSaveTextFile(const File& positionOrFile, const std::string& data, const std::string& filePath = "");
  static void silentSaveBytes(const File& file, const std::string& data);
  static void silentSaveObject(const File& positionOrFile, const Value& data, const std::string& filePath = "");
  static void silentSavePNGFile(const File& positionOrFile, const Bitmap& bitmapdata, const std::string& filePath = "");
  static std::string readFileText(const File& file);
  static std::string readFileBytes(const File& file);
  static Value readFileObject(const File& file);  // JSON; none, and a line in the log, when it isn't

  static void removeFile(const File& file);  // a failure is shown to the player
  static std::vector<File> findAllFile(const File& file, const std::vector<std::string>& exceptFiles = {});
  static void bakFile(const File& file, const File& root, const std::string& pre = "");
  static bool containsFile(const File& parent, const File& child);
  static File fullPath(const File& file) { return file; }
  static std::string fullFlag(const std::string& flag) { return flag + "_WIXSave"; }
};
