/*
 * Shows one frame of a sprite as a page that the first player's keys turn, until a closing key
 * releases the menu and removes it.
 */
#include "attic/menus/manual.h"

#include "attic/menus/title.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_manual)

void obj_manual::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  // Pages count from 0, so five frames would end at page 4.
  const int last_page = spr_manual->frames - 1;
  if (player->key_right2) page = std::min(page + 1, last_page);
  else if (player->key_left2) page = std::max(page - 1, 0);
  const bool closes = player->key_slap2 || player->key_start || input::pressed(key::f5);
  if (!closes) return;
  release_menu();
  remove(*this);
}

void obj_manual::draw_screen() { draw::sprite(spr_manual, page, 0, 0); }
