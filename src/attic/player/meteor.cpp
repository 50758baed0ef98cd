// The player as a meteor, as in earlier editions. Only the console turns him into one.

#include "enemies/framework/baddie.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

// The impact throws up all enemies in view.
static void hit_wall_as_meteor(obj_player& player) {
  player.show(spr_meteorpep_land);
  player.movespeed = 0;
  shake(10, 30);
  for (auto& enemy : all<obj_baddie>()) {
    if (!point_in_camera(enemy.x, enemy.y)) continue;
    enemy.vsp = -7;
    enemy.hsp = 0;
  }
}

// The meteor flies against the way that the player faces, faster and faster, until it hits a wall.
static void scr_player_meteorpep(obj_player& player) {
  player.vsp = 0;
  player.landAnim = true;
  player.frame_speed = 0.35;
  if (player.ended(spr_meteorpep_impact)) player.sprite = spr_meteorpep_flying;
  const bool flies = player.sprite == spr_meteorpep_flying;
  if (flies && player.movespeed <= 20) ++player.movespeed;
  player.hsp = flies ? std::floor(-player.xscale * player.movespeed) : 0;
  if (meets_wall(player, sign(player.hsp))) hit_wall_as_meteor(player);
  if (player.ended(spr_meteorpep_land)) player.state = states::normal;
}

static const AddedRows<StateRow> meteor = {
    {states::meteorpep, scr_player_meteorpep},
};
