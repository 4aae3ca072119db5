#pragma once
// Loads the language file into LangCenter, once at start-up and before the first screen.
#include "runtime/core/event.h"

class VuStringLoader;

class LangLoader : public Singleton {
 public:
  static Ref<LangLoader> getInstance() { return getInstanceOrCreate<LangLoader>(); }

  // If the file can't be read or isn't a language table, nothing changes, and only `onerror` is called.
  void loadConfig(const std::string& src, const Callback<>& onloaded = {}, const Callback<ErrorEvent&>& onerror = {},
                  bool crypto = false);

 protected:
  void created() override;

 private:
  void loaded();
  Ref<VuStringLoader> loader_;
  Callback<> onloaded_;
  Callback<ErrorEvent&> onerror_;
};
