#pragma once
#include <string>

std::string pathInAddress(const std::string& path);  // escapes the path of a file for use in an address

// Returns an address for the log, without its parameters, which may contain tokens.
std::string publicAddress(const std::string& url);
