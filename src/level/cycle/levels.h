#pragma once
// A level's record: all that the game knows of it beyond its rooms. It stands in the level's own file in
// rooms/current/, and that is all it takes:
//
//   DEFINE_LEVEL(ruin, .first_room = "ruin_1", .srank = 17000, .pillars = {{"ruin_13", 180}},
//                .scripts = {{"ruin_1", start_ruin_1}})
//
// The rooms of a level are those of rooms/<key>/.

#include <string_view>
#include <vector>

#include "engine/room.h"

struct SheetOfDeeds;  // menus/achievements/rules.h

// What a room does to the music that plays: a value of its "state", or of another parameter.
struct RoomRule {
  const char* room;  // or `any_room`
  double value;
};
inline constexpr const char* any_room = "";

// Opens secret portals that their map has shut (finds/secrets.h), once its conditions are met and no wall covers them.
// Today's maps of badland, forest, plage, saloon and street shut no portal: there, the rules do nothing.
struct PortalRule {
  int portal;                  // the number of these portals, their `trigger`
  int touches = 0;             // so many of the triggers that count must have been touched
  bool needs_trigger = false;  // a trigger with the same number must be active
  bool shuts = false;          // until then, the rule also shuts portals that the map has left open
};

struct Level {
  struct Music {
    const char *event = nullptr, *in_secrets = nullptr;  // src/sound/event_table.cpp has all events
    std::vector<RoomRule> states = {};                   // of `event`, by its parameter "state"
    const char* also_begins_in = nullptr;                // a room besides the first one
    bool waits = false;                                  // begins with the shotgun or the escape, not with its room
  };
  struct Pillar {
    const char* room;
    double seconds;  // of the escape
  };
  struct Holds {  // what the room checker expects in the level's rooms
    bool toppins = true;
    int treasures = 1, laps = 1, secrets = 3, pumpkins = 1, exits = 1;
    bool first_enemy = true;  // in the first room, where the combo for rank P begins
  };
  struct Counted {  // a kind that an achievement counts, and how many the maps must hold for it
    const Kind* kind;
    int at_least;
  };

  const char* key;  // in the save, and the name of its folders
  const char* first_room;
  const char* caption = key;  // the window's text, after "caption_"
  bool has_caption = true;    // false: the window keeps the text that it has
  int srank = 0;              // the points that an S asks for; 0: the level has no rank
  int television = 0;         // the frame behind the television's face
  Music music;
  std::vector<Pillar> pillars;      // rooms in which the pillar may stand; laps and the rush begin in the last one
  std::vector<PortalRule> secrets;  // for all its rooms
  Holds holds;
  std::vector<Counted> counted;
  SheetOfDeeds (*deeds)() = nullptr;  // its achievements
  // Seconds that each new room adds on the laps with a clock of their own. A fast run should end with 10 to 40 left.
  int room_seconds = 3;
  int last_lap = 0;        // 0: the fourth, or the fifth once the player has unlocked that
  bool one_clock = false;  // its timer runs through all laps, which have none of their own
  void (*every_room)() = nullptr;  // called in each room, before its own start script
  std::vector<RoomScripts> scripts;
};

const std::vector<Level>& all_levels();  // sorted by key
const Level* level_named(std::string_view key);
const Level* level_of(Room room);  // null for a room of the tower, a menu or a boss

bool add_level(Level level);  // returns true, which lets `DEFINE_LEVEL` call it before `main`
#define DEFINE_LEVEL(name, ...) \
  [[maybe_unused]] static const bool name##_is_known = add_level({.key = #name, __VA_ARGS__});
