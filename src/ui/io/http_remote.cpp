/*
 * Sends one POST request through an HttpLoader, with a time-out beside it. Whichever of
 * completed(), fail() and timedOut() comes first leads to dropLoader(), which stops the other
 * before the owner's callback runs. The loader's listeners hold references to the request, so
 * dropLoader() may let go of the last one.
 */
#include "ui/io/http_remote.h"

#include "framework/data/json.h"
#include "framework/drivers/scope.h"
#include "runtime/core/log.h"
#include "runtime/system/http.h"

// 16 * 1,048,576 = 16,777,216 bytes.
static constexpr size_t LONGEST_REPLY = 16 << 20;

static std::string contentType(const std::string& dataFormat) {
  using Type = HttpRemoteContentType;
  if (dataFormat == "text") return Type::TEXT_XML;
  if (dataFormat == "binary") return Type::APPLICATION_OCTET_STREAM;
  if (dataFormat == "variables" || dataFormat == HttpRemote::TRADITIONAL_DATAFORMAT) return Type::X_WWW_FORM_URLENCODED;
  // An unknown format gives an empty content type.
  return dataFormat == HttpRemote::JSON_DATAFORMAT ? Type::JSON_CONTENT : "";
}

HttpRemote::HttpRemote(std::string url, std::string sendData, const Callback<const std::string&>& callBackFun,
                       const Callback<ErrorEvent&>& errorFun, Headers requestHeaders, double overTime,
                       const std::string& dataFormat)
    : url(std::move(url)),
      _callBackFun(callBackFun),
      sendData_(std::move(sendData)),
      contentType_(contentType(dataFormat)),
      headers_(std::move(requestHeaders)),
      overTime_(overTime),
      errorFun_(errorFun),
      timeout_(make<Scope>()) {}

void HttpRemote::start() {
  if (cleared_) return logLine("【HttpRemote】", publicAddress(url), "has failed and can't be sent again");
  // Drops a load that is still running, so that its reply can't arrive besides the new one.
  dropLoader();
  if (overTime_ > 0) timeout_->after(int(overTime_), on<&HttpRemote::timedOut>(this));
  loader_ = make<HttpLoader>();
  // Keeps this request alive until the load ends.
  loader_->addEventListener(Event::COMPLETE, on<&HttpRemote::completed>(this).kept());
  loader_->addEventListener(Event::IO_ERROR, on<&HttpRemote::fail>(this).kept());
  noteLine("【loadURL】 " + publicAddress(url));
  loader_->load({.url = url,
                 .method = "POST",
                 .body = sendData_,
                 .contentType = contentType_,
                 .headers = headers_,
                 .limit = LONGEST_REPLY});
}

void HttpRemote::completed() {
  // Without this reference, the request could be destroyed in dropLoader(), before the callback
  // has run.
  auto self = refTo(this);
  // dropLoader() empties loader_, but the reply is still read from the loader afterwards.
  auto loader = loader_;
  noteLine("【loadData】 " +
           (traceMode ? Json::loggable(loader->data()) : std::to_string(loader->data().size()) + " bytes"));
  auto done = std::exchange(_callBackFun, {});
  errorFun_ = {};
  dropLoader();
  done(loader->data());
}

void HttpRemote::timedOut() {
  // The seconds are cut, not rounded: 1500 ms is shown as 1s.
  ErrorEvent error(Event::IO_ERROR,
                   "[HttpRemote]请求超时(" + std::to_string(int(overTime_ / 1000)) + "s)！url:" + publicAddress(url));
  fail(error);
}
void HttpRemote::fail(ErrorEvent& error) {
  auto self = refTo(this);
  // A copy, because the member may be emptied below.
  auto failed = errorFun_;
  dropLoader();
  if (!retryMode) {
    cleared_ = true;
    _callBackFun = {};
    errorFun_ = {};
  }
  // Comes last, so that in retry mode the callback can call start() again: the old loader and
  // time-out are gone by then.
  failed(error);
}

void HttpRemote::dropLoader() {
  timeout_->end();
  if (auto loader = std::exchange(loader_, nullptr)) {
    loader->close();
    loader->removeListeners();  // removes the listeners, because they keep this request alive
  }
}
