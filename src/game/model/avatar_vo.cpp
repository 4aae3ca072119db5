/*
 * Decides whether the keeper may use a portrait by taking the kind from its table row and asking
 * the matching part of the keeper's data: history, bonds, or the list of unlocked portraits.
 */
#include "game/model/avatar_vo.h"

#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"

const AvatarRow& AvatarVo::table() const {
  // The message appears only in trace mode, and the lookup below still runs after it.
  if (GameMath::ModeTrace && !Table::avatar_info.has(avatarId))
    Alert::showMsg("找不到头像[" + std::to_string(avatarId) + "],检查魔物是否hide。");
  return Table::avatar_info[avatarId];
}

bool AvatarVo::useable() const {
  auto& history = *Master->history;
  auto kind = type();
  if (kind == AvatarType::ACHIVEMENT) return holds(history.passAchi, achi());
  if (kind == AvatarType::TASK) return under(history.passTask, task());
  if (kind == AvatarType::ENTANGLE) return Master->bonded(avatarId) != nullptr;
  if (kind == AvatarType::SKIN) return history.ownsSkin(avatarId);
  // This list stores ids as text, and it may be null, in which case the portrait stays locked.
  if (kind == AvatarType::LOCK) return Master->avatars && holds(*Master->avatars, std::to_string(avatarId));
  // A kind that isn't listed above is not useable.
  return kind == AvatarType::FREE;
}
