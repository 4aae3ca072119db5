#pragma once
#include <string>
#include <vector>

// Returns the samples as an Ogg Vorbis file. `quality` is between 0 and 1.
std::string encodeOgg(const std::vector<float>& samples, int rate, int channels, double quality);
