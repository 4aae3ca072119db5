#pragma once
// Finds nodes on the stage by name, for the tutorial, tours and tests.
//
// A path lists some of the nodes on the way, the outermost first: "MailPanel/list/item_2/btn_get". A class name can
// take the place of a node's name, and "MailItem#2" is the second match in drawing order.
#include <optional>

#include "runtime/display/node.h"

namespace NodeFinder {
Ref<Node> find(const std::string& path);  // null if there is no such node; visible nodes are preferred
bool shows(const Node& node);             // true if the node is on the stage, and neither it nor an ancestor is hidden
// Returns a point of the stage where a tap reaches the node. If there is none, `covering` is set to the node that would
// take the tap.
std::optional<Point> tapPoint(const Ref<Node>& node, Ref<Node>* covering = nullptr);
std::string nameOf(const Node& node);  // returns the node's name, or its class if it has no name
std::string classOf(const Node& node);
}  // namespace NodeFinder
