#include "frame/room_facts.h"

#include <algorithm>
#include <iterator>

#include "frame/utilities.h"

// Most of these rooms belong to no level, so that no level's record can describe them. "Loadiingroom" is spelt like its
// file.
struct SpecialRoom {
  std::string_view name;
  RoomTraits traits;
};
static constexpr SpecialRoom special_rooms[] = {
    {"Loadiingroom", {.menu = true}},
    {"Realtitlescreen", {.menu = true, .without_player = true}},
    {"Longintro", {.menu = true, .unplayed = true, .without_player = true}},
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
};
static constexpr const char* letters_of_veiled[] = {"kidspartyfloor", "kidspartyentrance", "kidspartybasementsecret",
                                                    "kidspartysecret", "streetbacon"};

static RoomTraits own_traits(Room room) {
  const auto* row = std::ranges::find(special_rooms, room.name(), &SpecialRoom::name);
  return row != std::end(special_rooms) ? row->traits : RoomTraits();
}

bool is_fight(Room room) { return own_traits(room).fight; }

RoomFacts facts_of(Room room) {
  const std::string& name = room.name();
  RoomFacts facts{own_traits(room), room};
  // The rooms of one kind differ in their numbers only: "tower_tutorial1", "tower_tutorial2".
  std::copy_if(name.begin(), name.end(), std::back_inserter(facts.letters),
               [](char letter) { return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z'); });
  facts.tower = name.starts_with("tower");
  facts.trick_or_treat = facts.letters == "trickytreat" || facts.letters == "trickytreatb";
  const bool has_veiled_letters = std::ranges::count(letters_of_veiled, facts.letters);
  if (has_veiled_letters && name != "kidsparty_entrance1") facts.veiled = true;
  return facts;
}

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
