#pragma once
// Finds nodes on the stage by their names, for whoever points at them: the tutorial, tours and tests.
//
// A path names some of the nodes on the way, the outermost first: "MailPanel/list/item_2/btn_get". A node without a
// name answers to its class, and "MailItem#2" is the second one in drawing order.
#include "runtime/display/node.h"

namespace NodeFinder {
Ref<Node> find(const std::string& path);  // none: there is no such node. One that shows goes before hidden ones.
bool shows(const Node& node);             // on the stage, and visible with all that holds it
std::string nameOf(const Node& node);     // its name, else its class
std::string classOf(const Node& node);
}  // namespace NodeFinder
