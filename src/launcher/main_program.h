#pragma once
// The program that the launcher starts when the files are up to date. Programs are part of the executable and register
// themselves by name:
//   static const bool gameKnown = Makers<MainProgram, std::string>::add<GameMain>("game");
// A program file only names the program to start: {"entry": "game"}. Downloaded code is never run.
#include "framework/makers.h"
#include "runtime/display/node.h"

class MainProgram : public Container {
 public:
  static constexpr const char *PLAIN = "QELMain.app", *MYCARD = "QELMain_mycard.app", *ALIPAY = "QELMain_alipay.app";
  static const char* fileName();                                // the program file of this edition
  static Ref<MainProgram> fromBytes(const std::string& bytes);  // throws if the file names no known program

 protected:
  void created() override;
  virtual void start() = 0;  // called when the program is added to the stage
};
