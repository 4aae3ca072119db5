#pragma once
// One HTTP POST request. The caller chooses the server and encodes the data. The request can be sent again with the
// same bytes if the player chooses to retry.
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
  static inline bool traceMode = false;  // true: replies are logged, without their secrets
  using Headers = std::vector<std::pair<std::string, std::string>>;

  // `dataFormat` sets the content type: "text", "binary", "variables", or one of the two constants above. `overTime` is
  // the time-out in ms; 0 or less means none.
  HttpRemote(std::string url, std::string sendData, const Callback<const std::string&>& callBackFun = {},
             const Callback<ErrorEvent&>& errorFun = {}, Headers requestHeaders = {}, double overTime = 1500,
             const std::string& dataFormat = "text");

  // Sends the request, and calls back later with the reply or an error. In retry mode, start() may be called again
  // after an error, and sends the same bytes. Only one reply is reported.
  void start();
  const std::string& data() const { return sendData_; }

  const std::string url;
  Callback<const std::string&> _callBackFun;  // the owner may replace it before start()
  bool retryMode = false;                     // allows another start() after an error
  // Not used by this class; the owner of the request can store its own state here.
  bool cryptoMode = false, waiting = true, errorBack = false;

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
  const Ref<Scope> timeout_;  // the time-out, which pauses while the program is in the background
  bool cleared_ = false;
};
