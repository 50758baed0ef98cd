/*
 * A ride in a washing machine that hops by itself. Dropping onto the mount puts the player in
 * states::hookshot; from then on each landing throws him up again and tosses the grounded enemies
 * in view. The jump key ends the ride and leaves an empty machine behind, which falls until it is
 * out of view.
 */
#include "transformations/rides/washingmachine.h"

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_washingmachinemount)
DEFINE_KIND(obj_washingmachine)

obj_washingmachinemount::obj_washingmachinemount() { sprite = spr_washingmachinemount; }

void obj_washingmachinemount::step() {
  const auto* player = first<obj_player1>();
  visible = !player || !wears(*player, states::hookshot);
}

void obj_washingmachinemount::touch(obj_player& player) {
  // Being visible also means being free to board. As y grows downwards, only a player above the
  // mount's own y gets in.
  if (!visible || player.y >= y || player.beyond_reach()) return;
  hand_over(player, states::hookshot);
  player.show(spr_playerN_hookshot1);
  visible = false;
}

// ---- In the machine -----------------------------------------------------------------------------

static void jump_out_of_machine(obj_player& player) {
  player.state = states::jump;
  player.vsp = -6;
  make<obj_washingmachine>(player.x, player.y).scale_x = player.xscale;
  player.show(player.spr_jump);
  scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  player.stompAnim = player.jumpstop = false;
  player.jumpAnim = true;
}

static void toss_enemies_in_view() {
  for (auto& enemy : all<obj_baddie>()) {
    if (!enemy.grounded || !point_in_camera(enemy.x, enemy.y)) continue;
    // An enemy that looks scared walks on when it comes down. One that was at rest keeps its look, and rests on.
    if (enemy.state != states::idle && enemy.scaredspr) enemy.sprite = enemy.scaredspr;
    enemy.frame = 0;
    enemy.state = states::idle;
    enemy.vsp = -7;
    enemy.hsp = 0;
  }
}

static void hop_in_machine(obj_player& player) {
  shake(5, 10);
  player.vsp = -5;
  scr_event_soundeffect(player.barrelbumpsnd, player.x, player.y);
  make<obj_bangeffect>(player.x, player.y + 35);
  make<obj_landcloud>(player.x, player.y);
  toss_enemies_in_view();
}

void obj_player::scr_playerN_hookshot() {
  move = key_left + key_right;
  hsp = movespeed * move;
  if (move != 0) xscale = move;
  // The rest of the frame still runs after the jump. In the air its vsp of -6 stands, but on the
  // ground the hop below replaces it by -5.
  if (key_jump) jump_out_of_machine(*this);
  if (dir != xscale) {
    dir = xscale;
    movespeed = 0;
  }
  if (grounded) hop_in_machine(*this);  // from the ground, a jump out of the machine begins with such a hop, too
  if (ended(spr_playerN_hookshot1)) sprite = spr_playerN_hookshot2;
  // Gains 0.25 a frame, so 8 is reached after 32 frames. Letting go of the keys or turning starts
  // the count again from 0.
  movespeed = move == 0 ? 0 : std::min(movespeed + 0.25, 8.0);
  frame_speed = 0.35;
}

// ---- The empty machine --------------------------------------------------------------------------

obj_washingmachine::obj_washingmachine() {
  sprite = spr_washingmachine;
  frame_speed = 0;
}

void obj_washingmachine::step() {
  constexpr double gravity = 0.4, fastest_fall = 12;
  if (vsp < fastest_fall) vsp += gravity;
  // Moves by whole pixels while vsp keeps its fraction: at 0.8 the machine stays put, at 1.2 it
  // drops by one. Floors are not tested, so it falls through them.
  y += std::trunc(vsp);
  if (outside_view()) destroy(*this);
}
