#pragma once
// What the story files hold: the project, which describes the stage, and one script.
#include "runtime/core/value.h"

class ResourceVo;

struct FenProjectVo {
  int stageWidht = 0, stageHeight = 0;
  std::string name;
  Value init;                                                   // "imgLayer" and "soundChannel"
  std::string fenSrc() const { return init["fenSrc"].text(); }  // stands before every path of the file list
};

class FenScriptVo : public Object {
 public:
  explicit FenScriptVo(std::string name) : name(std::move(name)) {}
  const std::string name;
  Value::List exps;  // commands, each with "key" and "para"

  bool stopBgm() const;
  bool transparent() const;

  // Takes the commands of a decoded script file, its words in the player's language.
  void read(const Value& file);
  std::vector<Ref<ResourceVo>> getResources() const;  // every picture and sound that it names, once
};
