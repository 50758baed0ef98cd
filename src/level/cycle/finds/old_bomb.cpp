// In the treasure rooms of the old floors the escape begins with a bomb in a box.

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/companions.h"
#include "sprites.h"

DEFINE_KIND(obj_noisebomb)

void obj_noisebomb::create() {
  Companion::create();
  sprite = introspr = spr_noisebomb_intro;
  idlespr = walkspr = spr_noisebomb_idle;
  for (auto& player : all<obj_player>()) {
    if (!takes_things(player)) continue;
    player.state = states::backbreaker;
    player.show(player.spr_bossintro);
  }
}

void obj_noisebomb::step() {
  if (!global.miniboss && sprite != introspr) remove(*this);
}

static int seconds_of_escape() {
  if (current_room() == "floor2_roomtreasure") return 160;
  if (current_room() == "floor3_roomtreasure") return 150;
  if (in_one_of({"floor4_roomtreasure", "floor5_roomtreasure"})) return 120;
  return global.minutes * 60 + global.seconds;
}

void start_escape_by_bomb() {
  const int seconds = seconds_of_escape();
  begin_pizza_time(seconds * fill_a_second, seconds);
  make<obj_itspizzatime>(draw::width() / 2.0, draw::height() / 2.0 + 600);
}
