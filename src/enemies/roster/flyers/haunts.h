#pragma once
// Two ghosts of the haunted levels: the ghoul, which swoops, and the ghost knight, which walks.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// Hangs at its post until it sees a player ahead and below. Then it swoops down and up again, and waits at the other
// end. After a stun it floats home through the walls.
struct obj_ghoul : obj_baddie {
  KIND(obj_ghoul, obj_baddie)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  static constexpr int watches = states::idle, winds_up = states::transitioncutscene, swoops = states::punch,
                       floats_home = states::walk;

  void run_state() override;
  void touch(obj_player& player) { if (state == swoops) player.scr_hurtplayer(*this); }
  void touch(obj_parryhitbox& parry) { if (state == swoops) parry.parry(*this, obj_parryhitbox::faces_it); }
  void leave_remains() override;

 private:
  int start_xscale = 0;  // the side to which it faces at its post; 0 in its first frame
  int cooldown = 0;      // frames until it swoops again, counted only in view
  double attack_y = 0;   // the height at which its swoop began
  double attackvsp = 0;  // pixels a frame that its swoop takes it down; the ground clears `vsp`, but not this
  void watch();
  void wind_up();
  void swoop();
  void float_home();
  void rest(int direction);
};

// A knight's ghost, which walks about like a living one. Only bullets and players who carry the cross can kill it.
struct obj_ghostknight : obj_baddie {
  KIND(obj_ghostknight, obj_baddie)
  TOUCHES(obj_player, obj_shotgunbullet)
  void create() override;
  void decide() override;
  void alarm(int which) override;
  void touch(obj_player& player) { if (player.holycross > 0) destroy(*this); }
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void leave_remains() override;

 private:
  enum Alarms { trail_alarm = own_alarm };
};
