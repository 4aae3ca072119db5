/*
 * Checks the converters between values, text and bytes: Base64, deflate, the cipher, serialised
 * values, ZIP and XML. Each is tested with a round trip and then with input it must refuse. Most
 * report bad input by an empty result, whereas unzipped() throws std::runtime_error. The last test
 * feeds randomly damaged input to several readers, which may refuse it but must return.
 */
#include "runtime/core/codec.h"

#include <gtest/gtest.h>
#include <zlib.h>

#include <cmath>

#include "runtime/core/xml.h"
#include "runtime/core/zip.h"
#include "support/damage.h"
#include "support/log_lines.h"
#include "support/write_zip.h"

TEST(Codec, RejectsInvalidBase64) {
  // One byte left over needs two padding signs and two bytes need one; full groups of three need
  // none.
  for (auto [bytes, text] : {std::pair{"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"foob", "Zm9vYg=="}}) {
    EXPECT_EQ(base64(bytes), text);
    EXPECT_EQ(fromBase64(text), bytes);
  }
  EXPECT_EQ(fromBase64(" Zm\r\n9v\t"), "foo");
  // Missing, incomplete and surplus padding, text after the padding, a character outside the
  // alphabet, and padding alone.
  for (std::string text : {"Z", "Zg", "Zg=", "Zg===", "Zg==Zg==", "Z*==", "===="})
    EXPECT_FALSE(fromBase64(text)) << text;
}

TEST(Codec, InflateRejectsIncompleteAndTooLargeStreams) {
  std::string text(5000000, 'a'), packed = deflate(text);
  EXPECT_LT(packed.size(), 10000u);
  EXPECT_EQ(inflate(packed), text);
  // The limit is inclusive: exactly text.size() bytes pass, and one byte less is refused.
  EXPECT_EQ(inflate(packed, text.size()), text);
  EXPECT_FALSE(inflate(packed, text.size() - 1));
  EXPECT_FALSE(inflate(packed.substr(0, packed.size() - 1)));
  EXPECT_FALSE(inflate("no stream"));
  // An empty text is a valid result and differs from a refused stream.
  EXPECT_EQ(inflate(deflate("")), "");
}

TEST(Codec, DeciphersOnlyUndamagedTextWithTheRightKey) {
  for (std::string text : {"", "a", "怪兽\0x"}) {
    auto hidden = encipher(text, "keytexts");
    EXPECT_EQ(decipher(hidden, "keytexts"), text);
    // The same text and key give the same bytes each time, so results can be compared.
    EXPECT_EQ(hidden, encipher(text, "keytexts"));
    EXPECT_FALSE(decipher(hidden, "keytextt"));
    hidden.back() ^= 1;
    EXPECT_FALSE(decipher(hidden, "keytexts"));
  }
  EXPECT_FALSE(decipher("short", "keytexts"));
  EXPECT_EQ(md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
}

TEST(Codec, SerialisesEqualValuesToEqualBytes) {
  auto a = Value::object({{"b", 5}, {"a", Value::List{{}, true, -1, 2.5, "x", INT64_MIN, 1e300}}});
  auto b = Value::object({{"a", Value::List{{}, true, -1.0, 2.5, "x", INT64_MIN, 1e300}}, {"b", 5.0}});
  // Neither the order of the keys nor 5 against 5.0 may change the bytes. Numbers and booleans
  // stay distinct, as the check of 1 against true shows.
  EXPECT_EQ(serialise(a), serialise(b));
  EXPECT_EQ(deserialise(serialise(a))->json(), R"({"a":[null,true,-1,2.5,"x",-9223372036854775808,1e+300],"b":5})");
  EXPECT_NE(serialise(1), serialise(true));
  EXPECT_FALSE(deserialise(""));
}

TEST(Codec, ZipKeepsNamesAndRejectsDamagedOrLargeArchives) {
  std::vector<ZipEntry> entries{{"a/b.txt", std::string(100000, 'x')}, {"../c", ""}, {"怪兽.png", "y"}};
  auto bytes = writeZip(entries);
  EXPECT_EQ(unzipped(bytes), entries);
  // The limit applies to all entries together: 100000 + 0 + 1 is one byte too many, though no
  // single entry exceeds it.
  EXPECT_THROW(unzipped(bytes, 100000), std::runtime_error);
  // A local header has 30 bytes and the first name 7, so without an extra field byte 45 lies in
  // the content of the first entry.
  bytes[45] ^= 1;
  EXPECT_THROW(unzipped(bytes), std::runtime_error);
  EXPECT_THROW(unzipped("no archive"), std::runtime_error);
}

TEST(Codec, ReportsTheLineOfInvalidXml) {
  auto root =
      readXml("<?xml version='1.0'?>\n<a x='1&amp;2'>\n <b>one<![CDATA[ two]]></b>\n <!-- --><c/></a>", "a.xml");
  ASSERT_TRUE(root);
  EXPECT_EQ(root->attribute("x"), "1&2");
  EXPECT_EQ(root->attribute("y", "none"), "none");
  EXPECT_EQ(root->child("b")->text, "one two");
  EXPECT_EQ(root->child("c")->line, 4);
  EXPECT_FALSE(root->child("d"));

  LogLines log;
  EXPECT_FALSE(readXml("<a>\n<b/><b>\n<c/><b><c/></b>\n</a>", "open.xml"));
  EXPECT_TRUE(log.contains("open.xml:2: <b> is never closed")) << log.text();
  EXPECT_FALSE(readXml("<a>\n<b/></c></a>", "closed.xml"));
  EXPECT_TRUE(log.contains("closed.xml:2: ")) << log.text();
  EXPECT_FALSE(readXml("", "empty.xml"));
  std::string deep;
  // The tags match, so it is the depth alone that gets this text refused.
  for (int i = 0; i < 100000; ++i) deep += "<a>";
  for (int i = 0; i < 100000; ++i) deep += "</a>";
  EXPECT_FALSE(readXml(deep, "deep.xml"));
}

TEST(Codec, DamagedInputDoesntCrashTheReaders) {
  auto value =
      Value::parse(R"({"id":7,"list":[1,2.5,{"a":null,"b":[true,"怪兽"]},-5],"text":"\n\u00e9","o":{"o":{}}})");
  auto form = serialise(value);
  // Cuts off the four bytes of the checksum; checked() appends a new one after the damage.
  form.resize(form.size() - 4);
  std::string xml = "<r a='1'>\n<s b=\"&lt;2\"><t/>text</s><![CDATA[x]]></r>";
  auto zip = writeZip({{"a", "aaaaaaaaaaaaaaaaaaaaaaaaaaaa"}, {"b/c", value.json()}});
  auto packed = deflate(value.json());
  auto checked = [](std::string bytes) {  // with a valid checksum, so that the damage reaches the reader
    auto sum = crc32(0, reinterpret_cast<const Bytef*>(bytes.data()), uInt(bytes.size()));
    // Lowest byte first: 0x11223344 is appended as 44 33 22 11.
    for (int i = 0; i < 32; i += 8) bytes += char(sum >> i);
    return bytes;
  };
  // The fixed seed makes a failing round repeatable.
  std::mt19937 random(5);
  testing::internal::CaptureStderr();
  auto damage = [&](const std::string& bytes) { return damaged(bytes, random); };
  for (int round = 0; round < 20000; ++round) {
    auto json = Value::parse(damage(value.json()));
    // If damaged text still parses, the JSON printed from it must parse too.
    EXPECT_EQ(json.none(), Value::parse(json.json()).none());
    auto back = deserialise(checked(damage(form)));
    EXPECT_TRUE(deserialise(serialise(back.value_or(Value()))));
    readXml(damage(xml), "fuzz.xml");
    if (round % 4 == 0) try {
        // The limit of 1 MiB keeps damaged data from unpacking to a huge size.
        unzipped(damage(zip), 1 << 20);
      } catch (const std::runtime_error&) {
      }
    inflate(damage(packed), 1 << 20);
  }
  testing::internal::GetCapturedStderr();  // drops thousands of lines
}
