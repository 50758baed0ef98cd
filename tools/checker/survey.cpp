#include "tools/checker/survey.h"

#include "enemies/framework/baddie.h"
#include "enemies/framework/spawners.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/movers/rails.h"
#include "level/objects/movers/water.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/teleporters.h"
#include "level/objects/rides/shuttle.h"
#include "level/objects/rides/taxi.h"
#include "level/objects/toys/cards.h"
#include "level/objects/toys/charswitch.h"
#include "level/objects/toys/delivery.h"
#include "level/objects/toys/golf.h"
#include "level/objects/toys/golf_course.h"
#include "level/objects/toys/prizes.h"
#include "level/objects/toys/race.h"
#include "startup.h"
#include "story/customers.h"
#include "tools/checker/locks.h"
#include "transformations/jetpack.h"
#include "transformations/priest.h"

Cell Survey::at(int column, int row) const {
  if (column < 0 || column >= columns || row < 0 || row >= rows) return {.wall = true};
  return cells[number_of(column, row)];
}

Box Survey::cells_under(const Box& box) const {
  auto column = [&](int x) { return std::clamp(x / cell, 0, columns - 1); };
  auto row = [&](int y) { return std::clamp(y / cell, 0, rows - 1); };
  return {column(box.left), row(box.top), column(box.right), row(box.bottom)};
}

const Spot* Survey::arrival(std::string_view letter) const {
  auto first_of = [&](const Kind* kind) -> const Spot* {
    const auto found = std::find_if(spots.begin(), spots.end(), [&](const Spot& spot) { return spot.kind == kind; });
    return found == spots.end() ? nullptr : &*found;
  };
  if (letter == "LAP") return first_of(&obj_lapportalentrance::kind);
  if (letter == "TAXI") return first_of(&obj_stopsign::kind);
  if (letter == "ROCKET") return first_of(&obj_spaceshuttlestop::kind);
  if (letter != "S") return first_of(kind_named("obj_door" + std::string(letter)));
  const Spot* start = first_of(&obj_secretportalstart::kind);
  return start ? start : first_of(&obj_secretportal::kind);
}

// ---- The ground --------------------------------------------------------------------------------

// Solids that can stay shut for the whole run, such as the blocks of a lost race. All others are taken to give way.
bool is_wall(const obj_solid& solid) {
  return (solid.is_exactly<obj_solid>() && solid.placed()) || solid.is<obj_climbablewall>() ||
         solid.is<obj_minipillar>() || solid.is<obj_reverseminipillar>() || solid.is<obj_horseyblock>() ||
         solid.is<CustomerBlock>() || solid.is<obj_clockhatch>();
}

// Notes what the ground lets the player do in each cell: from a hold he goes on as from a floor, by a rung he climbs.
static void survey_ground(Survey& survey) {
  // Changes the cells that a thing covers by more than a quarter each way, or the cells one row above those.
  enum Where { inside, above };
  auto mark = [&](const Instance& thing, Where where, auto change) {
    if (thing.outside_room()) return;
    const Box cells = survey.cells_under(thing.box().grown(-cell / 4).moved(0, where == above ? -cell : 0));
    for (int row = cells.top; row <= std::max(cells.top, cells.bottom); ++row)
      for (int column = cells.left; column <= cells.right; ++column)
        change(survey.cells[survey.number_of(column, row)]);
  };
  auto make_wall = [](Cell& one) { one.wall = true; };
  auto make_platform = [](Cell& one) { one.platform = true; };
  auto make_floor = [](Cell& one) { one.floor = true; };
  auto make_hold = [](Cell& one) { one.hold = true; };
  auto make_ladder = [](Cell& one) {
    one.hold = one.rung = true;
    one.platform = false;
  };
  for (auto& solid : all<obj_solid>()) {
    const bool gone_on_a_lap = global.panic && solid.is<Breakable>();
    if (is_wall(solid)) {
      mark(solid, inside, make_wall);
      mark(solid, above, make_floor);
    } else if (!gone_on_a_lap) {
      mark(solid, above, make_hold);
    }
  }
  for (auto& platform : all<obj_platform>()) {
    if (platform.is_exactly<obj_platform>()) mark(platform, inside, make_platform);
    mark(platform, above, make_floor);
  }
  for (auto& slope : all<obj_slope>()) mark(slope, inside, make_floor);
  for (auto& ladder : all<Climbable>()) mark(ladder, inside, make_ladder);
  for (auto& rail : all<obj_grindrail>()) mark(rail, above, make_hold);
}

// Marks floors and the cells beside walls.
static void hold_at_floors_and_walls(Survey& survey) {
  for (int row = 0; row < survey.rows; ++row)
    for (int column = 0; column < survey.columns; ++column) {
      Cell& here = survey.cells[survey.number_of(column, row)];
      if (here.wall) {
        here = {.wall = true};  // nothing else counts inside a wall
        continue;
      }
      const bool wall_left = column > 0 && survey.at(column - 1, row).wall;
      const bool wall_right = column + 1 < survey.columns && survey.at(column + 1, row).wall;
      if (here.floor || wall_left || wall_right) here.hold = true;
    }
}

// Marks the air from here up to the ceiling. A spring lifts also a player who does not run, as a ladder does.
static void hold_up_to_ceiling(Survey& survey, int column, int row, bool by_spring) {
  for (; !survey.at(column, row).wall; --row) {
    Cell& here = survey.cells[survey.number_of(column, row)];
    here.hold = true;
    if (by_spring) here.rung = true;
  }
}

// A floor that is long enough for a run-up allows a super jump from each of its cells.
static void hold_above_long_floors(Survey& survey) {
  constexpr int run_up = 12;  // cells
  for (int row = 0; row < survey.rows; ++row)
    for (int column = 0; column < survey.columns; ++column) {
      const int floor_begins = column;
      while (survey.at(column, row).floor) ++column;
      if (column - floor_begins < run_up) continue;
      for (int along = floor_begins; along < column; ++along) hold_up_to_ceiling(survey, along, row, false);
    }
}

static void survey_holds(Survey& survey) {
  hold_at_floors_and_walls(survey);
  hold_above_long_floors(survey);
  for (auto& spring : all<obj_superspring>()) {
    const Box under = survey.cells_under(spring.box());
    hold_up_to_ceiling(survey, under.left, under.top, true);
  }
}

// ---- Things in the room ------------------------------------------------------------------------

static void note_passage(Passage& passage, Spot& spot) {
  const auto* door = passage.as<obj_door>();
  const auto* gate = passage.as<obj_startgate>();
  const bool shut = door && (door->locked || (door->dara && global.panic) || door->touching<obj_doorblocked>());
  spot.leads_to = passage.targetRoom;
  spot.letter = passage.is<obj_taxi>() ? "TAXI" : passage.letter();
  spot.way = sign(passage.scale_x);
  spot.passable = !shut && !gate && !passage.is<obj_bossdoor>();
  if (gate) spot.level = gate->level;
  if (const auto* hallway = passage.as<Hallway>()) spot.oneway = hallway->oneway;
}

static void note_secret_portal(const obj_secretportal& portal, Spot& spot) {
  spot.leads_to = portal.targetRoom;
  spot.letter = "S";
  spot.returns = portal.secret;
  spot.passable = !portal.secret;
}

static void note_way(Instance& thing, Spot& spot) {
  if (auto* passage = thing.as<Passage>()) note_passage(*passage, spot);
  if (const auto* portal = thing.as<obj_secretportal>()) note_secret_portal(*portal, spot);
  if (const auto* lap = thing.as<obj_lapportal>()) {
    spot.leads_to = lap->targetRoom;
    spot.letter = "LAP";
  }
  if (const auto* pad = thing.as<obj_teleporter>()) {
    spot.trigger = pad->trigger;
    spot.returns = !pad->start;
  }
  if (const auto* loop = thing.as<obj_loophallway>()) spot.returns = !loop->start;
  if (const auto* booth = thing.as<Booth>()) spot.booth_works = booth->escape == global.panic;
}

// The most points that a thing can give, without the combo's share
static int points_of(Instance& thing) {
  static const std::pair<const Kind*, int> worths[] = {  // as each kind's own file pays them
      {&obj_destroyable2::kind, 10},    {&PointsBlock::kind, 100},       {&obj_pizzaboxunopen::kind, 1000},
      {&obj_gnomecustomer::kind, 1000}, {&obj_treasure::kind, 3000},     {&obj_beer::kind, 10},
      {&obj_ballgoal::kind, 400},       {&obj_golfhoop::kind, 50},       {&obj_treasureguy::kind, 200},
      {&obj_asteroid::kind, 100},       {&obj_freemilk::kind, 1000}};
  if (const auto* collectible = thing.as<Collectible>()) return collectible->value;
  if (const auto* priest = thing.as<obj_priest>()) return priest->collect ? 500 : 0;
  if (const auto* card = thing.as<obj_flush>()) return card->complaint().empty() ? card->points() : 0;
  for (const auto& [kind, points] : worths)
    if (thing.own_kind().is(*kind)) return points;
  return 0;
}

static void note_worth(Instance& thing, Spot& spot) {
  const auto* enemy = thing.as<obj_baddie>();
  spot.points = points_of(thing);
  spot.kill = enemy && !thing.is<obj_pizzaball>();
  spot.feeds = spot.kill || (spot.points && !thing.is<obj_treasure>());
  spot.escape = thing.is<obj_escapecollect>() || (enemy && enemy->escape);
}

static const Kind* content_of(Instance& thing, bool in_secret_world) {
  if (const auto* box = thing.as<obj_pizzaboxunopen>()) return box->content;
  if (const auto* house = thing.as<obj_gnomecustomer>()) return house->content;
  if (const auto* spawner = thing.as<Spawner>()) return spawner->content;
  const auto* start = thing.as<obj_secretportalstart>();
  if (!start || !in_secret_world) return nullptr;
  return start->jetpack ? &obj_noisejetpack::kind : giver_of_form(start->form);
}

// True if a thing that needs ground has none. Spikes may also stick to a wall or a ceiling.
static bool is_unfounded(const Instance& thing) {
  auto bare = [](const Box& box) {
    return !first_in<obj_solid>(box) && !first_in<obj_slope>(box) && !first_in<obj_platform>(box);
  };
  const Box box = thing.box();
  if (thing.is<obj_spike>()) return !thing.is<obj_movingspike>() && bare(box.grown(cell / 2));
  if (!thing.is<Stream>() && !thing.is<obj_boilingsauce>()) return false;
  for (int x = std::max(box.left, 0) + cell / 2; x < std::min(box.right, room_width()); x += cell)
    if (bare({x, box.top, x, box.bottom + cell})) return true;
  return false;
}

Survey survey_room(Room room, bool panic, std::optional<int> laps) {
  start_game();
  global.panic = global.exitrank = panic;  // with `exitrank`, the last escape has its lap portal
  global.laps = laps.value_or(0);
  if (laps) make<obj_randomsecret>();
  for (auto& player : all<obj_player>()) remove(player);  // a player would take things away
  go_to_room(room);
  change_room_now();

  Survey survey{room, (room_width() + cell - 1) / cell, (room_height() + cell - 1) / cell};
  survey.cells.resize(static_cast<std::size_t>(survey.columns * survey.rows));
  survey_ground(survey);
  survey_holds(survey);
  for (Instance* thing : Instance::kind.members) {
    // The start of a secret removes itself when no player arrives at it, but belongs to the room.
    const bool there = thing->alive() || thing->is<obj_secretportalstart>();
    if (!there || !thing->placed() || thing->persistent || thing->is_exactly<obj_solid>()) continue;
    Spot& spot = survey.spots.emplace_back(Spot{&thing->own_kind(), room, placed_name(*thing), thing->extent()});
    note_way(*thing, spot);
    note_worth(*thing, spot);
    spot.content = content_of(*thing, laps.has_value());
    spot.unfounded = is_unfounded(*thing);
  }
  empty_world();
  return survey;
}
