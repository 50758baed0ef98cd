// A wood of starving gnomes. He takes their pizzas round, and learns to ride a rat.

#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "sprites.h"
#include "story/pizzachef.h"

static void start_with_rules() {
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("forest_dara");
  if (!secret_rules_are_due()) return;
  for (int button : {0, 1})
    secret_add(nullptr, [button](obj_secretmanager&) {
      if (secret_check_trigger(button)) secret_open_portal(button);
    });
  secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(2); });
}

// The lids would shut the slopes to a rat that has lost her speed.
static void open_beds() {
  if (!global.panic) return;
  for (auto& lid : all<obj_bigforestblock>()) remove(lid);
}

static void start_roots() { crumble_secrets_into(spr_forestblock_debris); }

DEFINE_LEVEL(forest, .first_room = "forest_1", .srank = 19000, .television = 10, .pillars = {{"forest_dara", 110}},
             .scripts = {{"forest_1", start_with_rules},
                         {"forest_lap", start_with_rules},
                         {"forest_4", meet_pizza_chef},
                         {"forest_G3", open_beds},
                         {"forest_escape1", start_roots},
                         {"forest_escape2", start_roots}})
