/*
 * Books the pay of a finished match and plays the win or lose screen. show() stores the outcome
 * and the pay before popIn(), because init() and the count work from these fields. init() sets up
 * the title, the hero and a random tip, then starts count(), which runs one part of the pay after
 * another, each started by the end of the previous number effect. finish() then reveals the back
 * button, and closeHandler() leads to the stage list, on the next chapter if this one was
 * completed.
 */
#include "minigames/brick/screens/brick_game_over_panel.h"

#include "framework/display/stage_locator.h"
#include "framework/effects/number_effects.h"
#include "framework/maths/random.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/brick_ground_center.h"
#include "minigames/brick/screens/brick_stage_select_panel.h"
#include "runtime/display/bitmap_view.h"
#include "ui/sound/sound_center.h"

FIELDS_OF(BrickGameOverUI, UIComponent, mc_winlose, mc_yanhua, mc_unlock, container_hero, text_stage, text_tishi,
          text_stagemoney, text_time, text_hp, text_money, btn_back)

void BrickGameOverPanel::created() {
  BrickScreen::created();
  addChild(ui);
  titleY_ = ui->mc_winlose->y;
  buttonY_ = ui->btn_back->y;
  ui->btn_back->onClick(on<&BrickGameOverPanel::closeHandler>(this));
}

void BrickGameOverPanel::show(const BrickResult& result) {
  auto& stage = *BrickGroundCenter::getInstance()->selectStage;
  win_ = result.win;
  // Asked before book() gets the stage, so the answer describes the stage as it was before this
  // result.
  firstWin_ = win_ && !stage.finish();
  pay_ = result.book(stage);
  ui->text_stage->text("关卡 " + std::to_string(stage.level));  // not translated: always Chinese
  popIn();
}

void BrickGameOverPanel::init() {
  BrickScreen::init();
  SoundCenter::getIns()->bgmStop();
  BrickGameSound::play(win_ ? BrickGameSound::win : BrickGameSound::lose);
  showHero();
  ui->text_tishi->text(Random::element(BrickDataCenter::data["tips"].list()).text());
  ui->btn_back->visible = false;
  ui->mc_unlock->gotoAndStop(1);
  win_ ? ui->mc_yanhua->gotoAndPlay(2) : ui->mc_yanhua->gotoAndStop(1);

  ui->mc_winlose->gotoAndStop(win_ ? 1 : 2);
  ui->mc_winlose->alpha = 0;
  // The title drops from 100 above its place. Both ends are computed from titleY_, which created()
  // read once, so showing the panel again doesn't shift the title.
  ui->mc_winlose->y = titleY_ - 100;
  tween(ui->mc_winlose, 1, {To::alpha(1)});
  tween(ui->mc_winlose, 1, {To::y(titleY_)}, {.ease = Ease::elasticOut});

  for (auto& text : {ui->text_stagemoney, ui->text_time, ui->text_hp, ui->text_money}) text->text("0");
  count(0, 0);
}

void BrickGameOverPanel::showHero() {
  // The bottom centre of the picture is put on this point, so heroes of different sizes stand on
  // the same ground. A picture with a width() of 100 and a height() of 150 gets x = 75 - 50 = 25
  // and y = 204 - 150 = 54. The scale is set before the size is read.
  constexpr Point FEET{75, 204};
  auto picture = ImgCenter::getBrickHeroImg(BrickGroundCenter::getInstance()->p1->type);
  picture->scaleX = picture->scaleY = 0.6;
  picture->x = FEET.x - picture->width() / 2;
  picture->y = FEET.y - picture->height();
  ui->container_hero->removeChildren();
  ui->container_hero->addChild(picture);
}

// Counts up one part of the reward within a second, and the total with it. A part of 0 is skipped, except for the
// first.
void BrickGameOverPanel::count(size_t part, int sum) {
  constexpr int COUNT_MS = 1000;
  const std::pair<Ref<TextField>, int> parts[] = {
      {ui->text_stagemoney, pay_.stage}, {ui->text_time, pay_.time}, {ui->text_hp, pay_.hp}};
  // With a pay of 50, 0 and 20, part 0 counts to 50, part 1 is skipped, part 2 counts to 20 while
  // the total goes to 70, and part 3 ends up here.
  if (part == std::size(parts)) return finish();
  auto& [text, coins] = parts[part];
  if (coins == 0 && part > 0) return count(part + 1, sum);
  make<JumpToNumEffect>(COUNT_MS, coins)->startEffect(text);
  // Only the effect of the total carries the callback, so the next part starts once, with the new
  // sum. Both effects have the same duration.
  make<JumpToNumEffect>(COUNT_MS, sum + coins)
      ->startEffect(ui->text_money, on<&BrickGameOverPanel::count>(this, part + 1, sum + coins));
}

void BrickGameOverPanel::finish() {
  // The last effect may end when the panel is no longer shown. Nothing below is done then.
  if (!showing()) return;
  if (firstWin_) {
    ui->mc_unlock->gotoAndPlay(2);
    BrickGameSound::play(BrickGameSound::newStage);
  }
  // jump() is asked only after a win, because && stops at a false win_. Its answer decides whether
  // this win is saved now.
  if (win_ && BrickGroundCenter::getInstance()->saveJump.jump()) BrickDataCenter::getInstance()->save();
  ui->btn_back->visible = true;
  // The button starts just below the visible stage and springs up to its own place.
  ui->btn_back->y = StageLocator::stageBottom() + 5;
  tween(ui->btn_back, 1.2, {To::y(buttonY_)}, {.ease = Ease::elasticOut});
}

void BrickGameOverPanel::closeHandler() {
  if (!ui->btn_back->visible) return;  // the back key is ignored until the count has ended
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_brickStart);
  auto picked = BrickGroundCenter::getInstance();
  // The stage list opens at the page of selectChapter, so after the last stage of chapter 2 the
  // player sees chapter 3. The final stage has no chapter after it and keeps the selection.
  if (win_ && picked->selectStage->isChapeterEnd() && !picked->selectStage->isFinalStage())
    picked->selectChapter = make<BrickChapterVo>(picked->selectChapter->chapter + 1);
  goTo(BrickStageSelectPanel::getInstance());
}
