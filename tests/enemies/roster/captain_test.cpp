// The captain, who shells the player from out at sea. His marks are crosshairs in the room, at which he fires.

#include "enemies/roster/set_pieces/captain.h"

#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/losing.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "tests/enemies/roster/meeting.h"
#include "tests/menus/sitting.h"

namespace {

// Adds 1 for each visible mark and 0 for a dark one, so the result is 0 both when all marks are
// out and when the room has none.
int lit_marks() {
  int lit = 0;
  for (auto& mark : all<obj_frontcanoncrosshair>()) lit += mark.visible;
  return lit;
}

TEST(Captain, FollowsThePlayerIntoTheNextRoom) {
  Meeting s(room_named("foes_captain_a"));
  s.stage.play("right>640 none");
  s.run_until([&] { return s.player.state == states::hurt; });
  constexpr double way_out = 54 * cell;  // x, near the exit of foes_captain_a
  // He is put near the exit by hand, so that the keys only have to bring him through it.
  s.player.x = way_out;
  s.stage.play("none*60 right@foes_captain_b right>300 none");
  s.run_until([] { return exists<obj_frontcanonbomb>(); });
  // Exactly one: the captain must neither stay behind nor be doubled by the change of room.
  EXPECT_EQ(count<obj_frontcanongoblin>(), 1);
}

TEST(Captain, IsSentAwayByATriggerAndHisMarksGoOutWithHim) {
  Meeting s(room_named("foes_captain_b"));
  make<obj_frontcanongoblin>(0, 0);        // as if he had come along from another room
  constexpr double at_a_mark = 44 * cell;  // x
  s.player.x = at_a_mark;
  s.stage.run(10);
  // The order matters: the player first spends 10 frames beside the mark, so that it has begun to
  // aim, and only then goes to the trigger. Otherwise there might be no lit mark left to check
  // while the captain sinks.
  s.player.x = s.stage.find<obj_frontcanongoblin_trigger>().x;  // while the mark still aims
  s.stage.run(100);
  EXPECT_GT(lit_marks(), 0) << "marks should go on while the captain sinks";
  s.run_until([] { return !exists<obj_frontcanongoblin>(); }, 180);
  s.stage.run(1);  // in which his marks notice it
  EXPECT_EQ(lit_marks(), 0);
}

TEST(Captain, ShellsTheEscapeAndLeavesWhenTimeIsUp) {
  Meeting s;
  // The door is chosen before the change of room, so that the player arrives there.
  s.player.targetDoor = "B";
  go_to_room(room_named("tower_escape9"));
  s.stage.play("none*80 left+attack<3500");
  s.run_until([] { return exists<obj_frontcanonbomb>(); });
  go_to_room(room_named("timesuproom"));
  s.stage.run(2);
  EXPECT_FALSE(exists<obj_frontcanongoblin>());
}

TEST(Captain, OpensAWallOfRatsInTimeWhenItsMarkSeesTheRunnerFromAfar) {
  // The strip is flat and has no wall of its own, so a bump on the way speaks for the rat blocks.
  const TerrainText beach{std::string(250, '.'), "P" + std::string(249, '.'), std::string(250, '#')};
  const int rats_at = 7000;
  for (const bool in_time : {true, false}) {
    SCOPED_TRACE(in_time ? "seen from afar" : "seen late");
    Stage s(beach);
    make<obj_frontcanongoblin>(0, 0);
    make<obj_ratblock>(rats_at, 0).room_start();
    auto& mark_on_rats = make<obj_frontcanoncrosshair>(rats_at + cell, cell);
    // A mark at 7000 pixels plus a cell sees the runner at about 4350 with the first value and at
    // about 5500 with the second. The captain thus has 1150 pixels of running less to open the
    // wall in the second round.
    mark_on_rats.threshold_x = in_time ? 2650 : 1500;  // pixels from which it sees the runner
    bool stopped = false;
    // Gathered during the run, because a bump or a hurt may be over by the time the keys end.
    s.play("right+attack*500", [&](const obj_player1& chef) { stopped |= chef.in(states::bump, states::hurt); });
    EXPECT_EQ(stopped, !in_time) << "the wall should be open before he comes only if the mark has seen him in time";
    // Holds in both rounds: a mark that sees him late still gets the wall opened, only after he
    // has been stopped.
    EXPECT_FALSE(exists<obj_ratblock>()) << "the captain's bomb should have opened the wall";
  }
}

struct CaptainInALevel : Sitting {
  void bring_him_in() {
    begin_in("foes_captain_a", "entrance");
    player().invtime = 100000;  // frames for which nothing hurts the player
    play("right>640 none");
    wait_until([] { return the<obj_frontcanongoblin>().state == obj_frontcanongoblin::firing; });
  }
};

// The pause, the secret and the lap come one after another in the same run, so the captain has to
// outlast all of them, and the counts would also show a second captain.
TEST_F(CaptainInALevel, StaysThroughAPauseASecretAndALap) {
  bring_him_in();
  play("start none*20 start");
  wait_until([] { return exists<obj_frontcanonbomb>(); });

  // The portal is made on top of the player, so he enters it without any keys.
  auto& secret = make<obj_secretportal>(player().x, player().y);
  secret.targetRoom = room_named("entrance_secret3");
  play("none@entrance_secret3 none*120");
  EXPECT_EQ(count<obj_frontcanongoblin>(), 1) << "he should be in the secret, too";

  // A lap belongs to the escape, so the escape has to begin before the portal is used.
  begin_pizza_time();
  make<obj_lapportal>(player().x, player().y).targetRoom = room_named("foes_captain_a");
  play("none@foes_captain_a none*120");
  EXPECT_EQ(count<obj_frontcanongoblin>(), 1) << "he should be there in the next lap";
}

TEST_F(CaptainInALevel, LeavesWithARestartAndWhenTimeIsUp) {
  bring_him_in();
  restart_by_pause();
  play("none*200");
  EXPECT_FALSE(exists<obj_frontcanongoblin>());
  EXPECT_FALSE(exists<obj_frontcanonbomb>());
  // The restart has sent the first captain away, so a new one must be firing before the lost
  // escape can be shown to remove him.
  bring_him_in();
  lose_the_escape();
  play("none*60");
  EXPECT_EQ(current_room(), "timesuproom");
  EXPECT_FALSE(exists<obj_frontcanongoblin>());
}

}  // namespace
