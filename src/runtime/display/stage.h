#pragma once
// The top of the display tree, fitted to the window. Content beyond its edges is drawn and takes input too.
#include "runtime/display/node.h"

class TextField;

class Stage : public Container {
 public:
  enum class ScaleMode { NONE, SHOW_ALL };  // stage size = window size · = design size, scaled to fit
  enum class Align { CENTER, TOP_LEFT, TOP, BOTTOM, LEFT, RIGHT };  // where the rest of the window falls
  enum class DisplayState { NORMAL, FULL, FULL_WITH_KEYS };
  enum class Quality { LOW, HIGH };  // low: frames are drawn smaller, and stretched

  static Ref<Stage> getIns();  // the one stage

  // Takes effect inside the call; "resize" follows at the next frame, if the size differs then.
  ScaleMode scaleMode() const { return scaleMode_; }
  void scaleMode(ScaleMode mode);
  void align(Align a);
  double stageWidth() const;  // in stage pixels; width() is that of the content
  double stageHeight() const;
  Point designSize{640, 1136};
  void windowSize(int width, int height);  // device pixels; the window and tests set it
  int windowWidth() const { return windowWidth_; }
  int windowHeight() const { return windowHeight_; }
  Matrix deviceMatrix() const;  // from stage pixels to device pixels
  Rect seen() const;            // all that the window shows, in stage pixels
  Rect kept;                    // what it shows whole, whatever its shape; empty: the design

  DisplayState displayState() const { return displayState_; }
  void displayState(DisplayState state);
  Quality quality = Quality::HIGH;

  Ref<Node> focus() const;  // the field that is typed into
  void focus(const Ref<Node>& node);

  void requestRender();  // one "render" notice to all nodes on the stage before the next drawing

  // The frame as it is now, in device pixels. Draws only when something has changed.
  Ref<Bitmap> picture();
  const DrawList& list();  // the same, not drawn yet; what it names lives until the next frame is built
  int frameWidth() const { return frameSide(windowWidth_); }  // of that list
  int frameHeight() const { return frameSide(windowHeight_); }
  double frameScale() const { return fit(frameWidth(), frameHeight()).a; }  // its pixels for a stage pixel

  ~Stage() override;

 protected:
  void created() override;

 private:
  void frame();
  void notifyRender();
  int frameSide(int ofWindow) const;
  Matrix fit(int width, int height) const;  // from stage pixels to a picture of that size
  ScaleMode scaleMode_ = ScaleMode::SHOW_ALL;
  Align align_ = Align::CENTER;
  DisplayState displayState_ = DisplayState::NORMAL;
  int windowWidth_ = 640, windowHeight_ = 1136;
  Point sentSize_;
  bool renderRequested_ = false;
  Weak<Node> focus_;
  DrawList list_;
  Canvas canvas_;
};
