// The painter's fist match, which a player starts who parries his flight through the walls. Both stand still and punch.

#include "attic/bosses/painter.h"
#include "attic/bosses/rounds.h"
#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void stop(obj_player& player) { player.hsp = player.vsp = player.movespeed = 0; }

static void hold_both(obj_player& player, par_boss& boss) {
  boss.x = boss.hitX;
  boss.y = boss.hitY;
  boss.hsp = boss.vsp = 0;
  player.x = player.hitX;
  player.y = player.hitY;
  stop(player);
}

void obj_dizirozadOLD::start_fistmatch(obj_player& player) {
  player.state = states::fistmatch;
  player.sprite = player.spr_idle;
  player.frame_speed = 0.5;
  player.hitX = player.x;
  player.hitY = player.y;
  stop(player);

  state = boxes;
  sprite = idlespr;
  scale_x = -player.xscale;
  hitX = player.x + 16 * player.xscale;
  hitY = player.y;
  hsp = vsp = 0;
  lastplayerid = player;
  constexpr int match_lasts = 360;  // frames
  fistmatch_buffer = match_lasts;
  fist_buffer = 0;
  camera_zoom(0.6, 0.1);
}

void obj_dizirozadOLD::boss_dizirozad_fistmatch() {
  obj_player& player = *lastplayerid;
  hold_both(player, *this);
  --fistmatch_buffer;
  if (fistmatch_buffer <= 0) return end_fistmatch(player);
  if (sprite != idlespr && at_last_frame()) sprite = idlespr;
  --fist_buffer;
  if (fist_buffer <= 0) punch();
  let_player_punch(player);
}

void obj_dizirozadOLD::end_fistmatch(obj_player& player) {
  sprite = idlespr;
  player.sprite = player.spr_idle;
  state = walks_apart;
  player.state = states::fistmatchend;
  camera_zoom(1, 0.1);
}

void obj_dizirozadOLD::punch() {
  constexpr int between_punches = 20;  // frames
  fist_buffer = between_punches;
  constexpr double damage = 10;
  if (auto* fight = first<obj_bosscontrollerOLD>()) fight->player_hp -= damage;
  show(spr_dizirozad_shoulderstart);
  make<obj_parryeffect>(x, y);
  burst(*this);
}

// Each punch of the player hurts the painter, and delays his next one.
void obj_dizirozadOLD::let_player_punch(obj_player& player) {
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
  fist_buffer += delay;
  hp -= damage;
  make<obj_parryeffect>(x, y);
  scatter(player, 2);
  if (hp <= 0) boss_destroy(player);
}

// Both walk back to their ends of the arena.
void obj_dizirozadOLD::boss_dizirozad_fistmatchend() {
  state_boss_arenaround();
  bool all_stand = hsp == 0;
  for (auto& player : all<obj_player>()) {
    state_player_arenaround(player);
    all_stand = all_stand && player.hsp == 0;
  }
  if (!all_stand) return;
  state = states::normal;
  for (auto& player : all<obj_player>()) player.state = states::normal;
}
