// What a player's deadly move does to an enemy that it strikes.

#include "enemies/framework/baddie.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void scatter_flames(const obj_baddie& enemy) {
  for (int i = 0; i < 8; ++i) {
    auto& flame = make<obj_firemouthflame>(enemy.x, enemy.y);
    flame.hsp = chance_of_looks.real(5, 10);
    flame.vsp = chance_of_looks.real(5, 10);
  }
}

// Whether the player presses jump, and may spring off the enemy that he has struck.
static bool jumps_in_air(const obj_player& player) {
  const bool may_jump = !player.grounded && !player.in(states::ratmountgroundpound, states::ratmountpunch,
                                                       states::boxxedpepspin, states::freefall);
  const bool jumps = player.key_jump2 || player.input_buffer_jump > 0 || player.state == states::jetpackjump;
  return may_jump && jumps;
}

static void spring_off(obj_player& player) {
  player.input_buffer_jump = 0;
  player.vsp = player.jump_speed;
}

// A player in a box rises less with each flap. A blow gives him back his full strength.
static void flap_again(obj_player& player) {
  if (player.key_jump2) player.vsp = -10;
  player.boxxedpepjump = 10;
}

// Chooses the player's picture during the hit-stop, by the state that it has interrupted. A player who still holds the
// slap key keeps the picture of his grab dash.
static void show_blow(obj_player& player) {
  if (player.tauntstoredstate != states::handstandjump || player.key_slap) return;
  player.sprite = player.grounded ? spr_player_groundedattack : spr_player_ungroundedattack;
  player.frame = chance.whole(0, player.frames() - 1);
}

// The chef's run at mach 3 and the dash with the chainsaw have pictures of their own for hits, which the player keeps
// after the hit-stop.
static void show_hit(obj_player& player) {
  const bool runs = player.state == states::mach3 && player.character == "P" &&
                    player.sprite != player.spr_Sjumpcancel;
  if (runs && player.sprite != player.spr_mach3hit) player.show(player.spr_mach3hit);
  if (player.state == states::chainsawbump) player.show(spr_player_chainsawhit);
}

// Decides whether the enemy dies as the hit-stop ends. Only a boss can survive: an elite loses all hits that it still
// takes.
static void mark_for_death(obj_baddie& enemy) {
  if (!enemy.breed->is_boss) enemy.elitehit = 0;
  if (enemy.takes_more_hits()) return;
  enemy.mach3destroy = true;
  enemy.instakilled = !enemy.killprotection;
}

// Holds the enemy still for so many frames. Then it flies off.
static void strike_down(obj_baddie& enemy, const obj_player& player, int frames) {
  enemy.be_struck(frames, /*frames_to_bang=*/3, /*stars_from=*/&player);
  --enemy.hp;
  enemy.invtime = 25;
  enemy.set_holder(player);
  mark_for_death(enemy);
  enemy.scale_x = -player.xscale;
  constexpr double slowest = 10, faster_than_player = 2, rise = 5;  // pixels a frame
  enemy.hithsp = player.xscale * std::max(std::abs(player.movespeed) + faster_than_player, slowest);
  enemy.hitvsp = -rise;
  enemy.add_style(2);
  if (enemy.pays()) global.combotime = global.heattime = full_combotime;
}

void obj_baddiecollisionbox::Instakill(obj_baddie& enemy, obj_player& player) {
  const int frames = enemy.breed->hit_stop();
  if (player.state == states::firemouth) scatter_flames(enemy);
  show_hit(player);
  sound_event_one_shot_3d("event:/sfx/pep/punch", player.x, player.y);
  strike_down(enemy, player, frames);
  if (!player.in(states::mach2, states::tumble)) make<obj_parryeffect>(enemy.x, enemy.y).sprite = spr_kungfueffect;
  if (jumps_in_air(player)) spring_off(player);
  if (player.state == states::boxxedpepspin) flap_again(player);
  player.hit_stop(frames);
  show_blow(player);
}
