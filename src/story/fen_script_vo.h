#pragma once
// The contents of the story files: the project, which describes the stage, and a script.
#include "runtime/core/value.h"

class ResourceVo;

struct FenProjectVo {
  int stageWidht = 0, stageHeight = 0;
  std::string name;
  Value init;                                                   // contains "imgLayer", "soundChannel" and "fenSrc"
  std::string fenSrc() const { return init["fenSrc"].text(); }  // prefix of all paths in the file list
};

class FenScriptVo : public Object {
 public:
  explicit FenScriptVo(std::string name) : name(std::move(name)) {}
  const std::string name;
  Value::List exps;  // the commands, each with "key" and "para"

  bool stopBgm() const;
  bool transparent() const;

  // Reads the commands of a decoded script file and translates their texts into the player's language.
  void read(const Value& file);
  std::vector<Ref<ResourceVo>> getResources() const;  // all pictures and sounds of the script, without duplicates
};
