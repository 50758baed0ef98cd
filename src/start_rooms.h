#pragma once
// The rooms from the start of the program to the title menu: the loading bar, and a look into the saves.

#include <vector>

#include "engine/world.h"

// Their start scripts
void start_Loadiingroom();
void start_Realtitlescreen();
void start_Mainmenu();

// Reads the languages, then loads the first pictures behind a loading bar, one page a frame. It must be the first
// instance of the first room, because the others need texts and fonts when they are made.
struct obj_textureloading : Instance {
  KIND(obj_textureloading, Instance)
  int tex_max = 0;  // how many pages there are to load
  void create() override;
  void alarm(int which) override;
  void draw() override;

 private:
  enum Alarms { page_is_due };
  std::vector<int> tex_list;  // pages still to load, from the list's end on
  int pages_left() const { return static_cast<int>(tex_list.size()); }
};
