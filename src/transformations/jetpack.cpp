// The flight with the jetpack. jetpack_ceremony.cpp has how the player gets it.

#include "transformations/jetpack.h"

#include "frame/utilities.h"
#include "global.h"
#include "player/core/frame.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void spit_flames(const obj_player& player) {
  for (int i = 0; i < 10; ++i) make<obj_firemouthflame>(player.x, player.y);
}

// Called in every frame. With the jetpack, the player can jump once more in the air, and flies on as with a pepper.
void jump_by_jetpack(obj_player& player) {
  if (!global.noisejetpack) return;
  if (wait_out(player.jetpackeffect, 100)) spit_flames(player);  // now and then, whatever the player does
  const bool is_free = player.is(traits::plain) || player.state == states::trickjump;  // also off a ramp
  const bool may_take_off = !player.can_jump || (player.grounded && player.key_up);  // in the air, or with up held
  if (!player.key_jump || !is_free || !may_take_off) return;
  sound_event_instance_play(player.pizzapeppersnd);
  scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  sound_event_instance_set_parameter(player.pizzapeppersnd, "state", 0);
  player.vsp = player.key_down ? 0 : player.jump_speed;
  if (player.move != 0) player.movespeed = std::max(player.movespeed, 10.0);
  make<obj_highjumpcloud2>(player.x, player.y).sprite = spr_player_firemouthjumpdust;
  player.state = states::jetpackjump;
  player.jumpstop = false;
  player.sprite = spr_player_jetpackstart2;
}
