#pragma once
// What an art class is made of: children on a timeline, as data. Made by the SVG reader, stored in packages, shown by
// Clip. One class serves all its instances and never changes.
#include <optional>

#include "runtime/bitmap.h"
#include "runtime/clip.h"
#include "runtime/drawing.h"
#include "runtime/text_field.h"

struct ArtText {
  std::string text;
  TextFormat format;
  double width = 0, height = 0;  // of the field; 0: as its text needs
  bool wraps = false, input = false;
  double edgeWidth = 0;
  uint32_t edgeColour = 0;
};

// Where a child stands from a frame on, until the next key is reached.
struct ArtKey {
  int frame = 1;
  double x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0, skew = 0, alpha = 1;
  enum Ease : uint8_t { HOLD, LINEAR, IN, OUT, IN_OUT } ease = HOLD;  // on the way to the next key
};

struct ArtChild {
  std::string name;
  struct Span {
    int first, last;
  };
  std::vector<Span> spans;   // frames on which it is there; none: on all
  std::vector<ArtKey> keys;  // at least one
  // One of these:
  Ref<const Drawing> drawing;
  Ref<const ArtText> text;
  Ref<const ArtClass> clip;  // a part of this class with a timeline of its own
  std::string className;     // another art class
  std::string caption;       // goes into the text fields named "caption" of that class
  std::optional<Rect> nineSlice;
  std::string mask;  // the sibling that clips it

  bool on(int frame) const;
  ArtKey at(int frame) const;
};

struct ArtClass {
  std::string name;  // none for parts of a class
  int frames = 1;
  std::vector<FrameLabel> labels;  // in the order of their frames
  struct Mark {
    int frame;
    std::string signal;  // sent as an event on that frame; none: the clip stops there
  };
  std::vector<Mark> marks;
  struct Loop {
    int last, first;
  };
  std::vector<Loop> loops;         // stretches that repeat: after `last` comes `first`
  std::vector<ArtChild> children;  // back to front
  std::optional<Rect> nineSlice;   // of the whole class: its instances are shapes
  std::string picture, sound;      // the bytes of a file, for classes that aren't drawn
};

std::string packArt(const std::vector<Ref<const ArtClass>>& classes);
