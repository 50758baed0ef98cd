/*
 * Protects the player for five seconds after he touches the priest, and lets a cross circle him
 * meanwhile. The player's `holycross` is the clock they share: the priest sets it, and both he and
 * the cross read it to see when the time is over. Neither counts it down.
 */
#include "level/objects/toys/cross.h"

#include <numbers>

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"

DEFINE_KIND(obj_crosspriest)
DEFINE_KIND(obj_crosspriest_cross)

obj_crosspriest::obj_crosspriest() {
  sprite = spr_crosspriest_idle;
  mask = spr_priest_idle;
  frame_speed = 0.35;
  depth = 8;
}

void obj_crosspriest::touch(obj_player& player) {
  // Set before the test below, so a touch during the prayer renews the full time without a second
  // sound or cross.
  player.holycross = 5 * 60;  // frames
  const bool prays_already = sprite == spr_crosspriest_pray;
  if (prays_already) return;
  show(spr_crosspriest_pray);
  sound_event_one_shot_3d("event:/sfx/misc/cross", x, y);
  auto* cross = instance_create_unique<obj_crosspriest_cross>(player.x, player.y);
  if (!cross) return;
  cross->playerid = player;
  if (!global.panic) create_transformation_tip(lang_get_value("crosspriesttip"));
}

void obj_crosspriest::step() {
  const auto* player = first<obj_player1>();
  if (player && player->holycross <= 0) sprite = spr_crosspriest_idle;
}

obj_crosspriest_cross::obj_crosspriest_cross() {
  sprite = spr_crosspriest_cross;
  visible = false;
  persistent = true;
}

void obj_crosspriest_cross::create() { scr_event_soundeffect(snd.event, x, y); }

void obj_crosspriest_cross::step() {
  // A player who no longer exists ends the cross just as the end of the time does.
  if (!playerid || playerid->holycross <= 0) {
    create_particle(x, y, Puff::poof);
    return remove(*this);
  }
  circle(*playerid);
  sound_event_instance_set_3d_attributes(snd.event, x, y);
  ++frames;
  // By now the cross has been put on its circle, so it does not show at the spot where it was
  // made.
  const bool has_taken_its_place = frames == 2;
  if (has_taken_its_place) {
    visible = true;
    create_particle(x, y, Puff::poof);
  }
  shine(*playerid);
}

// One round takes two seconds.
void obj_crosspriest_cross::circle(const obj_player& player) {
  // The height swings twice in each round, which draws a figure eight. At 250 ms the cross is 71
  // pixels to the right and 20 below the player; at 500 ms it is 100 to the right and level with
  // him.
  const double turn = 2 * std::numbers::pi * frame_clock.ms() / 2000;
  const double offset_before = xoffset;
  xoffset = 100 * std::sin(turn);
  x = player.x + xoffset;
  y = player.y + 20 * std::sin(2 * turn);
  const bool goes_left = xoffset < offset_before;
  depth = player.depth + (goes_left ? 10 : -10);  // to the left behind the player, to the right in front of him
}

// The player flashes and sparkles. Towards the end, the cross blinks.
void obj_crosspriest_cross::shine(obj_player& player) {
  if (frames % 15 == 0) player.flash = true;
  if (frames % 7 == 0) {
    const double across = chance_of_looks.whole(-20, 20);
    const double down = chance_of_looks.whole(-30, 30);
    make<obj_parryeffect>(player.x + across, player.y + down).sprite = spr_crossshine;
  }
  // In the last 100 frames the cross changes every ten: faint while `frames` is 210 to 219, full
  // from 220 to 229.
  const bool ends_soon = player.holycross < 100, is_faint = ends_soon && frames / 10 % 2 == 1;
  alpha = is_faint ? 0.4 : 1;
}
