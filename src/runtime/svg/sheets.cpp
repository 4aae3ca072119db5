/*
 * Loads a folder of SVG files and finds elements in them by id. Files directly in its folder
 * "parts" are shared: their ids can be reached from every drawing. All others are drawings,
 * entered under their file's name and the further names that their root element lists. Each text
 * is kept beside its parsed tree, so that a fault can be reported with its line.
 */
#include "runtime/svg/sheets.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <sstream>

#include "runtime/log.h"

namespace fs = std::filesystem;

SvgSheets::SvgSheets(const std::string& folder) {
  if (folder.empty()) return;
  std::set<fs::path> files;  // in the order of their names, whatever the disk says
  for (auto& entry : fs::recursive_directory_iterator(folder))
    if (entry.path().extension() == ".svg") files.insert(entry.path());
  for (auto& file : files) {
    auto inside = file.parent_path().lexically_relative(folder).generic_string();
    if (inside == "parts") {
      open(file.string());
      // The set holds each path once, so open() has just added this sheet at the end.
      parts_.push_back(sheets_.back().get());
      continue;
    }
    Drawing drawing{file.string(), inside, file.stem().string()};
    std::istringstream names(drawing.name + " " + open(drawing.file).attribute("names").value());
    for (std::string name; names >> name;) {
      // The first drawing in the order of the files keeps a name; later ones are only logged.
      auto [at, fresh] = drawings_.emplace(name, drawing);
      if (!fresh) logLine(drawing.file + ": the class", name, "is drawn in", at->second.file, "too");
    }
  }
}

pugi::xml_node SvgSheets::open(const std::string& file) {
  for (auto& sheet : sheets_)
    if (sheet->file == file) return sheet->xml.child("svg");
  std::ifstream in(file, std::ios::binary);
  return add(file, {std::istreambuf_iterator<char>(in), {}});
}

pugi::xml_node SvgSheets::add(const std::string& file, std::string text) {
  // Each sheet has its own allocation, so the pointers in `parts_` stay valid while the list
  // grows.
  auto& sheet = *sheets_.emplace_back(std::make_unique<Sheet>());
  sheet.file = file;
  sheet.text = std::move(text);
  // pugixml parses a copy here, so `text` stays unchanged and offsets into it remain right.
  auto result =
      sheet.xml.load_buffer(sheet.text.data(), sheet.text.size(), pugi::parse_default | pugi::parse_ws_pcdata_single);
  if (!result) fault(sheet, size_t(std::max<ptrdiff_t>(0, result.offset)), result.description());
  index(sheet, sheet.xml, 0);
  return sheet.xml.child("svg");  // as far as it could be read
}

// If an id occurs twice, the first in the order of the document stays. The limit on the depth
// keeps deeply nested files from using up the stack.
void SvgSheets::index(Sheet& sheet, pugi::xml_node node, int depth) {
  for (auto child : node.children()) {
    if (auto id = child.attribute("id")) sheet.ids.emplace(id.value(), child);
    if (depth < 200) index(sheet, child, depth + 1);
  }
}

SvgSheets::Sheet* SvgSheets::sheetOf(pugi::xml_node node) {
  auto at = std::find_if(sheets_.begin(), sheets_.end(), [&](auto& one) { return node && one->xml == node.root(); });
  return at == sheets_.end() ? nullptr : at->get();
}

// Accepts "#a" as well as "url(#a)"; both look for "a". The drawing's own sheet comes first, then
// the sheet of `from`, then the shared parts in order, so a drawing can override a shared id. A
// reference without "#" gives an empty node and no fault.
pugi::xml_node SvgSheets::find(pugi::xml_node from, std::string_view reference, pugi::xml_node drawing) {
  auto hash = reference.find('#');
  if (hash == reference.npos) return {};
  auto id = reference.substr(hash + 1);
  id = id.substr(0, id.find_first_of(")\"' "));
  auto in = [&](const Sheet& sheet) {
    auto at = sheet.ids.find(id);
    return at == sheet.ids.end() ? pugi::xml_node() : at->second;
  };
  pugi::xml_node found;
  for (auto near : {sheetOf(drawing), sheetOf(from)})
    if (near && !found) found = in(*near);
  for (size_t i = 0; i < parts_.size() && !found; ++i) found = in(*parts_[i]);
  if (!found) fault(from, "nothing has the id \"" + std::string(id) + "\"");
  return found;
}

void SvgSheets::fault(const Sheet& sheet, size_t offset, const std::string& what) {
  auto end = sheet.text.begin() + ptrdiff_t(std::min(offset, sheet.text.size()));
  auto text = sheet.file + ":" + std::to_string(1 + std::count(sheet.text.begin(), end, '\n')) + ": " + what;
  if (faults_.insert(text).second) logLine(text);
}

void SvgSheets::fault(pugi::xml_node node, const std::string& what) {
  if (auto sheet = sheetOf(node)) fault(*sheet, size_t(std::max<ptrdiff_t>(0, node.offset_debug())), what);
}

// Lists the ids directly inside the "defs" of the shared file with this name, without its
// extension. Gradients are left out, though find() still reaches them.
std::vector<std::string> SvgSheets::parts(const std::string& name) const {
  std::vector<std::string> ids;
  for (auto sheet : parts_)
    if (fs::path(sheet->file).stem() == name)
      for (auto part : sheet->xml.child("svg").child("defs").children())
        if (part.attribute("id") && !std::string_view(part.name()).ends_with("Gradient"))
          ids.push_back(part.attribute("id").value());
  return ids;
}
