#pragma once
// Converts live art to frames, which BitFactory caches.
#include "framework/frames/bit_frame.h"
#include "runtime/display/node.h"

class Clip;
struct ArtClass;

class FrameCatcher {
 public:
  // Captures the current look, cropped to what is visible. A rotated object is captured with its rotation; afterwards
  // it is the topmost child of its parent.
  static Ref<BitFrame> catchFrame(const Ref<Node>& disobj);
  // Captures every frame of a clip, and advances nested clips as well. The clip ends at its last frame.
  static Ref<FrameCollector> catchFrameCollector(const Ref<Clip>& clip);
  // Captures an art class as ArtFrames. The frames are coarse if fine ones would take much memory.
  static Ref<FrameCollector> catchArt(const Ref<const ArtClass>& art);
  static void step(Clip& clip);  // advances by one frame, together with all clips that play inside
  // Frame i shows the object rotated by i × 360 / num degrees.
  static Ref<FrameCollector> catchRotationCache(const Ref<Node>& dis, int num);
};
