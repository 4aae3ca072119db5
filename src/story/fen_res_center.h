#pragma once
// The files of the stories: the file list, the loading of a script with all files that it uses, and the loaded files.
// Files stay loaded, so that a story that is played again starts at once. The pixels of pictures that aren't visible
// are freed when memory runs short.
#include "runtime/core/callback.h"
#include "story/fen_script_vo.h"

class BitmapView;
class ResourceLoader;
class VuSound;

class FenResCenter : public Singleton {
 public:
  static Ref<FenResCenter> makeIns() { return getInstanceOrCreate<FenResCenter>(); }

  const FenProjectVo& project();  // throws if the project file isn't loaded
  // An entry of the file list; null if the name is unknown or the list isn't loaded.
  Value entry(const std::string& name);

  std::string getFileSrc(const std::string& name);        // if the name is unknown: opens a message box and returns ""
  Ref<BitmapView> getImg(const std::string& name) const;  // null if the picture isn't loaded
  Ref<VuSound> getSound(const std::string& name) const;

  // Prepares one script at a time: a second call cancels the first.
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
