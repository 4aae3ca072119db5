#pragma once
// Sends all requests to the servers, one at a time and in the order in which they were queued. No request is dropped.
// After a connection error, the same bytes are sent again when the player chooses to retry. Request classes use it
// through NetService.
#include <deque>
#include <optional>

#include "game/net/refused.h"
#include "runtime/core/value.h"

class ErrorEvent;
class HttpRemote;

// How a request is sent and how its reply is handled.
struct Route {
  enum ServerMode { SERVER_MODE_CENTER, SERVER_MODE_NORMAL, SERVER_MODE_PAY };
  ServerMode serverMode = SERVER_MODE_NORMAL;
  bool waiting = true;     // blocks touches and the back key until the reply
  bool quiet = false;      // refusals are only logged; for requests that the player hasn't started
  bool once = false;       // the same refusal is shown once, and then only logged: see BackgroundRequest
  bool canFail = false;    // connection errors, and codes that end the game, are treated as refusals
  bool readsCode = false;  // refusals are passed to the completion, which checks `resCode`
  // Codes that are passed to the completion, even if they usually end the game; LOGIN_EXPIRED always ends it.
  std::vector<int> reads = {};
  bool jsonMode = false;                // content type JSON instead of a form
  std::optional<bool> cryptoMode = {};  // encrypts the body; empty: the setting GameMath::ModeNetCrypto decides
};

std::string whyRefused(const Value& reply);  // the server's message, or the code if there is none

class NetCenter : public Singleton {
 public:
  static Ref<NetCenter> getIns();
  using Completion = std::function<void(const Value& reply)>;

  static inline std::string CENTER_SERVER, SERVER, PAY_SERVER;  // each address ends with "/"
  static void autoSetServer();  // sets CENTER_SERVER to the address of this edition in the tables

  // Without a completion, the reply isn't read. Replies for an earlier login aren't read either.
  void send(const std::string& url, Value sendData, Completion onComplete = {}, const Route& route = {},
            const Refused& refused = {});

  bool out() const { return state_ == OUT; }       // a request is in transit
  bool idle() const { return requests_.empty(); }  // no request is in transit or queued
  bool queued(const std::string& url) const;       // true if a request for this path is in transit or queued
  void retry();

  std::string encrypto(const std::string& text) const;
  std::optional<std::string> decrypto(const std::string& text) const;

 protected:
  void created() override;

 private:
  // HELD: waits until the player chooses to retry. STOPPED: an error has ended the game.
  enum State { IDLE, OUT, HELD, STOPPED };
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
  void showStopDialog();
  void block(int delay);
  void unblock();

  std::deque<Request> requests_;  // the first one is in transit until its reply is read
  Ref<HttpRemote> remote_;
  Value settings_;  // the installation's settings, which contain the key
  State state_ = IDLE;
  int reqid_ = 0, reqsid_ = 0;  // reqid_ counts calls of send(), reqsid_ counts transmissions
  int errorNumber_ = 0;         // number of the error that led to the state HELD
  std::string stopTitle_, stopText_;
};
