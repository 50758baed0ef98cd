#pragma once
// The captain stands at the front of the screen, and fires his cannon at crosshairs in the room. He comes along from
// room to room until a trigger sends him away.

#include "engine/world.h"
#include "frame/marks.h"
#include "player/core/player.h"
#include "sound/events.h"

struct obj_frontcanoncrosshair;

struct obj_frontcanongoblin : Instance, PartOfLevel {
  KIND(obj_frontcanongoblin, Instance)
  enum { idle, firing, leaving } state = idle;

  static obj_frontcanongoblin* on_duty();  // the captain; null if there is none, or he is leaving
  void fire_at(const obj_frontcanoncrosshair& mark);
  void leave();

  void create() override;
  void room_start() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  double crosshair_x = 0, crosshair_y = 0;  // where the shot lands
  double canon_index = 0;                   // frame of the cannon's animation
  int gone_for = 0;                         // frames since the captain was sent away
  double sunk() const;                      // pixels that he has sunk below the screen's edge; he salutes first
  void drop_bomb();
};

// Calls the captain or sends him away:
//
//   without a captain, the first trigger that a player touches in a room calls him
//   with a captain, every trigger sends him away, but for the one that has called him
//
// Either way no trigger of the room calls him again.
struct obj_frontcanongoblin_trigger : Instance {
  KIND(obj_frontcanongoblin_trigger, Instance)
  FIELDS(active, start)
  TOUCHES(obj_player)
  bool active = false;  // a trigger of the room has done its work: this one no longer calls the captain
  bool start = false;   // has called the captain, and does not send him away
  void create() override;
  void room_start() override;
  void touch(obj_player& player);
  void draw() override {}

 private:
  void call_captain();
};

// ---- His shots: captains_shots.cpp -------------------------------------------------------------

// A target of the captain. It is invisible until a player comes near. Then it shows and sounds until the bomb is there.
struct obj_frontcanoncrosshair : Instance {
  KIND(obj_frontcanoncrosshair, Instance)
  FIELDS(cooldown, threshold_x, threshold_y)
  double threshold_x = 250, threshold_y = 250;  // pixels within which it aims at a player
  int cooldown = 0;                             // frames until it may aim again

  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd}); }

 private:
  bool aiming = false;   // until it has ordered the shot
  int attackbuffer = 0;  // frames until it orders the shot
  SoundEvent snd;
  void aim(obj_frontcanongoblin& captain);
  void go_out();
};

// The captain's bomb, which falls onto the crosshair.
struct obj_frontcanonbomb : Instance {
  KIND(obj_frontcanonbomb, Instance)
  double y_to = 0;  // the height at which it explodes; until there it falls through everything
  void create() override;
  void step() override;
  void destroyed() override;
};
