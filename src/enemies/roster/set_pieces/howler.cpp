#include "enemies/roster/set_pieces/howler.h"

#include "enemies/roster/set_pieces/totem.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_indiancheese)
DEFINE_KIND(obj_arcprojectile)

void obj_indiancheese::run_state() {
  if (state == states::totemdance) return totemID ? dance_round_totem() : walk_on();
  obj_baddie::run_state();
}

// The howler stops to turn only at a ledge. Anywhere else it turns at once.
void obj_indiancheese::turn_round(bool at_ledge) {
  if (at_ledge) return obj_baddie::turn_round(true);
  scale_x = -scale_x;
}

// Leaps on until the howler lands. Nothing in the game starts this state.
void obj_indiancheese::charge() {
  hsp = movespeed * facing();
  hold_last_frame();
  if (!stands()) return;
  if (at_wall(facing())) scale_x = -scale_x;
  walk_on();
}

// ---- The dance ---------------------------------------------------------------------------------

void obj_indiancheese::join_dance(const obj_totem& totem) {
  state = states::totemdance;
  totemID = totem;
  head_across();
}

void obj_indiancheese::head_across() { scale_x = totemdir = x > totemID->x ? -1 : 1; }

// Runs to the far side of the totem, dances there, and leaps back.
void obj_indiancheese::dance_round_totem() {
  if (sprite != spr_indiancheese_dance) return run_across();
  hsp = 0;
  if (!at_last_frame()) return;
  head_across();
  jump();
}

// Runs on, also after a leap, until the howler stands on the far side.
void obj_indiancheese::run_across() {
  constexpr double beside_totem = 64;  // pixels
  const bool is_there = (x - totemID->x) * totemdir > beside_totem || at_wall(facing());
  hsp = is_there ? 0 : 3 * facing();
  const bool leaps = sprite == spr_indiancheese_jump && !stands();
  if (leaps) hold_last_frame();
  else sprite = walkspr;
  if (is_there && stands()) show(spr_indiancheese_dance);
}

void obj_indiancheese::jump() {
  vsp = -11;
  show(spr_indiancheese_jump);
}

void obj_indiancheese::hold_last_frame() { frame = std::min<double>(frame, frames() - 1); }

// ---- The howl ----------------------------------------------------------------------------------

void obj_indiancheese::rage() {
  howl(/*rise=*/11, obj_baddiehurtbox::against_players);
  if (ragedash <= 0) end_rage();
}

void obj_indiancheese::howl(double rise, obj_baddiehurtbox::Team team) {
  hsp = 0;
  sprite = spr_indiancheese_howl;
  --ragedash;
  constexpr int axe_leaves_at = 29;  // frames before the end of the howl
  if (ragedash != axe_leaves_at) return;
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  auto& axe = make<obj_arcprojectile>(x, y);
  axe.scale_x = facing();
  axe.hsp = 6 * facing();
  axe.vsp = -rise;
  axe.team = team;
}

void obj_indiancheese::start_howling() {
  show(spr_indiancheese_howl);
  ragedash = 50;  // frames
  flash = true;
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
}

// Obeys a ghost, which can make the howler throw its axe and jump.
void obj_indiancheese::be_steered(obj_player& ghost) {
  const bool howls = sprite == spr_indiancheese_howl, leaps = sprite == spr_indiancheese_jump;
  obj_baddie::be_steered(ghost);  // shows another picture
  if (state != states::ghostpossess) return;
  if (howls) {
    if (ragedash > 0) howl(/*rise=*/8, obj_baddiehurtbox::against_enemies);
  } else if (ghost.key_slap2) {
    start_howling();
  } else if (leaps && !stands()) {
    sprite = spr_indiancheese_jump;
    hold_last_frame();
  } else if (ghost.input_buffer_jump > 0 && stands()) {
    ghost.input_buffer_jump = 0;
    jump();
  }
}

// ---- The axe -----------------------------------------------------------------------------------

void obj_arcprojectile::create() {
  sprite = spr_arcprojectile_axe;
  frame_speed = 0.4;
  alarms[next_copy] = from_copy_to_copy = 5;
  scr_event_soundeffect(snd.event, x, y);
}
void obj_arcprojectile::step() {
  x += hsp;
  y += vsp;
  if (vsp < 10) vsp += grav;
  sound_event_instance_set_3d_attributes(snd.event, x, y);
  if (outside_room(100)) remove(*this);
}
bool obj_arcprojectile::turn_back(const Instance&) {
  vsp = -7;
  turn_round(*this);
  return true;
}
