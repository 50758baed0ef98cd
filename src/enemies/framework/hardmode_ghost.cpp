#include "enemies/framework/hardmode_ghost.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_hardmode_ghost)

void obj_hardmode_ghost::create() {
  sprite = spr_hardmode_ghost;
  frame_speed = 0.35;
  depth = -108;
  alpha = 0.8;
  fake_y_ = y;
  random_buffer = 300 + chance.whole(-121, 120);  // 3 to 7 seconds
}

void obj_hardmode_ghost::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  float_above(*player);
  --random_buffer;
  if (random_buffer > 0) return;
  const bool in_wall = first_at<obj_solid>(x, y) || first_at<obj_slope>(x, y);
  if (!in_wall && !any_on_line<obj_solid>({x, y}, {player->x, player->y})) drop_enemy();
}

// Swings to and fro 118 to 192 pixels above the player. Under a low roof it swings 46 to 120 pixels below the roof.
void obj_hardmode_ghost::float_above(const obj_player& player) {
  constexpr double highest = 270, swing = 288;  // pixels above the player, and to either side of him
  const auto* roof = first_on_line<obj_solid>({player.x, player.y}, {player.x, player.y - highest});
  constexpr double into_roof = 32, least_drop = 78, most_drop = 152;  // pixels
  const double hangs_from = roof ? roof->box().bottom - player.y - into_roof : -highest;
  x = player.x + Wave(-swing, swing, 10, 0);
  y = player.y + player.vsp + Wave(hangs_from + least_drop, hangs_from + most_drop, 1, 0);
  fake_y_ = Approach(fake_y_, y, 5);
}

// From 300 to 420 without heat. At the highest heat, which is 3, no more than 180.
static int frames_to_next_drop() {
  const int heat = global.heatmeter_threshold;
  return 300 - 50 * heat + chance.whole(-60 * heat, 120 - 30 * heat);
}

void obj_hardmode_ghost::drop_enemy() {
  const std::vector<Kind*> kinds = breeds_with(&Breed::dropped_by_ghost);
  auto& enemy = static_cast<obj_baddie&>(make(*chance.one_of(kinds), x, y));
  enemy.important = true;
  enemy.state = states::stun;
  enemy.stunned = 50;
  enemy.vsp = 0;
  random_buffer = frames_to_next_drop();
}

void obj_hardmode_ghost::draw() { draw::sprite(sprite, frame, x, fake_y_, {.alpha = alpha}); }
