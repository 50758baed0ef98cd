#include "enemies/roster/kick.h"

#include "sprites.h"

DEFINE_KIND(obj_pepgoblin_kickhitbox)

void obj_pepgoblin_kickhitbox::create() { sprite = spr_pepgoblin_kickhitbox; }
void obj_pepgoblin_kickhitbox::begin_step() {
  if (!baddieID || baddieID->state != states::throw_) destroy(*this);
}
void obj_pepgoblin_kickhitbox::step() {
  if (!baddieID) return;
  scale_x = baddieID->scale_x;
  x = baddieID->x + ahead * scale_x;
  y = baddieID->y;
}
void obj_pepgoblin_kickhitbox::touch(obj_parryhitbox& parry) {
  parry.parry(*this);
  destroy(*this);
}

// A player who gets up from a tumble, in state `bump`, stays down until the kick is over.
static void keep_down(obj_player& player) {
  if (player.state == states::bump) player.frame_speed = 0;
}

static void send_tumbling(obj_player& player, int direction) {
  player.state = states::tumble;
  player.sprite = player.spr_tumble;
  player.xscale = direction;
  player.movespeed = 10;
  player.vsp = 0;
}

void obj_pepgoblin_kickhitbox::touch(obj_player& player) {
  if (player.character == "V") return player.scr_hurtplayer(*this);  // a character of earlier plans
  const bool is_getting_up = player.sprite == player.spr_tumbleend;
  if (is_getting_up) return keep_down(player);
  const bool is_safe = player.is_transformed() || player.is(traits::out_of_play) ||
                       player.in(states::tumble, states::parry);
  if (!baddieID || is_safe) return;
  send_tumbling(player, baddieID->facing());
  baddieID->invtime = 50;
  if (on_hit) on_hit();
}
