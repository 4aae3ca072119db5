#pragma once
// The resource configuration: all files that the game reads by id, in the order in which their groups load.
// LoaderCenter loads them.
#include <map>

#include "ui/resources/resource_vo.h"

struct XmlNode;

class ConfigManager : public Singleton {
 public:
  static Ref<ConfigManager> getInstance() { return getInstanceOrCreate<ConfigManager>(); }

  // Adds the entries of a configuration, and passes its settings to ParaCenter. `srcHack` maps ids to replacement
  // paths.
  void setup(const XmlNode& config, const Value& srcHack = {});
  Ref<ResourceVo> getResource(const std::string& id) const;  // the first one with this id, or null
  std::string located(const std::string& src) const;         // the replacement from `srcHack`, or `src` itself
  void addResource(const Ref<ResourceVo>& resource) { resourceList_.push_back(resource); }
  std::vector<Ref<ResourceVo>> getResourceTeam(const std::string& team) const;
  std::vector<Ref<ResourceVo>> getResourceWhenStart() const;
  const std::vector<Ref<ResourceVo>>& resourceList() const { return resourceList_; }

 private:
  std::vector<Ref<ResourceVo>> resourceList_;
  std::map<std::string, std::string> replaced_;
};
