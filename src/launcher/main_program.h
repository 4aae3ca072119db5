#pragma once
// What the launcher hands over to. Programs are part of the executable and enter themselves by name,
//   static const bool gameKnown = Makers<MainProgram, std::string>::add<GameMain>("game");
// and a program file only says which of them to start: {"entry": "game"}. So nothing that was downloaded is run.
#include "framework/makers.h"
#include "runtime/display/node.h"

class MainProgram : public Container {
 public:
  static constexpr const char *PLAIN = "QELMain.app", *MYCARD = "QELMain_mycard.app", *ALIPAY = "QELMain_alipay.app";
  static const char* fileName();                                // of this edition
  static Ref<MainProgram> fromBytes(const std::string& bytes);  // throws when they name none

 protected:
  void created() override;
  virtual void start() = 0;  // when it comes on the stage
};
