// The painter's fist match, in which he and the player stand still and punch. A player starts it by parrying the
// painter's flight through the walls.

#include "attic/bosses/painter.h"
#include "attic/bosses/rounds.h"
#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void stop(obj_player& player) { player.hsp = player.vsp = player.movespeed = 0; }

// The match calls this first in each frame. Both are put back on the places that start_fistmatch
// stored in hitX and hitY, so nothing that moved them since the last frame adds up.
static void hold_both(obj_player& player, par_boss& boss) {
  boss.x = boss.hitX;
  boss.y = boss.hitY;
  boss.hsp = boss.vsp = 0;
  player.x = player.hitX;
  player.y = player.hitY;
  stop(player);
}

// player_hurt comes here when a parry meets the painter in `superslam`. It stores him and the
// player in the same state, and keeps the player in lastplayerid, which the match reads in each
// frame.
void start_fistmatch(obj_dizirozadOLD& boss, obj_player& player) {
  player.state = states::fistmatch;
  player.sprite = player.spr_idle;
  player.frame_speed = 0.5;
  player.hitX = player.x;
  player.hitY = player.y;
  stop(player);

  boss.state = states::fistmatch;
  boss.sprite = boss.idlespr;
  boss.scale_x = -player.xscale;
  // He stands right in front of the player and faces him: a player at x 400 with an xscale of 1
  // gets him at 416, with a scale_x of -1.
  boss.hitX = player.x + 16 * player.xscale;
  boss.hitY = player.y;
  boss.hsp = boss.vsp = 0;
  boss.lastplayerid = player;
  constexpr int match_lasts = 360;  // frames
  boss.fistmatch_buffer = match_lasts;
  // The buffer is counted down before it is tested, so with 0 he punches in the first frame of the
  // match.
  boss.fist_buffer = 0;
  camera_zoom(0.6, 0.1);
}

static void end_fistmatch(obj_dizirozadOLD& boss, obj_player& player) {
  boss.sprite = boss.idlespr;
  player.sprite = player.spr_idle;
  boss.state = states::fistmatchend;
  player.state = states::fistmatchend;
  camera_zoom(1, 0.1);
}

static void punch(obj_dizirozadOLD& boss) {
  constexpr int between_punches = 20;  // frames
  boss.fist_buffer = between_punches;
  constexpr double damage = 10;
  // The player's health is kept by the controller of the fight. Without one, the punch is only
  // shown.
  if (auto* fight = first<obj_bosscontrollerOLD>()) fight->player_hp -= damage;
  boss.show(spr_dizirozad_shoulderstart);
  make<obj_parryeffect>(boss.x, boss.y);
  burst(boss);
}

// Each punch of the player hurts the painter, and delays his next one.
static void let_player_punch(obj_dizirozadOLD& boss, obj_player& player) {
  // The sprite doubles as the player's state: any picture but the idle one means a punch under
  // way. The key counts only once that picture has ended, so holding or hammering it can't overlap
  // punches.
  const bool still_punches = player.sprite != player.spr_idle;
  if (still_punches) {
    if (player.at_last_frame()) player.sprite = player.spr_idle;
    return;
  }
  if (!player.key_slap2) return;
  player.show(chance.one_of({player.spr_suplexmash1, player.spr_suplexmash2, player.spr_suplexmash3,
                              player.spr_suplexmash4}));
  constexpr int delay = 8;  // frames
  constexpr double damage = 20;
  // Delays add up. With 5 frames left until his punch, a hit makes that 13.
  boss.fist_buffer += delay;
  boss.hp -= damage;
  make<obj_parryeffect>(boss.x, boss.y);
  throw_stars_and_gibs(player, 2);
  if (boss.hp <= 0) boss.boss_destroy(player);
}

static void boss_dizirozad_fistmatch(obj_dizirozadOLD& boss) {
  obj_player& player = *boss.lastplayerid;
  hold_both(player, boss);
  --boss.fistmatch_buffer;
  // The end is tested before any blow, so nobody punches in the last frame.
  if (boss.fistmatch_buffer <= 0) return end_fistmatch(boss, player);
  if (boss.sprite != boss.idlespr && boss.at_last_frame()) boss.sprite = boss.idlespr;
  --boss.fist_buffer;
  if (boss.fist_buffer <= 0) punch(boss);
  let_player_punch(boss, player);
}

// Both walk back to their ends of the arena.
static void boss_dizirozad_fistmatchend(obj_dizirozadOLD& boss) {
  boss.state_boss_arenaround();
  // Every player walks, not only the one who boxed. Speeds are read after each has taken his step,
  // and the fight goes on only when all of them are 0.
  bool all_stand = boss.hsp == 0;
  for (auto& player : all<obj_player>()) {
    state_player_arenaround(player);
    all_stand = all_stand && player.hsp == 0;
  }
  if (!all_stand) return;
  boss.state = states::normal;
  for (auto& player : all<obj_player>()) player.state = states::normal;
}

// He is placed beside the player without a test for walls, and the row of the match lets him be
// there.
static const AddedRows<MoveOf<obj_dizirozadOLD>> painters_fistmatch = {
    {states::fistmatch, boss_dizirozad_fistmatch, {.attacks = true, .through_walls = true}},
    {states::fistmatchend, boss_dizirozad_fistmatchend},
};
