#pragma once
// The SVG files of art classes: finds elements by their ids, and reports errors.
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <set>
#include <string>
#include <vector>

class SvgSheets {
 public:
  explicit SvgSheets(const std::string& folder);

  struct Drawing {
    std::string file, folder;  // the folder inside the root; its first part is the package
    std::string name;          // the file's name; names="…" on the root adds further ones
  };
  // Classes by name.
  const std::map<std::string, Drawing>& drawings() const { return drawings_; }

  std::vector<std::string> parts(const std::string& sheet) const;  // ids of shapes and groups in the sheet's defs

  pugi::xml_node open(const std::string& file);                   // returns the svg element
  pugi::xml_node add(const std::string& file, std::string text);  // the same for a text; `file` is used in errors
  // Finds "#id" or "url(#id)", or reports an error. Searches first in `drawing`, which is being read, so that it can
  // replace elements of the parts that it uses. Then searches in the file of `from`, and then in all parts.
  pugi::xml_node find(pugi::xml_node from, std::string_view reference, pugi::xml_node drawing = {});
  // Returns a digest that changes with the drawing, and with any part or class that it uses.
  std::string fingerprint(pugi::xml_node drawing);
  void forgetFaults() { faults_.clear(); }
  void fault(pugi::xml_node node, const std::string& what);  // logs an error once, with file and line
  int faults() const { return int(faults_.size()); }

 private:
  struct Sheet {
    std::string file, text;
    pugi::xml_document xml;
    pugi::xml_parse_result parsed;
    std::map<std::string, pugi::xml_node, std::less<>> ids;
  };
  struct Summary {  // of an element with its content
    std::string digest;
    std::set<std::string> references;
  };
  const Summary& summary(pugi::xml_node node);
  pugi::xml_node lookUp(pugi::xml_node from, std::string_view id, pugi::xml_node drawing);
  void index(Sheet& sheet, pugi::xml_node node, int depth);
  void fault(const Sheet& sheet, size_t offset, const std::string& what);
  void reportSyntaxError(const Sheet& sheet);
  Sheet* sheetOf(pugi::xml_node node);

  std::map<std::string, Drawing> drawings_;
  std::map<pugi::xml_node, std::unique_ptr<Sheet>> sheets_;  // by document
  std::map<std::string, pugi::xml_node> roots_;              // by file
  std::map<pugi::xml_node, Summary> summaries_;
  std::map<pugi::xml_node, std::string> fingerprints_;
  std::vector<Sheet*> parts_;  // the files in parts/, to which every drawing may refer
  std::set<std::string> faults_;
};
