/*
 * Checks effects and background music through SoundCenter by reading the status, volume and
 * position of sounds while the Loop steps. Each effect gets a VuSound of its own, whereas
 * BgmPlayer holds the current track in `mysound`, fades the old track out and then the new one in.
 * Most tests therefore step past a fade before they look. The fixture registers two short sounds
 * with RM by name, so no sound files are needed.
 */
#include "ui/sound/sound_center.h"

#include "framework/sys_setting.h"
#include "support/headless.h"
#include "ui/resources/rm.h"
#include "ui/sound/bgm_player.h"
#include "workshop/synth/sound_writer.h"

namespace {
class SoundCenterTest : public Headless {
 protected:
  SoundCenterTest() {
    for (auto name : {"a.mp3", "b.mp3"}) {  // one second long
      std::vector<float> hum(44100, 0.1f);
      // The bytes are Ogg data under an .mp3 name, so the ending of the name doesn't decide how
      // they are decoded.
      RM::SND->addSoundMap(name, Sound::fromBytes(encodeOgg(hum, 44100, 1, 0), name));
    }
  }
  // The limit is static, and one test lowers it to 2.
  ~SoundCenterTest() override { SysSetting::maxSoundChannel = 50000; }

  Ref<SoundCenter> center = SoundCenter::getIns();
  Ref<BgmPlayer> player = BgmPlayer::getIns();
  std::string track() { return player->mysound ? player->mysound->name : ""; }
};
}  // namespace

TEST_F(SoundCenterTest, PicksRandomEffectsAndLimitsTheirNumber) {
  EXPECT_FALSE(center->play(""));
  EXPECT_FALSE(center->play("no such sound"));
  int first = 0;
  for (int i = 0; i < 400; ++i) {
    // One name of the list is picked at random. Over 400 calls 200 are expected with a standard
    // deviation of 10, so a margin of 50 hardly ever fails by chance.
    auto sound = center->play("a.mp3,b.mp3");
    first += sound->name == "a.mp3";
    sound->stop();
  }
  EXPECT_NEAR(first, 200, 50);

  center->effectVolume = 0.5;
  // The second call stops the first sound, as both pass the same last argument. The volume is the
  // product 0.8 × 0.5 = 0.4.
  auto voice = center->play("a.mp3", 0.8, 0, 50), next = center->play("b.mp3", 1, 0, 50);
  EXPECT_EQ(voice->status, VuSound::STOPPED);
  EXPECT_EQ(voice->volume(), 0.4);
  EXPECT_EQ(next->status, VuSound::PLAYING);

  SysSetting::maxSoundChannel = 2;
  // With a limit of 2, three more effects still start and the fourth is refused with null.
  for (bool plays : {true, true, true, false}) EXPECT_EQ(center->play("a.mp3") != nullptr, plays);
  Loop::stepFor(1300);
  EXPECT_TRUE(center->play("a.mp3")) << "the previous sounds have ended";
  center->setEffectEnable(false);
  EXPECT_FALSE(center->play("b.mp3"));
}

TEST_F(SoundCenterTest, EqualEffectsPlaySimultaneouslyAtFullVolume) {
  // A quarter of a second, so both sounds still play after the 200 ms below.
  std::vector<float> knock(AudioDevice::RATE / 4, 0.1f);
  RM::SND->addSoundMap("knock.mp3", Sound::fromBytes(encodeOgg(knock, AudioDevice::RATE, 1, 0), "knock.mp3"));
  auto first = center->play("knock.mp3"), equal = center->play("knock.mp3");
  Loop::stepFor(200);
  for (auto& sound : {first, equal}) {
    EXPECT_NEAR(sound->position(), 200, 0.1);
    EXPECT_EQ(sound->volume(), 1);
  }
}

TEST_F(SoundCenterTest, SoundsPauseContinueAndRepeat) {
  auto sound = center->getVuSound("a.mp3");
  // Three passes, the first from 500 ms on. After 700 ms the first pass has used 500, so the
  // second stands at 200 with two passes left.
  sound->play(3, 500);
  Loop::stepFor(700);
  EXPECT_NEAR(sound->position(), 200, 20);
  EXPECT_EQ(sound->loops(), 2);
  sound->pause();
  // A paused sound doesn't advance. 800 + 1000 ms remain, so it still plays after 1700 ms and has
  // ended after another 150.
  Loop::stepFor(5000);
  sound->continu();
  Loop::stepFor(1700);
  EXPECT_EQ(sound->status, VuSound::PLAYING);
  Loop::stepFor(150);
  EXPECT_EQ(sound->status, VuSound::STOPPED);
  sound->play(1, 500);
  sound->play();
  EXPECT_EQ(sound->position(), 0) << "a second play() starts from the beginning";

  // Data that can't be decoded ends as a stopped sound, without an exception.
  auto broken = make<VuSound>("c.mp3", Sound::fromBytes("no sound", "c.mp3"));
  broken->play();
  EXPECT_EQ(broken->status, VuSound::STOPPED);
}

TEST_F(SoundCenterTest, MusicFadesFromTrackToTrack) {
  center->bgmPlay("a.mp3");
  EXPECT_EQ(player->mysound->volume(), 0);
  Loop::stepFor(500);
  EXPECT_EQ(player->mysound->volume(), 1);
  auto playing = player->mysound;
  center->bgmPlay("a.mp3");
  EXPECT_EQ(player->mysound, playing) << "the same track continues";
  center->bgmPlay("b.mp3");
  // In the middle of the change the old track is still the current one and is already quieter than
  // half.
  Loop::stepFor(250);
  EXPECT_EQ(track(), "a.mp3");
  EXPECT_LT(playing->volume(), 0.5);
  Loop::stepFor(300);
  EXPECT_EQ(track(), "b.mp3");
  EXPECT_EQ(playing->status, VuSound::STOPPED);
  center->bgmVolume(0.6);
  Loop::stepFor(500);
  EXPECT_EQ(player->mysound->volume(), 0.6) << "a volume that is set during the fade-in applies";
  center->bgmVolume(0.3);
  EXPECT_EQ(player->mysound->volume(), 0.3);

  center->pause();  // as when the app goes to the background
  Loop::stepFor(600);
  EXPECT_EQ(player->status, VuSound::PAUSED);
  EXPECT_FALSE(center->play("a.mp3"));
  center->resume();
  Loop::stepFor(600);
  EXPECT_TRUE(center->bgmIsPlaying());
  EXPECT_NEAR(player->mysound->volume(), 0.3, 1e-9);
  EXPECT_TRUE(center->play("a.mp3"));

  center->bgmVolume(0);
  // No fade is needed at volume 0, so the music counts as stopped when the call returns.
  center->bgmStop();
  EXPECT_FALSE(center->bgmIsPlaying()) << "silent music stops without fading";
}

TEST_F(SoundCenterTest, ATrackChangeCompletesDespiteAPause) {
  for (int pausedMs : {100, 600}) {  // shorter and longer than the old track takes to fade out
    center->bgmPlay("a.mp3");
    // Long enough for a complete change. In the second round b.mp3 is still playing and has to
    // fade out first.
    Loop::stepFor(1100);
    center->bgmPlay("b.mp3");
    Loop::stepFor(100);
    center->pause();
    Loop::stepFor(pausedMs);
    center->resume();
    Loop::stepFor(1100);
    EXPECT_EQ(track(), "b.mp3");
    EXPECT_EQ(player->mysound->status, VuSound::PLAYING);
    EXPECT_EQ(player->mysound->volume(), 1);
  }
}

TEST_F(SoundCenterTest, MusicResumesAtItsVolumeUnlessStopped) {
  center->bgmPlay("a.mp3");
  Loop::stepFor(1100);
  center->pause();
  // The pause ends soon after it began, but the music must return to its full volume, not to a
  // level reached while fading.
  Loop::stepFor(300);
  center->resume();
  Loop::stepFor(600);
  EXPECT_EQ(player->mysound->volume(), 1);
  center->bgmStop();
  // A pause and resume must bring back only music that was playing, so this pair has no effect.
  center->pause();
  center->resume();
  Loop::stepFor(600);
  EXPECT_FALSE(center->bgmIsPlaying()) << "the music was stopped before the pause";
  center->bgmPlay("b.mp3");
  Loop::stepFor(600);
  center->pause();
  center->bgmStop();
  center->resume();
  Loop::stepFor(600);
  EXPECT_FALSE(center->bgmIsPlaying()) << "the music was stopped during the pause";
}

TEST_F(SoundCenterTest, MusicStartedDuringAPauseFadesInAndPauses) {
  center->bgmPlay("a.mp3");
  Loop::stepFor(1100);
  center->bgmPause();
  Loop::stepFor(600);
  // A new track fades in even though the music is paused, and is paused once it is fully audible:
  // still playing at 300 ms, paused at 600.
  center->bgmPlay("b.mp3");
  Loop::stepFor(300);
  EXPECT_EQ(player->status, VuSound::PLAYING);
  Loop::stepFor(300);
  EXPECT_EQ(player->status, VuSound::PAUSED);
  center->bgmContinue();
  Loop::stepFor(600);
  EXPECT_EQ(track(), "b.mp3");
  EXPECT_EQ(player->mysound->volume(), 1);
}

TEST_F(SoundCenterTest, SwitchingMusicOnResumesTheSameTrack) {
  center->setBgmEnable(false);
  // While music is off the request is only remembered. Switching it on picks one track from the
  // list.
  center->bgmPlay("a.mp3,b.mp3");
  EXPECT_EQ(track(), "");
  center->setBgmEnable(true);
  Loop::stepFor(600);
  auto chosen = track();
  EXPECT_FALSE(chosen.empty());
  center->setBgmEnable(false);
  Loop::stepFor(600);
  EXPECT_EQ(track(), "");
  center->setBgmEnable(true);
  // The current track was cleared when the fade ended, so the choice must be kept elsewhere; a
  // fresh random pick could differ.
  EXPECT_EQ(track(), chosen);
}
