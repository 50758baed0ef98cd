/*
 * Tells how much space a kind gets and which companions are placed with it. bay_of searches a
 * fixed table and returns the first row that fits; stands_on_floor answers separately whether a
 * kind belongs on the floor. Both go by descent, so a derived kind follows its parent unless an
 * earlier row names it.
 */
#include "attic/tower/bays.h"

#include <algorithm>

#include "attic/tower/characters.h"
#include "enemies/framework/baddie.h"
#include "enemies/framework/spawners.h"
#include "enemies/roster/set_pieces/dragon.h"
#include "enemies/roster/walkers/weenie.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/seller.h"
#include "level/cycle/hub/tower_people.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/hazards/outlet.h"
#include "level/objects/hazards/pizza_cutters.h"
#include "level/objects/movers/conveyor_spawners.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/movers/meat.h"
#include "level/objects/movers/older_hand.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/passages/tubes.h"

// The kinds listed here also stand for what derives from them: a new kind of Tenant is on the
// floor without an entry of its own.
bool stands_on_floor(const Kind& kind) {
  for (const Kind* one :
       {&Passage::kind, &obj_radav_forsale::kind, &obj_exitgate::kind, &obj_dialognpc::kind, &Tenant::kind})
    if (kind.is(*one)) return true;
  return false;
}

// A kind has the first bay that names it or one of its parents. So special kinds stand above general ones.
const Bay& bay_of(const Kind& kind) {
  // Built at the first call and kept until the program ends, so the returned reference stays
  // valid. Members that a row leaves out keep the defaults of Bay. As an example of the measures,
  // the stops of the moving platform at 0.5 and 10.5 lie 10 columns apart in a bay of 11.
  static const Bay bays[] = {
      {.kind = &obj_cheesedragon::kind, .columns = 9, .up = 2.5},
      {.kind = &obj_baddie::kind, .columns = 5},
      {.kind = &Spawner::kind, .columns = 5},
      {.kind = &Placeholder::kind, .columns = 5},
      // The platform moves to and fro between two stops.
      {.kind = &obj_movingplatform::kind, .columns = 11, .up = 2,
       .with = {{.kind = &obj_moving_hstop::kind, .column = 0.5, .up = 2},
                {.kind = &obj_moving_hstop::kind, .column = 10.5, .up = 2}}},
      {.kind = &obj_fallingplatform::kind, .columns = 5, .up = 2},
      {.kind = &obj_movingoutlet::kind, .up = 4.5},  // an outlet begins by moving down
      {.kind = &obj_pizzacutter1::kind, .columns = 5, .up = 3,
       .with = {{.kind = &obj_pizzacutter2::kind, .column = 2.5, .up = 3}}},
      {.kind = &obj_grabbiehandOLD::kind, .columns = 3, .up = 4},
      {.kind = &obj_timedgateclock::kind, .columns = 8,
       .with = {{.kind = &obj_timedgate::kind, .column = 5.5}}},
      // There is an exit on both sides, whichever way the tube shoots the player.
      {.kind = &obj_tubeenter::kind, .columns = 6, .up = 2.5,
       .with = {{.kind = &obj_tubeexitmach::kind, .column = 3, .up = 5},
                {.kind = &obj_tubeexitmach::kind, .column = 3}}},
      {.kind = &obj_railparent::kind, .columns = 8, .wide = 6},
      {.kind = &obj_conveyorspawner::kind, .columns = 12, .up = 4,
       .with = {{.kind = &obj_railh2::kind, .column = 6, .wide = 12},
                {.kind = &obj_conveyordespawner::kind, .column = 11.5, .up = 1}}},
      {.kind = &obj_meatgrinder::kind, .columns = 5, .up = 2,
       .with = {{.kind = &obj_baddiespawner::kind, .column = 2.5, .up = 5,
                 .fields = {{"content", {"obj_weenie"}}}}}},
      {.kind = &Instance::kind},  // everything else
  };
  // The result is used without a test for the end of the table, because the row for Instance takes
  // whatever the others leave. That row must stay last: one below it would never be reached, and
  // without it an unmatched kind would read past the table.
  return *std::ranges::find_if(bays, [&](const Bay& bay) { return kind.is(*bay.kind); });
}
