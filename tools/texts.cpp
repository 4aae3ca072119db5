// Prints the texts of content/ that players read, one per line: those of tables and stories, and the words in art and
// pictures. The script tools/texts adds them to the language table.
#include <filesystem>
#include <iostream>

#include "game/tables/table_source.h"
#include "game/tables/table_texts.h"
#include "game/tables/value_path.h"
#include "runtime/system/file.h"
#include "story/story_files.h"
#include "ui/texts/paster.h"
#include "workshop/story_text.h"
#include "workshop/svg/svg_reader.h"

namespace fs = std::filesystem;

namespace {
// Escaping the line breaks keeps a text of several lines on one line of output. Empty texts are
// dropped here, so callers needn't test for them, as with the captions below.
void print(const std::string& text) {  // escaped as in source code
  auto escaped = Paster::replace(Paster::replace(text, "\"", "\\\""), "\n", "\\n");
  if (!text.empty()) std::cout << escaped << '\n';
}

void print(const ArtClass& art) {
  for (auto& child : art.children) {
    if (child.text) print(child.text->text);
    if (child.clip) print(*child.clip);
    print(child.caption);
  }
}
}  // namespace

int main(int argc, char** argv) {
  fs::path content = argc > 1 ? argv[1] : "content";
  auto tables = tableFolder((content / "tables").string());
  for (auto& file : fs::directory_iterator(content / "tables")) {
    // The file name without its extension serves as the table's id: task_info.json gives
    // task_info.
    auto id = file.path().stem().string();
    eachTableText(id, readTable(tables, id), [](Value& text) { print(text.text()); });
  }
  // The whole file counts as one text, so it comes out as a single line with \n for its line
  // breaks.
  print(File::at((content / "tables" / "rule.txt").string()).read());
  print(Value::parse(File::at((content / "settings.json").string()).read())["title"].text());
  for (auto& file : fs::directory_iterator(content / "stories"))
    if (file.path().extension() == ".story") {
      StoryText story(File::at(file.path().string()).read());
      // Only values at the paths in TEXTS are printed; a text elsewhere in the script doesn't
      // reach the output.
      for (auto path : StoryFiles::TEXTS)
        eachAt(story.script, path, [](Value& text, const std::string&) { print(text.text()); });
    }
  SvgReader reader((content / "art").string());
  for (auto& package : reader.packages())
    for (auto& name : reader.classes(package)) print(*reader.read(name));
  // Subfolders are searched here, unlike for tables and stories. The same reader parses these
  // files, from their text instead of by class name.
  for (auto& file : fs::recursive_directory_iterator(content / "pictures"))
    if (file.path().extension() == ".svg")
      print(*reader.readText(File::at(file.path().string()).read(), file.path().string()));
}
