#pragma once
// The pause: the start key freezes the world behind a short menu. pause.cpp has what the menu does, pause_leaving.cpp
// how a level is restarted or left, pause_tips.cpp what it explains, pause_look.cpp how the pause looks.

#include <string>
#include <string_view>
#include <vector>

#include "frame/freeze.h"
#include "input/keys.h"
#include "menus/pause_cursor.h"
#include "menus/pause_icons.h"
#include "menus/pause_priests.h"
#include "presentation/hud/icon_text.h"
#include "sound/events.h"

struct obj_loadingscreen;

// The icons behind the entries, the cursor, and the toppings that float behind the menu are parts with headers of their
// own.
struct obj_pause : Instance, Keys, PauseIcons, PauseCursor, PausePriests {
  KIND(obj_pause, Instance)
  // The menu
  bool fadein = false;  // the menu is open: it fades in, or is there; else it fades out, or is gone
  double fade = 0;      // the menu's opacity
  std::vector<std::string> pause_menu{"pause_resume"};  // the entries of this pause: keys of their texts
  int selected = 0;
  int backbuffer = 2;  // frames for which "back" is ignored

  // The world behind it
  Frozen instance_list;  // all that the pause has frozen
  draw::Still still;     // the world's last picture

  // Where the player goes from here
  Room roomtorestart;
  bool hub = true;  // an exit leads to the hub; else to the title

  SoundEvent pausemusic_original, pausemusic_halloween;
  SoundEvent pausemusicID;                // the one of the two that this pause plays
  std::vector<SoundEvent> silent_tracks;  // music that was paused before, and stays paused afterwards

  // What the player has found in this level
  bool treasurefound = false;
  int secretcount = 0;
  double treasurealpha = 0, secretalpha = 0;  // taken off their opacity: 0.5 if they were found in an earlier run

  IconText transfotext;  // the tip for the player's form
  Point transfotext_size;

  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw_screen() override;

  void pause_open_menu();  // does not ask whether the game may be paused now
  void resume();           // closes the pages over the menu, and ends the pause
  void open_options();
  void open_achievements();
  void restart();
  void exit();

 private:
  enum Alarms { park_players_alarm, priest_alarm, exit_alarm, restart_alarm };
  double borders_shown = 0;  // how far the borders and the vine have come in, 0 to 1

  void choose();
  void move_selection();
  void list_entries();
  void choose_tip();
  void note_finds();
  void take_picture();
  void pause_music();
  void pause_unpause_music();         // ends the pause's music, and lets all other sounds go on
  static void close_pages();          // the options, the keys and the achievements
  void scr_pause_activate_objects();  // ends the pause: the world goes on

  // pause_leaving.cpp
  void hand_frozen_world_to(obj_loadingscreen& screen);
  void restart_level();
  void leave_room();
  void finish_leaving();
  void leave_for_hub();
  void leave_for_title();

  // pause_look.cpp
  void animate_menu();
  void draw_entries();
  void draw_borders() const;
  void draw_finds() const;
  void draw_tip() const;
};

struct pause_entry {
  std::string_view name;  // key of its text
  void (obj_pause::*action)();
  int icon;           // a frame of `spr_pause_icons`
  Point icon_offset;  // from the icon's usual place behind the text
};
const pause_entry& pause_menu_map(const std::string& name);  // the entry of this name
int pause_icon_of(const std::string& name);                  // its place among the PauseIcons

const char* pause_tip_key();  // the text that explains the player's form or weapon; nullptr if there is none
