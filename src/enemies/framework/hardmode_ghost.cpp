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
  random_buffer = chance.whole(179, 420);
}

bool obj_hardmode_ghost::has_free_way_to(const obj_player& player) const {
  const bool is_in_wall = first_at<obj_solid>(x, y) || first_at<obj_slope>(x, y);
  return !is_in_wall && !any_on_line<obj_solid>({x, y}, {player.x, player.y});
}

void obj_hardmode_ghost::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  float_above(*player);
  --random_buffer;
  if (random_buffer <= 0 && has_free_way_to(*player)) drop_enemy();
}

// The height below which the ghost swings, in pixels from the player: far above him, or just inside a lower roof.
static double ceiling_over(const obj_player& player) {
  constexpr double highest = 270, into_roof = 32;  // pixels
  const auto* roof = first_on_line<obj_solid>({player.x, player.y}, {player.x, player.y - highest});
  return roof ? roof->box().bottom - player.y - into_roof : -highest;
}

void obj_hardmode_ghost::float_above(const obj_player& player) {
  constexpr double across = 288;                      // pixels to either side of the player
  constexpr double least_drop = 78, most_drop = 152;  // pixels below the ceiling
  const double ceiling = ceiling_over(player);
  x = player.x + Wave(-across, across, 10, 0);
  y = player.y + player.vsp + Wave(ceiling + least_drop, ceiling + most_drop, 1, 0);
  fake_y_ = Approach(fake_y_, y, 5);
}

static int frames_to_next_drop() {
  struct Span {
    int shortest, longest;  // frames; below 0: at once
  };
  constexpr Span by_heat[] = {{300, 420}, {190, 340}, {80, 260}, {-30, 180}};
  const Span& span = by_heat[std::clamp<int>(global.heatmeter_threshold, 0, std::size(by_heat) - 1)];
  return chance.whole(span.shortest, span.longest);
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
