#pragma once

#include <string>
#include <vector>

#include "engine/room.h"
#include "engine/world.h"
#include "frame/marks.h"

// What a fade does besides changing the room
struct FadeOptions {
  bool roomreset = false;     // begins the room anew if the player is in it already
  bool restarttimer = false;  // the level's clock begins anew
  bool gamestart = false;     // the save file's clock goes on from its saved time
  bool finalhallway = false;  // begins the final escape: all players arrive as through a hallway at the side
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release
};

// Leads all players to a door of a room, behind a fade:
//
//   fade_to(room_named("tower_entrancehall"), "A", {.restarttimer = true});
//
// A fade that is under way already leads there, too, but keeps its own options.
void fade_to(Room room, const std::string& door, FadeOptions options = {});

// The two steps of `fade_to`. Some ways to another room need only one of them.
void aim_players(Room room, const std::string& door);
void begin_fade(Point place, FadeOptions options = {});

// The fade itself. It darkens the picture, changes the room while the screen is black, brightens, and lets player 1
// arrive. If `group_arr` names textures, a loading screen brings them in while it is dark. It stays in the old room if
// the players are sent there, or to a room that cannot be entered.
struct obj_fadeout : Instance, PartOfRun, FadeOptions {
  KIND(obj_fadeout, Instance)
  double fadealpha = 0;  // opacity of the black; above 1 it stays black for a moment
  bool fadein = false;   // the picture brightens again

  void create() override;
  void step() override;
  void alarm(int which) override;
  void end_step() override;
  void room_start() override;
  void draw() override;

 private:
  enum Alarms { textures_are_loaded };
  static constexpr double pace = 0.1;  // opacity that the black gains or loses in a frame
  void leave_room();
  void change_room();
  void brighten();
};
