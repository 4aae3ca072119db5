#pragma once
// Simulates a player without a window, for tests and tools/tour: finds nodes by their names, taps, drags, types and
// reads texts. If an action isn't possible, the function throws an error that says what is there instead. NodeFinder
// explains the paths.
#include "runtime/display/node_finder.h"

namespace Tour {
// Starts the application with fixed random numbers and a temporary storage folder, which end() deletes.
void start(bool window = false);
// Ends the application. With a census (runtime/core/census.h), returns the classes of objects that still exist, because
// something static refers to them: "MailPanel". There should be none.
std::string end();

using NodeFinder::find;
using NodeFinder::nameOf;
using NodeFinder::shows;
Ref<Node> need(const std::string& path);  // returns the node; throws if it is missing or hidden
Point place(const std::string& path);     // returns a point of the stage where a tap reaches the node
bool reachable(const std::string& path);  // true if there is such a point
bool shows(const std::string& path);
std::string text(const std::string& path);     // text of the field, or of all fields in the node
std::string tree(const Node* from = nullptr);  // names, positions and texts of all visible nodes

void wait(double ms = 1000.0 / 60);  // runs frames for this time
// Run frames until the node is visible or no longer visible. Throw after `ms`. until() also waits until the node can be
// tapped, so that panels have faded in, but for at most one more second.
void until(const std::string& path, double ms = 15000);
void gone(const std::string& path, double ms = 15000);
void tap(const std::string& path);
void tapAt(Point stagePoint);
void press(const std::string& path);  // keeps the pointer down until release()
void release();
void drag(const std::string& path, double dx, double dy, double ms = 200);
void dragFrom(Point stagePoint, double dx, double dy, double ms = 200);
void type(const std::string& typed);  // types the text into the field that has the focus
void key(int keyCode, bool ctrl = false, bool shift = false);
void shot(const std::string& file);  // saves the frame as a PNG
}  // namespace Tour
