// The server runs in a worker of the page, which game.js starts before the game and again whenever it has ended. Tests
// and tours don't run here, so only what the game itself calls exists.
#include "game/net/local_server.h"

#include <emscripten.h>

#include "ui/texts/calendar.h"

LocalServer::LocalServer(const Options& options) : options_(options) {}
LocalServer::~LocalServer() = default;
std::string LocalServer::address() const { return "http://127.0.0.1:1/"; }  // as game.js knows it

extern "C" EMSCRIPTEN_KEEPALIVE int timeZone() { return Calendar::GLOBAL_TIMEOFFSET; }  // goes with each request
