#include "bosses/floor/circus.h"

#include "bosses/fight/controller.h"
#include "bosses/floor/noise.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "story/films/introprop.h"

DEFINE_KIND(obj_noiseballooncrash)
DEFINE_KIND(obj_micnoise)
DEFINE_KIND(obj_noiseyspawner2)
DEFINE_KIND(obj_noiseyspawner)

// ---- The tent ----------------------------------------------------------------------------------

obj_noiseballooncrash::obj_noiseballooncrash() {
  sprite = spr_giant_balloon;
  frame_speed = 0.05;
}

void obj_noiseballooncrash::create() {
  depth = layer(meadow_layer).depth;
  layer(tent_layer).visible = false;
  destroy_all<obj_introprop>();  // the picture that has stood in for the tent since the brawl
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
  for (auto& minion : all<obj_micnoise>()) {
    make<obj_sausageman_dead>(minion.x, minion.y).sprite = spr_noisey_dead;
    make<obj_bangeffect>(minion.x, minion.y);
    remove(minion);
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

// Sends a dazed minion, who gets up where he lands. His death pays nothing.
static void send_minion(const Instance& from) {
  make<obj_genericpoofeffect>(from.x, from.y);
  auto& minion = make<obj_noisey>(from.x, from.y);
  minion.important = minion.bounce = true;
  minion.state = states::stun;
  minion.stunned = 10;
  minion.scale_x = from.scale_x;
}

void obj_noiseyspawner2::step() {
  if (!may_send_minion()) return;
  --spawnbuffer;
  if (spawnbuffer > 0) return;
  spawnbuffer = spawnmax;
  send_minion(*this);
  constexpr double other_side = 832;  // x. The room places the spawner at the left side
  x = x == start_x ? other_side : start_x;
  scale_x = -scale_x;
}
