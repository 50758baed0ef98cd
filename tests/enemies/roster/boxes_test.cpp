// The fight of the five boxes, in one of which the prankster hides

#include "enemies/framework/spawners.h"
#include "enemies/roster/set_pieces/ice.h"
#include "enemies/roster/set_pieces/presents.h"
#include "enemies/roster/set_pieces/sleigh.h"
#include "global.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/passages/doors.h"
#include "tests/enemies/roster/meeting.h"

namespace {

constexpr int time_limit = 99 * 60;  // frames: the clock of 100 seconds loses the first one at once

bool hides_prankster(const obj_presentbox& box) { return box.character == 0; }

struct Boxes : testing::Test, Meeting {
  int decoys_hit = 0;
  Boxes() : Meeting(room_named("foes_boxes")) { run_until([] { return global.miniboss; }); }

  // Lets the player grab at an open box: always at the prankster's, but only once at a decoy's.
  void hit_an_open_box() {
    for (auto& box : all<obj_presentbox>()) {
      const bool can_be_hit = !box.is_shut() && box.frame >= 1;
      const bool is_decoy = !hides_prankster(box);
      if (!can_be_hit || (is_decoy && decoys_hit > 0)) continue;
      if (is_decoy) ++decoys_hit;
      player.x = box.x;
      player.y = box.y;
      player.state = states::handstandjump;
      return player.show(player.spr_suplexdash);
    }
  }

  static const obj_presentbox* open_box_of_prankster() {
    for (auto& box : all<obj_presentbox>())
      if (hides_prankster(box) && !box.is_shut()) return &box;
    return nullptr;
  }
  // Holds the keys of the next frame. The player waits in the middle, jumps over the ice, and dashes at the prankster
  // when his box opens.
  void hold_keys() {
    const obj_presentbox* open = open_box_of_prankster();
    const double gap = (open ? open->x : room_width() / 2.0) - player.x;
    const double near_enough = open ? 90 : 20, reach_of_dash = 130;  // pixels
    const bool must_go = std::abs(gap) > near_enough;
    const bool must_turn = open && player.xscale != sign(gap);
    const auto& ice = stage.find<obj_iceblockminiboss>();
    const bool ice_ahead = ice.visible && player.touching<obj_iceblockminiboss>(player.x + 30 * sign(gap), ice.y);
    const bool can_dash = player.in(states::normal, states::jump);

    stage.release();
    if (must_go || must_turn) stage.hold(gap < 0 ? Key::left : Key::right);
    if (ice_ahead || !player.grounded) stage.hold(Key::jump);
    if (open && can_dash && std::abs(gap) < reach_of_dash) stage.tap(Key::slap);
  }
};

TEST_F(Boxes, AreWonByTwentyHitsOnThePrankstersBox) {
  ASSERT_EQ(global.boxhp, 20);
  bool spawner_came = false, ice_came = false, bomb_came = false;
  for (int frame = 0; frame < time_limit && exists<obj_presentbox>(); ++frame) {
    spawner_came |= exists<obj_baddiespawner>();
    bomb_came |= exists<obj_pizzagoblinbomb>();
    const auto* ice = first<obj_iceblockminiboss>();
    ice_came |= ice && ice->visible;
    const bool waits_for_bomb = global.boxhp == 2 && !bomb_came;  // or the fight might end before it
    if (!waits_for_bomb) hit_an_open_box();
    stage.run(1);
  }
  ASSERT_FALSE(exists<obj_presentbox>());
  EXPECT_TRUE(spawner_came);
  EXPECT_TRUE(ice_came);
  EXPECT_TRUE(bomb_came);
  EXPECT_GT(decoys_hit, 0);
  EXPECT_FALSE(global.miniboss);
  EXPECT_FALSE(exists<obj_baddiespawner>());
  EXPECT_FALSE(exists<obj_doorblocked>());

  // A fight that has been won does not begin again.
  restart_room();
  stage.run(3);
  EXPECT_FALSE(exists<obj_presentbox>());
  EXPECT_FALSE(exists<obj_santasleight2>());
}

TEST_F(Boxes, CanBeWonWithKeys) {
  for (int frame = 0; frame <= time_limit && global.miniboss; ++frame) {
    hold_keys();
    stage.run(1);
  }
  EXPECT_FALSE(global.miniboss);
  EXPECT_EQ(global.boxhp, 0);
}

TEST_F(Boxes, AreLostWhenTheTimeIsUp) {
  const int frames = run_until([&] { return player.state == states::ejected; }, time_limit + 100);
  EXPECT_NEAR(frames, time_limit, 5);
  EXPECT_EQ(count<obj_presentbox>(), 5);
}

TEST(SingleBox, HidesThePranksterInEveryRound) {
  Meeting s;
  auto& box = s.put<obj_presentbox>(200);
  for (int round = 0; round < 4; ++round) {
    s.run_until([&] { return !box.is_shut(); });  // in vain if the prankster were in a box that is not there
    s.run_until([&] { return box.is_shut(); });
  }
}

}  // namespace
