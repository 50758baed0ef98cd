/*
 * Lets an enemy hold a player by keeping him in `states::actor`, and checks each frame whether the
 * hold still stands. When it ends, `clean_up` lets the player fall, unless something else has
 * already changed his state.
 */
#include "enemies/framework/grip.h"

#include "frame/solids.h"
#include "player/core/player.h"

DEFINE_KIND(obj_grip)

void knock_back(obj_player& player, double hsp, double vsp) {
  player.state = states::bump;
  player.show(player.spr_bump);
  player.hsp = hsp;
  player.vsp = vsp;
}

obj_grip& obj_grip::take(obj_baddie& holder, obj_player& player, Sprite look) {
  auto& grip = make<obj_grip>(holder.x, holder.y);
  grip.held_by = holder;
  grip.holders_state = holder.state;
  grip.held_player = player;
  player.state = states::actor;
  player.show(look);
  player.frame_speed = 0.35;
  player.movespeed = player.hsp = player.vsp = 0;
  return grip;
}

obj_player* obj_grip::held() const {
  return held_player && held_player->state == states::actor ? held_player.get() : nullptr;
}

void obj_grip::end_step() {
  obj_player* player = held();
  if (!player || !held_by || held_by->state != holders_state) return remove(*this);
  player->hsp = player->vsp = 0;
  x = held_by->x;
  y = held_by->y;
}

// A player who is inside a wall is let go where the enemy stood.
void obj_grip::clean_up() {
  obj_player* player = held();
  if (!player) return;
  // The grip's own position serves here, as `end_step` last copied it from the enemy, who may be
  // gone by now.
  if (player->touching<obj_solid>()) {
    player->x = x;
    player->y = y;
  }
  player->state = states::jump;
  player->show(player->spr_fall);
}
