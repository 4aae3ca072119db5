/*
 * Uploads pictures on demand and remembers where each one lies, keyed by its address. of()
 * compares stamps, so an unchanged picture costs only a lookup, while a new one gets its position
 * from place(). nextFrame() has to come before a frame's calls of of(), because it may free
 * textures that earlier Spots refer to.
 */
#include "runtime/display/gpu_textures.h"

#include <algorithm>

#include "runtime/pixels/spares.h"

namespace {
constexpr int PAGE = 1024, PAGED = 256;
size_t sizeOf(int width, int height) { return size_t(width) * size_t(height) * 4; }
}  // namespace

GLuint GpuTextures::make(int width, int height) {
  GLuint texture = 0;
  glGenTextures(1, &texture);
  glBindTexture(GL_TEXTURE_2D, texture);
  for (auto filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
  return texture;
}

const GpuTextures::Spot& GpuTextures::of(const Pixels& pixels) {
  auto [at, fresh] = spots_.try_emplace(&pixels);
  auto& spot = at->second;
  if (spot.stamp != pixels.stamp) {
    if (pixels.data.empty()) created_ += size_t(pixels.width) * size_t(pixels.height);
    pixels.whole();
    if (!fresh && (spot.width != pixels.width || spot.height != pixels.height)) {
      // The stored entry belongs to a picture that was freed. The new picture has the same address.
      if (!spot.shared) end(spot.texture);
      fresh = true;
    }
    if (fresh) spot = place(pixels.width, pixels.height);
    glBindTexture(GL_TEXTURE_2D, spot.texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, spot.x, spot.y, pixels.width, pixels.height, GL_RGBA, GL_UNSIGNED_BYTE,
                    pixels.data.data());
    spot.stamp = pixels.stamp;
    if (Spares::gpuHasCopies && !spot.shared) pixels.free();
  }
  spot.used = frame_;
  return spot;
}

GpuTextures::Spot GpuTextures::place(int width, int height) {
  auto fresh = [&](int wide, int high) {
    GLuint texture = make(wide, high);
    textures_[texture] = {sizeOf(wide, high)};
    bytes_ += sizeOf(wide, high);
    return texture;
  };
  Spot spot{0, 0, 0, width, height, width <= PAGED && height <= PAGED};
  if (spot.shared) {
    // With x_ at 900, a picture 200 wide would end at 1100, beyond 1024, so it starts a new row at
    // x 0, below the tallest picture of the previous row.
    if (x_ + width > PAGE) x_ = 0, y_ += std::exchange(row_, 0);
    if (!page_ || y_ + height > PAGE) page_ = fresh(PAGE, PAGE), x_ = y_ = row_ = 0;
    row_ = std::max(row_, height);
    spot.texture = page_, spot.x = std::exchange(x_, x_ + width), spot.y = y_;
  } else {
    spot.texture = fresh(width, height);
  }
  // Nothing is subtracted when a picture gives up its place on a page, so abandoned areas count as
  // not shown and the page is freed sooner.
  textures_[spot.texture].held += sizeOf(width, height);
  return spot;
}

void GpuTextures::end(GLuint texture) {
  glDeleteTextures(1, &texture);
  bytes_ -= textures_[texture].bytes;
  textures_.erase(texture);
  // Otherwise place() would go on handing out positions in the deleted texture.
  if (page_ == texture) page_ = 0;
}

void GpuTextures::nextFrame() {
  // Runs before the frame number rises, because keepBudget() recognises the last frame's pictures
  // by that number.
  if (bytes_ > BUDGET) keepBudget();
  ++frame_;
  created_ = 0;
}

// Frees whole textures, the least recently used first. A texture of which the last frame showed less than half may be
// freed as well; what is still needed of it is uploaded again.
void GpuTextures::keepBudget() {
  for (auto& [_, texture] : textures_) texture.shown = texture.used = 0;
  for (auto& [_, spot] : spots_) {
    auto& texture = textures_[spot.texture];
    texture.used = std::max(texture.used, spot.used);
    if (spot.used == frame_) texture.shown += sizeOf(spot.width, spot.height);
  }
  std::vector<std::pair<uint32_t, GLuint>> idle;
  // A texture with a single picture is shown in full or not at all, so it stays if the last frame
  // used it.
  for (auto& [name, texture] : textures_)
    if (texture.shown * 2 < texture.held) idle.push_back({texture.used, name});
  std::sort(idle.begin(), idle.end());
  for (auto [_, name] : idle)
    if (bytes_ > BUDGET * 3 / 4) end(name);
  // Without its entry, a picture counts as fresh in of() and is placed and uploaded again.
  std::erase_if(spots_, [&](auto& entry) { return !textures_.contains(entry.second.texture); });
}
