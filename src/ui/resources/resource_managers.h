#pragma once
// The managers of RM: each keeps the loaded resources of its types by id. An id that isn't there gives none, and a line
// in the log.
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
  virtual void push(const Ref<ResourceVo>& resource);  // in place of an older one with its id
  Ref<ResourceVo> getResource(const std::string& id) const;
  Value getData(const std::string& id) const;
  virtual Ref<ResourceVo> remove(const std::string& id);  // and disposes it
  bool hasResource(const std::string& id) const { return pool_.count(id) > 0; }
  const auto& pool() const { return pool_; }

 protected:
  std::unordered_map<std::string, Ref<ResourceVo>> pool_;
};

class ArtManager : public BaseResourceManager {
 public:
  Ref<Node> getArt(const std::string& id) const;           // the root of the package
  Ref<ResourceVo> remove(const std::string& id) override;  // its classes go too
};

class XmlManager : public BaseResourceManager {
 public:
  std::optional<XmlNode> getXML(const std::string& id) const;
};

class PicManager : public BaseResourceManager {  // shares its pixels with BitFactory, under the id
 public:
  Ref<BitmapView> getPIC(const std::string& id) const;
  void push(const Ref<ResourceVo>& resource) override;  // throws for what is no picture
  Ref<ResourceVo> remove(const std::string& id) override;
};

class TxtManager : public BaseResourceManager {
 public:
  std::string getTxt(const std::string& id) const;
  Value getJson(const std::string& id) const;  // decoded anew at each call
};

class CsvManager : public BaseResourceManager {
 public:
  Ref<Csv> getCSV(const std::string& id) const;         // with the text parsed; none when the id isn't there
  void push(const Ref<ResourceVo>& resource) override;  // DM takes its records
};

class SndManager : public BaseResourceManager {
 public:
  // One that is held, a sound class of the art packages, or a file or address, which streams. What was found missing
  // isn't looked for again.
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
