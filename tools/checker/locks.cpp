#include "tools/checker/locks.h"

#include "enemies/monsters/alert.h"
#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/hazards/messes.h"
#include "level/objects/hazards/sauce.h"
#include "transformations/ghost.h"
#include "transformations/hen.h"
#include "transformations/jetpack.h"
#include "transformations/knight.h"
#include "transformations/packed/barrel.h"
#include "transformations/packed/box.h"
#include "transformations/packed/dustbin.h"
#include "transformations/rides/weenie.h"
#include "transformations/rocket.h"
#include "transformations/small_bomb.h"
#include "transformations/washingmachine.h"
#include "transformations/weapons/revolver.h"
#include "transformations/weapons/shotgun.h"

template <class... Kinds>
static std::vector<const Kind*> any_of_these(std::vector<const Kind*> and_these = {}) {
  (and_these.push_back(&Kinds::kind), ...);
  return and_these;
}

static const auto bombs =
    any_of_these<obj_bombdelete, obj_noisebombspawner, obj_pizzagoblin, obj_canongoblin, obj_pizzagoblinbomb>();
static const auto fires = any_of_these<obj_kentukykenny, obj_pizzapepper, obj_noisejetpack, obj_boilingsauce>();

// The first that fits counts, so a child kind stands before its parent.
static const Lock locks[] = {
    {&obj_hotmetalblock::kind, any_of_these<obj_swordstone, obj_rocket, obj_washingmachinemount>()},
    {&obj_bombblock::kind, bombs},
    {&obj_barrelblock::kind, any_of_these<obj_barrel, obj_barrelspawner>()},
    {&obj_cheeseballblock::kind, any_of_these<obj_cheeseball, obj_cheeseballspawner, obj_invtrash>()},
    {&obj_shotgunblock::kind, any_of_these<obj_shotgun, obj_pistolpickup>()},
    {&obj_ghostblock::kind, any_of_these<obj_ghostdashpad>()},
    {&obj_mortblock::kind, any_of_these<obj_duva>()},
    {&obj_iceblock_breakable::kind, any_of_these<obj_instanttemp>(fires)},
    {&obj_rattumble::kind, {}},
    {&obj_rattumble_big::kind, {}},
    {&obj_ratblock::kind,
     any_of_these<obj_swordstone, obj_rocket, obj_barrel, obj_barrelspawner, obj_boxcrusher, obj_trash, obj_duva,
                  obj_cheeseball, obj_cheeseballspawner, obj_cheesemaker, obj_invtrash, obj_ghosthazard,
                  obj_ghostdashpad, obj_weeniemount, obj_kentukykenny, obj_boilingsauce, obj_shotgun>(bombs)},
    {.kind = &obj_monstergate::kind, .givers = any_of_these<obj_soundtrap>(), .for_a_while = true},
};

const Lock* lock_of(const Kind& kind) {
  const Lock* lock = std::ranges::find_if(locks, [&](const Lock& one) { return kind.is(*one.kind); });
  return lock == std::end(locks) || lock->givers.empty() ? nullptr : lock;
}

const Kind* giver_of_form(std::string_view form) {
  if (form == "knightpepslopes") return &obj_swordstone::kind;
  if (form == "firemouth") return &obj_kentukykenny::kind;
  if (form == "boxxedpep") return &obj_boxcrusher::kind;
  return nullptr;
}
