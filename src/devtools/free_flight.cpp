#include "devtools/free_flight.h"

#include "player/core/player.h"

void scr_player_debugstate(obj_player& player) {
  const double speed = player.key_attack ? 10 : 6;
  player.visible = true;
  player.tint = white;
  player.hsp = (player.key_left + player.key_right) * speed;
  player.vsp = (player.key_down - player.key_up) * speed;
  player.sprite = player.spr_idle;
  player.frame_speed = 1;
  if (player.key_jump || player.key_slap2) {
    player.frame_speed = 0.35;
    player.state = states::normal;
  }
}
