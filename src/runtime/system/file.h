#pragma once
// Files, and the folders that the game uses. Paths from outside must go through resolve(), which keeps them inside
// their root folder. A file is written under another name and then replaces the old one, so nothing is lost if the
// program is killed in between.
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/core/object.h"

class File {
 public:
  // Accepts "storage:/saves/x", "app:/data/x", "documents:/", "desktop:/" and "user:/". A path without a scheme is
  // relative to the app's folder, and may begin with one "/". Throws FileError if the path leaves its root.
  static File resolve(const std::string& path);
  static File at(const std::string& systemPath);  // a path from the program itself, or one that the player chose
  // Sets the folder of a scheme; called at start-up.
  static void root(const std::string& scheme, const std::string& systemFolder);
  // Sets a second folder for a scheme, for files that the first one doesn't have. Empty: none.
  static void setFallback(const std::string& scheme, const std::string& systemFolder);

  bool exists() const;
  bool isFolder() const;
  std::string name() const;
  const std::string& systemPath() const { return path_; }
  File parent() const;
  File child(const std::string& path) const;         // must be below this folder, otherwise throws FileError
  std::vector<File> list() const;                    // sorted by name; empty if this isn't a folder
  std::string relativeTo(const File& folder) const;  // empty if this file isn't inside the folder
  size_t size() const;                               // 0 if the file can't be read
  // Returns false while a web page still downloads the file, and moves the file to the front of the downloads. Always
  // true on other systems.
  bool downloaded() const;

  // These functions throw FileError.
  std::string read(size_t most = SIZE_MAX) const;  // reads up to `most` bytes from the beginning
  void write(const std::string& bytes) const;      // also creates missing folders
  void createFolder() const;
  void remove() const;  // removes the file, or the folder with everything in it
  void copyTo(const File& other) const;
  void moveTo(const File& other) const;  // replaces the other file; creates missing folders
  // For a file that can't be read: renames it, so that it isn't overwritten, and logs both names.
  void setAside() const;
  // Removes files that killed programs have left half written; no program may be writing to this folder. Never throws.
  void removeUnfinished() const;

 private:
  explicit File(std::string path) : path_(std::move(path)) {}
  std::string path_;
};

// Writes piece by piece, directly to the file. If writing is interrupted, the first part remains. Throws FileError.
class FileWriter {
 public:
  // Appends if `append` is true, otherwise replaces the content; creates missing folders.
  explicit FileWriter(const File& file, bool append = false);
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
