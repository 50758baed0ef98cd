#pragma once
// Reads JSON that may come from anybody: each value is asked for by its key, type and range. All of these functions
// throw a std::runtime_error that names the key of a faulty value.

#include <nlohmann/json.hpp>
#include <string>
#include <string_view>

namespace outside {
using Json = nlohmann::json;

inline constexpr std::size_t largest_file = 8 << 20;  // bytes
Json parse(std::string_view text);  // nested at most 16 deep

const Json& value(const Json& record, const char* key);
double number(const Json& record, const char* key, double min, double max);
std::string text(const Json& record, const char* key);
const Json& list(const Json& record, const char* key, std::size_t most);
bool flag(const Json& record, const char* key, bool otherwise);  // `otherwise`: its value if the key is missing

std::string shown(std::string_view text);  // a file's text for a message: at most 80 letters, no control characters
}  // namespace outside
