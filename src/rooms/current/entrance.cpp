// The first level: from the yard through cellars, kitchens and the long gallery to the pillar hall.

#include "frame/languages.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"

static void welcome() {
  global.roommessage = lang_get_value("room_entrance");
  if (!secret_rules_are_due()) return;
  // In the pantry, once its four pillars were touched
  secret_add([](obj_secretmanager& manager) { manager.touchedtriggers = 0; },
             [](obj_secretmanager& manager) {
               if (manager.touchedtriggers >= 4) secret_open_portal(0);
             });
  // In the wine cellar, behind the cracked wall
  secret_add(nullptr, [](obj_secretmanager&) { secret_open_portal(1); });
  // In the bakery, for who rings the bell on the oven
  secret_add(nullptr, [](obj_secretmanager&) {
    if (secret_check_trigger(2)) secret_open_portal(2);
  });
}

static void start_entrance_lap() {
  welcome();
  for (auto& portal : all<obj_lapportal>()) portal.targetRoom = room_named("entrance_10");
}

DEFINE_LEVEL(entrance, .first_room = "entrance_1", .srank = 16000, .television = 1, .pillars = {{"entrance_10", 180}},
             .counted = {{&obj_deadjohnparent::kind, 16}},
             .scripts = {{"entrance_1", welcome}, {"entrance_lap", start_entrance_lap}})
