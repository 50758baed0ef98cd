/*
 * Checks when a door lets the player in, when it is barred or absent, and how it looks. What a
 * door shows depends on the save data and the globals at the time of its room_start, so the tests
 * fill these first, then make a door and call room_start by hand. Whether it lets the player in is
 * tried with touch or with a held key over a few frames.
 */
#include "level/objects/passages/doors.h"

#include "frame/savesystem.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Doors : testing::Test {
  Stage s{{"P..", "###"}};
  Ini& saved = savesystem().ini_str;
};

TEST_F(Doors, ThePumpkinGateOpensInAutumnWithTwentyPumpkins) {
  enum Gate { missing, shut, open };
  const struct {
    // The defaults describe the case in which the gate opens; the other cases change one value, so
    // that this value alone explains the result.
    const char* when;
    int pumpkins = 20;
    bool autumn = true, panic = false;
    Gate gate;
  } cases[] = {{.when = "with twenty pumpkins", .gate = open},
               {.when = "with too few pumpkins", .pumpkins = 19, .gate = shut},
               {.when = "in another season", .autumn = false, .gate = missing},
               {.when = "in pizza time", .panic = true, .gate = shut}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.when);
    saved.set("halloween", "pumpkincount", c.pumpkins);
    global.holiday = c.autumn;
    global.game_judgement[0] = "yes";  // a holiday needs a finished game
    global.panic = c.panic;
    auto& door = make<obj_pumpkindoor>(200, 0);
    door.room_start();
    // A shut gate is replaced by planks, so the door is gone in that case too. Only the planks
    // tell shut from missing.
    EXPECT_EQ(door.alive(), c.gate == open);
    EXPECT_EQ(exists<obj_doorblocked>(), c.gate == shut);
    // Planks left over from this case would make the next one look shut.
    destroy_all<obj_doorblocked>();
    if (door.alive()) remove(door);
  }
}

TEST_F(Doors, PlanksBarADoorUntilABombBreaksThem) {
  auto& door = make<obj_door>(s.player().x - 50, s.player().y - 50);
  door.targetRoom = room_named("crossing_a");
  auto& planks = make<obj_doorblocked>(door.x, door.y);
  s.hold(Key::up).run(3);
  EXPECT_EQ(s.player().state, states::normal);
  // Kept now, because the planks are gone by the time their id is looked up.
  const Id id = planks.id();
  make<obj_bombexplosion>(door.x, door.y);
  planks.step();  // by hand: in a whole frame the blasts would throw the player away
  for (auto& blast : all<obj_bombexplosion>()) remove(blast);
  s.run(3);
  EXPECT_EQ(s.player().state, states::door);
  EXPECT_TRUE(global.baddieroom.holds(id));
}

TEST_F(Doors, TakeARunnerOnTheirFloorButNoPlayerWhoSkidsJumpsOrDucks) {
  obj_player1& player = s.run(3).player();
  auto& door = make<obj_door>(player.x - 50, player.y - 50);
  door.targetRoom = room_named("crossing_a");
  // No frame runs between here and the touches, so the keys are set on the player himself instead
  // of being held.
  player.key_up = player.key_up2 = true;
  player.y -= 1;
  door.touch(player);
  EXPECT_EQ(player.state, states::normal) << "the player is above the door's floor";
  player.y += 1;
  // The state that gets him through comes last, so the refusals are tested on a player who has not
  // yet entered a door.
  for (const int state : {states::machslide, states::jump, states::crouch, states::mach3}) {
    player.state = state;
    door.touch(player);
    const bool enters = state == states::mach3;
    EXPECT_EQ(player.state == states::door, enters) << states::name(state);
  }
}

TEST_F(Doors, AllButThoseOfElevatorsLookVisitedOnceThePlayerHasUsedThem) {
  for (Sprite look : {spr_doorunvisited, spr_blastdooropen, spr_elevatordown1}) {
    auto& door = make<obj_door>(200, 0);
    door.sprite = look;
    // An id in saveroom marks the door as used; room_start then changes the look.
    global.saveroom.add(door.id());
    door.room_start();
    EXPECT_EQ(door.sprite, look == spr_elevatordown1 ? look : spr_doorvisited) << look->name;
  }
}

TEST_F(Doors, AChefsDoorShowsHowManyTasksOfItsFloorAreDone) {
  RoomData floor = room_of_terrain(room_named("tower_cheftask3"), {"P..", "###"});
  add_room(floor);
  go_to_room(floor.room);
  s.run(1);
  // The look is chosen in room_start, so a new door is needed after more tasks are done. Its
  // sprite is copied before the door is removed.
  auto look = [] {
    auto& door = make<obj_door>(0, 0);
    door.sprite = spr_cheftaskdoor;
    door.room_start();
    const Sprite shown = door.sprite;
    remove(door);
    return shown;
  };
  const auto achieve = [&](const std::string& task) { saved.set("achievements", task, true); };
  // Gives 4 * 3 = 12 achievements, from "plage1" to "minigolf3". These and "sranks3" are not yet
  // enough for gold.
  for (const std::string level : {"plage", "forest", "space", "minigolf"})
    for (const char* task : {"1", "2", "3"}) achieve(level + task);
  achieve("sranks3");
  EXPECT_EQ(look(), spr_cheftaskdoor) << "the boss is still missing";
  achieve("noise");
  achieve("lap3lapranks3");
  EXPECT_EQ(look(), spr_cheftaskdoor_gold) << "all tasks are done, but not both of the long laps";
  achieve("lap4lapranks3");
  EXPECT_EQ(look(), spr_cheftaskdoor_purple);
}

}  // namespace
