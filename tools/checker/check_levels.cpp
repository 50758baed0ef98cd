// Checks that a level holds what its record says, and can be played through.

#include <cmath>
#include <set>

#include "frame/utilities.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/pumpkin.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/gates.h"
#include "tools/checker/ways.h"

namespace {

// ---- What a level holds ------------------------------------------------------------------------

// All things of a level. Most are there in both phases, and count once.
Spots things_of(const Reach& calm, const Reach& escape) {
  // The result points to spots of both phases and copies none, so whatever owns the spots must
  // outlive it. The names are views into the spots' own text.
  Spots things;
  std::set<std::string_view> names;
  for (const Reach* phase : {&calm, &escape})
    for (const Spot* thing : phase->spots(Instance::kind)) {
      // The calm phase is gone through first, so a thing that is in both phases is kept with its
      // calm spot. Swapping the phases would hand the later checks the escape's spot instead.
      const bool is_new = names.insert(thing->name).second;
      if (is_new) things.push_back(thing);
    }
  return things;
}

// Counts in the maps, which also hold things that only a holiday shows.
int placed_in(const std::vector<Survey>& rooms, const Kind& kind) {
  // Reads each room's map again instead of asking for spots. A thing of unknown kind has a null
  // kind and is passed over.
  int found = 0;
  for (const Survey& survey : rooms)
    for (const Placed& thing : load_room(survey.room)->placed)
      if (thing.kind && thing.kind->is(kind)) ++found;
  return found;
}

// Too many is as wrong as too few. With 4 treasures found and 5 needed, the line reads "KEY: has 4
// treasures, not 5".
void must_have(const Level& level, int found, int needed, const std::string& what, Faults& faults) {
  if (found != needed) faults.push_back(concat(level.key, ": has ", found, " ", what, ", not ", needed));
}

// Most counts come from the merged list of both phases, so a thing that is there in just one phase
// counts too.
void check_what_its_record_says(const Level& level, const Spots& things, const Reach& escape, Faults& faults) {
  auto expect = [&](int found, int needed, const std::string& what) { must_have(level, found, needed, what, faults); };
  auto count = [&](const Kind& kind) {
    return std::ranges::count_if(things, [&](const Spot* thing) { return thing->kind->is(kind); });
  };
  const Level::Holds& holds = level.holds;
  // The bool becomes 0 or 1. A record with three pillars therefore still asks for just one pillar
  // in the level, and an empty list asks for none.
  expect(count(obj_hungrypillar::kind), !level.pillars.empty(), "pillars");
  expect(count(obj_exitgate::kind), holds.exits, "exit gates");
  expect(count(obj_treasure::kind), holds.treasures, "treasures");
  expect(count(obj_lapportal::kind), holds.laps, "lap portals");
  // With no laps in the record, arrivals are not counted at all.
  if (holds.laps) expect(count(obj_lapportalentrance::kind), holds.laps, "lap arrivals");
  expect(placed_in(escape.rooms(), obj_pumpkin::kind), holds.pumpkins, "pumpkins");
  // Takes the kinds whose direct parent is the toppins' one, and counts boxes for each separately.
  // With 1 expected, two boxes of one kind and none of another make two faults, though the sum is
  // right.
  for (const Kind* toppin : all_kinds()) {
    if (toppin->parent != &obj_pizzakinparent::kind) continue;
    const int boxes = std::ranges::count(toppins_among(things), toppin, &Spot::content);
    expect(boxes, holds.toppins, concat("boxes with ", toppin->name));
  }
  expect(secret_portals(things).size(), holds.secrets, "secret portals");
}

// Every room to which a secret portal leads must hold exactly one far end. The return portal is
// looked for by its room, not by where it leads.
void check_ways_out_of_secrets(const Level& level, const Spots& things, Faults& faults) {
  for (const Spot* portal : secret_portals(things)) {
    const Room secret = portal->way.leads_to;
    auto leads_back = [&](const Spot* thing) { return thing->is_far_end && thing->room == secret; };
    must_have(level, std::ranges::count_if(things, leads_back), 1, "return portals in " + secret.name(), faults);
  }
}

// Here the number is a lower limit: more than the achievement counts is fine, unlike in
// `must_have`.
void check_things_for_achievements(const Level& level, const Reach& escape, Faults& faults) {
  for (const auto& [kind, at_least] : level.counted)
    if (const int found = placed_in(escape.rooms(), *kind); found < at_least)
      faults.push_back(concat(level.key, ": has ", found, " ", kind->name, ", and an achievement counts ", at_least));
}

// The merged list also holds things of the escape, so those with an escape worth are left out:
// they can't begin the combo on the way in.
void check_first_enemy(const Level& level, const Spots& things, Faults& faults) {
  auto begins_the_combo = [&](const Spot* thing) {
    return thing->room == level.first_room && thing->worth.is_kill && !thing->worth.escape;
  };
  if (level.holds.first_enemy && std::ranges::none_of(things, begins_the_combo))
    faults.push_back(concat(level.first_room, ": has no enemy to begin the combo with"));
}

void check_each_thing(const Level& level, const Spots& things, Faults& faults) {
  for (const Spot* thing : things) {
    const Room next = thing->way.leads_to;
    if (next && !room_has_file(next)) faults.push_back(concat(thing->name, " leads to ", next, ", which is not there"));
    if (thing->lacks_ground) faults.push_back(thing->name + " has nothing under it");
    // What follows is for pillars alone. A check meant for all things has to stand above this
    // line.
    if (!thing->is<obj_hungrypillar>()) continue;
    const bool has_time = std::ranges::count(level.pillars, thing->room.name(), &Level::Pillar::room) > 0;
    if (!has_time) faults.push_back(thing->name + " has no time in the level's record");
  }
}

// ---- Its secrets in the secret world -----------------------------------------------------------

// In the secret world, the room's portal must be within reach from its start. Tries the first lap, and the third, from
// which on the secret world removes metal and rats.
void check_in_secret_world(Room room, Faults& faults) {
  // `check_each_thing` has already reported a portal to a room that is not there, so this is no
  // second fault.
  if (!room_has_file(room)) return;
  constexpr int first_lap = 0, third_lap = 2;  // as `global.laps` counts them
  for (int laps : {first_lap, third_lap}) {
    Reach secret(survey_secret(room, laps));
    secret.start_at(secret.arrival(room, "S"));
    // `must_reach` tells of a failure only by adding faults, so the list's length before and after
    // shows whether it did. A portal out of reach on the first lap is then not tried on the third.
    const std::size_t before = faults.size();
    must_reach(secret, secret.spots(obj_secretportal::kind), "its start in the secret world", faults);
    if (faults.size() > before) return;  // each portal is reported once
  }
}

// ---- What everything is worth ------------------------------------------------------------------

// Adds up the points and kills of everything in one combo, without a lap.
void count_worth(const Spots& things, LevelFigures& figures) {
  // The order of the things does not change the sum, since the bonus depends only on how many
  // kills came before. Three kills pay 10, 11 and 11 on top of their own points: 10 + 1/2, 10 +
  // 2/2 and 10 + 3/2 in whole numbers.
  for (const Spot* thing : things) {
    figures.points += thing->worth.points;
    if (!thing->worth.is_kill) continue;
    const int combo = ++figures.kills;
    figures.points += 10 + combo / 2;  // as the game pays a kill
    // These are among `kills` already. One lap adds them again, so the total with a lap is the sum
    // of both.
    if (thing->worth.escape) ++figures.lap_kills;
  }
}

// An S should need nearly all points of the level, but not all.
void judge_points(int points, const Level& level, Faults& faults) {
  constexpr double least_of_srank = 1.1, most_of_srank = 1.2;
  // An srank of 10,000 allows 11,000 to 12,000 points, both ends included. Rounding to the nearest
  // keeps tiny errors of the product from moving a limit.
  const int least = std::lround(least_of_srank * level.srank), most = std::lround(most_of_srank * level.srank);
  if (points < least || points > most)
    faults.push_back(concat(level.key, ": everything in one combo pays ", points, " points. Its srank of ", level.srank,
                            " asks for ", least, " to ", most, ": change its toppings or enemies, or srank in ",
                            "src/rooms/current/", level.key, ".cpp"));
}

}  // namespace

LevelFigures check_level(const Level& level, Faults& faults) {
  const Room first_room = room_named(level.first_room);
  Reach calm({first_room}, RunPhase::calm);
  std::vector<Room> rooms;
  // The escape gets the rooms that the calm phase has surveyed, so the calm one must be built
  // first.
  for (const Survey& survey : calm.rooms()) rooms.push_back(survey.room);
  Reach escape(rooms, RunPhase::pizza_time);
  const Spots things = things_of(calm, escape);
  check_what_its_record_says(level, things, escape, faults);
  check_ways_out_of_secrets(level, things, faults);
  check_things_for_achievements(level, escape, faults);
  check_first_enemy(level, things, faults);
  check_each_thing(level, things, faults);
  for (const Spot* portal : secret_portals(things)) check_in_secret_world(portal->way.leads_to, faults);

  // All other figures begin at 0, and those of the ways stay so if `search_ways` is not called
  // below.
  LevelFigures figures{level.key};
  // Takes the calm spots and not the merged list, so what only the escape's spots hold pays
  // nothing here.
  count_worth(calm.spots(Instance::kind), figures);
  // A level without an srank or without toppins is not judged, but its points are still in the
  // figures.
  if (level.srank && level.holds.toppins) judge_points(figures.points, level, faults);
  // Without an exit gate in the escape there is no way back to measure. If the record asks for
  // one, the count above has reported it.
  if (!escape.spots(obj_exitgate::kind).empty()) search_ways(level, things, calm, escape, figures, faults);
  return figures;
}
