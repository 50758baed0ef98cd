// The player's super attack on a boss who fights in rounds. It starts when the meter is full.

#include "attic/bosses/rounds.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

bool in_super_attack() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::playersuperattack) return true;
  return false;
}

void obj_bosscontrollerOLD::start_super_attack(obj_player& player) {
  super = 0;
  if (bossID->outside_room()) {  // the player could not reach him there
    bossID->x = std::clamp<double>(bossID->x, room_width() / 8, room_width() * 7 / 8);
    bossID->y = player.y;
  }
  player.state = states::playersuperattack;
  player.superattackstate = SuperAttack::stands;
  player.bossID = bossID;
  player.hitLag = bossID->hitLag = 60;  // frames until the player rushes
  player.hitX = player.x;
  player.hitY = player.y;
  bossID->hitX = bossID->x;
  bossID->hitY = bossID->y;
  bossID->state = states::playersuperattack;
  bossID->sprite = bossID->stunfallspr;
  make<obj_finishereffect>(player.x, player.y).playerid = player;
}

// ---- The player's moves in it ------------------------------------------------------------------

static constexpr int super_blows = 20;  // before the last one
static constexpr double super_damage = 25, last_super_damage = 30;  // points that the boss loses with each blow
static constexpr double rush_speed = 20;

static void hold_before_rush(obj_player& player, par_boss& boss) {
  player.sprite = player.spr_rageidle;
  player.hsp = player.vsp = boss.hsp = boss.vsp = 0;
  player.x = player.hitX;
  player.y = player.hitY;
  boss.x = boss.hitX;
  boss.y = boss.hitY;
  if (player.hitLag > 0) --player.hitLag;
  if (player.hitLag == 0) player.superattackstate = SuperAttack::rushes;
}

static void rush_at(obj_player& player, const par_boss& boss) {
  player.sprite = player.spr_grab;
  const double far = std::hypot(boss.x - player.x, boss.y - player.y);
  const double share_of_way = std::min(rush_speed / std::max(far, 1.0), 1.0);
  player.x += share_of_way * (boss.x - player.x);  // moves through walls
  player.y += share_of_way * (boss.y - player.y);
  if (!player.overlaps(boss, player.x, player.y)) return;
  player.superattackstate = SuperAttack::strikes;
  player.punchcount = super_blows;
  player.next_blow();
}

static void strike_last_super_blow(obj_player& player, par_boss& boss) {
  boss.boss_hurt_noplayer(last_super_damage, sign(player.xscale));
  boss.hitvsp = -11;
  boss.hithsp = 12 * player.xscale;
  boss.movespeed = 12;
  boss.hitLag = 10;
  boss.stunned = 10;
  player.superattackstate = SuperAttack::ends;
  player.show(chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                             player.spr_finishingblow4, player.spr_finishingblow5}));
}

static void strike_super_blow(obj_player& player, par_boss& boss) {
  player.vsp = boss.vsp = 0;
  player.hsp = boss.hsp = 2 * player.xscale;
  boss.x = player.x;
  boss.y = player.y;
  boss.scale_x = -player.xscale;
  if (!player.at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
  if (player.punchcount <= 0) return strike_last_super_blow(player, boss);
  --player.punchcount;
  player.next_blow();
  boss.boss_hurt_noplayer(super_damage, sign(player.xscale));
  boss.state = states::playersuperattack;  // the blow has thrown the boss off: keep it here for the next one
}

static void end_super_attack(obj_player& player) {
  player.hsp = player.vsp = 0;
  if (!player.at_last_frame()) return;
  player.vsp = -4;
  player.hsp = -4 * player.xscale;
  player.state = states::normal;
}

// The player stands for a moment, rushes at the boss, strikes him twenty times and once more, and hops off.
static void scr_player_playersuperattack(obj_player& player) {
  auto* boss = player.bossID ? player.bossID.get()->as<par_boss>() : nullptr;
  if (!boss) {
    player.state = states::normal;
    return;
  }
  player.frame_speed = 0.5;
  switch (player.superattackstate) {
    case SuperAttack::stands: return hold_before_rush(player, *boss);
    case SuperAttack::rushes: return rush_at(player, *boss);
    case SuperAttack::strikes: return strike_super_blow(player, *boss);
    default: return end_super_attack(player);
  }
}

static const AddedRows<StateRow> super_attack = {
    {states::playersuperattack, scr_player_playersuperattack},
};
