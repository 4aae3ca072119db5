#pragma once
// The mailbox: its letters, the newest first, to read, to take gifts from and to throw away. Made anew for each
// showing.
#include "ui/popups/trel_pop_panel.h"

class VuEvent;
struct MailPanelUI;

class MailPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void closeHandler() override;  // the letter first, if one is open
  void updateMsgs();
  void view(VuEvent& event);
  void showLetter(bool open);
  void closeLetter();
  void askToDelete();
  void deleteSelected();
  Ref<MailPanelUI> ui_;
};
