/*
 * Draws enemies in two passes over all of them: draw_enemies for the sprites, draw_enemy_flashes
 * for the white shapes of those with a flash. Both take scale and angle from look_of and height
 * from shown_y, so a flash has the outline of its enemy. The way a player holds an enemy changes
 * its pose, which the two predicates find out through holder_of.
 */
#include "presentation/watchers/draw_enemies.h"

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "presentation/scenery/darkness.h"

bool is_in_picture(const Thing& thing) { return thing.visible && thing.bbox_in_camera(32); }

// Outside the grabbed state the answer is null, which makes both predicates below false.
static const obj_player* holder_of(const obj_baddie& enemy) {
  return enemy.state == states::grabbed ? enemy.holder() : nullptr;
}

bool enemy_is_superslam(const obj_baddie& enemy) {
  const obj_player* holder = holder_of(enemy);
  return holder && holder->within(states::superslam);
}
bool enemy_is_swingding(const obj_baddie& enemy) {
  const obj_player* holder = holder_of(enemy);
  return holder && holder->within(states::grab) && holder->sprite == holder->spr_swingding;
}

static draw::Look look_of(const obj_baddie& enemy) {
  const double yscale = enemy_is_superslam(enemy) ? -enemy.yscale : enemy.yscale;
  return {.scale_x = enemy.xscale * enemy.scale_x, .scale_y = yscale, .angle = enemy.angle, .tint = enemy.tint,
          .alpha = enemy.alpha};
}
// The 18 pixels go with the flip in look_of: both depend on the same superslam test.
static double shown_y(const obj_baddie& enemy) {
  constexpr double lower_upside_down = 18;  // pixels
  return enemy.y + enemy.lowered() + (enemy_is_superslam(enemy) ? lower_upside_down : 0);
}

static void draw_health(const obj_baddie& enemy) {
  constexpr double width = 32, height = 5;
  const double left = enemy.x - width / 2, top = enemy.y - 50;
  draw::pen.colour = black;
  draw::rectangle(left - 1, top - 1, width + 2, height + 2);
  draw::pen.colour = {255, 0, 0};
  // With hp 12 and maxhp 8, full is 12 and the bar stays at 32 pixels; with hp 2 it is 8 pixels
  // wide.
  const double full = std::max(enemy.maxhp, enemy.hp);
  draw::rectangle(left, top, width * std::clamp(enemy.hp / full, 0.0, 1.0), height);
  draw::pen.colour = white;
}

static Colour tint_of(const obj_baddie& enemy) {
  constexpr Colour elite_yellow{255, 255, 0};
  return enemy.elite && !enemy.breed->is_boss ? elite_yellow : enemy.tint;
}

void draw_enemy(const obj_baddie& enemy, bool show_health, bool use_palette, Colour colour) {
  draw::Look look = look_of(enemy);
  // A colour given by the caller is darkened like the enemy's own.
  look.tint = get_dark(colour == white ? tint_of(enemy) : colour, enemy);
  if (use_palette) look.effect = clothes_of(enemy);
  draw::sprite(enemy.sprite, enemy.frame, enemy.x, shown_y(enemy), look);
  if (show_health) draw_health(enemy);
  enemy.draw_over(shown_y(enemy), look);
}

void draw_enemies() {
  for (auto& enemy : all<obj_baddie>())
    if (!enemy.draws_itself() && is_in_picture(enemy)) draw_enemy(enemy, global.kungfu);
}

// Enemies with draws_itself flash here too, though draw_enemies skips them.
void draw_enemy_flashes() {
  for (auto& enemy : all<obj_baddie>()) {
    if (!enemy.flash || !is_in_picture(enemy)) continue;
    draw::Look look = look_of(enemy);
    look.effect = hit_flash;
    draw::sprite(enemy.sprite, enemy.frame, enemy.x, shown_y(enemy), look);
  }
}
