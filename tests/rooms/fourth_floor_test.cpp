// Checks of the fourth floor's levels during their played runs

#include <map>
#include <set>

#include "enemies/roster/flyers/santa.h"
#include "frame/utilities.h"
#include "level/objects/hazards/cars.h"
#include "level/objects/movers/water.h"
#include "level/objects/rides/police.h"
#include "menus/achievements/achievements.h"
#include "tests/pizza_time.h"
#include "tests/rooms/run_stage.h"

namespace {

// Comes along through all rooms, and calls `sees` in each frame.
struct Witness : Instance {
  KIND(Witness, Instance)
  std::function<void(const obj_player1&)> sees;

  // Being persistent, it outlives each change of room, so one witness is enough for a whole run.
  Witness() {
    persistent = true;
    visible = false;
  }
  // Looks the player up anew in each frame and keeps no pointer to him. Frames without a player
  // are skipped, so `sees` can rely on its reference.
  void end_step() override {
    if (const auto* player = first<obj_player1>()) sees(*player);
  }
};
DEFINE_KIND(Witness)

// Plays a run to its end, and calls `sees` in each frame.
std::vector<Leg> watch(const PlayedRun& run, const std::function<void(const obj_player1&)>& sees = [](auto&) {}) {
  // Has to live until the run is over, though nothing here uses it by name.
  const RunStage stage;
  // The callback comes with each line of the run, but only makes a witness if there is none. A
  // second one would call `sees` twice a frame.
  std::vector<Leg> legs = play_run(run, [&](const RunLine&) {
    if (!exists<Witness>()) make<Witness>().sees = sees;
    return true;
  });
  EXPECT_EQ(legs.back().fault, "");
  return legs;
}

// A run up to the end of its nth visit to a room
PlayedRun run_through(const char* level, const char* name, const char* room, int visit = 1) {
  // A copy, which may be cut short. The line of the visit itself is kept, and if the run has no
  // such visit, it stays whole.
  PlayedRun run = run_named(level, name);
  const auto last = line_of_visit(run, room, visit);
  if (last != run.lines.end()) run.lines.erase(last + 1, run.lines.end());
  return run;
}

// Looks one pixel below the player, since he stands on a surface without overlapping it. For
// anything but water the text gives his x, so that a failed test tells where he stood.
std::string surface_below(const obj_player1& player) {
  if (player.touching<obj_water>(player.x, player.y + 1)) return "water";
  return concat("floor at ", pixel(player.x));
}

bool has_state(const Leg& leg, int state) { return std::ranges::count(leg.moments, state, &Leg::Moment::state) > 0; }

}  // namespace

TEST(Street, AllFiveCarsOfTheJamExplodeInView) {
  // Each frame overwrites the entry of a wreck, so what remains is whether it was in view in the
  // last frame in which it existed. The ids keep the wrecks apart, and so their number can be
  // checked too.
  std::map<Id, bool> seen_last;
  watch(run_through("street", "fast", "street_3"), [&](const obj_player1&) {
    if (current_room() != "street_3") return;
    for (const auto& wreck : all<obj_car_dead>()) seen_last[wreck.id()] = !wreck.outside_view();
  });
  EXPECT_EQ(seen_last.size(), 5);
  for (const auto& [wreck, seen] : seen_last) EXPECT_TRUE(seen) << wreck.number();
}

TEST(Street, ThePoliceCatchesAPlayerWhoStopsButNoRunner) {
  // Shows that the police did turn up in this run. Without that, the lack of arrests would prove
  // nothing.
  std::set<std::string> patrolled;
  const auto legs = watch(run_named("street", "fast"), [&](const obj_player1&) {
    if (exists<obj_policecar>()) patrolled.insert(current_room().name());
  });
  EXPECT_EQ(patrolled, (std::set<std::string>{"street_1", "street_2"}));
  for (const Leg& leg : legs) EXPECT_FALSE(has_state(leg, states::arrested)) << leg.room;

  constexpr int second_visit = 2;  // on the way back
  // The run now ends with the second visit, so `lines.back()` is the line whose keys are replaced.
  PlayedRun stops = run_through("street", "fast", "street_2", second_visit);
  stops.lines.back().keys =
      "none?ratmount left+attack<4060 "  // runs half of the way through the room
      "none?arrested none?ratmount";     // stands still until the police has come and gone
  // Copies the leg, because the vector that `watch` returns is gone after this statement.
  const Leg caught = watch(stops).back();
  EXPECT_EQ(caught.exit, "street_2 D") << "the player should be released behind the booth";
}

TEST(Street, AnArrestedPlayerGoesOnInTheSameRoomWithoutPolice) {
  for (const char* room : {"street_1", "street_2"}) {
    Stage s(room_named(room));
    begin_pizza_time();
    // Puts the player right beside the booth, so that he is arrested without any keys. The 120
    // frames after his release give a second police car time to show up.
    s.player().x = s.find<obj_policebooth>().x + 50;
    s.player().y = s.find<obj_policebooth>().y;
    s.play("none?arrested none?normal none*120");
    EXPECT_EQ(current_room().name(), room);
    EXPECT_FALSE(exists<obj_policecar>()) << room << ": the police should not come twice";
  }
}

TEST(Street, APlayerWhoLeapsAtGrandpaFromTheWallGetsAway) {
  Stage s(room_named("street_house1"));
  s.play("none?normal right+attack?climbwall right+attack^1230 left+jump*20 left+attack?climbwall left+attack^850");
  s.play("right?hurt none?normal none*20");
  EXPECT_EQ(s.player().state, states::normal) << "Grandpa should not hold him against the wall";
}

TEST(Sewer, TheFlushLeavesThePlayerNoFloor) {
  // Stays true once the player has been in a bin. The first surface he stands on after leaving it
  // is noted, and later ones are ignored. If he never gets that far, `stood` stays empty and the
  // test fails.
  bool flushed = false;
  std::string stood;  // what the player first stood on after the flush
  watch(run_through("sewer", "slow", "sewer_7"), [&](const obj_player1& player) {
    if (current_room() != "sewer_7" || !stood.empty()) return;
    const bool in_a_bin = player.state == states::trashstart || player.state == states::trashroll;
    flushed |= in_a_bin;
    if (flushed && !in_a_bin && player.stands()) stood = surface_below(player);
  });
  EXPECT_EQ(stood, "water");
}

TEST(Sewer, TheEscapeNeedsNoCheeseString) {
  for (const char* run : {"fast", "perfect"})
    for (const Leg& leg : watch(run_named("sewer", run)))
      EXPECT_FALSE(leg.escape && has_state(leg, states::stringfall)) << run << " in " << leg.room;
}

TEST(Freezer, ARunnerMeetsFiveSantasOfWhichOneFollowsHimIntoAWall) {
  // Sets, so a room counts once, however many frames a Santa is seen there.
  std::set<std::string> met_in, hit_wall_in;  // rooms
  double dead = 0;  // Santas that have died. Nobody strikes them in this run, so it was by a wall
  watch(run_through("freezer", "fast", "freezer_15"), [&](const obj_player1&) {
    const std::string& room = current_room().name();
    if (exists<obj_fakesanta>()) met_in.insert(room);
    // The counter is compared with its value of the frame before, and a rise is put down to the
    // current room. If it goes from 0 to 1 in freezer_7, that room is noted; a later rise in
    // another room would add a second name and fail the test.
    const double dead_before = dead;
    dead = achievement_get_struct("freezer2")->counter("fr2_count");
    if (dead > dead_before) hit_wall_in.insert(room);
  });
  EXPECT_EQ(met_in, (std::set<std::string>{"freezer_5", "freezer_7", "freezer_12", "freezer_13", "freezer_15"}));
  EXPECT_EQ(hit_wall_in, std::set<std::string>{"freezer_7"});
}
