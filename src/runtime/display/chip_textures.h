#pragma once
// The pictures that lie on the graphics chip. Small ones share pages, so that many are drawn in one go. Their bytes are
// counted: beyond a budget those go that nobody has drawn for longest. All of them end with the chip's context.
#include <GLES3/gl3.h>

#include <unordered_map>

#include "runtime/pixels/bitmap.h"

class ChipTextures {
 public:
  static constexpr size_t BUDGET = 96 << 20;  // only what a single frame shows may exceed it
  struct Spot {
    GLuint texture;
    int x, y;  // in it
    int width, height;
    bool shared;
    uint64_t stamp = 0;  // of the pixels that it got
    uint32_t used = 0;   // the frame
  };

  void nextFrame();
  // Where a picture lies. It is brought there when it is new or has changed.
  const Spot& of(const Pixels& pixels);
  static GLuint make(int width, int height);

 private:
  struct Texture {
    size_t bytes, held = 0;  // all of it, and what pictures have taken
    size_t shown = 0;        // of that by the last frame
    uint32_t used = 0;
  };
  Spot place(int width, int height);
  void end(GLuint texture);
  void keepBudget();

  std::unordered_map<const Pixels*, Spot> spots_;
  std::unordered_map<GLuint, Texture> textures_;
  size_t bytes_ = 0;
  GLuint page_ = 0;              // the one that is being filled, row by row
  int x_ = 0, y_ = 0, row_ = 0;  // where the next picture comes to lie, and how high its row is
  uint32_t frame_ = 0;
};
