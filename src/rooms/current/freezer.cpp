// "Cold Cuts": the inside of an enormous fridge. The chef flies across its chasms from pepper to pepper, and home with
// a jetpack.

#include "enemies/roster/flyers/santa.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "sprites.h"

// Asks for a unique instance because this is the level's script for every room, not one that runs
// once.
static void lay_snow() { instance_create_unique<obj_snowparticle>(0, 0); }

// Shows a background with more in it, if the option "light backdrops" is off.
static void show_richer(const char* background, const char* picture) {
  // With the option on, the layer is not even looked up and keeps its picture, so a wrong layer
  // name would go unnoticed until the option is off.
  if (!global.optimizedbg) layer(background).sprite = sprite_named(picture);
}
static void fill_drawer() { show_richer("Backgrounds_still1", "bg_crisper_rich"); }
static void ice_coils() { show_richer("Backgrounds_still2", "bg_coils_rich"); }

// Does not ask for the option, unlike the richer pictures.
static void start_avalanche() {
  // Bound by reference, so that the writes below reach the layer itself and not a copy.
  Layer& snow = layer("Backgrounds_rain");
  snow.sprite = sprite_named("bg_icebox_avalanche");
  snow.hspeed = 9;
  snow.vspeed = 3;
}

// ---- Achievements -------------------------------------------------------------------------------

static constexpr int santas_in_level = 5;

static SheetOfDeeds freezer_deeds() {
  using enum Notice;
  // The goal of 13 stands only here, while the santas' goal is a constant because `.counted` below
  // needs the same number.
  return {spr_achievement_freezer,
          {{.medal = 0, .rule = count_to(13, "fr1_count", {bird_freed})},
           {.medal = 1, .rule = count_to(santas_in_level, "fr2_count", died(obj_fakesanta::kind))},
           {.medal = 2, .rule = end_without("fr3_fall", {fell_out_of_room})}}};
}

// freezer_9 stands in two separate tables: `.states` gives it 0 for the music, `.scripts` its
// coils. Renaming a room means changing each table that names it.
DEFINE_LEVEL(freezer, .first_room = "freezer_1", .srank = 18200, .television = 16,
             .music = {.event = "event:/music/w4/freezer",
                       .in_secrets = "event:/music/w4/freezersecret",
                       .states = {{"freezer_1", 0}, {"freezer_9", 0}, {"freezer_12", 1}}},
             .pillars = {{.room = "freezer_escape1", .seconds = 110}},
             .counted = {{&obj_fakesanta::kind, santas_in_level}},
             .deeds = freezer_deeds,
             .every_room = lay_snow,
             .scripts = {{"freezer_5", fill_drawer},
                         {"freezer_6", fill_drawer},
                         {"freezer_7", fill_drawer},
                         {"freezer_9", ice_coils},
                         {"freezer_13", start_avalanche}})
