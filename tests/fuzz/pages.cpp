#include <fstream>

#include "engine/draw/art.h"
#include "engine/files.h"

// Reads the input as the index of a folder of pages.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  constexpr std::size_t longest = 500;  // bytes: the game keeps every index in memory
  const files::Path folder = files::use_empty_save_folder();
  std::ofstream(folder / "index.txt", std::ios::binary) << std::string_view(data, std::min(size, longest));
  draw::add_pictures(folder.string());
  draw::drawn_art("spr_a");  // a sprite of the example in tests/fuzz/run, whose frames are read only now
  return 0;
}
