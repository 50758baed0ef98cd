/*
 * Burns and slides haystacks, and drops one from a rope. The sprite holds the state of the fire:
 * plain, catching fire, burning, and plain again when the timer runs out. step() advances the fire
 * first and the slide second, and the two are independent, so a burning stack can slide. A burning
 * stack lights its neighbours through their ignite(), which refuses any that are not plain.
 */
#include "level/objects/hazards/haystack.h"

#include "enemies/roster/chargers/pudding.h"
#include "enemies/roster/set_pieces/howler.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/fire.h"

DEFINE_KIND(obj_haystack)
DEFINE_KIND(obj_haystackrope)

obj_haystack::obj_haystack() {
  sprite = mask = spr_haystack;
  frame_speed = 0.35;
  visible = true;
}

void obj_haystack::room_start() {
  // A stack that burned on an earlier visit skips the pictures of catching fire.
  if (global.saveroom.holds(id())) sprite = spr_haystackburning;
}

bool obj_haystack::ignite() {
  if (sprite != spr_haystack) return false;
  show(spr_haystackburningup);
  scr_sound_multiple("event:/sfx/pep/burn", x, y);
  return true;
}

void obj_haystack::step() {
  const bool is_on_fire = sprite == spr_haystackburning;
  const bool catches_fire = sprite == spr_haystackburningup;
  if (is_on_fire) {
    burn();
  } else if (catches_fire) {
    if (at_last_frame()) sprite = spr_haystackburning;
  } else if (meets_fire()) {
    ignite();
  }
  if (state == slides) slide();
}

// ---- Fire --------------------------------------------------------------------------------------

bool obj_haystack::meets_fire() const {
  for (auto& farmer : all<obj_peasanto>())
    if (farmer.state == states::charge && farmer.overlaps(*this, farmer.x + farmer.hsp, farmer.y)) return true;
  for (auto& player : all<obj_player>()) {
    if (!player.in(states::firemouth, states::fireass)) continue;
    // Shifted up a pixel, the stack overlaps whoever stands on it.
    if (overlaps(player, x, y - 1)) return true;
    const double ahead = player.x + player.hsp + player.xscale;  // the stack may have stopped him a pixel before it
    if (player.state == states::firemouth && player.overlaps(*this, ahead, player.y)) return true;
  }
  return false;
}

void obj_haystack::burn() {
  spread_fire();
  burn_enemy_above();
  global.saveroom.add(id());
  // Even in the frame in which the fire goes out, the player above is still burned, because the
  // next call does not look at the sprite.
  if (!firetimeinf) burn_down();
  burn_player_above();
}

void obj_haystack::spread_fire() {
  // Stacks side by side touch without overlapping, hence the shift of one pixel each way. A stack
  // that has gone out is lit again if a neighbour still burns.
  for (const Point side : {Point{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
    for (auto& neighbour : all_touching<obj_haystack>(x + side.x, y + side.y)) neighbour.ignite();
}

void obj_haystack::burn_enemy_above() {
  auto* enemy = touching<obj_baddie>(x, y - 1);
  if (enemy && enemy->state != states::grabbed) destroy(*enemy);
}

// In the end the fire goes out, and the stack can be set on fire again.
void obj_haystack::burn_down() {
  --firetimer;
  if (firetimer > 0) return;
  sprite = spr_haystack;
  // Refill the timer now, or the next fire would go out after a single frame.
  firetimer = burning_time;
}

void obj_haystack::burn_player_above() {
  auto* player = touching<obj_player>(x, y - 1);
  if (!player || player->beyond_reach() || !player->scr_transformationcheck()) return;
  if (player->character == "V") return player->scr_hurtplayer(*this);  // "V", of earlier plans, takes no forms
  set_on_fire(*player, /*rise=*/5);
}

// ---- The slide ---------------------------------------------------------------------------------

void obj_haystack::be_pushed(int way) {
  dir = way;
  x_to = x + 2 * cell * dir;
  state = slides;
}

void obj_haystack::slide() {
  constexpr double movespeed = 6;  // pixels a frame
  hsp = movespeed * dir;
  // A slope in front is no obstacle if the stack would fit there 4 pixels higher.
  const bool slope_ahead = check_slope(obj_slope::kind, x + dir, y) && !scr_solid(x + dir, y - 4);
  const bool is_blocked = scr_solid(x + dir, y) && !slope_ahead;
  // Multiplying by dir makes one test serve both ways: bound for 164 and now at 166, (164 - 166) *
  // 1 = -2, so it has arrived.
  const bool has_arrived = (x_to - x) * dir <= 0;
  if (!is_blocked && !has_arrived) return;
  // Takes back what it overshot. A blocked stack stays where it is, since x_to may lie inside the
  // wall.
  if (!is_blocked) x = x_to;
  hsp = 0;
  state = rests;
}

// ---- The rope ----------------------------------------------------------------------------------

void obj_haystackrope::add_touches(Kind& kind) { add_touch_rows<Self, obj_arcprojectile>(kind); }

obj_haystackrope::obj_haystackrope() { sprite = spr_haystackrope; }

void obj_haystackrope::destroyed() {
  make<obj_haystack>(x, y);
  tell_story(global.vigilantecutscene3);  // the gunslinger's story goes on
}
