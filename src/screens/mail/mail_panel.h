#pragma once
// The mailbox. The player can read letters, claim their gifts and delete them. The newest letter comes first. Create a
// new instance for each showing.
#include "ui/popups/trel_pop_panel.h"

class VuEvent;
struct MailPanelUI;

class MailPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void closeHandler() override;  // closes the open letter first, if there is one
  void updateMsgs();
  void view(VuEvent& event);
  void showLetter(bool open);
  void closeLetter();
  void askToDelete();
  void deleteSelected();
  Ref<MailPanelUI> ui_;
};
