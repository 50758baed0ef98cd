#pragma once

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"

// Sleeps until a player is near, and then chases him for ever. Meanwhile it is `invincible`.
struct obj_golfdemon : obj_baddie {
  KIND(obj_golfdemon, obj_baddie)
  TOUCHES(obj_player, obj_shotgunbullet)
  TOUCHED_BY(obj_parryhitbox)

  void decide() override;
  void alarm(int which) override;
  void get_up() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
  void touch(obj_shotgunbullet&) { destroy(*this); }

 private:
  enum Alarms { trail_alarm = own_alarm };
  bool idle = true;  // until it wakes up. From then on it goes back to the chase after every stun
  HeldSound snd{"event:/sfx/enemies/demoncharge"};
  void doze();
  void wake_up();
  static int count_heard();
};
