#include "level/cycle/escape/laps.h"

#include "frame/languages.h"
#include "frame/notifications.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/pickup.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"

// ---- What each lap is like ---------------------------------------------------------------------

struct Lap {
  double time = 1;  // share of the first escape's time
  int clock = 0;    // seconds on the lap's own timer; 0: it has none
  Kind* chasers[2] = {};
  const char* warning = nullptr;  // key of the text that announces the lap
  Colour colour;                  // of the warning
};
static constexpr Lap laps[] = {
    {},  // lap 1, the first escape
    {},  // lap 2
    // Lap 3
    {.time = 0.75, .chasers = {&obj_lapghost::kind}, .warning = "lap3_warning", .colour = {255, 150, 140}},
    // Lap 4
    {.clock = 37, .chasers = {&obj_skorvexe::kind}, .warning = "lap4_warning", .colour = {170, 170, 170}},
    // Lap 5
    {.clock = 33, .chasers = {&obj_skorvexe::kind, &obj_ghostfollow::kind}, .warning = "lap5_warning",
     .colour = {200, 110, 255}},
};
static const Lap& rules_of(int lap) { return laps[std::clamp<int>(lap, 1, std::size(laps)) - 1]; }
int clock_of_lap(int lap) { return rules_of(lap).clock; }

int present_lap() { return global.laps + 1; }

static int last_lap_of_level() {
  if (exists<obj_pumpkincounter>()) return 5;
  const Level* level = level_named(global.leveltosave);
  if (level && level->last_lap) return level->last_lap;
  return global.lap5_unlock ? 5 : 4;
}

bool another_lap_is_open() { return present_lap() < last_lap_of_level(); }

// Whether one timer runs through all laps, as in the war. Elsewhere each lap has its own.
static bool one_clock_for_all_laps() {
  const Level* level = level_named(global.leveltosave);
  return (level && level->one_clock) || exists<obj_pumpkincounter>() || exists<obj_randomsecret>();
}

int seconds_for_a_new_room() {
  if (one_clock_for_all_laps() || clock_of_lap(present_lap()) == 0) return 0;
  const Level* level = level_named(global.leveltosave);
  return level ? level->room_seconds : 0;
}

void announce_next_lap() {
  const Lap& next = rules_of(present_lap() + 1);
  if (!next.warning || one_clock_for_all_laps()) return;
  if (auto* tip = create_transformation_tip(lang_get_value(next.warning))) tip->color = next.colour;
}

void replace_lap_chasers() {
  for (auto& chaser : all<Chaser>())
    if (chaser.persistent) remove(chaser);  // a room's own ghosts stay
  for (Kind* kind : rules_of(present_lap()).chasers)
    if (kind) make(*kind, -1000, -1000).persistent = true;  // the next room places it
}

// ---- A lap begins ------------------------------------------------------------------------------

static void set_clocks() {
  global.lap4rooms.clear();  // each room gives its extra seconds again
  if (one_clock_for_all_laps()) {
    constexpr int for_a_lap = 75;  // seconds
    for (auto& timer : all<obj_wartimer>()) timer.addseconds += for_a_lap;
    return;
  }
  const Lap& rules = rules_of(present_lap());
  for (const auto& tv : all<obj_tv>()) global.fill = tv.chunkmax * rules.time;  // `chunkmax`: the first escape's time
  if (rules.clock == 0) return;
  for (auto& timer : all<obj_wartimer>()) remove(timer);
  make<obj_wartimer>().set(rules.clock);
}

static void give_back_escape_things() {
  for (Id id : global.escaperoom.ids()) {
    global.saveroom.drop(id);
    global.baddieroom.drop(id);
  }
  global.escaperoom.clear();
}

// In the Halloween level a lap gives new pumpkins in place of points. Its first portal starts pizza time, as it has no
// pillar.
static void begin_pumpkin_lap(obj_pumpkincounter& counter) {
  notification_push(Notice::pumpkin_run_began, {room_named("trickytreat_1")});
  global.saveroom.clear();
  global.scarerooms.clear();
  global.lap_pumpkins += counter.taken();
  counter.counter = counter.pumpkins_a_lap;
  constexpr int seconds_of_pizza_time = 310;  // for all laps together
  if (!global.panic) begin_pizza_time(seconds_of_pizza_time * fill_a_second);
}

void begin_lap(const obj_lapportal& portal) {
  ++global.laps;
  global.lap = true;
  global.zerodizazcooldown = 0;
  global.showl3vedir = present_lap() >= 3;  // bricks fall through the picture
  global.showl4vedir = present_lap() >= 4;  // and more of them
  set_clocks();
  give_back_escape_things();
  if (auto* counter = first<obj_pumpkincounter>()) begin_pumpkin_lap(*counter);
  else pay_in_toppings(portal.x, portal.y, 2000, /*rows=*/2, /*columns=*/5);
  if (auto* music = first<obj_music>()) music->begin_lap();
  auto* tv = first<obj_tv>();
  if (tv && !another_lap_is_open()) tv->drop_combo_mascot();
  if (exists<obj_randomsecret>()) return;  // random runs have neither chasers nor checkpoints
  replace_lap_chasers();
  take_checkpoint(portal.targetRoom);  // last, so that it keeps the lap as it has begun
}
