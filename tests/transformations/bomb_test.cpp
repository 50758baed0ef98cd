/*
 * Checks what becomes of a goblin's bomb once the player holds it: thrown, carried until it
 * explodes, or put down. The fixture makes a bomb 80 pixels to his right and grabs it; its second
 * helper plays more keys and compares the bomb's x before and after. The throw test waits for the
 * goblin's own bomb instead.
 */
#include "enemies/roster/throwers/throwers.h"
#include "level/objects/blows/bombs.h"
#include "tests/player/moveset/plays.h"

namespace {

struct Bomb : PlainHall {
  obj_pizzagoblinbomb& take_bomb() {
    auto& bomb = make<obj_pizzagoblinbomb>(player.x + 80, player.y);
    s.play("right+slap?bombgrab none*20");
    return bomb;
  }
  // The bomb still has the speed of its way here. It should not move sideways when it leaves the player's hands.
  const obj_pizzagoblinbomb& expect_no_drift_after(const char* keys) {
    auto& bomb = take_bomb();
    // Set after the grab, so that a release which keeps this speed shifts x and fails the
    // comparison.
    bomb.movespeed = 5;
    const double x = bomb.x;
    s.play(keys);
    EXPECT_EQ(bomb.x, x);
    return bomb;
  }
};

TEST_F(Bomb, CanBeThrownBackAtItsGoblin) {
  make<obj_pizzagoblin>(player.x + 300, player.y).scale_x = -1;
  run_until(s, [] { return exists<obj_pizzagoblinbomb>(); });
  s.play("none*30 right+slap?bombgrab none*20 slap");
  const double from = player.x;
  run_until(s, [] { return exists<obj_canonexplosion>(); });
  EXPECT_GT(s.find<obj_canonexplosion>().x, from + 200);
  EXPECT_EQ(s.run(5).player().state, states::normal);
}

TEST_F(Bomb, ExplodesInThePlayersHandsWhenItsFuseEnds) {
  const auto& bomb = take_bomb();
  s.play("left*60 jump*20 none*145");  // nearly to the end of the fuse
  EXPECT_EQ(player.state, states::bombgrab);
  EXPECT_EQ(bomb.y, player.y - 55) << "the player should carry the bomb over his head";
  EXPECT_EQ(s.run(8).player().state, states::hurt);
  s.play("none?normal");
}

TEST_F(Bomb, FliesStraightUpWhateverItsSpeedWas) {
  const auto& bomb = expect_no_drift_after("up+slap none*10");
  // Smaller y is higher: a carried bomb is 55 above the player, so this one has risen at least 45
  // more.
  EXPECT_LT(bomb.y, player.y - 100);
}

TEST_F(Bomb, CanBePutDownWhateverItsSpeedWas) {
  const auto& bomb = expect_no_drift_after("down*2 none*8");
  EXPECT_GT(bomb.y, player.y - 55) << "the bomb should fall from over the player's head";
}

}  // namespace
