// Repeats any attack between any two monsters, also in slow motion: ./play attacks
#include "battle/field/battle_backdrop.h"
#include "framework/display/app_layer.h"
#include "framework/drivers/caller.h"
#include "gallery/duel.h"
#include "gallery/gallery.h"
#include "gallery/scenes.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "monsters/attacks/base_attack.h"
#include "runtime/text/text_field.h"
#include "runtime/time/inner_loop.h"
#include "ui/controls/vu_num_stepper.h"

namespace {
// Runs one endless duel at a time. A change of any stepper or of the side replaces the duel
// through begin(), and each HIT of the duel schedules its next strike.
class AttacksUI : public UIComponent {
 public:
  AttacksUI() : UIComponent("gallery.AttacksUI") {}
  Ref<Container> mc_field;
  Ref<VuLightNumStepper> num_attack, num_attacker, num_target, num_slow;
  Ref<VuLightButton> btn_turn;
  Ref<TextField> text_attack, text_attacker, text_target;
  FIELDS(UIComponent, mc_field, num_attack, num_attacker, num_target, num_slow, btn_turn, text_attack, text_attacker,
         text_target)

  void onSkinComplete() override {
    auto meadow = make<BattleBackdrop>();
    meadow->buildByType("1");
    addChildAt(meadow, 0);
    num_attack->set(1, int(Table::monster_setting.attack.map()->rows().size()));
    for (auto& stepper : {num_attacker, num_target}) stepper->set(1, int(Table::monster_infoArr.size()));
    num_target->value(2);
    num_slow->set(1, 10);
    // The listeners are added after the ranges and values are set, so the first duel comes from
    // the single call of begin() below.
    for (auto& stepper : {num_attack, num_attacker, num_target, num_slow})
      stepper->addEventListener(Event::CHANGE, on<&AttacksUI::begin>(this));
    btn_turn->onClick(on<&AttacksUI::turn>(this));
    begin();
  }

 private:
  static constexpr int BREATH = 600;  // pause before a strike in ms

  // A Duel takes its side in the constructor, so turning needs a new one.
  void turn() {
    fromLeft_ = !fromLeft_;
    begin();
  }

  void begin() {
    if (duel_) duel_->dispose();
    if (loop_) loop_->end();
    loop_ = make<InnerLoop>(1);
    // At 4, the loop runs at speed 0.25.
    loop_->speed = 1.0 / num_slow->value();
    loop_->run();
    // The steppers count from 1 and the array from 0, so 1 selects element 0.
    auto &attacker = *Table::monster_infoArr[size_t(num_attacker->value() - 1)],
         &target = *Table::monster_infoArr[size_t(num_target->value() - 1)];
    // The guard lasts until the end of begin(), so the duel and its first delayed strike are both
    // created inside the slowed loop.
    InnerLoop::EnterLoop inside(loop_);
    duel_ = make<Duel>(std::to_string(num_attack->value()), attacker.type, target.type, fromLeft_);
    duel_->addEventListener(Duel::HIT, on<&AttacksUI::strikeSoon>(this));
    mc_field->addChild(duel_);
    strikeSoon();
    text_attack->text(duel_->attack->attackname());
    text_attacker->text(attacker.name);
    text_target->text(target.name);
  }

  // Binds the call to the duel that is current now, not to whichever one duel_ holds when the
  // pause ends.
  void strikeSoon() { Caller::delayCall(on<&Duel::strike>(duel_.get()), BREATH); }

  Ref<InnerLoop> loop_;
  Ref<Duel> duel_;
  bool fromLeft_ = true;
};

void showAttacks() { AppLayer::app()->LAYER_MAIN->addChild(make<AttacksUI>()); }

// Registers the scene during static initialisation. The page is only made in the callback, because
// onSkinComplete() reads the monster tables.
const bool attacksKnown = addScene("attacks", [] { startWithTables(on<&showAttacks>()); });
}  // namespace
