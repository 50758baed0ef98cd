#include "engine/replay.h"

#include <fstream>
#include <stdexcept>

// Plays the first second of a recorded run. The input is what follows the run's first line.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const files::Path file = files::use_empty_save_folder() / "run.keys";
  std::ofstream(file, std::ios::binary) << replay::first_line() << '\n' << std::string_view(data, size);
  try {
    replay::play(file);
    for (int frame = 0; frame < 60 && !replay::over(); ++frame) input::set(replay::next({}));
  } catch (const std::runtime_error&) {  // a damaged run is refused
  }
  replay::stop();
  input::reset();
  return 0;
}
