// Everything that takes hold of the player releases him again, even if something else takes hold of him at the same
// time.

#include "global.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/run/losing.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/passages/doors.h"
#include "story/cook.h"
#include "tests/level/cycle/little_level.h"

namespace {

// The player on the fourth lap of a level. The test makes a new one for every pair.
struct Grips : LittleLevel {
  void TestBody() override {}  // gtest wants one, even in a fixture that is made by hand
  const Room second = furnish("ruin_2", {a<obj_lapportalentrance>(300)});
  const Room secret = furnish("ruin_secret1", {a<obj_secretportalstart>(300), a<obj_secretportal>(900)});
  const Room first_room = furnish("ruin_1", {a<obj_lapportalentrance>(300)});

  Grips() {
    global.leveltorestart = first_room;
    enter(first_room);
    global.panic = true;
    global.fill = 2000;
    global.laps = 3;
    take_checkpoint(second);
    stand_at(700, 30);
  }

  // Presses what the screen asks for, until the player can run again. Returns whether he can, and is seen.
  bool comes_free() {
    constexpr int tries = 150;  // at least 25 seconds
    for (int i = 0; i < tries; ++i) {
      stage.run(10);
      if (global.pause) stage.tap(Key::start).run(20);
      else if (current_room() == "timesuproom") stage.tap(Key::slap).run(3);
      else if (can_run()) return player.visible;
    }
    return false;
  }

  bool can_run() {
    if (player.frozen() || leaving_room() || !player.in(states::normal, states::ratmount)) return false;
    const double x = player.x;
    const bool to_the_right = x <= room_width() / 2;  // away from the nearer end of the room
    stage.hold(to_the_right ? Key::right : Key::left).run(20).release();
    return (to_the_right ? player.x - x : x - player.x) > 30;
  }
};

struct Grip {
  const char* name;
  void (*take)(Grips& here);
};
constexpr Grip grips[] = {
    {"time's up", [](Grips&) { lose_the_escape(); }},
    {"a pit", [](Grips& here) {
       if (!here.player.is(traits::passing)) here.player.y = room_height() + 400;  // a doorway protects from pits
     }},
    {"a blow", [](Grips& here) { here.player.scr_hurtplayer(make<obj_spike>(-500, 0)); }},
    {"a door", [](Grips& here) {
       auto& door = make<obj_door>(here.player.x - 50, here.player.y - 50);
       door.targetRoom = here.second;
       here.stage.tap(Key::up);
     }},
    {"a secret portal", [](Grips& here) {
       make<obj_secretportal>(here.player.x, here.player.y).targetRoom = here.secret;
     }},
    {"a lap portal", [](Grips& here) { make<obj_lapportal>(here.player.x, here.player.y).targetRoom = here.second; }},
    {"the pause", [](Grips& here) { here.stage.tap(Key::start); }},
    {"a continue", [](Grips&) { return_to_checkpoint(); }},
    {"treasure", [](Grips& here) { make<obj_treasure>(here.player.x, here.player.y); }},
    {"a film", [](Grips& here) {
       make<obj_vavevar>(here.player.x + 150, here.player.y);
       global.panic = false;  // the cook does not bake during pizza time
       meet_cook();
       global.panic = true;
     }},
};

TEST(Grip, AnyTwoReleaseThePlayerInAnyOrder) {
  for (const Grip& one : grips)
    for (const Grip& other : grips)
      for (const int later : {0, 1, 12, 45}) {
        Grips here;
        one.take(here);
        here.stage.run(later);
        other.take(here);
        EXPECT_TRUE(here.comes_free())
            << one.name << ", and " << other.name << " " << later << " frames later: "
            << states::name(here.player.state) << " in " << current_room().name() << " at " << here.player.x << ","
            << here.player.y << (here.player.visible ? "" : ", unseen");
      }
}

}  // namespace
