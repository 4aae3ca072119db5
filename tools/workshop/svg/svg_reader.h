#pragma once
// Reads art classes from SVG drawings. content/art/README.md describes what is supported. Errors are logged with file
// and line, and the rest of the drawing is used.
#include <memory>
#include <string>
#include <vector>

#include "runtime/display/art_class.h"

class SvgReader {
 public:
  // The folder contains a folder for each package, with drawings that are named after their classes. Elements of the
  // files in "parts" can be used by their ids everywhere.
  explicit SvgReader(const std::string& folder = {});
  ~SvgReader();
  SvgReader(const SvgReader&) = delete;

  std::vector<std::string> packages() const;
  // Returns the classes of a package or of a folder in it, or with "" all classes. Some classes have several names.
  // They are included if `all` is true.
  std::vector<std::string> classes(const std::string& folder, bool all = false) const;
  std::string attribute(const std::string& className, const char* name) const;  // attribute of the drawing's root
  std::string rootAttribute(const char* name) const;  // the same for the last text that readText() has read
  std::string file(const std::string& className) const;
  std::vector<std::string> parts(const std::string& sheet) const;  // the ids that a file in "parts" defines
  Ref<const ArtClass> read(const std::string& className);          // null if there is no such drawing
  Ref<const ArtClass> readText(const std::string& svg, const std::string& className);
  int faults() const;  // number of errors logged so far
  void forget();       // forgets all classes and errors, so that errors are logged again
  // Returns a digest that changes with the drawing in a file, and with any part or class that it uses.
  std::string fingerprint(const std::string& file) const;

 private:
  struct Work;
  std::unique_ptr<Work> work_;
};

// For development: uses a folder of drawings as an art package without packing it. Each drawing is read when needed.
void loadArtFolder(const std::string& packageId, const std::string& folder);
