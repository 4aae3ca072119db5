/*
 * Reads a small sound book, renders its entries and measures the samples instead of comparing
 * stored audio: pitch by counting zero crossings, then loudness and length. A digest shows whether
 * a description has changed. The second test feeds faulty texts and checks the first logged line.
 */
#include "workshop/synth/sound_book.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "support/log_lines.h"

namespace {
constexpr auto TEXT = R"(
instrument organ
  sine vol=0.5 release=0.01

sound effect/knock loud=-17
  sine 700>200 decay=0.05
  noise decay=0.02

sound effect/honk loud=-20
  sine 600 len=0.2 vol=9

sound effect/beep loud=-20  # a tone and its octave
  sine A4 len=0.5
  organ A4,A5 at=0.6 every=0.25 len=0.25

music bgm/round tempo=120 beats=2
  chords Am F5
  pattern organ 02-. octave=4
  tune organ bar=2 -:1 C5:1
)";

int crossings(const synth::Track& track, double from, double to) {  // counts upward zero crossings in the left channel
  int count = 0;
  // Samples are interleaved, left then right, so frame i starts at i * 2. A tone crosses zero
  // upwards once per period: 440 Hz gives 440 * 0.35 = 154 within 0.35 seconds.
  for (auto i = size_t(from * synth::RATE); i + 1 < size_t(to * synth::RATE); ++i)
    count += track.samples[i * 2] < 0 && track.samples[i * 2 + 2] >= 0;
  return count;
}
}  // namespace

TEST(SoundBook, RendersSoundsAndMusicAsDescribed) {
  SoundBook book;
  book.read(TEXT, "test.txt");
  auto beep = book.render("effect/beep");
  EXPECT_NEAR(crossings(beep, 0.1, 0.45), 440 * 0.35, 1);
  // The organ plays A4 at 0.6 and A5 at 0.85, as every=0.25 sets the distance. Both windows stay
  // clear of the start and the end of a note.
  EXPECT_NEAR(crossings(beep, 0.65, 0.84), 440 * 0.19, 1);
  EXPECT_NEAR(crossings(beep, 0.9, 1.05), 880 * 0.15, 1);
  auto knock = book.render("effect/knock");
  EXPECT_NEAR(beep.loudness(), -20, 0.2);
  EXPECT_NEAR(knock.loudness(), -17, 0.2) << "short sounds reach their loudness, too";
  EXPECT_NEAR(book.render("effect/honk").loudness(), -20, 0.2) << "a louder source doesn't make the sound louder";
  EXPECT_LE(*std::ranges::max_element(knock.samples), 0.8);

  auto music = book.render("bgm/round");
  // At tempo 120, a bar of two beats lasts one second, and the two chords take a bar each.
  EXPECT_EQ(music.frames(), size_t(2 * synth::RATE)) << "two bars of two beats, without a tail";
  EXPECT_EQ(book.faults(), 0);
  auto digest = book.digest("effect/beep");
  EXPECT_EQ(book.render("effect/beep").samples, beep.samples) << "rendering again gives the same samples";

  SoundBook changed;
  // Changes only the organ, yet the digest of the beep must differ, because the beep plays this
  // instrument.
  changed.read(std::string(TEXT).replace(std::string(TEXT).find("vol=0.5"), 7, "vol=0.6"), "test.txt");
  EXPECT_NE(changed.digest("effect/beep"), digest);
}

TEST(SoundBook, ReportsErrorsWithTheirLine) {
  struct {
    const char *text, *complaint;
  } cases[] = {
      {"sound a\n  sine 440 dekay=1", "t:2: unknown option dekay"},
      {"sound a\n  sine 440 decay=x", "t:2: decay must be a number, not \"x\""},
      {"sound a\n  trumpet C4", "t:2: there is no instrument trumpet"},
      {"sound a laud=-20\n  sine 440 decay=1", "t:1: unknown option laud"},
      {"  sine 440\n  sine 880", "t:1: belongs to no sound"},
      {"music a\n  chords H", "t:2: there is no chord H"},
      {"sound a loud=-5\n  sine 300 decay=0.02", "t:1: can't be so loud: its peaks allow -21"},
      {"instrument i\n  sine\nmusic a\n  chords C\n  tune i C4:3", "t:5: doesn't end with a bar"},
      {"instrument i\n  sine\nmusic a\n  chords C\n  pattern i 000", "t:5: the steps don't fill whole bars"},
  };
  for (auto& c : cases) {
    LogLines log;
    SoundBook book;
    book.read(c.text, "t");
    // Some faults only show while a sound is rendered, so every path is rendered before the log is
    // checked.
    for (auto& path : book.paths()) book.render(path);
    ASSERT_FALSE(log.lines.empty()) << c.text;
    EXPECT_EQ(log.lines[0], c.complaint);
    EXPECT_GT(book.faults(), 0);
  }
}
