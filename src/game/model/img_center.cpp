/*
 * Builds picture paths from ids, ranks and tags, and looks up the offsets that go with monster
 * pictures. Most functions only join text, so their results must match the file names exactly, and
 * a path says nothing about whether the file exists. Ranks become letters for card frames and
 * battle boards, but stay numbers for item backgrounds.
 */
#include "game/model/img_center.h"

#include "game/model/cost_vo.h"
#include "game/model/item_vo.h"
#include "game/model/lib_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"

namespace {
std::string common(const std::string& name) { return "data/img/common/" + name + ".png"; }
std::string text(int number) { return std::to_string(number); }

// Rank 1 is at index 2 and gives "C"; rank 4 is at index 5 and gives "S". A rank outside −1 to 5
// gets "0", like rank −1.
std::string rankLetter(int rank) {
  constexpr const char* letters[] = {"0", "C", "C", "B", "A", "S", "S"};  // the first letter is for rank −1
  return letters[rank >= -1 && rank <= 5 ? rank + 1 : 0];
}

// Tries the listed classes in turn, since quality() is called on each concrete class and not on
// Object. A record of none of them gives 0.
template <class... Classes>
int qualityOf(const Object& record) {
  int quality = 0;
  auto look = [&]<class T>(const T* known) {
    if (known) quality = known->quality();
  };
  (look(dynamic_cast<const Classes*>(&record)), ...);
  return quality;
}
}  // namespace

// Monsters are handled first because their background depends on the stars, not on a quality. A
// monster with 3 stars and "L" gets common_items_3_L.
std::string ImgCenter::getItemBgImg(const Object& record, const std::string& LM) {
  if (auto mon = dynamic_cast<const MonsterVo*>(&record)) return getItemBgImgByRank(mon->star(), LM);
  // For eggs, quality() returns the number of stars.
  return getItemBgImgByRank(qualityOf<ItemVo, RewardShowVo, CostShowVo, LibEquipVo>(record), LM);
}
std::string ImgCenter::getItemBgImgByRank(int rank, const std::string& LM) {
  return common("common_items_" + text(rank) + "_" + LM);
}
std::string ImgCenter::getStarImg(int star) { return common("common_stars_" + text(star)); }
// `small` takes precedence: `ornament` then has no effect.
std::string ImgCenter::getItemImg(int type, bool small, bool ornament) {
  if (small) return "data/img/item/s/item_" + text(type) + "_s.png";
  return ornament ? ItemVo::getOrnamentImgSrc(type) : ItemVo::getImgSrc(type);
}
std::string ImgCenter::getMonCardFront(int star, int rank) {
  return common("monsterframe_rank" + rankLetter(rank) + "_" + text(star));
}
std::string ImgCenter::getMonMidCardFront(int rank) { return common("array_frame_rank" + rankLetter(rank)); }
std::string ImgCenter::getMonCardBack(int rank) { return common("monsterframe_rank" + rankLetter(rank) + "_botm"); }
// An element outside 1 to 5 is shown as 5, "none", so the empty word at index 0 is never used.
std::string ImgCenter::getMonElement(int element) {
  constexpr const char* words[] = {"", "water", "fire", "ground", "wind", "none"};
  return common(std::string("monsterframe_attrib_") + words[element >= 1 && element <= 5 ? element : 5]);
}
std::string ImgCenter::getMonGroup(int ground) { return common("group" + text(ground)); }
std::string ImgCenter::skillIcon(int type) { return "data/img/skill/skill_" + text(type) + ".png"; }
std::string ImgCenter::getAchiTagImg(const std::string& tag) { return common("myroom_achv_class_" + tag); }
std::string ImgCenter::farmEventImg(const std::string& name) { return "data/img/farmevent/farmevent_" + name + ".png"; }
std::string ImgCenter::getBattleMonBoard(int quality) { return common("battle_monster" + rankLetter(quality)); }
std::string ImgCenter::getMonsterCGImg(int type) { return "data/img/monster/l/" + text(type) + "_l_0.png"; }
// The mode and tag at the end of the name also form the key in getMonQFix(), so keep both in step:
// hasMonQImg() judges by that entry whether there is a picture.
std::string ImgCenter::getMonQImg(int type, int mode, const std::string& tag) {
  return "data/img/monster/q/" + text(type) + "_q_" + text(mode) + tag + ".png";
}
std::string ImgCenter::getMonAvatar(int type) { return "data/img/monster/a/" + text(type) + "_a_0.png"; }
std::string ImgCenter::getEntangleSkillIcon(const std::string& type) { return "data/img/eskill/e_" + type + ".png"; }
// No ending is added here: the table's battleImg has to contain the full file name.
std::string ImgCenter::getBattleImgByGroundType(const std::string& groundType) {
  return "data/img/bg/" + Table::setting.groundType[groundType]["battleImg"].text();
}

const Value& ImgCenter::getMonQFix(int type, int mode, const std::string& tag) {
  return Table::monster_info[type].imgFix[text(mode) + tag];
}
// Looked up by body position first, then by the same key of mode and tag, such as "2" for mode 2
// without a tag.
const Value& ImgCenter::getMonOrnamentFix(int type, int mode, const std::string& position, const std::string& tag) {
  return Table::monster_info[type].ornamentFix[position][text(mode) + tag];
}
