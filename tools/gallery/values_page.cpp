// Bars, sliders, steppers and switches, all of which change the same monster.
#include "framework/display/stage_driver.h"
#include "gallery/gallery.h"
#include "gallery/monster_view.h"
#include "runtime/core/random_source.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_num_stepper.h"
#include "ui/controls/vu_slider_rect.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr int FULL = 1680;

class ValuesUI : public UIComponent {
 public:
  ValuesUI() : UIComponent("gallery.ValuesUI") {}
  Ref<MonsterView> ui_monster;
  Ref<Clip> mc_stars;
  Ref<VuBar> bar_hp;
  Ref<VuLightButton> btn_hit, btn_feed;
  Ref<VuSliderRect> slider_size;
  Ref<VuLightNumStepper> num_stars;
  Ref<VuLightSwitch> switch_element;
  Ref<TextField> text_size, text_name, text_shown;
  FIELDS(UIComponent, ui_monster, mc_stars, bar_hp, btn_hit, btn_feed, slider_size, num_stars, switch_element,
         text_size, text_name, text_shown)

  void onSkinComplete() override {
    btn_hit->onClick(on<&ValuesUI::hit>(this));
    btn_feed->onClick(on<&ValuesUI::feed>(this));
    for (auto type : {UIEvent::SLIDE, UIEvent::CHANGE})
      slider_size->addEventListener(type, on<&ValuesUI::resize>(this));
    slider_size->changeValue(0.5);
    num_stars->addEventListener(UIEvent::CHANGE, on<&ValuesUI::rank>(this));
    num_stars->set(1, 5);
    num_stars->setValue(3);
    switch_element->setValues("Brook", "Ember", "Tuff", "Sprig");
    switch_element->addEventListener(UIEvent::CHANGE, on<&ValuesUI::change>(this));
    switch_element->selectFlag(2);
    bar_hp->setValue(hp_, FULL);
    text_name->maxLength = 8;
    text_name->addEventListener(Event::CHANGE, on<&ValuesUI::rename>(this));
    rename();
  }

 private:
  void hit() {
    hp_ = std::max(0, hp_ - 150 - int(uniform() * 300));
    bar_hp->setValue(hp_, FULL);
    ui_monster->colour(ColourTransform::tint(0xFFFFFF, 0.9));
    ui_monster->rotation = 12;
    tween(ui_monster, 0.35, {To::tint(0xFFFFFF, 0)});
    tween(ui_monster, 0.7, {To::rotation(0)}, {.ease = Ease::elasticOut});
    if (hp_ == 0) Alert::showMsg(lang("它睡着了，喂一颗果子吧"));
  }
  void feed() {
    hp_ = std::min(FULL, hp_ + 400);
    bar_hp->setValue(hp_, FULL);
    double size = sizeOf();
    ui_monster->scaleX = size * 1.15;
    ui_monster->scaleY = size * 0.85;
    tween(ui_monster, 0.6, {To::scaleX(size), To::scaleY(size)}, {.ease = Ease::elasticOut});
  }
  double sizeOf() const { return slider_size->getValue(0.7, 1.35); }
  void resize() {
    ui_monster->scaleX = ui_monster->scaleY = sizeOf();
    text_size->text(lang("{0} 厘米", slider_size->getInt(40, 90)));
  }
  void rename() { text_shown->text(text_name->text()); }
  void rank() { mc_stars->gotoAndStop(num_stars->value()); }
  void change() { ui_monster->show(switch_element->value().text()); }
  int hp_ = 1260;
};
}  // namespace

Ref<UIComponent> makeValuesPage() { return make<ValuesUI>(); }
