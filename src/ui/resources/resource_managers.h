#pragma once
// The managers of RM. Each keeps the loaded resources of its types by id. If an id is unknown, they return null and log
// it.
#include <optional>
#include <unordered_set>

#include "ui/resources/resource_vo.h"

class BitmapView;
class Csv;
class ErrorEvent;
class Event;
class Node;
class Sound;
struct XmlNode;

class BaseResourceManager : public Object {
 public:
  virtual void push(const Ref<ResourceVo>& resource);  // replaces an older one with the same id
  Ref<ResourceVo> getResource(const std::string& id) const;
  Value getData(const std::string& id) const;
  virtual Ref<ResourceVo> remove(const std::string& id);  // also disposes of the resource
  bool hasResource(const std::string& id) const { return pool_.count(id) > 0; }
  const auto& pool() const { return pool_; }

 protected:
  std::unordered_map<std::string, Ref<ResourceVo>> pool_;
};

class ArtManager : public BaseResourceManager {
 public:
  Ref<Node> getArt(const std::string& id) const;           // returns the root of the art package
  Ref<ResourceVo> remove(const std::string& id) override;  // also unloads the classes of the package
};

class XmlManager : public BaseResourceManager {
 public:
  std::optional<XmlNode> getXML(const std::string& id) const;
};

class PicManager : public BaseResourceManager {  // shares its pixels with BitFactory, under the same id
 public:
  Ref<BitmapView> getPIC(const std::string& id) const;
  void push(const Ref<ResourceVo>& resource) override;  // throws if it isn't a picture
  Ref<ResourceVo> remove(const std::string& id) override;
};

class TxtManager : public BaseResourceManager {
 public:
  std::string getTxt(const std::string& id) const;
  Value getJson(const std::string& id) const;  // decoded again at each call
};

class CsvManager : public BaseResourceManager {
 public:
  Ref<Csv> getCSV(const std::string& id) const;         // parses the text; null if the id is unknown
  void push(const Ref<ResourceVo>& resource) override;  // also adds the records to DM
};

class SndManager : public BaseResourceManager {
 public:
  // Returns a loaded sound, a sound class of the art packages, or a stream of a file or an address. Sounds that were
  // found missing aren't looked for again.
  Ref<Sound> getSound(const std::string& id);
  void addSoundMap(const std::string& id, const Ref<Sound>& sound);

 private:
  void streamFailed(Event& event);
  std::unordered_set<std::string> nullSnd_;
};

class ByteManager : public BaseResourceManager {
 public:
  std::string getBytes(const std::string& id) const;
};
