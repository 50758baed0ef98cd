// Checks of the beach that its played runs (rooms/plage/) do not make

#include <map>

#include "enemies/roster/set_pieces/captain.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/rooms/run_stage.h"
#include "transformations/priest.h"

// Plays the run up to the ship, then feeds the remaining lines to the stage itself, so that the
// player can be watched frame by frame. A room is noted on the frame on which he stops being in a
// barrel, so a single entry in the list means a single barrel left.
TEST(Plage, OneBarrelRollsFromTheHatchToThePriest) {
  RunStage s;
  std::vector<std::string> left_barrel_in;  // rooms
  bool was_in_barrel = false;
  for (const RunLine& line : play_up_to(run_named("plage", "fast"), "plage_ship1")) {
    if (line.room == "plage_shipmain") break;  // back on deck
    s.play(line.keys, [&](const obj_player1& chef) {
      const bool in_hit_stop = chef.state == states::chainsaw;  // which he leaves as he was
      // A hit stop takes over the answer of the frame before it. Otherwise a blow during the ride
      // would look like leaving the barrel, and add an entry of its own.
      const bool is_in_barrel = chef.is(traits::in_barrel) || (was_in_barrel && in_hit_stop);
      if (was_in_barrel && !is_in_barrel)
        left_barrel_in.push_back(concat(current_room().name(), chef.touching<obj_priest>() ? " by a priest" : ""));
      was_in_barrel = is_in_barrel;
    });
  }
  EXPECT_EQ(left_barrel_in, std::vector<std::string>{"plage_ship3 by a priest"});
}

// A barrel jumps only two cells high, and the pits are deeper.
TEST(Plage, APriestFreesAPlayerWhoseBarrelHasFallenIntoAPit) {
  constexpr struct {
    const char* room;
    Point left_end;
  } pits[] = {
      {"plage_entrance", {736, 754}}, {"plage_beach1", {144, 1106}},  {"plage_beach1", {464, 1106}},
      {"plage_ship3", {144, 882}},    {"plage_cavern1", {1360, 946}}, {"plage_cavern1", {1904, 946}},
      {"plage_cavern2", {944, 1202}}, {"plage_cavern3", {5776, 562}}, {"plage_shipmain", {2512, 2162}},
      {"plage_shiptop", {688, 1330}}, {"plage_shiptop", {1840, 1330}}, {"plage_shiptop", {3600, 1330}},
  };
  for (const auto& pit : pits) {
    SCOPED_TRACE(concat(pit.room, " at ", pit.left_end.x));
    Stage s(room_named(pit.room));
    auto& player = s.player();
    player.x = pit.left_end.x;
    player.y = pit.left_end.y;
    player.state = states::barrel;
    // The waiting key throws when the player does not get back to his normal state, so the absence
    // of an exception is the whole check.
    EXPECT_NO_THROW(s.play("right?normal")) << "no priest frees him on the way to the right";
  }
}

TEST(Plage, TheCaptainComesAndGoesOnTheWayInBackAndOnALap) {
  const RunStage stage;
  const auto part_of_the_run = [] {
    if (!global.panic) return "way in";
    return global.laps == 0 ? "way back" : "lap";
  };
  // Only changes between two calls of the observer count. A captain who comes and goes between
  // them is not seen.
  std::map<std::string, int> came, went;  // how often the captain came and went in each part of the run
  bool was_there = false;
  play_run(run_named("plage", "perfect"), [&](const RunLine&) {
    const bool is_there = obj_frontcanongoblin::on_duty();
    if (is_there && !was_there) ++came[part_of_the_run()];
    if (was_there && !is_there) ++went[part_of_the_run()];
    was_there = is_there;
    return true;
  });
  // A part in which he never came has no entry in the map. The index then makes one with 0, so the
  // check fails and names the part.
  for (const char* part : {"way in", "way back", "lap"}) {
    EXPECT_GE(came[part], 1) << part;
    EXPECT_GE(went[part], 1) << part;
  }
}
