/*
 * Looks up the texts of an element in one table whose index is the element's number, and
 * translates them on each call. The tip puts a heading above the description unless it has one
 * already.
 */
#include "game/model/monster_element.h"

#include "ui/texts/lang.h"

namespace {
struct Element {
  const char *name, *des, *bossDes;
};
constexpr Element ALL_ELEMENTS[] = {
    {"", "", ""},
    {"水", "水属性<br/>克制火属性<br/>被地属性克制", "【地属性伤害+15%】"},
    {"火", "火属性<br/>克制风属性<br/>被水属性克制", "【水属性伤害+15%】"},
    {"地", "地属性<br/>克制水属性<br/>被风属性克制", "【风属性伤害+15%】"},
    {"风", "风属性<br/>克制地属性<br/>被火属性克制", "【火属性伤害+15%】"},
    {"无", "不克制任何属性<br/>不被任何属性克制", ""},
};
// Numbers outside 1 to 5 get the entry with empty texts, so callers needn't check.
const Element& at(int element) { return ALL_ELEMENTS[element >= 1 && element <= 5 ? element : 0]; }
}  // namespace

std::string MonsterElement::getElementName(int element) { return lang(at(element).name); }
std::string MonsterElement::elementDesDic(int element) { return lang(at(element).des); }
std::string MonsterElement::elementBossDes(int element) { return lang(at(element).bossDes); }

std::string MonsterElement::getElementTip(int element) {
  auto heading = getElementName(element) + lang("属性<br/>"), des = elementDesDic(element);
  // Fire's description already begins with the heading. That of NONE doesn't, so it gets one.
  return des.starts_with(heading) ? des : heading + des;
}
