#pragma once
// The files of the stories: their list, the loading of a script with all that it names, and what was loaded. Files stay
// loaded, so a story that is played again starts at once; pixels that nobody sees go when there are too many.
#include "runtime/core/callback.h"
#include "story/fen_script_vo.h"

class BitmapView;
class ResourceLoader;
class VuSound;

class FenResCenter : public Singleton {
 public:
  static Ref<FenResCenter> makeIns() { return getInstanceOrCreate<FenResCenter>(); }

  const FenProjectVo& project();         // throws while its file isn't loaded
  Value entry(const std::string& name);  // of the file list; none when it has no such name, or isn't loaded

  std::string getFileSrc(const std::string& name);        // empty, and a message box, for an unknown name
  Ref<BitmapView> getImg(const std::string& name) const;  // none when it isn't loaded
  Ref<VuSound> getSound(const std::string& name) const;

  // One at a time: a second call takes the place of the first.
  void prepareScript(const Ref<FenScriptVo>& script, const Callback<>& onComplete, const Callback<>& onProgress,
                     const Callback<>& onFailure);
  bool prepared() const { return prepared_; }

 private:
  void load(std::vector<Ref<ResourceVo>> files, const Callback<>& next, const Callback<>& onProgress);
  void scriptLoaded();
  void filesLoaded();
  void loadFailed();

  FenProjectVo project_;
  std::unordered_map<std::string, Value> files_;
  Ref<FenScriptVo> script_;
  Ref<ResourceLoader> curLoader_;
  Callback<> onComplete_, onProgress_, onFailure_;
  bool prepared_ = false;
};
