#pragma once
// The language table behind lang(): texts of the main language and their translations. LangLoader fills it at start-up.
// Until then, every text is shown as written.
#include "runtime/core/value.h"

struct XmlNode;

namespace Language {
inline constexpr const char *SimplifiedChinese = "chs", *TraditionalChinese = "cht", *English = "en", *Japanese = "jp",
                            *Korea = "kr", *Tailand = "tr";
}

class LangCenter : public Singleton {
 public:
  static Ref<LangCenter> getInstance() { return getInstanceOrCreate<LangCenter>(); }

  // The language of the texts in the code, which are the table's keys.
  std::string mainLang = Language::SimplifiedChinese;
  std::string targetLang = Language::SimplifiedChinese;  // the language that is shown
  std::unordered_map<std::string, std::string> langDic;

  void startUp(const std::string& main = Language::SimplifiedChinese,
               const std::string& target = Language::SimplifiedChinese);
  void autoStart(const std::string& main = Language::SimplifiedChinese,
                 const std::string& target = Language::TraditionalChinese);
  std::string lang(const std::string& content) const;
  // Returns the path of a picture in the target language. Pictures that contain words have a copy for each language:
  // data/img/cht/city/title_city1.png
  std::string picture(const std::string& path) const;
  // loadXMLList() and loadJson() add rows to the table. Later rows replace earlier ones. Rows without both languages
  // are skipped.
  void loadXMLList(const XmlNode& xml);  // reads the `lang` rows, which have an attribute for each language
  void loadJson(const Value& data);      // reads mainLang, targetLang and datas; also sets the languages

 protected:
  void created() override;  // from now on, texts and pictures of the art are translated, too

 private:
  bool sameLang_ = false;  // true if mainLang equals targetLang, so that the table isn't needed
};
