#pragma once
// The language table behind lang(): main-language texts and what stands for them. LangLoader fills it at start-up;
// until then every text is shown as written.
#include "runtime/core/value.h"

struct XmlNode;

namespace Language {
inline constexpr const char *SimplifiedChinese = "chs", *TraditionalChinese = "cht", *English = "en", *Japanese = "jp",
                            *Korea = "kr", *Tailand = "tr";
}

class LangCenter : public Singleton {
 public:
  static Ref<LangCenter> getInstance() { return getInstanceOrCreate<LangCenter>(); }

  std::string mainLang = Language::SimplifiedChinese;    // in which the code is written: the keys of the table
  std::string targetLang = Language::SimplifiedChinese;  // which is shown
  std::unordered_map<std::string, std::string> langDic;

  void startUp(const std::string& main = Language::SimplifiedChinese,
               const std::string& target = Language::SimplifiedChinese);
  void autoStart(const std::string& main = Language::SimplifiedChinese,
                 const std::string& target = Language::TraditionalChinese);
  std::string lang(const std::string& content) const;
  // Pictures that show words lie there once more for each language: data/img/cht/city/title_city1.png
  std::string picture(const std::string& path) const;
  // Both add to the table; later rows replace earlier ones, rows without both languages are skipped.
  void loadXMLList(const XmlNode& xml);  // its `lang` rows, an attribute for each language
  void loadJson(const Value& data);      // mainLang, targetLang and datas; sets the languages too

 protected:
  void created() override;  // texts and pictures of the art go the same way from now on

 private:
  bool sameLang_ = false;  // the table isn't asked
};
