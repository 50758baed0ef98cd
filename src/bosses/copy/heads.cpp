/*
 * Throws heads and moves them frame by frame. A thrown head flies level, rebounds off the first
 * wall and drops; then a clone's head bursts, while the copy's slides to a halt and waits to be
 * fetched. The flags `thrown` and `clone`, which the throw sets, choose the branch in each frame.
 * A lost head merely tumbles out of the room.
 */
#include "bosses/copy/heads.h"

#include "bosses/copy/clones.h"
#include "bosses/fight/boss_effects.h"
#include "bosses/fight/out_of_wall.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepephead)
DEFINE_KIND(obj_fakepepheaddebris)

void draw_in_players_clothes(const Instance& head) {
  draw::sprite(head.sprite, head.frame, head.x, head.y,
               {.scale_x = head.scale_x, .angle = head.angle, .effect = players_clothes()});
}

// ---- A thrown head -----------------------------------------------------------------------------

obj_fakepephead& throw_head(const Thing& from) {
  sound_event_one_shot_3d("event:/sfx/fakepep/headthrow", from.x, from.y);
  auto& head = make<obj_fakepephead>(from.x, from.y - 20);
  head.thrown = true;
  head.clone = from.is<obj_fakepepclone>();
  head.scale_x = from.facing();
  return head;
}

obj_fakepephead::obj_fakepephead() {
  sprite = spr_headprojectile;
  frame_speed = 0.35;
}
void obj_fakepephead::create() {
  move_out_of_wall(*this);
  plan_next_copy();
}

void obj_fakepephead::step() {
  // Flight is tested before the floor, so a head that skims the ground flies on instead of
  // landing.
  if (thrown) fly();
  else if (grounded && clone) return destroy(*this);
  else if (grounded) come_to_rest();
  scr_collide();
}

void obj_fakepephead::fly() {
  hsp = 15 * facing();
  // Keeps the flight level, whatever fall speed has been gained.
  vsp = 0;
  const bool strikes_wall = scr_solid(x + facing(), y);
  if (!strikes_wall) return;
  thrown = false;
  // Turns first, so that facing() points away from the wall: a head that flew right leaves with
  // hsp -4.
  scale_x = -scale_x;
  hsp = 4 * facing();
  vsp = -4;
}

// The rebound speed of 4 is gone after 8 frames on the floor. The copy starts its headless run
// only once the head stands.
void obj_fakepephead::come_to_rest() {
  hsp = Approach(hsp, 0, 0.5);
  sprite = spr_headprojectile_idle;
}

// Over a pattern, a clone's head is pale red like the clone itself.
void obj_fakepephead::draw() {
  draw_in_players_clothes(*this);
  const auto* player = first<obj_player1>();
  const bool covers_pattern = clone && player && player->paletteselect == patterned_clothes;
  if (covers_pattern)
    draw::sprite(sprite, frame, x, y, {.scale_x = scale_x, .effect = clothes(spr_player_palette, pale_red)});
}
void obj_fakepephead::destroyed() {
  if (clone) create_particle(x, y, Puff::poof);
}

// ---- A lost head -------------------------------------------------------------------------------

obj_fakepepheaddebris::obj_fakepepheaddebris() {
  sprite = spr_headprojectile;
  frame_speed = 0.35;
  depth = -20;
  grav = 0.4;
}
void obj_fakepepheaddebris::create() {
  hsp = chance_of_looks.real(-4, 4);
  vsp = chance_of_looks.real(-5, -2);
}
void obj_fakepepheaddebris::step() {
  // No collision is tested, so the head falls through floors until it has left the room.
  x += hsp;
  y += vsp;
  gain_fall_speed();
  if (outside_room()) remove(*this);
}
