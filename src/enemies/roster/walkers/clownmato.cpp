#include "enemies/roster/walkers/clownmato.h"

#include "enemies/framework/grip.h"
#include "sprites.h"

DEFINE_KIND(obj_clownmato)

void obj_clownmato::run_state() {
  if (state != states::bump) return obj_baddie::run_state();
  hsp = vsp = 0;
  if (at_last_frame()) walk_on();
}

void obj_clownmato::decide() {
  if (grounded && state != states::stun) vsp = -11;  // it never walks, it hops
  // A runner is bumped here already, before the contact box would let him knock the clown away.
  for (auto& player : all_touching<obj_player>())
    if (player.state == states::mach2) touch(player);
}

void obj_clownmato::touch(obj_player& player) {
  const bool is_safe = player.instakillmove || player.beyond_reach() || player.in(states::animatronic, states::bump);
  if (state != states::walk || is_safe) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  knock_back(player, -3 * player.xscale, -4);
  state = states::bump;
  show(spr_clownmato_bounce);
}
