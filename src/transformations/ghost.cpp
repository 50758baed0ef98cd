#include "transformations/ghost.h"

#include <numbers>

#include "enemies/framework/remains.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/switches.h"
#include "player/core/frame.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_ghosthazard)
DEFINE_KIND(obj_ghostdashpad)
DEFINE_KIND(obj_tombstone)
DEFINE_KIND(obj_ghostdrapes)

// ---- The flight ----------------------------------------------------------------------------------

static constexpr double usual_speed = 6, gain_by_pad = 2;  // pixels a frame

// The direction that the player asks for: by the stick, as far as it is pushed, or else by the keys.
static Point wished_direction(const obj_player& ghost) {
  const double across = ghost.key_left_axis + ghost.key_right_axis;
  const double down = ghost.key_up_axis + ghost.key_down_axis;
  return {across != 0 ? across : ghost.key_left + ghost.key_right, down != 0 ? down : ghost.key_down - ghost.key_up};
}

static void drift_towards(obj_player& ghost, Point speed) {
  ghost.hsp = ghost.movespeed = Approach(ghost.movespeed, speed.x, 0.4);
  ghost.vsp = Approach(ghost.vsp, speed.y, 0.4);
}

// The picture for a heading in degrees, drawn to the right. To the left, the player is mirrored.
static Sprite ghost_dash_look(double heading) {
  const double slant = std::abs(std::remainder(heading, 180));  // from the horizontal
  const bool up = heading < 180;
  if (slant < 23) return spr_player_ghostdashright;
  if (slant <= 67) return up ? spr_player_ghostdashupright : spr_player_ghostdashdownright;
  return up ? spr_player_ghostdashup : spr_player_ghostdashdown;
}

// The ghost's speed on one axis, as a share of its top speed. The share follows from the heading, or from the stick
// if that is pushed only half way on this axis.
static double share_of_speed(double pushed, double on_both_axes) {
  const bool half_way = pushed != 0 && std::abs(pushed) < 1;
  return half_way ? pushed : pushed / on_both_axes;
}

static void dash_as_ghost(obj_player& ghost, Point wished) {
  ghost.sprite = ghost.spr_ghostidle;
  if (wished.x == 0 && wished.y == 0) return drift_towards(ghost, {});
  const int pads_that_count = std::min(ghost.ghostpepper, ghost.pads_until_hot);
  const double top_speed = usual_speed + gain_by_pad * pads_that_count;
  ghost.ghostangle = cycle(std::atan2(-wished.y, wished.x) * 180 / std::numbers::pi, 0, 360);
  const double pushed = std::hypot(wished.x, wished.y);
  drift_towards(ghost, {top_speed * share_of_speed(wished.x, pushed), top_speed * share_of_speed(wished.y, pushed)});

  constexpr double shows_dash_from = 6.25;  // the speeds across and down together
  const bool flies_fast = reached(std::abs(ghost.hsp) + std::abs(ghost.vsp), shows_dash_from);
  if (flies_fast) ghost.sprite = ghost_dash_look(ghost.ghostangle);
  if (meets_wall(ghost, sign(ghost.hsp))) ghost.movespeed = 0;
}

static void enter_tomb(obj_player& ghost, const obj_tombstone& stone) {
  ghost.show(ghost.spr_ghostend);
  ghost.x = stone.x;
  ghost.y = stone.y;
  ghost.hsp = ghost.movespeed = 0;
  ghost.vsp = 10;
}

static void fly_as_ghost(obj_player& ghost) {
  if (ghost.is_hot_ghost() && tick_every(ghost.ghosteffect, 5)) {
    const Point at{ghost.x + chance_of_looks.real(-25, 25), ghost.y + chance_of_looks.real(-25, 25)};
    make<obj_cloudeffect>(at.x, at.y);
  }
  if (ghost.hsp != 0) ghost.xscale = sign(ghost.hsp);
  const Point wished = wished_direction(ghost);
  if (ghost.ghostdash()) {
    dash_as_ghost(ghost, wished);
  } else {
    drift_towards(ghost, {usual_speed * wished.x, usual_speed * wished.y});
    ghost.sprite = wished.y < 0 ? ghost.spr_ghostjump : ghost.spr_ghostidle;
  }
  if (const auto* stone = ghost.touching<obj_tombstone>()) enter_tomb(ghost, *stone);
}

void obj_player::scr_player_ghost() {
  visible = true;
  frame_speed = 0.35;
  ++ghosttimer;
  const bool sinks_into_tomb = sprite == spr_ghostend;
  if (!sinks_into_tomb) fly_as_ghost(*this);
  if (ended(spr_ghostend)) state = states::normal;
  alpha = state == states::ghost && touching<obj_ghosttransparency>() ? 0.5 : 1;
}

// ---- Hazard, dash pad, tombstone and sheet -------------------------------------------------------

obj_ghosthazard::obj_ghosthazard() {
  sprite = spr_ghosthazard;
  frame_speed = 0.35;
}

// The player leaves his body behind, in his clothes.
static void drop_body(const obj_player& player) {
  auto& body = make<obj_sausageman_dead>(player.x, player.y);
  body.sprite = player.spr_dead;
  body.hsp = 3 * player.xscale;
  body.scale_x = -player.xscale;
  body.spr_palette = player.spr_palette;
  body.paletteselect = player.paletteselect;
  body.oldpalettetexture = global.palettetexture;
}

void obj_ghosthazard::touch(obj_player& player) {
  if (player.character == "V") return player.scr_hurtplayer(*this);  // "V", of earlier plans, takes no forms
  if (player.isvavevar || player.state == states::parry) return;
  if (player.beyond_reach() || player.is(traits::ghostly)) return;
  create_transformation_tip(lang_get_value("ghosttip"), "ghost");
  sound_event_one_shot("event:/sfx/pep/ghostintro");
  player.state = states::ghost;
  player.sprite = player.spr_ghostidle;
  player.movespeed = player.hsp;
  drop_body(player);
}

obj_ghostdashpad::obj_ghostdashpad() {
  sprite = spr_ghostdashpad;
  frame_speed = 0.35;
}

void obj_ghostdashpad::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (!player->ghostdash() && cooldown == 0) visible = true;
  if (cooldown > 0) --cooldown;
  alpha = wears(*player, states::ghost) ? 1 : 0.35;
}

void obj_ghostdashpad::touch(obj_player& player) {
  if (!visible || !player.within(states::ghost)) return;
  visible = false;
  cooldown = 50;
  player.ghostangle = player.xscale > 0 ? 0 : 180;
  ++player.ghostpepper;
  GamepadSetVibration(0, 0.6, 0.6, 0.2);
  sound_event_one_shot_3d("event:/sfx/firemouth/jump", x, y);
  for (int i = 0; i < 2; ++i) create_debris(x, y, spr_ghostdashpad_debris, true);
}

obj_tombstone::obj_tombstone() { sprite = spr_tombstone; }

void obj_tombstone::room_start() {
  obj_junk::room_start();
  if (unpickable && sprite == spr_tombstone) sprite = spr_tombstone2;  // else the map gave it a sprite of its own
}

void obj_tombstone::draw() {
  draw_self();
  if (unpickable || !grounded || touching<obj_solid>()) return;
  draw::sprite(spr_grabicon, frame_clock.frame() / 3 % spr_grabicon->frames, x - 2 * scale_x, y - 30);
}

// Called after each change of the player's state.
void drop_drapes(const obj_player& player) {
  if (player.prevstate == states::ghost) make<obj_ghostdrapes>(player.x, player.y);
}

void obj_ghostdrapes::create() {
  sprite = spr_ghostdrapes;
  depth = -20;
  vsp = -11;
  grav = 0.4;
  dir = chance.one_of({-1.0, 1.0});
}

void obj_ghostdrapes::step() {
  y += vsp;
  if (vsp < 5) vsp += grav;
  if (vsp > 0 && outside_room(100) && y > 0) return remove(*this);  // above the room, it will fall back
  const bool unfolds = vsp > -3;  // near the top of its flight
  if (unfolds) swing();
}

// The sheet swings from side to side. Behind each turning point it slows down before it swings back, and the next
// turning point is a pixel further out.
void obj_ghostdrapes::swing() {
  const double turning_point = start_x + dir * offset;
  const bool slows_down = movespeed < 0;  // behind the last turning point
  if (slows_down) x += dir * movespeed;
  else x = Approach(x, turning_point, movespeed);
  movespeed = Approach(movespeed, 2, 0.1);
  if (x != turning_point) return;
  dir = -dir;
  movespeed = -movespeed;
  ++offset;
}
