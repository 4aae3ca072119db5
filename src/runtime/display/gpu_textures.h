#pragma once
// The pictures in GPU memory. Small ones share textures ("pages"), so that many are drawn with one call. If all
// textures together exceed a budget, those that haven't been drawn for longest are freed. All of them are lost when the
// GPU context ends.
#include <GLES3/gl3.h>

#include <unordered_map>

#include "runtime/pixels/bitmap.h"

class GpuTextures {
 public:
  static constexpr size_t BUDGET = 96 << 20;  // exceeded only if a single frame needs more
  struct Spot {
    GLuint texture;
    int x, y;  // position in the texture
    int width, height;
    bool shared;
    uint64_t stamp = 0;  // Pixels::stamp at the time of the upload
    uint32_t used = 0;   // the last frame that showed the picture
  };

  void nextFrame();
  size_t created() const { return created_; }  // number of freed pixels that this frame had to create again
  // Returns the position of a picture in its texture. Uploads the picture if it is new or has changed.
  const Spot& of(const Pixels& pixels);
  static GLuint make(int width, int height);

 private:
  struct Texture {
    size_t bytes, held = 0;  // `bytes`: total size; `held`: size of the pictures in it
    size_t shown = 0;        // size of the pictures that the last frame showed
    uint32_t used = 0;
  };
  Spot place(int width, int height);
  void end(GLuint texture);
  void keepBudget();

  std::unordered_map<const Pixels*, Spot> spots_;
  std::unordered_map<GLuint, Texture> textures_;
  size_t bytes_ = 0;
  GLuint page_ = 0;              // the page that is being filled, row by row
  int x_ = 0, y_ = 0, row_ = 0;  // position of the next picture, and height of its row
  uint32_t frame_ = 0;
  size_t created_ = 0;
};
