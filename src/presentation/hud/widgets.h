#pragma once
// Small parts of the HUD. Other code makes them, and they run by themselves. The banner and the list of deliveries have
// files of their own: banner.cpp and delivery_list.cpp.

#include <array>
#include <string>
#include <string_view>

#include "engine/world.h"
#include "frame/marks.h"

// Shows the banner with a room's name, for the room's start script. `key` is that of the name in the language file.
void name_room(std::string_view key);

// The banner. It shows `global.roommessage` when a room begins, but only in the tower and in the houses of the street.
struct obj_roomname : Instance {
  KIND(obj_roomname, Instance)
  static constexpr double hidden_y = -50, shown_y = 30;
  std::string msg;
  double yi = hidden_y;   // height of its upper edge on the screen
  bool showtext = false;  // the banner comes down, or stays
  enum Alarms { leaves };
  void create() override;
  void alarm(int) override { showtext = false; }
  void room_start() override;
  void step() override;
  void draw_screen() override;
};

// A clock over a figure whose time runs down.
struct obj_clock : Instance, PartOfLevel {
  KIND(obj_clock, Instance)
  AnyRef objectID;
  double ypad = 70;       // pixels above the figure
  bool timedgate = true;  // it shows the time of a timed gate
  double left = 1;        // the share of the time that is left. Other code sets it if `timedgate` is false
  int last_index = -1;    // the frame that showed last; -1: none yet
  void create() override;
  void end_step() override;
  void destroyed() override;
};

// An icon at the edge of the view, which shows where something outside it is. The code that makes it sets its sprite.
struct obj_objecticontracker : Instance {
  KIND(obj_objecticontracker, Instance)
  AnyRef objectID;
  double yoffset = 0;  // it floats up and down
  void create() override { depth = -80; }
  void end_step() override;
  void draw() override;
};

// The list of deliveries. Slides in with the first one, and out when pizza time begins.
struct obj_gnome_checklist : Instance, PartOfRun {
  KIND(obj_gnome_checklist, Instance)
  double yy = 523;                    // its upper edge, for a screen 540 pixels high
  bool start = true, finish = false;  // it slides in, and out
  std::array<bool, 5> gnome_check{};  // the customers who have got their pizza, by their `gnome_id`
  void create() override;
  void step() override;
  void draw_screen() override;
};

// Shows how many walls have been painted: "3/20".
struct obj_graffiticount : Instance {
  KIND(obj_graffiticount, Instance)
  void create() override;
  void animation_end() override { destroy(*this); }
  void draw() override;
};

// A word that rises from where something was picked up.
struct obj_smallletters : Instance {
  KIND(obj_smallletters, Instance)
  std::string letters = "A";
  bool negative = false;  // red, for a loss
  bool flash = true;      // it is all white in this frame
  enum Alarms { ends };
  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
  void draw() override;
};
