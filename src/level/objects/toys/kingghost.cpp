#include "level/objects/toys/kingghost.h"

#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_trapghost)

obj_trapghost::obj_trapghost() {
  sprite = spr_kingghost;
  frame_speed = 0.35;
  depth = -5;
  alpha = 0;
  persistent = true;
}

void obj_trapghost::create() {
  if (first<obj_trapghost>() != this) remove(*this);  // there is one already
}

void obj_trapghost::room_start() {
  alpha = 0;
  fades_in = false;
  if (room_facts().letters == "trickytreat") persistent = false;  // the ghost of this street stays in its room
  if (room_facts().after_level) remove(*this);
}

// While the ghost is too far from the player, a trap near him calls it anew in every frame. Its sound then goes on.
void obj_trapghost::call_to(obj_trap& trap) {
  const bool calls_again = trapid.get() == &trap;
  if (!calls_again || !sound_event_instance_is_playing(snd_move.event)) sound_event_instance_play(snd_move.event);
  state = dashes_to_trap;
  trapid = trap;
}

void obj_trapghost::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  const double away = box_distance(*this, *player);
  const bool keeps_trap = trapid && (away <= trapid->player_distance_threshold || trapid->ignores_distance());
  if (!keeps_trap) leave_trap();
  switch (state) {
    case follows: follow(*player); break;
    case dashes_to_trap: dash(); break;
    case sits_in_trap: trapid->threaten(*player); break;
  }
  visible = state != sits_in_trap;
  if (away <= 200) fades_in = true;
  if (fades_in) alpha = Approach(alpha, target_alpha, 0.01);
  leave_copy();
  snd_loop.sound_while(state == follows, x, y);
  sound_event_instance_set_3d_attributes(snd_move.event, x, y);
}

void obj_trapghost::leave_trap() {
  if (trapid && state == sits_in_trap) trapid->sprite = trapid->spr_idle;
  state = follows;
}

void obj_trapghost::follow(const obj_player& player) {
  constexpr double behind = 100, above = 100, share = 0.05;  // pixels, and the share of the way that it goes in a frame
  sprite = spr_kingghost;
  x += (player.x - behind * player.xscale - x) * share;
  y += (player.y - above - y) * share;
  if (player.x != x) scale_x = sign(player.x - x);
}

void obj_trapghost::dash() {
  sprite = spr_kingghost_dash;
  constexpr double pace = 32;  // pixels a frame
  const double dx = trapid->x + trapid->xoffset - x;
  const double dy = trapid->y + trapid->yoffset - y;
  const double away = std::hypot(dx, dy);
  const bool arrives = away <= pace;
  const double share = arrives ? 1 : pace / away;
  x += dx * share;
  y += dy * share;
  if (dx != 0) scale_x = sign(dx);
  if (arrives) state = sits_in_trap;
}

void obj_trapghost::leave_copy() {
  ++blur_effect;
  const bool is_seen = visible && reached(alpha, target_alpha);
  if (is_seen && blur_effect % 2 == 0) create_blur_afterimage(x, y, sprite, frame, scale_x).alpha = alpha;
}
