// What the older forms and moves share, and three forms that do next to nothing.

#include "attic/player/forms.h"

#include "frame/added_rows.h"
#include "player/core/player.h"
#include "sprites.h"

void go_into(obj_player& player, int state, Sprite pose) {
  player.state = state;
  player.show(pose);
}

void face_keys(obj_player& player) {
  player.move = player.key_left + player.key_right;
  if (player.move != 0) player.xscale = player.move;
}

bool presses_jump(const obj_player& player) { return player.can_jump && player.input_buffer_jump > 0; }

void take_off(obj_player& player, double speed) {
  player.input_buffer_jump = 0;
  player.vsp = speed;
}

// ---- Ghost, cow and string ---------------------------------------------------------------------

// A ghost is unseen as long as it possesses somebody.
static void scr_player_ghostpossess(obj_player& player) {
  player.hsp = 0;
  player.visible = !player.possessID;
  if (player.visible) go_into(player, states::ghost, player.spr_ghostidle);
}

// There are no cows to ride, so the player falls at once.
static void scr_player_ridecow(obj_player& player) {
  player.doublejump = false;
  player.hsp = player.vsp = player.movespeed = 0;
  const bool with_hen = traits_of(player.prevstate) & traits::with_hen;
  go_into(player, with_hen ? states::mortjump : states::jump, player.spr_fall);
}

// The player sinks slowly. He moves by the keys and the speed of the frame before.
static void scr_player_stringfling(obj_player& player) {
  player.sprite = spr_player_mrpinch;
  player.frame_speed = 0.35;
  player.hsp = player.move * player.movespeed;
  player.movespeed = 2;
  player.vsp = 2;
  face_keys(player);
}

static const AddedRows<StateRow> forms = {
    {states::ghostpossess, scr_player_ghostpossess, traits::ghostly | traits::led},
    {states::ridecow, scr_player_ridecow},
    {states::stringfling, scr_player_stringfling},
};
