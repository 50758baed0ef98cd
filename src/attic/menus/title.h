#pragma once
// The title of an earlier edition: doors for the three saves, a menu of three slots with a question before erasing, a
// manual, and the notice that all of it was unfinished.

#include "level/objects/passages/doors.h"

struct obj_tamberlydisclaimer : Instance {
  KIND(obj_tamberlydisclaimer, Instance)
  double fade = 1;
  bool fadeout = false, changeroom = false;
  void create() override { depth = -100; }
  void alarm(int) override { changeroom = true; }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// A door for a save: the player goes in and plays it. A bomb in his hands goes off at it, and harms no save.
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
  void go_in(obj_player& player);
};

// ---- The menu ----------------------------------------------------------------------------------

struct obj_mainmenuselect : Instance {
  KIND(obj_mainmenuselect, Instance)
  enum Choice { start, options, erase };
  int optionselected = start;
  bool selected = false;  // a choice runs

  void begin_step() override;
  void step() override;
  void alarm(int which) override;
  void draw() override {}
};

// The slots' pictures. Each is awake while its choice is.
struct SlotPicture : Instance {
  KIND(SlotPicture, Instance)
  void create() override { frame_speed = 0.35; }
  void draw() override;

 protected:
  bool is_chosen(int choice) const;
};
struct obj_file1 : SlotPicture {
  KIND(obj_file1, SlotPicture)
  bool santaed = false;  // the sleigh has taken its place
  void step() override;
};
struct obj_file2 : SlotPicture {
  KIND(obj_file2, SlotPicture)
  void step() override;
};
struct obj_file3 : SlotPicture {
  KIND(obj_file3, SlotPicture)
  void step() override;
};
struct obj_santasleight : Instance {
  KIND(obj_santasleight, Instance)
  FIELDS(go)
  double hsp = 0, vsp = 0;
  bool go = false;
  void create() override;
  void step() override;
};

// Asks, and forgets the demo's tasks and the keys. Saves and clothes are not its business.
struct obj_erasegame : Instance {
  KIND(obj_erasegame, Instance)
  int optionselected = 0;
  void create() override { depth = -500; }
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  static void erase();
};

struct obj_manual : Instance {
  KIND(obj_manual, Instance)
  int i = 0;  // the page
  void create() override { depth = -500; }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

struct obj_retry : Instance {
  KIND(obj_retry, Instance)
  bool selected = true;
  void create() override;
  void step() override;
};
struct obj_exit : Instance {
  KIND(obj_exit, Instance)
  bool selected = false;
  void create() override;
  void step() override;
};
