/*
 * Loads a script in two steps, since its commands name the other files: prepareScript() fetches
 * the script file, scriptLoaded() reads it and requests its pictures and sounds, and filesLoaded()
 * reports success. The callbacks wait in members meanwhile, and prepared_ stays false until the
 * end.
 */
#include "story/fen_res_center.h"

#include "runtime/core/lists.h"
#include "runtime/display/bitmap_view.h"
#include "story/story_files.h"
#include "ui/popups/alert.h"
#include "ui/resources/resource_loader.h"
#include "ui/resources/rm.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/paster.h"

const FenProjectVo& FenResCenter::project() {
  // A filled `init` marks the project as already read.
  if (!project_.init.none()) return project_;
  if (!RM::TXT->hasResource(StoryFiles::PROJECT))
    throw std::runtime_error("FenLore装载错误，没有找到[FenLoreProject.json]工程文件");
  auto file = RM::TXT->getJson(StoryFiles::PROJECT);
  project_ = {file["stageWidht"].whole(), file["stageHeight"].whole(), file["name"].text(), file["init"]};
  return project_;
}

Value FenResCenter::entry(const std::string& name) {
  // While the list isn't loaded, files_ stays empty and each call tries again.
  if (files_.empty() && RM::TXT->hasResource(StoryFiles::FILE_LIST))
    for (auto& file : RM::TXT->getJson(StoryFiles::FILE_LIST)["files"].list()) files_[file["name"].text()] = file;
  return under(files_, name);
}

std::string FenResCenter::getFileSrc(const std::string& name) {
  if (auto file = entry(name); !file.none()) return project().fenSrc() + file["src"].text();
  Alert::yes("undefined", "file:" + Paster::escape(name));
  return {};
}

Ref<BitmapView> FenResCenter::getImg(const std::string& name) const {
  auto img = RM::PIC->getPIC(name);
  if (img) img->smoothing = true;
  return img;
}

Ref<VuSound> FenResCenter::getSound(const std::string& name) const {
  return SoundCenter::getIns()->getVuSound(name, true);
}

void FenResCenter::prepareScript(const Ref<FenScriptVo>& script, const Callback<>& onComplete,
                                 const Callback<>& onProgress, const Callback<>& onFailure) {
  prepared_ = false;
  script_ = script;
  onComplete_ = onComplete;
  onProgress_ = onProgress;
  onFailure_ = onFailure;
  auto src = getFileSrc(script->name);
  if (src.empty()) return onFailure();
  // No progress is reported for the script file itself; onProgress_ is used for the files it
  // needs.
  load({make<ResourceVo>(src)}, on<&FenResCenter::scriptLoaded>(this), {});
}

void FenResCenter::load(std::vector<Ref<ResourceVo>> files, const Callback<>& next, const Callback<>& onProgress) {
  std::erase_if(files, [](auto& file) { return RM::getInstance()->getMng(file->type)->hasResource(file->id); });
  if (curLoader_) curLoader_->stopLoad();
  // The local reference keeps this loader alive: if `next` runs within load(), scriptLoaded()
  // calls this function again and replaces curLoader_.
  auto loader = curLoader_ = make<ResourceLoader>();
  loader->load(files, next, onProgress, on<&FenResCenter::loadFailed>(this));
}

void FenResCenter::scriptLoaded() {
  auto file = RM::TXT->getJson(script_->name);
  if (file.none()) return std::exchange(onFailure_, {})();
  // Fills the commands from which getResources() collects the files.
  script_->read(file);
  load(script_->getResources(), on<&FenResCenter::filesLoaded>(this), onProgress_);
}

void FenResCenter::filesLoaded() {
  // Set before the callback, which may call startScript() at once. The callback is taken out of
  // its member first, because it may also prepare another script and store a new one there.
  prepared_ = true;
  std::exchange(onComplete_, {})();
}

void FenResCenter::loadFailed() {
  Alert::showMsg("err:" + curLoader_->curResource()->src);
  std::exchange(onFailure_, {})();
}
