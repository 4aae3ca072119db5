#pragma once
// Finds misspelt names in the content: those that stand alone. What the game asks for by name stands in its code, and
// what a row or a file is called stands where others call it. Words are runs of letters: "bar_city1" has two.
#include <map>
#include <set>

#include "runtime/core/value.h"

class LoneWords {
 public:
  using Words = std::set<std::string>;
  static Words in(const std::string& text);
  // Those of the project's code in src/ and server/, and of the names of files in content/. Without code, none. With
  // them, the paths of all files that the code asks for: "data/snd/effect/click_1.mp3".
  static Words known(const std::string& project = ".");

  explicit LoneWords(const Words& known) : known_(known) {}  // with none, it finds none
  // A name, and where it stands: at its `place`, and as which `member`. Of one that was copied this is the same.
  void read(const std::string& name, const std::string& place, const std::string& member, bool free = false);
  void readTable(const std::string& id, const Value& table);
  std::map<std::string, std::string> all() const;  // their places: "monster_skill.json datas.3.lv1.para"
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
