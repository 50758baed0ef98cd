#pragma once
// Bombs and missiles of enemies. Players can throw them back, or parry them.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// The goblins' bomb. `destroy` makes it explode, `remove` does not.
struct obj_pizzagoblinbomb : Thing {
  KIND(obj_pizzagoblinbomb, Thing)
  TOUCHES(obj_bombexplosion)
  TOUCHED_BY(obj_parryhitbox)
  FIELDS(countdown, defused)
  int state = states::normal;  // or `grabbed`, by `playerid`
  Ref<obj_player> playerid;
  double movespeed = 0;    // pixels a frame, the way it faces
  bool grabbable = true;   // false: shows no hand, and its blast spares rat blocks
  bool defused = false;    // despite the name, which maps use: the fuse burns
  double countdown = 125;  // until it explodes, in steps of two frames; runs while the fuse burns
  bool baddie = false;     // an enemy has thrown it
  int kickbuffer = 0;      // above 0 after a kick, until no player touches the bomb

  void create() override;
  void light() { defused = true; }
  void room_start() override { remove(*this); }  // no room begins with a bomb
  void end_step() override;
  void touch(obj_bombexplosion&) { destroy(*this); }
  void touch(obj_parryhitbox& parry);
  void let_go(double ahead, double down);  // leaves the hands that carry it, at these speeds
  void destroyed() override;
  void clean_up() override;
  void draw() override {}  // obj_drawcontroller draws it, with the hand that says "grab me"

 private:
  SoundEvent fuse_;
  bool is_lit() const { return defused; }
  void burn();
  void sound_fuse();
  void sound_bounce() const;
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

// ---- Missiles (missiles.cpp) -------------------------------------------------------------------

// A missile that turns towards the player by 2 degrees a frame. Its touch hurts him, and its explosion harms nobody.
struct obj_bazooka : Thing {
  KIND(obj_bazooka, Thing)
  TOUCHES(obj_player, obj_shotgunbullet)
  TOUCHED_BY(obj_parryhitbox)
  Ref<obj_baddie> baddieID;  // the enemy that has fired it
  double direction = 0;      // degrees, counter-clockwise
  double speed = 1;          // pixels a frame
  enum Alarms { next_trace };

  void create() override;
  void alarm(int which) override;
  void step() override;
  virtual void touch(obj_player& player);
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void touch(obj_parryhitbox& parry);
  void destroyed() override;
  void clean_up() override;

 protected:
  void fly_at_player(double acceleration);
  virtual void be_parried_by(const obj_player& player);

 private:
  SoundEvent sound_;
};

// A piranha that flies like a missile. It flies on after a bite, and dies like an enemy.
struct FlyingPiranha : obj_bazooka {
  KIND(FlyingPiranha, obj_bazooka)
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) override;
  void destroyed() override;

 protected:
  void be_parried_by(const obj_player& player) override;
};
