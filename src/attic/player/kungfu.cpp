// Kung fu: each hit that the player does not block costs a life. No room of today turns it on (`global.kungfu`).

#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/hurt.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// The player blocks blows for as long as attack is held.
static void scr_player_blockstance(obj_player& player) {
  player.hsp = Approach(player.hsp, 0, 0.5);
  if (player.ended(spr_player_airattackstart)) player.sprite = spr_player_airattack;
  if (!player.key_attack) player.state = states::normal;
}

static const AddedRows<StateRow> kung_fu = {{states::blockstance, scr_player_blockstance}};

static void block_blow(obj_player& player) {
  if (player.sprite != spr_player_airattackstart) {
    make<obj_parryeffect>(player.x, player.y);
    player.show(spr_player_airattackstart);
  }
  player.hsp = -2 * player.xscale;
}

static void be_knocked_back(obj_player& player, const Instance& source) {
  make<obj_parryeffect>(player.x, player.y);
  for (int i = 0; i < 5; ++i)
    create_debris(player.x, player.y, spr_kungfueffect).vsp = chance_of_looks.whole(-11, -6);
  const int side = sign(source.x - player.x);  // 0: both are at the same place
  player.hitxscale = side ? side : -sign(source.scale_x);
  player.hitLag = 3;
  player.hitstunned = 50;
  player.hithsp = 12;
  player.hitvsp = -5;
  player.hitX = player.x;
  player.hitY = player.y;
  player.state = states::hit;
  player.sprite = player.spr_hurt;
  player.hurted = true;
  player.alarms[obj_player::safety_ends] = player.hitstunned + 30;
}

// Ends the rule, and leads the player out of the room in which he has lost his last life.
static void end_fight(const obj_player& player) {
  global.kungfu = false;
  if (exists<obj_fadeout>()) return;  // the player is leaving already
  for (auto& each : all<obj_player>()) each.targetRoom = each.lastroom;
  begin_fade({player.x, player.y});
}

static void lose_life(const obj_player& player) {
  if (global.hp <= 1) return end_fight(player);
  --global.hp;
  if (auto* camera = first<obj_camera>()) camera->healthshaketime = 60;
}

static void take_blow(obj_player& player, const Instance& source) {
  if (player.state == states::blockstance) return block_blow(player);
  if (player.hurted || player.in(states::thrown, states::hit)) return;
  be_knocked_back(player, source);
  lose_life(player);
}

// Hands this rule to the player's code when the program starts.
[[maybe_unused]] static const auto rule_is_known = take_kungfu_blow = take_blow;
