#pragma once
// How a run of the game begins: loading bar, title state, title menu.

#include <string>
#include <vector>

#include "engine/room.h"

void set_up_game();  // sprites, kinds and rooms: once, before anything else

void start_game();  // from the first room on
void start_game_in(Room room, const std::string& door = "A");  // straight into a room, by this door

// Start scripts of the rooms between the start of the program and the hub
void start_Loadiingroom();
void start_Realtitlescreen();
void start_Mainmenu();
void start_hub_loadingscreen();

// True also while a loading screen has frozen the player.
bool prankster_is_played();

// Reads the languages, then loads the first pictures behind a loading bar, one page a frame. It must be the first
// instance of the first room, because the others need texts and fonts when they are made.
struct obj_textureloading : Instance {
  KIND(obj_textureloading, Instance)
  std::vector<int> tex_list;  // pages still to load, the last one first
  std::size_t tex_max = 0;
  enum Alarms { next_page };
  void create() override;
  void alarm(int which) override;
  void draw() override;
};
