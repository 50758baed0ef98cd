#pragma once
// Electric walls, and the wires that feed them. Those that belong together have the same `trigger`.

#include <string>

#include "level/objects/blocks/blocks.h"

struct obj_wirewall : obj_destructibles {
  KIND(obj_wirewall, obj_destructibles)
  FIELDS(trigger)
  int trigger = 1;
  obj_wirewall();
  void clear_away() override;
};

// Hurts a player who touches it on any side. It disappears with the last of its wires.
struct obj_electricwall : obj_solid {
  KIND(obj_electricwall, obj_solid)
  FIELDS(trigger, independant)
  int trigger = 1;
  bool independant = false;  // stays without a wire
  obj_electricwall();
  std::string complaint() const override;
  void room_start() override { vanish_without_wires(); }
  void vanish_without_wires(const obj_wirewall* broken = nullptr);  // if no wire but `broken` is left
  void draw() override;
};
