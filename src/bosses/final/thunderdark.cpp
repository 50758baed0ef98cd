/*
 * Lays two black covers over the view, one for a storm and one for blows, and lets lightning
 * strike during the first. In each frame the storm looks for a bolt and for the other cover's
 * `fade`, and gives way to both. A bolt lives until its own alarm removes it, so its lifetime also
 * decides how long the storm stays light.
 */
#include "bosses/final/thunderdark.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizaz_thunderdark)
DEFINE_KIND(obj_zerodizaz_thunder)
DEFINE_KIND(obj_zadivadaz_blackfade)

// ---- The storm ---------------------------------------------------------------------------------

void obj_zerodizaz_thunderdark::alarm(int) {
  make<obj_zerodizaz_thunder>(chance_of_looks.whole(100, room_width() - 100), 0);
  // 500 frames at least, and up to about 700.
  alarms[next_bolt] = shortest_wait + chance_of_looks.whole(0, 200);
}

void obj_zerodizaz_thunderdark::step() {
  const auto* dark_behind_blows = first<obj_zadivadaz_blackfade>();
  // Two covers at once would make the view darker than either is meant to.
  const bool is_dark_already = dark_behind_blows && dark_behind_blows->fade > 0;
  // Three frames take the dark from 0.6 to 0. Its return takes twelve, at 0.05 each.
  if (exists<obj_zerodizaz_thunder>()) dark = Approach(dark, 0, 0.2);
  else if (is_dark_already) dark = 0;
  else dark = Approach(dark, darkstart, 0.05);
}

void obj_zerodizaz_thunderdark::draw() { draw::cover_view(black, dark); }

obj_zerodizaz_thunder::obj_zerodizaz_thunder() {
  sprite = spr_thunder_strike;
  frame_speed = 0.35;
  depth = 280;
}

void obj_zerodizaz_thunder::create() {
  shake(8, 5);
  sound_event_one_shot_3d("event:/sfx/zadivadaz/thunder", x, y);
}

// The last drawing stays for a while.
void obj_zerodizaz_thunder::animation_end() {
  frame = frames() - 1;
  frame_speed = 0;
  alarms[vanishes] = 40;
}

void obj_zerodizaz_thunder::alarm(int) { remove(*this); }

// ---- The dark behind the blows -----------------------------------------------------------------

// Whether the player pummels a boss, or acts in the scene that leads to this.
static bool is_at_blows(const obj_player& player) {
  // The finishing blow is left out, so the dark starts to fade as soon as it begins.
  const bool pummels = player.state == states::supergrab && player.supergrabstate != states::finishingblow;
  return pummels || player.state == states::actor;
}

void obj_zadivadaz_blackfade::step() {
  const auto* player = first<obj_player1>();
  fade = player && is_at_blows(*player) ? Approach(fade, 0.6, 0.1) : Approach(fade, 0, 0.05);
}

void obj_zadivadaz_blackfade::draw() { draw::cover_view(black, fade); }
