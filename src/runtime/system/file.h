#pragma once
// Files and the folders the game knows. Outside text reaches the disk only through resolve(), which keeps every path
// inside its root. Writing goes beside the file and then takes its place, so a kill in between loses nothing.
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/core/object.h"

class File {
 public:
  // "storage:/saves/x", "app:/data/x", "documents:/", "desktop:/", "user:/"; a plain path is relative to the app's
  // folder, and one leading "/" changes nothing. Throws FileError when the path leaves its root.
  static File resolve(const std::string& path);
  static File at(const std::string& systemPath);  // a path of the program's own, or one the player chose
  static void root(const std::string& scheme, const std::string& systemFolder);  // at start-up
  // Where files are looked for that the folder of the scheme doesn't have. Empty: nowhere.
  static void besides(const std::string& scheme, const std::string& systemFolder);

  bool exists() const;
  bool isFolder() const;
  std::string name() const;
  const std::string& systemPath() const { return path_; }
  File parent() const;
  File child(const std::string& path) const;         // stays below this folder, or throws FileError
  std::vector<File> list() const;                    // sorted by name; empty for what is no folder
  std::string relativeTo(const File& folder) const;  // empty when it doesn't lie inside
  size_t size() const;                               // 0 when it can't be read

  // These throw FileError.
  std::string read(size_t most = SIZE_MAX) const;  // from its beginning
  void write(const std::string& bytes) const;      // makes its folders
  void createFolder() const;
  void remove() const;  // folders with all they hold
  void copyTo(const File& other) const;
  void moveTo(const File& other) const;  // takes its place; makes its folders
  // For what can't be read: moves it beside under another name, so that nothing is written over it. Logs both.
  void setAside() const;
  void removeUnfinished() const;  // in a folder that nobody writes to: what a kill left half written. Never throws.

 private:
  explicit File(std::string path) : path_(std::move(path)) {}
  std::string path_;
};

// Writes piece by piece into the file itself: what breaks off leaves a beginning. Throws FileError.
class FileWriter {
 public:
  explicit FileWriter(const File& file, bool behind = false);  // behind what is there, or anew; makes its folders
  FileWriter(const FileWriter&) = delete;
  ~FileWriter();
  void add(std::string_view bytes);

 private:
  std::string path_;
  int descriptor_;
};

struct FileError : std::runtime_error {
  enum Kind { MISSING, REFUSED, IO } kind;
  FileError(Kind kind, const std::string& text) : std::runtime_error(text), kind(kind) {}
};
