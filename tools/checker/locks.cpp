/*
 * Tells which things let the chef get past a block or gate, from one constant table that is filled
 * before its first use. One function finds the row for a kind of obstacle. The other turns the
 * form in which a player begins a room into a kind from the same lists of givers, so that a caller
 * can look for it in a row as if the player had met that thing.
 */
#include "tools/checker/locks.h"

#include "enemies/monsters/alert.h"
#include "enemies/roster/throwers/cheeseball.h"
#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/throwers/throwers.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/hazards/messes.h"
#include "level/objects/hazards/sauce.h"
#include "states.h"
#include "transformations/ghost.h"
#include "transformations/hen.h"
#include "transformations/jetpack.h"
#include "transformations/packed/barrel.h"
#include "transformations/packed/box_press.h"
#include "transformations/packed/dustbin.h"
#include "transformations/pepper.h"
#include "transformations/rides/rocket.h"
#include "transformations/rides/washingmachine.h"
#include "transformations/rides/weenie.h"
#include "transformations/small_bomb.h"
#include "transformations/swordstone.h"
#include "transformations/weapons/revolver.h"
#include "transformations/weapons/shotgun.h"

// `givers<obj_barrel, obj_trash>(bombs)` is a list of these two and all bombs.
template <class... Kinds>
static std::vector<const Kind*> givers(std::vector<const Kind*> more = {}) {
  (more.push_back(&Kinds::kind), ...);
  // `more` is a copy, so the caller's list stays as it was, and the named kinds follow those
  // already in it.
  return more;
}

// Has to stay above `locks`, whose rows copy this list while they are built.
static const auto bombs =
    givers<obj_bombdelete, obj_noisebombspawner, obj_pizzagoblin, obj_canongoblin, obj_pizzagoblinbomb>();

// The row for obj_ratblock, for example, holds 22 givers: the 5 bombs first, then the 17 named
// ones.
static const Lock locks[] = {
    {.kind = &obj_hotmetalblock::kind, .givers = givers<obj_swordstone, obj_rocket, obj_washingmachinemount>()},
    {.kind = &obj_bombblock::kind, .givers = bombs},
    {.kind = &obj_barrelblock::kind, .givers = givers<obj_barrel, obj_barrelspawner>()},
    {.kind = &obj_cheeseballblock::kind, .givers = givers<obj_cheeseball, obj_cheeseballspawner, obj_invtrash>()},
    {.kind = &obj_shotgunblock::kind, .givers = givers<obj_shotgun, obj_pistolpickup>()},
    {.kind = &obj_ghostblock::kind, .givers = givers<obj_ghostdashpad>()},
    {.kind = &obj_mortblock::kind, .givers = givers<obj_duva>()},
    {.kind = &obj_iceblock_breakable::kind,
     .givers = givers<obj_instanttemp, obj_kentukykenny, obj_pizzapepper, obj_noisejetpack, obj_boilingsauce>()},
    {.kind = &obj_ratblock::kind,
     .givers = givers<obj_swordstone, obj_rocket, obj_barrel, obj_barrelspawner, obj_boxcrusher, obj_trash, obj_duva,
                      obj_cheeseball, obj_cheeseballspawner, obj_cheesemaker, obj_invtrash, obj_ghosthazard,
                      obj_ghostdashpad, obj_weeniemount, obj_kentukykenny, obj_boilingsauce, obj_shotgun>(bombs)},
    {.kind = &obj_monstergate::kind, .givers = givers<obj_soundtrap>(), .for_a_while = true},
};

const Lock* lock_of(const Kind& kind) {
  // Asked before the search, which would otherwise take these kinds for an obj_ratblock and return
  // its row.
  const bool breaks_by_a_tumble = kind.is(obj_rattumble::kind) || kind.is(obj_rattumble_big::kind);
  if (breaks_by_a_tumble) return nullptr;  // unlike all other rats
  // The first row that fits wins, so a narrower kind would have to stand above a broader one. The
  // result points into the table and stays valid.
  const Lock* lock = std::ranges::find_if(locks, [&](const Lock& one) { return kind.is(*one.kind); });
  return lock == std::end(locks) ? nullptr : lock;
}

const Kind* giver_of_form(std::string_view form) {
  // A form opens the locks whose rows name its giver: "firemouth" gives obj_kentukykenny, which
  // stands in the rows of obj_iceblock_breakable and obj_ratblock.
  switch (states::named(form)) {
    case states::knightpepslopes: return &obj_swordstone::kind;
    case states::firemouth: return &obj_kentukykenny::kind;
    case states::boxxedpep: return &obj_boxcrusher::kind;
    default: return nullptr;  // such as the rider, who opens no lock
  }
}
