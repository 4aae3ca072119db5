#include "runtime/pixels/pixel_runs.h"

#include <cstring>

namespace {
using Four = uint32_t __attribute__((vector_size(16)));  // four pixels
// Two of the four channels of four pixels. Each value has 16 bits.
using Parts = uint16_t __attribute__((vector_size(16)));
using Bytes = uint8_t __attribute__((vector_size(16)));
using Ints = int32_t __attribute__((vector_size(16)));
using Floats = float __attribute__((vector_size(16)));
using Longs = uint64_t __attribute__((vector_size(16)));
constexpr uint32_t EVEN = 0x00FF00FF;  // selects blue and red, or after a shift by 8 bits green and alpha

Four load(const uint32_t* from) {
  Four all;
  std::memcpy(&all, from, sizeof all);
  return all;
}
void store(uint32_t* to, Four all) { std::memcpy(to, &all, sizeof all); }

Parts even(Four c) { return Parts(c & EVEN); }
Parts odd(Four c) { return Parts(c >> 8 & EVEN); }
// Joins the channels that even() and odd() have separated, after a multiplication. Keeps the upper byte of each 16-bit
// product.
Four joined(Parts even, Parts odd) { return Four(even >> 8) | (Four(odd) & ~EVEN); }
Parts inBoth(Four small) { return Parts(small | small << 16); }

// above + below × (1 − alpha), rounded exactly
Four over(Four above, Four below) {
  Parts rest = inBoth(255 - (above >> 24));
  Parts e = even(below) * rest + 128, o = odd(below) * rest + 128;
  return above + joined(e + (e >> 8), o + (o >> 8));
}

Floats part(Four c, int shift) { return __builtin_convertvector(Ints(c >> shift & 255), Floats); }
// Rounds each number, which must be between 0 and 255, and returns the result in the lowest byte. The highest byte
// contains other bits, which must be shifted or masked out.
Four whole(Floats f) { return Four(f + 0x1p23f); }
Floats least(Floats a, Floats b) { return a < b ? a : b; }
Floats most(Floats a, Floats b) { return a > b ? a : b; }

template <Tone::Kind KIND>
Four toned(Four c, const Tone& t) {
  if constexpr (KIND == Tone::PLAIN) return c;
  if constexpr (KIND == Tone::FADED) {
    Parts e = even(c) * Parts(Four{} + t.fadeBlueRed) + 128, o = odd(c) * Parts(Four{} + t.fadeGreenAlpha) + 128;
    return joined(e, o);
  }
  Floats alpha = part(c, 24), end = alpha * t.alpha, grown = Floats{} + 1;
  if constexpr (KIND == Tone::ODD) {
    // A pixel without alpha stays transparent.
    end = alpha > 0 ? least(most(end + t.alphaOff, Floats{}), Floats{} + 255) : Floats{};
    grown = end / most(alpha, Floats{} + 1);
  }
  Four out = whole(end) << 24;
  for (int i = 0; i < 3; ++i) {
    Floats f = part(c, i * 8) * t.mul[i] + alpha * t.off[i];
    if constexpr (KIND == Tone::ODD) f *= grown;
    Four w = whole(least(most(f, Floats{}), end));
    out |= i == 0 ? w & 255 : w << (i * 8);
  }
  return out;
}

template <bool LIGHTEN>
Four blended(Four above, Four below) {
  Four normal = over(above, below);
  if constexpr (!LIGHTEN) return normal;
  return Four(Bytes(normal) > Bytes(below) ? Bytes(normal) : Bytes(below));
}

template <Tone::Kind KIND, bool LIGHTEN>
void blendAs(uint32_t* to, const uint32_t* from, int count, const Tone& tone) {
  constexpr uint32_t SOLID = 0xFF000000;
  for (; count >= 4; count -= 4, from += 4, to += 4) {
    Four c = load(from);
    Longs any = Longs(c);
    if (!(any[0] | any[1])) continue;
    if constexpr (KIND == Tone::PLAIN && !LIGHTEN) {
      Longs solid = Longs(c | ~SOLID);
      if ((solid[0] & solid[1]) == ~uint64_t(0)) {
        store(to, c);
        continue;
      }
    }
    store(to, blended<LIGHTEN>(toned<KIND>(c, tone), load(to)));
  }
  if (count) {  // the last one to three pixels; the same arithmetic, so that no pixel depends on where a run ends
    uint32_t above[4]{}, below[4]{};
    for (int i = 0; i < count; ++i) above[i] = from[i], below[i] = to[i];
    store(below, blended<LIGHTEN>(toned<KIND>(load(above), tone), load(below)));
    for (int i = 0; i < count; ++i) to[i] = below[i];
  }
}

// Pixels with their channels divided into two groups, so that mix() has 16 bits for each channel. mix() interpolates in
// steps of 1/256. Mixing equal pixels doesn't change them, and no colour exceeds its alpha.
struct Split {
  Parts even, odd;
};
Split split(Four c) { return {even(c), odd(c)}; }
Parts mix(Parts a, Parts b, Parts share) { return ((a << 8) + (b - a) * share + 128) >> 8; }
Split mix(Split a, Split b, Parts share) { return {mix(a.even, b.even, share), mix(a.odd, b.odd, share)}; }
inline __attribute__((always_inline)) Four mixed(Four topLeft, Four topRight, Four lowLeft, Four lowRight, Ints u,
                                                 Ints v) {
  Parts right = inBoth(Four(u) >> 8 & 255), low = inBoth(Four(v) >> 8 & 255);
  Split left = mix(split(topLeft), split(lowLeft), low);
  Split all = mix(left, mix(split(topRight), split(lowRight), low), right);
  return Four(all.even) | Four(all.odd) << 8;
}

uint64_t pair(const uint32_t* at) {
  uint64_t two;
  std::memcpy(&two, at, sizeof two);
  return two;
}

// The largest distance between two fetched pixels, in 1/65536 pixel, for which fetchBetweenRows() is used. With larger
// distances, it would mix many pixels that aren't needed.
constexpr int MOST_STEP = 2 << 16;

// A faster way to get the pixels of fetchSmooth() for a picture that isn't rotated. All positions of such a run are
// between the same two rows of the picture, so these rows are mixed first. The result is the same.
void fetchBetweenRows(uint32_t* out, const Pixels& from, Walk at, int count) {
  constexpr int RUN = 256;
  uint32_t between[2 * RUN + 2];
  int right = from.width - 1, row = (at.v - 0x8000) >> 16;
  const uint32_t *top = from.row(std::clamp(row, 0, from.height - 1)),
                 *low = from.row(std::clamp(row + 1, 0, from.height - 1));
  Parts share = inBoth(Four{} + (uint32_t(at.v - 0x8000) >> 8 & 255));
  auto mixRows = [&](const uint32_t* above, const uint32_t* below) {
    Split both = mix(split(load(above)), split(load(below)), share);
    return Four(both.even) | Four(both.odd) << 8;
  };
  for (int32_t u = at.u - 0x8000; count > 0; count -= RUN, out += RUN, u += RUN * at.du) {
    int run = std::min(count, RUN), end = (u + (run - 1) * at.du) >> 16;
    int first = std::min(u >> 16, end), last = std::max(u >> 16, end) + 1;
    int begin = std::max(first, 0), stop = std::min(last, right) + 1, x = begin;
    for (; x + 4 <= stop; x += 4) store(between + x - first, mixRows(top + x, low + x));
    if (x < stop) {
      uint32_t above[4]{}, below[4]{};
      for (int i = x; i < stop; ++i) above[i - x] = top[i], below[i - x] = low[i];
      Four rest = mixRows(above, below);
      for (int i = x; i < stop; ++i) between[i - first] = rest[i - x];
    }
    if (first < 0) between[0] = between[1];  // repeats the pixel at the edge
    if (last > right) between[last - first] = between[right - first];

    Ints steps{0, 1, 2, 3}, places = u - (first << 16) + steps * at.du;
    for (int i = 0; i < run; i += 4, places += 4 * at.du) {
      int left = run - i;
      if (left < 4) places = steps < left ? places : Ints{} + places[0];
      Ints x = places >> 16;
      Four two = Four(Longs{pair(between + x[0]), pair(between + x[1])});
      Four more = Four(Longs{pair(between + x[2]), pair(between + x[3])});
      Split all = mix(split(__builtin_shufflevector(two, more, 0, 2, 4, 6)),
                      split(__builtin_shufflevector(two, more, 1, 3, 5, 7)), inBoth(Four(places) >> 8 & 255));
      Four c = Four(all.even) | Four(all.odd) << 8;
      if (left >= 4)
        store(out + i, c);
      else
        for (int k = 0; k < left; ++k) out[i + k] = c[k];
    }
  }
}
}  // namespace

Tone::Tone(const ColourTransform& t) {
  if (t == ColourTransform()) return;
  const float parts[3] = {t.b, t.g, t.r}, offsets[3] = {t.bOff, t.gOff, t.rOff};
  alpha = t.a;
  alphaOff = t.aOff;
  bool grows = t.a > 1 || t.aOff != 0, fades = !grows && t.a >= 0;
  for (int i = 0; i < 3; ++i) {
    mul[i] = grows ? parts[i] : parts[i] * t.a;
    off[i] = (grows ? offsets[i] : offsets[i] * t.a) / 255;
    fades = fades && parts[i] >= 0 && parts[i] <= 1 && offsets[i] == 0;
  }
  kind = grows ? ODD : fades ? FADED : COLOURED;
  auto share = [&](float m) { return fades ? uint32_t(m * 256 + 0.5f) : 0; };
  fadeBlueRed = share(mul[0]) | share(mul[2]) << 16;
  fadeGreenAlpha = share(mul[1]) | share(alpha) << 16;
}

void blendRow(uint32_t* to, const uint32_t* from, int count, const Tone& tone, Blend blend) {
  using Run = void (*)(uint32_t*, const uint32_t*, int, const Tone&);
  static constexpr Run runs[2][4] = {{blendAs<Tone::PLAIN, false>, blendAs<Tone::FADED, false>,
                                      blendAs<Tone::COLOURED, false>, blendAs<Tone::ODD, false>},
                                     {blendAs<Tone::PLAIN, true>, blendAs<Tone::FADED, true>,
                                      blendAs<Tone::COLOURED, true>, blendAs<Tone::ODD, true>}};
  runs[blend == Blend::LIGHTEN][tone.kind](to, from, count, tone);
}

void fillRow(uint32_t* to, uint32_t colour, int count, Blend blend) {
  if (colour >> 24 == 255 && blend == Blend::NORMAL) {
    std::fill(to, to + count, colour);
    return;
  }
  Four above = Four{} + colour;
  auto one = blend == Blend::LIGHTEN ? blended<true> : blended<false>;
  for (; count >= 4; count -= 4, to += 4)
    store(to, blend == Blend::LIGHTEN ? blended<true>(above, load(to)) : blended<false>(above, load(to)));
  for (; count > 0; --count, ++to) *to = one(above, Four{} + *to)[0];
}

void fetchNearest(uint32_t* out, const Pixels& from, Walk at, int count) {
  const uint32_t* data = from.data.data();
  int width = from.width;
  if (at.dv == 0) {
    data += size_t(at.v >> 16) * size_t(width);
    if (at.du == -0x10000) {
      std::reverse_copy(data + (at.u >> 16) - count + 1, data + (at.u >> 16) + 1, out);
      return;
    }
    for (int i = 0; i < count; ++i, at.u += at.du) out[i] = data[at.u >> 16];
    return;
  }
  for (int i = 0; i < count; ++i, at.u += at.du, at.v += at.dv) out[i] = data[(at.v >> 16) * width + (at.u >> 16)];
}

void fetchSmooth(uint32_t* out, const Pixels& from, Walk at, int count, bool clearAround) {
  if (!clearAround && at.dv == 0 && std::abs(at.du) <= MOST_STEP) return fetchBetweenRows(out, from, at, count);
  const uint32_t* data = from.data.data();
  int width = from.width, right = width - 1, bottom = from.height - 1;
  Ints steps{0, 1, 2, 3}, u = at.u - 0x8000 + steps * at.du, v = at.v - 0x8000 + steps * at.dv;
  auto place = [&](int x, int y) {
    if (clearAround && (x < 0 || y < 0 || x > right || y > bottom)) return 0u;
    return data[std::clamp(y, 0, bottom) * width + std::clamp(x, 0, right)];
  };
  Ints uEnd = Ints{} + (right << 16) - 1, vEnd = Ints{} + (bottom << 16) - 1;
  for (;; out += 4, u += 4 * at.du, v += 4 * at.dv) {
    Four c;
    Ints outside = u | v | (uEnd - u) | (vEnd - v);  // negative where a neighbour is outside the picture
    if ((outside[0] | outside[3]) >= 0) {
      Four offset = Four((v >> 16) * width + (u >> 16));
      const uint32_t *a = data + offset[0], *b = data + offset[1], *d = data + offset[2], *e = data + offset[3];
      Four top01 = Four(Longs{pair(a), pair(b)}), top23 = Four(Longs{pair(d), pair(e)});
      Four low01 = Four(Longs{pair(a + width), pair(b + width)}), low23 = Four(Longs{pair(d + width), pair(e + width)});
      c = mixed(__builtin_shufflevector(top01, top23, 0, 2, 4, 6), __builtin_shufflevector(top01, top23, 1, 3, 5, 7),
                __builtin_shufflevector(low01, low23, 0, 2, 4, 6), __builtin_shufflevector(low01, low23, 1, 3, 5, 7), u,
                v);
    } else {
      Four near[4];
      for (int i = 0; i < 4; ++i) {
        int x = u[i] >> 16, y = v[i] >> 16;
        near[0][i] = place(x, y), near[1][i] = place(x + 1, y);
        near[2][i] = place(x, y + 1), near[3][i] = place(x + 1, y + 1);
      }
      c = mixed(near[0], near[1], near[2], near[3], u, v);
    }
    if (count <= 4) {
      for (int i = 0; i < count; ++i) out[i] = c[i];
      return;
    }
    store(out, c);
    count -= 4;
  }
}
