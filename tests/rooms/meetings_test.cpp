// Encounters with characters that only one room has. A test also fails when keys wait in vain for a state:
// `right?actor`.

#include "enemies/roster/chargers/squire.h"
#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/set_pieces/piranha.h"
#include "level/cycle/hub/tower_people.h"
#include "tests/pizza_time.h"
#include "tests/stage.h"

namespace {

// Puts the player at x and y in the room.
struct Visitor : Stage {
  Visitor(const char* room, double x, double y) : Stage(room_named(room)) {
    run(2);
    player().x = x;
    player().y = y;
    run(1);
  }
};

TEST(Meetings, TheSquireRamsTheStepAndLosesHisSteed) {
  Visitor s("saloon_3", 600, 1490);  // in front of the squire
  const auto& squire = s.find<obj_weeniesquire>();
  s.play("right>800 right*20");
  EXPECT_EQ(squire.state, states::stun);
  EXPECT_LT(std::abs(squire.x - s.player().x), 300) << "the squire should crash where the player sees it";
}

TEST(Meetings, FiveMoreKnightsAppearInTheLoft) {
  Visitor s("chateau_9", 300, 1290);  // left of the loft
  const int knights = count<obj_ghostknight>();
  s.play("right*60 none*60");  // walks under the loft
  EXPECT_EQ(count<obj_ghostknight>(), knights + 5);
}

TEST(Meetings, ThePiranhasStayInTheirPonds) {
  Visitor s("sewer_11", 4800, 498);  // on the bank of the first pond
  EXPECT_EQ(count<obj_piraneapple>(), 3);
  s.play("left*1200", [](const obj_player1&) {  // the player only walks, and gets across
    if (current_room() == "sewer_11") {
      EXPECT_EQ(count<obj_piraneapple>(), 3);
    }
  });
}

TEST(Meetings, TheBatherIsFoundInHisRoom) {
  Visitor s("chateau_2", 2900, 946);  // left of his shower
  s.play("right?actor none?normal");  // fails unless his scene begins and ends
}

TEST(Meetings, TheRiderLetsHimselfDownOnlyDuringTheEscape) {
  Visitor s("kidsparty_1", 2250, 140);  // right of the place where he comes down
  const auto& rider = s.find<obj_vavevar_kidsparty>();
  s.play("left<2050 none*40");
  EXPECT_FALSE(rider.visible);
  begin_pizza_time();
  s.run(40);
  EXPECT_TRUE(rider.visible);
  EXPECT_EQ(rider.y, rider.start_y);
}

}  // namespace
