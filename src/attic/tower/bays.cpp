#include "attic/tower/bays.h"

#include "attic/tower/characters.h"
#include "enemies/framework/baddie.h"
#include "enemies/framework/spawners.h"
#include "enemies/roster/set_pieces/dragon.h"
#include "enemies/roster/walkers/weenie.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/hub/tower_people.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/hazards/machines.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/movers/meat.h"
#include "level/objects/movers/older_hand.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/passages/tubes.h"

const Bay& bay_of(const Kind& kind) {
  static const Bay bays[] = {
      {.kind = &Passage::kind, .on_floor = true},
      {.kind = &obj_radav_forsale::kind, .on_floor = true},
      {.kind = &obj_exitgate::kind, .on_floor = true},
      {.kind = &obj_dialognpc::kind, .on_floor = true},
      {.kind = &Tenant::kind, .on_floor = true},

      {.kind = &obj_cheesedragon::kind, .columns = 9, .up = 2.5},
      {.kind = &obj_baddie::kind, .columns = 5},
      {.kind = &Spawner::kind, .columns = 5},
      {.kind = &Placeholder::kind, .columns = 5},
      {.kind = &obj_movingplatform::kind, .columns = 11, .up = 2,
       .with = {{&obj_moving_hstop::kind, 0.5, 2}, {&obj_moving_hstop::kind, 10.5, 2}}},
      {.kind = &obj_fallingplatform::kind, .columns = 5, .up = 2},
      {.kind = &obj_movingoutlet::kind, .up = 4.5},  // it moves down first
      {.kind = &obj_pizzacutter1::kind, .columns = 5, .up = 3, .with = {{&obj_pizzacutter2::kind, 2.5, 3}}},
      {.kind = &obj_grabbiehandOLD::kind, .columns = 3, .up = 4},
      {.kind = &obj_timedgateclock::kind, .columns = 8, .with = {{&obj_timedgate::kind, 5.5}}},
      // There is an exit on both sides, whichever way the tube shoots the player.
      {.kind = &obj_tubeenter::kind, .columns = 6, .up = 2.5,
       .with = {{&obj_tubeexitmach::kind, 3, 5}, {&obj_tubeexitmach::kind, 3, 0}}},
      {.kind = &obj_railparent::kind, .columns = 8, .wide = 6},
      {.kind = &obj_conveyorspawner::kind, .columns = 12, .up = 4,
       .with = {{&obj_railh2::kind, 6, 0, 12}, {&obj_conveyordespawner::kind, 11.5, 1}}},
      {.kind = &obj_meatgrinder::kind, .columns = 5, .up = 2,
       .with = {{&obj_baddiespawner::kind, 2.5, 5, 0, {{"content", {"obj_weenie"}}}}}},
  };
  static const Bay plain{&Instance::kind};
  for (const Bay& bay : bays)
    if (kind.is(*bay.kind)) return bay;
  return plain;
}
