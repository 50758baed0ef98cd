// "Traffic": a town where everything is forbidden. The player comes in on stolen wheels, and leaves over the roofs on a
// rat.

#include "frame/utilities.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/toys/pigs.h"
#include "menus/achievements/rules.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

// Picks by room what the secret blocks crumble into, street or house debris, and gives the house
// rooms their names. The deeds below work in two ways: one looks at intervals at where the player
// is, the others count notices. The level table at the end connects rooms, scripts and deeds.
static void crumble_as_street() { crumble_secrets_into(sprite_named("spr_street_streetdebris")); }
static void start_house() {
  // The text's key is built from the room's own name: street_house1 asks for "room_street_house1".
  // Renaming a room therefore changes the key, too.
  name_room(concat("room_", current_room()));
  crumble_secrets_into(sprite_named("spr_street_housedebris"));
}

// ---- Achievements -------------------------------------------------------------------------------

static bool finds_the_bacon(achievement_record&) { return current_room() == "street_bacon"; }

// Must match the pigs placed in the maps, as both the level table and the third deed use it.
static constexpr int pigs_in_level = 14;

static SheetOfDeeds street_deeds() {
  using enum Notice;
  // The bacon deed needs no counter, since being in the room is enough. In the second, a newly
  // made rat ball breaks the row. The pigs count anywhere, even if the run belongs to another
  // level.
  return {spr_achievement_street,
          {{.medal = 0, .rule = {.every = 60, .looks = finds_the_bacon}},
           {.medal = 1, .rule = count_in_a_row(3, "st2_count", {rat_ball_killed}, {rat_ball_made})},
           {.medal = 2, .rule = count_to(pigs_in_level, "st3_count", anywhere({pig_posed}))}}};
}

DEFINE_LEVEL(street, .first_room = "street_intro", .srank = 20000, .television = 13,
             .music = {.event = "event:/music/w4/street",
                       .in_secrets = "event:/music/w4/streetsecret",
                       // Which of the event's three tracks plays, from 0
                       .states = {{"street_intro", 0}, {"street_1", 0}, {"street_house3", 0}, {"street_bacon", 2}},
                       .also_begins_in = "street_1"},
             .pillars = {{.room = "street_dara", .seconds = 110}},
             .secrets = {{.portal = 0, .touches = 6}, {.portal = 1}, {.portal = 2, .needs_trigger = true}},
             .counted = {{&obj_pigcitizen::kind, pigs_in_level}},
             .deeds = street_deeds,
             .room_seconds = 4,
             .scripts = {{"street_intro", crumble_as_street},
                         {"street_3", crumble_as_street},
                         {"street_house1", start_house},
                         {"street_house2", start_house},
                         {"street_house3", start_house},
                         {"street_house4", start_house},
                         {"street_house5", start_house}})
