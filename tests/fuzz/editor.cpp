#include <stdexcept>

#include "devtools/editor/catalogue.h"
#include "devtools/editor/level_files.h"
#include "engine/files.h"
#include "startup.h"

extern "C" int LLVMFuzzerInitialize(int*, char***) {
  set_up_game();
  get_editor_data();  // the real catalogue, which names what a room may hold
  return 0;
}

// Reads the input as a room, and as a catalogue. A room that can be read has to read the same after writing.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const std::string text(data, size);
  constexpr std::size_t number = 0;  // of the room in its level
  try {
    const auto room = read_room(text, number);
    const std::string written = room_text(*room);
    const auto again = read_room(written, number);
    if (room_text(*again) != written) __builtin_trap();
    remove_objects(*room);
    remove_objects(*again);
  } catch (const std::runtime_error&) {
  }
  empty_world();
  try {
    read_editor_data(text);
  } catch (const std::runtime_error&) {
  }
  return 0;
}
