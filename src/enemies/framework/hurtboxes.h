#pragma once
// Enemies do not hurt players by their touch, but by blows, whose hitbox moves along with the enemy, and by shots,
// which fly on their own. A player can parry both. A kind derives from one of the two only: otherwise a single parry
// would answer it twice.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// ---- Blows -------------------------------------------------------------------------------------

// The hitbox of an enemy's attack. It moves along with the enemy, and is harmless in its first two frames.
struct obj_hurtbox : Instance {
  KIND(obj_hurtbox, Instance)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  Ref<obj_baddie> ID;  // the enemy that strikes
  bool hit = false;    // despite the name: it has become harmful, and hurts players whom it touches
  double ahead = 0;    // pixels in front of the enemy

  void create() override;
  void begin_step() override;
  enum Alarms { turns_harmful };
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this, obj_parryhitbox::faces_it); }
  void draw() override {}
};
// The blow of a fork or a fist. A parry marks the enemy that strikes, so that the player's answer reaches it from any
// distance.
struct obj_forkhitbox : obj_hurtbox {
  KIND(obj_forkhitbox, obj_hurtbox)
  TOUCHED_BY(obj_parryhitbox)
  using obj_hurtbox::touch;
  void touch(obj_parryhitbox&);  // runs besides the `touch` of every blow, which does the parry
};
// The blow of a rage, with a box of its own
struct obj_baddieragehitbox : obj_hurtbox {
  KIND(obj_baddieragehitbox, obj_hurtbox)
  void create() override;
};

// Hurts the player. If that changes his state, a flash shows half way between him and the striker.
void hurt_with_flash(Instance& striker, obj_player& player);

// ---- Shots -------------------------------------------------------------------------------------

// The parent of everything that enemies throw and shoot.
struct obj_baddiehurtbox : Thing {
  KIND(obj_baddiehurtbox, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_baddiecollisionbox, obj_parryhitbox)
  enum Team { against_players, against_enemies } team = against_players;  // a player's parry turns it against enemies
  void alarm(int which) override;
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_parryhitbox& parry);
  // Called at its first parry, to turn its flight. Returns false if it flies on: then the player does not turn either.
  virtual bool turn_back(const Instance& /*parry*/) { return false; }

 protected:
  enum Alarms { next_copy };   // set at first by a kind that leaves red copies of itself behind
  int from_copy_to_copy = 10;  // frames between two of these copies
};

// Reverses a shot that flies the way it faces.
void turn_round(Thing& flying);
// Sends a shot off in this direction, in radians, and turns its picture that way.
void send_off(Thing& flying, double heading);
// One frame of a shot that flies through everything. It ends outside the room.
void fly_through_walls(Thing& flying);
