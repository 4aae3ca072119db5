#pragma once
#include <string>
#include <vector>

// As Ogg Vorbis; quality from 0 to 1.
std::string encodeOgg(const std::vector<float>& samples, int rate, int channels, double quality);
