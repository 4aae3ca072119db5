#pragma once
// Returns a variant of a reply, for tests and tours: other servers may send the same reply in a different form. The
// seed selects the changes. Numbers become texts. Values that are 0 or empty become null or are left out. Members are
// added, including ids, and change their order. The lists of game servers and keepers contain everything twice.
#include <cstdint>
#include <string>

std::string variantOf(const std::string& reply, uint64_t seed);
