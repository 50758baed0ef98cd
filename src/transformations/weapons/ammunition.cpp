/*
 * Lets the player collect a bullet that sets `shoot`, or a loose item that adds one to a global
 * count of bullets or fuel. The sprite of the loose item decides which count, TV picture and text
 * it uses. Its alarm re-arms itself, so it blinks until it is taken.
 */
#include "transformations/weapons/ammunition.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "global.h"
#include "presentation/hud/television.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_bulletcollectible)
DEFINE_KIND(obj_ammocollect)

obj_bulletcollectible::obj_bulletcollectible() { sprite = spr_bulletcollectible; }

void obj_bulletcollectible::touched_by(obj_player& player) {
  player.shoot = true;
  global.saveroom.add(id());
  destroy(*this);
}

obj_ammocollect::obj_ammocollect() { sprite = spr_bulletHUD; }

static constexpr int frames_white = 5, frames_plain = 20;

void obj_ammocollect::create() {
  vsp = -8;
  alarms[blinks] = frames_white;
}

void obj_ammocollect::alarm(int) {
  flash = !flash;
  alarms[blinks] = flash ? frames_white : frames_plain;
}

void obj_ammocollect::touch(obj_player& player) {
  const bool is_fuel = sprite == spr_fuelHUD;
  // A reference, so `++held` changes the global count itself. At three the item stays where it is.
  int& held = is_fuel ? global.fuel : global.bullet;
  constexpr int most_held = 3;
  if (held >= most_held || !takes_things(player)) return;
  ++held;
  tv_do_expression(is_fuel ? spr_tvchainsaw : spr_tvrevolver);
  make<obj_smallletters>(x, y).letters = lang_get_value(is_fuel ? "got_fuel" : "got_bullet");
  destroy(*this);
}

void obj_ammocollect::draw() {
  draw::sprite(sprite, frame, x, y, {.effect = flash ? draw::flat(white) : draw::Effect{}});
}
