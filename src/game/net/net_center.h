#pragma once
// The one road to the servers: requests go out one at a time, in the order in which they were sent, and none is ever
// dropped. One that fails is sent again, byte for byte, when the player says so. Request classes reach it through
// NetService.
#include <deque>
#include <optional>

#include "game/net/refused.h"
#include "runtime/core/value.h"

class ErrorEvent;
class HttpRemote;

// How a request travels and how its reply is taken.
struct Route {
  enum ServerMode { SERVER_MODE_CENTER, SERVER_MODE_NORMAL, SERVER_MODE_PAY };
  ServerMode serverMode = SERVER_MODE_NORMAL;
  bool waiting = true;                  // taps and the back key are held while it is out
  bool quiet = false;                   // a refusal is only logged: for what no player has asked for
  bool once = false;                    // the same refusal shows once, then it is only logged: see OwnQuestion
  bool canFail = false;                 // a lost connection, or a code that ends the game, is a refusal like any other
  bool readsCode = false;               // a refusal goes to the completion, which looks at `resCode` itself
  std::vector<int> reads = {};          // so do these codes, even those that end the game elsewhere, all but 408
  bool jsonMode = false;                // the content type is JSON's, not a form's
  std::optional<bool> cryptoMode = {};  // of the body; none: as GameMath::ModeNetCrypto
};

std::string whyRefused(const Value& reply);  // the server's words, or at least the code

class NetCenter : public Singleton {
 public:
  static Ref<NetCenter> getIns();
  using Completion = std::function<void(const Value& reply)>;

  static inline std::string CENTER_SERVER, SERVER, PAY_SERVER;  // each ends with "/"
  static void autoSetServer();                                  // CENTER_SERVER of this edition, from the tables

  // Without a completion the reply isn't read. What comes for a login that has ended meanwhile isn't either.
  void send(const std::string& url, Value sendData, Completion onComplete = {}, const Route& route = {},
            const Refused& refused = {});

  bool out() const { return state_ == OUT; }       // a reply is on its way
  bool idle() const { return requests_.empty(); }  // nothing is out or waits
  bool queued(const std::string& url) const;       // whether one for this path is out or waits
  void retry();

  std::string encrypto(const std::string& text) const;
  std::optional<std::string> decrypto(const std::string& text) const;

 protected:
  void created() override;

 private:
  enum State { IDLE, OUT, HELD, STOPPED };  // held: until the player asks for a retry; stopped: until the game ends
  struct Request {
    std::string path, address, body, token;
    Completion onComplete;
    Route route;
    Refused refused;
  };

  void request();
  void transmit();
  void response(const std::string& text);
  void deliver(const Request& request, const Value& reply);
  static void refuse(const Request& request, const std::string& why);
  void ioError(ErrorEvent& error);
  void hold(int errorNumber);
  Request takeFirst();
  void stop(const std::string& title, const std::string& text);
  void tellWhyStopped();
  void block(int delay);
  void unblock();

  std::deque<Request> requests_;  // the first is the one in flight, until its reply is read
  Ref<HttpRemote> remote_;
  Value settings_;  // of the installation, for the key
  State state_ = IDLE;
  int reqid_ = 0, reqsid_ = 0;  // calls of send(); transmissions
  int errorNumber_ = 0;         // why it is held
  std::string stopTitle_, stopText_;
};
