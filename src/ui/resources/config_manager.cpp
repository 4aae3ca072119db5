/*
 * Turns the rows of a configuration into resource descriptions and finds them again by id, by team
 * or by their start flag. The lookups scan one list from its front, so they see only what setup()
 * or addResource() has added so far, in that order. A further setup() appends to the list and does
 * not clear it. Exchanged paths are remembered too, which lets located() translate an original
 * path later.
 */
#include "ui/resources/config_manager.h"

#include "runtime/core/xml.h"
#include "ui/resources/resource_type.h"
#include "ui/texts/para_center.h"
#include "ui/texts/paster.h"

void ConfigManager::setup(const XmlNode& config, const Value& srcHack) {
  for (auto& row : config.children) {
    if (row.name != "resource") continue;
    auto resource = make<ResourceVo>();
    resource->setBySrc(row.attribute("src"));
    auto id = row.attribute("id", resource->id);  // without an attribute "id", the file's name is the id
    auto& replaced = srcHack[id];
    if (!replaced.none()) {
      // The key is the path before the exchange, so this must run before the second setBySrc()
      // overwrites src.
      replaced_[resource->src] = replaced.text();
      resource->setBySrc(replaced.text());
    }
    // Assigned after both setBySrc() calls, because those set an id from the file's name. A
    // replaced file thus keeps the id under which it is requested.
    resource->id = id;
    resource->binaryMode = !replaced.none() && row.attribute("type") == ResourceType::ART;
    // The attributes are applied last, so a "type" in the row wins over the type that setBySrc()
    // derived from the path.
    for (auto& [name, value] : row.attributes)
      if (name == "type")
        resource->type = value;
      else if (name == "loadwhenstart")
        resource->loadwhenstart = Value(value).whole();
      else if (name == "size")
        resource->size = Paster::sizeFormat(value);
      else if (name == "team")
        resource->team = value;
      else if (name == "param")
        resource->param = value;
      else if (name == "crypto")
        resource->crypto = value == "1";
    addResource(resource);
  }
  ParaCenter::loadXMLListValue(config.child("setting"));
}

Ref<ResourceVo> ConfigManager::getResource(const std::string& id) const {
  for (auto& one : resourceList_)
    if (one->id == id) return one;
  return nullptr;
}
std::string ConfigManager::located(const std::string& src) const {
  auto replaced = replaced_.find(src);
  return replaced == replaced_.end() ? src : replaced->second;
}
std::vector<Ref<ResourceVo>> ConfigManager::getResourceTeam(const std::string& team) const {
  std::vector<Ref<ResourceVo>> all;
  for (auto& one : resourceList_)
    if (one->team == team) all.push_back(one);
  return all;
}
std::vector<Ref<ResourceVo>> ConfigManager::getResourceWhenStart() const {
  std::vector<Ref<ResourceVo>> all;
  for (auto& one : resourceList_)
    if (one->loadwhenstart) all.push_back(one);
  return all;
}
