/*
 * Hovers over the first player and drops a stunned enemy once a countdown has run out and no solid
 * lies between them. Each drop draws the next countdown from a range that the heat meter picks, so
 * more heat tends to bring enemies faster. Enemies start from the real `y`; only the picture uses
 * the smoothed `fake_y`.
 */
#include "enemies/framework/hardmode_ghost.h"

#include "enemies/framework/baddie.h"
#include "enemies/framework/swing.h"
#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_hardmode_ghost)

namespace {
// The time until the ghost drops an enemy, by chance
struct Pause {
  int shortest, longest;  // frames; below 0: none
  int length() const { return chance.whole(shortest, longest); }
};
constexpr Pause before_first{179, 420};
constexpr Pause by_heat[] = {{300, 420}, {190, 340}, {80, 260}, {-30, 180}};  // by the level of the heat meter
}  // namespace

void obj_hardmode_ghost::create() {
  sprite = spr_hardmode_ghost;
  frame_speed = 0.35;
  depth = -108;
  alpha = 0.8;
  fake_y = y;
  random_buffer = before_first.length();
}

void obj_hardmode_ghost::step() {
  if (!global.hardmode) return remove(*this);
  constexpr Swing way{.seconds = 10, .height = 270, .into_ceiling = 32, .most_drop = 152};
  const auto* player = first<obj_player1>();
  if (!player) return;
  const Point place = way.place_over(*player);
  x = place.x;
  y = place.y;
  fake_y = Approach(fake_y, y, 5);
  --random_buffer;
  // The countdown runs on below 0 while the way is blocked, so the enemy drops in the first frame
  // in which it is free.
  if (random_buffer <= 0 && has_free_way_to(*player)) drop_enemy();
}

bool obj_hardmode_ghost::has_free_way_to(const obj_player& player) const {
  const bool is_in_wall = first_at<obj_solid>(x, y) || first_at<obj_slope>(x, y);
  return !is_in_wall && !any_on_line<obj_solid>({x, y}, {player.x, player.y});
}

void obj_hardmode_ghost::drop_enemy() {
  const std::vector<Kind*> kinds = breeds_with(&Breed::dropped_by_ghost);
  auto& enemy = static_cast<obj_baddie&>(make(*chance.one_of(kinds), x, y));
  enemy.important = true;
  enemy.state = states::stun;
  enemy.stunned = 50;
  enemy.vsp = 0;
  // A level of 5 counts as 3. A draw of -12 there lets the ghost drop again in the very next
  // frame.
  const int heat = std::clamp<int>(global.heatmeter_threshold, 0, std::size(by_heat) - 1);
  random_buffer = by_heat[heat].length();
}

void obj_hardmode_ghost::draw() { draw::sprite(sprite, frame, x, fake_y, {.alpha = alpha}); }
