#include "tools/checker/ways.h"

#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/gates.h"
#include "story/customers.h"
#include "tools/checker/stops.h"

static Reach::Places places_at(const Reach& reach, const Spots& spots) {
  Reach::Places places;
  for (const Spot* spot : spots) std::ranges::copy(reach.places_touching(*spot), std::back_inserter(places));
  return places;
}

void must_reach(const Reach& reach, const Spots& spots, const std::string& start_name, Faults& faults) {
  for (const Spot* spot : spots)
    if (!reach.reaches(*spot)) faults.push_back(spot->name + " cannot be reached from " + start_name);
}

void must_get_out(const Reach& reach, const Reach::Places& goal, const std::string& goal_name, Faults& faults) {
  for (const std::string& end : reach.dead_ends(goal)) faults.push_back(end + " has no way to " + goal_name);
}

Spots secret_portals(const Spots& spots) {
  return only(spots, [](const Spot& spot) { return spot.is<obj_secretportal>() && !spot.is_far_end; });
}

Spots toppins_among(const Spots& spots) {
  return only(spots, [](const Spot& spot) { return spot.is<obj_pizzaboxunopen>() || spot.is<obj_gnomecustomer>(); });
}

// ---- A level's ways ----------------------------------------------------------------------------
// Food is what keeps the combo going, and hunger the longest way without any (reach.h).

namespace {

// All food before pizza time
Reach::Places food_in(const Reach& calm) {
  return places_at(calm, only(calm.spots(Instance::kind),
                              [](const Spot& spot) { return spot.worth.feeds && !spot.worth.escape; }));
}

// Only things of the escape count: all other food may be used up on the way in.
Reach::Places escape_food(const Reach& escape) {
  return places_at(escape, only(escape.spots(Instance::kind), [](const Spot& spot) { return spot.worth.escape; }));
}

// The most hunger on the roads from the start of each secret back into the level
int hunger_in_secrets(Reach& calm, const Reach::Names& opened, const Reach::Places& food) {
  int most = 0;
  for (const Spot* portal : secret_portals(calm.spots(Instance::kind))) {
    calm.start_at(calm.arrival(portal->way.leads_to, "S"), opened);
    most = std::max(most, calm.longest_hunger(calm.places_touching(*portal), food));
  }
  return most;
}

// The way in leads to the pillar or, without one, to the exit gate.
void search_the_way_in(const Reach& calm, const Reach::Places& food, LevelFigures& figures, Faults& faults) {
  const Spots pillar = calm.spots(obj_hungrypillar::kind);
  const Spots end = pillar.empty() ? calm.spots(obj_exitgate::kind) : pillar;
  const Reach::Places to_end = places_at(calm, end);
  must_reach(calm, end, "the gate", faults);
  must_get_out(calm, to_end, pillar.empty() ? "the exit gate" : "the pillar", faults);
  find_walls_that_stop_a_run(calm, calm.way_to(to_end), Bound::in, faults);
  figures.way_in = calm.length_of_way_to(to_end);
  figures.hungry_in = calm.longest_hunger(to_end, food);
}

void search_the_way_back(const Reach& escape, const std::string& start_name, LevelFigures& figures, Faults& faults) {
  const Spots exit = escape.spots(obj_exitgate::kind), lap_portal = escape.spots(obj_lapportal::kind);
  const Reach::Places to_exit = places_at(escape, exit), food = escape_food(escape);
  must_reach(escape, exit, start_name, faults);
  must_reach(escape, lap_portal, start_name, faults);
  must_get_out(escape, to_exit, "the exit gate in pizza time", faults);
  find_walls_that_stop_a_run(escape, escape.way_to(to_exit), Bound::home, faults);
  figures.way_back = escape.length_of_way_to(to_exit);
  figures.hungry_back = std::max(escape.longest_hunger(to_exit, food),
                                 escape.longest_hunger(places_at(escape, lap_portal), food));
}

void search_laps(Reach& escape, const Reach::Names& opened, LevelFigures& figures, Faults& faults) {
  const Spots exit = escape.spots(obj_exitgate::kind);
  for (const Spot* portal : escape.spots(obj_lapportal::kind)) {
    escape.start_at(escape.arrival(portal->way.leads_to, "LAP"), opened);
    const Reach::Places to_exit = places_at(escape, exit);
    must_reach(escape, exit, "where " + portal->name + " leads", faults);
    find_walls_that_stop_a_run(escape, escape.way_to(to_exit), Bound::home, faults);
    figures.hungry_lap = std::max(figures.hungry_lap, escape.longest_hunger(to_exit, escape_food(escape)));
  }
}

// The things may come from a search of the other phase, so their names decide.
bool reaches_one_named(const Reach& reach, const std::string& name) {
  return std::ranges::any_of(reach.spots(Instance::kind),
                             [&](const Spot* spot) { return spot->name == name && reach.reaches(*spot); });
}

// Everything that a player searches for must be within reach on the way in or on the way back.
void must_reach_finds(const Spots& things, const Reach& calm, const Reach& escape, Faults& faults) {
  Spots finds = only(things, [](const Spot& spot) { return spot.is<obj_treasure>() || spot.is<obj_secretportal>(); });
  std::ranges::copy(toppins_among(things), std::back_inserter(finds));
  for (const Spot* find : finds)
    if (!reaches_one_named(calm, find->name) && !reaches_one_named(escape, find->name))
      faults.push_back(find->name + " cannot be reached in either phase");
}

}  // namespace

void search_ways(const Level& level, const Spots& things, Reach& calm, Reach& escape, LevelFigures& figures,
                 Faults& faults) {
  const Room first_room = room_named(level.first_room);
  const Reach::Places gate = calm.arrival(first_room, "A"), food = food_in(calm);
  calm.start_at(gate);
  const Reach::Names opened = calm.opened_locks();
  figures.hungry_secret = hunger_in_secrets(calm, opened, food);
  calm.start_at(gate, opened);  // again: the secrets were searched from their own starts
  search_the_way_in(calm, food, figures, faults);

  // On the way back the player has no form, but whatever he could break on the way in stays broken.
  const Spots pillar = calm.spots(obj_hungrypillar::kind);
  escape.start_at(pillar.empty() ? escape.arrival(first_room, "A") : places_at(escape, pillar), opened);
  search_the_way_back(escape, pillar.empty() ? "the gate in pizza time" : "the pillar", figures, faults);

  must_reach_finds(things, calm, escape, faults);  // before the search goes on from the lap portals
  search_laps(escape, opened, figures, faults);
}
