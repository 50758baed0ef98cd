// A hundred runs in a row, after each of which the tower must be as it was after the first.

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/objects/passages/titlecard.h"
#include "sound/layer.h"
#include "tests/level/cycle/small_tower.h"
#include "tests/tracks.h"

namespace {

struct ManyRuns : testing::Test, SmallTower {
  Tracks tracks;  // long ones, so that a sound that nobody stops is still heard in the tower
  ManyRuns() {
    tracks.add("music_pizzatime_1 music_pillarmusic music_timesup music_rank_1 sfx_zerodizaz_moving", 12);
    destroy_all<Listener>();  // the first run would unlock something and show a card
  }

  // Lets an alarm run out at once, as a hundred runs would take long.
  void hurry(Alarm& alarm) {
    alarm = 1;
    s.run(1);
  }
  void go_in() {
    s.play("up");
    s.player().frame = s.player().frames() - 1;  // the last of the gate's entry
    s.run(12);
    hurry(s.find<obj_titlecard>().alarms[obj_titlecard::goes_on]);
    s.play("none@trial_1 none?normal");
  }
  // Begins pizza time, with a toppin that follows the player and the alarm clock that chases him.
  void begin_escape() {
    make<obj_pizzakinshroom>(300, 400);
    destroy(s.find<obj_hungrypillar>());
    make<obj_zerodizaz>();
  }
  void restart() {  // as the pause menu does
    global.levelreset = false;
    scr_playerreset();
    global.levelreset = true;
    visit(level);
    s.play("none?normal");
    ASSERT_TRUE(exists<obj_hungrypillar>());
  }
  void finish() {
    leave_by_exit();
    hurry(s.find<obj_endlevelfade>().alarms[obj_endlevelfade::changes_room]);
    back_from_rank();
  }
  void lose() {
    lose_the_escape();
    s.play("none@tower_trial none?normal");
  }
};

TEST_F(ManyRuns, LeaveNothingBehindInTheTower) {
  const struct {
    const char* what;
    bool restarts, loses;
  } ways[] = {{.what = "finished", .restarts = false, .loses = false},
              {.what = "restarted and finished", .restarts = true, .loses = false},
              {.what = "lost", .restarts = false, .loses = true},
              {.what = "restarted and lost", .restarts = true, .loses = true}};
  std::size_t instances_at_first = 0;
  for (int run = 0; run < 100; ++run) {
    const auto& way = ways[run % std::size(ways)];
    SCOPED_TRACE(concat("run ", run, ", ", way.what));
    go_in();
    begin_escape();
    if (way.restarts) restart();
    if (way.loses) lose();
    else finish();
    s.run(40);
    const std::size_t instances = Instance::kind.members.size();
    if (run == 0) instances_at_first = instances;
    ASSERT_EQ(instances, instances_at_first);
    ASSERT_EQ(s.find<obj_soundlayer>().sounds().size(), 0);
    ASSERT_EQ(obj_followcharacter::kind.members.size(), 0);
  }
}

}  // namespace
