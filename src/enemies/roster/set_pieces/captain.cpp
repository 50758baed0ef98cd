#include "enemies/roster/set_pieces/captain.h"

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/finds/secrets.h"
#include "sprites.h"

DEFINE_KIND(obj_frontcanongoblin)
DEFINE_KIND(obj_frontcanongoblin_trigger)

// ---- The captain -------------------------------------------------------------------------------

obj_frontcanongoblin* obj_frontcanongoblin::on_duty() {
  auto* captain = first<obj_frontcanongoblin>();
  return captain && captain->state != leaving ? captain : nullptr;
}

void obj_frontcanongoblin::create() {
  sprite = spr_frontcanongoblin_captain;
  frame_speed = 0.35;
  depth = -8;
  persistent = true;
}

// Cancels a shot that was ordered in the last room, because its target is not in this one.
void obj_frontcanongoblin::room_start() {
  if (state == firing) state = idle;
  if (room_facts().after_level) remove(*this);
}

void obj_frontcanongoblin::fire_at(const obj_frontcanoncrosshair& mark) {
  state = firing;
  canon_index = 0;
  crosshair_x = mark.x;
  crosshair_y = mark.y;
}

void obj_frontcanongoblin::leave() {
  state = leaving;
  gone_for = 0;
  frame = 0;
}

double obj_frontcanongoblin::sunk() const {
  constexpr int salutes_for = 50;  // frames
  return state == leaving ? 2 * std::max(gone_for - salutes_for, 0) : 0;
}

void obj_frontcanongoblin::step() {
  sprite = state == leaving ? spr_frontcanongoblin_captainleave : spr_frontcanongoblin_captain;
  if (state == leaving) ++gone_for;
  if (sunk() >= sprite->height) return remove(*this);
  if (state != firing) return;
  canon_index += frame_speed;
  const bool has_fired = canon_index >= spr_frontcanongoblin_canonfire->frames - 1;
  if (has_fired) drop_bomb();
}

void obj_frontcanongoblin::drop_bomb() {
  state = idle;
  sound_event_instance_play(global.snd_captaingoblinshoot);
  GamepadSetVibration(/*player=*/0, /*left=*/1, /*right=*/1, /*decay=*/0.8);
  make<obj_frontcanonbomb>(crosshair_x, view.y - 32).y_to = crosshair_y;
}

void obj_frontcanongoblin::draw_screen() {
  const double size = std::max(static_cast<double>(draw::height()) / screen_height, 1.0);
  auto draw_at_edge = [&](Sprite look, double index, double from_left, double below_edge) {
    draw::sprite(look, index, from_left * size, draw::height() + below_edge * size, {.scale_x = size, .scale_y = size});
  };
  const Sprite cannon = state == firing ? spr_frontcanongoblin_canonfire : spr_frontcanongoblin_canon;
  draw_at_edge(cannon, canon_index, 224, 0.9 * sunk());  // the cannon sinks a little slower than the captain
  draw_at_edge(sprite, frame, 160, sunk());
}

// ---- The triggers ------------------------------------------------------------------------------

void obj_frontcanongoblin_trigger::create() { mask = spr_wall; }

// The captain does not guard a secret that has been found.
void obj_frontcanongoblin_trigger::room_start() {
  const auto* portal = touching<obj_secretportal>();
  if (portal && global.saveroom.holds(portal->id())) remove(*this);
}

void obj_frontcanongoblin_trigger::touch(obj_player&) {
  auto* captain = obj_frontcanongoblin::on_duty();
  const bool has_done_its_part = captain ? start : active;
  if (has_done_its_part) return;
  if (captain) captain->leave();
  else call_captain();
  for (auto& trigger : all<obj_frontcanongoblin_trigger>()) trigger.active = true;
}

void obj_frontcanongoblin_trigger::call_captain() {
  start = true;
  auto* captain = first<obj_frontcanongoblin>();
  if (captain) captain->state = obj_frontcanongoblin::idle;  // he was about to leave, and stays
  else make<obj_frontcanongoblin>(x, y);
}
