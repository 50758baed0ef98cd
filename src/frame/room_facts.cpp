/*
 * Works out what is special about a room from its name, with two constant tables and a few direct
 * comparisons. A name is looked up in full first, then by its letters alone, and a room found in
 * neither table has the default traits. facts_of does this for any room and adds what follows from
 * the name itself. room_facts keeps the answer for the current room and renews it when the room
 * changes, so that repeated questions cost one comparison. What depends on more than the name,
 * such as a holiday, stays out of the kept facts and is asked anew each time.
 */
#include "frame/room_facts.h"

#include <algorithm>
#include <functional>

#include "frame/holidays.h"
#include "frame/utilities.h"

// Serves both tables: in special_rooms the name is the full one, in special_families it is what
// letters_of leaves of it.
struct SpecialRoom {
  std::string_view name;
  RoomTraits traits;
};

// Most of these rooms belong to no level, so that no level's record can describe them. "Loadiingroom" is spelt like its
// file.
static constexpr SpecialRoom special_rooms[] = {
    {"Loadiingroom",
     {.menu = true, .usual_size = true, .without_pause = true, .hides_time = true, .hides_touch = true}},
    {"Realtitlescreen", {.menu = true, .without_player = true, .without_pause = true, .hides_time = true}},
    {"Longintro",
     {.menu = true, .unplayed = true, .without_player = true, .usual_size = true, .without_pause = true,
      .hides_time = true, .hides_touch = true, .taps_jump = true, .only_taps = true}},
    {"Mainmenu",
     {.menu = true, .unplayed = true, .without_player = true, .borderless = true, .without_pause = true,
      .hides_time = true}},
    {"characterselect", {.menu = true, .unplayed = true, .without_pause = true, .hides_time = true}},
    {"rm_levelselect", {.menu = true}},
    {"editor_room", {.menu = true, .borderless = true}},
    {"hub_loadingscreen", {.menu = true, .without_pause = true, .hides_time = true, .stops_time = true}},
    {"timesuproom",  // the player stands in the middle of the picture, which may lie below the room
     {.menu = true, .without_pits = true, .after_level = true, .borderless = true, .without_pause = true,
      .pays_no_combo = true}},
    {"rank_room",
     {.menu = true, .without_player = true, .after_level = true, .borderless = true, .without_pause = true,
      .hides_time = true, .stops_time = true}},

    {"boss_dizirozad", {.fight = true, .without_score = true, .hats = 6}},
    {"boss_vigilante", {.fight = true, .without_score = true, .hats = 6}},
    {"boss_noise", {.fight = true, .without_score = true, .hats = 5}},
    {"boss_fakepep", {.fight = true, .without_score = true, .hats = 4}},
    {"boss_zerodizaz", {.fight = true, .without_score = true, .without_pits = true, .heavy = true}},

    {"boss_mrstick", {.without_score = true}},
    {"boss_fakepephallway", {.without_score = true, .veiled = true, .without_finds = true}},
    {"boss_fakepepkey", {.without_score = true, .without_finds = true}},
    {"tower_zerodizazhall", {.without_score = true, .veiled = true}},
    {"boss_zerodizazhub", {.without_score = true}},
    {"boss_zerodizaz_p3", {.without_score = true}},
    {"boss_zerodizazfinale", {.without_score = true, .without_pits = true, .borderless = true}},
    {"Finalintro",
     {.without_score = true, .film = true, .without_pause = true, .hides_time = true, .stops_time = true}},
    {"Endingroom",
     {.without_score = true, .film = true, .unplayed = true, .without_player = true, .ending = true,
      .without_pause = true, .stops_time = true, .hides_touch = true}},
    {"Creditsroom",
     {.without_score = true, .film = true, .unplayed = true, .without_player = true, .ending = true,
      .without_pause = true, .hides_time = true, .stops_time = true, .hides_touch = true, .taps_jump = true}},
    {"Johnresurrectionroom",
     {.without_score = true, .film = true, .unplayed = true, .without_player = true, .ending = true,
      .without_pause = true, .hides_time = true, .stops_time = true, .hides_touch = true}},

    {"tower_1", {.floor = 1}},
    {"tower_2", {.floor = 2}},
    {"tower_3", {.floor = 3}},
    {"tower_4", {.floor = 4}},
    {"tower_5", {.veiled = true, .floor = 5}},
    {"tower_cheftask1", {.floor = 1}},
    {"tower_cheftask2", {.floor = 2}},
    {"tower_cheftask3", {.floor = 3}},
    {"tower_cheftask4", {.floor = 4}},
    {"tower_cheftask5", {.floor = 5}},
    {"tower_outside", {.without_pits = true}},
    {"tower_soundtest", {.reward = true, .nameless = true}},
    {"tower_soundtestlevel", {.reward = true, .nameless = true}},
    {"tower_tutorial1", {.nameless = true, .pays_no_combo = true}},
    {"tower_finalhallway", {.entrance_without_door = "C"}},
    {"dungeon_5", {.dark = true}},
    {"dungeon_6", {.dark = true}},
    {"forest_G1b", {.holds_combo = true}},
    {"kidsparty_1", {.heavy = true}},
    {"kidsparty_entrance1", {.without_pineapple = true}},  // light, unlike the rest of its family
    {"kidsparty_entrance2", {.veiled = true, .without_pineapple = true}},
    {"strongcold_endscreen", {.film = true, .hides_score = true}},
};

// Families of rooms, by the letters that their names share
static constexpr SpecialRoom special_families[] = {
    {"kidspartyentrance", {.veiled = true}},
    {"kidspartyfloor", {.veiled = true}},
    {"kidspartysecret", {.veiled = true}},
    {"kidspartybasementsecret", {.veiled = true}},
    {"streetbacon", {.veiled = true}},
    {"towertutorial", {.nameless = true}},
    {"towerup", {.nameless = true}},
    {"trickytreat", {.trick_or_treat = true}},
    {"trickytreatb", {.trick_or_treat = true}},
};

// Drops digits and underscores but keeps the case, so "tower_tutorial1" becomes "towertutorial".
// Rows of families must be spelt in this form, or they match nothing.
static std::string letters_of(std::string name) {
  const auto is_letter = [](char sign) { return (sign >= 'a' && sign <= 'z') || (sign >= 'A' && sign <= 'Z'); };
  std::erase_if(name, std::not_fn(is_letter));
  return name;
}

// A room's own row counts more than that of its family.
static RoomTraits traits_of(std::string_view name, std::string_view letters) {
  // The room's row replaces that of its family and is not merged with it. That is why
  // "kidsparty_entrance2" repeats `veiled`, and why "kidsparty_entrance1", which leaves it out, is
  // not veiled. If a name stood in the table twice, the first row would count.
  const auto* room = std::ranges::find(special_rooms, name, &SpecialRoom::name);
  if (room != std::end(special_rooms)) return room->traits;
  // The letters must match as a whole, not just at the start. "trickytreatb" therefore needs a row
  // besides "trickytreat".
  const auto* family = std::ranges::find(special_families, letters, &SpecialRoom::name);
  return family != std::end(special_families) ? family->traits : RoomTraits();
}

// The traits, the room and the letters fill the first members in the order of their declaration,
// so that order must stay. The two flags are set afterwards.
RoomFacts facts_of(Room room) {
  const std::string letters = letters_of(room.name());
  RoomFacts facts{traits_of(room.name(), letters), room, letters};
  // A prefix is enough here, so "tower_1" and "tower_zerodizazhall" both count, with or without a
  // row of their own.
  facts.tower = room.name().starts_with("tower");
  // Goes by the letters and not by the tables, so "tower_tutorial1" is a tutorial although its own
  // row hides that of its family.
  facts.tutorial = letters == "towertutorial";
  return facts;
}

// Builds the facts anew, text and all, as the room need not be the current one. For the current
// room, room_facts spares that work.
bool is_fight(Room room) { return facts_of(room).fight; }

// The reference stays valid, but the next call after a change of room overwrites what it refers
// to. Copy whatever must outlast the room.
const RoomFacts& room_facts() {
  static RoomFacts facts;
  if (facts.room != current_room()) facts = facts_of(current_room());
  return facts;
}

bool is_top_floor(Room room) { return room == "tower_5"; }
bool is_last_hall(Room room) { return room == "tower_zerodizazhall"; }
bool is_last_fight(Room room) { return room == "boss_zerodizaz"; }
// This room has no row of its own. Its letters, "trickytreat", give it the traits of the street.
bool is_pumpkin_home(Room room) { return room == "trickytreat_1"; }
// Not the same room as "editor_room", which has a row as a menu.
bool is_editor(Room room) { return room == "rm_editor"; }

// The first condition depends on the room alone. The second also asks for the holiday at every
// call, so the answer for one street can differ between two days. Rooms with `without_score` never
// get as far as that question.
bool is_bossroom() {
  const RoomFacts& room = room_facts();
  return room.without_score || (room.trick_or_treat && is_holiday(holidays::halloween));
}
