#pragma once
// The gates into levels and fights, and the gate out of a level.

#include <string>
#include <vector>

#include "frame/marks.h"
#include "level/cycle/run/record.h"
#include "level/objects/passages/doors.h"
#include "presentation/scenery/gate_window.h"

// What the gates into levels and fights have in common, as a second base: the player goes in, and is gone.
struct WayIn {
 protected:
  void begin_entry(const Passage& gate, const std::string& level);  // begins the run, and sends the players in
  void watch_player();                                              // called in every frame after that
  virtual void lead_on() = 0;                                       // called once the player is gone

 private:
  bool entered = false;  // the player goes in here
};

// The gate of a level, in the tower. Its origin is the middle of its top; the floor lies 144 below. The level's record
// hangs above it.
struct obj_startgate : Passage, WayIn, GateWindow, BarsPause {
  KIND(obj_startgate, Passage)
  FIELDS(level, bgsprite, titlecard_sprite, titlecard_index, title_sprite, title_index, title_music, record_up)
  std::string level = "none";  // its key in the save
  Sprite titlecard_sprite, title_sprite;
  int titlecard_index = 0, title_index = 0;
  std::string title_music = "event:/music/w1/entrancetitle";  // empty: none
  double record_up = 0;  // pixels by which its record hangs higher, to clear a ceiling
  LevelRecord record;

  obj_startgate();
  void room_start() override;
  void step() override;
  void draw() override;
  bool bars_pause() const override;  // while a player goes in
  std::string letter() const override { return targetDoor; }  // markers do not count

 private:
  std::string score_text;  // of the record, as it is drawn

  bool leads_to_tutorial() const { return level == "tutorial"; }  // which has no title card, and shows no record
  void lead_on() override;
  void show_card();
  void draw_record(double alpha) const;  // record_panel.cpp
};

// The texture groups that a level's gate loads, for other ways into that level
std::vector<std::string> groups_of_level(const struct Level& level);

// The gate of a fight. It is placed like a door: the floor lies 96 below its upper left corner.
struct obj_bossdoor : obj_door, WayIn, GateWindow {
  KIND(obj_bossdoor, obj_door)
  FIELDS(save, bgsprite)
  TOUCHES(obj_player)
  std::string save = "w1radav";  // its floor's section in the save

  obj_bossdoor();
  void room_start() override;
  void step() override;
  void touch(obj_player&) {}  // this door lets the player in from `step`
  void draw() override;
  // Lets the door fall onto its place. A speed below 0 throws it up first.
  void drop(double speed = 0) { state = falls; vsp = speed; }
  void drop_from_above() { y -= 300; drop(); }

 private:
  enum { stands_open, falls } state = stands_open;
  double vsp = 0;

  void fall();
  void enter();
  void lead_on() override;
};

// The way out of a level, open in the escape (exit_gate.cpp). Players also arrive in front of it. The floor lies 96
// below its origin.
struct obj_exitgate : Instance, BarsPause {
  KIND(obj_exitgate, Instance)
  FIELDS(drop, drop_y)
  bool drop = false;  // in pizza time a hand holds it above `drop_y` until the player comes
  double drop_y = 0;  // 0: where it was placed

  obj_exitgate();
  void room_start() override;
  void step() override;
  void draw() override;
  bool bars_pause() const override;  // while a player goes out

 private:
  enum { standing, held, falling } state = standing;
  double vsp = 0, hand_y = 0;

  void come_down(const obj_player& player);
  bool lets_out() const;
};

// Whether player 1 stands in front of the gate and asks to be let in, and nothing else is under way.
bool asked_to_enter(const Instance& gate);
bool has_player_in(const Instance& gate, int state);  // whether a player in that state stands in the gate
