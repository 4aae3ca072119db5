#pragma once
// Finds misspelt names in the content, by searching for words that appear only once. Correct names appear at least
// twice: names that the game uses are also in its code, and names of rows and files are also in the places that refer
// to these rows and files. Words are sequences of letters: "bar_city1" has two.
#include <map>
#include <set>

#include "runtime/core/value.h"

class MisspeltNames {
 public:
  using Words = std::set<std::string>;
  static Words wordsIn(const std::string& text);
  // Returns the words in the project's code (src/ and server/) and in the names of files in content/, and also the
  // paths of all files that the code uses: "data/snd/effect/click_1.mp3". Returns nothing if there is no code.
  static Words knownWords(const std::string& project = ".");

  explicit MisspeltNames(const Words& known) : known_(known) {}  // if empty, no errors are found
  // Adds the words of a name. `place` says where the name is. A word that appears several times, but always in the same
  // `member`, counts as one: it may be a typo that was copied. If `free` is true, the words may appear only once.
  void read(const std::string& name, const std::string& place, const std::string& member, bool free = false);
  void readTable(const std::string& id, const Value& table);
  // Returns the words that appear only once, and their places: "monster_skill.json datas.3.lv1.para".
  std::map<std::string, std::string> find() const;
  std::string fault(const std::string& word) const;

 private:
  void walk(const Value& value, const std::string& place, const std::string& member, bool free);

  struct Use {
    std::string place;
    Words members;
    bool free = false;
  };
  const Words& known_;
  Words shown_;  // texts of a table that players read
  std::map<std::string, Use> uses_;
};
