// "Dry Land": a highway, mesas and the bed of a dry lake, with five shops.

#include "enemies/roster/walkers/bystanders.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/movers/water.h"
#include "menus/achievements/rules.h"
#include "player/core/footsteps.h"
#include "player/core/player.h"
#include "sprites.h"

// The highway is flooded only in pizza time.
static void start_highway() {
  if (!global.panic) destroy_all<obj_water>();
}

// A player who falls in through the pit lands at a standstill.
static void start_badland_10() {
  for (auto& player : all<obj_player>())
    if (player.targetDoor == "B") {
      player.hsp = player.vsp = player.movespeed = 0;
      if (player.in(states::mach2, states::mach3)) player.state = states::normal;  // else he would run on, at a crawl
    }
}

// The secret portals have no `trigger`, so all are open from the start. Only blocks hide them.
static void start_badland() {
  instance_create_unique<obj_sandparticle>(0, 0);
  if (begin_secret_rules()) secret_add_usual_rules(6);
}

// ---- Achievements -------------------------------------------------------------------------------

static SheetOfDeeds badland_deeds() {
  using enum Notice;
  return {spr_achievement_badland,
          {{0, at_once({totem_danced_for})},
           {1, count_to(5, "bad2count", died(obj_clerk::kind))},
           {2, end_without("bad3hurt", {kicked_by_cow})}}};
}

DEFINE_LEVEL(badland, .first_room = "badland_1", .srank = 19500, .television = 5,
             .music = {"event:/music/w2/desert", "event:/music/w2/desertsecret",
                       {{"badland_1", 0}, {"badland_8b", 0}, {"badland_10", 0}, {"badland_9", 1},
                        {"badland_mart4", 1}}},
             .pillars = {{"badland_9", 110}, {"badland_10", 110}}, .counted = {{&obj_clerk::kind, 5}},
             .deeds = badland_deeds, .every_room = start_badland,
             .scripts = {{"badland_1", start_highway},
                         {"badland_2", start_highway},
                         {"badland_3", start_highway},
                         {"badland_10", start_badland_10}})
