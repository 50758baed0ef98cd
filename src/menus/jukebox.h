#pragma once
// The jukebox: a room in which all music can be heard. It opens once the player has found everything.

#include <string>
#include <vector>

#include "level/cycle/finds/secrets.h"
#include "player/core/player.h"
#include "sound/events.h"

struct obj_soundtest : Instance {
  KIND(obj_soundtest, Instance)
  std::vector<std::string> music_arr;  // the tracks: paths of their sound events
  SoundEvent music_event;              // the chosen track

  void create() override;
  void step() override;
  void room_end() override;
  void draw() override {}
  void draw_screen() override;
  void play_or_pause();
  void change_track(int by);

 private:
  int music_pos = 0;  // the place of the chosen track
};

// A button on the floor. The player uses it by pressing up on it.
struct obj_soundtest_button : Instance {
  KIND(obj_soundtest_button, Instance)
  TOUCHES(obj_player)
  bool active = true;  // it is raised, not pressed down
  enum Alarms { rises };
  void create() override;
  void step() override { frame = active ? 0 : 1; }
  void alarm(int) override { active = true; }
  void touch(obj_player& player);
  virtual void func(obj_soundtest&) {}  // what the button does when it is pressed
};
struct obj_soundtest_pause : obj_soundtest_button {
  KIND(obj_soundtest_pause, obj_soundtest_button)
  obj_soundtest_pause();
  void func(obj_soundtest& jukebox) override;
};
struct obj_soundtest_next : obj_soundtest_button {
  KIND(obj_soundtest_next, obj_soundtest_button)
  obj_soundtest_next();
  void func(obj_soundtest& jukebox) override;
};
struct obj_soundtest_prev : obj_soundtest_button {
  KIND(obj_soundtest_prev, obj_soundtest_button)
  obj_soundtest_prev();
  void func(obj_soundtest& jukebox) override;
};

// The king and the rider, who dance while the jukebox plays
struct obj_king : Instance {
  KIND(obj_king, Instance)
  obj_king();
  void step() override;

 private:
  double timer = 0;  // ms since the dance began
};
struct obj_soundtest_gus : Instance {
  KIND(obj_soundtest_gus, Instance)
  obj_soundtest_gus() { depth = 50; frame_speed = 0.35; }
  void step() override;
  void draw() override;
};

// Makes a portal lead to the jukebox. Removes the portal unless the player has found everything.
void scr_soundtest_secret(obj_secretportal& portal);
