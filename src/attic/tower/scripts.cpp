// What rooms of earlier plans do beyond their tables and maps. Those of the first hub stand in hub.cpp.

#include "attic/bosses/rounds.h"
#include "attic/bosses/seller.h"
#include "frame/added_rows.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/money.h"
#include "presentation/hud/television.h"
#include "rooms/current/tower.h"

// ---- Portals into secret rooms: see `PortalRule` in level/cycle/levels.h -----------------------

static void open_two_portals() { begin_secret_rules({{.portal = 0}, {.portal = 1}}); }

static void start_desert_1() {
  begin_secret_rules({{.portal = 0, .touches = 6}, {.portal = 1}, {.portal = 2, .needs_trigger = true}});
}

static void start_pinball_1() {
  begin_secret_rules({{.portal = 0, .touches = 6}, {.portal = 1, .needs_trigger = true}});
}

static void start_beach_1() {
  begin_secret_rules({{.portal = 1, .needs_trigger = true, .shuts = true}, {.portal = 0, .touches = 6}});
}

// ---- Test rooms --------------------------------------------------------------------------------

static void begin_deliveries() {
  constexpr int full_health = 8;
  global.pizzadelivery = true;
  global.hp = full_health;
}

struct Counted {
  int obj_secretmanager::*counter;
  int needed, portal;
};
static void open_when_counted(const Counted& rule) {
  secret_add([rule](obj_secretmanager& manager) {
    if (manager.*rule.counter >= rule.needed) secret_open_portal(rule.portal);
  });
}

// This test room has a portal for each way in which portals can be opened.
static void start_rm_testing() {
  begin_deliveries();
  const bool begins = begin_secret_rules({{.portal = 0, .touches = 2},
                                          {.portal = 1, .needs_trigger = true},
                                          {.portal = 2},
                                          {.portal = 3, .needs_trigger = true, .shuts = true},
                                          {.portal = 6, .needs_trigger = true},
                                          {.portal = 7, .needs_trigger = true}});
  if (!begins) return;
  open_when_counted({.counter = &obj_secretmanager::hittriggers, .needed = 2, .portal = 4});
  open_when_counted({.counter = &obj_secretmanager::totems, .needed = 3, .portal = 5});
}

// This test room plays like the start of a level: the display of the hub's money goes, and the clock starts anew.
static void start_rm_testing4() {
  for (auto& money : all<obj_pigtotal>()) remove(money);
  global.level_minutes = global.level_seconds = 0;
}

// ---- Other rooms -------------------------------------------------------------------------------

static void end_pizza_time() { global.panic = false; }

// The rooms from PP_room1 to PP_room14 are one long run: the television does not praise ranks before its end.
static void mark_ranks_as_shown(bool shown) {
  for (auto& tv : all<obj_tv>()) tv.shownranka = tv.shownrankb = tv.shownrankc = shown;
}

static void start_PP_room14() {
  mark_ranks_as_shown(false);
  global.collect = global.collectN = 0;
  global.saveroom.clear();
  global.baddieroom.clear();
}

// The seller's fight begins without title cards, and brings in a helper each round.
static void set_rounds_of_seller(Instance& thing, int) {
  auto* fight = thing.as<obj_bosscontrollerOLD>();
  if (!fight) return;
  fight->state = obj_bosscontrollerOLD::pauses;
  fight->round_max = 7;
  fight->startroundfunc = mrstick_start_round;
  fight->endroundfunc = mrstick_end_round;
}

static const AddedRows<RoomScripts> legacy_scripts = {
    {"boss_mrstick", [] { global.roommessage = "VANTRELL ISLAND"; }, set_rounds_of_seller},
    {"floor2_room9", [] { global.minutes = 10; }},  // for pizza time in the mansion, where the bomb sets no clock
    {"PP_room1", [] { mark_ranks_as_shown(true); }},
    {"PP_room14", start_PP_room14},
    {"desert_1", start_desert_1},
    {"pinball_1", start_pinball_1},
    {"beach_1", start_beach_1},
    {"rm_testing", start_rm_testing},
    {"rm_testing2", begin_deliveries},
    {"rm_testing4", start_rm_testing4},
    {"factory_1", open_two_portals},
    {"industrial_5OLD", open_two_portals},
    {"tower_dungeonroom", bury_doors},
    {"tower_wasteyardroom", bury_doors},
    {"tower_farmland", bury_doors},
    {"factory_treasure", end_pizza_time},
    {"mansion_treasure", end_pizza_time},
    {"desert_treasure", end_pizza_time},
    {"ufo_treasure", end_pizza_time},
    {"kungfu_treasure", end_pizza_time},
    {"strongcold_treasure", end_pizza_time},
};
