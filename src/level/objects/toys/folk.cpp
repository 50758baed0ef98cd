#include "level/objects/toys/folk.h"

#include "bosses/floor/vigilante.h"
#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/strikes.h"
#include "level/objects/piece.h"
#include "player/core/followers.h"
#include "sprites.h"

DEFINE_KIND(obj_cow)
DEFINE_KIND(obj_farmerparent)
DEFINE_KIND(obj_farmerpeasanto)
DEFINE_KIND(obj_farmer2)
DEFINE_KIND(obj_farmer3)
DEFINE_KIND(obj_pigcitizen)

// ---- The cow -----------------------------------------------------------------------------------

obj_cow::obj_cow() {
  sprite = spr_cow_idle;
  frame_speed = 0.35;
}
void obj_cow::add_touches(Kind& kind) {
  add_touch_rows<obj_cow, obj_morthitbox, obj_baddiecollisionbox, obj_player>(kind);
}

void obj_cow::step() {
  if (state == runs) return run();
  if (blockinst) return;
  blockinst = make<obj_solid>(x, y);
  blockinst->sprite = spr_cow_idle;
  blockinst->scale_x = scale_x;
}

void obj_cow::touch(obj_morthitbox&) {
  state = runs;
  sprite = spr_cow_run;
  scale_x = first<obj_player1>()->facing();
  movespeed = 6;
  if (blockinst) remove(*blockinst);
}

void obj_cow::run() {
  movespeed = Approach(movespeed, 8, 0.5);
  hsp = facing() * movespeed;
  const double ahead = x + facing();
  for (auto& rat : all_touching<obj_ratblock>(ahead, y))
    if (!rat.tumbles()) destroy(rat);
  scr_destroy_destructibles(*this, hsp, 0);
  if (scr_solid(ahead, y) && (!touching<obj_slope>(ahead, y) || scr_solid(ahead, y - 2))) {
    scale_x = -scale_x;
    hsp = 0;
  }
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

void obj_cow::touch(obj_baddiecollisionbox& contact_box) {
  const auto& enemy = contact_box.baddieID;
  if (enemy && enemy->destroyable && !enemy->invincible && !enemy->is<obj_vigilanteboss>()) destroy(*enemy);
}

void obj_cow::touch(obj_player& player) {
  if (player.state != states::ridecow && player.vsp > 0 && !player.overlaps(*this, player.x, player.y - player.vsp))
    player.has_duva = player.is(traits::with_hen);
}

// ---- Farmers -----------------------------------------------------------------------------------

obj_farmerparent::obj_farmerparent(int slot) : pos(slot) {
  sprite = std::array{spr_farmerpeasanto, spr_farmer2, spr_farmer3}[pos];
}

void obj_farmerparent::room_start() {
  Pickup::room_start();
  if (global.hasfarmer[pos]) remove(*this);
}

void obj_farmerparent::touched_by(obj_player& player) {
  Kind& follower = *std::array{&obj_farmer1follow::kind, &obj_farmer2follow::kind, &obj_farmer3follow::kind}[pos];
  remove(*this);
  global.hasfarmer[pos] = true;
  player.farmerpos = pos;
  if (!following_has_follower(follower)) make(follower, x, y);
}

// ---- Pigs --------------------------------------------------------------------------------------

obj_pigcitizen::obj_pigcitizen() {
  sprite = spr_pigcitizen_male_walk;
  depth = 8;
}

void obj_pigcitizen::step() {
  const auto* player = first<obj_player1>();
  if (!player || player->state != states::backbreaker) state = strolls;
  else if (state == strolls && bbox_in_camera(50)) pose(*player);
  if (state != strolls) return;  // in the air too, and its speeds wait
  stroll();
  scr_collide();
}

void obj_pigcitizen::stroll() {
  if (--randombuffer <= 0) {
    randombuffer = global.panic ? chance.whole(40, 160) : chance.whole(80, 130);
    scale_x = chance.one_of({-1, 1});
    movespeed = chance.whole(0, 100) > 50;
  }
  if (global.panic) {
    sprite = male ? spr_pigcitizen_male_panic : spr_pigcitizen_female_panic;
    frame_speed = 0.35;
    movespeed = 5;
  } else {
    sprite = male ? spr_pigcitizen_male_walk : spr_pigcitizen_female_walk;
    frame_speed = 0.15;
    if (movespeed == 0) frame = 0;
  }
  if (touching<obj_solid>(x + facing(), y) && !touching<obj_slope>(x + facing(), y)) scale_x = -scale_x;
  hsp = facing() * movespeed;
}

void obj_pigcitizen::pose(const obj_player& player) {
  state = poses;
  sprite = male ? spr_pigcitizen_male_pose : spr_pigcitizen_female_pose;
  if (player.x != x) scale_x = sign(player.x - x);
  sound_event_one_shot_3d("event:/sfx/voice/pigphoto", x, y);
  if (global.saveroom.add(id())) notification_push(Notice::pig_posed, {current_room(), *this});
}

void obj_pigcitizen::draw() { draw::sprite(sprite, frame, x, y - 3, {.scale_x = scale_x}); }
