/*
 * Hooks a panel into showLevelUp during static initialization, so callers need only that hook.
 * Each show() queues its callback, fills the skin from the current level of Master, and opens the
 * panel or raises it. A tap leads to closeHandler(), which refuses while the title is still
 * moving, and otherwise closes the panel and empties the queue.
 */
#include "framework/device/mobi_event.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/session/master_center.h"
#include "game/model/game_math.h"
#include "game/model/game_sound.h"
#include "game/tables/table.h"
#include "runtime/text/text_field.h"
#include "ui/controls/ui_component.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

struct LevelUpPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_level, text_addAp, text_addTi;
  Ref<Node> mc_title, mc_flash, mc_newStack;
  FIELDS(UIComponent, text_level, text_addAp, text_addTi, mc_title, mc_flash, mc_newStack)
};

namespace {
constexpr double TITLE_WAY = 50;

std::string rise(int from, int to) { return std::to_string(from) + "→" + std::to_string(to); }
}  // namespace

// Shows the keeper's new level, what increases with it, and whether the battle team gets another place. It is opened by
// the level-up check of MasterCenter.
class LevelUpPanel : public TRELPopPanel {
 public:
  LevelUpPanel() : TRELPopPanel(0.5, 0.5) {}
  static Ref<LevelUpPanel> getIns() { return Singleton::getInstanceOrCreate<LevelUpPanel>(); }
  // If the panel is already open, its animation starts again. All callbacks are called when it closes.
  void show(const Callback<>& onComplete) {
    waiting_.push_back(onComplete);
    // fill() writes to ui_, so created() must have run by now. It also sets title_, which
    // closeHandler() reads without a check.
    fill();
    showing() ? PopCenter::getIns()->raise(refTo(this)) : popIn();  // a battle may have covered the open panel
  }

 private:
  void created() override {
    TRELPopPanel::created();
    addChild(ui_ = make<LevelUpPanelUI>("ui.LevelUpPanelUI"));
    // The resting place is read once, before any animation. Read during a run, it would be a point
    // on the way, and the title would drift with each restart.
    titleY_ = ui_->mc_title->y;
    addEventListener(MobiEvent::CLICK(), on<&LevelUpPanel::closeHandler>(this));
  }

  void init() override {
    asPopup();
    SoundCenter::getIns()->play(GameSound::effect_levelUp);
  }

  void closeHandler() override {
    if (title_->running()) return;
    // The queue is emptied before the callbacks run, so one that calls show() again adds to a new
    // queue and doesn't disturb the loop.
    auto waiting = std::exchange(waiting_, {});
    showOutAndRemove();
    for (auto& done : waiting) done();
  }

  void fill() {
    ui_->mc_flash->alpha = ui_->mc_title->alpha = 0;
    ui_->mc_title->y = titleY_ - TITLE_WAY;
    tween(ui_->mc_flash, 1, {To::alpha(1)});
    retween(title_, ui_->mc_title, 1, {To::y(titleY_), To::alpha(1)}, {.ease = Ease::cubicIn});

    // The comparison is with the level directly below: at level 8 the panel shows the values of 7
    // and 8.
    int level = Master->level, tiBefore = GameMath::tiMaxByLevel(level - 1), ti = GameMath::tiMaxByLevel(level);
    ui_->text_level->text(std::to_string(level));
    make<FlashEffect>()->startEffect(ui_->text_level);
    ui_->text_addAp->text(rise(GameMath::apByLevel(level - 1), GameMath::apByLevel(level)));
    // Maximums of 60 and 62 give "60→62". If both are 62, the text is "62" with the suffix.
    ui_->text_addTi->text(ti != tiBefore ? rise(tiBefore, ti) : std::to_string(ti) + lang("(上限)"));
    // The mark appears only if a place in the team table has exactly this level. Places from lower
    // levels don't count.
    ui_->mc_newStack->visible = std::ranges::any_of(Table::team_info.battleTeam.list(),
                                                    [&](auto& place) { return place["level"].whole() == level; });
  }

  Ref<LevelUpPanelUI> ui_;
  Ref<Tween> title_;
  double titleY_ = 0;
  std::vector<Callback<>> waiting_;
};

static const bool showLevelUpHooked =
    showLevelUp.shownBy([](const Callback<>& done) { LevelUpPanel::getIns()->show(done); });
