#include "enemies/roster/throwers/cheeseball.h"

#include "frame/utilities.h"
#include "level/objects/movers/bouncers.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_cheeseballspawner)
DEFINE_KIND(obj_cheeseball)

// ---- The giant slime ---------------------------------------------------------------------------

void obj_cheeseballspawner::create() {
  sprite = spr_cheeseballspawner_idle;
  mask = spr_baddiespawner;
  frame_speed = 0.35;
  depth = 1;
}

void obj_cheeseballspawner::step() {
  --refresh;
  if (sprite == spr_cheeseballspawner_idle) look_for_player();
  else burp();
}

void obj_cheeseballspawner::look_for_player() {
  constexpr double sees = 400;  // pixels
  const auto* player = first<obj_player1>();
  if (refresh > 0 || !player || !distance_to_pos(x, y, player->x, player->y, sees, sees)) return;
  show(spr_cheeseballspawner_burp);
  has_spat = false;
}

void obj_cheeseballspawner::burp() {
  constexpr int spits_on = 1;  // the frame of the burp in which the ball comes out
  if (!has_spat && picture() == spits_on) {
    has_spat = true;
    spit();
  } else if (at_last_frame()) {
    sprite = spr_cheeseballspawner_idle;
    refresh = 100;
  }
}

void obj_cheeseballspawner::spit() {
  sound_event_one_shot_3d("event:/sfx/enemies/burp", x, y);
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  auto& ball = make<obj_cheeseball>(x + 10 * sign(scale_x), y - 6);
  ball.scale_x = sign(scale_x);
  ball.vsp = -5;
}

// ---- The cheese ball ---------------------------------------------------------------------------

void obj_cheeseball::create() {
  sprite = spr_cheeseball_roll;
  frame_speed = 0.35;
  grav = 0.7;
}

void obj_cheeseball::crumble(int pieces) {
  if (!bbox_in_camera(10)) return;
  for (int i = 0; i < pieces; ++i)
    create_debris(x + chance_of_looks.real(-8, 8), y + feet_below, spr_cheeseball_debris);
}
void obj_cheeseball::burst() {
  crumble(8);
  remove(*this);
}

void obj_cheeseball::step() {
  constexpr int slowest = 4;  // pixels a frame
  hsp = (slowest + bounces_left) * scale_x;
  if (stands()) {
    vsp = touching<obj_tomatoblock>(x, y + 1) ? -11 : -bounces_left;
    --bounces_left;
    crumble(2);
  }
  const bool meets_wall = !scr_slope() && scr_solid(x + scale_x, y);
  if (bounces_left == 0 || meets_wall) return burst();
  scr_collide();
  if (outside_room(100)) remove(*this);
}

static void carry_off(obj_player& player, const obj_cheeseball& ball) {
  player.state = states::cheeseball;
  player.x = ball.x;
  player.y = ball.y;
  player.xscale = ball.scale_x;
  player.hsp = ball.hsp;
  player.vsp = ball.vsp;
  player.movespeed = 8;
}

// The armour of a knight who charges is too much for the ball: it only bursts.
void obj_cheeseball::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  const bool charges = player.is(traits::knight) && player.state != states::knightpepbump;
  if (!charges && player.state != states::cheeseball) carry_off(player, *this);
  burst();
}

void obj_cheeseball::touch(obj_sidesuperspring& spring) {
  scale_x = sign(spring.scale_x);
  spring.bounce();
}
