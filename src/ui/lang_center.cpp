/*
 * Translates texts through langDic, which maps each text in the main language to the one in the
 * target language. startUp() sets the two languages, by which the loaders pick the key and the
 * text from a row. It must therefore run before loadXMLList(), while loadJson() calls it itself.
 */
#include "ui/lang_center.h"

#include "runtime/codec.h"

void LangCenter::startUp(const std::string& main, const std::string& target) {
  mainLang = main;
  targetLang = target;
  sameLang_ = main == target;
}

void LangCenter::autoStart(const std::string& main, const std::string& target) { startUp(main, target); }

std::string LangCenter::lang(const std::string& content) const {
  auto known = sameLang_ ? langDic.end() : langDic.find(content);
  // A text without a translation comes back unchanged.
  return known == langDic.end() ? content : known->second;
}

void LangCenter::loadXMLList(const XmlNode& xml) {
  for (auto& row : xml.children) {
    if (row.name != "lang") continue;
    const std::string *key = nullptr, *text = nullptr;
    for (auto& [name, value] : row.attributes) {
      if (name == mainLang) key = &value;
      if (name == targetLang) text = &value;
    }
    if (key && text) langDic[*key] = *text;
  }
}

void LangCenter::loadJson(const Value& data) {
  startUp(data["mainLang"].text(), data["targetLang"].text());
  for (auto& row : data["datas"].list())
    if (!row[mainLang].none() && !row[targetLang].none()) langDic[row[mainLang].text()] = row[targetLang].text();
}
