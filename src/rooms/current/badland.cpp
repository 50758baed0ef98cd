// "Dry Land": a highway, mesas and the bed of a dry lake, with five shops.

#include "enemies/roster/walkers/bystanders.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/objects/movers/water.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "player/core/player.h"
#include "sprites.h"

// The highway is flooded only in pizza time.
static void drain_highway() {
  if (!global.panic) destroy_all<obj_water>();
}

// A player who falls in through the pit lands at a standstill.
static void break_fall() {
  for (auto& player : all<obj_player>()) {
    const bool falls_in = player.targetDoor == "B";  // the letter of the marker in the pit
    if (!falls_in) continue;
    player.hsp = player.vsp = player.movespeed = 0;
    if (player.in(states::mach2, states::mach3)) player.state = states::normal;  // else he would run on, at a crawl
  }
}

static void raise_sand() { instance_create_unique<obj_sandparticle>(0, 0); }

// ---- Achievements -------------------------------------------------------------------------------

static constexpr int clerks_in_level = 5;

static SheetOfDeeds badland_deeds() {
  using enum Notice;
  return {spr_achievement_badland,
          {{.medal = 0, .rule = at_once({totem_danced_for})},
           {.medal = 1, .rule = count_to(clerks_in_level, "bad2count", died(obj_clerk::kind))},
           {.medal = 2, .rule = end_without("bad3hurt", {kicked_by_cow})}}};
}

DEFINE_LEVEL(badland, .first_room = "badland_1", .srank = 19500, .television = 5,
             .music = {.event = "event:/music/w2/desert",
                       .in_secrets = "event:/music/w2/desertsecret",
                       // Which of the event's two tracks plays, from 0
                       .states = {{"badland_1", 0}, {"badland_8b", 0}, {"badland_10", 0}, {"badland_9", 1},
                                  {"badland_mart4", 1}}},
             .pillars = {{.room = "badland_9", .seconds = 110}, {.room = "badland_10", .seconds = 110}},
             .secrets = {{.portal = 0, .touches = 6}, {.portal = 1}, {.portal = 2, .needs_trigger = true}},
             .counted = {{&obj_clerk::kind, clerks_in_level}},
             .deeds = badland_deeds,
             .every_room = raise_sand,
             .scripts = {{"badland_1", drain_highway},
                         {"badland_2", drain_highway},
                         {"badland_3", drain_highway},
                         {"badland_10", break_fall}})
