#pragma once
// Runs the commands of a script on the stage, one after the other. Most commands end at once. Texts, choices and waits
// pause the script until the player, a timer or the game ends them.
#include "framework/drivers/scope.h"
#include "story/reader_tap.h"

class FenStage;
class Node;

class FenScripter : public Object {
 public:
  explicit FenScripter(FenStage& stage) : stage_(stage) {}

  void run(const Value::List& exps, const Callback<>& onComplete);
  void continuePlay();                   // ends the command `wait program`, but no other wait
  void gotoTag(const std::string& tag);  // continues at the last tag with this name, if there is one
  void stop();                           // ends the script and cancels its waits
  void reset();

 private:
  enum Flow { GO_ON, WAIT };
  void step();
  void stepEnd();
  Flow exp(const std::string& key, const Value& para);
  void layerExp(const std::string& key, const Value& para);
  void soundExp(const std::string& key, const Value& para);
  Flow option(const Value& options);
  void picked();
  Flow wait(const Value& para);

  FenStage& stage_;  // the owner of this object
  Value::List exps_;
  size_t expFlag_ = 0;
  Callback<> onComplete_;
  Ref<Scope> timers_ = make<Scope>();
  Ref<ReaderTap> tap_ = make<ReaderTap>();
  bool stepping_ = false, ended_ = false;  // ended_: the command has ended before exp() returned
  bool forProgram_ = false;
};
