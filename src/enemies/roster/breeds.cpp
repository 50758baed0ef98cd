// All enemies, a row a kind.

#include "enemies/roster/breeds.h"

#include "enemies/framework/breed.h"
#include "enemies/roster/bombs.h"
#include "enemies/roster/chargers.h"
#include "enemies/roster/forknight.h"
#include "enemies/roster/pizzaboy.h"
#include "enemies/roster/robot.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/slime.h"
#include "enemies/roster/throwers.h"
#include "enemies/roster/treasureguy.h"
#include "level/objects/hazards/peel.h"
#include "sprites.h"
#include "states.h"

// Most kinds have all five looks under their own name.
#define LOOKS(kind)                                                                                            \
  {.idlespr = spr_##kind##_idle, .walkspr = spr_##kind##_walk, .stunfallspr = spr_##kind##_stun,               \
   .scaredspr = spr_##kind##_scared, .spr_dead = spr_##kind##_dead}

static constexpr Breed breeds[] = {
    // ---- They walk ----
    {.kind = &obj_cheeseslime::kind,
     .looks = {.idlespr = spr_slimeidle, .walkspr = spr_slimemove, .stunfallspr = spr_cheeseslime_stun,
               .scaredspr = spr_cheeseslime_scared, .spr_dead = spr_cheeseslime_dead},
     .faces = -1,
     .spr_palette = spr_cheeseslime_palette,
     .rage = {.look = spr_cheeseslime_rage, .sight = {.width = 200, .height = 60, .ahead = true}, .again = 100},
     .blow = {.ahead = 15, .lasts = {states::rage}},
     .dropped_by_ghost = true},
    {.kind = &obj_forknight::kind,
     .looks = LOOKS(forknight),
     .rage = {.look = spr_forknight_ragestart,
              .sight = {.width = 400, .height = 60, .ahead = true},
              .again = 150,
              .length = 50},
     .blow = {.lasts = {states::walk, states::rage}},
     .turnspr = spr_forknight_turn,
     .dropped_by_ghost = true},

    // ---- They stand ----
    {.kind = &obj_pizzaboy::kind,
     .looks = {.idlespr = spr_pizzaboy, .walkspr = spr_pizzaboy, .stunfallspr = spr_pizzaboy_stun,
               .scaredspr = spr_pizzaboy, .spr_dead = spr_pizzaboy},
     .movespeed = 0,
     .faces = -1,
     .never_scared = true},

    // ---- They run at players, or from them ----
    {.kind = &obj_fencer::kind,
     .looks = {.idlespr = spr_fencer_idle, .walkspr = spr_fencer_idle, .stunfallspr = spr_fencer_stun,
               .scaredspr = spr_fencer_scared, .spr_dead = spr_fencer_dead},
     .hp = 3,
     .movespeed = 0,
     .rage = {.look = spr_fencer_rage,
              .sight = {.width = 400, .height = 60},
              .again = 100,
              .from = {states::walk, states::charge}},
     .blow = {.lasts = {states::charge, states::rage}, .rests = {states::walk}},
     .dropped_by_ghost = true},
    {.kind = &obj_minijohn::kind,
     .looks = {.idlespr = spr_minijohn_idle, .walkspr = spr_minijohn_walk, .stunfallspr = spr_minijohn_stun,
               .scaredspr = spr_minijohn_stun, .spr_dead = spr_minijohn_dead},
     .hp = 4,
     .movespeed = 7,
     .chases = 4,
     .faces = -1,
     .rage = {.look = spr_minijohn_rage1,
              .sight = {.width = 400, .height = 60},
              .again = 100,
              .from = {states::chase}},
     .blow = {.lasts = {states::rage, states::punch}},
     .never_scared = true},
    {.kind = &obj_golfdemon::kind,
     .looks = {.idlespr = spr_golfdemon_idle, .walkspr = spr_golfdemon_idle, .stunfallspr = spr_golfdemon_stun,
               .scaredspr = spr_golfdemon_fall, .spr_dead = spr_golfdemon_fall},
     .hp = 4,
     .movespeed = 0,
     .chases = 6,
     .faces = -1,
     .never_scared = true},
    {.kind = &obj_robot::kind,
     .looks = {.idlespr = spr_robot_idle, .walkspr = spr_robot_walk, .stunfallspr = spr_robot_stun,
               .spr_dead = spr_robot_dead},
     .hp = 2,
     .faces = -1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 2, .look = spr_robot_attack, .reload = 150, .what = &obj_robotknife::kind, .ahead = 4,
                .hsp = 5},
     .blow = {.ahead = 20, .lasts = {states::mach2, states::slap, states::tackle}},
     .turns_by_itself = true,
     .never_scared = true,
     .dropped_by_ghost = true},
    {.kind = &obj_treasureguy::kind,
     .looks = {.idlespr = spr_treasureguy_idle, .walkspr = spr_treasureguy_idle,
               .stunfallspr = spr_treasureguy_stun, .scaredspr = spr_treasureguy_scared,
               .spr_dead = spr_treasureguy_dead},
     .faces = -1,
     .never_scared = true,
     .blast_proof = true},

    // ---- They throw and shoot ----
    {.kind = &obj_pizzagoblin::kind,
     .looks = LOOKS(pizzagoblin),
     .hp = 2,
     .faces = -1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 11, .look = spr_pizzagoblin_throw, .reload = 200, .what = &obj_pizzagoblinbomb::kind},
     .bomb_proof = true,
     .blast_proof = true},
    {.kind = &obj_canongoblin::kind,
     .looks = LOOKS(canongoblin),
     .faces = -1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 13, .look = spr_canongoblin_throw, .reload = 200, .what = &obj_canongoblinbomb::kind,
                .aims = "event:/sfx/enemies/cannongoblin"},
     .bomb_proof = true,
     .blast_proof = true},
    {.kind = &obj_noisegoblin::kind,
     .looks = LOOKS(noisegoblin),
     .hp = 2,
     .faces = -1,
     .sight = {.width = 200, .height = 200},
     .throws = {.frame = 18, .look = spr_noisegoblin_throw, .reload = 200, .what = &obj_noisegoblin_arrow::kind,
                .aims = "event:/sfx/enemies/noisegoblinbow", .spares = {states::bombpep}},
     .dropped_by_ghost = true},
    {.kind = &obj_kentukykenny::kind,
     .looks = LOOKS(kentukykenny),
     .hp = 2,
     .faces = -1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 8, .look = spr_kentukykenny_throw, .reload = 200,
                .what = &obj_kentukykenny_projectile::kind, .hsp = 4,
                .spares = {states::firemouth, states::chainsaw}}},
    {.kind = &obj_kentukylenny::kind,
     .looks = LOOKS(kentukykenny),
     .hp = 2,
     .faces = -1,
     .spr_palette = spr_kentukykenny_palette,
     .paletteselect = 1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 8, .look = spr_kentukykenny_throw, .reload = 200,
                .what = &obj_kentukylenny_projectile::kind, .ahead = 8, .spares = {states::chainsaw}}},
    {.kind = &obj_pizzard::kind,
     .looks = LOOKS(pizzard),
     .hp = 2,
     .faces = -1,
     .sight = {.width = 400, .height = 20, .clear = true},
     .throws = {.frame = 6, .look = spr_pizzard_throw, .reload = 100, .what = &obj_pizzard_bolt::kind, .hsp = 4}},
    {.kind = &obj_rancher::kind,
     .looks = LOOKS(rancher),
     .hp = 2,
     .movespeed = 0,
     .sight = {.width = 400, .height = 100, .clear = true},
     .throws = {.frame = 10, .look = spr_rancher_throw, .reload = 100, .what = &obj_rancher_bullet::kind,
                .ahead = 6, .above = -26, .hsp = 6, .sound = "event:/sfx/enemies/rancherpistol",
                .spares = {states::ghost, states::ghostpossess}}},
    {.kind = &obj_miniufo_grounded::kind,
     .looks = LOOKS(ufogrounded),
     .faces = -1,
     .sight = {.width = 400, .height = 20, .clear = true},
     .throws = {.frame = 11, .look = spr_ufogrounded_throw, .reload = 100, .what = &obj_ufobullet::kind, .ahead = 8,
                .hsp = 8, .from_rest = false},
     .turns_by_itself = true},
    {.kind = &obj_pepgoblin::kind,
     .looks = LOOKS(pepgoblin),
     .hp = 2,
     .sight = {.width = 80, .height = 100},
     .throws = {.frame = 3, .look = spr_pepgoblin_kick, .reload = 200, .what = &obj_pepgoblin_kickhitbox::kind,
                .spares = {states::tumble}, .from_rest = false}},
    {.kind = &obj_swedishmonkey::kind,
     .looks = LOOKS(swedishmonkey),
     .hp = 3,
     .throws = {.frame = 15, .look = spr_swedishmonkey_throw, .reload = 200, .what = &obj_slipnslide::kind,
                .from_rest = false},
     .dropped_by_ghost = true},
    {.kind = &obj_spitcheese::kind,
     .looks = {.idlespr = spr_spitcheese_idle, .walkspr = spr_spitcheese_idle, .stunfallspr = spr_spitcheese_stun,
               .scaredspr = spr_spitcheese_scared, .spr_dead = spr_spitcheese_dead},
     .hp = 2,
     .movespeed = 0,
     .sight = {.width = 400, .height = 60},
     .throws = {.frame = 2, .look = spr_spitcheese_throw, .reload = 100, .what = &obj_spitcheesespike::kind,
                .ahead = 6, .above = 6, .hsp = 5, .vsp = -6, .from_rest = false, .sudden = true}},
    {.kind = &obj_bazookabaddie::kind,
     .looks = LOOKS(bazookabaddie),
     .hp = 2,
     .movespeed = 0,
     .sight = {.width = 500, .height = 500},
     .throws = {.frame = 7, .look = spr_bazookabaddie_throw, .reload = 400, .what = &obj_bazooka::kind, .ahead = 72,
                .from_rest = false, .sudden = true},
     .never_scared = true,
     .bump_proof = true},
};

const Breed& breed_of(const Kind& kind) {
  static constexpr Breed plain;
  for (const Kind* of = &kind; of; of = of->parent)
    for (const Breed& breed : breeds)
      if (breed.kind == of) return breed;
  return plain;
}

std::vector<Kind*> breeds_with(bool Breed::*flag) {
  std::vector<Kind*> kinds;
  for (const Breed& breed : breeds)
    if (breed.*flag) kinds.push_back(breed.kind);
  return kinds;
}

void check_attack_looks() {
  auto check = [](Sprite look, int strikes_on) {
    if (look && look->frames <= strikes_on + 1)
      throw std::logic_error(std::string(look->name) + " ends before its attack");
  };
  for (const Breed& breed : breeds) check(breed.throws.look, breed.throws.frame);
  check(spr_cheeseslime_rage, 11);
}

Kind& usual_enemy() { return obj_cheeseslime::kind; }
Kind& usual_bomb() { return obj_pizzagoblinbomb::kind; }
