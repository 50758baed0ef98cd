/*
 * Reads the mod switches and the screen mode from mods.ini into `global` when obj_mods is created;
 * savemods writes them back. Both share one table and one kept Ini, so creation must come before
 * saving, or the file's other entries are lost. Later events apply some switches and bring in the
 * touch controls.
 */
#include "input/mods.h"

#include "engine/app.h"
#include "engine/files.h"
#include "engine/input.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/touch.h"
#include "presentation/older_hud.h"

DEFINE_KIND(obj_mods)

struct Mod {
  const char* key;
  int Mods::*value;
};
static constexpr Mod mods[] = {
    {"cindermoor", &Mods::cindermoor},
    {"toppingals", &Mods::toppingals},
    {"characterselect", &Mods::characterselect},
    {"tovrask", &Mods::kestrune},
    {"forcehalloween", &Mods::forcehalloween},
    {"optimizedbg", &Mods::optimizedbg},
};
static Ini file;  // with whatever else stands in it

void obj_mods::create() {
  persistent = true;
  global.oldhud_combometer = true;
  const auto found = read_own_ini("mods.ini");
  file = found.value_or(Ini());
  // Without a file, the switches and the screen mode keep the values they had.
  if (!found) return;
  for (const Mod& mod : mods) global.*mod.value = file.flag("CONFIG", mod.key);
  for (const char* older_name : {"loseredup", "kestrune"}) global.kestrune |= file.flag("CONFIG", older_name);
  using namespace screenmodes;
  global.screenmode =
      static_cast<int>(number_within(FIXED, SCALE, file, "mods.ini", "CONFIG", "screenmode", FIXED));
}

void savemods() {
  for (const Mod& mod : mods) file.set("CONFIG", mod.key, global.*mod.value);
  // Left in place, an older entry of 1 would switch kestrune on again at the next load, though
  // tovrask was saved as 0.
  for (const char* older_name : {"loseredup", "kestrune"}) file.erase("CONFIG", older_name);
  file.set("CONFIG", "screenmode", global.screenmode);
  files::write(files::save_folder() / "mods.ini", file.text());
}

void obj_mods::room_start() {
  if (global.forcehalloween) global.holiday = 1;
  if (global.toppingals && current_room() == "tower_entrancehall" && !exists<obj_oldhud>()) {
    make<obj_oldhud>();
    make<obj_oldhuddraw>();
  }
}

// Touch controls come with the first finger; that one only calls them.
void obj_mods::begin_step() {
  const auto& touches = input::now().touches;
  const bool touched = std::any_of(touches.begin(), touches.end(), [](auto& finger) { return finger.down; });
  if (!global.mobile && (touched || app::on_phone())) make<obj_touch>();
}

void obj_mods::step() {
  // Repeated every step, so that a switch turned on mid-room works without a room change.
  if (global.forcehalloween && current_room() != "Loadiingroom") global.holiday = 1;
}
