/*
 * Downloads one file at a time into a part file, with a note beside it that says which file and
 * which state of it the part belongs to. load() resets the counters and calls ask(), which
 * requests either the whole file or the rest. The first progress of a reply writes the note,
 * arrived() checks and unpacks the result, and broke() decides whether an error is final. Retries
 * go through tryAgain() back to ask(), so each one resumes from whatever the two files hold.
 */
#include "launcher/download.h"

#include <algorithm>

#include "launcher/qel_update_center.h"
#include "runtime/core/log.h"
#include "runtime/core/zip.h"

namespace {
constexpr size_t LARGEST = size_t(4) << 30;
// Pauses grow with each retry: 1, 2, 3 and 4 seconds. The fifth failure in a row without progress
// is reported.
constexpr int MOST_TRIES = 4, PAUSE_MS = 1000;

// The names are fixed, so two downloads at the same time would overwrite each other's part and
// note.
File part() { return QelUpdateCenter::own("part"); }
File note() { return QelUpdateCenter::own("part.json"); }  // of which file the part is
void forget() {
  if (note().exists()) note().remove();
}

// What a server gives to tell this state of a file from others.
std::string mark(const HttpLoader& reply) {
  auto tag = reply.header("ETag");
  // A weak tag (W/) doesn't promise identical bytes, so a part can't be continued on its word. The
  // result is empty if the server gives neither header.
  return tag.empty() || tag.starts_with("W/") ? reply.header("Last-Modified") : tag;
}
}  // namespace

void Download::created() {
  Dispatcher::created();
  http_->addEventListener(Event::PROGRESS, on<&Download::progressed>(this));
  http_->addEventListener(Event::COMPLETE, on<&Download::arrived>(this));
  http_->addEventListener(Event::IO_ERROR, on<&Download::broke>(this));
}

void Download::load(const std::string& path, const std::vector<double>& sizes) {
  path_ = path;
  sizes_ = sizes;
  tries_ = 0;
  furthest_ = 0;
  lastSize_ = -1;
  ask();
}

void Download::ask() try {
  HttpRequest request{.url = QelUpdateCenter::updateServer + pathInAddress(path_), .limit = LARGEST, .into = part()};
  request.headers = {{"Accept-Encoding", "gzip"}};
  auto begun = note().exists() ? Value::parse(note().read()) : Value();
  noted_ = false;
  // Must come from the note, because progressed() reads the encoding only from a reply with status
  // 200, not from one that continues a part.
  packed_ = begun["packed"].flag();
  if (begun["path"].text() == path_ && part().size() > 0) {
    request.headers.push_back({"Range", "bytes=" + std::to_string(part().size()) + "-"});
    // If the file has changed since, the server ignores the range and sends the whole file with
    // status 200, and progressed() then notes the new state.
    request.headers.push_back({"If-Range", begun["mark"].text()});
  } else {
    forget();
  }
  http_->load(request);
} catch (const FileError& error) {
  fail(HttpLoader::CANT_WRITE, error.what());
}

void Download::progressed() {
  // Runs once per request, because ask() clears noted_. A continued reply has status 206 and keeps
  // the note it was asked with.
  if (!std::exchange(noted_, true) && http_->status() == 200) try {
      packed_ = http_->header("Content-Encoding") == "gzip";
      auto known = mark(*http_);
      if (known.empty())
        forget();
      else if (http_->bytesLoaded() < http_->bytesTotal())  // it may break off
        note().write(Value::object({{"path", path_}, {"mark", known}, {"packed", packed_}}).json());
    } catch (const FileError& error) {
      http_->close();
      return fail(HttpLoader::CANT_WRITE, error.what());
    }
  dispatchEvent(Event::PROGRESS);
}

File Download::file() const { return packed_ ? QelUpdateCenter::own("unpacked") : part(); }

void Download::arrived() try {
  // The part is either complete or must be fetched anew, so a retry from here on begins at the
  // first byte.
  forget();
  auto range = http_->header("Content-Range");
  // After "bytes 500-999/1000" the part must hold exactly 1000 bytes.
  if (!range.empty() && !range.ends_with("/" + std::to_string(part().size())))
    return tryAgain(NOT_WHOLE, path_ + " went on at another place");
  if (packed_) unpack();
  double size = double(file().size());
  bool fits = std::ranges::count(sizes_, size) > 0;
  // lastSize_ starts at -1, which no file can have, so the first unlisted size always leads to a
  // second try.
  if (!fits && !packed_ && !http_->tellsItsEnd() && std::exchange(lastSize_, size) != size)
    return tryAgain(NOT_WHOLE, path_ + " may have broken off");  // the same size twice is its size
  if (!fits && isPage())
    return fail(NOT_WHOLE, path_ + ": a page came instead, such as the login of a hotel's network");
  dispatchEvent(Event::COMPLETE);
} catch (const FileError& error) {
  fail(HttpLoader::CANT_WRITE, error.what());
} catch (const std::runtime_error& error) {
  tryAgain(NOT_WHOLE, error.what());
}

void Download::unpack() {
  FileWriter writer(file());
  gunzip(part().systemPath(), LARGEST, [&](std::string_view piece) { writer.add(piece); });
}

bool Download::isPage() const {
  if (path_.ends_with(".html") || path_.ends_with(".htm")) return false;
  if (http_->header("Content-Type").starts_with("text/html")) return true;
  auto beginning = file().read(64);
  std::ranges::transform(beginning, beginning.begin(), [](char c) { return char(tolower(uint8_t(c))); });
  // The limit matters when there is no '<': compare() throws if it starts beyond the end.
  auto from = std::min(beginning.find('<'), beginning.size());
  return beginning.compare(from, 5, "<html") == 0 || beginning.compare(from, 14, "<!doctype html") == 0;
}

void Download::broke(ErrorEvent& error) {
  enum { LEADS_ELSEWHERE = 300, WAITED_TOO_LONG = 408, NO_SUCH_PART = 416, TOO_OFTEN = 429, SERVER_FAULT = 500 };
  // Asking again won't change such an answer: 404 ends the download at once, while 408, 429, 503
  // and codes below 300 are tried again.
  bool refused = error.code >= LEADS_ELSEWHERE && error.code < SERVER_FAULT && error.code != WAITED_TOO_LONG &&
                 error.code != NO_SUCH_PART && error.code != TOO_OFTEN;
  if (refused || error.code == HttpLoader::TOO_BIG || error.code == HttpLoader::CANT_WRITE)
    return fail(error.code, error.text);
  // The server has nothing at the requested position, so the next ask() must start from the
  // beginning.
  if (error.code == NO_SUCH_PART) forget();
  // Only tries that get no further count, so a bad line may break off many times as long as the
  // download advances.
  if (http_->bytesLoaded() > furthest_) tries_ = 0;
  furthest_ = std::max(furthest_, http_->bytesLoaded());
  tryAgain(error.code, error.text);
}

void Download::tryAgain(int code, const std::string& reason) {
  if (++tries_ > MOST_TRIES) return fail(code, reason);
  noteLine("【update】", reason, "- again");
  scope_->after(PAUSE_MS * tries_, on<&Download::ask>(this));
}

void Download::fail(int code, const std::string& reason) { dispatchEvent(ErrorEvent(Event::IO_ERROR, reason, code)); }
