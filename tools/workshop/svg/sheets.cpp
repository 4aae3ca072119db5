/*
 * Keeps the parsed SVG files and answers where an id leads. The constructor opens all files below
 * the folder: those in "parts" become shared sheets, the others drawings that are known by one or
 * more names. Each parsed text becomes a Sheet with an index of its ids, and sheetOf() leads from
 * any of its nodes back to it by the document. Errors go through fault(), which turns an offset
 * into a line and logs a message once. Fingerprints follow references through parts and classes,
 * and are kept once computed.
 */
#include "workshop/svg/sheets.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/core/xml_error_finder.h"

namespace fs = std::filesystem;

SvgSheets::SvgSheets(const std::string& folder) {
  if (folder.empty()) return;
  std::set<fs::path> files;  // sorted by name, because the order on the disk can differ
  for (auto& entry : fs::recursive_directory_iterator(folder))
    if (entry.path().extension() == ".svg") files.insert(entry.path());
  for (auto& file : files) {
    // Only the folder "parts" directly below the root holds shared sheets. A folder "ui/parts"
    // holds ordinary drawings.
    auto inside = file.parent_path().lexically_relative(folder).generic_string();
    if (inside == "parts") {
      auto sheet = sheetOf(open(file.string()));
      if (!sheet) continue;
      // Compares with the earlier sheets only, so each pair is checked once. A clash is just
      // reported: lookUp() takes the id from the first sheet in the list.
      for (auto other : parts_)
        for (auto& [id, part] : sheet->ids)
          if (other->ids.contains(id)) fault(part, "the id \"" + id + "\" is already used in " + other->file);
      parts_.push_back(sheet);
      continue;
    }
    Drawing drawing{file.string(), inside, file.stem().string()};
    // The file's own name comes first, then the additional ones. All of them get the same Drawing,
    // whose `name` stays that of the file.
    std::istringstream names(drawing.name + " " + open(drawing.file).attribute("names").value());
    for (std::string name; names >> name;) {
      // The first file in sorted order keeps a name that two files claim.
      auto [at, fresh] = drawings_.emplace(name, drawing);
      if (!fresh) logLine(drawing.file + ": the class", name, "already has the drawing", at->second.file);
    }
  }
}

// Reads a file only once; later calls return the same node. A file that can't be opened counts as
// an empty text.
pugi::xml_node SvgSheets::open(const std::string& file) {
  if (auto known = roots_.find(file); known != roots_.end()) return known->second;
  std::ostringstream text;
  text << std::ifstream(file, std::ios::binary).rdbuf();
  return roots_[file] = add(file, std::move(text).str());
}

pugi::xml_node SvgSheets::add(const std::string& file, std::string text) {
  auto fresh = std::make_unique<Sheet>();
  auto& sheet = *fresh;
  sheet.file = file;
  sheet.text = std::move(text);
  // The second flag keeps a blank that is the only content of an element, as in <tspan> </tspan>.
  // The parser works on its own copy, so `text` stays as it was for counting lines.
  sheet.parsed =
      sheet.xml.load_buffer(sheet.text.data(), sheet.text.size(), pugi::parse_default | pugi::parse_ws_pcdata_single);
  if (!sheet.parsed) reportSyntaxError(sheet);
  index(sheet, sheet.xml, 0);
  sheets_[sheet.xml] = std::move(fresh);
  return sheet.xml.child("svg");  // after a syntax error, contains only what precedes it
}

void SvgSheets::index(Sheet& sheet, pugi::xml_node node, int depth) {
  for (auto child : node.children()) {
    // Reports by sheet and offset, because add() enters the sheet in sheets_ only after indexing,
    // and sheetOf() can't find it yet.
    auto report = [&](const std::string& what) {
      fault(sheet, size_t(std::max<ptrdiff_t>(0, child.offset_debug())), what);
    };
    // emplace() keeps the first element if an id appears twice.
    if (auto id = child.attribute("id"); id && !sheet.ids.emplace(id.value(), child).second)
      report("the id \"" + std::string(id.value()) +
             "\" appears twice: drawing programs rename it; use name=\"…\" instead");
    if (std::string_view(child.name()) == "style")
      report("style sheets aren't read: export with presentation attributes");
    // Limits the recursion. Ids of elements nested deeper aren't in the index.
    if (depth < 200) index(sheet, child, depth + 1);
  }
}

SvgSheets::Sheet* SvgSheets::sheetOf(pugi::xml_node node) {
  auto at = sheets_.find(node.root());
  return at == sheets_.end() ? nullptr : at->second.get();
}

// "url(#a)" and "#a" both give "a". Without a '#', npos + 1 is 0, so the search begins at the
// front of the text.
static std::string_view idIn(std::string_view reference) {
  auto id = reference.substr(reference.find('#') + 1);
  return id.substr(0, id.find_first_of(")\"' "));
}

pugi::xml_node SvgSheets::find(pugi::xml_node from, std::string_view reference, pugi::xml_node drawing) {
  if (reference.find('#') == reference.npos) return {};
  auto found = lookUp(from, idIn(reference), drawing);
  if (found) return found;
  // If a file has a syntax error, reports only that: the id may be in the part that couldn't be read.
  auto broken = std::ranges::find_if(parts_, [](auto sheet) { return !sheet->parsed; });
  auto own = sheetOf(from), user = sheetOf(drawing);
  auto what = "nothing has the id \"" + std::string(idIn(reference)) + '"';
  if (own && !own->parsed)
    reportSyntaxError(*own);
  else if (broken != parts_.end())
    reportSyntaxError(**broken);
  else if (own && user && own != user)
    fault(drawing, what + ", to which " + own->file + " refers");
  else
    fault(from, what);
  return {};
}

// The order decides which element wins if several have the id: the drawing's own, then one from
// the referring file, then the parts in order of their file names. Reports nothing, so
// fingerprint() can use it too.
pugi::xml_node SvgSheets::lookUp(pugi::xml_node from, std::string_view id, pugi::xml_node drawing) {
  auto in = [&](const Sheet& sheet) {
    auto at = sheet.ids.find(id);
    return at == sheet.ids.end() ? pugi::xml_node() : at->second;
  };
  pugi::xml_node found;
  for (auto near : {sheetOf(drawing), sheetOf(from)})
    if (near && !found) found = in(*near);
  for (size_t i = 0; i < parts_.size() && !found; ++i) found = in(*parts_[i]);
  return found;
}

const SvgSheets::Summary& SvgSheets::summary(pugi::xml_node node) {
  auto [at, fresh] = summaries_.try_emplace(node);
  auto& result = at->second;
  if (!fresh) return result;
  std::ostringstream printed;
  node.print(printed, "", pugi::format_raw);
  auto text = std::move(printed).str();
  result.digest = md5(text);
  // Searches the printed text, so "xlink:href" is found as well. url(#a) is stored as "#a", and
  // href="button" as "button".
  for (std::string_view opening : {"href=\"", "url("})
    for (size_t from = 0; (from = text.find(opening, from)) != text.npos;) {
      from += opening.size();
      result.references.insert(text.substr(from, text.find_first_of(")\"", from) - from));
    }
  return result;
}

std::string SvgSheets::fingerprint(pugi::xml_node drawing) {
  // Adds an empty entry first, which ends the recursion if classes contain each other.
  if (auto [known, fresh] = fingerprints_.try_emplace(drawing); !fresh) return known->second;
  std::string all;
  // Each part is digested once, which also ends the loop if parts refer to each other.
  std::set<pugi::xml_node> seen{drawing};
  for (std::vector open{drawing}; !open.empty();) {
    auto node = open.back();
    open.pop_back();
    auto& own = summary(node);
    all += own.digest;
    for (auto& reference : own.references)
      if (auto other = drawings_.find(reference); other != drawings_.end())
        all += fingerprint(roots_.at(other->second.file));
      else if (auto part = lookUp(node, idIn(reference), drawing); part && seen.insert(part).second)
        open.push_back(part);
  }
  // The references come from a sorted set, so the same content gives the same order and the same
  // digest.
  return fingerprints_[drawing] = md5(all);
}

void SvgSheets::fault(const Sheet& sheet, size_t offset, const std::string& what) {
  auto end = sheet.text.begin() + ptrdiff_t(std::min(offset, sheet.text.size()));
  auto text = sheet.file + ":" + std::to_string(1 + std::count(sheet.text.begin(), end, '\n')) + ": " + what;
  if (faults_.insert(text).second) logLine(text);
}

void SvgSheets::reportSyntaxError(const Sheet& sheet) {
  XmlErrorFinder error(sheet.text, sheet.xml, sheet.parsed);
  fault(sheet, size_t(std::max<ptrdiff_t>(0, error.offset)), error.reason);
}

void SvgSheets::fault(pugi::xml_node node, const std::string& what) {
  if (auto sheet = sheetOf(node)) fault(*sheet, size_t(std::max<ptrdiff_t>(0, node.offset_debug())), what);
}

std::vector<std::string> SvgSheets::parts(const std::string& name) const {
  std::vector<std::string> ids;
  for (auto sheet : parts_)
    if (fs::path(sheet->file).stem() == name)
      for (auto part : sheet->xml.child("svg").child("defs").children())
        if (part.attribute("id") && !std::string_view(part.name()).ends_with("Gradient"))
          ids.push_back(part.attribute("id").value());
  return ids;
}
