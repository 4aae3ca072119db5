#pragma once
// Reads the language file into LangCenter, once at start-up and before the first screen.
#include "runtime/core/event.h"

class VuStringLoader;

class LangLoader : public Singleton {
 public:
  static Ref<LangLoader> getInstance() { return getInstanceOrCreate<LangLoader>(); }

  // A file that can't be read, or is no table, changes nothing and calls `onerror` only.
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
