// What can be seen only of many rooms together: a level from its gate, the tower from its hall.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/gates.h"
#include "tools/checker/check.h"
#include "tools/checker/reach.h"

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

Spots secret_portals(const Reach& level) {
  return only(level.spots(obj_secretportal::kind), [](const Spot& portal) { return !portal.returns; });
}

// ---- A level -----------------------------------------------------------------------------------

struct Needs {
  std::string_view level;
  std::size_t pillars = 1, toppins = 1, treasures = 1, laps = 1, secrets = 3;
};
constexpr Needs own_needs[] = {
    {.level = "tutorial", .treasures = 0, .laps = 0, .secrets = 0},
    {.level = "war", .pillars = 0},
    {.level = "exit", .toppins = 0, .treasures = 0, .secrets = 0},
};

void has_all_it_needs(const std::string& level, const Reach& calm, const Reach& escape, Faults& faults) {
  const auto* own = std::ranges::find(own_needs, level, &Needs::level);
  const Needs needs = own == std::end(own_needs) ? Needs{} : *own;
  auto count = [&](const Spots& found, std::size_t needed, const std::string& what) {
    if (found.size() != needed) faults.push_back(concat(level, ": has ", found.size(), " ", what, ", not ", needed));
  };
  count(calm.spots(obj_hungrypillar::kind), needs.pillars, "pillars");
  count(escape.spots(obj_exitgate::kind), 1, "exit gates");
  count(calm.spots(obj_treasure::kind), needs.treasures, "treasures");
  count(escape.spots(obj_lapportal::kind), needs.laps, "lap portals");
  if (needs.laps) count(escape.spots(obj_lapportalentrance::kind), needs.laps, "lap arrivals");
  count(secret_portals(calm), needs.secrets, "secret portals");
  for (const Kind* toppin : all_kinds())
    if (toppin->parent == &obj_pizzakinparent::kind)
      count(only(calm.spots(obj_pizzaboxunopen::kind), [&](const Spot& box) { return box.content == toppin; }),
            needs.toppins, concat("boxes with ", toppin->name));
  for (const Spot* portal : secret_portals(calm))
    count(only(calm.spots(obj_secretportal::kind),
               [&](const Spot& back) { return back.returns && back.room == portal->leads_to; }),
          1, "return portals in " + portal->leads_to.name());
}

// All in one combo, without a lap
void count_worth(const Reach& level, LevelFigures& figures) {
  for (const Spot* spot : level.spots(Instance::kind)) {
    figures.points += spot->points;
    if (!spot->is<obj_baddie>()) continue;
    figures.points += 10 + ++figures.kills / 2;
    figures.lap_kills += spot->escape;
  }
}

}  // namespace

LevelFigures check_level(const std::string& level, Room first_room, Faults& faults) {
  Reach calm({first_room}, false);
  std::vector<Room> rooms;
  for (const Survey& survey : calm.rooms()) rooms.push_back(survey.room);
  Reach escape(rooms, true);
  has_all_it_needs(level, calm, escape, faults);

  LevelFigures figures{level};
  count_worth(calm, figures);
  const Spots pillar = calm.spots(obj_hungrypillar::kind), exit = escape.spots(obj_exitgate::kind);
  if (pillar.empty() || exit.empty()) return figures;

  const Reach::Places to_pillar = places_at(calm, pillar), to_exit = places_at(escape, exit);
  const Reach::Places food =
      places_at(calm, only(calm.spots(Instance::kind), [](const Spot& spot) { return spot.feeds && !spot.escape; }));
  calm.start_at(calm.arrival(first_room, "A"));
  for (const Spots& goals : {pillar, calm.spots(obj_pizzaboxunopen::kind), calm.spots(obj_treasure::kind),
                             calm.spots(obj_secretportal::kind)})
    must_reach(calm, goals, "the gate", faults);
  must_get_out(calm, to_pillar, "the pillar", faults);
  figures.way_in = calm.longest_fast(to_pillar).value_or(0);
  figures.hungry_in = calm.longest_fast(to_pillar, food).value_or(0);
  for (const Spot* portal : secret_portals(calm)) {
    calm.start_at(calm.arrival(portal->leads_to, "S"));
    figures.hungry_secret = std::max(figures.hungry_secret, calm.longest_fast(calm.at(*portal), food).value_or(0));
  }

  // The way in may have used up all other food.
  const Reach::Places escape_food =
      places_at(escape, only(escape.spots(Instance::kind), [](const Spot& spot) { return spot.escape; }));
  const Spots lap_portal = escape.spots(obj_lapportal::kind);
  escape.start_at(places_at(escape, pillar));
  must_reach(escape, exit, "the pillar", faults);
  must_reach(escape, lap_portal, "the pillar", faults);
  must_get_out(escape, to_exit, "the exit gate in pizza time", faults);
  figures.way_back = escape.longest_fast(to_exit).value_or(0);
  for (const Spots& goal : {exit, lap_portal})
    figures.hungry_back =
        std::max(figures.hungry_back, escape.longest_fast(places_at(escape, goal), escape_food).value_or(0));

  for (const Spot* portal : lap_portal) {
    escape.start_at(escape.arrival(portal->leads_to, "LAP"));
    must_reach(escape, exit, "where " + portal->name + " leads", faults);
    figures.hungry_lap = escape.longest_fast(to_exit, escape_food).value_or(0);
  }
  return figures;
}

// ---- The tower ---------------------------------------------------------------------------------

std::vector<LevelFigures> check_tower(Faults& faults) {
  const Room hall = room_named("tower_entrancehall"), top = room_named("tower_5");
  Reach tower({hall}, false);
  tower.start_at(tower.arrival(hall, "A"));
  must_reach(tower, tower.spots(obj_startgate::kind), "the entrance hall", faults);
  must_reach(tower, tower.spots(obj_door::kind), "the entrance hall", faults);
  must_get_out(tower, tower.arrival(hall, "A"), "the entrance hall", faults);

  Reach falling({top}, true);
  for (const Spot* way : falling.spots(Hallway::kind))
    if (way->room == top && way->leads_to == "tower_finalhallway") {
      falling.start_at(falling.at(*way));
      must_get_out(falling, falling.arrival(hall, "A"), "the entrance hall in pizza time", faults);
    }

  std::vector<LevelFigures> levels;
  for (const Spot* gate : tower.spots(obj_startgate::kind))
    if (room_has_file(gate->leads_to)) levels.push_back(check_level(gate->level, gate->leads_to, faults));
  return levels;
}
