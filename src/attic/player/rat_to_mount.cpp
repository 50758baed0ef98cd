#include "player/core/player.h"
#include "sprites.h"
#include "transformations/form.h"

// A rat of earlier editions, which a room may place. A player who presses up in front of it begins to ride, or stops.
struct obj_brickvavevar : Instance {
  KIND(obj_brickvavevar, Instance)
  TOUCHES(obj_player)
  obj_brickvavevar() { sprite = spr_brickvavevar; }
  void touch(obj_player& player) {
    if (!player.key_up2) return;
    if (player.state == states::normal) hand_over(player, states::ratmount);
    else if (player.state == states::ratmount) hand_over(player, states::normal);
  }
};
DEFINE_KIND(obj_brickvavevar)
