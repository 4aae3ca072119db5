#pragma once
// Loads text: XML, CSV, JSON or plain text. Encrypted files are decrypted by getData().
#include <functional>

#include "ui/resources/vu_fetch_loader.h"

class VuStringLoader : public VuFetchLoader {
 public:
  // Hooks that are set at start-up, for all texts. While globalCryptoMode is false, all files are read as unencrypted
  // texts.
  static inline bool globalCryptoMode = false;
  // Decrypts a text; by default textDecodeString()
  static std::function<std::string(const std::string& text)> globalCryptoModeFunction;
  static inline std::function<std::string(const std::string& src)> globalCryptoModeSrcHash;
  static inline std::function<Value(const std::string& bytes)> globalJsonCryptoModeFunction;
  static inline std::string textKey;  // key for encrypted texts, from the settings of this edition of the game

  // Decodes Base64, AES with textKey, and zlib. Throws if the text has another form.
  static std::string textDecodeString(const std::string& str);

  bool cryptoMode = false;  // true if the file is an encrypted text
  Value getData() override;

 protected:
  void doLoad() override;

 private:
  Value deciphered_;
};
