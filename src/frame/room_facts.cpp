#include "frame/room_facts.h"

#include <algorithm>
#include <iterator>

#include "frame/utilities.h"

// These rooms belong to no level whose record could say it of them. "Loadiingroom" is the name of its file.
static constexpr const char* menus[] = {
    "Loadiingroom",   "Realtitlescreen",   "Longintro",   "Mainmenu", "characterselect",
    "rm_levelselect", "hub_loadingscreen", "timesuproom", "rank_room", "editor_room"};
static constexpr const char* fights[] = {"boss_dizirozad", "boss_vigilante", "boss_noise", "boss_fakepep",
                                         "boss_zerodizaz"};
static constexpr const char* around_fights[] = {
    "boss_mrstick",        "boss_zerodizaz_p3",    "boss_fakepephallway", "boss_fakepepkey", "boss_zerodizazhub",
    "boss_zerodizazfinale", "tower_zerodizazhall", "Johnresurrectionroom", "Finalintro",     "Endingroom",
    "Creditsroom"};

bool is_fight(Room room) { return std::ranges::count(fights, room.name()); }

RoomFacts facts_of(Room room) {
  const std::string& name = room.name();
  auto among = [&](const auto& rooms) {
    return std::find(std::begin(rooms), std::end(rooms), name) != std::end(rooms);
  };
  RoomFacts facts{room};
  std::copy_if(name.begin(), name.end(), std::back_inserter(facts.letters),
               [](char letter) { return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z'); });
  facts.tower = name.starts_with("tower");
  facts.boss = is_fight(room) || among(around_fights);
  facts.trick_or_treat = facts.letters == "trickytreat" || facts.letters == "trickytreatb";
  facts.menu = among(menus);
  return facts;
}

const RoomFacts& room_facts() {
  static RoomFacts facts;
  if (facts.room != current_room()) facts = facts_of(current_room());
  return facts;
}

bool is_bossroom() {
  const RoomFacts& room = room_facts();
  return room.boss || (room.trick_or_treat && is_holiday(1));
}

bool in_one_of(std::initializer_list<std::string_view> rooms) {
  return std::find(rooms.begin(), rooms.end(), current_room().name()) != rooms.end();
}
