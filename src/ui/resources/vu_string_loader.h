#pragma once
// Loads text: XML, CSV, JSON, plain. Enciphered files are deciphered when their text is asked for.
#include <functional>

#include "ui/resources/vu_fetch_loader.h"

class VuStringLoader : public VuFetchLoader {
 public:
  // Hooks of start-up code, for all texts. While the mode is off, files are read as plain ones.
  static inline bool globalCryptoMode = false;
  static std::function<std::string(const std::string& text)> globalCryptoModeFunction;  // at first textDecodeString
  static inline std::function<std::string(const std::string& src)> globalCryptoModeSrcHash;
  static inline std::function<Value(const std::string& bytes)> globalJsonCryptoModeFunction;
  static inline std::string textKey;  // of the enciphered texts; a setting of the edition

  // Base64, AES under textKey, zlib. Throws when it isn't that.
  static std::string textDecodeString(const std::string& str);

  bool cryptoMode = false;  // this load is of an enciphered text
  Value getData() override;

 protected:
  void doLoad() override;

 private:
  Value deciphered_;
};
