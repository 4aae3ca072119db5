/*
 * Maps a resource type to the manager that keeps it. JPG and PNG share one manager, as do TXT and
 * JSON, so "a.jpg" and "a.png" compete for the id "a".
 */
#include "ui/resources/rm.h"

#include "ui/resources/resource_type.h"

Ref<BaseResourceManager> RM::getMng(const std::string& type) const {
  using T = ResourceType;
  if (type == T::ART) return manager<ArtManager>();
  if (type == T::XML) return manager<XmlManager>();
  if (type == T::JPG || type == T::PNG) return manager<PicManager>();
  if (type == T::TXT || type == T::JSON) return manager<TxtManager>();
  if (type == T::CSV) return manager<CsvManager>();
  if (type == T::MP3) return manager<SndManager>();
  return manager<ByteManager>();
}
