// Reads and writes picture files: WebP, PNG and JPEG.
// clang-format off
#include <csetjmp>
#include <cstdio>  // jpeglib.h needs it
#include <jpeglib.h>
#include <jerror.h>
#include <png.h>
#include <webp/decode.h>
#include <webp/encode.h>
#include <zlib.h>
// clang-format on

#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/pixels/bitmap.h"
#include "runtime/pixels/colour.h"
#include "runtime/pixels/shades.h"

namespace {
std::shared_ptr<Pixels> make(unsigned width, unsigned height) {
  constexpr double MOST = 1 << 24;  // pixels; a larger picture is a broken file or an attack
  constexpr unsigned SIDE = Pixels::MAX_SIDE;
  if (width < 1 || height < 1 || width > SIDE || height > SIDE || double(width) * height > MOST) return nullptr;
  return std::make_shared<Pixels>(int(width), int(height));
}

std::shared_ptr<Pixels> readPng(const std::string& data, std::string& fault) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  std::shared_ptr<Pixels> pixels;
  if (png_image_begin_read_from_memory(&image, data.data(), data.size())) {
    image.format = PNG_FORMAT_BGRA;
    pixels = make(image.width, image.height);
    if (pixels && !png_image_finish_read(&image, nullptr, pixels->data.data(), 0, nullptr)) pixels = nullptr;
  }
  fault = image.message;
  png_image_free(&image);
  if (!pixels) return nullptr;
  for (auto& pixel : pixels->data) pixel = premultiplied(pixel);
  return pixels;
}

struct JpegFailure : jpeg_error_mgr {
  std::jmp_buf back;
  char text[JMSG_LENGTH_MAX];
};

// This function must not contain objects with destructors, because the library leaves it with longjmp().
bool readJpeg(jpeg_decompress_struct& in, JpegFailure& failure, const std::string& data, Pixels* pixels) {
  if (setjmp(failure.back)) return false;
  if (!pixels) {
    jpeg_create_decompress(&in);
    jpeg_mem_src(&in, reinterpret_cast<const unsigned char*>(data.data()), data.size());
    jpeg_read_header(&in, TRUE);
    in.out_color_space = JCS_EXT_BGRA;
    return true;
  }
  jpeg_start_decompress(&in);
  while (in.output_scanline < in.output_height) {
    auto row = reinterpret_cast<JSAMPROW>(pixels->row(int(in.output_scanline)));
    jpeg_read_scanlines(&in, &row, 1);
  }
  jpeg_finish_decompress(&in);
  return true;
}

std::shared_ptr<Pixels> readJpeg(const std::string& data, std::string& fault) {
  jpeg_decompress_struct in{};
  JpegFailure failure{};
  in.err = jpeg_std_error(&failure);
  failure.error_exit = [](j_common_ptr about) {
    auto failure = static_cast<JpegFailure*>(about->err);
    failure->format_message(about, failure->text);
    std::longjmp(failure->back, 1);
  };
  // If a part of the picture is missing, the file counts as broken. Superfluous bytes are ignored.
  failure.emit_message = [](j_common_ptr about, int level) {
    if (level < 0 && about->err->msg_code != JWRN_EXTRANEOUS_DATA) about->err->error_exit(about);
  };
  auto pixels = readJpeg(in, failure, data, nullptr) ? make(in.image_width, in.image_height) : nullptr;
  if (pixels && !readJpeg(in, failure, data, pixels.get())) pixels = nullptr;
  jpeg_destroy_decompress(&in);
  fault = failure.text;
  return pixels;
}

// Our WebP files have an additional chunk after the picture, which other readers skip. It contains the number of pixels
// per design pixel, in hundredths, and the compressed alpha channel. WebP's own alpha channel takes longer to read than
// all colours.
constexpr std::string_view OWN_CHUNK = "keep";
constexpr size_t FIRST_CHUNK = 12, CHUNK_HEAD = 8;

void putLittle(std::string& to, size_t at, size_t n) {
  for (size_t i = 0; i < 4; ++i) to[at + i] = char(n >> 8 * i);
}
size_t littleAt(const std::string& file, size_t at) {
  size_t n = 0;
  for (size_t i = 0; i < 4; ++i) n |= size_t(uint8_t(file[at + i])) << 8 * i;
  return n;
}

void putOwnChunk(std::string& webp, double density, const std::string& alpha) {
  if (density == 1 && alpha.empty()) return;
  size_t at = webp.size(), hundredths = size_t(std::lround(density * 100));
  webp.append(OWN_CHUNK).append(4, '\0') += {char(hundredths), char(hundredths >> 8)};
  webp += alpha;
  putLittle(webp, at + 4, webp.size() - at - CHUNK_HEAD);
  if (webp.size() % 2) webp += '\0';
  putLittle(webp, 4, webp.size() - CHUNK_HEAD);
}
std::string_view ownChunk(const std::string& webp) {
  if (webp.size() < FIRST_CHUNK + CHUNK_HEAD) return {};
  size_t at = FIRST_CHUNK + CHUNK_HEAD + littleAt(webp, FIRST_CHUNK + 4);
  at += at % 2;
  if (at + CHUNK_HEAD + 2 > webp.size() || webp.compare(at, OWN_CHUNK.size(), OWN_CHUNK) != 0) return {};
  return std::string_view(webp).substr(at + CHUNK_HEAD, littleAt(webp, at + 4));
}

std::shared_ptr<Pixels> readWebp(const std::string& data, std::string& fault) {
  auto bytes = reinterpret_cast<const uint8_t*>(data.data());
  WebPDecoderConfig how;
  WebPInitDecoderConfig(&how);
  auto& about = how.input;
  if (WebPGetFeatures(bytes, data.size(), &about) != VP8_STATUS_OK || about.has_animation) {
    fault = "it isn't a still WebP picture";
    return nullptr;
  }
  fault.clear();
  auto pixels = make(unsigned(about.width), unsigned(about.height));
  if (!pixels) return nullptr;
  auto& all = pixels->data;
  auto own = ownChunk(data);
  std::vector<uint8_t> alpha(own.size() > 2 ? all.size() : 0);
  auto size = uLongf(alpha.size());
  how.options.use_threads = 1;
  how.output.colorspace = MODE_BGRA;
  how.output.is_external_memory = 1;
  how.output.u.RGBA = {reinterpret_cast<uint8_t*>(all.data()), about.width * 4, all.size() * 4};
  if (WebPDecode(bytes, data.size(), &how) != VP8_STATUS_OK ||
      (size > 0 && (uncompress(alpha.data(), &size, reinterpret_cast<const Bytef*>(own.data()) + 2,
                               uLong(own.size() - 2)) != Z_OK ||
                    size != alpha.size()))) {
    fault = "it is damaged";
    return nullptr;
  }
  for (size_t i = 0; i < alpha.size(); ++i)
    if (alpha[i] < 255) all[i] = alpha[i] ? premultiplied((all[i] & 0xFFFFFF) | uint32_t(alpha[i]) << 24) : 0;
  if (about.has_alpha)
    for (auto& pixel : all) pixel = premultiplied(pixel);
  constexpr int LOSSY = 1;
  if (about.format == LOSSY) smoothShades(*pixels);
  return pixels;
}

// The PNG of a high-resolution picture stores its density as a resolution: 72 dpi is one pixel per design pixel.
constexpr double DOTS_PER_METRE = 72 / 0.0254;
constexpr size_t HEADER_END = 33;  // after the signature and the first chunk

void putNumber(std::string& to, uint32_t n) {
  for (int shift = 24; shift >= 0; shift -= 8) to += char(n >> shift);
}

void putDensity(std::string& png, double density) {
  if (density == 1 || png.size() < HEADER_END) return;
  auto dots = uint32_t(std::lround(density * DOTS_PER_METRE));
  std::string chunk = "pHYs";
  putNumber(chunk, dots);
  putNumber(chunk, dots);
  chunk += '\1';  // the resolution is given per metre
  auto sum = uint32_t(crc32(0, reinterpret_cast<const Bytef*>(chunk.data()), uInt(chunk.size())));
  std::string whole;
  putNumber(whole, uint32_t(chunk.size() - 4));
  whole += chunk;
  putNumber(whole, sum);
  png.insert(HEADER_END, whole);
}

double densityOf(const std::string& file) {  // pixels per design pixel; 1 if the file doesn't state it
  double density = 1;
  if (file.starts_with("RIFF")) {
    if (auto own = ownChunk(file); own.size() >= 2) density = (uint8_t(own[0]) | uint8_t(own[1]) << 8) / 100.0;
  } else if (file.size() >= HEADER_END + 21 && file.compare(HEADER_END + 4, 4, "pHYs") == 0) {
    uint32_t dots = 0;
    for (size_t i = 0; i < 4; ++i) dots = dots << 8 | uint8_t(file[HEADER_END + 8 + i]);
    density = std::round(dots / DOTS_PER_METRE * 100) / 100;
  }
  return density >= 1.25 && density <= 4 ? density : 1;
}

// Colours as files store them: not premultiplied.
Pixels plainColours(const Pixels& pixels) {
  Pixels plain = pixels;
  for (auto& pixel : plain.data) pixel = unpremultiplied(pixel);
  return plain;
}
}  // namespace

Ref<Bitmap> decodePicture(const std::string& data, const std::string& name) {
  std::string fault = "it is neither WebP, PNG nor JPEG";
  std::shared_ptr<Pixels> pixels;
  if (data.starts_with("RIFF")) pixels = readWebp(data, fault);
  if (data.starts_with("\x89PNG")) pixels = readPng(data, fault);
  if (data.starts_with("\xFF\xD8")) pixels = readJpeg(data, fault);
  if (!pixels) {
    logLine("picture", name, "can't be read:", fault.empty() ? "its size is out of range" : fault);
    return nullptr;
  }
  pixels->changed();
  return ::make<Bitmap>(std::move(pixels), densityOf(data));
}

Ref<Bitmap> openPicture(const std::string& data, const std::string& name, std::function<Ref<Bitmap>()> read) {
  int width = 0, height = 0;
  bool known = WebPGetInfo(reinterpret_cast<const uint8_t*>(data.data()), data.size(), &width, &height);
  // A file that was cut off has a complete header, too. Decoding it now reports the damage.
  bool whole = known && littleAt(data, 4) + CHUNK_HEAD == data.size();
  return whole ? ::make<Bitmap>(width, height, densityOf(data), std::move(read)) : decodePicture(data, name);
}

std::string encodePng(const Bitmap& bitmap) {
  if (!bitmap.pixels()) return {};
  Pixels plain = plainColours(*bitmap.pixels());
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = png_uint_32(plain.width);
  image.height = png_uint_32(plain.height);
  image.format = PNG_FORMAT_BGRA;
  png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
  std::string out(size, '\0');
  if (!png_image_write_to_memory(&image, out.data(), &size, 0, plain.data.data(), 0, nullptr)) return {};
  out.resize(size);
  putDensity(out, bitmap.density());
  return out;
}

std::string encodeWebp(const Bitmap& bitmap, bool flat) {
  if (!bitmap.pixels()) return {};
  Pixels plain = plainColours(*bitmap.pixels());
  std::string alpha;
  WebPPicture image;
  WebPPictureInit(&image);
  image.use_argb = 1;
  image.width = image.argb_stride = plain.width;
  image.height = plain.height;
  image.argb = plain.data.data();
  WebPConfig how;
  WebPConfigInit(&how);
  if (flat) {
    how.lossless = 1;
    how.near_lossless = 60;
    how.method = 2;  // higher values take three times as long and save only a twentieth of the size
    how.quality = 50;
  } else {
    how.quality = 78;  // at 75, skies show visible steps
    how.method = 6;
    how.sns_strength = 80;               // uses more of the bytes for skies and other soft shades
    WebPPictureSharpARGBToYUVA(&image);  // instead of the plain conversion, which fades coloured outlines
    if (WebPPictureHasTransparency(&image)) {
      // Alpha in steps of 4, which aren't visible.
      for (auto pixel : plain.data) alpha += char(std::min(((pixel >> 24) + 2) / 4 * 4, 255u));
      alpha = deflate(alpha, 9);
      WebPCleanupTransparentArea(&image);
    }
    image.a = nullptr;
    image.colorspace = WEBP_YUV420;
  }
  WebPMemoryWriter out;
  WebPMemoryWriterInit(&out);
  image.writer = WebPMemoryWrite;
  image.custom_ptr = &out;
  bool done = WebPEncode(&how, &image);
  std::string file(reinterpret_cast<char*>(out.mem), done ? out.size : 0);
  WebPMemoryWriterClear(&out);
  WebPPictureFree(&image);
  if (done) putOwnChunk(file, bitmap.density(), alpha);
  return file;
}
