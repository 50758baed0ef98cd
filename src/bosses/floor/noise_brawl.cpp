// The brawls in which the prankster and the chef roll through the ring. One ends each phase of the fight.

#include "bosses/floor/noise.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "story/films/introprop.h"

// ---- How a brawl begins ------------------------------------------------------------------------

void obj_noiseboss::begin_brawl(obj_player& player, int next_state) {
  state = next_state;
  substate = tumbles;
  fightballcount = 0;
  show(spr_playerN_fightball);
  player.state = states::actor;
  player.show(spr_player_fightball);
  player.frame_speed = 0.35;
}

// The last hit of the first phase ends in the close-up that all bosses have, that of the second in a brawl.
void obj_noiseboss::last_touch(obj_player& player) {
  if (phase == 1) return scr_boss_do_hurt_phase2(player);
  for (auto& minion : all<obj_noisey>()) remove(minion);
  destroy_all<obj_noiseyspawner2>();
  destroy_all<obj_noiseyspawner>();
  end_wound(player);
  begin_brawl(player, states::finale);
}

// The blow that ends the first phase also begins the first brawl. Another picture of the tent comes up.
void obj_noiseboss::struck_down() {
  Layer& tent = layer(tent_layer);
  tent.visible = false;
  make_introprop(bg_noisebossBG3, {}, tent.depth).frame_speed = 1;
  obj_player& player = target();
  player.hsp = player.vsp = 0;
  x = player.x;
  y = player.y;
  hsp = vsp = hitLag = 0;
  scale_x = player.xscale;
  begin_brawl(player, states::fightball);
}

// ---- The brawl ---------------------------------------------------------------------------------

// Both tumble through the ring until they have bumped into `walls` walls. Then they are thrown apart, `bump` pixels a
// frame, and slide to a halt.
void obj_noiseboss::brawl(int walls, double bump) {
  if (substate == tumbles) return tumble(walls);
  if (substate == parts) return part_fighters(bump);
  hsp = Approach(hsp, 0, 0.2);
  target().hsp = Approach(target().hsp, 0, 0.2);
}

void obj_noiseboss::tumble(int walls) {
  obj_player& player = target();
  hsp = 10 * facing();
  if (grounded && !exists<obj_jumpdust>()) make<obj_jumpdust>(x, y).scale_x = facing();
  const bool has_met_wall = turn_at_wall();
  if (has_met_wall) ++fightballcount;
  if (fightballcount >= walls) substate = parts;
  player.hsp = hsp;
  player.xscale = facing();
}

// Brings both to the middle of the ring, where they are thrown apart.
void obj_noiseboss::part_fighters(double bump) {
  obj_player& player = target();
  hsp = player.hsp = 0;
  x = player.x = Approach(x, room_width() / 2, 10);
  if (x != room_width() / 2) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  player.show(player.spr_bump);
  player.xscale = 1;
  player.hsp = -bump;
  show(spr_playerN_bump);
  scale_x = -1;
  hsp = bump;
  introbuffer = 50;  // frames until the first brawl is over
  substate = reels;
}

// The first brawl costs the prankster the last hit of the phase.
void obj_noiseboss::scr_noise_fightball() {
  constexpr int walls = 2, bump = 5;
  brawl(walls, bump);
  if (substate != reels) return;
  --introbuffer;
  if (introbuffer > 0) return;
  --elitehit;
  state = states::walk;
}

void obj_noiseboss::make_brawl_effects() {
  if (wait_out(noisebuffer, 15)) sound_event_one_shot_3d("event:/sfx/noise/fightball", x, y);
  if (wait_out(cloudbuffer, 20)) {
    cloudbuffer += chance_of_looks.whole(0, 8);
    for (int clouds = chance_of_looks.whole(1, 5); clouds > 0; --clouds) {
      const double dx = chance_of_looks.whole(-60, 60), dy = chance_of_looks.whole(-20, 60);
      make<obj_gusbrickcloud>(x + dx, y + dy);
    }
  }
  if (wait_out(piecebuffer, 8)) {
    piecebuffer += chance_of_looks.whole(0, 5);
    for (int i = 0; i < 2; ++i) create_debris(x, y, spr_boss_hit_debris).vsp = -chance_of_looks.whole(5, 10);
  }
}
