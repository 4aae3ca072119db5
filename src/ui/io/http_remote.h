#pragma once
// One HTTP POST. It knows nothing of servers or envelopes, and can be started again with the same bytes when the player
// asks for a retry.
#include "runtime/core/event.h"

class HttpLoader;
class Scope;

struct HttpRemoteContentType {
  static constexpr const char *TEXT_XML = "text/xml", *APPLICATION_OCTET_STREAM = "application/octet-stream",
                              *X_WWW_FORM_URLENCODED = "application/x-www-form-urlencoded",
                              *JSON_CONTENT = "application/json;charset=UTF-8";
};

class HttpRemote : public Object {
 public:
  static constexpr const char *TRADITIONAL_DATAFORMAT = "traditional", *JSON_DATAFORMAT = "jsonDataFormat";
  static inline bool traceMode = false;  // replies go into the log, without their secrets
  using Headers = std::vector<std::pair<std::string, std::string>>;

  // `dataFormat` sets the content type: "text", "binary", "variables", or one of the two above. An `overTime` of 0 or
  // less: no time-out.
  HttpRemote(std::string url, std::string sendData, const Callback<const std::string&>& callBackFun = {},
             const Callback<ErrorEvent&>& errorFun = {}, Headers requestHeaders = {}, double overTime = 1500,
             const std::string& dataFormat = "text");

  // Later with the reply, or with an error. In retry mode it may be called again after an error, and sends the same
  // bytes; the reply is told once.
  void start();
  const std::string& data() const { return sendData_; }

  const std::string url;
  Callback<const std::string&> _callBackFun;                   // its owner may replace it before start()
  bool retryMode = false;                                      // an error leaves it ready for another start
  bool cryptoMode = false, waiting = true, errorBack = false;  // the owner's marks

 private:
  void completed();
  void timedOut();
  void fail(ErrorEvent& error);
  void dropLoader();
  const std::string sendData_, contentType_;
  const Headers headers_;
  const double overTime_;
  Callback<ErrorEvent&> errorFun_;
  Ref<HttpLoader> loader_;
  const Ref<Scope> patience_;  // it doesn't run out while the program is in the background
  bool cleared_ = false;
};
