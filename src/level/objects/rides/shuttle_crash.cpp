/*
 * Brings the shuttle down onto its stop and bursts it there. Each step moves it towards the stop's
 * height, and once it is near enough, the crash throws out the player, shakes the view, scatters
 * the wreckage and removes the shuttle. The maker has to set `stop` before the first step, as a
 * shuttle without one removes itself. What is scattered moves on by itself: parts fly straight on,
 * and slimes hop until they have left the room.
 */
#include "level/objects/rides/shuttle_crash.h"

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/piece.h"
#include "level/objects/toys/props.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_spaceshuttletrans)
DEFINE_KIND(obj_tinyslimedude)
DEFINE_KIND(obj_shuttleparts)

obj_spaceshuttletrans::obj_spaceshuttletrans() {
  sprite = spr_shuttlemove;
  frame_speed = 0.35;
  // Turns the picture upside down, so that the nose points at the ground.
  scale_y = -1;
  depth = -100;
}

static void scatter_parts(const obj_player& player) {
  // The index picks both picture and direction: part 0 flies right, part 2 flies up, because y
  // grows downwards.
  static constexpr Point speeds[] = {{20, 0}, {-20, 0}, {0, -20}, {0, 20}};
  for (int piece = 0; piece < 4; ++piece) {
    auto& part = make<obj_shuttleparts>(player.x, player.y);
    part.frame = piece;
    part.hsp = speeds[piece].x;
    part.vsp = speeds[piece].y;
  }
}

void obj_spaceshuttletrans::step() {
  const bool is_empty = end_interrupted_ride(states::shuttleride);
  if (!stop || is_empty) return remove(*this);
  y = Approach(y, stop->y, 40);
  constexpr int height_of_nose = 18;  // pixels
  // With the stop at y = 400 the crash needs y > 382. A shuttle at 380 flies on for one more
  // frame, and then it reaches 400.
  const bool is_down = y > stop->y - height_of_nose;
  if (is_down) crash(*first<obj_player1>());
}

void obj_spaceshuttletrans::crash(obj_player& player) {
  throw_out(player);
  shake(50, 80);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.shaken()) enemy.hop_stunned();
  if (stop->ground) scatter_ground();
  scatter_parts(player);
  make<obj_playerexplosion>(player.x, player.y);
  // Comes last, after `scatter_ground` has read the shuttle's place and its stop.
  remove(*this);
}

void obj_spaceshuttletrans::throw_out(obj_player& player) const {
  player.state = states::bump;
  player.show(player.isvavevar ? spr_player_ratmountbump : player.spr_rockethitwall);
  player.frame_speed = 0.35;
  player.xscale = sign(stop->scale_x);
  player.visible = true;
  player.flash = false;
  player.hsp = 0;
  player.vsp = -11;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
}

static void scatter_slimes(const Instance& shuttle) {
  for (int i = 0; i < 4; ++i) {
    auto& slime = make<obj_tinyslimedude>(shuttle.x, shuttle.y);
    slime.vsp = chance_of_looks.real(-10, -5);
    slime.hsp = chance_of_looks.real(-5, 5);
    slime.scale_x = chance_of_looks.one_of({-1, 1});
  }
}

static void scatter_bubbles(const Instance& shuttle) {
  for (int i = 0; i < 5; ++i) {
    const Point place = somewhere_near(shuttle, 50);
    make<obj_olivebubbledeco>(place.x, place.y);
  }
}

void obj_spaceshuttletrans::scatter_ground() const {
  const Sprite ground = stop->ground;
  for (int i = 0; i < 5; ++i) create_debris(x + chance_of_looks.whole(-20, 20), y + 40, ground);
  // These two grounds give something extra. Other ground gives its debris alone.
  if (ground == spr_shuttle_cheesedebris) scatter_slimes(*this);
  if (ground == spr_shuttle_olivedebris) scatter_bubbles(*this);
}

// ---- Slimes and parts on their way -------------------------------------------------------------

obj_tinyslimedude::obj_tinyslimedude() {
  sprite = mask = spr_tinyslime_idle;
  frame_speed = 0.25;
  depth = -7;
}

// Hops. The numbers are drawn from `chance`, although only the eye sees them, because recorded runs count on that.
void obj_tinyslimedude::alarm(int) {
  vsp = chance.real(-14, -10);
  // It hops the way it faces, so a slime that a wall has turned round hops away from that wall.
  hsp = facing() * chance.real(3, 6);
  sprite = spr_tinyslime_jump;
  create_debris(x, y + 40, spr_slimedebris);
  alarms[hops] = chance.whole(200, 250);
}

void obj_tinyslimedude::step() {
  if (stands()) {
    hsp = 0;
    sprite = spr_tinyslime_idle;
  } else if (vsp > 0 && sprite == spr_tinyslime_jump) {
    sprite = spr_tinyslime_fall;
  }
  // Looks one pixel ahead before `scr_collide` deals with the wall: a speed of 5 against a wall on
  // the right becomes -5, and the picture turns too.
  const bool flies_into_wall = !grounded && hsp != 0 && scr_solid(x + sign(hsp), y);
  if (flies_into_wall) {
    hsp = -hsp;
    scale_x = sign(hsp);
  }
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

obj_shuttleparts::obj_shuttleparts() {
  sprite = spr_shuttleparts;
  frame_speed = grav = 0;
  depth = -10;
}

void obj_shuttleparts::step() {
  // Moves without `scr_collide`, so walls do not hold a part up.
  x += hsp;
  y += vsp;
  angle += 5;
  if (outside_view(48)) remove(*this);
}
