#pragma once
// The launcher: leads from the start of the program to the game (docs/launcher.md). It loads the language and the
// loading screen, unpacks the publisher's expansion file, updates the files, and starts the main program. An edition
// sets its switches and its bridge and then calls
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

  std::string language;  // "chs" or "cht"; initially from the settings
  void loaderStart(const Ref<Container>& loaderMain);
  void loadLanguage(const Callback<>& next);               // also translates the window's title
  bool running() const { return loaderMain_ != nullptr; }  // false once the main program has started
  bool fetching() const;                                   // true while a request to the update server is running

 protected:
  void created() override;

 private:
  static constexpr int NOT_WHOLE = 18, CANT_WRITE = 23;  // curl's error codes, which HttpLoader uses too
  void loadScreen();
  void startEdition();
  void askForExpansion();
  void heardFromSdk(VuEvent& message);
  void unpack();
  void askToRetry();
  void tellAndQuit(const std::string& title, const std::string& text);
  void quit();

  // Defined in qel_loader_starter_update.cpp.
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

  // Defined in qel_loader_starter_program.cpp.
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
  size_t current_ = 0, tries_ = 0;  // index in taken_ of the current file, and how often it has failed
  double lastSize_ = -1;            // size of the current file's last download
  double target_ = 0;               // the version after this update
  std::optional<std::string> programBytes_;
  int mainErrorCount_ = 0;
};
