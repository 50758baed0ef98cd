// The player's super attack on a boss of the older kind.

#include "attic/bosses/round_boss.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

// Wind-up, rush, twenty blows, and one more
void obj_player::scr_player_playersuperattack() {
  auto* boss = bossID ? bossID.get()->as<par_boss>() : nullptr;
  if (!boss) {
    state = states::normal;
    return;
  }
  frame_speed = 0.5;
  switch (superattackstate) {
    case states::transitioncutscene:
      sprite = spr_rageidle;
      hsp = vsp = boss->hsp = boss->vsp = 0;
      x = hitX;
      y = hitY;
      boss->x = boss->hitX;
      boss->y = boss->hitY;
      if (hitLag > 0) --hitLag;
      if (hitLag == 0) superattackstate = states::jump;
      return;
    case states::jump: {
      sprite = spr_grab;
      const double far = std::hypot(boss->x - x, boss->y - y), part = std::min(20 / std::max(far, 1.0), 1.0);
      x += part * (boss->x - x);  // no wall holds him
      y += part * (boss->y - y);
      if (!overlaps(*boss, x, y)) return;
      superattackstate = states::punch;
      punchcount = 20;
      next_blow();
      return;
    }
    case states::punch:
      vsp = boss->vsp = 0;
      hsp = boss->hsp = 2 * xscale;
      boss->x = x;
      boss->y = y;
      boss->scale_x = -xscale;
      if (at_last_frame()) strike_older_boss(*boss);
      return;
    default:
      hsp = vsp = 0;
      if (!at_last_frame()) return;
      vsp = -4;
      hsp = -4 * xscale;
      state = states::normal;
  }
}

void obj_player::strike_older_boss(par_boss& boss) {
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  if (punchcount > 0) {
    --punchcount;
    next_blow();
    boss.boss_hurt_noplayer(25, sign(xscale));
    boss.state = states::playersuperattack;
    return;
  }
  boss.boss_hurt_noplayer(30, sign(xscale));
  boss.hitvsp = -11;
  boss.hithsp = 12 * xscale;
  boss.movespeed = 12;
  boss.stunned = boss.hitLag = 10;
  superattackstate = states::grab;
  show(chance.one_of(
      {spr_finishingblow1, spr_finishingblow2, spr_finishingblow3, spr_finishingblow4, spr_finishingblow5}));
}
