#include "ui/resources/rm.h"

Ref<BaseResourceManager> RM::getMng(const std::string& type) const {
  if (type == "art") return manager<ArtManager>();
  if (type == "xml") return manager<XmlManager>();
  if (type == "jpg" || type == "png") return manager<PicManager>();
  if (type == "txt" || type == "json") return manager<TxtManager>();
  if (type == "csv") return manager<CsvManager>();
  if (type == "mp3") return manager<SndManager>();
  return manager<ByteManager>();
}
