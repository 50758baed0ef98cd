#include "enemies/roster/walkers/slime.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/hub/tower_people.h"
#include "tests/stage.h"

// A slime in the tower can be killed once in a save, and pays nothing. From then on an `obj_zurazi` stands there in
// every run. In pizza time neither is there.
TEST(HubSlime, DiesOnceInASave) {
  Stage stage{{"P..........", "...........", "###########"}};
  RoomData hub = room_of_terrain(room_named("hub"), {"P..........", "...........", "###########"});
  Placed slime;
  slime.object = 1;
  slime.kind = &obj_cheeseslime::kind;
  slime.kind_name = slime.kind->name;
  slime.x = 200;
  slime.y = 18;
  slime.fields = {{"zurazi", {"true"}}};
  hub.placed.push_back(slime);
  add_room(hub);

  struct Case {
    const char* when;
    bool panic, killed;
    int slimes, zurazis;
  };
  for (auto [when, panic, killed, slimes, zurazis] :
       {Case{"first", false, false, 1, 0}, Case{"pizza time", true, false, 0, 0}, Case{"killed", false, true, 0, 1},
        Case{"both", true, true, 0, 0}}) {
    SCOPED_TRACE(when);
    global.panic = panic;
    global.baddieroom.clear();  // a new run
    savesystem().ini_str.set("Game", "zurazi", killed);
    go_to_room(room_named("hub"));
    stage.run(1);
    EXPECT_EQ(count<obj_cheeseslime>(), slimes);
    EXPECT_EQ(count<obj_zurazi>(), zurazis);
    if (!slimes) continue;
    destroy(stage.find<obj_cheeseslime>());
    EXPECT_TRUE(savesystem().ini_str.flag("Game", "zurazi"));
    EXPECT_EQ(global.collect, 0);
  }
}
