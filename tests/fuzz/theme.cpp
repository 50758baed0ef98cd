#include "presentation/scenery/themes.h"
#include "tests/fuzz/target.h"

// Reads the input as a theme. A faulty one is refused with a RoomError.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  try {
    read_theme(std::string(data, size), "fuzzed.theme");
  } catch (const RoomError&) {
  }
  return 0;
}
