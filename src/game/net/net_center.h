#pragma once
// The only road from the game to its three servers. Requests go out one at a time, in the order in which they were
// sent, each as one enciphered JSON text; a lost connection holds them until the player tries again. Screens and
// centres don't send here: they call the request classes beside it (NetStack, NetMaster …).
#include <deque>
#include <optional>

#include "runtime/event.h"

class YesNoPanel;

// The reply: `resCode`, also as `re`, `resMsg`, and the operation's own fields.
using OnReply = Callback<const Value&>;
// The same for a reply that was refused. The player has been told; what the caller had locked is to be opened again.
using OnFail = Callback<const Value&>;

class NetCenter : public Singleton {
 public:
  static Ref<NetCenter> getIns() { return getInstanceOrCreate<NetCenter>(); }

  static constexpr int SERVER_MODE_CENTER = 0, SERVER_MODE_NORMAL = 1, SERVER_MODE_PAY = 2;
  // Base addresses, each with a "/" at its end. The settings give the first, the list of worlds the other two.
  static inline std::string CENTER_SERVER, SERVER, PAY_SERVER;
  static inline std::string netkey;  // of the cipher; from the settings, then from the tables
  // Picks CENTER_SERVER from the table of servers by platform and channel; before the first request.
  static void autoSetServer();

  static constexpr int ALL_CODES = -1;
  struct Options {
    bool waiting = true;                  // takes all taps meanwhile, and shows that it waits when it takes long
    std::optional<bool> cryptoMode = {};  // enciphered or not; none: as GameMath::ModeNetCrypto
    int serverMode = SERVER_MODE_NORMAL;
    bool jsonMode = false;   // sent as JSON rather than as a form
    bool errorBack = false;  // codes that close the game go to onComplete instead; all but the login that has expired
    int reads = 0;           // the resCode of a refusal that onComplete is to get all the same, or ALL_CODES
    bool wanted = true;      // false: nobody uses the reply, so a refusal is only logged
    OnFail onFail = {};
  };
  // Without onComplete the reply isn't even read. Each request keeps its own, whatever is sent after it.
  void send(const std::string& url, const Value& sendData, const OnReply& onComplete, const Options& options);
  void send(const std::string& url, const Value& sendData, const OnReply& onComplete = {}) {
    send(url, sendData, onComplete, {});
  }

  bool busy() const { return curRemote_ != nullptr; }  // a request is out, or held by an error

  // A text in the form in which requests and replies travel, and back; none for what isn't in that form.
  static std::string encrypto(const std::string& text);
  static std::optional<std::string> decrypto(const std::string& text);

 private:
  struct Request;
  struct Question {
    std::string title, content, button;
    Callback<> action;
  };
  void request();
  void transmit(int movieDelay);
  void showWaiting(int movieDelay);
  void response(const std::string& text);
  void take(const Request& request, const Value& reply);
  bool closesGame(const Value& reply);
  void ioError(ErrorEvent& error);
  void lost(int code);
  void hold(const Question& question);
  void ask();
  void retry();

  std::deque<Ref<Request>> remotes_;  // the oldest first
  Ref<Request> curRemote_;            // in flight, or held by `held_`
  std::optional<Question> held_;      // must be answered before anything else goes out
  Weak<YesNoPanel> dialog_;
  int reqid_ = 0, reqsid_ = 0;  // calls of send(); transmissions. Both only grow.
};
