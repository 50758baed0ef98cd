/*
 * Paints enemies and players from one persistent instance, which reads their fields without
 * changing them. Each call of `draw` goes through the enemies first, then obj_player2, then
 * obj_player1, so a later figure covers an earlier one where they overlap. Hidden figures, and
 * those outside the camera by more than the margin of 32, are skipped.
 */
#include "presentation/draw_controller.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "player/core/player.h"

DEFINE_KIND(obj_drawcontroller)

void obj_drawcontroller::create() {
  // A second instance removes itself before it becomes persistent; two would paint every figure
  // twice.
  if (first<obj_drawcontroller>() != this) return remove(*this);
  persistent = true;
  depth = -7;  // everybody whom it draws lies there
}

static void draw_enemy(const obj_baddie& enemy) {
  if (!enemy.visible || !enemy.bbox_in_camera(32)) return;
  // The two horizontal scales multiply: an xscale of -1 with a scale_x of 1.5 gives -1.5, mirrored
  // and widened.
  draw::sprite(enemy.sprite, enemy.frame, enemy.x, enemy.y,
               {.scale_x = enemy.xscale * enemy.scale_x,
                .scale_y = enemy.yscale,
                .angle = enemy.angle,
                .tint = enemy.tint,
                .alpha = enemy.alpha,
                .effect = enemy.usepalette ? draw::palette(enemy.spr_palette, enemy.paletteselect) : draw::Effect{}});
}

static void draw_player(const obj_player& player) {
  if (!player.visible || player.state == states::titlescreen || !player.bbox_in_camera(32)) return;
  draw::sprite(player.sprite, player.frame, player.x, player.y,
               {.scale_x = player.xscale * player.scale_xs,
                .scale_y = player.yscale * player.scale_ys,
                .angle = player.angle,
                .tint = player.tint,
                .alpha = player.alpha,
                .effect = draw::palette(player.spr_palette, player.paletteselect)});
}

void obj_drawcontroller::draw() {
  for (auto& enemy : all<obj_baddie>()) draw_enemy(enemy);
  for (auto& player : all<obj_player2>()) draw_player(player);
  for (auto& player : all<obj_player1>()) draw_player(player);
}
