/*
 * Turns a decoded script file into commands and finds the files they need. read() must run before
 * getResources(), which goes through the stored commands. The two flags come from the file list
 * instead.
 */
#include "story/fen_script_vo.h"

#include <set>

#include "game/tables/value_path.h"
#include "story/fen_lore.h"
#include "story/fen_res_center.h"
#include "story/story_files.h"
#include "ui/resources/resource_vo.h"
#include "ui/texts/lang.h"

bool FenScriptVo::stopBgm() const { return FenLore::getScriptPara(name)["stopBgm"].flag(); }
bool FenScriptVo::transparent() const { return FenLore::getScriptPara(name)["transparent"].flag(); }

void FenScriptVo::read(const Value& file) {
  for (auto path : StoryFiles::TEXTS)
    eachAt(file, path, [](Value& text, const std::string&) {
      if (!text.text().empty()) text = lang(text.text());
    });
  exps = file["exps"].list();
}

std::vector<Ref<ResourceVo>> FenScriptVo::getResources() const {
  std::vector<Ref<ResourceVo>> all;
  // The empty name counts as taken, so commands without a picture or sound are skipped. An unknown
  // file is reported once per kind of name, not for each command.
  std::set<std::string> taken{""};
  for (auto& exp : exps)
    for (auto kind : {"img", "snd"})
      if (auto file = exp["para"][kind].text(); taken.insert(file).second)
        if (auto src = FenResCenter::makeIns()->getFileSrc(file); !src.empty()) all.push_back(make<ResourceVo>(src));
  return all;
}
