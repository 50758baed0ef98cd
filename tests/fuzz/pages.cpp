#include <fstream>

#include "engine/draw/art.h"
#include "engine/files.h"

// Reads the input as the index of a folder of pages, cut short because the game keeps every index in memory.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const files::Path folder = files::use_empty_save_folder();
  std::ofstream(folder / "index.txt", std::ios::binary) << std::string_view(data, std::min<std::size_t>(size, 500));
  draw::add_pictures(folder.string());
  draw::drawn_art("spr_a");  // a sprite of the example in tests/fuzz/run, whose frames are read only now
  return 0;
}
