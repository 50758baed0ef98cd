/*
 * Plays the hub of a small tower: rooms are laid out of placed things, the globals and the save
 * are set, and key scripts drive the player to gates, elevators and signs. What a room depends on
 * is set before `visit`, so that it is entered in that state. QuickElevator lays three floors in
 * its constructor, and its tests join their scripts from shared pieces.
 */
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/elevators.h"
#include "level/cycle/hub/progress_displays.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/hub/seller.h"
#include "tests/level/cycle/hub/earn.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct Hub : testing::Test, SmallTower {};

TEST_F(Hub, AGateDoesNotTakeAPlayerOnAPogoStick) {
  s.player().character = "N";  // the prankster, who has one
  s.player().scr_characterspr();
  s.play("attack*3");
  s.play("attack+up attack");
  EXPECT_EQ(s.player().state, states::pogo);
  // After the pogo, the same key at the same place leads into trial_1, so the gate was within
  // reach before, too.
  s.play("none?normal up none@trial_1");
}

TEST_F(Hub, PizzaTimeTurnsTheFloorIntoRubble) {
  // The quick elevator needs kestrune. With the option on, its absence below is due to pizza time.
  global.kestrune = global.panic = true;
  global.fill = 500;
  visit(lay("tower_ruined", {door_a,
                             {"obj_startgate", 500, 144},
                             {"obj_doornexthub", 700, 96},
                             {"obj_hubelevator", 900, 96},
                             {"obj_radav_forsale", 300, 96},
                             {"obj_startgate_treasure", 1300, 60},
                             {"obj_grannypizzasign", 1400, 32}}));
  EXPECT_EQ(count<obj_rubble>(), 2) << "of the gate and of the elevator up";
  // Comes after the count, as it makes one more rubble. It is made 22 pixels below the floor's
  // line and must come out on it.
  EXPECT_EQ(make<obj_rubble>(200, floor_y + 22).y, floor_y) << "rubble should lie on the floor";
  for (const Kind* kind : {&Passage::kind, &obj_hubelevator::kind, &obj_radav::kind, &obj_pigtotal::kind,
                           &obj_startgate_treasure::kind, &obj_grannypizzasign::kind})
    EXPECT_EQ(count(*kind), 0) << kind->name;
}

TEST_F(Hub, TheBoardShowsHowManyToppinsAndDollarsAreMissing) {
  // Seven toppins are the five of the first level and two of the second. At ten dollars each they
  // make 70, so 30 of the 100 are missing.
  earn(7 * dollars_a_toppin);
  visit(lay("tower_board", {door_a, {"obj_grannypizzasign", 300, 32}}));
  const Bubble& bubble = s.find<obj_grannypizzasign>().bubble;
  EXPECT_NE(bubble.text_state, Bubble::hidden);
  for (const char* told : {"7 of 20", "30 dollars"})  // the first boss door costs 100
    EXPECT_NE(bubble.text.find(told), std::string::npos) << bubble.text;
}

TEST_F(Hub, TheBossKeyOpensTheElevatorAndLaterRidesGoStraightUp) {
  lay("tower_between", {door_a});
  lay("tower_above", {door_a});
  const Fields first_and_later_rides = {{"targetRoom", "tower_between"}, {"targetRoom2", "tower_above"}};
  const Room floor = lay("tower_below", {door_a, {"obj_doornexthub", 250, 96, first_and_later_rides}});
  visit(floor);
  s.play("up none*60");
  EXPECT_EQ(current_room(), floor) << "the elevator should be shut without the key";

  saved.set("w1radav", "bosskey", 1);
  visit(floor);
  visit(floor);
  EXPECT_EQ(count<obj_keyfollow>(), 1) << "a second visit should bring no second key";
  s.play("up none@tower_between none?normal");
  EXPECT_TRUE(saved.flag("w1radav", "door"));
  // The first ride has saved the door as open, so no key comes along and the elevator now takes
  // targetRoom2.
  visit(floor);
  EXPECT_FALSE(exists<obj_keyfollow>());
  s.play("up none@tower_above none?normal");
}

// Three floors with the quick elevator, an option. The way up to the third is not open yet.
struct QuickElevator : testing::Test, SmallTower {
  static constexpr double comes_out_at = 310;
  // A piece that ends in a blank can be followed by another piece. The last two end in a bare
  // "none", to which a test adds "*5" or "@tower_2".
  const std::string open_list = "up none ", next_floor = "up none ", ride = "jump none", cancel = "slap none";
  // Keeps the scripts that were set before, so that the destructor can put them back.
  const std::vector<RoomScripts> game_scripts = set_room_scripts({});  // the rooms of this test have none

  QuickElevator() {
    for (const char* name : {"tower_1", "tower_2", "tower_3"})
      lay(name, {door_a,
                 {.kind = "obj_doorLE", .x = comes_out_at, .above_floor = 32},
                 {.kind = "obj_hubelevator", .x = 250, .above_floor = 96}});
    saved.set("w1radav", "door", 1);
    global.kestrune = true;
    visit(room_named("tower_1"));
  }
  ~QuickElevator() override { set_room_scripts(game_scripts); }
};

TEST_F(QuickElevator, IsThereOnlyWithItsOption) {
  EXPECT_TRUE(exists<obj_hubelevator>());
  global.kestrune = false;
  visit(room_named("tower_1"));
  EXPECT_FALSE(exists<obj_hubelevator>());
}

TEST_F(QuickElevator, LetsThePlayerStayWhereHeIs) {
  for (const std::string& stays : {open_list + ride, open_list + next_floor + cancel}) {
    s.play(stays + "*5");
    EXPECT_EQ(s.player().state, states::normal) << stays;
  }
}

TEST_F(QuickElevator, GoesToOpenFloorsOnly) {
  // The list is moved on twice, but the third floor is not open, so the ride still ends on
  // tower_2.
  s.play(open_list + next_floor + next_floor + ride + "@tower_2 none*30");
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_TRUE(s.player().visible);
  EXPECT_EQ(s.player().x, comes_out_at);
}

}  // namespace
