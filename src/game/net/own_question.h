#pragma once
// When the game may ask the server for what no player has asked for: never while another request is out, nor in a fight
// or a short game, nor while a finger is down, as the request would take its tap; and as long as the answer changes
// nothing, a refusal too, later each time, up to ten seconds. Ask it as often as you like, each second or so, with what
// the question is about; something new goes out at once:
//
//   OwnQuestion tiQuestion_{3000};  // a member of the centre; ms between the first try and the second
//
//   void MasterCenter::autoAddTi() {
//     if (std::abs(TimeCenter::timestamp() - Master->timeTi) < GameMath::tiCD()) return;
//     if (tiQuestion_.goesNow(std::to_string(Master->timeTi) + …)) NetMaster::getIns()->checkTi(…);
//   }
//
// What comes round without being about anything (letters, a boss's health) calls startAnew() when its answer has come,
// so that only refusals delay it. What a player asks for himself goes out without this. Give the request the route
// `.once = true`: the same refusal then shows once and is only logged after that.
#include <cstdint>
#include <string>

class OwnQuestion {
 public:
  explicit OwnQuestion(int firstWait) : firstWait_(firstWait) {}

  bool goesNow(const std::string& about = "");  // true: send it
  void startAnew() { tries_ = 0; }
  static bool welcome();  // no finger is down, nobody waits for a reply, and none of the panels below is open

 private:
  int64_t wait() const;
  int firstWait_, tries_ = 0;
  std::string about_;
  uint32_t askedAt_ = 0;
};

// A panel that mustn't be disturbed, such as a fight:  class BattlePanel : public TRELPopPanel, public Undisturbed
struct Undisturbed {
  virtual ~Undisturbed() = default;
};
