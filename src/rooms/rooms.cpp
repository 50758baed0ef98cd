/*
 * Ties this game's own work to the loading and starting of rooms. `set_game_rooms` passes on
 * `furnish_room` and builds one table of scripts. Rooms outside levels bring their own start
 * functions, while the rooms of levels share `start_level_room`, which finds its level again from
 * the current room.
 */
#include "rooms/rooms.h"

#include "engine/app.h"
#include "frame/added_rows.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "presentation/scenery/themes.h"
#include "rooms/terrain.h"
#include "slot_opener.h"
#include "start_rooms.h"
#include "story/films/ending.h"
#include "story/films/longintro.h"
#include "story/films/resurrection.h"

void furnish_room(RoomData& room) {
  lay_terrain(room);
  lay_backgrounds(room);
}

static RoomScripts own_scripts(const Level& level, Room room) {
  // A room without a record of its own gets an empty one, so callers need not tell the two cases
  // apart.
  const auto own = std::ranges::find(level.scripts, room.name(), &RoomScripts::room);
  return own == level.scripts.end() ? RoomScripts{} : *own;
}

static void start_level_room() {
  // Not checked for null: `set_game_rooms` gives this script only to rooms for which it found a
  // level.
  const Level& level = *level_of(current_room());
  if (current_room() == level.first_room && level.has_caption)
    app::set_caption(lang_get_value(concat("caption_", level.caption)));
  begin_secret_rules(level.secrets);
  // What all rooms of the level share runs before the room's own start.
  if (level.every_room) level.every_room();
  if (const auto start = own_scripts(level, current_room()).start) start();
}

std::vector<RoomScripts> scripts_outside_levels() {
  std::vector<RoomScripts> scripts = AddedRows<RoomScripts>::all();
  scripts.insert(scripts.end(), {
      // From the start of the program into a game
      {"Loadiingroom", start_Loadiingroom},
      {"Realtitlescreen", start_Realtitlescreen},
      {"Mainmenu", start_Mainmenu},
      {"hub_loadingscreen", start_hub_loadingscreen},
      // Films
      {"Longintro", start_Longintro},
      {"Johnresurrectionroom", start_Johnresurrectionroom},
      {"Endingroom", start_Endingroom},
      {"Creditsroom", start_Creditsroom},
  });
  return scripts;
}

void set_game_rooms() {
  set_terrain(furnish_room);
  std::vector<RoomScripts> scripts = scripts_outside_levels();
  for (Room room : rooms_with_files())
    if (const Level* level = level_of(room))
      scripts.push_back({room.name().c_str(), start_level_room, own_scripts(*level, room).created});
  set_room_scripts(std::move(scripts));
}
