/*
 * Turns bytes and values into other forms and back: base64 text, zlib data, enciphered bytes and a
 * compact serialised format, besides an MD5 digest in hex. The functions are independent of each
 * other and keep no state between calls except constant tables and the fetched cipher. The
 * decoding functions return an empty optional for input they can't accept, whereas enciphering
 * throws. Serialising goes through Writer and deserialising through Reader, which must agree on
 * each kind of value byte for byte.
 */
#include "runtime/core/codec.h"

#include <openssl/evp.h>
#include <zlib.h>

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <cstring>

#include "runtime/core/plain_step.h"

namespace {
constexpr std::string_view DIGITS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

const unsigned char* readable(const std::string& bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }
unsigned char* writable(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }
}  // namespace

// Each group of three bytes becomes four digits, with missing bytes counted as 0. "A" gives the
// group 0x410000, whose first two digits are both 16, and so "QQ==".
std::string base64(const std::string& bytes) {
  std::string text;
  text.reserve((bytes.size() + 2) / 3 * 4);
  for (size_t i = 0; i < bytes.size(); i += 3) {
    uint32_t group = 0;
    for (size_t j = 0; j < 3; ++j) group = group << 8 | (i + j < bytes.size() ? readable(bytes)[i + j] : 0);
    for (size_t j = 0; j < 4; ++j) text += i + j > bytes.size() ? '=' : DIGITS[group >> (18 - 6 * j) & 63];
  }
  return text;
}

// Returns -1 for a character that isn't a digit. The casts to uint8_t keep characters above 127
// from becoming negative indexes.
int base64Digit(char c) {
  static const auto values = [] {
    std::array<int8_t, 256> all;
    all.fill(-1);
    for (size_t i = 0; i < DIGITS.size(); ++i) all[uint8_t(DIGITS[i])] = int8_t(i);
    return all;
  }();
  return values[uint8_t(c)];
}

// Skips white space, but insists on complete padding: "QQ==" gives "A", while "QQ" is rejected, as
// is a digit after "=".
std::optional<std::string> fromBase64(const std::string& text) {
  std::string bytes;
  bytes.reserve(text.size() / 4 * 3);
  uint32_t read = 0;
  int bits = 0;
  size_t digits = 0, padding = 0;
  for (char c : text) {
    if (c == ' ' || c == '\t' || c == '\r' || c == '\n' || c == '\f') continue;
    if (c == '=') {
      ++padding;
      continue;
    }
    int value = base64Digit(c);
    if (value < 0 || padding) return {};
    ++digits;
    read = read << 6 | uint32_t(value);
    // At most 6 bits are left over between digits, so older bits may drop off the top of `read`.
    // The bits left at the end are ignored.
    if ((bits += 6) >= 8) bytes += char(read >> (bits -= 8));
  }
  if (padding > 2 || (digits + padding) % 4) return {};
  return bytes;
}

std::string deflate(const std::string& bytes, int effort) {
  std::string packed(compressBound(bytes.size()), 0);
  uLongf size = packed.size();
  compress2(writable(packed), &size, readable(bytes), bytes.size(), effort);
  packed.resize(size);
  return packed;
}

// Returns nothing if the data is damaged, cut short or larger than `limit` when unpacked. The
// limit is tested after each piece, so the buffer can exceed it by one piece before the loop ends.
std::optional<std::string> inflate(const std::string& bytes, size_t limit) {
  z_stream stream{};
  if (bytes.size() > UINT32_MAX || inflateInit(&stream) != Z_OK) return {};
  stream.next_in = const_cast<unsigned char*>(readable(bytes));
  stream.avail_in = uInt(bytes.size());
  std::string result;
  int state = Z_OK;
  while (state == Z_OK && result.size() <= limit) {
    // The buffer doubles from 4096 bytes on, but grows by no more than 16 MiB at a time.
    size_t done = result.size(), room = std::clamp<size_t>(done, 4096, 16u << 20);
    result.resize(done + room);
    stream.next_out = writable(result) + done;
    stream.avail_out = uInt(room);
    state = inflate(&stream, Z_NO_FLUSH);
    result.resize(done + room - stream.avail_out);
  }
  inflateEnd(&stream);
  if (state != Z_STREAM_END || result.size() > limit) return {};
  return result;
}

std::string md5(const std::string& bytes) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned size = 0;
  EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_md5(), nullptr);
  std::string text;
  for (unsigned i = 0; i < size; ++i) text += {"0123456789abcdef"[digest[i] >> 4], "0123456789abcdef"[digest[i] & 15]};
  return text;
}

namespace {
constexpr int TAG = 16;

struct Cipher {
  // SHA-512 turns a key text of any length into the 64 bytes that AES-256-SIV takes as its key.
  explicit Cipher(const std::string& keyText, bool encipher) {
    unsigned char key[64];
    EVP_Digest(keyText.data(), keyText.size(), key, nullptr, EVP_sha512(), nullptr);
    static auto siv = EVP_CIPHER_fetch(nullptr, "AES-256-SIV", nullptr);
    if (!siv || EVP_CipherInit_ex(context, siv, nullptr, key, nullptr, encipher) != 1)
      throw std::runtime_error("This system's libcrypto has no AES-256-SIV");
  }
  ~Cipher() { EVP_CIPHER_CTX_free(context); }
  // `to` must already have room for the result from `at` on. When deciphering, this fails if the
  // tag doesn't match.
  bool run(const std::string& from, size_t skip, std::string& to, size_t at) {
    int size = 0, rest = 0;
    return EVP_CipherUpdate(context, writable(to) + at, &size, readable(from) + skip, int(from.size() - skip)) == 1 &&
           EVP_CipherFinal_ex(context, writable(to) + at + size, &rest) == 1;
  }
  EVP_CIPHER_CTX* context = EVP_CIPHER_CTX_new();
};
}  // namespace

// The result is the tag of 16 bytes followed by the text, so 3 bytes become 20. No random part is
// added: equal bytes and keys give equal results.
std::string encipher(const std::string& bytes, const std::string& key) {
  auto plain = '\1' + bytes;  // adds a byte, because the cipher doesn't accept an empty text
  std::string result(TAG + plain.size(), 0);
  Cipher cipher(key, true);
  if (plain.size() > INT32_MAX || !cipher.run(plain, 0, result, TAG) ||
      EVP_CIPHER_CTX_ctrl(cipher.context, EVP_CTRL_AEAD_GET_TAG, TAG, result.data()) != 1)
    throw std::runtime_error("Enciphering failed");
  return result;
}

// Returns nothing for a wrong key or altered bytes. The tag must be set before run(), which checks
// it.
std::optional<std::string> decipher(const std::string& bytes, const std::string& key) {
  if (bytes.size() <= TAG || bytes.size() > INT32_MAX) return {};
  std::string plain(bytes.size() - TAG, 0);
  Cipher cipher(key, false);
  auto tag = const_cast<char*>(bytes.data());
  if (EVP_CIPHER_CTX_ctrl(cipher.context, EVP_CTRL_AEAD_SET_TAG, TAG, tag) != 1 || !cipher.run(bytes, TAG, plain, 0) ||
      plain[0] != '\1')
    return {};
  return plain.substr(1);
}

// The serialised format: MARK, the value, and a check sum. A value is its kind followed by its content. Lengths and
// whole numbers take as many bytes as they need, with 7 bits in each.
namespace {
constexpr std::string_view MARK = "KPR1";
// These numbers are written as the kinds of values, so changing their order would make stored data
// unreadable.
enum Tag : char { NOTHING, FALSE, TRUE, WHOLE, REAL, TEXT, LIST, MAP };

// The lowest byte comes first, whatever the byte order of the machine.
std::string checkSum(const char* bytes, size_t size) {
  auto sum = uint32_t(crc32_z(0, reinterpret_cast<const Bytef*>(bytes), size));
  return {char(sum), char(sum >> 8), char(sum >> 16), char(sum >> 24)};
}

struct Writer {
  // If false, maps are written sorted by key, so that maps with the same rows give the same bytes
  // in whatever order they were filled.
  bool keepOrder;
  std::string out = std::string(MARK);
  std::vector<const void*> above = {};

  // The lowest 7 bits come first, and the top bit says that more follow: 300 is written as the
  // bytes 172 and 2.
  void length(uint64_t n) {
    for (; n > 127; n >>= 7) out += char(n | 128);
    out += char(n);
  }
  void text(const std::string& s) {
    length(s.size());
    out += s;
  }
  void write(const Value& given) {
    PlainStep step(above, given);
    const Value& value = *step;
    switch (value.kind()) {
      case Value::FLAG:
        out += value.flag() ? TRUE : FALSE;
        break;
      case Value::REAL:
        // Above 2^53 a double no longer represents every whole number, so it stays REAL. Infinity
        // and NaN also end up here.
        if (double d = value.num(); d != std::trunc(d) || std::abs(d) > 0x1p53) {
          out += REAL;
          // All NaNs get the same bits, and thus the same bytes.
          auto bits = std::bit_cast<uint64_t>(std::isnan(d) ? double(NAN) : d);
          for (int i = 0; i < 64; i += 8) out += char(bits >> i);
          break;
        }
        [[fallthrough]];  // 5.0 is written like 5, because they are equal
      case Value::WHOLE:
        out += WHOLE;
        // Moves the sign to the lowest bit, so that small negative numbers stay short too: -1
        // becomes 1, 1 becomes 2 and -3 becomes 5.
        length(uint64_t(value.big()) << 1 ^ uint64_t(value.big() >> 63));
        break;
      case Value::TEXT:
        out += TEXT;
        text(value.text());
        break;
      case Value::LIST:
        out += LIST;
        length(value.list().size());
        for (auto& element : value.list()) write(element);
        break;
      case Value::MAP: {
        std::vector<const std::pair<std::string, Value>*> rows;
        for (auto& row : value.map()->rows()) rows.push_back(&row);
        if (!keepOrder) std::sort(rows.begin(), rows.end(), [](auto a, auto b) { return a->first < b->first; });
        out += MAP;
        length(rows.size());
        for (auto row : rows) {
          text(row->first);
          write(row->second);
        }
        break;
      }
      default:
        out += NOTHING;
    }
  }
};

struct Reader {
  const char *at, *end;
  // Once false, it stays false. The methods then return empty values, and the caller checks it at
  // the end.
  bool ok = true;

  uint64_t length() {
    uint64_t n = 0;
    // Ten bytes hold 64 bits. A number that goes on after them, or is cut off, is an error.
    for (int shift = 0; shift < 64; shift += 7) {
      if (at == end) break;
      auto byte = uint8_t(*at++);
      n |= uint64_t(byte & 127) << shift;
      if (byte < 128) return n;
    }
    ok = false;
    return 0;
  }
  // Reads the number of elements. Every element takes at least one byte, so a number above that of the remaining bytes
  // is rejected. Otherwise damaged data could cause a large allocation.
  uint64_t count() {
    auto n = length();
    ok = ok && n <= uint64_t(end - at);
    return ok ? n : 0;
  }
  std::string text() {
    auto size = size_t(count());
    at += size;
    return {at - size, size};
  }
  Value read(size_t depth = 0) {
    // The depth limit keeps deeply nested data from exhausting the stack, since read() calls
    // itself.
    ok = ok && at < end && depth < PlainStep::DEEPEST;
    switch (ok ? *at++ : char(NOTHING)) {
      case NOTHING:
        return {};
      case FALSE:
        return false;
      case TRUE:
        return true;
      case WHOLE: {
        auto n = length();
        // Undoes the step in Writer: 5 gives 2 with all bits inverted, which is -3.
        return int64_t(n >> 1 ^ (~(n & 1) + 1));
      }
      case REAL: {
        uint64_t bits = 0;
        if (end - at < 8) break;
        for (int i = 0; i < 64; i += 8) bits |= uint64_t(uint8_t(*at++)) << i;
        return std::bit_cast<double>(bits);
      }
      case TEXT:
        return text();
      case LIST: {
        Value::List list;
        for (auto n = count(); n && ok; --n) list.push_back(read(depth + 1));
        return list;
      }
      case MAP: {
        auto map = Value::object({});
        for (auto n = count(); n && ok; --n) {
          // The key needs a statement of its own, because the order in which arguments are
          // evaluated isn't fixed.
          auto key = text();
          map.set(key, read(depth + 1));
        }
        return map;
      }
    }
    // Reached by an unknown kind and by a REAL with fewer than 8 bytes left.
    ok = false;
    return {};
  }
};
}  // namespace

std::string serialise(const Value& value, bool keepOrder) {
  Writer writer{keepOrder};
  writer.write(value);
  return writer.out + checkSum(writer.out.data(), writer.out.size());
}

std::optional<Value> deserialise(const std::string& bytes) {
  // The shortest data has 9 bytes: the mark, one kind and the check sum.
  if (bytes.size() < MARK.size() + 5 || !bytes.starts_with(MARK)) return {};
  auto end = bytes.data() + bytes.size() - 4;
  if (checkSum(bytes.data(), bytes.size() - 4) != std::string_view(end, 4)) return {};
  Reader reader{bytes.data() + MARK.size(), end};
  auto value = reader.read();
  // Bytes left over after the value also count as damage.
  if (!reader.ok || reader.at != end) return {};
  return value;
}
