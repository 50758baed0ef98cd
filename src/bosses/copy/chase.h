#pragma once
// The end of the copy's fight: a wall of the arena breaks, and behind it a giant head chases the player.

#include "bosses/copy/heads.h"
#include "frame/solids.h"
#include "player/core/player.h"
#include "sound/held.h"
#include "sprites.h"

// The wall that breaks when the copy is beaten.
struct obj_fakepepsolid : obj_solid {
  KIND(obj_fakepepsolid, obj_solid)
  obj_fakepepsolid();
  void destroyed() override;
};

// Takes a player who walks through the broken wall into the hallway.
struct obj_fakepephallwaystart : Instance {
  KIND(obj_fakepephallwaystart, Instance)
  TOUCHES(obj_player)
  obj_fakepephallwaystart() { sprite = spr_solid; visible = false; }
  void touch(obj_player&);
};

// The giant head. It is faster than a walk. After it has caught the player it falls back, and he gets a new start.
struct obj_fakepepgianthead : Instance {
  KIND(obj_fakepepgianthead, Instance)
  obj_fakepepgianthead();
  void create() override { alarms[next_copy] = frames_to_copy; }
  void alarm(int which) override;
  void step() override;
  void draw() override { draw_in_players_clothes(*this); }

 private:
  enum Alarms { next_copy };
  static constexpr int frames_to_copy = 10;  // between two red copies that the head leaves behind
  enum { chases, falls_back } state = chases;
  double movespeed = 0;  // pixels a frame
  double target_x = 0;   // x to which the head falls back
  HeldSound snd{"event:/sfx/fakepep/chase"};
  void chase();
  void begin_to_fall_back(const obj_player& player);
  void fall_back();
};

// ---- A way back to the copy, which then has one hit left ---------------------------------------

// Takes the player back to the arena. No map places it: the hallway leads on to the key. The capital J in its name is
// no slip: a map would have to write it, too.
struct obJ_fakepephallwayend : Instance {
  KIND(obJ_fakepephallwayend, Instance)
  TOUCHES(obj_player)
  obJ_fakepephallwayend() { sprite = spr_solid; visible = false; }
  void touch(obj_player&);
};

// A white flash over the change of rooms
struct obj_fakepepflash : Instance {
  KIND(obj_fakepepflash, Instance)
  obj_fakepepflash();
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
