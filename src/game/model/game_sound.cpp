/*
 * Decides whether a voice line is heard, and connects sounds to buttons, panels and the app's
 * pauses. playSysVoice and playMonVoice look up their lines and hand them to speak together with a
 * rule, so keepers and monsters don't block each other. The rules are global, and their cooldowns
 * last across screens.
 */
#include "game/model/game_sound.h"

#include <optional>

#include "framework/drivers/activity_driver.h"
#include "framework/drivers/cooldowner.h"
#include "framework/maths/random.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/core/random_source.h"
#include "runtime/time/inner_loop.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/sound/sound_center.h"

namespace {
// Each kind of voice has its own channel, cooldown and chance.
struct VoiceRule {
  int channel;
  // Points to a setting rather than holding its value, so the table is first read in speak.
  int SettingRow::*pause;
  double SettingRow::*chance;
  std::optional<Cooldowner> cooldown{};
};
VoiceRule systemVoice{50, &SettingRow::sysVoiceCd, &SettingRow::sysVoiceRandom},
    monsterVoice{51, &SettingRow::monVoiceCd, &SettingRow::monVoiceRandom};

void speak(VoiceRule& voice, const Value& lines, bool cd, double randomFloat) {
  // Uses random numbers that don't belong to the battle's sequence. Otherwise, a battle would run differently if the
  // voices are switched off.
  InnerLoop::LeaveLoop outside;
  if (!SoundCenter::getIns()->vocalEnable) return;
  // Created on the first call, when the tables must be loaded. The pause then stays fixed, while
  // the chance is read anew each time.
  if (!voice.cooldown) voice.cooldown.emplace(Table::setting.*voice.pause);
  if (cd && !voice.cooldown->cooldown()) return;
  // Comes before the random draw, so an attempt that chance silences counts for the cooldown too.
  voice.cooldown->activity();
  // With a chance of 0.3 and randomFloat 0.2, a line is played if the number drawn is at most 0.5.
  if (Table::setting.*voice.chance + randomFloat < uniform() || lines.list().empty()) return;
  SoundCenter::getIns()->play(Random::element(lines.list()).text(), 1, 0, voice.channel);
}
}  // namespace

void GameSound::startup() {
  VuLightButton::all.sound_click = effect_click1;
  TRELPopPanel::closeSound = effect_click_close1;
  auto sounds = SoundCenter::getIns();
  ActivityDriver::getIns()->regist(on<&SoundCenter::resume>(sounds.get()), on<&SoundCenter::pause>(sounds.get()));
}

void GameSound::playSysVoice(const std::string& name, bool, bool cd, double randomFloat) {
  speak(systemVoice, Table::setting.sysVoice[name], cd, randomFloat);
}
void GameSound::playMonVoice(int type, const std::string& name, bool, bool cd, double randomFloat) {
  speak(monsterVoice, Table::monster_info[type].sound[name], cd, randomFloat);
}
