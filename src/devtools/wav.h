#pragma once

#include <string>
#include <vector>

// Writes samples at 48 kHz, left and right in turn, as a WAV file of 16 bits. Throws a std::runtime_error if it cannot.
void save_wav(const std::vector<float>& samples, const std::string& file);
