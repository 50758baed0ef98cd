// A blast throws the player until a wall or ceiling stops him. The crash at the end throws up every enemy in view, also
// those that no other crash moves. At a wall it stuns them, too.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "player/moveset/shared.h"

void obj_player::scr_player_bombpepside() {
  jumpAnim = true;
  crouchAnim = landAnim = false;
  hsp = xscale * movespeed;
  vsp = 0;
  movespeed = Approach(movespeed, 25, 0.5);
  if (auto* metal = touching<obj_metalblock>(x + hsp, y)) destroy(*metal);
  if (!meets_wall(*this, xscale, {Gives::breakable, Gives::metal})) return;
  constexpr double thrown_back = 2.5, thrown_up = 3;
  crash(thrown_back, thrown_up);
  for (auto& enemy : all<obj_baddie>())
    if (point_in_camera(enemy.x, enemy.y)) enemy.hop_stunned();
}

void obj_player::scr_player_bombpepup() {
  jumpAnim = true;
  crouchAnim = landAnim = false;
  frame_speed = 0.35;
  hsp = 0;
  vsp = 11 * bombup_dir;
  if (auto* metal = touching<obj_metalblock>(x, y + vsp)) destroy(*metal);
  if (!scr_solid(x, y - 1) || gives_way(*this, 0, -1, {Gives::breakable, Gives::metal})) return;
  hit_ceiling(*this);
  for (auto& enemy : all<obj_baddie>()) {
    if (!point_in_camera(enemy.x, enemy.y)) continue;
    enemy.frame = 0;
    if (enemy.stands()) enemy.vsp = -7;
  }
}
