/*
 * Fills one cell with the name, description and picture of an NPC. onData() finds the NPC through
 * the talker's record and sets the texts at once. The picture is loaded separately, and
 * pictureCame() scales it, places it and fades it in.
 */
#include "screens/shared/places/npc_slider_list_item.h"

#include "framework/device/mobi_event.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/npc_vo.h"
#include "game/model/qel_event.h"
#include "game/model/random_event_vo.h"
#include "game/model/task_vo.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(NPCSliderListItem, VuSliderListItem, mc_talk, mc_container, text_name, text_des)

namespace {
std::string npcOf(const Value& talker) {
  // A quest without a current step has no NPC. The empty name then goes through the same check as
  // an unknown one.
  if (auto task = talker.as<TaskVo>()) return task->stepVo ? task->stepVo->npc() : "";
  if (auto event = talker.as<RandomEventVo>()) return event->storyNpc();
  return talker.as<PositionNPC>()->npc;
}
}  // namespace

void NPCSliderListItem::onSkinComplete() {
  text_name->scaleMode = true;
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  addEventListener(MobiEvent::CLICK(), on(this, [this] { dispatchEvent(QELEvent(QELEvent::TALK, data_, true)); }));
}

void NPCSliderListItem::onData(const Value& talker) {
  // The cell can receive new data, so the picture of the previous talker has to go first.
  if (img_) std::exchange(img_, nullptr)->dispose();
  auto quest = talker.as<TaskVo>();
  skin_->name = quest ? "quest_" + quest->typeId : "";
  mc_talk->visible = bool(quest);
  mc_talk->setScale(0.1);
  tween(mc_talk, 0.5, {To::scaleX(1), To::scaleY(1)});

  auto npc = make<NPCVo>(npcOf(talker));
  if (!npc->exsist()) {
    text_name->text(lang("错误"));
    text_des->text(npc->type + lang(":不存在的NPC"));
    return;
  }
  text_name->text(Paster::replace(Paster::replace(npc->name(), "ＬＯＲＥ", "LORE"), "ZIZ", "VAZ"));
  text_des->text(npc->des());
  img_ = make<NetBitImg>("", 0, 0, false);
  // A full tint with colour 0 leaves only a black silhouette.
  if (npc->darkMode()) img_->colour(ColourTransform::tint(0, 1));
  img_->addEventListener(Event::COMPLETE, on<&NPCSliderListItem::pictureCame>(this));
  img_->load(npc->img_avatar());
}

void NPCSliderListItem::pictureCame() {
  // Shrinks the pictures of monsters. Portraits fit into this cell, but a monster has only its larger story picture,
  // which would extend under the text.
  constexpr double WIDTH = 124, HEIGHT = 140;
  // Only a picture higher than 140 is shrunk. Example: 310 x 280 gives min(0.4, 0.5) = 0.4, so it
  // becomes 124 x 112.
  if (img_->height() > HEIGHT) img_->setScale(std::min(WIDTH / img_->width(), HEIGHT / img_->height()));
  img_->moveTo(0, -img_->height());
  mc_container->addChildAt(img_, 0);
  img_->alpha = 0;
  tween(img_, 0.5, {To::alpha(1)});
}
