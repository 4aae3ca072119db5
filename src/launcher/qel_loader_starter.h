#pragma once
// The way from the start of the program to the game (docs/launcher.md): language, loading screen, the publisher's
// expansion file, the update, the main program. An edition sets its switches and its bridge, and then calls
//   QELLoaderStarter::getIns()->loaderStart(aNodeOnTheStage);
#include "framework/drivers/scope.h"
#include "launcher/update_list.h"
#include "runtime/display/node.h"

class HttpLoader;
class NetImg;
class QELLoaderUI;
class VuEvent;

class QELLoaderStarter : public Singleton {
 public:
  static Ref<QELLoaderStarter> getIns() { return getInstanceOrCreate<QELLoaderStarter>(); }

  std::string language;  // "chs" or "cht"; that of the settings, unless the edition says otherwise
  void loaderStart(const Ref<Container>& loaderMain);
  bool running() const { return loaderMain_ != nullptr; }  // the main program hasn't taken over yet
  bool fetching() const;                                   // it waits for the update server

 protected:
  void created() override;

 private:
  static constexpr int NOT_WHOLE = 18, CANT_WRITE = 23;  // in curl's numbers, as the codes of HttpLoader
  void loadLanguage(const Callback<>& next);
  void loadScreen();
  void startEdition();
  void askForExpansion();
  void heardFromSdk(VuEvent& message);
  void unpack();
  void askToRetry();
  void tellAndQuit(const std::string& title, const std::string& text);
  void quit();

  // qel_loader_starter_update.cpp
  void checkVersion();
  void listArrived();
  void openNewBuild();
  void select();
  void showBackdrop();
  void startDownload();
  void nextFile();
  std::string fileCounter() const;
  void showProgress();
  void fileArrived();
  void fileFailed(ErrorEvent& error);
  void updateFailed(int code, const std::string& reason);

  // qel_loader_starter_program.cpp
  void startProgram();
  void loadProgram();
  void programFailed(const std::string& reason);
  void handOver(Ref<Node> program);
  void resetUpdate();

  Ref<Container> loaderMain_;
  Ref<QELLoaderUI> ui_;
  Ref<NetImg> backdrop_;
  Ref<Scope> scope_ = make<Scope>();
  Ref<HttpLoader> http_;
  UpdateList list_;
  std::vector<UpdateEntry> taken_;
  size_t current_ = 0, tries_ = 0;  // of taken_, and how often it failed
  double lastSize_ = -1;            // of what came of it
  double target_ = 0;               // the version that they make
  std::optional<std::string> programBytes_;
  int mainErrorCount_ = 0;
};
