/*
 * Moves the scenery that a level needs for its looks: a grandmother, a bee, a bubble, a rat, a
 * boat, a shadow and a mascot. Most of it runs by itself from its starting place, with chance
 * drawn from `chance_of_looks`. A few props watch the game: the panic, a taunt, a player's touch
 * or the level's clock. The shadow and the mascot also record their ids, so that they do not
 * appear again while these are kept.
 */
#include "level/objects/toys/props.h"

#include "frame/holidays.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_grandma)
DEFINE_KIND(obj_beedeco)
DEFINE_KIND(obj_olivebubbledeco)
DEFINE_KIND(obj_ratprop)
DEFINE_KIND(obj_cheeseboat)
DEFINE_KIND(obj_cheesedragonshadow)
DEFINE_KIND(obj_KLV)

// ---- The grandmother ---------------------------------------------------------------------------

obj_grandma::obj_grandma() {
  sprite = spr_grandma;
  frame_speed = 0.05;
  depth = 110;
}
void obj_grandma::step() {
  // There is no way back: once the panic has changed her picture, she keeps it even if the panic
  // ends.
  if (global.panic) {
    sprite = spr_grandma_panic;
    frame_speed = 0.25;
  }
}

// ---- The bee -----------------------------------------------------------------------------------

void obj_beedeco::create() {
  sprite = spr_beedeco;
  frame_speed = 0.35;
  Chance& luck = chance_of_looks;
  // The sideways sway reaches about ten times as far as the one up and down and has a longer
  // period, so the bee weaves instead of flying along a line.
  across = {.reach = luck.real(80, 100), .period = luck.real(2, 3), .offset = luck.real(13, 15)};
  down = {.reach = luck.real(8, 10), .period = luck.real(0.8, 1), .offset = luck.real(4, 5)};
  timer = frame_clock.ms();
}
void obj_beedeco::step() {
  const auto* player = first<obj_player1>();
  const bool player_taunts = player && player->state == states::backbreaker;
  sprite = player_taunts ? spr_beedecotaunt : spr_beedeco;
  // Returning before the timer moves on holds the bee in place, and it later goes on from there
  // without a jump.
  if (player_taunts) return;
  timer += Sway::timer_step;
  const double before = x;
  x = across.place(start_x, timer);
  y = down.place(start_y, timer);
  if (x != before) scale_x = sign(x - before);
}

// ---- The bubble --------------------------------------------------------------------------------

void obj_olivebubbledeco::create() {
  sprite = spr_olivebubbledeco;
  frame_speed = 0.35;
  alpha = 0.75;
  degrees = chance_of_looks.whole(0, 360);
}
void obj_olivebubbledeco::step() {
  // Two degrees a frame make a full circle in 180 frames. The remainder also turns a starting
  // value of 360 into a valid angle.
  degrees = (degrees + 2) % 360;
  x = start_x + 8 * std::cos(radians(degrees));
  // Subtracted because y grows downwards: at 90 degrees the bubble is 8 pixels above its starting
  // place.
  y = start_y - 8 * std::sin(radians(degrees));
}
void obj_olivebubbledeco::touch(obj_player&) {
  for (int piece = 0; piece < 3; ++piece) create_debris(x, y, spr_olivebubbledeco_debris).frame = piece;
  remove(*this);
}

// ---- The rat -----------------------------------------------------------------------------------

obj_ratprop::obj_ratprop() {
  sprite = spr_stupidratprop1;
  frame_speed = 0.35;
  depth = 8;
}
void obj_ratprop::create() {
  scale_x = chance_of_looks.one_of({-1, 1});
  alarms[changes_state] = chance_of_looks.whole(80, 130);
}
void obj_ratprop::alarm(int) {
  // Read before the state changes, since the picture, the turn and the next wait all depend on it.
  // A walk lasts 60 to 180 frames, a stop 80 to 180.
  const bool sets_off = state == stops;
  state = sets_off ? walks : stops;
  sprite = sets_off ? spr_stupidratprop1 : spr_stupidratprop2;
  if (sets_off) scale_x = -scale_x;
  alarms[changes_state] = chance_of_looks.whole(sets_off ? 60 : 80, 180);
}
void obj_ratprop::step() {
  // Turns before the speed is set, so that the rat already walks away from the wall in this frame.
  if (state == walks && touching<obj_solid>(x + facing(), y)) scale_x = -scale_x;
  hsp = state == walks ? 3 * facing() : 0;
  scr_collide();
}

// ---- The boat ----------------------------------------------------------------------------------

obj_cheeseboat::obj_cheeseboat() {
  sprite = spr_cheeseboat;
  grav = 0.4;
}

// ---- The dragon's shadow -----------------------------------------------------------------------

obj_cheesedragonshadow::obj_cheesedragonshadow() {
  sprite = spr_cheesedragonshadow;
  frame_speed = 0.35;
  tint = black;
  depth = 200;
}
void obj_cheesedragonshadow::room_start() {
  // The id is saved as the shadow appears, not when it has crossed the room, so leaving early also
  // uses it up.
  const bool is_first_time = global.baddieroom.add(id());
  if (!is_first_time) remove(*this);
}
void obj_cheesedragonshadow::step() {
  x += 6;
  // Waits until it is 500 pixels past the edge, so that a wide picture does not vanish in view.
  if (x > room_width() + 500) remove(*this);
}

// ---- The mascot --------------------------------------------------------------------------------

obj_KLV::obj_KLV() {
  sprite = spr_KLV;
  frame_speed = 0.1;
  depth = 50;
}
void obj_KLV::room_start() {
  // If the time has run out before the player comes in, the mascot is simply absent, without the
  // effect and sound that `step` gives.
  if (global.level_minutes > timer) global.saveroom.add(id());
  if (global.saveroom.holds(id())) return remove(*this);
  if (is_holiday(holidays::halloween)) sprite = spr_KLVhalloween;
}
void obj_KLV::step() {
  const auto* player = first<obj_player1>();
  const bool is_found = player && box_distance(*this, *player) <= 350;
  const bool is_too_late = global.level_minutes > timer;
  // Being found and running out of time end the same way: it teleports off and is saved as gone.
  // With no player, only the clock can do this.
  if (!is_found && !is_too_late) return;
  make<obj_parryeffect>(x, y - 50).sprite = spr_vavazuzteleporteffect;
  sound_event_one_shot_3d("event:/sfx/misc/teleporterstart", x, y);
  global.saveroom.add(id());
  remove(*this);
}
