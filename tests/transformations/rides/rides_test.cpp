/*
 * Checks the steed and the car by putting the player straight into their states and playing keys,
 * and checks mounting by a real grab. The setup functions set only what a ride needs to begin; the
 * speeds in the expected texts build up from the keys.
 */
#include "level/objects/blocks/blocks.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "transformations/rides/weenie.h"

namespace {

void saddle(obj_player& player) {
  player.state = states::rideweenie;
  player.movespeed = 0;
}

void drive(obj_player& player) {
  player.state = states::motorcycle;
  player.sprite = spr_player_pizzacar;
}

// The player meets the steed in a grab dash. Returns whether he rides it then.
bool try_to_mount(obj_player& player, obj_weeniemount& steed) {
  // Calling `touch` directly leaves out the walk to the steed, so only the steed's own refusal can
  // keep him off.
  player.x = steed.x;
  player.y = steed.y;
  player.state = states::handstandjump;
  steed.touch(player);
  return player.state == states::rideweenie;
}

TEST(Rides, Moves) {
  expect_all({
      {"galloping", plain, "right*50", "rideweenie, speed 16, pose rideweenie", saddle},
      {"the steed turns once it stands", plain, "right*20 left*12", "rideweenie, speed -0.70, pose weenieturn", saddle},
      {"the steed bounces off a wall", plain, "left<49 left", "rideweenie, speed 7.65, pose rideweenie", saddle},
      {"jumping off the steed", plain, "left*5 jump", "mach2, speed 8, pose mach2jump, 11 up", saddle},
      {"the car does not brake", plain, "left*30", "motorcycle, speed 13, pose pizzacar", drive},
      {"the car is slow in a jump", plain, "none*20 jump*22", "motorcycle, speed 8, pose pizzacarfall, 132 up", drive},
  });
}

TEST(Steed, CannotBeMountedAgainAtOnce) {
  Stage s(room_named("steed"));
  s.play("right>440 right+slap?rideweenie none*30 jump");
  obj_player& player = s.player();
  obj_weeniemount& steed = s.find<obj_weeniemount>();
  // The waits add up: 10 frames after the jump he is refused, and after 40 he is accepted.
  for (const auto& [wait, mounts] : {std::pair{10, false}, {30, true}}) {
    s.run(wait);
    EXPECT_EQ(try_to_mount(player, steed), mounts) << "after " << wait << " more frames";
    player.state = states::normal;
  }
}

TEST(Car, CrashesOnAPlainBlock) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  const auto& block = make<obj_destroyable>(player.x + 200, player.y + 14);
  // Copied before the crash, so that the comparison does not depend on the block outlasting it.
  const double block_x = block.x;
  drive(player);
  EXPECT_LT(s.play("none?tumble").player().x, block_x);
}

}  // namespace
