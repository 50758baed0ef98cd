#include "input/mods.h"

#include "engine/files.h"
#include "frame/utilities.h"
#include "global.h"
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
static files::Path mods_file() { return files::save_folder() / "mods.ini"; }

void obj_mods::create() {
  persistent = true;
  global.oldhud_combometer = true;

  files::finish();  // what was saved last may still be on its way
  const files::Text text = files::read(mods_file());
  if (text.found == files::Found::unreadable) trace("mods.ini: ", text.fault);
  file = Ini(text.text);
  if (text.found != files::Found::whole) return;
  for (const Mod& mod : mods) global.*mod.value = file.flag("CONFIG", mod.key);
  for (const char* older_name : {"loseredup", "kestrune"}) global.kestrune |= file.flag("CONFIG", older_name);
  global.screenmode = file.flag("CONFIG", "screenmode") ? screenmodes::FIT : screenmodes::FIXED;
}

void savemods() {
  for (const Mod& mod : mods) file.set("CONFIG", mod.key, global.*mod.value);
  for (const char* older_name : {"loseredup", "kestrune"}) file.erase("CONFIG", older_name);
  file.set("CONFIG", "screenmode", global.screenmode);
  files::write(mods_file(), file.text());
}

void obj_mods::room_start() {
  if (global.forcehalloween) global.holiday = 1;
  if (global.toppingals && current_room() == "tower_entrancehall" && !exists<obj_oldhud>()) {
    make<obj_oldhud>();
    make<obj_oldhuddraw>();
  }
}

void obj_mods::step() {
  if (global.forcehalloween && current_room() != "Loadiingroom") global.holiday = 1;
}
