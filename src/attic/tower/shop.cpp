/*
 * Sells a boss's door for money and keeps the sale in the save. On room start, the seller either
 * leaves at once, if the door was sold earlier, or puts the door with the same save section to
 * sleep. A sale in touch moves the state on from waits, and step then plays the rest: packing up,
 * dropping the door, flying off.
 */
#include "attic/tower/shop.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/money.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_mrstickhub)

void obj_mrstickhub::create() {
  sprite = spr_gatekeeper;
  frame_speed = 0.35;
}

void obj_mrstickhub::room_start() {
  if (savesystem().ini_str.flag(save, "unlocked")) return remove(*this);
  for (auto& door : all<obj_bossdoor>()) {
    if (door.save != save) continue;
    bossdoorID = door;
    put_to_sleep(door);
  }
}

void obj_mrstickhub::touch(obj_player& player) {
  // Leaving waits blocks a second sale, so the price is taken once.
  if (!unlocked() && player.key_up2 && spare_money() >= maxscore) sell_door();
}

void obj_mrstickhub::sell_door() {
  Ini& game = savesystem().ini_str;
  game.set(save, "unlocked", 1);
  game.set(save, "reduction", maxscore);
  global.pigreduction += maxscore;
  state = packs_up;
  gamesave_async_save();
}

void obj_mrstickhub::drop_door() {
  auto* door = bossdoorID.get();
  if (!door) return;
  wake(*door);
  door->drop(-5);
  door->room_start();
}

void obj_mrstickhub::step() {
  if (state == packs_up && at_last_frame()) {
    drop_door();
    state = flies_off;
    sprite = spr_mrstick_helicopterhat;
  }
  if (state != flies_off) return;
  y -= 10;
  // From y = 400 he is gone after 51 frames, at -110.
  if (y < -100) remove(*this);
}

void obj_mrstickhub::draw() {
  draw::sprite(sprite, frame, x, y, {.scale_x = scale_x});
  if (!touching<obj_player>()) return;
  constexpr Colour green{0, 255, 0};
  draw::pen = {.colour = green, .font = global.moneyfont.get(), .align_x = draw::Align::centre};
  draw::text(x, y - 48, std::to_string(maxscore));
}
