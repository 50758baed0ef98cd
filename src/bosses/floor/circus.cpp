#include "bosses/floor/circus.h"

#include "bosses/fight/controller.h"
#include "bosses/fight/defeat.h"
#include "bosses/floor/noise.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "story/films/introprop.h"

DEFINE_KIND(obj_skateboardnoise)
DEFINE_KIND(obj_noisecrushertrail)
DEFINE_KIND(obj_noisehotairempty)
DEFINE_KIND(obj_noiseballooncrash)
DEFINE_KIND(obj_micnoise)
DEFINE_KIND(obj_noiseyspawner2)
DEFINE_KIND(obj_noiseyspawner)

// ---- The trolley -------------------------------------------------------------------------------

obj_skateboardnoise::obj_skateboardnoise() {
  sprite = spr_loose_board;
  frame_speed = 0.35;
}

void obj_skateboardnoise::step() {
  hsp = 18 * facing();
  if (scr_solid(x + hsp, y)) return destroy(*this);
  scr_collide();
  snd.sound_while(true, x, y);
  if (playerid && playerid->state != states::skateboardride) playerid = nullptr;
  if (!playerid) return;
  playerid->x = x;
  playerid->y = y;
  playerid->hsp = playerid->vsp = 0;
}

void obj_skateboardnoise::touch(obj_player& player) {
  if (playerid || player.state == states::actor || exists<obj_bossplayerdeath>()) return;
  playerid = player;
  player.state = states::skateboardride;
  player.sprite = player.spr_bump;
  player.hsp = player.vsp = 0;
}

void obj_skateboardnoise::destroyed() {
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  for (Sprite piece : {spr_skateboarddebris1, spr_skateboarddebris2}) create_debris(x, y + 40, piece);
  if (!playerid || playerid->state != states::skateboardride) return;
  obj_player& player = *playerid;
  player.state = states::bump;
  player.show(player.spr_bump);
  player.xscale = facing();
  player.hsp = -4 * facing();
  player.vsp = -5;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
}

// ---- Balloons ----------------------------------------------------------------------------------

obj_noisehotairempty::obj_noisehotairempty() {
  sprite = spr_empty_balloon;
  frame_speed = 0.35;
}
void obj_noisehotairempty::step() {
  y -= 2;
  if (y < -100) remove(*this);
}

obj_noiseballooncrash::obj_noiseballooncrash() {
  sprite = spr_giant_balloon;
  frame_speed = 0.05;
}

void obj_noiseballooncrash::create() {
  depth = layer(meadow_layer).depth;
  layer(tent_layer).visible = false;
  destroy_all<obj_introprop>();
  sound_event_instance_play(snd.event);
}

void obj_noiseballooncrash::step() {
  x = start_x + chance_of_looks.whole(-4, 4);
  y = start_y + chance_of_looks.whole(-4, 4);
}

void obj_noiseballooncrash::animation_end() {
  sound_event_one_shot("event:/sfx/noise/giantballoon2");
  shake(3, 5);
  layer(meadow_layer).visible = true;
  for (auto& holder : all<obj_micnoise>()) {
    make<obj_sausageman_dead>(holder.x, holder.y).sprite = spr_noisey_dead;
    make<obj_bangeffect>(holder.x, holder.y);
    remove(holder);
  }
  remove(*this);
}

// ---- Minions -----------------------------------------------------------------------------------

obj_micnoise::obj_micnoise() {
  sprite = spr_mic_holder;
  frame_speed = 0.35;
  depth = 150;
}
void obj_micnoise::step() {
  x += hsp;
  const auto* boss = first<obj_noiseboss>();
  if (!boss) return remove(*this);
  constexpr double fastest = 4;  // pixels a frame
  const double place = boss->x + offset;
  hsp = Approach(hsp, fastest * sign(place - x), spd);
}

// Minions come one at a time, in the second phase, and not while the prankster is dazed.
static bool may_send_minion() {
  const auto* fight = first<obj_bosscontroller>();
  const bool cards_show = fight && fight->state == states::arenaintro;
  if (cards_show || exists<obj_noisey>()) return false;
  const auto* boss = first<obj_noiseboss>();
  return !boss || (boss->phase > 1 && !boss->in(states::arenaintro, states::stun));
}

void obj_noiseyspawner2::step() {
  if (!may_send_minion()) return;
  --spawnbuffer;
  if (spawnbuffer > 0) return;
  spawnbuffer = spawnmax;
  make<obj_genericpoofeffect>(x, y);
  auto& minion = make<obj_noisey>(x, y);
  minion.important = minion.bounce = true;
  minion.state = states::stun;
  minion.stunned = 10;
  minion.scale_x = scale_x;
  constexpr double other_side = 832;  // x. The room places the spawner at the left side
  x = x == start_x ? other_side : start_x;
  scale_x = -scale_x;
}
