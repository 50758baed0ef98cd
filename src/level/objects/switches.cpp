/*
 * Moves walls out of the room and back as the game's switches change. `follow` compares what a
 * gate wants with where it is, and moves it if its place is free. The obj_gatekeeper, one for all
 * gates of a room, calls `follow` at the end of a step in which a signal has changed.
 */
#include "level/objects/switches.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(Gate)
DEFINE_KIND(obj_gatekeeper)
DEFINE_KIND(obj_minipillar)
DEFINE_KIND(obj_reverseminipillar)

// ---- What all gates have in common -------------------------------------------------------------

// It begins open, so that it does not shut on who arrives in its place.
static void go_away(Gate& gate) {
  // `start_x` and `start_y` stay untouched, as `shut`, `draw` and the way back rely on them.
  gate.x = gate.start_x - room_width() - 1000;
  gate.y = gate.start_y - room_height() - 1000;
}

void Gate::room_start() {
  if (current_room() == "rm_editor") return;
  instance_create_unique<obj_gatekeeper>(0, 0);
  go_away(*this);
  follow();
}

bool Gate::would_trap(const Instance& one) const { return one.is<obj_player>(); }

void Gate::follow() {
  if (!wants_to_shut()) {
    go_away(*this);
  } else if (!shut()) {
    bool taken = false;
    for (const auto& one : all_touching<Thing>(start_x, start_y)) taken |= would_trap(one);
    // Someone is in the way, so the alarm calls `follow` again until the place is free.
    if (taken) alarms[0] = 1;
    else x = start_x, y = start_y;
  }
  moved();
}

void Gate::draw() { draw_repeated(*this, start_x, start_y); }

std::array<bool, 3> obj_gatekeeper::signals() {
  return {global.panic, global.timedgatetimer, global.spaceblockswitch};
}

void obj_gatekeeper::end_step() {
  // Stores the new signals and compares the old ones with them, so one change moves the gates
  // once.
  if (std::exchange(seen_, signals()) == signals()) return;
  for (auto& gate : all<Gate>()) gate.follow();
}

// ---- Pizza time --------------------------------------------------------------------------------

obj_minipillar::obj_minipillar() {
  sprite = mask = spr_minipillarwoke;
  frame_speed = 0.1;
  depth = 2;
}
bool obj_minipillar::wants_to_shut() const { return global.panic; }
void obj_minipillar::moved() { sprite = shut() ? spr_minipillarwoke : spr_minipillarsleep; }

obj_reverseminipillar::obj_reverseminipillar() {
  sprite = mask = spr_reverseminipillar_woke;
  frame_speed = 0.1;
  depth = 2;
}
bool obj_reverseminipillar::wants_to_shut() const { return !global.panic; }
void obj_reverseminipillar::moved() { sprite = shut() ? spr_reverseminipillar_woke : spr_reverseminipillar_sleep; }
