/*
 * The bat has three states of its own and leaves the others to `obj_baddie`. It goes from its
 * roost into a swoop, from there home, and back to the roost. `hit` links the parts: a kick that
 * lands or a stun sets it, and the swoop reads it to turn home. Collision is decided anew in
 * `end_step`.
 */
#include "enemies/roster/flyers/bat.h"

#include "enemies/roster/flyers/homing.h"
#include "enemies/roster/kick.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_pepbat)

void obj_pepbat::create() {
  obj_baddie::create();
  use_collision = false;
}

void obj_pepbat::run_state() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  // These three states change `x` and `y` directly, so speed left over from another state is
  // cleared first.
  if (in(roosts, swoops, goes_home)) hsp = vsp = 0;
  if (state == states::stun) hit = true;  // afterwards it flies home
  switch (state) {
    case roosts: roost(*player); break;
    case swoops: swoop(*player); break;
    case goes_home: go_home(); break;
    default: obj_baddie::run_state();
  }
  sound_wings();
}

void obj_pepbat::roost(const obj_player& player) {
  hit = false;
  if (sprite == scaredspr) {
    --scaredbuffer;
    if (scaredbuffer <= 0) state = goes_home;
    return;
  }
  sprite = idlespr;
  if (sees(player, {.width = 150, .below = 200, .without_edge = true, .plumb = true})) walk_on();  // and swoops
}

void obj_pepbat::swoop(const obj_player& player) {
  sprite = walkspr;
  face(player);
  const bool is_near = sees(player, {.width = 70, .height = 29, .plumb = true});
  if (!is_near) fly_towards(*this, player.x, player.y, 3);
  const bool strayed = distance_between_points(x, y, start_x, start_y) > 800;
  if (hit || strayed) state = goes_home;
  // Cleared only after it was read above, so one hit ends one swoop.
  hit = false;
}

void obj_pepbat::go_home() {
  sprite = walkspr;
  // At equal `x` the sign would be 0 and squash the picture to no width, so the bat keeps its
  // side.
  if (x != start_x) scale_x = sign(start_x - x);
  const bool is_home = fly_home(*this, 5);
  if (is_home) state = roosts;
}

void obj_pepbat::sound_wings() {
  constexpr int wings_beat_on = 3;  // frame
  // One picture can stay up for several frames. The countdown keeps a single wingbeat from
  // sounding in each of them.
  if (sfxcooldown > 0) {
    --sfxcooldown;
  } else if (sprite == walkspr && picture() == wings_beat_on) {
    sound_event_one_shot_3d("event:/sfx/enemies/batwing", x, y);
    sfxcooldown = 10;
  }
}

// The kick. A bat that has hit a player with it flies home.
void obj_pepbat::let_go() {
  auto& kick = make<obj_pepgoblin_kickhitbox>(x, y);
  kick.baddieID = this;
  kick.on_hit = [this] { hit = true; };
  kick.sprite = spr_pepbat_kick;
  kick.scale_x = facing();
  kick.ahead = 0;
}

// A bat that is stunned inside a wall falls until it is out of the wall.
void obj_pepbat::end_step() {
  const bool falls = in(states::stun, states::staggered);
  const bool falls_in_wall = falls && touching<obj_solid>();
  use_collision = falls && !falls_in_wall;
  if (falls_in_wall) {
    // With collision off, the fall is done by hand here, and gravity stops adding speed at 10
    // pixels a frame.
    grounded = false;
    x += hsp;
    y += vsp;
    vsp = std::min(vsp + grav, 10.0);
  }
  obj_baddie::end_step();
}
