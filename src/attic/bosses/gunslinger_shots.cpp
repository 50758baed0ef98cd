// The gunslinger's bullet, and the blow of his fists.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "sprites.h"

DEFINE_KIND(obj_revolvershot)
DEFINE_KIND(obj_millionpunchhitbox)

void obj_revolvershot::create() {
  sprite = spr_revolver_shot;
  parryable = true;
}

void obj_revolvershot::step() {
  x += spd * facing();
  if (outside_room(50) || !exists<obj_vigilantebossOLD>()) remove(*this);
}

void obj_revolvershot::touch(obj_dynamite& stick) {
  destroy(*this);
  stick.explode();
}

void obj_revolvershot::player_hurt(double damage, obj_player& player) {
  if (collisioned) return;
  const bool duels = player.state == states::superattack;
  obj_bosshitbox::player_hurt(damage, player);
  player.xscale = player.hitxscale = -facing();
  if (!duels) return;
  player.hithsp = player.hitvsp = 0;
  if (auto* gunslinger = first<obj_vigilantebossOLD>()) gunslinger->wait_for_cue();
}

void obj_revolvershot::parry() {
  if (parried) return;
  obj_bosshitbox::parry();
  scale_x = -scale_x;
  dmg = 100;
  spd = 30;
}

void obj_millionpunchhitbox::create() {
  mask = spr_playerV_crazyrun;
  dmg = 10;
}

void obj_millionpunchhitbox::step() {
  if (!baddieID || !baddieID->in(states::millionpunch, states::chainsaw)) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
  if (col_buffer == 0) return;
  --col_buffer;
  if (col_buffer == 0) collisioned = false;
}

void obj_millionpunchhitbox::player_hurt(double damage, obj_player& player) {
  constexpr int between_blows = 10;  // frames
  if (!collisioned) col_buffer = between_blows;
  obj_bosshitbox::player_hurt(damage, player);
}
