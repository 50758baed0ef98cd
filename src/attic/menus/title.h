#pragma once
// The title screen of an earlier edition: doors for the three saves, and a menu with a question before erasing.

#include <string>

#include "engine/fields.h"
#include "player/core/player.h"

// The door of a save, which the player enters to play it. A bomb in his hands explodes here, but erases nothing.
struct obj_filedoor : Instance {
  KIND(obj_filedoor, Instance)
  FIELDS(file, targetRoom, targetDoor)
  TOUCHES(obj_player)
  int file = 1;
  Room targetRoom;
  std::string targetDoor = "A";

  obj_filedoor();
  void step() override;
  void touch(obj_player& player);

 private:
  bool is_entered_by(const obj_player& player) const;
  void go_in(obj_player& player);
};

// ---- The menu ----------------------------------------------------------------------------------

// Selects one of the three entries, and carries it out.
struct obj_mainmenuselect : Instance {
  KIND(obj_mainmenuselect, Instance)
  enum Choice { start, options, erase };  // each is also the number of the alarm that carries it out
  int optionselected = start;
  bool selected = false;  // the selected choice is being carried out

  void begin_step() override;
  void step() override;
  void alarm(int which) override;
  void draw() override {}
};

// Presses in the menu. Beside the player's own keys, the arrows, enter and escape always work.
struct MenuKeys {
  bool left = false, right = false, confirm = false, cancel = false;
};
MenuKeys read_menu_keys();
void release_menu();  // lets the player choose again

// The pictures of the menu's three entries. They are called `obj_file1` to `obj_file3`, but have nothing to do with the
// saves. A picture is lively while its entry is selected.
struct EntryPicture : Instance {
  KIND(EntryPicture, Instance)
  void create() override { frame_speed = 0.35; }
  void draw() override;
};
// "Start": a picture of the chef. The others stand in title.cpp.
struct obj_file1 : EntryPicture {
  KIND(obj_file1, EntryPicture)
  bool santaed = false;  // the sleigh has taken the chef along, so the picture stays hidden
  void step() override;
};
// A sleigh that crosses the menu, and takes the chef of "Start" along.
struct obj_santasleight : Instance {
  KIND(obj_santasleight, Instance)
  FIELDS(go)
  double hsp = 0, vsp = 0;
  bool go = false;  // it flies off
  void create() override;
  void step() override;
};

// Asks, and then erases the demo's tasks and the chosen keys. Saves and clothes stay.
struct obj_erasegame : Instance {
  KIND(obj_erasegame, Instance)
  enum Answer { no, yes } optionselected = no;
  void create() override { depth = -500; }
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  static void erase();
};
