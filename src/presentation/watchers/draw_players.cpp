/*
 * Draws the players in separate passes for bodies, flashes and heat copies. For each body,
 * draw_player stacks its layers from back to front: the clothed sprite, the jetpack's glow, an
 * enemy held on the near side, and the pistol's charge. Bodies and flashes go through for_players,
 * which fixes the order between the two players.
 */
#include "presentation/watchers/draw_players.h"

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/heat_copies.h"
#include "player/core/looks.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "presentation/scenery/darkness.h"
#include "presentation/watchers/draw_enemies.h"
#include "sprites.h"

// In these pictures of a slam or a swing, the held enemy is on the near side of the player.
static bool passes_in_front(const obj_baddie& held, const obj_player& player) {
  // The frames differ by move: 5 to 7 in a superslam, up to 2 in a swing.
  const int picture = player.picture();
  const bool is_slammed_past = player.state == states::superslam && picture >= 5 && picture <= 7;
  const bool is_swung_past = enemy_is_swingding(held) && picture <= 2;
  return is_slammed_past || is_swung_past;
}

draw::Effect jetpack_glow(const obj_player& player) {
  constexpr int glow = 2;  // a column of the palette
  return clothes(player.spr_palette, glow, pattern_of(player));
}

static void draw_player(const obj_player& player) {
  draw::Look look{.scale_x = player.xscale * player.scale_xs, .scale_y = player.scale_ys, .angle = player.angle,
                  .tint = get_dark(player.tint, player), .alpha = player.alpha, .effect = clothes_of(player)};
  const Sprite picture = player.likeness(player.sprite);
  draw::sprite(picture, player.frame, player.x, player.y, look);
  if (global.noisejetpack) {
    // Only the effect changes, so the glow keeps the body's pose, tint and alpha.
    look.effect = jetpack_glow(player);
    draw::sprite(picture, player.frame, player.x, player.y, look);
  }
  const auto* held = player.baddiegrabbedID ? player.baddiegrabbedID.get()->as<obj_baddie>() : nullptr;
  // draw_enemies does not leave out held enemies, so this is an additional drawing, placed over
  // the player.
  if (held && passes_in_front(*held, player)) draw_enemy(*held, global.kungfu);
  constexpr int charge_begins_to_show = 4;
  // The charge is also the frame number, so the first picture shown is frame 4.
  if (global.pistol && player.pistolcharge >= charge_begins_to_show)
    draw::sprite(spr_revolvercharge, player.pistolcharge, player.x, player.y - 70);
}

// The second player, who is parked, comes first: the one who is played is drawn in front of him.
template <class Act>
static void for_players(Act act) {
  for (auto& player : all<obj_player2>()) act(player);
  for (auto& player : all<obj_player1>()) act(player);
}

void draw_players() {
  for_players([](const obj_player& player) {
    if (player.state != states::titlescreen && is_in_picture(player)) draw_player(player);
  });
}

void draw_player_flashes() {
  for_players([](const obj_player& player) {
    // This return ends the call for one player only; the other still gets his turn.
    if (!player.flash || !is_in_picture(player)) return;
    draw::sprite(player.likeness(player.sprite), player.frame, player.x, player.y,
                 {.scale_x = player.xscale, .alpha = player.alpha, .effect = hit_flash});
  });
}

// A copy supplies just its place and alpha. Sprite, frame, direction and clothes are those of the
// first obj_player1 at this moment, so without one no copy is drawn.
void draw_heat() {
  const auto* player = first<obj_player1>();
  for (auto& copy : all<obj_heatafterimage>())
    if (copy.visible && player)
      draw::sprite(player->likeness(player->sprite), player->frame, copy.x, copy.y,
                   {.scale_x = player->xscale, .angle = player->angle, .alpha = copy.alpha,
                    .effect = clothes_of(*player)});
}
