#include "bosses/floor/controller.h"

#include "frame/room_facts.h"
#include "frame/utilities.h"

DEFINE_KIND(obj_bosscontroller)
DEFINE_KIND(obj_hpeffect)
DEFINE_KIND(obj_bossplayerdeath)
DEFINE_KIND(obj_vigilante_duelintro)

bool is_bossroom() {
  const RoomFacts& room = room_facts();
  return room.boss || (room.trick_or_treat && is_holiday(1));
}

// STAND-IN: the pips of a fight
std::optional<Point> scr_bosscontroller_get_health_pos(int, int, int, int, double, double, double, double) {
  return {};
}
void scr_bosscontroller_particle_hp(Sprite, double, double, double, int, Sprite, int, Sprite) {}
