// The tables of all bosses, a row for each: `boss_breeds` for the enemies' framework, and `boss_rows` (see boss.h).

#include "bosses/copy/fakepep.h"
#include "bosses/fight/boss.h"
#include "bosses/final/clock.h"
#include "bosses/final/keeper.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "enemies/roster/breeds.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "sprites.h"

// ---- For the enemies' framework ----------------------------------------------------------------

// Adds to a row the immunities that the bosses share with the rider, whom the player throws at them.
static Breed as_fighter(Breed breed) {
  // The row comes in as a copy and goes back changed, so a row in the table names only what is its
  // own. These flags are set last: a row that gives one of them as false still ends up with true.
  breed.never_scared = breed.spike_proof = breed.bomb_proof = breed.blast_proof = breed.ignores_taunts = true;
  breed.stays_in_room = breed.wall_proof = true;
  return breed;
}

// Marks a row as a boss's and then adds what all fighters share. The rider's row goes through
// `as_fighter` alone, so he gets the immunities without `elite` and `is_boss`. The two functions
// set different flags, so a change to the shared immunities belongs in `as_fighter`, and one for
// bosses alone belongs here. Unlike `as_fighter`, this function is not static, so other files can
// build their rows with it too.
Breed as_boss(Breed breed) {
  breed.elite = breed.is_boss = true;
  return as_fighter(breed);
}

// Weaknesses that are not named here keep the defaults of `Weaknesses`. Four rows use this set as
// it is. The other three bosses write out their own list, since a designated initialiser cannot
// extend a constant: the noise also rules out `killbyenemy`, the second phase rules out
// `instantkillable`, and the third leaves `shakestun` at its default. A change here therefore does
// not reach those three, and has to be repeated in their rows.
static constexpr Weaknesses of_bosses{.stompable = false, .shakestun = false, .parryable = false, .destroyable = false};

// Each row is tied to its class by the address of its `kind`. Fields must stand in the order in
// which `Breed` declares them, and those left out keep their defaults, as `mask` does for
// `obj_zerodizazboss`. Many rows give one sprite for several looks, such as standing and walking,
// so a new sprite for one of them leaves the others as they are. Each boss here also has a row in
// `boss_rows`, and a new one needs both. The rider has a row only here.
const Breeds boss_breeds = {
    as_boss({.kind = &obj_dizirozad::kind,
             .weaknesses = of_bosses,
             .looks = {.idlespr = spr_dizirozad_idle, .walkspr = spr_dizirozad_idle, .stunfallspr = spr_dizirozad_stun,
                       .scaredspr = spr_dizirozad_scared, .spr_dead = spr_dizirozad_stun},
             .mask = spr_dizirozad_mask,
             .blow = {.lasts = {states::freefall}},
             .heavy = true}),
    as_boss({.kind = &obj_vigilanteboss::kind,
             .weaknesses = of_bosses,
             .looks = {.idlespr = spr_playerV_idle, .walkspr = spr_playerV_bootsmove, .stunfallspr = spr_playerV_stun,
                       .scaredspr = spr_playerV_idle, .spr_dead = spr_playerV_stun},
             .mask = spr_player_mask,
             .heavy = true}),
    as_boss({.kind = &obj_noiseboss::kind,
             .weaknesses = {.stompable = false, .killbyenemy = false, .shakestun = false, .parryable = false,
                            .destroyable = false},
             .looks = {.idlespr = spr_playerN_idle, .walkspr = spr_playerN_move, .stunfallspr = spr_playerN_hurt,
                       .scaredspr = spr_playerN_idle, .spr_dead = spr_playerN_hurt},
             .mask = spr_player_mask,
             .spr_palette = spr_noiseboss_palette,
             .paletteselect = 1,
             .heavy = true}),
    as_boss({.kind = &obj_fakepepboss::kind,
             .weaknesses = of_bosses,
             .looks = {.idlespr = spr_fakevavazuz_idle, .walkspr = spr_fakevavazuz_idle,
                       .stunfallspr = spr_fakevavazuz_stun, .scaredspr = spr_fakevavazuz_idle,
                       .spr_dead = spr_fakevavazuz_stun},
             .mask = spr_player_mask,
             .wears_pattern = true,
             .keeps_frame_speed = true,
             .heavy = true}),
    as_boss({.kind = &obj_zerodizazboss::kind,
             .weaknesses = of_bosses,
             .looks = {.idlespr = spr_zerodizaz, .walkspr = spr_zerodizaz, .stunfallspr = spr_zerodizaz_hurt,
                       .scaredspr = spr_zerodizaz, .spr_dead = spr_zerodizaz_hurt},
             .heavy = true}),
    as_boss({.kind = &obj_zerodizazboss_p2::kind,
             .weaknesses = {.stompable = false, .shakestun = false, .instantkillable = false, .parryable = false,
                            .destroyable = false},
             .looks = {.idlespr = spr_zadivadaz_idle, .walkspr = spr_zadivadaz_giddy,
                       .stunfallspr = spr_zadivadaz_phase3stunned, .scaredspr = spr_zadivadaz_idle,
                       .spr_dead = spr_zadivadaz_hurt},
             .mask = spr_zadivadaz_idle,
             .dust_below = 78,
             .keeps_frame_speed = true,
             .heavy = true}),
    as_boss({.kind = &obj_zerodizazboss_p3::kind,
             .weaknesses = {.stompable = false, .parryable = false, .destroyable = false},
             .looks = {.idlespr = spr_zadivadaz_idle, .walkspr = spr_zadivadaz_phase3walk,
                       .stunfallspr = spr_zadivadaz_phase3stunned, .scaredspr = spr_zadivadaz_idle,
                       .spr_dead = spr_zadivadaz_hurt},
             .mask = spr_zadivadaz_idle,
             .dust_below = 78,
             .keeps_frame_speed = true,
             .heavy = true}),
    // The rider, whom the player throws at a boss on the tower's roof
    as_fighter({.kind = &obj_vavevargrabbable::kind,
                .weaknesses = {.stompable = false, .killbyenemy = false, .groundpound = false, .shakestun = false,
                               .instantkillable = false, .parryable = false, .supertauntable = false},
                .looks = {.idlespr = spr_lonevavevar_grabbable, .walkspr = spr_lonevavevar_grabbable,
                          .stunfallspr = spr_lonevavevar_dashjump, .scaredspr = spr_lonevavevar_grabbable,
                          .spr_dead = spr_lonevavevar_dashjump},
                .state = states::zadivadazjump,
                .spr_palette = spr_vavevar_palette,
                .wears_pattern = true,
                .bump_proof = true,
                .important = true}),
};

// ---- For `Boss` --------------------------------------------------------------------------------

static const BossRow boss_rows[] = {
    {.kind = &obj_dizirozad::kind,
     .hits = 10,
     .enters = spr_dizirozad_intro1,
     .waits = spr_dizirozad_idle,
     .hops = spr_dizirozad_scared,
     .rest = {.in_phase_1 = 40, .in_phase_2 = 80},
     .cry = "event:/sfx/voice/dizirozadscared",
     .cry_chance = 33,
     .card_from = -32,
     .copies = {{.in = {states::shoulderbash}, .every = 10}, {.in = {states::freefall}, .every = 5}},
     .layers = {"Backgrounds_1", "Backgrounds_2", "Backgrounds_scroll"}},
    {.kind = &obj_vigilanteboss::kind,
     .hits = 9,
     .enters = spr_vigilante_intro1,
     .waits = spr_playerV_idle,
     .hops = spr_playerV_hurt,
     .cooldown = 5,
     .brake = 1,
     .hop_brake = 1,
     .rest = {.in_phase_1 = 2, .in_phase_2 = 2},
     .cry = "event:/sfx/voice/vigiduel",
     .copies = {{.in = {states::crouchslide}, .every = 10}}},
    {.kind = &obj_noiseboss::kind,
     .hits = 8,
     .enters = spr_playerN_idle,
     .waits = spr_playerN_move,
     .hops = spr_playerN_hurt,
     .cry = "event:/sfx/voice/noisenegative",
     .card_from = -32,
     .copies = {{.in = {states::mach2, states::machslide, states::jetpack}, .every = 5},
                {.in = {states::bounce, states::pogo}, .every = 5}},
     .layers = {"Backgrounds_1", "Backgrounds_3", "Backgrounds_scroll", "Assets_2"}},
    {.kind = &obj_fakepepboss::kind,
     .hits = 6,
     .enters = spr_fakevavazuz_intro1,
     .waits = spr_fakevavazuz_idle,
     .hops = spr_fakevavazuz_flicker,
     .cooldown = 80,
     .rest = {.in_phase_1 = 40, .in_phase_2 = 0},
     .cry = "event:/sfx/voice/fakepepnegative",
     .layers = {"Backgrounds_1", "Backgrounds_2", "Backgrounds_Ring"}},
    {.kind = &obj_zerodizazboss::kind,
     .hits = 8,
     .waits = spr_zerodizaz,
     .hops = spr_zerodizaz_hurt,
     .lit = false,
     .hop_dust_y = 19,
     .still_blinks = 0,
     .copies = {{.in = {states::ram}, .every = 6}},
     .layers = {"Backgrounds_1", "Backgrounds_2", "Backgrounds_scroll"}},
    {.kind = &obj_zerodizazboss_p2::kind,
     .hits = 8,
     .enters = spr_zadivadaz_intro3,
     .waits = spr_zadivadaz_idle,
     .hops = spr_zadivadaz_hurt,
     .lit = false,
     .layers = {"Backgrounds_1", "Backgrounds_2", "Backgrounds_scroll", "Backgrounds_scroll2"},
     .struck_at = {.lowest = 369}},
    {.kind = &obj_zerodizazboss_p3::kind,
     .hits = 6,
     .waits = spr_zadivadaz_idle,
     .hops = spr_zadivadaz_phase3flicker,
     .lit = false,
     .as_in_rush = true,
     .cooldown = 80,
     .hop_dust_y = 33,
     .still_blinks = 0,
     .rest = {.in_phase_1 = 40, .in_phase_2 = 40},
     .copies = {{.in = {states::jump, states::swinging}, .every = 5},
                {.in = {states::punch, states::stomp}, .every = 5}},
     .struck_at = {.lowest = 369, .above_player = 32}},
};

// Finds the row of a kind by address, not by name or by parent: a class derived from a boss does
// not inherit its row, and needs one of its own. For `obj_fakepepboss::kind` the search passes
// three rows and returns the fourth, with 6 hits. A field that this row leaves out, such as
// `brake`, holds the default of `BossRow`. The result is a reference into a table, so nothing is
// copied.
const BossRow& boss_row(const Kind& kind) {
  for (const BossRow& row : boss_rows)
    if (row.kind == &kind) return row;
  // Rows that other files have added come second, so they can bring new bosses but cannot replace
  // a row of the table above. If two added rows name the same kind, the first one wins.
  for (const BossRow& row : AddedRows<BossRow>::all())
    if (row.kind == &kind) return row;
  // A kind without a row gets the defaults of `BossRow`, so callers need no check for a missing
  // one, but a forgotten row shows only as a boss with the usual numbers. It is static because the
  // reference must outlive the call, and all such kinds share it. As it is constexpr, each default
  // in `BossRow` has to stay a constant expression.
  static constexpr BossRow usual;
  return usual;
}
