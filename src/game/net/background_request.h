#pragma once
// Decides when the game may send requests that the player hasn't started, such as checks for stamina or mail. They are
// held back while another request is in transit, during battles and mini-games, and while the screen is touched,
// because a request can block the screen, and the tap would be lost.
//
// Call shouldSend() as often as you like, for example every second, with a text that describes the reason of the
// request. A new reason is allowed at once. While the reason stays the same, because the replies change nothing or are
// refusals, the interval doubles up to ten seconds:
//
//   BackgroundRequest tiRequest_{3000};  // a member of the centre; ms between the first and the second request
//
//   void MasterCenter::autoAddTi() {
//     if (std::abs(TimeCenter::timestamp() - Master->timeTi) < GameMath::tiCD()) return;
//     if (tiRequest_.shouldSend(std::to_string(Master->timeTi) + …)) NetMaster::getIns()->checkTi(…);
//   }
//
// Regular requests without a reason, such as those for mail or a boss's hit points, call resetInterval() after each
// successful reply, so that only refusals delay them. Give the request the route `.once = true`: then the same refusal
// is shown once, and only logged afterwards. Requests that the player starts don't need this class.
#include <cstdint>
#include <string>

class BackgroundRequest {
 public:
  explicit BackgroundRequest(int firstWait) : firstWait_(firstWait) {}

  bool shouldSend(const std::string& reason = "");  // true: send the request now
  void resetInterval() { tries_ = 0; }
  // True if the screen isn't touched, no request is in transit, and no panel that derives from BlocksBackgroundRequests
  // is open.
  static bool allowed();

 private:
  int64_t interval() const;
  int firstWait_, tries_ = 0;
  std::string reason_;
  uint32_t sentAt_ = 0;
};

// Base of panels that background requests mustn't interrupt:
//   class BattlePanel : public TRELPopPanel, public BlocksBackgroundRequests
struct BlocksBackgroundRequests {
  virtual ~BlocksBackgroundRequests() = default;
};
