#include "engine/room.h"
#include "tests/fuzz/target.h"

// Reads the input as a room file. A faulty one is refused with a RoomError.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  try {
    parse_room(room_named("fuzzed"), std::string(data, size), "fuzzed.tmx");
  } catch (const RoomError&) {
  }
  return 0;
}
