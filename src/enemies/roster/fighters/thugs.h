#pragma once
// The prawns. Their states: `walk` on guard, `chase`, `charge` for the wind-up, and then `punch` or `throw_`.

#include "enemies/framework/baddie.h"
#include "enemies/roster/fighters/footwork.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// Guards his spot until somebody comes, and is after him from then on, over walls and gaps. He punches.
struct obj_thug_red : obj_baddie {
  KIND(obj_thug_red, obj_baddie)
  TOUCHED_BY(obj_parryhitbox)
  bool chasing = false;  // for good
  int attack_count = 0;  // frames left of the wind-up
  double attackspeed = 0;

  void run_state() override;
  bool attacks(const obj_player&) const override { return false; }  // he decides himself
  void start_rage(const obj_player& player) override;
  void rage() override;
  void touch(obj_parryhitbox& parry);

 protected:
  Footwork feet{.speed = 4};
  virtual void think(const obj_player& player);
  void follow_state();
  bool on_guard();
  void close_in(const obj_player& player, double until);
  void wind_up();
  void throw_in(Sprite look);
  void throw_at_first_sight(const obj_player& player, Sprite look);
  bool can_throw_at(const obj_player& player) const;
  bool must_jump(const obj_player& player) const;
  void jump_about(const obj_player& player);

 private:
  bool shot_ = false;
  const Instance* wall_ahead() const;
  void dash();
};

// Keeps his distance and throws knives. He runs the red one's step before his own: all is twice as quick with him.
struct obj_thug_blue : obj_thug_red {
  KIND(obj_thug_blue, obj_thug_red)
  obj_thug_blue() { feet.speed = 0; }
  void run_state() override;
};

// Strolls up and tosses junk.
struct obj_thug_green : obj_thug_red {
  KIND(obj_thug_green, obj_thug_red)
  obj_thug_green() { feet.speed = 1; }

 protected:
  void think(const obj_player& player) override;
};

// Breaks where it lands. No parry turns it.
struct obj_junkenemy : Thing {
  KIND(obj_junkenemy, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
