// Readers for the formats of sound files. Files come from outside, so everything in them is checked before it is used.
#include <mpg123.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cstring>

#include "runtime/sound/sound_data.h"

namespace {

// The position `at` never passes the end of the data, so the subtraction in read() can't wrap
// around. The Ogg and MP3 libraries get a pointer to this object as their file handle, so it has
// to stay at the same address as long as they use it.
struct Bytes {  // a file in memory
  Ref<const std::string> all;
  size_t at = 0;

  size_t read(void* into, size_t count) {
    count = std::min(count, all->size() - at);
    std::memcpy(into, all->data() + at, count);
    at += count;
    return count;
  }
  // Works like fseek, but returns the new position. In a file of 100 bytes, -10 from SEEK_END
  // leads to 90. A target outside the file gives -1 and leaves the position alone; the end itself
  // is a valid target.
  long seek(int64_t to, int whence) {
    to += whence == SEEK_SET ? 0 : int64_t(whence == SEEK_CUR ? at : all->size());
    if (to < 0 || to > int64_t(all->size())) return -1;
    at = size_t(to);
    return long(to);
  }
  // Gives 0 if the value would reach past the end, so a header that is cut off reads as zeros. It
  // copies the bytes because `place` needn't be aligned for T.
  template <class T>
  T number(size_t place) const {  // little-endian, like the files and all supported machines
    T value{};
    if (place + sizeof value <= all->size()) std::memcpy(&value, all->data() + place, sizeof value);
    return value;
  }
};

// Finds the format and the samples in the chunks of the file, then reads straight from memory.
// Between calls the position stays from `begin_` to `end_`, on the border of a frame.
class WavReader : public SoundReader {
 public:
  explicit WavReader(const Ref<const std::string>& bytes) : file_{bytes} {
    // The first chunk comes after 12 bytes: "RIFF", a length and the form type.
    size_t chunk = 12, size = bytes->size();
    for (; chunk + 8 <= size && !end_; chunk += 8 + file_.number<uint32_t>(chunk + 4)) {
      size_t length = file_.number<uint32_t>(chunk + 4), body = chunk + 8;
      if (bytes->compare(chunk, 4, "fmt ") == 0) {
        kind_ = file_.number<uint16_t>(body);
        // The extensible format states its real kind in the first two bytes of the subformat, 24
        // bytes into the chunk.
        if (kind_ == 0xFFFE) kind_ = file_.number<uint16_t>(body + 24);
        channels = file_.number<uint16_t>(body + 2);
        // Without the limit, a huge number would turn negative as an int. The limited one is still
        // far above what SoundData::load accepts.
        rate = int(std::min<uint32_t>(file_.number<uint32_t>(body + 4), 1 << 30));
        width_ = file_.number<uint16_t>(body + 14) / 8;
      } else if (bytes->compare(chunk, 4, "data") == 0) {
        begin_ = file_.at = body;
        // A value other than 0 also ends the loop, so "fmt " has to come before "data"; otherwise
        // `kind_` is still 0 and the check below refuses the file.
        end_ = std::min(body + length, size);  // a length of 2³²−1 means "to the end"
      }
    }
    bool whole = kind_ == 1 && width_ >= 1 && width_ <= 4, real = kind_ == 3 && width_ == 4;
    if (!end_ || channels < 1 || !(whole || real)) throw std::runtime_error("a WAV file in an unsupported format");
    frames = int64_t((end_ - begin_) / (width_ * size_t(channels)));
  }

  size_t read(float* into, size_t count) override {
    // A last frame that is incomplete is left out: 10 bytes of 16-bit stereo give 2 frames.
    count = std::min(count, (end_ - file_.at) / (width_ * size_t(channels)));
    for (size_t i = 0; i < count * size_t(channels); ++i, file_.at += width_) *into++ = sample(file_.at);
    return count;
  }
  void seek(int64_t frame) override {
    file_.at = begin_ + size_t(std::clamp<int64_t>(frame, 0, frames)) * width_ * size_t(channels);
  }

 private:
  // Brings every width to the range from -1 to 1. Samples of 8 bits are unsigned with their middle
  // at 128, so 0 becomes -1. Wider ones are moved to the top of 32 bits, which puts their sign in
  // the right place: 0x4000 becomes 0x40000000, which is 0.5.
  float sample(size_t at) const {
    if (kind_ == 3) return file_.number<float>(at);
    if (width_ == 1) return float(file_.number<uint8_t>(at) - 128) / 128;
    uint32_t bits = 0;  // the sample is in the upper bytes
    std::memcpy(reinterpret_cast<char*>(&bits) + 4 - width_, file_.all->data() + at, width_);
    return float(int32_t(bits)) / 2147483648.f;
  }
  Bytes file_;
  int kind_ = 0;
  size_t width_ = 0, begin_ = 0, end_ = 0;
};

// Lets vorbisfile read from `file_` through callbacks. There is none for closing, because the
// reader owns the bytes itself.
class OggReader : public SoundReader {
 public:
  explicit OggReader(const Ref<const std::string>& bytes) : file_{bytes} {
    ov_callbacks io{
        [](void* into, size_t size, size_t count, void* file) {
          // Like fread, this returns the number of whole items, not of bytes.
          return size ? static_cast<Bytes*>(file)->read(into, size * count) / size : 0;
        },
        [](void* file, ogg_int64_t to, int whence) { return static_cast<Bytes*>(file)->seek(to, whence) < 0 ? -1 : 0; },
        nullptr, [](void* file) { return long(static_cast<Bytes*>(file)->at); }};
    if (ov_open_callbacks(&file_, &ogg_, nullptr, 0, io) != 0) throw std::runtime_error("a broken Ogg file");
    auto info = ov_info(&ogg_, -1);
    rate = int(info->rate);
    channels = info->channels;
    frames = ov_pcm_total(&ogg_, -1);
  }
  ~OggReader() override { ov_clear(&ogg_); }

  // The library hands out one piece of decoded sound at a time, often less than `count`, so a
  // short result doesn't mean the end; only 0 does. The samples come separately for each channel
  // and are interleaved here.
  size_t read(float* into, size_t count) override {
    float** sides = nullptr;
    long got;
    do got = ov_read_float(&ogg_, &sides, int(count), nullptr);
    while (got == OV_HOLE);  // continues after damaged data
    // A later part of the file may have another number of channels.
    if (got <= 0 || ov_info(&ogg_, -1)->channels != channels) return 0;
    for (long i = 0; i < got; ++i)
      for (int side = 0; side < channels; ++side) *into++ = sides[side][i];
    return size_t(got);
  }
  void seek(int64_t frame) override { ov_pcm_seek(&ogg_, frame); }

 private:
  Bytes file_;
  OggVorbis_File ogg_{};
};

// Lets mpg123 decode from `file_` to floats, without the silence that encoders add at both ends
// where the file states its length.
class Mp3Reader : public SoundReader {
 public:
  explicit Mp3Reader(const Ref<const std::string>& bytes) : file_{bytes} {
    // A static local is set up once, even if several threads create readers; its result is the
    // starting value of `error`.
    static int ready = mpg123_init();
    int error = ready;
    mp3_.reset(mpg123_new(nullptr, &error));
    if (!mp3_) throw std::runtime_error(mpg123_plain_strerror(error));
    mpg123_param(mp3_.get(), MPG123_ADD_FLAGS, MPG123_QUIET | MPG123_FORCE_FLOAT | MPG123_GAPLESS, 0);
    mpg123_replace_reader_handle(
        mp3_.get(),
        [](void* file, void* into, size_t count) { return ssize_t(static_cast<Bytes*>(file)->read(into, count)); },
        [](void* file, off_t to, int whence) { return off_t(static_cast<Bytes*>(file)->seek(to, whence)); }, nullptr);
    long hertz = 0;
    int encoding = 0;
    if (mpg123_open_handle(mp3_.get(), &file_) != MPG123_OK ||
        mpg123_getformat(mp3_.get(), &hertz, &channels, &encoding) != MPG123_OK || encoding != MPG123_ENC_FLOAT_32)
      throw std::runtime_error("a broken MP3 file");
    rate = int(hertz);
    mpg123_format_none(mp3_.get());  // no conversion of rate or channels
    // Only the format found at the start is allowed as output, because `rate` and `channels` are
    // not updated later.
    mpg123_format(mp3_.get(), hertz, channels, encoding);
    // Goes through all frames of the file, so that the length is counted and not estimated from
    // the file's size.
    mpg123_scan(mp3_.get());
    frames = mpg123_length(mp3_.get());
  }

  size_t read(float* into, size_t count) override {
    size_t got = 0, frame = sizeof(float) * size_t(channels);
    int result;
    // mpg123 can announce a format before it delivers any sound; without the repetition that would
    // look like the end. Otherwise only `got` counts, since the last samples may come together
    // with a status other than OK. It is in bytes: a stereo frame has 8.
    do result = mpg123_read(mp3_.get(), into, count * frame, &got);
    while (result == MPG123_NEW_FORMAT && got == 0);
    return got / frame;
  }
  void seek(int64_t frame) override { mpg123_seek(mp3_.get(), frame, SEEK_SET); }

 private:
  struct End {
    void operator()(mpg123_handle* one) const { mpg123_delete(one); }
  };
  Bytes file_;
  // Declared after `file_`, so it is destroyed first, while the bytes are still there. It also
  // frees the handle if the constructor throws.
  std::unique_ptr<mpg123_handle, End> mp3_;
};

}  // namespace

std::unique_ptr<SoundReader> SoundReader::open(const Ref<const std::string>& bytes) {
  if (bytes->starts_with("RIFF")) return std::make_unique<WavReader>(bytes);
  if (bytes->starts_with("OggS")) return std::make_unique<OggReader>(bytes);
  // An MP3 file without a tag starts with a frame, whose first 11 bits are set: 0xFF, then at
  // least 0xE0, as in FF FB.
  bool mp3 = bytes->size() > 2 && uint8_t((*bytes)[0]) == 0xFF && uint8_t((*bytes)[1]) >= 0xE0;
  if (mp3 || bytes->starts_with("ID3")) return std::make_unique<Mp3Reader>(bytes);
  throw std::runtime_error("neither WAV nor Ogg nor MP3");
}
