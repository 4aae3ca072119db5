/*
 * Fetches a text and decrypts it when getData() first asks for it, not when it arrives.
 */
#include "ui/resources/vu_string_loader.h"

#include "runtime/core/log.h"
#include "runtime/system/loader.h"
#include "ui/resources/qel_cryptor.h"

std::function<std::string(const std::string& text)> VuStringLoader::globalCryptoModeFunction = textDecodeString;

std::string VuStringLoader::textDecodeString(const std::string& str) {
  auto text = QELCryptor::text(str, textKey);
  if (!text) throw std::runtime_error("not a text enciphered under this edition's key");
  return *text;
}

void VuStringLoader::doLoad() {
  // The loader can be used again, so the text of the previous load must not be returned for the
  // new one.
  deciphered_ = {};
  fetch(mappedPath(src_), cryptoMode);
}

Value VuStringLoader::getData() {
  if (!cryptoMode || !globalCryptoMode) {
    auto& text = urlLoader_->data();
    // Drops the three bytes of a UTF-8 byte order mark, which would otherwise become part of the
    // text.
    return text.starts_with("\xEF\xBB\xBF") ? text.substr(3) : text;
  }
  // A decrypted text is kept for later calls. After a failure the value stays none, so the next
  // call tries again.
  if (deciphered_.none()) try {
      deciphered_ = globalCryptoModeFunction(urlLoader_->data());
    } catch (const std::exception& error) {
      logLine(src_ + ":", error.what());
    }
  return deciphered_;
}
