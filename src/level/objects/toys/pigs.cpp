/*
 * Lets a pig wander at random, run during the panic and pose while the player taunts. Each step
 * first settles whether it poses, and only a strolling pig gets a new speed and collides. The end
 * of the taunt sets it strolling again, so one taunt brings one pose.
 */
#include "level/objects/toys/pigs.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/solids.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_pigcitizen)

obj_pigcitizen::obj_pigcitizen() {
  sprite = spr_pigcitizen_male_walk;
  depth = 8;
}

void obj_pigcitizen::step() {
  const auto* player = first<obj_player1>();
  const bool player_taunts = player && player->state == states::backbreaker;
  if (!player_taunts) state = strolls;
  else if (state == strolls && bbox_in_camera(50)) pose(*player);
  if (state == poses) return;  // stands still, even in the air, and keeps its speeds
  stroll();
  scr_collide();
}

void obj_pigcitizen::stroll() {
  --randombuffer;
  // Comes before the panic check, which overwrites the chosen speed: a panicking pig may change
  // direction but does not pause.
  if (randombuffer <= 0) choose_way();
  if (global.panic) {
    sprite = male ? spr_pigcitizen_male_panic : spr_pigcitizen_female_panic;
    frame_speed = 0.35;
    movespeed = 5;
  } else {
    sprite = male ? spr_pigcitizen_male_walk : spr_pigcitizen_female_walk;
    frame_speed = 0.15;
    if (movespeed == 0) frame = 0;
  }
  const double ahead = x + facing();
  // A slope is no reason to turn, though it may count as solid: the pig walks onto it.
  if (touching<obj_solid>(ahead, y) && !touching<obj_slope>(ahead, y)) scale_x = -scale_x;
  hsp = facing() * movespeed;
}

void obj_pigcitizen::choose_way() {
  randombuffer = global.panic ? chance.whole(40, 160) : chance.whole(80, 130);
  scale_x = chance.one_of({-1, 1});
  const bool walks = chance.whole(0, 100) > 50;
  movespeed = walks ? 1 : 0;
}

void obj_pigcitizen::pose(const obj_player& player) {
  state = poses;
  sprite = male ? spr_pigcitizen_male_pose : spr_pigcitizen_female_pose;
  if (player.x != x) scale_x = sign(player.x - x);
  sound_event_one_shot_3d("event:/sfx/voice/pigphoto", x, y);
  // `add` tells whether the id is new, so a pig sends its notice once, while it poses and calls
  // out at every taunt.
  const bool is_first_time = global.saveroom.add(id());
  if (is_first_time) notification_push(Notice::pig_posed, {current_room(), *this});
}

// Draws the pig a little higher, so that its feet stand on the ground.
void obj_pigcitizen::draw() { draw::sprite(sprite, frame, x, y - 3, {.scale_x = scale_x}); }
