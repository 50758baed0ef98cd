/*
 * Draws the castle, and flies knights up from below the room. A knight passes through solids while
 * he rises, dies on the first one he falls onto, and leaves a lance there that rises and then
 * drops out of the room. The spawner repeats this near the player until its second alarm removes
 * it.
 */
#include "bosses/final/castle.h"

#include "enemies/framework/remains.h"
#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadazswordstone)
DEFINE_KIND(obj_forknight_zadivadaz)
DEFINE_KIND(obj_medievalprojectile)
DEFINE_KIND(obj_forknightspawner)

obj_zadivadazswordstone::obj_zadivadazswordstone() { sprite = spr_swordstone; }

void obj_zadivadazswordstone::draw() {
  draw::sprite(spr_zadivadaz_pullupgraphic, 0, x, y + floor_below);
  draw_self();
}

// ---- A knight, and his lance -------------------------------------------------------------------

void send_knight(double x) {
  make<obj_forknight_zadivadaz>(x, room_height() + 100).vsp = -chance.whole(18, 26);
}

obj_forknight_zadivadaz::obj_forknight_zadivadaz() {
  sprite = spr_forknight_idle;
  frame_speed = 0.35;
}

void obj_forknight_zadivadaz::step() {
  gain_fall_speed();
  // Tested only in a fall, or the roof would stop him on his way up.
  const bool lands = vsp > 0 && touching<obj_solid>(x, y + vsp);
  if (lands) land();
  else y += vsp;
}

void obj_forknight_zadivadaz::land() {
  // Goes down pixel by pixel, because the whole step would end inside the floor.
  const double lowest = y + vsp;  // where this frame's fall would end
  while (y < lowest && !touching<obj_solid>(x, y + 1)) ++y;
  make<obj_medievalprojectile>(x, y).vsp = -18;
  make<obj_bangeffect>(x, y + feet_below);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_sausageman_dead>(x, y).sprite = spr_forknight_dead;
  remove(*this);
}

obj_medievalprojectile::obj_medievalprojectile() {
  sprite = spr_medieval_missile;
  frame_speed = 0.35;
}

void obj_medievalprojectile::step() {
  fall_through_floor();
  snd.sound_while(true, x, y);
  if (y > room_height() + 200) remove(*this);
}

void obj_medievalprojectile::touch(obj_player& player) {
  // Harmless while it rises, as it starts right where the knight landed.
  if (vsp > 0) player.scr_hurtplayer(*this);
}

// ---- Knights without a castle ------------------------------------------------------------------

void obj_forknightspawner::create() {
  alarms[next_knight] = 10;  // frames
  // Knights come at frames 10, 50, 90, 130, 170 and 210; a seventh would be due at 250.
  alarms[ends] = 220;        // after six knights
}

void obj_forknightspawner::alarm(int which) {
  if (which == ends) return remove(*this);
  const auto* player = first<obj_player1>();
  const double near_player = (player ? player->x : room_width() / 2) + chance.whole(-200, 200);
  send_knight(std::clamp(near_player, 100.0, room_width() - 100.0));
  constexpr int between_knights = 40;  // frames
  alarms[next_knight] = between_knights;
}
