/*
 * Turns texts that describe sounds, music and instruments into audio. read() sorts the lines into
 * chapters without interpreting their options. render() later turns a chapter into a flat list of
 * layers, mixes them into a Track and sets the loudness, and file() encodes the result.
 * Instruments are built on first use and then kept, so all texts must be read before the first
 * render. Errors in the texts are logged and counted, and work goes on with a substitute value or
 * without the faulty part.
 */
#include "workshop/synth/sound_book.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <utility>

#include "runtime/core/log.h"
#include "workshop/synth/sound_writer.h"

using synth::Glide;
using synth::Layer;
using synth::Track;

namespace {

// Returns the MIDI number of a note: 60 for "C4", 54 for "F#3". Returns -1 if the name is invalid.
int noteNumber(const std::string& name) {
  static const std::map<char, int> letters{{'C', 0}, {'D', 2}, {'E', 4}, {'F', 5}, {'G', 7}, {'A', 9}, {'B', 11}};
  auto letter = name.empty() ? letters.end() : letters.find(name[0]);
  if (letter == letters.end()) return -1;
  size_t at = 1;
  int half = 0;
  if (at < name.size() && (name[at] == '#' || name[at] == 'b')) half = name[at++] == '#' ? 1 : -1;
  // Exactly one digit must remain, so octaves go from 0 to 9. The length is checked first because
  // a name like "C" has no character at this position.
  if (at + 1 != name.size() || name[at] < '0' || name[at] > '9') return -1;
  // C0 is 12, so "F#3" gives 12 * (3 + 1) + 5 + 1 = 54. The lowest result is 11 for "Cb0", which
  // can't be confused with the -1 for errors.
  return 12 * (name[at] - '0' + 1) + letter->second + half;
}
constexpr double HIGHEST = 0.8;  // limit for samples, below 1 because encoding can raise them a little

// Note 69 is A4 with 440 Hz, and 12 semitones double the frequency: 81 gives 880.
double hertz(double note) { return 440 * std::exp2((note - 69) / 12); }

// The result has at least one part, even for an empty text, so callers may use parts[0] and back()
// without a check.
std::vector<std::string> split(const std::string& text, char by) {
  std::vector<std::string> parts(1);
  for (char c : text)
    if (c == by)
      parts.emplace_back();
    else
      parts.back() += c;
  return parts;
}

// Leaves `wave` unchanged if the name is unknown. sound() then takes the name for an instrument.
bool readWave(const std::string& name, Layer::Wave& wave) {
  static const std::map<std::string, Layer::Wave> waves{{"sine", Layer::SINE},
                                                        {"triangle", Layer::TRIANGLE},
                                                        {"saw", Layer::SAW},
                                                        {"square", Layer::SQUARE},
                                                        {"noise", Layer::NOISE}};
  auto at = waves.find(name);
  if (at != waves.end()) wave = at->second;
  return at != waves.end();
}

// A length above 0 stays. Otherwise a decaying note lasts for its attack and decay, such as 0.01 +
// 0.3 = 0.31 seconds, and any other note as long as the caller wants it sustained.
void setLength(Layer& note, double sustained) {
  if (note.length <= 0) note.length = note.decay > 0 ? note.attack + note.decay : std::max(sustained, 0.01);
}

struct Chord {
  int root = 0;  // semitones above C
  // Semitones above the root. They can exceed an octave: 14 is the ninth of "add9".
  std::vector<int> tones;
};
Chord chordOf(const std::string& name) {  // returns no tones if there is no such chord
  static const std::map<std::string, std::vector<int>> kinds{
      {"", {0, 4, 7}},     {"m", {0, 3, 7}},        {"7", {0, 4, 7, 10}}, {"m7", {0, 3, 7, 10}},
      {"6", {0, 4, 7, 9}}, {"m6", {0, 3, 7, 9}},    {"sus2", {0, 2, 7}},  {"maj7", {0, 4, 7, 11}},
      {"sus4", {0, 5, 7}}, {"add9", {0, 4, 7, 14}}, {"dim", {0, 3, 6}},   {"5", {0, 7}}};
  size_t letters = name.size() > 1 && (name[1] == '#' || name[1] == 'b') ? 2 : 1;
  // Adding an octave lets noteNumber() read the root: "Bbm7" becomes "Bb0", which is 22, and 22 %
  // 12 = 10. The rest, "m7", selects the kind.
  int root = noteNumber(name.substr(0, letters) + "0");
  auto kind = kinds.find(name.substr(std::min(letters, name.size())));
  return root < 0 || kind == kinds.end() ? Chord() : Chord{root % 12, kind->second};
}

// Returns a small irregularity for a note, so that music sounds as if played by a person. It is between -1 and 1, and
// always the same for the same note, so that each build creates the same files.
double jitter(size_t note) { return double(uint32_t(note) * 2654435761u >> 16) / 32768 - 1; }

}  // namespace

// ---- reading ---------------------------------------------------------------------------------------------------

void SoundBook::fault(const Line& line, const std::string& text) {
  logLine(line.place + ":", text);
  ++faults_;
}

void SoundBook::read(const std::string& text, const std::string& fileName) {
  std::istringstream in(text);
  Chapter* chapter = nullptr;
  bool lost = false;  // true if the next lines belong to no sound, and this has already been reported
  std::string row;
  for (int count = 1; std::getline(in, row); ++count) {
    Line line{fileName + ":" + std::to_string(count), {}, {}};
    std::istringstream words(row);
    // A # starts a comment only as a word of its own, so notes such as F#3 stay whole. Options may
    // stand anywhere in the line, and the last one of the same name counts.
    for (std::string word; words >> word && word != "#";)
      if (auto equals = word.find('='); equals != std::string::npos)
        line.options[word.substr(0, equals)] = word.substr(equals + 1);
      else if (word != "|")
        line.words.push_back(word);
    // Blank lines and comments don't end a chapter. Since such lines are dropped here, each stored
    // line has a words[0], which later code uses without a check.
    if (line.words.empty()) continue;
    if (row[0] == ' ') {
      if (!chapter) {
        if (!std::exchange(lost, true)) fault(line, "belongs to no sound");
        continue;
      }
      chapter->lines.push_back(line);
      // Keeps the raw row, because digest() and the search for pan in file() work on the text. An
      // edited comment at the end of a row therefore changes the digest too.
      chapter->text += row + '\n';
      continue;
    }
    // Ends the previous chapter even if this heading turns out to be wrong, so that the lines
    // below it aren't added to the wrong sound.
    chapter = nullptr;
    auto& kind = line.words[0];
    if (line.words.size() != 2 || (kind != "sound" && kind != "music" && kind != "instrument")) {
      fault(line, "expected: sound PATH, music PATH or instrument NAME");
      lost = true;
      continue;
    }
    // Sounds and music share one set of names, while instruments have their own. A repeated name
    // is reported, and the later definition replaces the earlier one.
    auto& all = kind == "instrument" ? instrumentTexts_ : chapters_;
    if (all.count(line.words[1])) fault(line, line.words[1] + " is already defined");
    chapter = &(all[line.words[1]] = {line, {}, row});
    lost = false;
  }
}

std::vector<std::string> SoundBook::paths() const {
  std::vector<std::string> all;
  for (auto& [path, chapter] : chapters_) all.push_back(path);
  return all;
}

std::string SoundBook::digest(const std::string& path) const {
  constexpr auto MAKER = "3";  // increase this if a change of the code makes the same text sound different
  std::string all = MAKER + chapters_.at(path).text;
  // Includes all instruments, not just those that the sound uses, so a change to one of them
  // changes the digest of each sound.
  for (auto& [name, chapter] : instrumentTexts_) all += name + chapter.text;
  return std::to_string(std::hash<std::string>()(all));
}

double SoundBook::number(const Line& line, const std::string& option, const std::string& text) {
  char* end;
  double value = std::strtod(text.c_str(), &end);
  // The whole text must be a number: "1.5x" is an error, and so are "inf" and "nan". An empty text
  // needs its own check, as strtod() would stop at its end and seem to succeed.
  if (!text.empty() && *end == 0 && std::isfinite(value)) return value;
  fault(line, option + " must be a number, not \"" + text + "\"");
  return 0;
}
double SoundBook::number(const Line& line, const std::string& option, double otherwise) {
  auto at = line.options.find(option);
  // The default applies only if the option is missing. An unreadable value is reported and becomes
  // 0.
  return at == line.options.end() ? otherwise : number(line, option, at->second);
}

Glide SoundBook::pitch(const Line& line, const std::string& text) {
  auto parts = split(text, '>');
  double ends[2];
  for (size_t i = 0; i < 2; ++i) {
    // With a single part, both ends get the same pitch. Each end can be a note or a frequency:
    // "A4>220" glides from 440 to 220 Hz.
    auto& part = parts[std::min(i, parts.size() - 1)];
    int note = noteNumber(part);
    ends[i] = note >= 0 ? hertz(note) : number(line, "a pitch", part);
  }
  return {ends[0], ends[1]};
}

// `others` names options that the caller reads itself. They are accepted here without being
// stored, and only names that are in none of the tables are reported.
Layer SoundBook::layer(const Line& line, std::initializer_list<const char*> others) {
  static const std::map<std::string, double Layer::*> numbers{
      {"at", &Layer::at},         {"len", &Layer::length},     {"ratio", &Layer::ratio}, {"slide", &Layer::slide},
      {"attack", &Layer::attack}, {"decay", &Layer::decay},    {"vol", &Layer::volume},  {"pan", &Layer::pan},
      {"ring", &Layer::ring},     {"release", &Layer::release}};
  static const std::map<std::string, Glide Layer::*> glides{{"low", &Layer::low}, {"high", &Layer::high}};
  static const std::map<std::string, std::pair<double Layer::*, double Layer::*>> pairs{
      {"fm", {&Layer::fmRatio, &Layer::fmDepth}},
      {"wobble", {&Layer::wobble, &Layer::wobbleRate}},
      {"flutter", {&Layer::flutter, &Layer::flutterRate}}};
  Layer layer;
  for (auto& [name, text] : line.options) {
    if (auto n = numbers.find(name); n != numbers.end()) {
      layer.*n->second = number(line, name, text);
    } else if (auto g = glides.find(name); g != glides.end()) {
      layer.*g->second = pitch(line, text);
    } else if (auto p = pairs.find(name); p != pairs.end()) {
      // "fm=2:3" sets the ratio to 2 and the depth to 3. With "fm=2", the depth keeps its default.
      auto parts = split(text, ':');
      layer.*p->second.first = number(line, name, parts[0]);
      if (parts.size() > 1) layer.*p->second.second = number(line, name, parts[1]);
    } else if (std::none_of(others.begin(), others.end(), [&name = name](auto other) { return name == other; })) {
      fault(line, "unknown option " + name);
    }
  }
  return layer;
}

// ---- playing ---------------------------------------------------------------------------------------------------

const SoundBook::Notes* SoundBook::instrument(const Line& line, const std::string& name) {
  // Pointers to the kept instruments stay valid when others are added, because a std::map doesn't
  // move its elements. Errors in an instrument's lines are logged once, on its first use.
  if (auto made = instruments_.find(name); made != instruments_.end()) return &made->second;
  auto text = instrumentTexts_.find(name);
  if (text == instrumentTexts_.end()) {
    fault(line, "there is no instrument " + name);
    return nullptr;
  }
  auto& notes = instruments_[name];
  for (auto& one : text->second.lines) {
    Layer note = layer(one, {});
    if (!readWave(one.words[0], note.wave)) fault(one, "there is no wave " + one.words[0]);
    if (one.words.size() > 1) note.pitch = pitch(one, one.words[1]);
    notes.push_back(note);
  }
  return &notes;
}

// Adds a copy of each layer of the instrument, moved to the note's time. Volumes are multiplied,
// and pans are added. Of the note's other settings, only pitch, slide and length count; its
// filters, for example, are ignored.
void SoundBook::play(Notes& into, const Notes& instrument, const Layer& note) {
  for (Layer one : instrument) {
    one.at += note.at;
    one.volume *= note.volume;
    one.pan = std::clamp(one.pan + note.pan, -1.0, 1.0);
    // The slide, in semitones, moves only the end of the pitch: a note of 440 Hz with a slide of
    // -12 and a ratio of 1 ends at 220 Hz.
    if (one.pitch.from <= 0)  // drums keep the pitch that their instrument defines
      one.pitch = {note.pitch.from * one.ratio, note.pitch.to * one.ratio * std::exp2((one.slide + note.slide) / 12)};
    // The note's length reaches only layers that have neither a length nor a decay of their own.
    setLength(one, note.length);
    into.push_back(one);
  }
}

// Reads a line of a sound: a wave or an instrument, and optionally a sequence of pitches.
void SoundBook::sound(Notes& into, const Line& line) {
  Layer note = layer(line, {"every", "times", "step", "fade"});
  bool wave = readWave(line.words[0], note.wave);
  auto notes = wave ? nullptr : instrument(line, line.words[0]);
  if (!wave && !notes) return;
  std::vector<Glide> pitches;
  if (line.words.size() > 1)
    for (auto& text : split(line.words[1], ',')) pitches.push_back(pitch(line, text));
  // Without "times", each pitch is played once. With more repeats, the pitches start again:
  // "C4,E4" with times=5 gives C E C E C.
  size_t times = size_t(std::clamp(number(line, "times", double(std::max<size_t>(pitches.size(), 1))), 1.0, 200.0));
  double every = number(line, "every", 0.1), step = number(line, "step", 0), fade = number(line, "fade", 1);
  for (size_t i = 0; i < times; ++i) {
    Layer one = note;
    // Both changes build up with each repeat: step=12 doubles the frequency each time, and
    // fade=0.5 leaves a quarter of the volume for the third note.
    double up = std::exp2(step * double(i) / 12);
    if (!pitches.empty()) one.pitch = pitches[i % pitches.size()];
    one.pitch = {one.pitch.from * up, one.pitch.to * up};
    one.at += every * double(i);
    one.volume *= std::pow(fade, double(i));
    setLength(one, 0.1);
    if (wave)
      into.push_back(one);
    else
      play(into, *notes, one);
  }
}

// ---- music -----------------------------------------------------------------------------------------------------

struct SoundBook::Bars {
  std::vector<Chord> chords;  // one per bar
  double beats, beat;         // beats per bar, seconds per beat
  double swing;               // delay of the second half of each beat, as a share of half a beat

  double seconds(double atBeat) const {
    double whole = std::floor(atBeat), rest = atBeat - whole;
    // With swing=0.3 and 0.5 seconds per beat, beat 2.5 moves from 1.25 to (2.5 + 0.15) * 0.5 =
    // 1.325 seconds. Quarter steps at .25 and .75 are delayed by the same amount.
    return (whole + rest + (rest > 0.2 && rest < 0.8 ? swing / 2 : 0)) * beat;
  }
};

// Reads "pattern INSTRUMENT STEPS". In the steps, digits are tones of the bar's chord, c plays all of them, x is a beat
// of a drum (X loud, o soft), - holds the previous note, and . is silence. The steps are repeated in all bars, or in
// those that an option like "bars=1-4,9" lists.
void SoundBook::pattern(Notes& into, const Line& line, const Bars& bars) {
  Layer note = layer(line, {"bars", "octave", "step"});
  auto notes = line.words.size() == 3 ? instrument(line, line.words[1]) : nullptr;
  if (!notes) return fault(line, "expected: pattern INSTRUMENT STEPS");
  std::string steps = line.words[2];
  std::erase(steps, '|');
  // The lower limit matters because the loop over a bar advances by this value and wouldn't end
  // with 0.
  double step = std::max(number(line, "step", 0.5), 0.05);
  double bar = double(steps.size()) * step / bars.beats;  // number of bars that the steps fill, possibly below 1
  // Eight steps of half a beat fill one bar of four beats, and four steps fit into it twice. Six
  // fill 0.75 bars, and 1 / 0.75 isn't whole, so they are reported, but still played.
  if (std::abs(std::remainder(bar < 1 ? 1 / bar : bar, 1)) > 1e-6) fault(line, "the steps don't fill whole bars");
  // Moves all tones into the octave that begins with this note, to avoid large jumps between chords.
  int lowest = 12 * (int(number(line, "octave", 4)) + 1) - 5;
  std::vector<bool> plays(bars.chords.size(), !line.options.count("bars"));
  if (line.options.count("bars"))
    for (auto& range : split(line.options.at("bars"), ',')) {
      auto ends = split(range, '-');
      int from = int(number(line, "bars", ends[0])), to = int(number(line, "bars", ends.back()));
      if (from < 1 || to > int(plays.size())) return fault(line, "there is no bar " + range);
      for (int bar = from; bar <= to; ++bar) plays[size_t(bar - 1)] = true;
    }
  // Position in the steps. It runs on from bar to bar, so that a pattern can span several bars,
  // and starts again after a bar that is left out.
  size_t at = 0;
  for (size_t bar = 0; bar < plays.size(); ++bar) {
    if (!plays[bar]) {
      at = 0;
      continue;
    }
    auto& chord = bars.chords[bar];
    // For octave 4, `lowest` is 55, so tones fall between 55 and 66: a C becomes 60, a B becomes
    // 59. Adding 12 is necessary because % gives negative results for negative numbers.
    auto fold = [&](int tone) { return lowest + ((chord.root + tone - lowest) % 12 + 12) % 12; };
    // The tolerance prevents an additional step when the sum of the steps ends slightly below the
    // bar's length.
    for (double beat = 0; beat < bars.beats - 1e-6; beat += step, ++at) {
      char what = steps[at % steps.size()];
      if (what == '.' || what == '-') continue;
      // Counts the note and the dashes after it, also across the end of the steps: "0--." gives 3.
      // The limit stops the search after one round.
      size_t held = 1;
      while (held < steps.size() && steps[(at + held) % steps.size()] == '-') ++held;
      std::vector<int> tones;
      int count = int(chord.tones.size());
      // A chord is folded tone by tone, but digits climb from the folded root. With C major in
      // octave 4, the digit 4 is the second tone an octave higher: 60 + 4 + 12 = 76. `count` isn't
      // 0, since music() gives even unknown chords a tone.
      if (what == 'c')
        for (int tone : chord.tones) tones.push_back(fold(tone));
      else if (what >= '0' && what <= '9')
        tones.push_back(fold(0) + chord.tones[size_t((what - '0') % count)] + (what - '0') / count * 12);
      else if (std::string("xXo").find(what) != std::string::npos)
        tones.push_back(60);
      else
        return fault(line, std::string("unknown step ") + what);
      for (int tone : tones) {
        Layer one = note;
        size_t number = into.size();
        one.pitch = {hertz(tone), hertz(tone)};
        one.length = double(held) * step * bars.beat;
        // Shifts the note by up to 5 milliseconds, but not to before the beginning of the track.
        one.at += std::max(bars.seconds(double(bar) * bars.beats + beat) + jitter(number) * 0.005, 0.0);
        one.volume *= (what == 'X' ? 1.4 : what == 'o' ? 0.5 : beat == 0 ? 1.1 : 1) * (1 + jitter(number + 7) * 0.1);
        play(into, *notes, one);
      }
    }
  }
}

// Reads "tune INSTRUMENT C5:2 D5 -:1 …": notes and rests with their lengths in beats. The tune begins with the first
// bar, or with the one that an option like "bar=9" selects.
void SoundBook::tune(Notes& into, const Line& line, const Bars& bars) {
  Layer note = layer(line, {"bar"});
  auto notes = line.words.size() > 2 ? instrument(line, line.words[1]) : nullptr;
  if (!notes) return fault(line, "expected: tune INSTRUMENT NOTES");
  // Bars count from 1: with four beats per bar, bar=9 begins at beat 32.
  double beat = (number(line, "bar", 1) - 1) * bars.beats;
  for (size_t i = 2; i < line.words.size(); ++i) {
    auto parts = split(line.words[i], ':');
    double beats = parts.size() > 1 ? number(line, "a note", parts[1]) : 1;
    if (parts[0] != "-") {
      Layer one = note;
      one.pitch = pitch(line, parts[0]);
      // Ends the note slightly early, which leaves a gap before the next one.
      one.length = beats * bars.beat * 0.95;
      one.at += std::max(bars.seconds(beat) + jitter(into.size()) * 0.006, 0.0);
      one.volume *= 1 + jitter(into.size() + 3) * 0.08;
      play(into, *notes, one);
    }
    beat += beats;
  }
  if (std::abs(std::remainder(beat, bars.beats)) > 1e-6) fault(line, "doesn't end with a bar");
  // The track is circular, so notes after its end would sound over its beginning.
  if (beat > double(bars.chords.size()) * bars.beats + 1e-6) fault(line, "goes on after the last bar");
}

Track SoundBook::music(const Chapter& chapter) {
  Bars bars{{},
            number(chapter.head, "beats", 4),
            60 / std::max(number(chapter.head, "tempo", 100), 20.0),
            number(chapter.head, "swing", 0)};
  // Chords are collected before anything is played, because their number defines the length of the
  // piece, and patterns may stand above them.
  for (auto& line : chapter.lines)
    for (size_t i = 1; line.words[0] == "chords" && i < line.words.size(); ++i) {
      bars.chords.push_back(chordOf(line.words[i]));
      if (bars.chords.back().tones.empty()) {
        fault(line, "there is no chord " + line.words[i]);
        bars.chords.back().tones = {0};
      }
    }
  if (bars.chords.empty()) fault(chapter.head, "no chords, and so no bars");
  Notes notes;
  for (auto& line : chapter.lines)
    if (line.words[0] == "pattern")
      pattern(notes, line, bars);
    else if (line.words[0] == "tune")
      tune(notes, line, bars);
    else if (line.words[0] != "chords")
      fault(line, "expected: chords, pattern or tune");
  // Eight chords with four beats at tempo 100 give 8 * 4 * 0.6 = 19.2 seconds. In a circular
  // track, notes that ring past the end continue at the beginning, so that the loop has no gap.
  Track track(std::max(double(bars.chords.size()), 1.0) * bars.beats * bars.beat, true);
  for (size_t i = 0; i < notes.size(); ++i) track.add(notes[i], uint32_t(i));
  return track;
}

// ---- files -----------------------------------------------------------------------------------------------------

Track SoundBook::render(const std::string& path) {
  auto& chapter = chapters_.at(path);
  bool isMusic = chapter.head.words[0] == "music";
  layer(chapter.head, {"loud", "room", "quality", "tempo", "beats", "swing"});  // only reports unknown options
  double room = number(chapter.head, "room", 0);
  Track track(0);
  if (isMusic) {
    track = music(chapter);
  } else {
    Notes notes;
    for (auto& line : chapter.lines) sound(notes, line);
    double end = 0.02;
    for (auto& note : notes) end = std::max(end, note.at + note.seconds());
    // The room gets 1.2 seconds more for its echoes. Whatever lies beyond 30 seconds is cut off.
    track = Track(std::min(end + (room > 0 ? 1.2 : 0), 30.0));
    for (size_t i = 0; i < notes.size(); ++i) track.add(notes[i], uint32_t(i));
  }
  track.addRoom(room);
  // Comes after the room, since echoes change the loudness. `lacks` is the number of decibels
  // still missing: with loud=-10 and 2.3 missing, the message suggests -13.
  double loud = number(chapter.head, "loud", isMusic ? -20 : -16), lacks = track.level(loud, HIGHEST);
  if (lacks > 0.5)
    fault(chapter.head, "can't be so loud: its peaks allow " + std::to_string(int(std::floor(loud - lacks))));
  // Trimming needs the final volume, because it looks for the last sample above a fixed limit.
  // Music keeps its full length, or the loop would lose its rhythm.
  if (!isMusic) track.trim();
  return track;
}

std::string SoundBook::file(const std::string& path) {
  Track track = render(path);
  auto& head = chapters_.at(path).head;
  if (head.words[0] == "music") return encodeOgg(track.samples, synth::RATE, 2, number(head, "quality", 0.1));
  // Sounds are stereo only if their own text sets a pan. Others are reduced to the average of both
  // sides.
  if (chapters_.at(path).text.find(" pan=") != std::string::npos)
    return encodeOgg(track.samples, synth::RATE, 2, number(head, "quality", 0.2));
  std::vector<float> middle(track.frames());
  for (size_t i = 0; i < middle.size(); ++i) middle[i] = (track.samples[i * 2] + track.samples[i * 2 + 1]) / 2;
  return encodeOgg(middle, synth::RATE, 1, number(head, "quality", 0.2));
}
