#pragma once
// The root of the display tree, scaled to fit the window. Content beyond its edges is also drawn and takes input.
#include "runtime/display/node.h"
#include "runtime/pixels/canvas.h"

class TextField;

class Stage : public Container {
 public:
  // NONE: the stage has the window's size. SHOW_ALL: it has the design size and is scaled to fit.
  enum class ScaleMode { NONE, SHOW_ALL };
  // Where the stage is placed in a window with other proportions.
  enum class Align { CENTER, TOP_LEFT, TOP, BOTTOM, LEFT, RIGHT };
  enum class DisplayState { NORMAL, FULL, FULL_WITH_KEYS };
  enum class Quality { LOW, HIGH };  // LOW: frames are drawn smaller and then stretched

  static Ref<Stage> getIns();  // the only stage

  // Takes effect immediately. If the size has changed, "resize" is sent in the next frame.
  ScaleMode scaleMode() const { return scaleMode_; }
  void scaleMode(ScaleMode mode);
  void align(Align a);
  double stageWidth() const;  // in stage pixels; width() is the width of the content
  double stageHeight() const;
  Point designSize{640, 1136};
  void windowSize(int width, int height);  // in device pixels; called by the window and by tests
  int windowWidth() const { return windowWidth_; }
  int windowHeight() const { return windowHeight_; }
  Matrix deviceMatrix() const;  // from stage pixels to device pixels
  Rect seen() const;            // the area that the window shows, in stage pixels
  Rect safeArea;                // the area that is visible in a window of any shape; empty: the design size

  DisplayState displayState() const { return displayState_; }
  void displayState(DisplayState state);
  Quality quality = Quality::HIGH;

  Ref<Node> focus() const;  // the node that receives key events, usually a text field
  void focus(const Ref<Node>& node);

  void requestRender();  // sends "render" once to all nodes on the stage, before the next drawing

  // The current frame, in device pixels. Draws only if something has changed.
  Ref<Bitmap> picture();
  // Returns what must be drawn for the current frame. The pictures in the list stay valid until the next list is built.
  const DrawList& list();
  int frameWidth() const { return frameSide(windowWidth_); }  // size of a frame that is drawn from list()
  int frameHeight() const { return frameSide(windowHeight_); }
  double frameScale() const { return fit(frameWidth(), frameHeight()).a; }  // frame pixels per stage pixel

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
