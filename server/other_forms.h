#pragma once
// Servers by others send the same replies in forms of their own. For tests and tours: a reply as such a server might
// send it, by a seed. Numbers come as texts, what is 0 or empty as null or not at all, members in another order, some
// more of them, rows with an id of their own, and worlds twice.
#include <cstdint>
#include <string>

std::string inAnotherForm(const std::string& reply, uint64_t seed);
