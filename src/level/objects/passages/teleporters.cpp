/*
 * Takes a player or a golf ball in at a pad with `start` and lets him out at the pad without it
 * that has the same `trigger`. `touch` and `swallow` hide what enters and set alarms; `alarm`
 * moves it and shows it again. What the player was doing is kept in `interrupted` meanwhile, so he
 * goes on with the same move. A pad holds at most one player and one ball at a time, each with its
 * own reference and alarms.
 */
#include "level/objects/passages/teleporters.h"

#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_teleporter)

obj_teleporter::obj_teleporter() {
  sprite = spr_teleporter;
  frame_speed = 0.35;
}

std::string obj_teleporter::complaint() const {
  // Pads without `start` are ways out and need no partner, so they have nothing to report.
  return start && !way_out() ? "has no way out with trigger " + std::to_string(trigger) : "";
}

void obj_teleporter::room_start() {
  if (start) return;
  sprite = spr_teleportmachine;
  depth = 50;
}

// The last one, if there are several.
const obj_teleporter* obj_teleporter::way_out() const {
  const obj_teleporter* last = nullptr;
  for (const auto& pad : all<obj_teleporter>())
    if (!pad.start && pad.trigger == trigger) last = &pad;
  return last;
}

static constexpr int sparks = 8, spread_of_sparks = 50;  // the spread in pixels
static void sparkle(const Instance& pad) {
  for (int i = 0; i < sparks; ++i) create_particle(pad.x, pad.y, Puff::teleport, spread_of_sparks);
}
static void flash(const obj_player& player) {
  make<obj_parryeffect>(player.x, player.y).sprite = spr_vavazuzteleporteffect;
}

obj_teleporter::Move obj_teleporter::Move::of(const obj_player& player) {
  return {.state = player.state,
          .movespeed = player.movespeed,
          .grav = player.grav,
          .frame = player.frame,
          .freefallsmash = player.freefallsmash,
          .sprite = player.sprite};
}

void obj_teleporter::Move::go_on(obj_player& player) const {
  player.state = state;
  player.movespeed = movespeed;
  player.grav = grav;
  player.frame = frame;
  player.freefallsmash = freefallsmash;
  player.sprite = sprite;
}

// ---- Going in ----------------------------------------------------------------------------------

// Keeps the player from being hurt on the way, and for a moment longer.
static void keep_safe(obj_player& player) {
  player.alarms[obj_player::hurt_ends] = 100;
  player.alarms[obj_player::safety_ends] = 50;
  player.alarms[obj_player::blink_off] = 2;
  player.hurted = true;
}

void obj_teleporter::touch(obj_player& player) {
  // While `traveller` is set, a second player is turned away; he would overwrite the reference and
  // the stored move.
  const bool is_ready = start && !traveller && way_out();
  const bool can_travel = !player.beyond_reach() && player.state != states::backbreaker;
  if (!is_ready || !can_travel) return;
  sound_event_one_shot_3d("event:/sfx/misc/teleporterstart", x, y);
  traveller = player;
  // Has to be stored before the lines below overwrite his state and set his speed and gravity to
  // zero.
  interrupted = Move::of(player);
  sparkle(*this);
  flash(player);
  alarms[arrives] = 25;

  player.tauntstoredstate = player.state;  // gives him his form while he is away, see `form_of`
  player.state = states::teleport;
  player.visible = false;
  player.hsp = player.vsp = player.movespeed = player.grav = 0;
  keep_safe(player);
}

void obj_teleporter::step() {
  // Keeps him still at each step, whatever has given him speed since he went in.
  if (traveller) traveller->hsp = traveller->vsp = traveller->movespeed = 0;
}

void obj_teleporter::swallow(Thing& ball) {
  if (!start || held_ball || !way_out()) return;
  held_ball = ball;
  ball.visible = false;
  ball.hsp = ball.vsp = 0;
  sparkle(*this);
  // As long as a player's journey, which takes 25 frames to the way out and 10 more until he
  // shows.
  alarms[ball_arrives] = 35;
}

// ---- Coming out --------------------------------------------------------------------------------

static void put_above(const Instance& pad, Thing& arrived) {
  arrived.x = pad.x;
  arrived.y = pad.y - 20;
}

void obj_teleporter::alarm(int which) {
  const auto* there = way_out();
  if (!there) return;
  if (which == arrives && traveller) {
    // He is moved while still hidden, and appears when `lets_go` rings 10 frames later.
    put_above(*there, *traveller);
    alarms[lets_go] = 10;
  }
  if (which == lets_go && traveller) let_traveller_out(*there);
  if (which == ball_arrives && held_ball) let_ball_out(*there);
}

// What comes out may stand in the floor by a pixel.
static void lift_out_of_floor(Thing& arrived) {
  if (arrived.touching<obj_solid>()) --arrived.y;
}

void obj_teleporter::let_traveller_out(const obj_teleporter& there) {
  // The reference is taken first, because the reset empties `traveller`. The reset makes the pad
  // ready for the next player.
  obj_player& player = *traveller;
  traveller.reset();
  sparkle(there);
  sound_event_one_shot_3d("event:/sfx/misc/teleporterend", player.x, player.y);
  player.visible = true;
  interrupted.go_on(player);
  flash(player);
  lift_out_of_floor(player);
  // Read from the stored move: at 11 the metal holds, at 12 it breaks. The search looks 4 pixels
  // below him, since he may not touch the block where he stands.
  const bool slams_on = interrupted.freefallsmash >= 12;  // a long fall, which breaks the metal under the way out
  if (!slams_on) return;
  if (auto* metal = player.touching<obj_metalblock>(player.x, player.y + 4)) destroy(*metal);
}

void obj_teleporter::let_ball_out(const obj_teleporter& there) {
  Thing& ball = *held_ball;
  held_ball.reset();
  // Unlike a player, the ball is moved and shown in the same frame.
  put_above(there, ball);
  ball.visible = true;
  lift_out_of_floor(ball);
  for (int i = 0; i < sparks; ++i) {
    const Point place = somewhere_near(there, spread_of_sparks);
    make<obj_cloudeffect>(place.x, place.y).sprite = spr_teleporteffect;
  }
}
