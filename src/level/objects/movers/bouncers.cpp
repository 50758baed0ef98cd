#include "level/objects/movers/bouncers.h"

#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_balloon)
DEFINE_KIND(obj_mushroom)
DEFINE_KIND(obj_bounceplank)
DEFINE_KIND(obj_tomatoblock)

static constexpr double bounce_speed = -14;  // pixels a frame

static void go_on_in_jump(obj_player& player) {
  player.state = states::jump;
  player.sprite = player.spr_machfreefall;
}

// ---- Balloons ----------------------------------------------------------------------------------

obj_balloon::obj_balloon() {
  sprite = spr_balloon;
  frame_speed = 0.35;
}
void obj_balloon::touch(obj_player& player) {
  if (player.is(traits::out_of_play)) return;
  pop();
  player.vsp = bounce_speed;
  player.jumpstop = true;
  // A skid would last until the player lands, which balloons can prevent for ever.
  if (player.in(states::jump, states::climbwall, states::machslide)) go_on_in_jump(player);
}

void obj_balloon::pop() {
  sound_event_one_shot_3d("event:/sfx/misc/balloonpop", x, y);
  create_particle(x, y, Puff::pop);
  visible = false;
  x = y = -100;  // nothing can touch it there
  alarms[comes_back] = 100;
}

void obj_balloon::alarm(int) {
  visible = true;
  x = start_x;
  y = start_y;
}

// ---- Mushrooms ---------------------------------------------------------------------------------

obj_mushroom::obj_mushroom() {
  sprite = spr_mushroom;
  frame_speed = 0.35;
}

// A player who was climbing a wall goes on in a run, and one on foot in a jump.
static void bounce_up(obj_player& player) {
  player.jumpstop = true;
  player.grounded = false;
  player.vsp = bounce_speed;
  if (player.state == states::climbwall) player.state = states::mach2;
  else if (player.in(states::machslide, states::normal, states::freefall)) player.state = states::jump;
  if (player.state == states::jump) player.show(player.spr_machfreefall);
}

static void begin_riders_jump(obj_player& player) {
  if (player.state == states::ratmountskid) return;
  const bool dashes = player.in_full_dash();
  if (player.vedir) player.show(dashes ? spr_player_ratmountdashjump : spr_player_ratmountmushroombounce);
  else player.show(dashes ? spr_lonevavevar_dashjump : spr_lonevavevar_jumpstart);
  player.jumpAnim = true;
  hand_over(player, states::ratmountjump);
}

void obj_mushroom::touch(obj_player& player) {
  const bool still_bounces = sprite == spr_mushroom_bounce;
  if (still_bounces || player.cutscene || player.is(traits::out_of_play)) return;
  sound_event_one_shot_3d("event:/sfx/misc/mushroombounce", x, y);
  show(spr_mushroom_bounce);
  bounce_up(player);
  if (player.isvavevar) begin_riders_jump(player);
}

void obj_mushroom::animation_end() { sprite = spr_mushroom; }

// ---- Planks and tomatoes -----------------------------------------------------------------------

obj_bounceplank::obj_bounceplank() { sprite = spr_bounceplank; }
void obj_bounceplank::step() {
  for (auto& player : all_touching<obj_player>(x, y - 1)) {
    if (player.vsp <= 0) continue;
    player.vsp = bounce_speed;
    // A turn ends only on the ground: a player who no longer slides off the plank would bounce on it for ever.
    if (player.state == states::machslide && player.movespeed == 0) go_on_in_jump(player);
  }
}

obj_tomatoblock::obj_tomatoblock() {
  sprite = spr_tomatoblock;
  visible = true;
}
void obj_tomatoblock::step() {
  for (auto& player : all_touching<obj_player>(x, y - 1)) {
    if (player.state == states::gameover) continue;
    player.vsp = -11;  // not as high as the other bouncers
    frame = 0;
    frame_speed = 0.35;
  }
}
