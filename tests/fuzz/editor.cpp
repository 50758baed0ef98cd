#include <stdexcept>

#include "devtools/editor/catalogue.h"
#include "devtools/editor/level_files.h"
#include "tests/fuzz/target.h"

static void read_as_room(std::string_view text) {
  constexpr std::size_t number = 0;  // of the room in its level
  const auto room = read_room(text, number);
  const std::string written = room_text(*room);
  const auto again = read_room(written, number);
  demand(room_text(*again) == written, "a room reads back as it was written");
  remove_objects(*room);
  remove_objects(*again);
}

static void read_as_catalogue(std::string_view text) { read_editor_data(text); }

// Reads the input as a room of the level editor, and as its catalogue.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  get_editor_data();  // the real catalogue, which names what a room may hold
  for (const auto read : {read_as_room, read_as_catalogue}) {
    try {
      read({data, size});
    } catch (const std::runtime_error&) {  // a faulty text is refused
    }
    empty_world();
  }
  return 0;
}
