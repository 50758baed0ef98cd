/*
 * Breaks connected rock one piece after another. Whatever begins a chain first tags all the rock
 * connected to it, then sets alarms on rock right beside it; each alarm destroys its piece, whose
 * own shatter sets the next alarms. At the end of the room, tagged rock goes into global.saveroom,
 * whether or not its alarm has run out.
 */
#include "level/objects/blocks/rocks.h"

#include <vector>

#include "global.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(RockChain)
DEFINE_KIND(obj_rockblock)
DEFINE_KIND(obj_destructiblerockblock)
DEFINE_KIND(obj_tntblock)

// The rocks right beside a block: on each side, at most one of either kind.
static std::vector<RockChain*> rocks_beside(const Instance& block) {
  std::vector<RockChain*> rocks;
  for (Point side : {Point{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
    const double x = block.x + side.x, y = block.y + side.y;
    if (auto* rock = block.touching<obj_rockblock>(x, y)) rocks.push_back(rock);
    if (auto* rock = block.touching<obj_destructiblerockblock>(x, y)) rocks.push_back(rock);
  }
  return rocks;
}

void RockChain::scr_rockblock_tag(const Instance& block) {
  for (RockChain* rock : rocks_beside(block)) {
    if (rock->tagged) continue;
    // Set before the recursion, because neighbours find each other: two untagged pieces would call
    // back and forth without end.
    rock->tagged = true;
    scr_rockblock_tag(*rock);
  }
}

void RockChain::shatter() {
  Breakable::shatter();
  // The delay is that of the breaking piece, not of its neighbour. At 8 each, the third piece of a
  // row goes 16 frames after the first.
  for (RockChain* rock : rocks_beside(*this)) rock->break_after(timer);
}

void RockChain::room_end() {
  if (tagged) global.saveroom.add(id());
}

obj_rockblock::obj_rockblock() { look_like(spr_rockblock); }

obj_destructiblerockblock::obj_destructiblerockblock() { look_like(spr_destructiblerockblock); }
void obj_destructiblerockblock::shatter() {
  scr_rockblock_tag(*this);
  RockChain::shatter();
  make<obj_bangeffect>(x + 32, y + 32);
}

obj_tntblock::obj_tntblock() { look_like(spr_tntblock); }
void obj_tntblock::shatter() {
  RockChain::scr_rockblock_tag(*this);
  Breakable::shatter();
  make<obj_playerexplosion>(x + 32, y + 32);
  for (RockChain* rock : rocks_beside(*this))
    if (rock->is<obj_rockblock>()) rock->break_after(RockChain::usual_timer);
}
