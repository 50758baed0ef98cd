// Checks that need many rooms together: a level from its gate, the tower from its hall. Food is what keeps the combo
// going. A hungry stretch has none.

#include <set>

#include "frame/utilities.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/pumpkin.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/hallways.h"
#include "rooms/rooms.h"
#include "story/customers.h"
#include "tools/checker/check.h"
#include "tools/checker/reach.h"
#include "tools/checker/stops.h"
#include "tools/checker/watch.h"

namespace {

using Spots = std::vector<const Spot*>;

Spots only(Spots spots, auto wanted) {
  std::erase_if(spots, [&](const Spot* spot) { return !wanted(*spot); });
  return spots;
}

Reach::Places places_at(const Reach& reach, const Spots& spots) {
  Reach::Places places;
  for (const Spot* spot : spots) std::ranges::copy(reach.at(*spot), std::back_inserter(places));
  return places;
}

void must_reach(const Reach& reach, const Spots& spots, const std::string& from, Faults& faults) {
  for (const Spot* spot : spots)
    if (!reach.reaches(*spot)) faults.push_back(spot->name + " cannot be reached from " + from);
}

void must_get_out(const Reach& reach, const Reach::Places& goal, const std::string& to, Faults& faults) {
  for (const std::string& end : reach.dead_ends(goal)) faults.push_back(end + " has no way to " + to);
}

Spots secret_portals(const Spots& spots) {
  return only(spots, [](const Spot& spot) { return spot.is<obj_secretportal>() && !spot.returns; });
}

// ---- A level -----------------------------------------------------------------------------------

Spots things_of_both_phases(const Reach& calm, const Reach& escape) {  // each once
  Spots spots;
  std::set<std::string_view> names;
  for (const Reach* phase : {&calm, &escape})
    for (const Spot* spot : phase->spots(Instance::kind))
      if (names.insert(spot->name).second) spots.push_back(spot);
  return spots;
}

Spots toppins_among(const Spots& spots) {
  return only(spots, [](const Spot& spot) { return spot.is<obj_pizzaboxunopen>() || spot.is<obj_gnomecustomer>(); });
}

// Counts in the maps, which also hold things that only a holiday shows.
int placed_in(const Reach& level, const Kind& kind) {
  int count = 0;
  for (const Survey& survey : level.rooms())
    for (const Placed& thing : load_room(survey.room)->placed) count += thing.kind && thing.kind->is(kind);
  return count;
}

void must_have(const Level& level, int found, int needed, const std::string& what, Faults& faults) {
  if (found != needed) faults.push_back(concat(level.key, ": has ", found, " ", what, ", not ", needed));
}

void has_what_its_record_says(const Level& level, const Spots& all, const Reach& escape, Faults& faults) {
  auto count = [&](int found, int needed, const std::string& what) { must_have(level, found, needed, what, faults); };
  auto number = [&](const Kind& kind) {
    return only(all, [&](const Spot& spot) { return spot.kind->is(kind); }).size();
  };
  const Level::Holds& holds = level.holds;
  count(number(obj_hungrypillar::kind), !level.pillars.empty(), "pillars");
  count(number(obj_exitgate::kind), holds.exits, "exit gates");
  count(number(obj_treasure::kind), holds.treasures, "treasures");
  count(number(obj_lapportal::kind), holds.laps, "lap portals");
  if (holds.laps) count(number(obj_lapportalentrance::kind), holds.laps, "lap arrivals");
  count(placed_in(escape, obj_pumpkin::kind), holds.pumpkins, "pumpkins");
  for (const Kind* toppin : all_kinds())
    if (toppin->parent == &obj_pizzakinparent::kind)
      count(std::ranges::count(toppins_among(all), toppin, &Spot::content), holds.toppins,
            concat("boxes with ", toppin->name));
  count(secret_portals(all).size(), holds.secrets, "secret portals");
}

void secrets_have_a_way_back(const Level& level, const Spots& all, Faults& faults) {
  for (const Spot* portal : secret_portals(all)) {
    const Spots ways_back = only(all, [&](const Spot& spot) {
      return spot.is<obj_secretportal>() && spot.returns && spot.room == portal->leads_to;
    });
    must_have(level, ways_back.size(), 1, "return portals in " + portal->leads_to.name(), faults);
  }
}

void achievements_can_be_earned(const Level& level, const Reach& escape, Faults& faults) {
  for (const auto& [kind, at_least] : level.counted)
    if (const int found = placed_in(escape, *kind); found < at_least)
      faults.push_back(concat(level.key, ": has ", found, " ", kind->name, ", and an achievement counts ", at_least));
}

void combo_can_begin_at_once(const Level& level, const Spots& all, Faults& faults) {
  auto begins_it = [&](const Spot* spot) { return spot->room == level.first_room && spot->kill && !spot->escape; };
  if (level.holds.first_enemy && std::ranges::none_of(all, begins_it))
    faults.push_back(concat(level.first_room, ": has no enemy to begin the combo with"));
}

void each_thing_is_sound(const Level& level, const Spots& all, Faults& faults) {
  for (const Spot* spot : all) {
    if (spot->leads_to && !room_has_file(spot->leads_to))
      faults.push_back(concat(spot->name, " leads to ", spot->leads_to, ", which is not there"));
    if (spot->unfounded) faults.push_back(spot->name + " has nothing under it");
    if (spot->is<obj_hungrypillar>() && std::ranges::count(level.pillars, spot->room.name(), &Level::Pillar::room) == 0)
      faults.push_back(spot->name + " has no time in the level's record");
  }
}

// In the secret world, the room's portal must be within reach from its start. Tries the first lap, and the third, from
// which on the secret world removes metal and rats.
void fits_the_secret_world(Room room, Faults& faults) {
  if (!room_has_file(room)) return;
  for (int laps : {0, 2}) {
    Reach secret(survey_room(room, false, laps));
    secret.start_at(secret.arrival(room, "S"));
    const std::size_t before = faults.size();
    must_reach(secret, secret.spots(obj_secretportal::kind), "its start in the secret world", faults);
    if (faults.size() > before) return;
  }
}

// Adds up the points and kills of everything in one combo, without a lap.
void count_worth(const Spots& all, LevelFigures& figures) {
  for (const Spot* spot : all) {
    figures.points += spot->points;
    if (!spot->kill) continue;
    ++figures.kills;
    figures.points += 10 + figures.kills / 2;  // as the game pays it: more in a longer combo
    figures.lap_kills += spot->escape;
  }
}

// Those of the spots that cannot be reached. They may come from a search of the other phase, so their names decide.
Spots unreached(const Reach& reach, Spots spots) {
  for (const Spot* spot : reach.spots(Instance::kind))
    if (std::ranges::count(spots, spot->name, &Spot::name) && reach.reaches(*spot))
      std::erase_if(spots, [&](const Spot* one) { return one->name == spot->name; });
  return spots;
}

// The way in leads to the pillar or, without one, to the exit gate.
void search_the_way_in(Reach& calm, const Reach::Places& gate, LevelFigures& figures, Faults& faults) {
  const Spots feeding = only(calm.spots(Instance::kind), [](const Spot& spot) { return spot.feeds && !spot.escape; });
  const Reach::Places food = places_at(calm, feeding);
  calm.start_at(gate);
  calm.open_from_start = calm.opened_locks();  // what he has broken stays so
  for (const Spot* portal : secret_portals(calm.spots(Instance::kind))) {
    calm.start_at(calm.arrival(portal->leads_to, "S"));
    figures.hungry_secret = std::max(figures.hungry_secret, calm.longest_hunger(calm.at(*portal), food).value_or(0));
  }

  const Spots pillar = calm.spots(obj_hungrypillar::kind);
  const Spots end = pillar.empty() ? calm.spots(obj_exitgate::kind) : pillar;
  const Reach::Places to_end = places_at(calm, end);
  calm.start_at(gate);
  must_reach(calm, end, "the gate", faults);
  must_get_out(calm, to_end, pillar.empty() ? "the exit gate" : "the pillar", faults);
  nothing_stops_a_run(calm, calm.way_to(to_end), Bound::in, faults);
  figures.way_in = calm.longest_hunger(to_end).value_or(0);
  figures.hungry_in = calm.longest_hunger(to_end, food).value_or(0);
}

// Only things of the escape count: all other food may be used up on the way in.
Reach::Places escape_food(const Reach& escape) {
  return places_at(escape, only(escape.spots(Instance::kind), [](const Spot& spot) { return spot.escape; }));
}

void search_the_way_back(const Reach& escape, const std::string& from, LevelFigures& figures, Faults& faults) {
  const Spots exit = escape.spots(obj_exitgate::kind), lap_portal = escape.spots(obj_lapportal::kind);
  must_reach(escape, exit, from, faults);
  must_reach(escape, lap_portal, from, faults);
  must_get_out(escape, places_at(escape, exit), "the exit gate in pizza time", faults);
  nothing_stops_a_run(escape, escape.way_to(places_at(escape, exit)), Bound::home, faults);
  figures.way_back = escape.longest_hunger(places_at(escape, exit)).value_or(0);
  for (const Spots& goal : {exit, lap_portal})
    figures.hungry_back =
        std::max(figures.hungry_back, escape.longest_hunger(places_at(escape, goal), escape_food(escape)).value_or(0));
}

void search_a_lap(Reach& escape, LevelFigures& figures, Faults& faults) {
  const Spots exit = escape.spots(obj_exitgate::kind);
  for (const Spot* portal : escape.spots(obj_lapportal::kind)) {
    escape.start_at(escape.arrival(portal->leads_to, "LAP"));
    must_reach(escape, exit, "where " + portal->name + " leads", faults);
    nothing_stops_a_run(escape, escape.way_to(places_at(escape, exit)), Bound::home, faults);
    figures.hungry_lap = escape.longest_hunger(places_at(escape, exit), escape_food(escape)).value_or(0);
  }
}

// An S should need nearly all points of the level, but not all.
void judge_points(double points, const Level& level, Faults& faults) {
  constexpr double least_of_srank = 1.1, most_of_srank = 1.2;
  const int least = std::lround(least_of_srank * level.srank), most = std::lround(most_of_srank * level.srank);
  if (points < least || points > most)
    faults.push_back(concat(level.key, ": all in one combo is ", points, " points. Its srank of ", level.srank,
                            " wants ", least, " to ", most, ": change the toppings, or srank"));
}

}  // namespace

LevelFigures check_level(const Level& level, Faults& faults) {
  const Room first_room = room_named(level.first_room);
  Reach calm({first_room}, false);
  std::vector<Room> rooms;
  for (const Survey& survey : calm.rooms()) rooms.push_back(survey.room);
  Reach escape(rooms, true);
  const Spots all = things_of_both_phases(calm, escape);
  has_what_its_record_says(level, all, escape, faults);
  secrets_have_a_way_back(level, all, faults);
  achievements_can_be_earned(level, escape, faults);
  combo_can_begin_at_once(level, all, faults);
  each_thing_is_sound(level, all, faults);
  for (const Spot* portal : secret_portals(all)) fits_the_secret_world(portal->leads_to, faults);

  LevelFigures figures{level.key};
  count_worth(calm.spots(Instance::kind), figures);
  if (level.srank && level.holds.toppins) judge_points(figures.points, level, faults);
  if (escape.spots(obj_exitgate::kind).empty()) return figures;
  search_the_way_in(calm, calm.arrival(first_room, "A"), figures, faults);

  // On the way back the player has no form, but whatever he could break on the way in stays broken.
  const Spots pillar = calm.spots(obj_hungrypillar::kind);
  escape.open_from_start = calm.open_from_start;
  escape.start_at(pillar.empty() ? escape.arrival(first_room, "A") : places_at(escape, pillar));
  search_the_way_back(escape, pillar.empty() ? "the gate in pizza time" : "the pillar", figures, faults);

  Spots finds = only(all, [](const Spot& spot) { return spot.is<obj_treasure>() || spot.is<obj_secretportal>(); });
  std::ranges::copy(toppins_among(all), std::back_inserter(finds));
  for (const Spot* find : unreached(escape, unreached(calm, finds)))
    faults.push_back(find->name + " cannot be reached in either phase");
  search_a_lap(escape, figures, faults);
  return figures;
}

// ---- The tower ---------------------------------------------------------------------------------

// The save counts thirty pumpkins, and the tower shows which of them have been found.
static void pumpkins_are_where_the_tower_shows_them(Faults& faults) {
  std::set<std::string> shown, rooms;
  int pumpkins = 0;
  for (Room room : rooms_of_play())
    for (const Placed& thing : load_room(room)->placed) {
      if (thing.kind == &obj_pumpkin::kind) {
        rooms.insert(room.name());
        ++pumpkins;
      }
      if (thing.kind != &obj_pumpkinviewer::kind) continue;
      for (const PlacedField& field : thing.fields)
        if (field.name == "pumpkinroom") shown.insert(field.text.text);
    }
  if (pumpkins != 30) faults.push_back(concat("there are ", pumpkins, " pumpkins, not 30"));
  for (const std::string& room : shown)
    if (!rooms.contains(room)) faults.push_back(concat("the tower shows a pumpkin of ", room, ", which has none"));
}

// From the entrance hall, every gate and every door can be reached, and from everywhere one comes back.
static void tower_is_open(const Reach& tower, const Reach::Places& start, Faults& faults) {
  must_reach(tower, tower.spots(obj_startgate::kind), "the entrance hall", faults);
  must_reach(tower, tower.spots(obj_door::kind), "the entrance hall", faults);
  must_get_out(tower, start, "the entrance hall", faults);
}

// The last escape leads from the top of the tower down to the entrance hall.
static void last_escape_gets_down(Room hall, Faults& faults) {
  const Room top = room_named("tower_5");
  Reach falling({top}, true);
  for (const Spot* way : falling.spots(Hallway::kind))
    if (way->room == top && way->leads_to == "tower_finalhallway") {
      falling.start_at(falling.at(*way));
      must_get_out(falling, falling.arrival(hall, "A"), "the entrance hall in pizza time", faults);
    }
}

static void gate_leads_into(const Level& level, const Reach& tower, Faults& faults) {
  const Spots gates = only(tower.spots(obj_startgate::kind), [&](const Spot& gate) { return gate.level == level.key; });
  if (!gates.empty() && gates[0]->leads_to != room_named(level.first_room))
    faults.push_back(concat(gates[0]->name, " does not lead to ", level.first_room));
}

std::vector<LevelFigures> check_tower(Faults& faults) {
  pumpkins_are_where_the_tower_shows_them(faults);
  const Room hall = room_named("tower_entrancehall");
  Reach tower({hall}, false);
  tower.start_at(tower.arrival(hall, "A"));
  tower_is_open(tower, tower.arrival(hall, "A"), faults);
  last_escape_gets_down(hall, faults);

  std::ranges::copy(check_scripts(scripts_outside_levels(), nullptr), std::back_inserter(faults));
  std::vector<LevelFigures> levels;
  for (const Level& level : all_levels()) {
    std::ranges::copy(check_scripts(level.scripts, &level), std::back_inserter(faults));
    if (!room_has_file(room_named(level.first_room))) continue;
    gate_leads_into(level, tower, faults);
    levels.push_back(check_level(level, faults));
  }
  return levels;
}
