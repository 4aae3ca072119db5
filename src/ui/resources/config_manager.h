#pragma once
// The resource configuration: every file that the game reads by id, in the order in which groups load. LoaderCenter
// loads them.
#include <map>

#include "ui/resources/resource_vo.h"

struct XmlNode;

class ConfigManager : public Singleton {
 public:
  static Ref<ConfigManager> getInstance() { return getInstanceOrCreate<ConfigManager>(); }

  // Adds the entries of a configuration, and hands its settings to ParaCenter. `srcHack` maps ids to other paths.
  void setup(const XmlNode& config, const Value& srcHack = {});
  Ref<ResourceVo> getResource(const std::string& id) const;  // the first of that id, or none
  std::string located(const std::string& src) const;         // what `srcHack` has put in the place of a configured path
  void addResource(const Ref<ResourceVo>& resource) { resourceList_.push_back(resource); }
  std::vector<Ref<ResourceVo>> getResourceTeam(const std::string& team) const;
  std::vector<Ref<ResourceVo>> getResourceWhenStart() const;
  const std::vector<Ref<ResourceVo>>& resourceList() const { return resourceList_; }

 private:
  std::vector<Ref<ResourceVo>> resourceList_;
  std::map<std::string, std::string> replaced_;
};
