#include "runtime/pixels/shades.h"

#include <algorithm>
#include <cstring>

#include "runtime/pixels/bitmap.h"

namespace {
// Side in pixels; a block has 256 pixels, so their sum is 256 times their mean.
constexpr int BLOCK = 16, HALF = BLOCK / 2;
// If the shades in a block and its neighbours differ by more than this, they contain an outline, and the block isn't
// smoothed.
constexpr int SOFT = 32;
constexpr int STEP = 2;  // shades; pixels that differ much more from the mean are left as they are

using Eight = uint8_t __attribute__((vector_size(8)));  // the channels of two pixels
using Sums = uint16_t __attribute__((vector_size(16)));
using Shades = int16_t __attribute__((vector_size(16)));

Eight least(Eight a, Eight b) { return a < b ? a : b; }
Eight most(Eight a, Eight b) { return a > b ? a : b; }

template <class Parts>
Parts swapped(Parts two) {
  return __builtin_shufflevector(two, two, 4, 5, 6, 7, 0, 1, 2, 3);
}
template <class Parts, class From>
Parts load(const From* from) {
  Parts parts;
  std::memcpy(&parts, from, sizeof parts);
  return parts;
}

// Returns for each block whether the block and all its neighbours contain only soft shades.
std::vector<char> softBlocks(const Pixels& pixels, int across, int down) {
  struct Range {
    Eight low = Eight{} + 255, high = {};
  };
  std::vector<Range> ranges(size_t(across) * size_t(down));
  for (int y = 0; y < down * BLOCK; y += 4)  // a sample of the rows is sufficient
    for (int x = 0; x < across * BLOCK; x += 2) {
      auto two = load<Eight>(pixels.row(y) + x);
      auto& range = ranges[size_t(y / BLOCK * across + x / BLOCK)];
      range = {least(range.low, two), most(range.high, two)};
    }
  std::vector<char> soft(ranges.size());
  for (int y = 1; y + 1 < down; ++y)
    for (int x = 1; x + 1 < across; ++x) {
      Range around;
      for (int i = 0; i < 9; ++i) {
        auto& one = ranges[size_t((y + i / 3 - 1) * across + x + i % 3 - 1)];
        around = {least(around.low, one.low), most(around.high, one.high)};
      }
      Eight low = least(around.low, swapped(around.low)), apart = most(around.high, swapped(around.high)) - low;
      soft[size_t(y * across + x)] = low[3] == 255 && std::max({apart[0], apart[1], apart[2]}) <= SOFT;
    }
  return soft;
}

// Moves each pixel in a row of a block towards the mean of the area around it. If the mean is between two shades, the
// dithering pattern decides which of them is used.
void smoothRow(uint32_t* row, const uint16_t* columns, const Sums* pattern) {
  Sums first{};
  for (int x = -HALF; x < HALF; x += 2) first += load<Sums>(columns + 4 * x);
  auto grown = [&](int x) { return load<Sums>(columns + 4 * (x + HALF)) - load<Sums>(columns + 4 * (x - HALF)); };
  first += swapped(first);  // both halves now hold the sum around the first pixel
  Sums sums = first + __builtin_shufflevector(grown(0), Sums{}, 8, 9, 10, 11, 0, 1, 2, 3);
  for (int x = 0; x < BLOCK; x += 2) {
    Shades was = __builtin_convertvector(load<Eight>(row + x), Shades);
    Shades apart = Shades((sums + pattern[x / 2 % 2]) >> 8) - was, much = apart < 0 ? -apart : apart;
    much = much < 2 * STEP - much ? much : 2 * STEP - much;
    much = much > 0 ? much : Shades{};
    Eight now = __builtin_convertvector(was + (apart < 0 ? -much : much), Eight);
    std::memcpy(row + x, &now, sizeof now);
    sums += grown(x) + grown(x + 1);
  }
}
}  // namespace

void smoothShades(Pixels& pixels) {
  int across = pixels.width / BLOCK, down = pixels.height / BLOCK;
  auto soft = softBlocks(pixels, across, down);
  if (std::ranges::none_of(soft, [](char one) { return one; })) return;
  constexpr uint16_t ORDER[4][4] = {{0, 8, 2, 10}, {12, 4, 14, 6}, {3, 11, 1, 9}, {15, 7, 13, 5}};
  Sums pattern[4][2];
  for (int y = 0; y < 4; ++y)
    for (int x = 0; x < 4; ++x)
      for (int i = 0; i < 4; ++i) pattern[y][x / 2][x % 2 * 4 + i] = uint16_t(ORDER[y][x] * 16 + 8);

  // `columns` contains the sum of each column over the height of a block, and `kept` the original rows that are still
  // needed.
  size_t count = size_t(pixels.width) * 4;
  std::vector<uint16_t> columns(count);
  std::vector<uint8_t> kept(count * BLOCK);
  auto bring = [&](int y) {  // adds a row to the sums, and subtracts the one a block's height above
    auto row = reinterpret_cast<const uint8_t*>(pixels.row(y));
    auto old = &kept[count * size_t(y % BLOCK)];
    for (size_t i = 0; i < count; ++i) columns[i] = uint16_t(columns[i] + row[i] - std::exchange(old[i], row[i]));
  };
  for (int y = 0; y < BLOCK; ++y) bring(y);
  for (int y = HALF; y < down * BLOCK - HALF; ++y) {
    for (int x = 1; x + 1 < across; ++x)
      if (soft[size_t(y / BLOCK * across + x)])
        smoothRow(pixels.row(y) + x * BLOCK, &columns[size_t(x) * BLOCK * 4], pattern[y % 4]);
    bring(y + HALF);
  }
}
