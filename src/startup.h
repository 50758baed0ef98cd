#pragma once
// How a run of the game begins: loading bar, title state, title menu.

#include <string>
#include <vector>

#include "engine/room.h"

void set_up_game();  // sprites, kinds and rooms: once, before anything else

void start_game();  // from the first room on
void start_game_in(Room room, const std::string& door = "A");  // straight into a room, with everybody there

// The start scripts of the rooms on the way
void start_Loadiingroom();
void start_Realtitlescreen();
void start_Mainmenu();
void start_hub_loadingscreen();

// Reads the languages, then loads the first pictures behind a bar, one page a frame. The first
// instance of the first room: others look for texts and fonts when they are made.
struct obj_textureloading : Instance {
  KIND(obj_textureloading, Instance)
  std::vector<int> tex_list;  // pages still to load, from the end
  std::size_t tex_max = 0;
  void create() override;
  void alarm(int which) override;
  void draw() override;
};

// Lets both players know at game start where the first one began.
struct obj_controller : Instance {
  KIND(obj_controller, Instance)
  void game_start() override;
};
