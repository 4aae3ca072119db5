#pragma once
// Turns live art into frames. BitFactory keeps what it makes.
#include "framework/frames/bit_frame.h"
#include "runtime/display/node.h"

class Clip;
struct ArtClass;

class FrameCatcher {
 public:
  // The current look, cropped to what is visible. A turned object is taken with its turn and is then the topmost child
  // of its parent.
  static Ref<BitFrame> catchFrame(const Ref<Node>& disobj);
  // Every frame of a clip, nested clips stepped along; the clip ends at its last frame.
  static Ref<FrameCollector> catchFrameCollector(const Ref<Clip>& clip);
  // The same of an art class, as ArtFrames: coarse ones, where fine ones would take much memory.
  static Ref<FrameCollector> catchArt(const Ref<const ArtClass>& art);
  static void step(Clip& clip);  // one frame on, with all that plays inside it
  // Frame i shows the object turned by i × 360 / num degrees.
  static Ref<FrameCollector> catchRotationCache(const Ref<Node>& dis, int num);
};
