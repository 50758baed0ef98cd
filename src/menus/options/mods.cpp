#include "menus/options/mods.h"

#include "frame/holidays.h"
#include "frame/own_files.h"
#include "global.h"
#include "menus/options/touch_fade.h"
#include "presentation/watchers/older_hud.h"

DEFINE_KIND(obj_mods)

// The modifications by their keys in the file. `Mods` (frame/globals.h) says what each changes.
struct Mod {
  const char* key;
  bool Mods::*value;
};
static constexpr Mod mods[] = {
    {"cindermoor", &Mods::cindermoor},
    {"toppingals", &Mods::toppingals},
    {"characterselect", &Mods::characterselect},
    {"kestrune", &Mods::kestrune},
    {"forcehalloween", &Mods::forcehalloween},
    {"optimizedbg", &Mods::optimizedbg},
};
static constexpr const char* older_names_of_kestrune[] = {"loseredup", "tovrask"};
static Ini mods_file;  // all of "mods.ini", also lines that are not the game's

static void load_mods() {
  const auto found = read_own_ini("mods.ini");
  mods_file = found.value_or(Ini());
  if (!found) return;
  for (const auto& [key, value] : mods) global.*value = mods_file.flag("CONFIG", key);
  for (const char* older_name : older_names_of_kestrune) global.kestrune |= mods_file.flag("CONFIG", older_name);
  const int first_mode = screenmodes::FIXED, last_mode = screenmodes::SCALE;
  global.screenmode = static_cast<int>(
      number_within(first_mode, last_mode, mods_file, {"mods.ini", "CONFIG", "screenmode"}, first_mode));
}

void savemods() {
  for (const auto& [key, value] : mods) mods_file.set("CONFIG", key, global.*value);
  for (const char* older_name : older_names_of_kestrune) mods_file.erase("CONFIG", older_name);
  mods_file.set("CONFIG", "screenmode", global.screenmode);
  write_own_ini("mods.ini", mods_file);
}

void obj_mods::create() {
  persistent = true;
  global.oldhud_combometer = true;  // for the older score display, if the player chooses that
  load_mods();
}

// The first room, "Loadiingroom", sets the holiday by the date. With this modification it is Halloween all year.
static void keep_halloween() {
  if (global.forcehalloween) global.holiday = holidays::halloween;
}

// The older score display comes in the first room of the tower, and stays.
static bool older_hud_comes() {
  return global.toppingals && current_room() == "tower_entrancehall" && !exists<obj_oldhud>();
}

void obj_mods::room_start() {
  keep_halloween();
  if (older_hud_comes()) {
    make<obj_oldhud>();
    make<obj_oldhuddraw>();
  }
}

void obj_mods::step() {
  fade_touch_controls();  // here, because this object is there in every room
  if (current_room() != "Loadiingroom") keep_halloween();  // the player may just have switched it on
}
