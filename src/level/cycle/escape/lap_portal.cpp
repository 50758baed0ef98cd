/*
 * Takes the player out of one lap and sets him down in the next, half of it before the change of
 * room and half after. The portal holds him until the last frame of its picture, then begins the
 * lap and leaves; in the new room come_out_of_lap_portal() finds or makes a mouth, which keeps him
 * hidden until its own picture ends. His state `actor` runs through both halves: once something
 * else has changed it, portal and mouth let him be. His targetDoor tells the arriving side whether
 * to show the sign.
 */
#include "level/cycle/escape/lap_portal.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/run.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/pumpkins.h"
#include "sprites.h"

DEFINE_KIND(obj_lapportal)
DEFINE_KIND(obj_lapportalentrance)
DEFINE_KIND(obj_lap2visual)

// ---- Into the next lap -------------------------------------------------------------------------

obj_lapportal::obj_lapportal() { sprite = spr_lapportal; }

void obj_lapportal::create() {
  if (targetRoom) return;
  const Level* level = level_of(current_room());
  targetRoom = level && !level->pillars.empty() ? room_named(level->pillars.back().room) : current_room();
}

void obj_lapportal::room_start() {
  if (!another_lap_is_open()) return remove(*this);
  // A portal with such a target stays in the room but does not open: is_open() asks for the file
  // again, so it is drawn faint and neither warns nor takes the player.
  if (!room_has_file(targetRoom)) trace(placed_name(*this), " leads to \"", targetRoom, "\", which is no room");
}

static bool starts_secret_world() { return current_room() == "secret_entrance" && !exists<obj_randomsecret>(); }

bool obj_lapportal::is_open() const {
  const bool is_time_for_it = in_escape() || exists<obj_pumpkincounter>() || starts_secret_world();
  return is_time_for_it && room_has_file(targetRoom);
}

// Announces the next lap while a runner can still read the warning and stop.
void obj_lapportal::warn(const obj_player& player) {
  constexpr double warned_within = 1000;  // pixels
  if (distance(*this, player) > warned_within || !is_open()) return;
  // Set only once the warning is given, so a portal that is still closed keeps its warning for
  // later.
  phase = Phase::has_warned;
  announce_next_lap();
}

void obj_lapportal::touched_by(obj_player& player) {
  if (!is_open() || !portal_may_take(player)) return;
  take_into_portal(player, states::actor);
  player.visible = false;
  phase = Phase::swallows;
  show(spr_lapportal_enter);
  sound_event_one_shot("event:/sfx/misc/lapenter");
}

void obj_lapportal::step() {
  auto* player = first<obj_player1>();
  if (!player) return;
  if (phase == Phase::waits) warn(*player);
  const bool is_inside = phase >= Phase::swallows && player->state == states::actor;  // not if his run has ended
  if (is_inside) swallow(*player);
}

void obj_lapportal::swallow(obj_player& player) {
  hold_in_portal(player, *this);
  if (!at_last_frame()) return;
  // The picture stays on its last frame, so later steps reach this point again. The first pass
  // sends the player on, and the next ones stop below while the room is being left. A pass that
  // finds has_sent_on and no leaving under way means that the change of room has failed.
  frame_speed = 0;
  if (leaving_room()) return;
  if (phase == Phase::swallows) send_on();
  else give_back(player);
}

// In a random run a lap is a round of random rooms. The portal of the secret world begins such a run.
void obj_lapportal::send_on() {
  phase = Phase::has_sent_on;
  // The secret world gets its random run here without begin_lap(), and the next line finds that
  // run at once. In a random run already under way, the lap begins first and then its round.
  if (starts_secret_world()) make<obj_randomsecret>();
  else begin_lap(*this);
  if (auto* random_run = first<obj_randomsecret>()) random_run->begin_round();
  else leave_by_portal(targetRoom, to_next_lap);
}

// The fade is over, but the next room could not be loaded.
void obj_lapportal::give_back(obj_player& player) {
  player.visible = true;
  set_free(player);
  // The player stands in the portal, which would otherwise take him again at the next touch.
  remove(*this);
}

void obj_lapportal::draw() { draw::sprite(sprite, frame, x, y, {.alpha = is_open() ? 1 : 0.4}); }

// ---- Arriving ----------------------------------------------------------------------------------

// The portal out of which the player comes: the room's own, or one at its marked place or its first door.
static obj_lapportalentrance& mouth_for(obj_player& player) {
  if (auto* placed = first<obj_lapportalentrance>()) return *placed;
  if (const auto* start = first<obj_secretportalstart>()) return make<obj_lapportalentrance>(start->x, start->y);
  stand_at_first_door(player);
  return make<obj_lapportalentrance>(player.x, player.y);
}

void come_out_of_lap_portal(obj_player& player) {
  auto& mouth = mouth_for(player);
  mouth.visible = true;
  // A speed above 0 is also what end_step() takes as the sign that the mouth is open.
  mouth.frame_speed = 0.35;
  player.state = states::actor;
  player.visible = false;
  player.scale_xs = player.scale_ys = 1;
  hold_in_portal(player, mouth);
  lock_camera(false);
  if (player.targetDoor != to_next_lap) return;
  // The sign of the lap before may still be on its way, and it chose its picture when it was made.
  destroy_all<obj_lap2visual>();
  make<obj_lap2visual>();
}

obj_lapportalentrance::obj_lapportalentrance() {
  sprite = spr_lapportalentrance;
  frame_speed = 0;
  depth = 11;
  visible = false;
}

void obj_lapportalentrance::end_step() {
  auto* player = first<obj_player1>();
  const bool is_opening = frame_speed > 0;
  if (is_opening && player && player->state == states::actor) hold_in_portal(*player, *this);
}

void obj_lapportalentrance::animation_end() {
  // Closes the mouth for end_step() too, which would otherwise go on holding the player.
  frame_speed = 0;
  visible = false;
  create_particle(x, y, Puff::poof);
  auto* player = first<obj_player1>();
  if (!player || player->state != states::actor) return;
  player->visible = true;
  set_free(*player);
  if (player->targetDoor == to_random_room) take_stored_form(*player);  // the one that this room needs
}

// ---- The sign ----------------------------------------------------------------------------------

void obj_lap2visual::create() {
  persistent = true;
  sprite = global.zembla ? spr_lap2visual_zembla : spr_lap2visual;
  // Lap 3 gives frame 1. A lap beyond the last picture keeps that one.
  frame = std::clamp(present_lap() - 2, 0, frames() - 1);  // the first picture is that of lap 2
  frame_speed = 0;
  depth = -200;
  y = -70;  // above the screen
  alarms[slides_out] = 120;
  sound_event_one_shot("event:/sfx/misc/lap2start");
}

void obj_lap2visual::step() {
  constexpr double shown_at = 140, hidden_at = -80;
  // From -70 the sign takes 27 steps to reach 140, and after the alarm 28 more to reach -80. The
  // removal below compares exactly, so it needs Approach to stop right at its target.
  y = Approach(y, alarms[slides_out].running() ? shown_at : hidden_at, 8);
  if (y == hidden_at) remove(*this);
}

void obj_lap2visual::draw_screen() { draw::sprite(sprite, frame, draw::width() / 2.0, y + Wave(-3, 3, 0.5, 0)); }
