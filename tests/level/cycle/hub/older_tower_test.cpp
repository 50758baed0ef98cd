// Side stories of the older tower, played in the room "stories"

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/tower_people.h"
#include "level/objects/blocks/factory_gate.h"
#include "sprites.h"
#include "story/story_props.h"
#include "tests/level/objects/visit.h"

namespace {

// Each test begins with a new visit to the room. `game` refers to the running save itself, so it
// shows the flags that play sets without loading anything again.
struct OlderTower : testing::Test {
  Visit s{"stories"};
  const Ini& game = savesystem().ini_str;

  void use_laundry() { s.stand_at(s.find<obj_laundrymachine>()).play("up*3"); }
};

TEST_F(OlderTower, TheHatIsWantedFoundAndWashed) {
  EXPECT_EQ(count<FlagTreasure>(), 1) << "only the bottle should be there from the start";
  use_laundry();
  EXPECT_FALSE(game.flag("cutscene", "hat3")) << "there should be no hat to wash yet";
  // The hat joins the bottle because of hatcutscene1, and three more treasures because of
  // levelcomplete: 1 + 1 + 3 = 5. Both are set before the room is entered again, which is when the
  // new treasures are counted.
  global.hatcutscene1 = global.levelcomplete = true;
  s.come_again();
  EXPECT_EQ(count<FlagTreasure>(), 5) << "the bottle, the hat, and the three that come after a level";
  s.stand_at(s.find<obj_hattreasure>()).run(160);  // holds it up
  EXPECT_TRUE(game.flag("cutscene", "hat2")) << "the hat should be found";
  use_laundry();
  EXPECT_TRUE(game.flag("cutscene", "hat3")) << "the hat should be washed";
  s.come_again();
  EXPECT_EQ(count<FlagTreasure>(), 1) << "only the bottle again";
}

TEST_F(OlderTower, TheSensorShutsTheGateUntilItIsSprayed) {
  constexpr int right_of_sensor = 80, gate_moves = 30;  // pixels, and frames
  auto& sensor = s.find<obj_factorysensor>();
  auto& gate = s.find<obj_factorygate>();
  s.stand_at(sensor).play("taunt none*30");  // sprays nothing, as the player has no paint yet
  EXPECT_EQ(gate.sprite, spr_factorygate_opened);
  // Standing at the sensor has left the gate open. The player now goes 80 pixels past it for two
  // frames and comes back, and the gate gets 30 frames to shut.
  s.stand_at(sensor, right_of_sensor).run(2);
  s.stand_at(sensor).run(gate_moves);
  EXPECT_EQ(gate.sprite, spr_factorygate_close) << "the gate should shut once the player has passed the sensor";
  global.graffiticutscene = true;  // the player has found the paint
  s.play("taunt none*120");
  // The same step to the right has shut the gate before, so an open gate here shows that the spray
  // has worked.
  s.stand_at(sensor, right_of_sensor).run(gate_moves);
  EXPECT_EQ(gate.sprite, spr_factorygate_opened);
  EXPECT_TRUE(game.flag("cutscene", "factorygraffiti"));
}

TEST_F(OlderTower, ThePhoneStartsPizzaTimeAndTheRiderDropsIn) {
  auto& rider = s.find<obj_vavevar_kidsparty>();
  s.stand_at(s.find<obj_phonebooth>()).run(60);
  EXPECT_EQ(s.player().sprite, spr_player_phoneidle);
  EXPECT_FALSE(rider.visible);
  s.play("jump none*60");
  EXPECT_TRUE(global.panic);
  EXPECT_TRUE(rider.visible);
  // The rider's drop has to be over by now, 60 frames after the call, with him back at the height
  // where he was placed.
  EXPECT_EQ(rider.y, rider.start_y);
  EXPECT_NE(s.player().sprite, spr_player_phoneidle);
}

}  // namespace
