#include "bosses/final/castle.h"

#include "enemies/framework/remains.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadazswordstone)
DEFINE_KIND(obj_forknight_zadivadaz)
DEFINE_KIND(obj_medievalprojectile)
DEFINE_KIND(obj_forknightspawner)

static constexpr double fastest_fall = 20;  // pixels a frame

obj_zadivadazswordstone::obj_zadivadazswordstone() { sprite = spr_swordstone; }
void obj_zadivadazswordstone::draw() {
  draw::sprite(spr_zadivadaz_pullupgraphic, 0, x, y + floor_below);
  draw_self();
}

obj_forknight_zadivadaz::obj_forknight_zadivadaz() {
  sprite = spr_forknight_idle;
  frame_speed = 0.35;
}

// The knight flies up from below the room, falls, and dies where he lands.
void obj_forknight_zadivadaz::step() {
  vsp = std::min(vsp + grav, fastest_fall);
  const bool lands = vsp > 0 && touching<obj_solid>(x, y + vsp);
  if (lands) land();
  else y += vsp;
}

static void set_down(Instance& thing) {
  for (int left = fastest_fall; left > 0 && !thing.touching<obj_solid>(thing.x, thing.y + 1); --left) ++thing.y;
}

void obj_forknight_zadivadaz::land() {
  set_down(*this);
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
  vsp = std::min(vsp + grav, fastest_fall);
  y += vsp;
  snd_.sound_while(true, x, y);
  if (y > room_height() + 200) remove(*this);
}

void obj_medievalprojectile::touch(obj_player& player) {
  if (vsp > 0) player.scr_hurtplayer(*this);
}

void obj_forknightspawner::create() {
  alarms[launches] = 10;
  alarms[ends] = 220;
}
void obj_forknightspawner::alarm(int which) {
  if (which == ends) return remove(*this);
  const auto* player = first<obj_player1>();
  const double at = (player ? player->x : room_width() / 2) + chance.whole(-200, 200);
  auto& knight = make<obj_forknight_zadivadaz>(std::clamp(at, 100.0, room_width() - 100.0), room_height() + 100);
  knight.vsp = -chance.whole(18, 26);
  alarms[launches] = 40;
}
