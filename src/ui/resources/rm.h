#pragma once
// The registry of loaded resources. Code that reads a resource by id uses the manager of its type:
//   RM::TXT->getJson("monster_info")
#include <functional>
#include <tuple>

#include "ui/resources/resource_managers.h"

class RM : public Singleton {
 public:
  static Ref<RM> getInstance() { return getInstanceOrCreate<RM>(); }

  template <class Manager>
  struct Access {
    Manager* operator->() const { return getInstance()->manager<Manager>().get(); }
  };
  static constexpr Access<ArtManager> ART{};
  static constexpr Access<XmlManager> XML{};
  static constexpr Access<PicManager> PIC{};
  static constexpr Access<CsvManager> CSV{};
  static constexpr Access<SndManager> SND{};
  static constexpr Access<ByteManager> BYTE{};
  static constexpr Access<TxtManager> TXT{};

  // Hooks that are set at start-up. globalSrcHack returns the path to load instead of a configured one, and
  // artSrcToBytesFunction returns the bytes of a replaced art package.
  static inline std::function<std::string(const std::string&src)> globalSrcHack, artSrcToBytesFunction;

  void add(const Ref<ResourceVo>& resource) { getMng(resource->type)->push(resource); }
  void remove(const Ref<ResourceVo>& resource) { getMng(resource->type)->remove(resource->id); }
  Ref<BaseResourceManager> getMng(const std::string& type) const;  // returns the manager of bytes for unknown types

 private:
  template <class Manager>
  const Ref<Manager>& manager() const {
    return std::get<Ref<Manager>>(managers_);
  }
  std::tuple<Ref<ArtManager>, Ref<XmlManager>, Ref<PicManager>, Ref<CsvManager>, Ref<SndManager>, Ref<ByteManager>,
             Ref<TxtManager>>
      managers_{make<ArtManager>(), make<XmlManager>(),  make<PicManager>(), make<CsvManager>(),
                make<SndManager>(), make<ByteManager>(), make<TxtManager>()};
};
