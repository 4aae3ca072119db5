#pragma once
// Creates sound files from the texts in content/sounds/, which content/sounds/README.md explains. Used by the packer.
// The game only plays the files.
#include <map>
#include <string>
#include <vector>

#include "workshop/synth/voice.h"

class SoundBook {
 public:
  void read(const std::string& text, const std::string& fileName);  // call once per file; instruments are shared
  std::vector<std::string> paths() const;                           // paths of all sounds and pieces of music
  synth::Track render(const std::string& path);
  std::string file(const std::string& path);          // returns the sound as an Ogg file
  std::string digest(const std::string& path) const;  // changes if the file must be created again
  int faults() const { return faults_; }              // number of errors, which were logged

 private:
  struct Line {
    std::string place;  // file and line, for the log
    std::vector<std::string> words;
    std::map<std::string, std::string> options;
  };
  struct Chapter {
    Line head;
    std::vector<Line> lines;
    std::string text;
  };
  using Notes = std::vector<synth::Layer>;
  struct Bars;

  void fault(const Line& line, const std::string& text);
  double number(const Line& line, const std::string& option, double otherwise);
  double number(const Line& line, const std::string& option, const std::string& text);
  synth::Glide pitch(const Line& line, const std::string& text);
  synth::Layer layer(const Line& line, std::initializer_list<const char*> others);  // reads the line's options
  const Notes* instrument(const Line& line, const std::string& name);
  void play(Notes& into, const Notes& instrument, const synth::Layer& note);
  void sound(Notes& into, const Line& line);
  void pattern(Notes& into, const Line& line, const Bars& bars);
  void tune(Notes& into, const Line& line, const Bars& bars);
  synth::Track music(const Chapter& chapter);

  std::map<std::string, Chapter> chapters_, instrumentTexts_;
  std::map<std::string, Notes> instruments_;
  int faults_ = 0;
};
