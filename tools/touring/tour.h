#pragma once
// Plays the game as a person would, without a window: finds nodes by their names, taps, drags, types, looks. Tests and
// the tour tool share it. Whatever can't be done throws, and says what is there instead. Paths are those of NodeFinder.
#include "runtime/display/node_finder.h"

namespace Tour {
// The program with chance seeded, and a new folder for what it saves, which goes at the end.
void start(bool window = false);
// With a census (runtime/core/census.h) it gives the classes of what lives on, since something static holds it:
// "MailPanel". There should be none.
std::string end();

using NodeFinder::find;
using NodeFinder::nameOf;
using NodeFinder::shows;
Ref<Node> need(const std::string& path);  // the node, which must be there and show
Point place(const std::string& path);     // a point of the stage where a tap reaches the node
bool reachable(const std::string& path);  // there is such a point
bool shows(const std::string& path);
std::string text(const std::string& path);     // what the field shows, or all fields in the node, blanks between them
std::string tree(const Node* from = nullptr);  // names, places and texts of all that shows

void wait(double ms = 1000.0 / 60);  // steps frames
// Both step frames, for at most `ms`. The first also waits until a finger would reach the node, if one is to: so until
// panels have faded in and covers have gone.
void until(const std::string& path, double ms = 15000);  // it shows
void gone(const std::string& path, double ms = 15000);
void tap(const std::string& path);
void tapAt(Point stagePoint);
void press(const std::string& path);  // holds it until release()
void release();
void drag(const std::string& path, double dx, double dy, double ms = 200);
void dragFrom(Point stagePoint, double dx, double dy, double ms = 200);
void type(const std::string& typed);  // into the field in focus
void key(int keyCode, bool ctrl = false, bool shift = false);
void shot(const std::string& file);  // saves the frame as a PNG
}  // namespace Tour
