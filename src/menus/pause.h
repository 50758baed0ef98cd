#pragma once
// The pause: the start key freezes the world behind a short menu. pause.cpp has what the menu does, pause_leaving.cpp
// how a level is restarted or left, pause_look.cpp how the menu looks. The other parts have headers of their own.

#include <string>
#include <vector>

#include "frame/freeze.h"
#include "frame/marks.h"
#include "input/keys.h"
#include "menus/pause_cursor.h"
#include "menus/pause_finds.h"
#include "menus/pause_icons.h"
#include "menus/pause_priests.h"
#include "menus/pause_tips.h"
#include "sound/events.h"

struct obj_loadingscreen;

struct obj_pause : Instance, Keys, PauseIcons, PauseCursor, PausePriests, PauseFinds, PauseTip,
                   PlayedInPause {
  KIND(obj_pause, Instance)
  std::vector<std::string> pause_menu{"pause_resume"};  // the entries of this pause: keys of their texts
  int selected = 0;                                     // the chosen one of them
  double fade = 0;                                      // the menu's opacity
  draw::Still still;                                    // the world's last picture, behind the menu
  SoundEvent pausemusicID;                              // the music of this pause

  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw_screen() override;
  void pause_open_menu();  // does not ask whether the game may be paused now

  // What the entries do
  void resume();  // closes the pages over the menu, and ends the pause
  void open_options();
  void open_achievements();
  void restart();
  void exit();

 private:
  enum Alarms { hide_players_alarm, priest_alarm, exit_alarm, restart_alarm };
  int backbuffer = 2;    // frames for which "back" is ignored
  Frozen instance_list;  // all that the pause has frozen

  void list_entries();
  void take_picture();
  void choose();
  void move_selection();
  static void close_pages();          // the options, the keys and the achievements
  void scr_pause_activate_objects();  // ends the pause: the world goes on

  SoundEvent pausemusic_original, pausemusic_halloween;
  std::vector<SoundEvent> silent_tracks;  // music that was paused before, and stays paused afterwards
  void pause_music();
  void pause_unpause_music();  // ends the pause's music, and lets all other sounds go on

  // pause_leaving.cpp
  Room roomtorestart;
  bool hub = true;  // an exit leads to the hub; else to the title
  void restart_level();
  void leave_room();
  void hand_frozen_world_to(obj_loadingscreen& screen);
  void finish_leaving();
  void leave_for_hub();
  void leave_for_title();

  // pause_look.cpp
  double borders_shown = 0;  // how far the borders and the vine have come in, 0 to 1
  void animate_menu();
  void draw_entries();
  void draw_borders() const;
};

int pause_icon_of(const std::string& entry);  // the place of the entry's icon among the PauseIcons
void hide_players();                          // out of the picture, in a state without moves
