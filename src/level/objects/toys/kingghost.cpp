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
  if (first<obj_trapghost>() != this) return remove(*this);
  snd_loop_ = sound_event_create_instance("event:/sfx/kingghost/loop");
  snd_move_ = sound_event_create_instance("event:/sfx/kingghost/move");
}

void obj_trapghost::room_start() {
  alpha = 0;
  fades_in_ = false;
  const bool haunts_one_room = room_facts().letters == "trickytreat";
  if (haunts_one_room) persistent = false;
  if (room_facts().after_level) remove(*this);
}

void obj_trapghost::call_to(obj_trap& trap) {
  const bool is_on_the_way = trapid.get() == &trap && sound_event_instance_is_playing(snd_move_);
  if (!is_on_the_way) sound_event_instance_play(snd_move_);
  state = dashes_to_trap;
  trapid = trap;
}

void obj_trapghost::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  const double away = box_distance(*this, *player);
  if (!trapid) state = follows;
  if (state != follows) {
    const bool is_left_behind = away > trapid->player_distance_threshold;
    if (is_left_behind && !trapid->keeps_ghost()) leave_trap();
  }
  if (state == follows) follow(*player);
  else if (state == dashes_to_trap) dash();
  else trapid->threaten(*player);

  visible = state != sits_in_trap;
  if (away <= 200) fades_in_ = true;
  fade_in();
  sound();
}

void obj_trapghost::leave_trap() {
  if (state == sits_in_trap) trapid->sprite = trapid->spr_idle;
  state = follows;
}

void obj_trapghost::fade_in() {
  if (fades_in_) alpha = Approach(alpha, target_alpha, 0.01);
  ++frames_;
  if (frames_ % 2 == 0 && visible && reached(alpha, target_alpha))
    create_blur_afterimage(x, y, sprite, frame, scale_x).alpha = alpha;
}

void obj_trapghost::sound() {
  for (const SoundEvent& event : {snd_loop_, snd_move_}) sound_event_instance_set_3d_attributes(event, x, y);
  if (state != follows) sound_event_instance_stop(snd_loop_);
  else if (!sound_event_instance_is_playing(snd_loop_)) sound_event_instance_play(snd_loop_);
}

void obj_trapghost::follow(const obj_player& player) {
  sprite = spr_kingghost;
  x += (player.x - 100 * player.xscale - x) * 0.05;
  y += (player.y - 100 - y) * 0.05;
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
