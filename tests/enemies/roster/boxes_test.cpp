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

constexpr int time_limit = 6000;  // frames

bool hides_prankster(const obj_presentbox& box) { return box.character == 0; }

void grab_at(const obj_presentbox& box, obj_player& player) {
  player.x = box.x;
  player.y = box.y;
  player.state = states::handstandjump;
  player.show(player.spr_suplexdash);
}

// Lets the player grab at an open box: always at the prankster's, but only once at a decoy's.
void hit_an_open_box(obj_player& player, int& decoys_hit) {
  for (auto& box : all<obj_presentbox>()) {
    const bool can_be_hit = !box.is_shut() && box.frame >= 1;
    const bool is_decoy = !hides_prankster(box);
    if (!can_be_hit || (is_decoy && decoys_hit > 0)) continue;
    if (is_decoy) ++decoys_hit;
    return grab_at(box, player);
  }
}

TEST(Boxes, AreWonByTwentyHitsOnThePrankstersBox) {
  Meeting s(room_named("foes_boxes"));
  s.run_until([] { return global.miniboss; });
  ASSERT_EQ(global.boxhp, 20);
  int decoys_hit = 0;
  bool spawner_came = false, ice_came = false, bomb_came = false;
  s.run_until([&] {
    spawner_came |= exists<obj_baddiespawner>();
    bomb_came |= exists<obj_pizzagoblinbomb>();
    ice_came |= exists<obj_iceblockminiboss>() && s.stage.find<obj_iceblockminiboss>().visible;
    const bool waits_for_bomb = global.boxhp == 2 && !bomb_came;  // or the fight might end before it
    if (!waits_for_bomb) hit_an_open_box(s.player, decoys_hit);
    return !exists<obj_presentbox>();
  }, time_limit);
  EXPECT_TRUE(spawner_came);
  EXPECT_TRUE(ice_came);
  EXPECT_TRUE(bomb_came);
  EXPECT_GT(decoys_hit, 0);
  EXPECT_FALSE(global.miniboss);
  EXPECT_FALSE(exists<obj_baddiespawner>());
  EXPECT_FALSE(exists<obj_doorblocked>());
  restart_room();
  s.stage.run(3);
  EXPECT_FALSE(exists<obj_presentbox>());
  EXPECT_FALSE(exists<obj_santasleight2>());
}

// The prankster's box while it is open
const obj_presentbox* open_box_of_prankster() {
  for (auto& box : all<obj_presentbox>())
    if (hides_prankster(box) && !box.is_shut()) return &box;
  return nullptr;
}

// Presses the keys of the next frame. The player waits in the middle, jumps over the ice, and dashes at the prankster
// when his box opens.
void play_a_frame(Stage& stage) {
  constexpr double reach_of_dash = 130;  // pixels
  const obj_player& player = stage.player();
  const auto& ice = stage.find<obj_iceblockminiboss>();
  stage.release();
  const obj_presentbox* open = open_box_of_prankster();
  struct Goal {
    double x, near_enough;  // pixels
  };
  const Goal goal = open ? Goal{.x = open->x, .near_enough = 90} : Goal{.x = room_width() / 2.0, .near_enough = 20};
  const double gap = goal.x - player.x;
  const bool must_go = std::abs(gap) > goal.near_enough;
  const bool must_turn = open && player.xscale != sign(gap);
  if (must_go || must_turn) stage.hold(gap < 0 ? Key::left : Key::right);
  const bool ice_ahead = ice.visible && player.touching<obj_iceblockminiboss>(player.x + 30 * sign(gap), ice.y);
  if (ice_ahead || !player.grounded) stage.hold(Key::jump);
  const bool can_dash = player.in(states::normal, states::jump);
  if (open && std::abs(gap) < reach_of_dash && can_dash) stage.tap(Key::slap);
}

TEST(Boxes, CanBeWonWithKeys) {
  Meeting s(room_named("foes_boxes"));
  s.run_until([] { return global.miniboss; });
  s.run_until([&] {
    if (global.miniboss) play_a_frame(s.stage);
    return !global.miniboss;
  }, time_limit + 100);
  EXPECT_EQ(global.boxhp, 0);
}

TEST(Boxes, ThePranksterHidesOnlyInBoxesThatTheRoomHas) {
  Meeting s;
  auto& box = s.put<obj_presentbox>(200);
  for (int round = 0; round < 4; ++round) {
    s.run_until([&] { return !box.is_shut(); });  // in vain if the prankster were in a box that is not there
    s.run_until([&] { return box.is_shut(); });
  }
}

TEST(Boxes, AreLostWhenTheTimeIsUp) {
  Meeting s(room_named("foes_boxes"));
  s.run_until([] { return global.miniboss; });
  const int frames = s.run_until([&] { return s.player.state == states::ejected; }, time_limit + 100);
  EXPECT_NEAR(frames, time_limit, 5);
  EXPECT_EQ(count<obj_presentbox>(), 5);
}

}  // namespace
