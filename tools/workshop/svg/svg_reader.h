#pragma once
// Reads art classes from SVG drawings; content/art/README.md describes what it understands. Faults are logged with file
// and line, and what is sound around them is used.
#include <memory>
#include <string>
#include <vector>

#include "runtime/display/art_class.h"

class SvgReader {
 public:
  // The folder holds packages: folders of drawings named after their classes. What lies in "parts" can be used by id
  // everywhere.
  explicit SvgReader(const std::string& folder = {});
  ~SvgReader();
  SvgReader(const SvgReader&) = delete;

  std::vector<std::string> packages() const;
  // Of a package, of a folder in it, or with "" of all. Some classes have several names; `all` gives every one.
  std::vector<std::string> classes(const std::string& folder, bool all = false) const;
  std::string attribute(const std::string& className, const char* name) const;  // of the drawing's root
  std::string rootAttribute(const char* name) const;                            // of what readText() read last
  std::string file(const std::string& className) const;
  std::vector<std::string> parts(const std::string& sheet) const;  // the ids that a file in "parts" defines
  Ref<const ArtClass> read(const std::string& className);          // none when there is no such drawing
  Ref<const ArtClass> readText(const std::string& svg, const std::string& className);
  int faults() const;  // logged so far
  void forget();       // what it has read and logged
  // Of the drawing in a file: another one when it changes, or any part or class that it uses.
  std::string fingerprint(const std::string& file) const;

 private:
  struct Work;
  std::unique_ptr<Work> work_;
};

// Makes the drawings of a folder an art package, each read when it is first asked for: for working on them.
void loadArtFolder(const std::string& packageId, const std::string& folder);
