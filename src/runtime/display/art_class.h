#pragma once
// The data of an art class: children on a timeline. It is created by the SVG reader, stored in packages, and shown by
// Clip. All instances share one ArtClass, which never changes.
#include <optional>

#include "runtime/display/clip.h"
#include "runtime/pixels/drawing.h"
#include "runtime/text/text_field.h"

struct ArtText {
  std::string text;
  TextFormat format;
  double width = 0, height = 0;  // size of the text field; 0: as large as its text
  bool wraps = false, input = false;
  double edgeWidth = 0;
  uint32_t edgeColour = 0;
};

struct ArtKey {  // a keyframe: how far a child has moved from its place when the timeline reaches `frame`
  int frame = 1;
  double x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0, alpha = 1;
  enum Ease : uint8_t { LINEAR, IN, OUT, IN_OUT, HOLD } ease = LINEAR;  // applies between the previous key and this one
  Matrix matrix() const;
};

struct ArtChild {
  std::string name;
  Matrix matrix;
  double alpha = 1;
  struct Span {
    int first, last;
  };
  std::vector<Span> spans;   // the frames in which the child is present; empty: all
  std::vector<ArtKey> keys;  // empty: the child stays in its place
  int mask = -1;             // index of the child that clips this one; -1: none
  // One of these is set:
  Ref<const Drawing> drawing;
  std::optional<Rect> nineSlice;  // the part of the drawing that stretches
  Ref<const ArtText> text;        // the child's matrix positions the start, middle or end of its first line
  Ref<const ArtClass> clip;       // a part of this class with its own timeline
  std::string className;          // name of another art class, which the child shows
  std::string caption;            // text for the caption fields of that class, see Clip::caption()
  std::string start;              // the frame or label at which the clip is stopped; empty: it plays

  bool on(int frame) const;
  ArtKey at(int frame) const;
};

struct ArtClass {
  std::string name;  // empty for parts of a class
  int frames = 1;
  std::vector<FrameLabel> labels;  // in the order of their frames
  struct Mark {
    int frame;
    std::string signal;  // sent as an event when the clip reaches this frame; empty: the clip stops there
  };
  std::vector<Mark> marks;
  struct Loop {
    int last, first;
  };
  std::vector<Loop> loops;         // after frame `last`, the clip continues with frame `first`
  std::vector<ArtChild> children;  // back to front
  Rect page;                       // the area of the drawing that a browser shows; not stored in packages
  std::string picture, sound;      // the bytes of the file, if the class is a picture or a sound
};

// A package contains classes by name; a class may have several names. Reading checks all sizes and throws
// std::runtime_error if the data is damaged.
using NamedArt = std::vector<std::pair<std::string, Ref<const ArtClass>>>;
std::string packArt(const NamedArt& classes);
struct PackedArt {  // position of a class in the bytes of its package
  std::string name;
  size_t from, size;
};
std::vector<PackedArt> listPackedArt(const std::string& package);
Ref<const ArtClass> unpackArt(const std::string& package, const PackedArt& which);
