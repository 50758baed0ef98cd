#pragma once
// The prankster's satellite: a boss that only lies there. Until it is beaten, all doors of the room are shut.

#include "attic/player/older_slap.h"
#include "enemies/framework/baddie.h"
#include "frame/marks.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "player/moveset/throw.h"

struct obj_noisesatellite : obj_baddie {
  KIND(obj_noisesatellite, obj_baddie)
  TOUCHES(obj_player, obj_bombexplosion, obj_shotgunbullet, obj_swordhitbox, obj_baddie, obj_slaphitbox)
  void create() override;
  void room_start() override;
  void decide() override;
  void touch(obj_player& player);
  void touch(obj_slaphitbox& slap);
  void touch(obj_bombexplosion&) { destroy(*this); }
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void touch(obj_swordhitbox&) { destroy(*this); }
  void touch(obj_baddie& enemy);  // a satellite that is thrown or slammed destroys it
  void destroyed() override;
  void clean_up() override;
  void draw() override;
  double lowered() const override { return 0; }  // other enemies are drawn lower while they are stunned

 private:
  Ref<Lockdown> lockdown;
  bool shot = false;     // a player in mach 3 has beaten it, so its body flies farther
  bool slapped = false;  // the slap that has hit it still lasts

  void fly_off(double speed, double rise, int frames);  // dazed for so many frames
  void be_knocked_down(const obj_player& by, int frames);
  void be_stomped(obj_player& player);
  void be_tackled(obj_player& player);
  void be_run_over(obj_player& player);
  void be_rammed(obj_player& player);
  void bump_apart(obj_player& player);
  void be_grabbed(obj_player& player);
};
