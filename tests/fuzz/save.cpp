/*
 * Runs one text through the readers of the save folder. The input goes into the options, mods,
 * hell data, touch and first slot files alike, so each reader meets text in a form it may not
 * expect. The files are filled first, and then the options, mods, touch controls and lap rules are
 * set up before slot 1 is previewed and loaded.
 */
#include <fstream>

#include "engine/world.h"
#include "frame/options.h"
#include "frame/save_text.h"
#include "frame/savesystem.h"
#include "input/touch.h"
#include "level/cycle/escape/lap_switches.h"
#include "menus/options/mods.h"
#include "menus/title.h"
#include "tests/fuzz/target.h"

// Writes the same text into each of the player's files.
static void fill_save_folder(const std::string& text) {
  const files::Path folder = files::use_empty_save_folder(), slots = folder / get_save_folder();
  std::filesystem::create_directories(slots);
  for (const files::Path& file : {folder / "saveData.ini", folder / "mods.ini", folder / "hellData.ini",
                                  folder / "touch.ini", slots / "saveData1.ini"})
    std::ofstream(file, std::ios::binary) << with_end_mark(text);
}

// Begins a game whose files all hold the input.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  fill_save_folder({data, size});
  obj_savesystem& store = savesystem();
  get_options();
  make<obj_mods>();
  make<obj_touch>();
  read_lap_rules();
  constexpr int slot = 1;
  set_preview(slot, store.text_of_slot(slot));
  store.load(slot);
  // No frames run here, so the loop itself calls end_step until the state is no longer loading.
  while (store.state == obj_savesystem::loading) {
    store.end_step();
    files::finish();
  }
  get_percentage(store.ini_str);
  empty_world();
  return 0;
}
