#pragma once
// What an art class is made of: children on a timeline, as data. Made by the SVG reader, stored in packages, shown by
// Clip. One class serves all its instances and never changes.
#include <optional>

#include "runtime/display/clip.h"
#include "runtime/pixels/drawing.h"
#include "runtime/text/text_field.h"

struct ArtText {
  std::string text;
  TextFormat format;
  double width = 0, height = 0;  // of the field; 0: as its text needs
  bool wraps = false, input = false;
  double edgeWidth = 0;
  uint32_t edgeColour = 0;
};

struct ArtKey {  // how far a child has moved from its place when the timeline reaches a frame
  int frame = 1;
  double x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0, alpha = 1;
  enum Ease : uint8_t { LINEAR, IN, OUT, IN_OUT, HOLD } ease = LINEAR;  // on the way to the next key
  Matrix matrix() const;
};

struct ArtChild {
  std::string name;
  Matrix matrix;
  double alpha = 1;
  struct Span {
    int first, last;
  };
  std::vector<Span> spans;   // the frames on which it is there; none: all
  std::vector<ArtKey> keys;  // none: it stays in its place
  int mask = -1;             // the child that clips it
  // One of these:
  Ref<const Drawing> drawing;
  std::optional<Rect> nineSlice;  // of the drawing
  Ref<const ArtText> text;        // its matrix leads to the start, middle or end of the first line
  Ref<const ArtClass> clip;       // a part of this class with a timeline of its own
  std::string className;          // another art class
  std::string caption;            // for that class, see Clip::caption()
  std::string start;              // the frame or label on which it stands, instead of playing

  bool on(int frame) const;
  ArtKey at(int frame) const;
};

struct ArtClass {
  std::string name;  // none for parts of a class
  int frames = 1;
  std::vector<FrameLabel> labels;  // in the order of their frames
  struct Mark {
    int frame;
    std::string signal;  // sent as an event when the clip comes to this frame; none: the clip stops there
  };
  std::vector<Mark> marks;
  struct Loop {
    int last, first;
  };
  std::vector<Loop> loops;         // after the last frame of a stretch comes its first again
  std::vector<ArtChild> children;  // back to front
  Rect page;                       // what the drawing shows in a browser; not stored in packages
  std::string picture, sound;      // the bytes of a file, for classes that aren't drawn
};

// A package holds classes by name; one class may have several. Reading checks every size and throws
// std::runtime_error.
using NamedArt = std::vector<std::pair<std::string, Ref<const ArtClass>>>;
std::string packArt(const NamedArt& classes);
struct PackedArt {  // where a class lies in the bytes of its package
  std::string name;
  size_t from, size;
};
std::vector<PackedArt> listPackedArt(const std::string& package);
Ref<const ArtClass> unpackArt(const std::string& package, const PackedArt& which);
