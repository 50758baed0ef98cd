#include "level/objects/blocks/rocks.h"

#include "global.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(RockChain)
DEFINE_KIND(obj_rockblock)
DEFINE_KIND(obj_destructiblerockblock)
DEFINE_KIND(obj_tntblock)

static constexpr Point neighbours[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}};

template <class T>
static T* beside(const Instance& block, Point side) {
  return block.touching<T>(block.x + side.x, block.y + side.y);
}

// The rocks right beside a block: on each side, at most one of either kind.
static std::vector<RockChain*> rocks_beside(const Instance& block) {
  std::vector<RockChain*> rocks;
  for (Point side : neighbours) {
    if (auto* rock = beside<obj_rockblock>(block, side)) rocks.push_back(rock);
    if (auto* rock = beside<obj_destructiblerockblock>(block, side)) rocks.push_back(rock);
  }
  return rocks;
}

// Marks all connected rocks, so that they are gone at the next visit even if the player leaves before they break.
static void scr_rockblock_tag(const Instance& from) {
  for (RockChain* next : rocks_beside(from)) {
    if (next->tagged) continue;
    next->tagged = true;
    scr_rockblock_tag(*next);
  }
}

void RockChain::shatter() {
  Breakable::shatter();
  for (RockChain* next : rocks_beside(*this)) next->alarms[breaks] = timer;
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
  scr_rockblock_tag(*this);
  Breakable::shatter();
  make<obj_playerexplosion>(x + 32, y + 32);
  for (Point side : neighbours)
    if (auto* rock = beside<obj_rockblock>(*this, side)) rock->alarms[RockChain::breaks] = RockChain::usual_timer;
}
