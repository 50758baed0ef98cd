/*
 * Sets a player surfing when he touches a grave. The grave opens, throws up debris and fades,
 * while the player leaps off in the `trashroll` state with a corpse as his companion. The corpse
 * has no movement of its own: it copies the surfer until he leaves that state, then breaks up.
 */
#include "transformations/packed/grave.h"

#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_gravesurfing)
DEFINE_KIND(obj_gravecorpse)

bool obj_player::surfs() const { return shows(spr_player_corpsestart, spr_player_corpsesurf); }

obj_gravesurfing::obj_gravesurfing() {
  sprite = spr_gravesurfing;
  depth = -5;
}

void obj_gravesurfing::step() {
  if (buffer > 0) --buffer;
  // The grave stays invisible as long as a corpse exists, then fades in within 13 frames.
  if (!exists<obj_gravecorpse>()) alpha = Approach(alpha, 1, 0.08);
}

void obj_gravesurfing::open() {
  buffer = 50;
  alpha = 0;
  if (global.saveroom.add(id())) notification_push(Notice::grave_surfed);
  sound_event_one_shot_3d("event:/sfx/pep/gravecorpsestart", x, y);
  for (int i = 0; i < 5; ++i) create_debris(x, y, spr_gravesurfing_debris).vsp = chance_of_looks.real(-11, -8);
}

static void leap_onto_corpse(obj_player& player) {
  player.state = states::trashroll;
  player.show(spr_player_corpsestart);
  player.movespeed = 13;
  player.vsp = player.jump_speed;
  player.dir = player.xscale;
  player.gravesurfingjumpbuffer = surf_begins;
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  make_companion<obj_gravecorpse>(player);
}

void obj_gravesurfing::touch(obj_player& player) {
  // Only `buffer` holds the grave back, not its fading: after 50 frames it acts again even if it
  // is still invisible.
  if (buffer > 0 || player.state == states::ghost || player.beyond_reach()) return;
  open();
  create_transformation_tip(lang_get_value("gravesurftip"), "gravesurf");
  leap_onto_corpse(player);
}

obj_gravecorpse::obj_gravecorpse() {
  sprite = spr_corpsestart;
  frame_speed = 0;
  depth = -11;
  persistent = true;
}

// Copies at the end of the step, when the player has moved, so that the corpse does not trail
// behind him.
void obj_gravecorpse::end_step() {
  if (!playerid || !wears(*playerid, states::trashroll)) return destroy(*this);
  const obj_player& surfer = *playerid;
  // If the surfer shows some other picture, the corpse keeps its last one.
  if (surfer.surfs()) sprite = surfer.sprite == spr_player_corpsestart ? spr_corpsestart : spr_corpsesurf;
  frame = surfer.frame;
  scale_x = surfer.xscale;
  x = surfer.x;
  y = surfer.y;
  visible = surfer.visible;
}

void obj_gravecorpse::destroyed() { create_debris(x, y, spr_gravecorpse_debris).vsp = chance_of_looks.whole(-14, -10); }
