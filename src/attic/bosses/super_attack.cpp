// The player's super attack on a boss of the older kind.

#include "attic/bosses/round_boss.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

static void strike_older_boss(obj_player& player, par_boss& boss) {
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
  if (player.punchcount > 0) {
    --player.punchcount;
    player.next_blow();
    boss.boss_hurt_noplayer(25, sign(player.xscale));
    boss.state = states::playersuperattack;
    return;
  }
  boss.boss_hurt_noplayer(30, sign(player.xscale));
  boss.hitvsp = -11;
  boss.hithsp = 12 * player.xscale;
  boss.movespeed = 12;
  boss.stunned = boss.hitLag = 10;
  player.superattackstate = states::grab;
  player.show(chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                             player.spr_finishingblow4, player.spr_finishingblow5}));
}

// The player winds up, rushes at the boss, and strikes him twenty times and once more.
static void scr_player_playersuperattack(obj_player& player) {
  auto* boss = player.bossID ? player.bossID.get()->as<par_boss>() : nullptr;
  if (!boss) {
    player.state = states::normal;
    return;
  }
  player.frame_speed = 0.5;
  switch (player.superattackstate) {
    case states::transitioncutscene:
      player.sprite = player.spr_rageidle;
      player.hsp = player.vsp = boss->hsp = boss->vsp = 0;
      player.x = player.hitX;
      player.y = player.hitY;
      boss->x = boss->hitX;
      boss->y = boss->hitY;
      if (player.hitLag > 0) --player.hitLag;
      if (player.hitLag == 0) player.superattackstate = states::jump;
      return;
    case states::jump: {
      player.sprite = player.spr_grab;
      const double far = std::hypot(boss->x - player.x, boss->y - player.y);
      const double part = std::min(20 / std::max(far, 1.0), 1.0);
      player.x += part * (boss->x - player.x);  // moves through walls
      player.y += part * (boss->y - player.y);
      if (!player.overlaps(*boss, player.x, player.y)) return;
      player.superattackstate = states::punch;
      player.punchcount = 20;
      player.next_blow();
      return;
    }
    case states::punch:
      player.vsp = boss->vsp = 0;
      player.hsp = boss->hsp = 2 * player.xscale;
      boss->x = player.x;
      boss->y = player.y;
      boss->scale_x = -player.xscale;
      if (player.at_last_frame()) strike_older_boss(player, *boss);
      return;
    default:
      player.hsp = player.vsp = 0;
      if (!player.at_last_frame()) return;
      player.vsp = -4;
      player.hsp = -4 * player.xscale;
      player.state = states::normal;
  }
}

static const AddedRows<StateRow> super_attack = {
    {states::playersuperattack, scr_player_playersuperattack},
};
