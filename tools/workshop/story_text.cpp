/*
 * Turns the lines of a story into a list of commands. The constructor of StoryText passes the
 * trimmed lines to a Reader, which tries the kinds of commands in turn and takes what remains as
 * speech. Along the way, it notes faults and the names of pictures, sounds and variables in the
 * StoryText. It also remembers what is on the stage, since the command for a line may depend on
 * earlier ones. finish() must come after the last line, because answers may still be waiting and
 * jumps may lead forward to later tags.
 */
#include "workshop/story_text.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <map>
#include <set>
#include <sstream>

#include "framework/vu_event.h"
#include "runtime/core/utf8.h"

namespace {
// People are drawn with 400 × 640 pixels, and their lower edge is behind the dialogue box. Monsters stand on the box.
// Tall phones cut 74 pixels off each side of the stage, so no figure is placed further out.
struct Place {
  const char* layer;
  double x;
};
// The stage is 720 pixels wide and a person 400 × 0.8 = 320, so the left one covers 74 to 394 and
// the right one 326 to 646, which is 74 from the other edge.
const std::map<std::string, Place> PLACES{
    {"left", {"chara1", 74}}, {"middle", {"chara2", 200}}, {"right", {"chara3", 326}}};
// A monster is 340 × 0.8 = 272 pixels wide, so an inset of 24 centres it in the 320 pixels of a
// person.
constexpr double FIGURE_Y = 360, FIGURE_SCALE = 0.8, MONSTER_INSET = 24, DIMMED = 0.6;
constexpr int MONSTER_WIDTH = 340, MONSTER_FLOOR = 600;
// Backgrounds that have the size of the stage. The others are 640 pixels wide, and are enlarged to fill it.
constexpr const char* FULL_GROUNDS[] = {"cg_", "bg_farm", "bg_rain", "bg_hideout"};
// 640 × 1.125 = 720, the width of the stage.
constexpr double GROUND_SCALE = 1.125, GROUND_Y = -71;
constexpr int COME_MS = 250, DIM_MS = 200, MUSIC_MS = 500, FIRST_TEXT_DELAY = 30;
constexpr int LINES = 3, LINE_LENGTH = 19, VARIABLE_LENGTH = 5, NAME_LENGTH = 12, ANSWERS = 3;
// The tags that end with "=" take a value, as in [color=red].
const std::set<std::string> MOODS{"calm", "happy", "sad", "angry", "surprised"},
    TAGS{"l", "cm", "r", "show", "hide", "colorEnd", "sizeEnd", "alignEnd", "color=", "size=", "align=", "wait="};

using Words = std::vector<std::string>;

// Returns "" for a blank text. "\r" is removed too, as std::getline can leave it at the end of
// Windows lines.
std::string trimmed(const std::string& text) {
  auto from = text.find_first_not_of(" \t\r");
  return from == text.npos ? "" : text.substr(from, text.find_last_not_of(" \t\r") - from + 1);
}

class Reader {
 public:
  explicit Reader(StoryText& story) : story_(story) {
    // Variables keep their values after a script, so each script begins by setting the usual ones.
    set("gn.dialogClickSkip", 1);
    set("gn.textDelay", FIRST_TEXT_DELAY);
  }

  void read(const std::string& line) {
    // Skipped lines count too, so that faults have the line numbers of the writer's text.
    ++number_;
    if (line.empty() || line[0] == ';') return;
    readNames(line);
    seekWideSigns(line);
    // Answers are gathered until another kind of line comes, because one command offers them all.
    // Comments and empty lines don't end the group.
    if (line[0] == '?') return answer(line);
    offerAnswers();
    Words words;
    std::istringstream all(line);
    for (std::string word; all >> word;) words.push_back(word);
    if (words.empty()) return;
    // Each of these returns false if the line doesn't have its form, and true once it has handled
    // the line, even with a fault. Speech comes last, because it accepts almost any short word
    // before a colon.
    if (flow(words) || picture(words) || sound(words) || event(words, line) || speech(line)) return;
    bool wide = line.starts_with("？") || line.starts_with("；") || line.starts_with("【");
    fault("not understood: " + line + (wide ? " (answers, comments and tags begin with a plain ? ; or [)" : ""));
  }

  Value finish() {
    offerAnswers();
    // A story may jump to "end" without having such a tag, so it is added unless the writer has
    // placed one.
    if (tags_.insert("end").second) add("tag", {{"tag", "end"}});
    for (auto& [number, tag] : goals_)
      if (!tags_.contains(tag)) story_.faults.push_back({number, "no [" + tag + "] to go to"});
    // Names in braces are stored without the "}", so "{gold" is compared as "gold" with the
    // variables that the story sets. Names with a dot aren't checked here.
    for (auto& [number, name] : story_.names)
      if (name[0] == '{' && name.find('.') == name.npos && !variables_.contains(name.substr(1)))
        story_.faults.push_back({number, name + "} would stay empty: the game's names begin with \"gn.\""});
    return Value::object({{"exps", exps_}});
  }

 private:
  void fault(const std::string& text) { story_.faults.push_back({number_, text}); }
  // Appends a command to the script. enter() still sets members of the returned `para`, and relies
  // on their reaching the appended command.
  Value add(const char* key, std::initializer_list<std::pair<std::string, Value>> members) {
    auto para = Value::object(members);
    exps_.push_back(Value::object({{"key", key}, {"para", para}}));
    return para;
  }
  void set(const std::string& key, const Value& value) {
    add("para", {{"paras", Value::List{Value::object({{"key", key}, {"value", value}})}}});
  }
  double number(const std::string& word) {
    double value = Value(word).number();
    if (std::isfinite(value)) return value;
    fault("this should be a number: " + word);
    return 0;
  }

  // Notes the names that a line uses. Events are handled first, because the braces of their JSON
  // parameters don't enclose variables. From "set gn.textDelay 50", it keeps "set gn.textDelay".
  void readNames(const std::string& line) {
    if (line.starts_with("event "))
      story_.names.push_back({number_, line});
    else if (line.starts_with("set "))
      story_.names.push_back({number_, line.substr(0, line.find(' ', 4))});
    else
      for (size_t end, at = 0; (at = line.find('{', at)) != line.npos; at = end) {
        if ((end = line.find('}', at)) == line.npos) return fault("\"{\" needs a \"}\"");
        story_.names.push_back({number_, line.substr(at, end - at)});
      }
  }

  // Reports full-width brackets and braces, which Chinese keyboards type instead of the ASCII ones that stories need.
  void seekWideSigns(const std::string& line) {
    for (std::string sign : {"｛", "［", "【l】", "【r】", "(gn."})
      if (auto at = line.find(sign); at != line.npos)
        return fault("players would read \"" + sign + "\": tags stand in [ ], names in { }");
  }

  void answer(const std::string& line) {
    // The last arrow counts, so an answer's text may contain "->" itself.
    auto arrow = line.rfind("->");
    if (arrow == line.npos) return fault("an answer needs \"-> TAG\"");
    if (answers_.size() == ANSWERS) fault("more than three answers");
    auto text = trimmed(line.substr(1, arrow - 1));
    seekNote(text);
    goals_.push_back({number_, trimmed(line.substr(arrow + 2))});
    answers_.push_back(Value::object({{"text", text}, {"tag", goals_.back().text}}));
  }
  void offerAnswers() {
    // Empties the list at once, so the next question starts without answers.
    if (!answers_.empty()) add("option", {{"options", std::exchange(answers_, {})}});
  }

  bool flow(const Words& w) {
    auto& word = w[0];
    if (w.size() == 1 && word.front() == '[' && word.back() == ']') {
      auto tag = word.substr(1, word.size() - 2);
      if (!tags_.insert(tag).second) fault(word + " stands twice");
      add("tag", {{"tag", tag}});
    } else if (word == "->" && w.size() == 2) {
      goals_.push_back({number_, w[1]});
      add("jump", {{"tag", w[1]}});
    } else if (word == "@" && w.size() == 2 && (w[1] == "transparent" || w[1] == "stopBgm")) {
      story_.flags.set(w[1], true);
    } else if (word == "end" && w.size() == 1) {
      add("end", {});
    } else if (word == "wait" && w.size() == 2) {
      // "wait 500" gives the type "time" and the time 500, while "wait click" gives the type
      // "click" and 0.
      bool timed = w[1] != "click" && w[1] != "program";
      add("wait", {{"type", timed ? "time" : w[1]}, {"time", timed ? number(w[1]) : 0}});
    } else if (word == "set" && w.size() == 3) {
      variables_.insert(w[1]);
      set(w[1], w[2]);
    } else {
      return false;
    }
    return true;
  }

  bool picture(const Words& w) {
    if (w.size() < 2) return false;
    auto& word = w[0];
    auto place = PLACES.find(w[1]);
    bool figure = place != PLACES.end();
    std::string layer = figure ? place->second.layer : w[1];
    bool known = figure || layer == "bg" || layer == "dialog";
    if (word == "bg" && w.size() == 2)
      ground(w[1]);
    else if (PLACES.contains(word) && w.size() == 2)
      enter(word, w[1]);
    else if (word == "out" && figure)
      leave(layer);
    else if (word == "out" && layer == "dialog")
      box("[hide]");
    else if ((word == "dim" || word == "light") && figure)
      add("moveLayer",
          {{"layer", layer}, {"bright", shown_[layer] = word == "dim" ? DIMMED : 1}, {"transTime", DIM_MS}});
    else if (word == "raise" && layer == "bg" && w.size() == 4)
      raise(number(w[2]), number(w[3]));
    else if (word == "shake" && known && w.size() == 5)
      add("shake", {{"layer", layer}, {"x", number(w[2])}, {"y", number(w[3])}, {"d", damping(w[4])}});
    else if (word == "flash" && known && w.size() == 4)
      add("flash", {{"layer", layer}, {"color", w[2]}, {"time", number(w[3])}});
    else if (word == "top" && figure)
      add("top", {{"layer", layer}});
    else
      return false;
    return true;
  }
  double damping(const std::string& word) {
    double value = number(word);
    if (std::abs(value) >= 1) fault("a shake dies down only by a factor below 1");
    return value;
  }

  void box(const char* tag) { add("text", {{"charaName", ""}, {"nameSide", "left"}, {"text", tag}}); }

  // Shows the dialogue box first, because nothing is drawn below a raised background.
  void raise(double height, double time) {
    if (height > 0) box("[show]");
    // The height counts from the resting position, not from the present one, so repeated raises
    // don't add up: with `ground_` at -71, a height of 100 moves the background to -171, and 0
    // moves it back to -71.
    add("moveLayer", {{"layer", "bg"}, {"y", ground_ - height}, {"transTime", time}});
  }

  void ground(const std::string& img) {
    story_.pictures.push_back({number_, img});
    bool full = std::ranges::any_of(FULL_GROUNDS, [&](auto begin) { return img.starts_with(begin); });
    double scale = full ? 1 : GROUND_SCALE;
    ground_ = full ? 0 : GROUND_Y;
    add("setLayer", {{"layer", "bg"}, {"img", img}, {"y", ground_}, {"scaleX", scale}, {"scaleY", scale}});
  }

  void enter(const std::string& where, const std::string& name) {
    auto [layer, x] = PLACES.at(where);
    auto mark = name.rfind('_');
    // "12_angry" is split into "12" and "angry". A name of digits is a monster, here with the
    // picture "12_ta_angry", and is calm if no mood is given: "12" becomes "12_ta_0". A person
    // needs a mood: "hero_sad" becomes "chara_hero_sad".
    auto who = name.substr(0, mark);
    bool monster = who.find_first_not_of("0123456789") == who.npos;
    auto mood = mark != name.npos ? name.substr(mark + 1) : monster ? "calm" : "";
    if (!MOODS.contains(mood)) return fault(name + ": a mood is one of calm, happy, sad, angry and surprised");
    auto img = monster ? who + "_ta_" + (mood == "calm" ? "0" : mood) : "chara_" + name;
    story_.pictures.push_back({number_, img});
    // emplace() leaves an existing entry alone, so a figure that replaces another on the same
    // layer keeps its brightness and appears at once. A fresh one starts invisible and fades in.
    auto [light, fresh] = shown_.emplace(layer, 1);
    auto para = add("setLayer", {{"layer", layer},
                                 {"img", img},
                                 {"x", monster ? x + MONSTER_INSET : x},
                                 {"y", FIGURE_Y},
                                 {"scaleX", FIGURE_SCALE},
                                 {"scaleY", FIGURE_SCALE},
                                 {"alpha", fresh ? 0 : 1}});
    if (monster) {
      para.set("box", Value::object({{"width", MONSTER_WIDTH}, {"height", MONSTER_FLOOR}}));
      para.set("mirrow", where == "left" ? 1 : 0);  // monsters are drawn looking left
    }
    if (light->second != 1) para.set("bright", light->second);
    if (fresh) add("moveLayer", {{"layer", layer}, {"alpha", 1}, {"transTime", COME_MS}});
  }
  // Removes a figure from the stage. If the figure spoke last, also removes its name, which would otherwise stay above
  // the empty dialogue box until the next line.
  void leave(const std::string& layer) {
    // Forgotten, so that the next figure here counts as fresh and fades in at full brightness.
    shown_.erase(layer);
    if (layer == speaker_) box("");
    add("moveLayer", {{"layer", layer}, {"alpha", 0}, {"transTime", COME_MS}});
  }

  bool sound(const Words& w) {
    if (w[0] == "silence" && w.size() == 1) {
      add("stopSound", {{"channel", "bgm"}});
      return true;
    }
    bool music = w[0] == "music";
    if ((!music && w[0] != "sound") || w.size() < 2 || w.size() > 3) return false;
    story_.sounds.push_back({number_, w[1]});
    add("playSound", {{"channel", music ? "bgm" : "effect"},
                      {"snd", w[1]},
                      {"volume", w.size() == 3 ? volume(w[2]) : 1},
                      {"loop", music},
                      {"transTime", music ? MUSIC_MS : 0}});
    return true;
  }

  double volume(const std::string& word) {
    double value = number(word);
    if (value < 0 || value > 1) fault("a volume is 0 to 1, not " + word);
    return value;
  }

  bool event(const Words& w, const std::string& line) {
    if (w[0] != "event" || w.size() < 2) return false;
    auto data = w[1];
    if (data != "true" && data != "false" && data != "buy") {
      // The parameters are cut from the line itself, because joining the words again would lose
      // the exact spaces inside the JSON. The search begins after the event's name, which might
      // contain the same text.
      auto para = Value::parse(w.size() > 2 ? line.substr(line.find(w[2], line.find(data) + data.size())) : "{}");
      if (!para.map()) fault("the parameters of an event are a JSON object");
      // The line event gacha {"id":3} gives {"action":"gacha","para":{"id":3}}, which is passed on
      // as text.
      data = Value::object({{"action", data}, {"para", para}}).json();
    }
    add("event", {{"event", VuEvent::FEN_EVENT}, {"eventData", data}});
    return true;
  }

  bool speech(const std::string& line) {
    // Works with code points, so that a Chinese character counts as one and not as three bytes.
    auto all = fromUtf8(line);
    auto mark = all.find_first_of(U":：>");
    // Also true if there is no mark, since npos is the largest number.
    if (mark > NAME_LENGTH) return false;
    auto name = trimmed(toUtf8(all.substr(0, mark))), text = trimmed(toUtf8(all.substr(mark + 1)));
    if (text.empty() || name.find(' ') != name.npos) return false;
    seekNote(text);
    measure(fromUtf8(text));
    auto side = all[mark] == '>' ? "right" : "left";
    speaker_ = PLACES.at(side).layer;
    add("text", {{"charaName", name}, {"nameSide", side}, {"text", "[show]" + text + "[l][cm]"}});
    return true;
  }

  void seekNote(const std::string& text) {
    auto note = text.find(" ;");
    if (note != text.npos && !std::ispunct(uint8_t(text[note + 2])))  // the smiley ;-) is allowed
      fault("players would read \"" + text.substr(note + 1) + "\": a comment has a line of its own");
  }

  // Checks that a text has only known tags, and that each page fits the box.
  void measure(const std::u32string& text) {
    int lines = 1, length = 0;
    for (size_t at = 0; at < text.size(); ++at) {
      if (text[at] == '[' || text[at] == ']') {
        auto end = text.find(']', at);
        auto tag = toUtf8(text.substr(at + 1, end - at - 1));
        // A "]" without a "[" finds itself, so `end == at`. A tag is looked up with its "=" but
        // without its value: "color=red" as "color=", and "cm" as it is.
        if (end == text.npos || end == at || !TAGS.contains(tag.substr(0, std::min(tag.find('='), tag.size()) + 1)))
          return fault("an unknown tag in brackets");
        if (tag == "cm" || tag == "r") lines = tag == "r" ? lines + 1 : 1, length = 0;
        at = end;
        continue;
      }
      if (text[at] == '=') return fault("the box can't show \"=\"");
      bool variable = text[at] == '{';
      if (variable && (at = text.find('}', at)) == text.npos) return;  // already reported
      length += variable ? VARIABLE_LENGTH : 1;
      if (length > LINE_LENGTH) ++lines, length -= LINE_LENGTH;
      if (lines > LINES) return fault("more than the three lines that the box holds");
    }
  }

  StoryText& story_;
  int number_ = 0;
  Value::List exps_, answers_;
  std::set<std::string> tags_, variables_;
  double ground_ = 0;                    // y of the background before `raise bg` moves it up
  std::map<std::string, double> shown_;  // brightness of each figure on the stage
  std::string speaker_;                  // layer of the last speaker
  std::vector<StoryText::Line> goals_;
};
}  // namespace

StoryText::StoryText(const std::string& written) : flags(Value::object({})) {
  Reader reader(*this);
  std::istringstream lines(written);
  for (std::string line; std::getline(lines, line);) reader.read(trimmed(line));
  script = reader.finish();
}
