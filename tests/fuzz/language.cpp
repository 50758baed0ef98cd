#include "frame/languages.h"
#include "global.h"

// Reads the input as a file of texts, and asks for each of them.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  lang_parse({data, size}, "");
  for (const auto& [lang, table] : global.lang_map) {
    global.lang = lang;
    for (const auto& [key, value] : table) lang_get_value_newline(key);
  }
  global.lang_map.clear();
  return 0;
}
