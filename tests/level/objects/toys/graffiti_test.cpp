/*
 * Taunts in front of a graffiti wall and checks that it is counted once and that the last wall
 * gives a key. Both tests run on foot and on the rat, each on a fresh small stage with the wall at
 * the player's own position.
 */
#include "level/objects/toys/graffiti.h"

#include "global.h"
#include "level/cycle/finds/companions.h"
#include "player/core/who_is_played.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

// The player stands before a wall that he can paint, on foot or on the rat.
struct WallToPaint : Stage {
  explicit WallToPaint(bool on_rat) : Stage(TerrainText{"........", "........", "P.......", "########"}) {
    // Lets him come to rest first, since the wall is placed where he stands.
    run(10);
    make<obj_graffiti>(player().x, player().y);
    if (on_rat) scr_switchvavevar();  // the rider takes the chef's place
  }
};

TEST(Graffiti, CountsOnceHoweverOftenThePlayerTaunts) {
  for (const bool on_rat : {false, true}) {
    SCOPED_TRACE(on_rat ? "on the rat" : "on foot");
    WallToPaint s(on_rat);
    // Gathered over all frames, because the pose is over when play() returns.
    bool poses = false;
    s.play("none*5 taunt*2 none*80 taunt*2 none*80",
           [&](const obj_player1& player) { poses |= player.sprite == player.spr_victory; });
    EXPECT_EQ(global.graffiticount, 1);
    EXPECT_EQ(poses, !on_rat) << "only a player on foot should pose, and the rider stay on his rat";
    EXPECT_EQ(s.player().state, s.player().plain_state());
  }
}

TEST(Graffiti, TheLastOneBringsAKey) {
  for (const bool on_rat : {false, true}) {
    SCOPED_TRACE(on_rat ? "on the rat" : "on foot");
    WallToPaint s(on_rat);
    global.graffiticount = global.graffitimax - 1;
    s.play("none*5 taunt*2 none*200");
    EXPECT_TRUE(exists<obj_keyfollow>());
    EXPECT_EQ(s.player().state, s.player().plain_state());
  }
}

}  // namespace
