// The flight of a player whom a blast has thrown (player/core/contacts.cpp). It ends with a crash at a wall or ceiling,
// which throws up every enemy in view, also those that no other crash moves. At a wall it stuns them, too.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "player/moveset/shared.h"

// Forgets the poses on foot, and breaks metal where this frame's speed leads.
static void fly_on_in_blast(obj_player& player) {
  player.jumpAnim = true;
  player.crouchAnim = player.landAnim = false;
  if (auto* metal = player.touching<obj_metalblock>(player.x + player.hsp, player.y + player.vsp)) destroy(*metal);
}

void obj_player::scr_player_bombpepside() {
  constexpr double top_speed = 25, gain = 0.5;
  hsp = xscale * movespeed;
  vsp = 0;
  movespeed = Approach(movespeed, top_speed, gain);
  fly_on_in_blast(*this);
  if (!meets_wall(*this, xscale, {Gives::breakable, Gives::metal})) return;
  constexpr double thrown_back = 2.5, thrown_up = 3;
  crash(thrown_back, thrown_up);
  for (auto& enemy : all<obj_baddie>())
    if (point_in_camera(enemy.x, enemy.y)) enemy.hop_stunned();
}

void obj_player::scr_player_bombpepup() {
  constexpr double speed = 11, hop_of_enemies = 7;
  frame_speed = 0.35;
  hsp = 0;
  vsp = speed * bombup_dir;
  fly_on_in_blast(*this);
  const bool at_ceiling = scr_solid(x, y - 1) && !gives_way(*this, 0, -1, {Gives::breakable, Gives::metal});
  if (!at_ceiling) return;
  hit_ceiling(*this);
  for (auto& enemy : all<obj_baddie>()) {
    if (!point_in_camera(enemy.x, enemy.y)) continue;
    enemy.frame = 0;
    if (enemy.stands()) enemy.vsp = -hop_of_enemies;
  }
}
