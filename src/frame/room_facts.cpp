#include "frame/room_facts.h"

#include <algorithm>
#include <functional>

#include "frame/holidays.h"
#include "frame/utilities.h"

struct SpecialRoom {
  std::string_view name;
  RoomTraits traits;
};

// Most of these rooms belong to no level, so that no level's record can describe them. "Loadiingroom" is spelt like its
// file.
static constexpr SpecialRoom special_rooms[] = {
    {"Loadiingroom", {.menu = true, .usual_size = true}},
    {"Realtitlescreen", {.menu = true, .without_player = true}},
    {"Longintro", {.menu = true, .unplayed = true, .without_player = true, .usual_size = true}},
    {"Mainmenu", {.menu = true, .unplayed = true, .without_player = true, .borderless = true}},
    {"characterselect", {.menu = true, .unplayed = true}},
    {"rm_levelselect", {.menu = true}},
    {"editor_room", {.menu = true, .borderless = true}},
    {"hub_loadingscreen", {.menu = true}},
    {"timesuproom", {.menu = true, .after_level = true, .borderless = true}},
    {"rank_room", {.menu = true, .without_player = true, .after_level = true, .borderless = true}},

    {"boss_dizirozad", {.fight = true, .without_score = true}},
    {"boss_vigilante", {.fight = true, .without_score = true}},
    {"boss_noise", {.fight = true, .without_score = true}},
    {"boss_fakepep", {.fight = true, .without_score = true}},
    {"boss_zerodizaz", {.fight = true, .without_score = true, .without_pits = true}},

    {"boss_mrstick", {.without_score = true}},
    {"boss_fakepephallway", {.without_score = true, .veiled = true}},
    {"boss_fakepepkey", {.without_score = true}},
    {"tower_zerodizazhall", {.without_score = true, .veiled = true}},
    {"boss_zerodizazhub", {.without_score = true}},
    {"boss_zerodizaz_p3", {.without_score = true}},
    {"boss_zerodizazfinale", {.without_score = true, .without_pits = true, .borderless = true}},
    {"Finalintro", {.without_score = true, .film = true}},
    {"Endingroom", {.without_score = true, .film = true, .unplayed = true, .without_player = true}},
    {"Creditsroom", {.without_score = true, .film = true, .unplayed = true, .without_player = true}},
    {"Johnresurrectionroom", {.without_score = true, .film = true, .unplayed = true, .without_player = true}},

    {"dungeon_5", {.dark = true}},
    {"dungeon_6", {.dark = true}},
    {"strongcold_endscreen", {.film = true}},
    {"tower_outside", {.without_pits = true}},
    {"tower_5", {.veiled = true}},
    {"kidsparty_entrance1", {}},  // light, unlike the rest of its family
};

// Families of rooms, by the letters that their names share
static constexpr SpecialRoom special_families[] = {
    {"kidspartyentrance", {.veiled = true}},
    {"kidspartyfloor", {.veiled = true}},
    {"kidspartysecret", {.veiled = true}},
    {"kidspartybasementsecret", {.veiled = true}},
    {"streetbacon", {.veiled = true}},
    {"trickytreat", {.trick_or_treat = true}},
    {"trickytreatb", {.trick_or_treat = true}},
};

static std::string letters_of(std::string name) {
  const auto is_letter = [](char sign) { return (sign >= 'a' && sign <= 'z') || (sign >= 'A' && sign <= 'Z'); };
  std::erase_if(name, std::not_fn(is_letter));
  return name;
}

// A room's own row counts more than that of its family.
static RoomTraits traits_of(std::string_view name, std::string_view letters) {
  const auto* room = std::ranges::find(special_rooms, name, &SpecialRoom::name);
  if (room != std::end(special_rooms)) return room->traits;
  const auto* family = std::ranges::find(special_families, letters, &SpecialRoom::name);
  return family != std::end(special_families) ? family->traits : RoomTraits();
}

RoomFacts facts_of(Room room) {
  const std::string letters = letters_of(room.name());
  return {traits_of(room.name(), letters), room, letters, room.name().starts_with("tower")};
}

bool is_fight(Room room) { return facts_of(room).fight; }

const RoomFacts& room_facts() {
  static RoomFacts facts;
  if (facts.room != current_room()) facts = facts_of(current_room());
  return facts;
}

bool is_top_floor(Room room) { return room == "tower_5"; }
bool is_last_hall(Room room) { return room == "tower_zerodizazhall"; }
bool is_pumpkin_home(Room room) { return room == "trickytreat_1"; }

bool is_bossroom() {
  const RoomFacts& room = room_facts();
  return room.without_score || (room.trick_or_treat && is_holiday(holidays::halloween));
}

bool in_one_of(std::initializer_list<std::string_view> rooms) {
  return std::ranges::count(rooms, current_room().name());
}
