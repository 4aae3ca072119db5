// Settings for sound, music and language, and a short tutorial.
#include "framework/drivers/oncer.h"
#include "gallery/gallery.h"
#include "gallery/monster_view.h"
#include "runtime/text/text_field.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_slider_rect.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/lang_center.h"
#include "ui/texts/lang_loader.h"

namespace {
// 5 is the flag of the settings page, so the new gallery opens on the same page.
void showAgain() { showGallery(5); }

class SettingsUI : public UIComponent {
 public:
  SettingsUI() : UIComponent("gallery.SettingsUI") {}
  Ref<MonsterView> ui_monster;
  Ref<VuLightButton> btn_music, btn_effect, btn_guide;
  Ref<VuSliderRect> slider_music, slider_effect;
  Ref<VuLightSwitch> switch_lang;
  Ref<TextField> text_lang;
  FIELDS(UIComponent, ui_monster, btn_music, btn_effect, btn_guide, slider_music, slider_effect, switch_lang, text_lang)

  void onSkinComplete() override {
    ui_monster->show("Sprig");
    auto sound = SoundCenter::getIns();
    // The controls take over the current sound settings before their listeners are added, so
    // filling them in doesn't count as a change by the user.
    btn_music->selected(sound->bgmEnable);
    btn_effect->selected(sound->effectEnable);
    slider_music->setValue(sound->bgmVolume());
    slider_effect->setValue(sound->effectVolume);
    btn_music->onClick(on<&SettingsUI::switchMusic>(this));
    btn_effect->onClick(on<&SettingsUI::switchEffects>(this));
    slider_music->addEventListener(UIEvent::SLIDE, on<&SettingsUI::musicVolume>(this));
    // The music follows the slider while it moves. The effects wait for CHANGE, because each
    // change also plays a sound.
    slider_effect->addEventListener(UIEvent::CHANGE, on<&SettingsUI::effectVolume>(this));
    switch_lang->setValues(Language::SimplifiedChinese, Language::TraditionalChinese);
    // Must come before the listener, or selecting the current language could call chooseLanguage
    // and build the page again and again.
    switch_lang->selectByValue(LangCenter::getInstance()->targetLang);
    switch_lang->addEventListener(UIEvent::CHANGE, on<&SettingsUI::chooseLanguage>(this));
    btn_guide->onClick(on<&SettingsUI::guide>(this));
    speak();
  }

 private:
  void switchMusic() {
    // The button is switched first, and its new state is then passed on, so the button and the
    // sound agree.
    btn_music->switchSelectStatus();
    SoundCenter::getIns()->setBgmEnable(btn_music->selected());
    lead(1);
  }
  void switchEffects() {
    btn_effect->switchSelectStatus();
    SoundCenter::getIns()->setEffectEnable(btn_effect->selected());
    lead(2);
  }
  void musicVolume() { SoundCenter::getIns()->bgmVolume(slider_music->value()); }
  void effectVolume() {
    SoundCenter::getIns()->effectVolume = slider_effect->value();
    // Plays a click so that the new volume can be heard at once.
    SoundCenter::getIns()->play(btn_guide->sound_click);
  }
  void chooseLanguage() {
    LangCenter::getInstance()->startUp(Language::SimplifiedChinese, switch_lang->value().text());
    // The new page starts without a tutorial, so the last step has to be reported before this one
    // is replaced.
    lead(3);
    Oncer::lastRun(on<&showAgain>());  // creates the page again, because texts on it keep their language
  }
  void speak() { text_lang->text(lang("在 {0} 的帮助下，大家打跑了{1}！", lang("焰苗"), lang("煤球"))); }

  // The tutorial's pointer shows one control after another. Only the current one can be tapped.
  void guide() {
    step_ = 0;
    lead(0);
  }
  // `done` is the number of steps finished, and only the one that is due counts. guide calls
  // lead(0), which points at the music button and waits for 1. The tap there calls lead(1) and
  // points at the effects, lead(2) points at the language, and lead(3) ends with the praise.
  // Tapping a control out of turn changes its setting but not the step.
  void lead(int done) {
    if (done != step_) return;
    ++step_;
    // Points at the language that isn't selected, because only that one brings a change: flag 1
    // leads to buttons[1], any other flag to buttons[0].
    Ref<Node> targets[] = {btn_music, btn_effect, switch_lang->buttons[switch_lang->flag() == 1 ? 1 : 0]};
    if (done < int(std::size(targets)))
      GuideDriver::getIns()->guideDisplay(targets[done], "", done > 0);
    else
      Alert::showMsg(lang("都会了，真棒！"));
  }
  // No control reports -1, so lead does nothing until guide has been called.
  int step_ = -1;
};
}  // namespace

static void speakAsWritten() { LangCenter::getInstance()->startUp(); }

Ref<UIComponent> makeSettingsPage() {
  // The language file is loaded only if no loader exists yet, so building the page again after a
  // change of language doesn't load it a second time or start the language anew through
  // speakAsWritten.
  if (!Singleton::hasIns<LangLoader>()) LangLoader::getInstance()->loadConfig("lang.xml", on<&speakAsWritten>());
  return make<SettingsUI>();
}
