#include <fstream>

#include "engine/draw/art.h"
#include "engine/files.h"

// The index of a folder of pages. The game never forgets one: so only small ones.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const files::Path folder = files::use_empty_save_folder();
  std::ofstream(folder / "index.txt", std::ios::binary) << std::string_view(data, std::min<std::size_t>(size, 500));
  draw::add_pictures(folder.string());
  draw::drawn_art("spr_a");  // of the example: its frames are read only now
  return 0;
}
