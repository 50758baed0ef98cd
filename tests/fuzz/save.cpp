#include <fstream>

#include "engine/world.h"
#include "frame/options.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "input/touch.h"
#include "level/cycle/escape/lap_rules.h"
#include "menus/options/mods.h"
#include "menus/title.h"
#include "startup.h"

extern "C" int LLVMFuzzerInitialize(int*, char***) {
  set_up_game();
  files::use_empty_save_folder();
  return 0;
}

// Writes the input into each of the player's files, and begins a game with them.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const files::Path slot = files::Path(get_save_folder()) / "saveData1.ini";
  std::filesystem::remove_all(files::save_folder());  // with the damaged files that were kept
  std::filesystem::create_directories(files::save_folder() / get_save_folder());
  for (const files::Path& file : {files::Path("saveData.ini"), files::Path("mods.ini"), files::Path("hellData.ini"),
                                  files::Path("touch.ini"), slot})
    std::ofstream(files::save_folder() / file, std::ios::binary) << std::string_view(data, size) << '\0';
  obj_savesystem& store = savesystem();
  get_options();
  make<obj_mods>();
  make<obj_touch>();
  read_lap_rules();
  set_preview(1, store.text_of_slot(1));
  store.load(1);
  while (store.state == obj_savesystem::loading) {
    store.end_step();
    files::finish();
  }
  get_percentage(store.ini_str);
  empty_world();
  return 0;
}
