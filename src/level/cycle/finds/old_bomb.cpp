// The bomb of the old floors. It follows the player during a fight against a mini boss. In the treasure rooms it lies
// in a box, and opening that begins the escape.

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
    player.state = states::backbreaker;  // holds a pose until its picture ends
    player.show(player.spr_bossintro);
  }
}

// Outside such a fight the bomb goes as soon as its introduction is over.
void obj_noisebomb::step() {
  if (!introduces_itself() && !global.miniboss) remove(*this);
}

// ---- The escape of the treasure rooms ----------------------------------------------------------

static constexpr struct {
  const char* room;
  int seconds;
} escapes[] = {{"floor2_roomtreasure", 160}, {"floor3_roomtreasure", 150},
               {"floor4_roomtreasure", 120}, {"floor5_roomtreasure", 120}};

static int seconds_of_escape() {
  for (const auto& [room, seconds] : escapes)
    if (current_room() == room) return seconds;
  return global.minutes * 60 + global.seconds;  // in other rooms the clock stays as it is
}

void start_escape_by_bomb() {
  const int seconds = seconds_of_escape();
  begin_pizza_time(seconds * fill_a_second, seconds);
  make<obj_itspizzatime>();
}
