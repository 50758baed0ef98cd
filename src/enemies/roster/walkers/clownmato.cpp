#include "enemies/roster/walkers/clownmato.h"

#include "enemies/framework/grip.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_clownmato)

void obj_clownmato::run_state() {
  if (state != states::bump) return obj_baddie::run_state();
  hsp = vsp = 0;
  if (at_last_frame()) walk_on();
}

void obj_clownmato::decide() {
  if (grounded && state != states::stun) vsp = -11;  // it never walks, it hops
  for (auto& player : all_touching<obj_player>())
    if (player.state == states::mach2) touch(player);  // before the contact box lets the player knock it away
}

void obj_clownmato::touch(obj_player& player) {
  if (state != states::walk || player.instakillmove || player.beyond_reach()) return;
  if (player.in(states::animatronic, states::bump)) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  knock_back(player, -3 * player.xscale, -4);
  state = states::bump;
  show(spr_clownmato_bounce);
}
