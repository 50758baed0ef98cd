#include "level/objects/rides/ride.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/pickup.h"
#include "level/objects/passages/fade.h"
#include "level/objects/rides/shuttle_crash.h"
#include "level/objects/rides/taxi.h"
#include "sprites.h"

DEFINE_KIND(Ride)
DEFINE_KIND(RidePicture)

bool Ride::is_hailed_by(const obj_player& player) const {
  const bool can_board = player.is(traits::walks_in) || (player.state == states::ratmount && player.vedir);
  return can_board && player.key_up && player.grounded && leads_on() && !exists<obj_fadeout>();
}

void take_aboard(obj_player& player, int state) {
  player.state = state;
  player.visible = false;
  player.sprite = player.isvavevar ? spr_player_ratmountidle : player.spr_idle;
  player.hsp = player.vsp = player.movespeed = player.ratmount_movespeed = 0;
}

void set_down(obj_player& player) {
  set_free(player);
  player.visible = true;
  player.ratmount_movespeed = 0;
}

void hold_in_scene(obj_player& player) {
  player.state = states::actor;
  player.sprite = player.isvavevar ? spr_player_ratmountidle : player.spr_idle;
  player.frame_speed = 0.35;
  player.hsp = player.vsp = player.movespeed = 0;
}

void release_actors() {
  for (auto& player : all<obj_player>())
    if (player.state == states::actor) set_down(player);
}

bool end_interrupted_ride(int state) {
  auto* player = first<obj_player1>();
  const bool still_rides = player && player->state == state;
  if (still_rides) return false;
  if (player) player->visible = true;
  return true;
}

void RidePicture::change_room() const {
  const bool stays_here = first<obj_player1>()->targetRoom == current_room();
  begin_fade({x, y}, {.roomreset = stays_here});
}

void RidePicture::draw_black() const {
  const auto* cover = first<obj_fadeout>();
  const double darkness_of_cover = cover ? cover->fadealpha : 0;
  for (double darkness : {fade, darkness_of_cover}) draw::cover_screen(black, darkness);
}

// ---- Arriving -----------------------------------------------------------------------------------

void obj_player::come_to_stop() {
  const Instance* stop = nullptr;
  if (state == states::taxi) stop = first<obj_stopsign>();
  if (state == states::shuttleride) stop = first<obj_spaceshuttlestop>();
  if (!stop) return;
  x = stop->x;
  y = stop->y;
}

// These two return false if the room has no stop for the ride.
static bool arrive_by_taxi(obj_player& player) {
  const Instance* stop = global.pizzadelivery ? first<obj_checkpoint>() : nullptr;
  if (!stop) stop = first<obj_stopsign>();
  if (stop) send_taxi(player, *stop);
  return stop;
}
static bool arrive_by_shuttle() {
  const auto* stop = first<obj_spaceshuttlestop>();
  if (stop) make<obj_spaceshuttletrans>(stop->x, view.y - 50).stop = stop;
  return stop;
}

// In a room without a stop the player is set down at the first door.
void obj_player::arrive_by_ride() {
  const bool has_arrived = state == states::taxi ? arrive_by_taxi(*this) : arrive_by_shuttle();
  if (has_arrived) return;
  complain(current_room(), " has no stop for the ride that leads there");
  set_down(*this);
  const auto* marker = first<DoorMarker>();
  if (!marker) return;
  constexpr Point beside_marker{16, -14};  // where a player stands who comes in by that door
  x = marker->x + beside_marker.x;
  y = marker->y + beside_marker.y;
  roomstartx = x;
  roomstarty = y;
}
