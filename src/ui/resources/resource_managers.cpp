/*
 * Keeps loaded resources in pools by id, one manager for each kind, and converts their data to the
 * form that callers want. The base class stores, finds and removes; the derived managers add what
 * their kind needs, such as bitmap mappings for pictures or DM records for tables. XML, JSON and
 * CSV are decoded anew at each request. Sounds can also enter their pool on demand, when
 * getSound() creates or streams one.
 */
#include "ui/resources/resource_managers.h"

#include "framework/data/json.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/net_img.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/sound/sound.h"
#include "runtime/system/http.h"
#include "ui/resources/csv.h"
#include "ui/resources/dm.h"
#include "ui/resources/resource_type.h"
#include "ui/resources/rm.h"
#include "ui/resources/vu_string_loader.h"

// A resource with the same id is replaced without being disposed of.
void BaseResourceManager::push(const Ref<ResourceVo>& resource) { pool_[resource->id] = resource; }
Ref<ResourceVo> BaseResourceManager::getResource(const std::string& id) const {
  auto known = pool_.find(id);
  if (known != pool_.end()) return known->second;
  logLine(className(*this) + ": 没有id为" + id + "的资源");
  return nullptr;
}
Value BaseResourceManager::getData(const std::string& id) const {
  auto resource = getResource(id);
  return resource ? resource->data() : Value();
}
Ref<ResourceVo> BaseResourceManager::remove(const std::string& id) {
  auto known = pool_.find(id);
  if (known == pool_.end()) return nullptr;
  // This reference keeps the resource alive after erase(). The caller receives it already disposed
  // of.
  auto resource = known->second;
  pool_.erase(known);
  resource->dispose();
  return resource;
}

Ref<Node> ArtManager::getArt(const std::string& id) const { return getData(id).as<Node>(); }
Ref<ResourceVo> ArtManager::remove(const std::string& id) {
  // The base class goes first, because it returns the resource whose src names the package. The
  // configured id may differ from that name.
  auto resource = BaseResourceManager::remove(id);
  // Art packages are registered by the names of their files.
  if (resource) Art::unload(make<ResourceVo>(resource->src)->id);
  return resource;
}

std::optional<XmlNode> XmlManager::getXML(const std::string& id) const {
  auto resource = getResource(id);
  return resource ? readXml(resource->data().text(), resource->src) : std::nullopt;
}

static Ref<Bitmap> pixelsOf(const ResourceVo& resource) {
  auto view = resource.data().as<BitmapView>();
  return view ? view->bitmap : nullptr;
}
Ref<BitmapView> PicManager::getPIC(const std::string& id) const {
  // The lookup serves as a check that also logs a missing id; the bitmap itself comes from
  // BitFactory's mapping.
  return getResource(id) ? BitFactory::createBitmap(id) : nullptr;
}
void PicManager::push(const Ref<ResourceVo>& resource) {
  if (resource->loaded) {
    auto pixels = pixelsOf(*resource);
    // Thrown before the mapping or the pool changes. ResourceLoader catches it and ends its list
    // with this text.
    if (!pixels)
      throw std::runtime_error("config.xml中[" + resource->src + "]文件的文件类型是[" + resource->type +
                               "],是否出错？");
    auto path = RM::globalSrcHack ? RM::globalSrcHack(resource->src) : resource->src;
    BitFactory::mappingBitmapData(resource->id, pixels, NetImg::reader(path, NetImg::globalImgCryptoMode));
  }
  BaseResourceManager::push(resource);
}
Ref<ResourceVo> PicManager::remove(const std::string& id) {
  // The mapping is removed while the resource is still in the pool, since its `loaded` flag is
  // needed here. Asking hasResource() first avoids a log line for unknown ids.
  if (hasResource(id) && getResource(id)->loaded) BitFactory::removeBitmapDataMapping(id);
  return BaseResourceManager::remove(id);
}

std::string TxtManager::getTxt(const std::string& id) const { return getData(id).text(); }
Value TxtManager::getJson(const std::string& id) const {
  auto resource = getResource(id);
  if (!resource || resource->data().none()) return {};
  // The decoding function is used only if the global mode is on, the resource is marked and a
  // function is set. Otherwise the text is parsed as plain JSON.
  bool hidden = VuStringLoader::globalCryptoMode && resource->crypto && VuStringLoader::globalJsonCryptoModeFunction;
  return hidden ? VuStringLoader::globalJsonCryptoModeFunction(resource->data().text())
                : Value::parse(resource->data().text(), resource->src);
}

Ref<Csv> CsvManager::getCSV(const std::string& id) const {
  auto resource = getResource(id);
  if (!resource) return nullptr;
  auto csv = make<Csv>();
  // Called directly, this fills `arr` and the header but not `rows`; DM::importVo() reads `arr`.
  csv->csvDecode(resource->data().text());
  return csv;
}
void CsvManager::push(const Ref<ResourceVo>& resource) {
  // The resource must be in the pool first, because importVo() fetches the table by its id.
  BaseResourceManager::push(resource);
  DM::getInstance()->importVo(resource);
}

Ref<Sound> SndManager::getSound(const std::string& id) {
  // The pool is asked before the list of missing sounds, so a sound that is added later is found
  // even if its id failed before.
  if (hasResource(id)) return getResource(id)->data().as<Sound>();
  if (nullSnd_.count(id)) {
    logLine("预判为空:" + id);
    return nullptr;
  }
  auto sound = std::dynamic_pointer_cast<Sound>(Art::create(id));
  auto mp3 = id.find(".mp3");
  // "snd/click.mp3" and anything with "://" count as paths, but "click" and a bare ".mp3" do not.
  bool isPath = (mp3 != std::string::npos && mp3 > 0) || id.find("://") != std::string::npos;
  if (!sound && isPath) {
    sound = Sound::stream(RM::globalSrcHack ? RM::globalSrcHack(id) : id);
    sound->addEventListener(Event::IO_ERROR, on<&SndManager::streamFailed>(this));
  }
  if (sound) {
    // A stream is stored and returned before it is known whether its file exists. If it fails,
    // streamFailed() takes it out again.
    addSoundMap(id, sound);
    return sound;
  }
  nullSnd_.insert(id);
  logLine("[err2]没有名称为 " + id + " 的声音文件!");
  return nullptr;
}
void SndManager::streamFailed(Event& event) {
  auto sound = event.targetAs<Sound>();
  logLine("没有名称为 " + publicAddress(sound->address()) + " 的声音文件!");
  // The event carries only the sound, so its ids are found by comparing data. Noting them in
  // nullSnd_ makes later requests return null without opening the stream again.
  std::erase_if(pool_, [&](auto& one) {
    bool failed = one.second->data() == Value(sound);
    if (failed) nullSnd_.insert(one.first);
    return failed;
  });
}
void SndManager::addSoundMap(const std::string& id, const Ref<Sound>& sound) {
  auto resource = make<ResourceVo>();
  resource->id = id;
  resource->type = ResourceType::MP3;
  resource->data(sound);
  push(resource);
}

std::string ByteManager::getBytes(const std::string& id) const { return getData(id).text(); }
