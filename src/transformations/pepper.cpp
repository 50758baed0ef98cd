/*
 * Hands the player a fiery leap when he touches a pepper, then hides the pepper until it has grown
 * back. `timetovisible` rules both: while it runs, the pepper is invisible and ignores touches. An
 * alarm that sets itself again lets the pepper steam.
 */
#include "transformations/pepper.h"

#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blocks/ice.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_pizzapepper)

obj_pizzapepper::obj_pizzapepper() {
  sprite = spr_pizzapepper;
  frame_speed = 0.35;
  depth = 4;
}

// Pizza time takes the peppers away, but not in a run of random secrets.
void obj_pizzapepper::room_start() {
  if (global.panic && !exists<obj_randomsecret>()) remove(*this);
}

void obj_pizzapepper::alarm(int) {
  // Set before the test below, so that the steam resumes by itself when a hidden pepper returns.
  alarms[steams] = 10 + chance_of_looks.whole(-2, 5);
  if (!visible) return;
  for (int puffs = chance_of_looks.whole(1, 3); puffs > 0; --puffs)
    create_heatpuff(x + chance_of_looks.real(-24, 24), y + 40);
}

void obj_pizzapepper::step() {
  if (timetovisible > 0) --timetovisible;
  visible = timetovisible == 0;
  // The pepper is back after 100 frames and fades in over ten, but it can be taken from the first
  // of them.
  alpha = visible ? Approach(alpha, 1, 0.1) : 0;
}

static void fly_off_with_pepper(obj_player& player) {
  drop_empty_pepper(player);
  hand_over(player, states::jetpackjump);
  player.sprite = spr_player_jetpackstart;
  // This speed also sets the reach of the ice test below: 2 * -14 looks 28 pixels above him.
  player.vsp = -14;
  player.doublejump = false;
  make<obj_highjumpcloud2>(player.x, player.y).sprite = spr_player_firemouthjumpdust;
  // The leap also breaks the ice that it would reach within two frames.
  if (auto* ice = player.touching<obj_iceblock_breakable>(player.x, player.y + 2 * player.vsp)) destroy(*ice);
}

void obj_pizzapepper::touch(obj_player& player) {
  if (timetovisible > 0 || player.beyond_reach()) return;
  timetovisible = 100;
  visible = false;
  GamepadSetVibration(0, 0.9, 0.9, 0.8);
  sound_event_one_shot_3d("event:/sfx/pep/jetpackjump", x, y);
  for (int i = 0; i < 6; ++i) {
    const Point at{x + chance_of_looks.real(-40, 40), y + chance_of_looks.real(-40, 40)};
    make<obj_parryeffect>(at.x, at.y).sprite = spr_heatpuff;
  }
  fly_off_with_pepper(player);
}
