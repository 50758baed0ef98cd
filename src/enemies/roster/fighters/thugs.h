#pragma once
// Three thugs, who are prawns. They stand on guard in state `walk`, then `chase` the player, wind up in `charge`, and
// strike in `punch` or `throw_`.

#include "enemies/framework/baddie.h"
#include "enemies/roster/fighters/footwork.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// Guards its place until a player comes near. From then on it chases him, over walls and gaps.
struct Thug : obj_baddie {
  KIND(Thug, obj_baddie)
  bool chasing = false;  // has left its place, for good

  void run_state() override;  // lets the thug `think`, and then `follow_state`
  bool attacks(const obj_player&) const override { return false; }  // `think` starts its attacks

 protected:
  int attack_count = 0;  // frames that are left of the wind-up
  // All thugs chase the player at its `speed`. Only the blue one also keeps its distance.
  Footwork feet{.speed = Footwork::top_speed};
  virtual void think(const obj_player& /*player*/) {}  // guards, chases and attacks, each thug in its own way
  void follow_state();                                 // shows its picture, or runs a state that all enemies have

  // On guard, and on the way to the player
  bool on_guard() const { return state == states::walk && !chasing; }
  void stand_or_chase();  // in `walk`: stands on guard, or goes on to `chase`
  void close_in(const obj_player& player, double stops_within);  // pixels from the player
  static constexpr double jump_speed = 11;  // pixels a frame
  bool must_jump(const obj_player& player) const;
  void jump_obstacles(const obj_player& player);

  // Attacks
  void wind_up();
  bool can_throw_at(const obj_player& player) const;
  void throw_at_first_sight(const obj_player& player, Sprite look);  // on guard: at once, even from afar
  void throw_after_wind_up(Sprite look);                             // in `charge`: when the wind-up has ended

 private:
  void start_throw(Sprite look);
  void show_steps();
};

// Dashes at the player with its fist. An elite also throws a knife.
struct obj_thug_red : Thug {
  KIND(obj_thug_red, Thug)
  TOUCHED_BY(obj_parryhitbox)
  void start_rage(const obj_player& player) override;
  void rage() override;
  void touch(obj_parryhitbox& parry);

 protected:
  void think(const obj_player& player) override;

 private:
  double attackspeed = 0;  // pixels a frame that its punch carries it ahead
  bool shot = false;       // has thrown its knife in this rage
  void punch_after_wind_up();
  void dash();
};

// Keeps its distance and throws knives. In each frame it does all that a red thug does, and then has a second turn for
// itself. What the player sees is that everything goes twice as fast with it: it throws twice as often as other thugs,
// and lies stunned for half as long.
struct obj_thug_blue : obj_thug_red {
  KIND(obj_thug_blue, obj_thug_red)
  obj_thug_blue() { feet.speed = 0; }
  void run_state() override;

 private:
  void throw_from_afar(const obj_player& player);
};

// Walks up slowly and throws junk.
struct obj_thug_green : Thug {
  KIND(obj_thug_green, Thug)
  obj_thug_green() { feet.speed = 1; }

 protected:
  void think(const obj_player& player) override;
};

// A piece of junk that breaks where it lands. It cannot be parried.
struct obj_junkenemy : Thing {
  KIND(obj_junkenemy, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
