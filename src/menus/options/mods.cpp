#include "menus/options/mods.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/touch.h"
#include "level/cycle/run/endlevelfade.h"
#include "player/core/player.h"
#include "presentation/watchers/older_hud.h"
#include "sprites.h"

DEFINE_KIND(obj_mods)

// The modifications by their keys in the file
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

void obj_mods::create() {
  persistent = true;
  global.oldhud_combometer = true;
  const auto found = read_own_ini("mods.ini");
  mods_file = found.value_or(Ini());
  if (!found) return;
  for (const auto& [key, value] : mods) global.*value = mods_file.flag("CONFIG", key);
  for (const char* older_name : older_names_of_kestrune) global.kestrune |= mods_file.flag("CONFIG", older_name);
  using namespace screenmodes;
  global.screenmode =
      static_cast<int>(number_within(FIXED, SCALE, mods_file, "mods.ini", "CONFIG", "screenmode", FIXED));
}

void savemods() {
  for (const auto& [key, value] : mods) mods_file.set("CONFIG", key, global.*value);
  for (const char* older_name : older_names_of_kestrune) mods_file.erase("CONFIG", older_name);
  mods_file.set("CONFIG", "screenmode", global.screenmode);
  write_own_ini("mods.ini", mods_file);
}

void obj_mods::room_start() {
  if (global.forcehalloween) global.holiday = 1;
  if (global.toppingals && current_room() == "tower_entrancehall" && !exists<obj_oldhud>()) {
    make<obj_oldhud>();
    make<obj_oldhuddraw>();
  }
}

// Fades the touch controls out for some scenes, and in again for others. The controls themselves know no scenes.
static void fade_for_scenes(double& offsetfancy) {
  constexpr double faded_out = 1.1;
  const auto* player = first<obj_player1>();
  if (!player) return;
  const auto sounds = [](std::initializer_list<const char*> events) {
    return std::any_of(events.begin(), events.end(),
                       [](const char* event) { return sound_event_instance_is_playing(event); });
  };
  const auto scene_begins = [&] {
    return player->sprite == player->spr_entergate || exists<obj_endlevelfade>() ||
           sounds({"event:/sfx/enemies/jumpscare", "event:/music/rank"});
  };
  const auto play_begins = [&] {
    return player->sprite == player->spr_walkfront || player->sprite == spr_pepanimatronic ||
           sounds({"event:/sfx/pep/screamboss", "event:/music/boss/noise", "event:/music/boss/dizirozad",
                   "event:/music/boss/vigilante", "event:/music/boss/fakepep", "event:/music/boss/zerodizaz"});
  };
  if (offsetfancy < faded_out && scene_begins()) offsetfancy = Approach(offsetfancy, faded_out, 0.1);
  if (offsetfancy > 0 && play_begins()) offsetfancy = Approach(offsetfancy, 0, 0.1);
}

void obj_mods::step() {
  for (auto& touch : all<obj_touch>()) fade_for_scenes(touch.offsetfancy);
  if (global.forcehalloween && current_room() != "Loadiingroom") global.holiday = 1;
}
