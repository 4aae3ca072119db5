// The server runs in a worker that the web page starts (web/page/network.js). The functions for tests and tours don't
// exist here.
#include "game/net/local_server.h"

#include <emscripten.h>

#include "ui/texts/calendar.h"

LocalServer::LocalServer(const Options& options) : options_(options) {}
LocalServer::~LocalServer() = default;
// Requests to this address go to the worker (web/page/network.js).
std::string LocalServer::address() const { return "http://127.0.0.1:1/"; }

// Called by network.js, which sends the game's time zone with each request to the server.
extern "C" EMSCRIPTEN_KEEPALIVE int timeZone() { return Calendar::GLOBAL_TIMEOFFSET; }
