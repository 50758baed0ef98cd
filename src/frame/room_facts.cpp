#include "frame/room_facts.h"

#include <algorithm>
#include <iterator>

#include "frame/utilities.h"

// The rooms in these lists belong to no level, so no level's record can describe them. "Loadiingroom" is spelt like its
// file.
static constexpr const char* menus[] = {
    "Loadiingroom",   "Realtitlescreen",   "Longintro",   "Mainmenu", "characterselect",
    "rm_levelselect", "hub_loadingscreen", "timesuproom", "rank_room", "editor_room"};
static constexpr const char* fights[] = {"boss_dizirozad", "boss_vigilante", "boss_noise", "boss_fakepep",
                                         "boss_zerodizaz"};
static constexpr const char* others_without_score[] = {  // around the fights, and the endings
    "boss_mrstick",        "boss_zerodizaz_p3",    "boss_fakepephallway", "boss_fakepepkey", "boss_zerodizazhub",
    "boss_zerodizazfinale", "tower_zerodizazhall", "Johnresurrectionroom", "Finalintro",     "Endingroom",
    "Creditsroom"};

static constexpr const char* veiled_ones[] = {"tower_zerodizazhall", "tower_5", "boss_fakepephallway"};
static constexpr const char* letters_of_veiled[] = {"kidspartyfloor", "kidspartyentrance", "kidspartybasementsecret",
                                                    "kidspartysecret", "streetbacon"};

static bool is_among(const auto& rooms, Room room) { return std::ranges::count(rooms, room.name()); }

bool is_fight(Room room) { return is_among(fights, room); }

RoomFacts facts_of(Room room) {
  const std::string& name = room.name();
  RoomFacts facts{room};
  // The rooms of one kind differ in their numbers only: "tower_tutorial1", "tower_tutorial2".
  std::copy_if(name.begin(), name.end(), std::back_inserter(facts.letters),
               [](char letter) { return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z'); });
  facts.tower = name.starts_with("tower");
  facts.without_score = is_fight(room) || is_among(others_without_score, room);
  facts.trick_or_treat = facts.letters == "trickytreat" || facts.letters == "trickytreatb";
  facts.menu = is_among(menus, room);
  const bool has_veiled_letters = std::ranges::count(letters_of_veiled, facts.letters);
  facts.veiled = is_among(veiled_ones, room) || (has_veiled_letters && name != "kidsparty_entrance1");
  return facts;
}

const RoomFacts& room_facts() {
  static RoomFacts facts;
  if (facts.room != current_room()) facts = facts_of(current_room());
  return facts;
}

bool is_bossroom() {
  const RoomFacts& room = room_facts();
  return room.without_score || (room.trick_or_treat && is_holiday(holidays::halloween));
}

bool in_one_of(std::initializer_list<std::string_view> rooms) { return is_among(rooms, current_room()); }
