#pragma once
// Turns ids, ranks and kinds into paths of pictures, so that all screens show the same picture for the same thing. Also
// builds the card picture of a monster with the equipment that it wears.
#include "runtime/core/value.h"

class BitmapView;
class Container;
class VuSprite;

class ImgCenter {
 public:
  static std::string getItemBgImg(const Object& record, const std::string& LM = "L");  // for eggs, monsters and items
  static std::string getItemBgImgByRank(int rank, const std::string& LM = "L");
  static std::string getStarImg(int star);
  static std::string getItemImg(int type, bool small = false, bool ornament = false);
  static std::string getMonCardFront(int star = 1, int rank = 1);
  static std::string getMonMidCardFront(int rank = 1);
  static std::string getMonCardBack(int rank = 1);
  static std::string getMonElement(int element);
  static std::string getMonGroup(int ground);
  static std::string skillIcon(int type);
  static std::string getAchiTagImg(const std::string& tag);
  static std::string farmEventImg(const std::string& name);
  static std::string getBattleMonBoard(int quality);
  static std::string getMonsterCGImg(int type);
  static std::string getMonQImg(int type, int mode, const std::string& tag = {});
  static std::string getMonAvatar(int type);
  static std::string getEntangleSkillIcon(const std::string& type);
  static std::string getBattleImgByGroundType(const std::string& groundType);

  static const Value& getMonQFix(int type, int mode, const std::string& tag = {});
  static bool hasMonQImg(int type, int mode, const std::string& tag = {}) {
    return !getMonQFix(type, mode, tag).none();
  }
  static const Value& getMonOrnamentFix(int type, int mode, const std::string& position, const std::string& tag = {});
  static void gcMonsterImg(int type);  // frees the memory of the large picture
  static Ref<BitmapView> getBrickHeroImg(int type = 1);
  // On tall screens, covers the space above and below an area of StageLocator, which `mode` names. There is only one
  // pair of covers: it moves to the container of the last call.
  static void addFsMask(Container& container, const std::string& mode = "fs1");
  static Ref<VuSprite> getMonFullCardImg(int type, const std::vector<int>& equips, bool reFixQ = false);
};
