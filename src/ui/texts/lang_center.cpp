/*
 * Translates by plain lookup and falls back to what it was given: a text without a row and a
 * picture without a translated copy come back unchanged. created() connects both lookups to the
 * code that shows art and pictures. The loaders read only the two chosen languages of a row, so
 * the languages must be set before rows are added; loadJson() does this itself.
 */
#include "ui/texts/lang_center.h"

#include "framework/frames/net_img.h"
#include "runtime/core/xml.h"
#include "runtime/display/clip.h"
#include "runtime/system/file.h"
#include "ui/texts/lang.h"

void LangCenter::created() {
  Singleton::created();
  Clip::translate = [](const std::string& written) { return ::lang(written); };
  NetImg::translate = [](const std::string& path) { return getInstance()->picture(path); };
}

void LangCenter::startUp(const std::string& main, const std::string& target) {
  mainLang = main;
  targetLang = target;
  sameLang_ = main == target;
}

void LangCenter::autoStart(const std::string& main, const std::string& target) { startUp(main, target); }

std::string LangCenter::lang(const std::string& content) const {
  auto known = sameLang_ ? langDic.end() : langDic.find(content);
  return known == langDic.end() ? content : known->second;
}

std::string LangCenter::picture(const std::string& path) const {
  constexpr std::string_view PICTURES = "data/img/";
  if (sameLang_ || !path.starts_with(PICTURES)) return path;
  // The prefix's last slash is kept for the rest of the path: with "cht", data/img/city/a.png
  // becomes data/img/cht/city/a.png.
  auto translated = std::string(PICTURES) + targetLang + path.substr(PICTURES.size() - 1);
  try {
    auto& stored = NetImg::globalImgSrcHack;
    // The hook may redirect the path, so existence is checked at the redirected place, but the
    // path is returned without the redirection.
    return File::resolve(stored ? stored(translated) : translated).exists() ? translated : path;
  } catch (const FileError&) {  // the path leads out of its folder; the loader will log this error
    return path;
  }
}

void LangCenter::loadXMLList(const XmlNode& xml) {
  for (auto& row : xml.children) {
    if (row.name != "lang") continue;
    const std::string *key = nullptr, *text = nullptr;
    for (auto& [name, value] : row.attributes) {
      // Attributes may come in any order, so both are collected before the row is stored.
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
