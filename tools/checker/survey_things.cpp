// Notes what was placed in a room: where it leads, what it is worth, and what it holds.

#include "enemies/framework/baddie.h"
#include "enemies/framework/spawners.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/water.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/teleporters.h"
#include "level/objects/passages/tubes.h"
#include "level/objects/rides/taxi.h"
#include "level/objects/toys/asteroid.h"
#include "level/objects/toys/cards.h"
#include "level/objects/toys/charswitch.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "story/customers.h"
#include "tools/checker/locks.h"
#include "tools/checker/survey.h"
#include "transformations/jetpack.h"
#include "transformations/milk.h"
#include "transformations/priest.h"

// ---- Where it leads ------------------------------------------------------------------------------

static Spot::Way way_through(Passage& passage) {
  // At most one of these three casts fits a given passage, and a null one switches off the tests
  // that depend on it below.
  const auto* door = passage.as<obj_door>();
  const auto* gate = passage.as<obj_startgate>();
  const auto* hallway = passage.as<Hallway>();
  // Reads the live phase, so the same door can be open in a calm survey and shut in one of pizza
  // time.
  const bool is_nailed_up = door && door->dara && global.panic;
  // Only a door can be shut here; a hallway or a tube passes as open. The blocking thing is found
  // by touch, so it has to exist in the world when the survey is made.
  const bool is_shut = door && (door->locked || is_nailed_up || door->touching<obj_doorblocked>());
  // These lead on into a run of their own, so a search must not walk through them, though their
  // target is still noted.
  const bool begins_a_run = gate || passage.is<obj_bossdoor>();
  return {.leads_to = passage.targetRoom,
          .letter = passage.is<obj_taxi>() ? "TAXI" : passage.letter(),
          .is_open = !is_shut && !begins_a_run,
          .side = sign(passage.scale_x),
          .one_way = hallway && hallway->oneway,
          .level = gate ? gate->level : ""};
}

// The order matters: whatever is a Passage is settled first. A lap portal keeps `is_open` false,
// and the search of the laps starts anew from where it leads.
static Spot::Way way_of(Instance& thing) {
  if (auto* passage = thing.as<Passage>()) return way_through(*passage);
  if (const auto* lap = thing.as<obj_lapportal>()) return {.leads_to = lap->targetRoom, .letter = "LAP"};
  // The far end of a secret counts as shut, so only the portal on the level's side is a way to go
  // on.
  if (const auto* portal = thing.as<obj_secretportal>())
    return {.leads_to = portal->targetRoom, .letter = "S", .is_open = !portal->secret};
  if (const auto* marker = thing.as<DoorMarker>()) return {.letter = marker->letter()};
  return {};
}

// Two ends belong together when the entry name of one equals the exit name of the other. A start
// pad with trigger 3 gets the entry "teleporter 3" and so leads to each pad that has "teleporter
// 3" as its exit. An exit alone has an empty entry name, which matches nothing.
static Spot::Shortcut shortcut_of(Instance& thing) {
  auto end_of = [](const std::string& way, bool is_entry) {
    return is_entry ? Spot::Shortcut{.entry_of = way} : Spot::Shortcut{.exit_of = way};
  };
  if (thing.is<obj_tubeenter>()) return {.entry_of = "tube", .exit_of = "tube"};  // a kind of exit, see tubes.h
  if (thing.is<obj_tubeexitmach>()) return {.exit_of = "tube"};
  if (const auto* pad = thing.as<obj_teleporter>()) return end_of(concat("teleporter ", pad->trigger), pad->start);
  if (const auto* loop = thing.as<obj_loophallway>()) return end_of("loop", loop->start);
  const auto* booth = thing.as<Booth>();
  if (!booth || booth->escape != global.panic) return {};  // each works in one phase only
  // The names are crossed so that a booth leads to the other sort: this one's entry, "change to
  // the rider", is the exit name of the booths below, and theirs is the exit name of this one.
  if (booth->is<obj_vavazuzswitch>()) return {.entry_of = "change to the rider", .exit_of = "change to the chef"};
  return {.entry_of = "change to the chef", .exit_of = "change to the rider"};
}

// ---- What it is worth ----------------------------------------------------------------------------

// The most points that a thing can give, without the combo's share
static int points_of(Instance& thing) {
  static const std::pair<const Kind*, int> worths[] = {  // as each kind's own file pays them
      {&obj_destroyable2::kind, 10},    {&PointsBlock::kind, 100},       {&obj_pizzaboxunopen::kind, 1000},
      {&obj_gnomecustomer::kind, 1000}, {&obj_treasure::kind, 3000},     {&obj_beer::kind, 10},
      {&obj_ballgoal::kind, 400},       {&obj_golfhoop::kind, 50},       {&obj_treasureguy::kind, 200},
      {&obj_asteroid::kind, 100},       {&obj_freemilk::kind, 1000}};
  // Things that carry their own value are asked first; the table serves only those with a fixed
  // one. A priest who does not collect and a card with a complaint give 0, and so do not feed the
  // combo either.
  if (const auto* collectible = thing.as<Collectible>()) return collectible->value;
  if (const auto* priest = thing.as<obj_priest>()) return priest->collect ? 500 : 0;
  if (const auto* card = thing.as<obj_flush>()) return card->complaint().empty() ? card->points() : 0;
  // The first entry that fits wins, and an entry also fits kinds derived from it, so a special
  // kind would have to stand before its base.
  for (const auto& [kind, points] : worths)
    if (thing.own_kind().is(*kind)) return points;
  return 0;
}

static Spot::Worth worth_of(Instance& thing) {
  const auto* enemy = thing.as<obj_baddie>();
  const int points = points_of(thing);
  // A pizzaball is an enemy by kind, but beating it is no kill.
  const bool is_kill = enemy && !thing.is<obj_pizzaball>();
  // Any points feed the combo except a treasure's: a beer with 10 points feeds it, a treasure with
  // 3000 does not.
  return {.points = points,
          .is_kill = is_kill,
          .feeds = is_kill || (points && !thing.is<obj_treasure>()),
          .escape = thing.is<obj_escapecollect>() || (enemy && enemy->escape)};
}

// ---- What it holds, and what holds it ------------------------------------------------------------

static const Kind* content_of(Instance& thing) {
  if (const auto* box = thing.as<obj_pizzaboxunopen>()) return box->content;
  if (const auto* house = thing.as<obj_gnomecustomer>()) return house->content;
  if (const auto* spawner = thing.as<Spawner>()) return spawner->content;
  const auto* start = thing.as<obj_secretportalstart>();
  const bool gives_a_form = start && exists<obj_randomsecret>();  // only the secret world's start does
  if (!gives_a_form) return nullptr;
  // The jetpack goes before the form, which is not looked at when both are set.
  return start->jetpack ? &obj_noisejetpack::kind : giver_of_form(start->form);
}

// True if a thing that needs ground has none. Spikes may also stick to a wall or a ceiling.
static bool lacks_ground(const Instance& thing) {
  const Box box = thing.box();
  // Half a cell more on each side lets the box overlap ground that it merely touches, whichever
  // way the spike points. Moving spikes need none.
  if (thing.is<obj_spike>()) return !thing.is<obj_movingspike>() && !has_ground_in(box.grown(cell / 2));
  if (!thing.is<Stream>() && !thing.is<obj_boilingsauce>()) return false;
  // Probes the middle of each cell's width, from the top of the thing to one cell below it; a
  // stream three cells wide is tested at 0.5, 1.5 and 2.5 cells. One bare column is enough to
  // report it. Parts beyond the room's sides are left out, as no ground is to be expected there.
  for (int x = std::max(box.left, 0) + cell / 2; x < std::min(box.right, room_width()); x += cell)
    if (!has_ground_in({x, box.top, x, box.bottom + cell})) return true;
  return false;
}

static Spot spot_of(Instance& thing, Room room) {
  const auto* portal = thing.as<obj_secretportal>();
  // Keeps copies and pointers to kinds, but none to the thing itself, since the survey is still
  // used after the world has been emptied.
  return {.kind = &thing.own_kind(),
          .room = room,
          .name = placed_name(thing),
          .box = thing.extent(),
          .way = way_of(thing),
          .shortcut = shortcut_of(thing),
          .worth = worth_of(thing),
          .content = content_of(thing),
          .is_far_end = portal && portal->secret,
          .lacks_ground = lacks_ground(thing)};
}

void survey_things(Survey& survey) {
  for (Instance* thing : Instance::kind.members) {
    // The start of a secret removes itself when no player arrives at it, but belongs to the room.
    const bool there = thing->alive() || thing->is<obj_secretportalstart>();
    // Leaves out what came into being during play and what persists from room to room. Plain
    // solids are already in the cells, while kinds derived from them, such as blocks that break,
    // still get a spot.
    const bool counts = there && thing->placed() && !thing->persistent && !thing->is_exactly<obj_solid>();
    if (counts) survey.spots.push_back(spot_of(*thing, survey.room));
  }
}
