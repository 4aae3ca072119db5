/*
 * Loads the language file as text, parses it as XML and hands its rows to LangCenter. The
 * callbacks are kept until loaded() runs, because a file that arrives may still turn out not to be
 * XML, which is then reported through `onerror`.
 */
#include "ui/texts/lang_loader.h"

#include "runtime/core/xml.h"
#include "ui/resources/vu_string_loader.h"
#include "ui/texts/lang_center.h"

void LangLoader::created() {
  Singleton::created();
  loader_ = make<VuStringLoader>();
}

void LangLoader::loadConfig(const std::string& src, const Callback<>& onloaded, const Callback<ErrorEvent&>& onerror,
                            bool crypto) {
  onloaded_ = onloaded;
  onerror_ = onerror;
  loader_->cryptoMode = crypto;
  loader_->load(src, on<&LangLoader::loaded>(this), {}, onerror);
}

void LangLoader::loaded() {
  auto onloaded = std::exchange(onloaded_, {});  // the callback may load the next file
  auto onerror = std::exchange(onerror_, {});
  auto xml = readXml(loader_->getData().text(), loader_->src());
  if (!xml) {
    ErrorEvent error(Event::IO_ERROR, loader_->src() + "不是语言表");
    return onerror(error);
  }
  // This sets the languages, by which loadXMLList() picks the attributes, so it must come first.
  LangCenter::getInstance()->autoStart();
  LangCenter::getInstance()->loadXMLList(*xml);
  onloaded();
}
