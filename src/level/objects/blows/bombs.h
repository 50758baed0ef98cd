#pragma once
// Bombs of enemies. Players can throw them back, or parry them.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"

// The goblins' bomb. `destroy` makes it explode, `remove` does not.
struct obj_pizzagoblinbomb : Thing {
  KIND(obj_pizzagoblinbomb, Thing)
  TOUCHES(obj_bombexplosion)
  TOUCHED_BY(obj_parryhitbox)
  double movespeed = 0;    // pixels a frame, the way it faces
  double countdown = 125;  // until it explodes, in steps of two frames; runs while the fuse burns
  bool grabbable = true;   // false: shows no hand, and its blast spares rat blocks
  bool baddie = false;     // an enemy has thrown it
  int state = states::normal;  // or `grabbed`, by `playerid`
  Ref<obj_player> playerid;

  void create() override;
  void light() { defused = true; }
  bool is_lit() const { return defused; }
  void be_kicked(double way);  // lights it, and lets it hop off to the right (1) or to the left (-1)
  void let_go(double ahead, double down);  // leaves the hands that carry it, at these speeds
  void room_start() override { remove(*this); }  // no room begins with a bomb
  void end_step() override;
  void touch(obj_bombexplosion&) { destroy(*this); }
  void touch(obj_parryhitbox& parry);
  void destroyed() override;
  void draw() override {}  // obj_drawcontroller draws it, with the hand that says "grab me"

 private:
  bool defused = false;     // despite the name: the fuse burns
  bool kickbuffer = false;  // has been kicked, and still touches a player: further kicks do not count
  HeldSound fuse{"event:/sfx/pep/bombfuse"};
  void burn();
  bool lands() const;  // in this frame, while it bounces
  void roll();
  void be_carried();
};

// The bomb of the cannons. It flies level, and explodes at a wall.
struct obj_canongoblinbomb : Thing {
  KIND(obj_canongoblinbomb, Thing)
  TOUCHED_BY(obj_baddiecollisionbox, obj_parryhitbox)
  enum Team { against_player, against_enemies };
  Team team = against_player;  // a parry turns it against enemies

  enum Alarms { next_copy };
  void create() override;
  void alarm(int which) override;
  void room_start() override { remove(*this); }  // no room begins with a bomb
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_parryhitbox& parry);
  void draw() override;
};
