#include "level/objects/movers/rails.h"

#include "level/objects/strip.h"
#include "player/core/riders_rat.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_grindrail)
DEFINE_KIND(obj_grindrailslope)

static bool falls(const obj_player& player) { return player.vsp > 0 && !player.grounded; }

// Whether the player is at something that carries him past a rail: a kicked tumble, a taunt, a hit-stop or a recoil.
static bool passes_rails(const obj_player& player) {
  const bool tumbles = player.state == states::tumble &&
                       player.shows(player.spr_tumblestart, player.spr_tumble, player.spr_tumbleend);
  return tumbles || player.in(states::backbreaker, states::chainsaw, states::bump);
}

// Lets the rider hang from the rail by his hands, without his rat. The view glides after him.
static void hang(obj_player& player, double rail_y) {
  if (player.state == states::ratmountgrind) return;
  leave_rat_behind(player);
  make<obj_parryeffect>(player.x, player.y - 5).sprite = spr_grabhangeffect;
  sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
  if (auto* camera = first<obj_camera>()) {
    camera->state = camera->glides;
    camera->followtarget = player;
  }
  constexpr int hangs_below = 8;  // pixels
  player.y = rail_y + hangs_below;
  hand_over(player, states::ratmountgrind);  // he keeps his speed
}

obj_grindrail::obj_grindrail() { sprite = spr_grindrail; }

void obj_grindrail::touch(obj_player& player) {
  if (!falls(player) || passes_rails(player)) return;
  if (player.isvavevar) {
    if (player.y < y) hang(player, y);
    return;
  }
  constexpr int too_low = 10;       // pixels below the rail, from which he cannot get onto it
  constexpr int stands_above = 49;  // pixels from the rail up to his middle
  if (player.y > y + too_low) return;
  if (player.state == states::punch) player.movespeed = std::abs(player.hsp);
  player.y = y - stands_above;
  player.state = states::grind;
}

void obj_grindrail::draw() { draw_repeated(*this, x, y); }

obj_grindrailslope::obj_grindrailslope() { sprite = spr_grindrailslope; }

void obj_grindrailslope::touch(obj_player& player) {
  if (player.is_transformed() || player.in(states::backbreaker, states::bump, states::ratmountgrind)) return;
  const bool runs_up = player.facing() == sign(scale_x) && player.y < box().bottom;
  if (!falls(player) && !runs_up) return;
  while (player.touching<obj_grindrailslope>()) --player.y;
  if (player.isvavevar) return hang(player, y);
  player.movespeed = std::max(player.movespeed, 10.0);
  player.state = states::grind;
}
