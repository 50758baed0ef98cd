/*
 * Ties each electric wall to the wires that share its trigger. A wire that is cleared away asks
 * all electric walls to look for another wire, and each wall also looks when the room starts.
 */
#include "level/objects/blocks/electric_walls.h"

#include "level/objects/partners.h"
#include "level/objects/strip.h"
#include "sprites.h"

DEFINE_KIND(obj_wirewall)
DEFINE_KIND(obj_electricwall)

obj_wirewall::obj_wirewall() { look_like(spr_wirewall); }

void obj_wirewall::clear_away() {
  obj_destructibles::clear_away();
  for (auto& wall : all<obj_electricwall>()) wall.vanish_without_wires(this);
}

obj_electricwall::obj_electricwall() {
  sprite = spr_electricwall;
  frame = 1;  // under current
  visible = true;
}

std::string obj_electricwall::complaint() const { return independant ? "" : missing_partner<obj_wirewall>(trigger); }

void obj_electricwall::vanish_without_wires(const obj_wirewall* broken) {
  if (independant) return;
  // The breaking wire may still be found here; if it weren't passed over, it would keep its own
  // wall standing.
  for (const auto& wire : all<obj_wirewall>())
    if (wire.trigger == trigger && &wire != broken) return;
  remove(*this);
}

void obj_electricwall::draw() { draw_repeated(*this, x, y); }
