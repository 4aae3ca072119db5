/*
 * Looks up the text with its placeholders still in it, so the table's keys must contain {0}, {1}
 * and so on.
 */
#include "ui/texts/lang.h"

#include "ui/texts/lang_center.h"
#include "ui/texts/paster.h"

std::string lang(const std::string& content, std::initializer_list<Value> args) {
  std::string text = LangCenter::getInstance()->lang(content);
  int i = 0;
  for (auto& arg : args) text = Paster::replace(text, "{" + std::to_string(i++) + "}", arg.text());
  return text;
}
