/*
 * Connects the story's parts: the resource centre finds and loads scripts, the stage plays them,
 * and ParaCenter holds their variables under the prefix "gn.". A story needs prepareScript() first
 * and startScript() after its onComplete.
 */
#include "story/fen_lore.h"

#include "game/model/monster_vo.h"
#include "story/fen_res_center.h"
#include "story/fen_stage.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/para_center.h"

// The assignment sits in an initialiser so that it runs at program start, without anyone calling
// it. The constant only serves this purpose.
static const bool countsTalks = bool(MonsterVo::hasScript = FenLore::hasScript);

void FenLore::created() {
  Singleton::created();
  startUp();
}

// project() throws while the project file isn't loaded, so the first getIns() has to come later
// than that.
void FenLore::startUp() { stage = make<FenStage>(FenResCenter::makeIns()->project()); }

bool FenLore::hasScript(const std::string& name) { return !FenResCenter::makeIns()->entry(name).none(); }
Value FenLore::getScriptPara(const std::string& name) { return FenResCenter::makeIns()->entry(name)["para"]; }

Value FenLore::para(const std::string& name) { return ParaCenter::getValue("gn." + name, true); }
void FenLore::para(const std::string& name, const Value& value) { ParaCenter::setValue("gn." + name, value, false); }

double FenLore::volume() { return SoundCenter::getIns()->bgmEnable ? 1 : 0; }

void FenLore::prepareScript(const std::string& name, const Callback<>& onComplete, const Callback<>& onProgress,
                            const Callback<>& onFailure) {
  script = make<FenScriptVo>(name);
  FenResCenter::makeIns()->prepareScript(script, onComplete, onProgress, onFailure);
}

void FenLore::startScript() {
  if (!FenResCenter::makeIns()->prepared())
    throw std::logic_error("FenLore舞台尚未准备完毕，请执行prepareScript并等待结束");
  // Pause the music before the script starts: a script may end before start() returns, and its end resumes the music.
  if (script->stopBgm()) SoundCenter::getIns()->bgmPause();
  stage->start(script->exps);
}
