/*
 * Meets the people of the tower and checks when they speak, when they strike and what they save.
 * The tests share the stage and the text helpers of Talk. They place each person relative to the
 * player, so distances in pixels decide what happens, and then drive the player by keys until his
 * state or the dialog changes. The test of the hen's limit steps her by hand instead, as it has to
 * be exact to a pixel.
 */
#include "attic/tower/characters.h"

#include "frame/savesystem.h"
#include "global.h"
#include "player/core/who_is_played.h"
#include "tests/attic/story/talk.h"

struct Characters : Talk {
  static constexpr int nearest_to_hen = 50;  // pixels: the last hen of a queue lets nobody come nearer

  obj_dialognpc& bring_painter() { return make<obj_dizirozadNPC>(player.x, player.y); }
  static bool scene_is_saved(const char* key) { return savesystem().ini_str.flag("cutscene", key); }
};

TEST_F(Characters, UpBeginsATalkUnlessASceneHoldsThePlayer) {
  bring_painter();
  player.state = states::actor;
  stage.play("up none");
  EXPECT_FALSE(exists<obj_dialogcontroller>());
  player.state = states::normal;
  stage.play("up");
  EXPECT_TRUE(exists<obj_dialogcontroller>());
}

TEST_F(Characters, ATalkIsNotedWithItsLastLine) {
  bring_painter();
  stage.play("up");
  // Leads to the second line, and the next call to the third. The scene must not count as seen
  // before that.
  read_line();
  EXPECT_FALSE(scene_is_saved("dizirozad1"));
  read_line();  // the last of his three lines begins, and saves the scene
  EXPECT_TRUE(scene_is_saved("dizirozad1"));
  EXPECT_TRUE(global.dizirozadcutscene1);
}

TEST_F(Characters, APersonWithoutLinesHoldsNobodyUp) {
  bring_painter().dialog.clear();
  stage.play("up none");
  EXPECT_EQ(player.state, states::normal);
}

TEST_F(Characters, TheGunslingerWarnsOnceAndThenHurts) {
  constexpr double warns_within = 300, a_step = 8, strikes_within = 200;  // pixels
  // At 400 pixels the guard is still out of range, so the player has to walk up to him. A step can
  // overshoot the limit by up to 8 pixels, which allows a gap of 292 to 300.
  const auto& guard = make<obj_vigilanteNPC>(player.x + 400, player.y);
  stage.play("right?actor");
  EXPECT_LE(guard.x - player.x, warns_within);
  EXPECT_GE(guard.x - player.x, warns_within - a_step);
  read_line();
  EXPECT_TRUE(scene_is_saved("vigilante1"));
  // Walks on until the blow lands, then again until the next talk holds him.
  stage.play("right?hurt right?actor");
  EXPECT_EQ(box().currenttext, "You gotta fight me!");
  EXPECT_GT(guard.x - player.x, strikes_within) << "the blow should throw the player back";
}

TEST_F(Characters, TheHenLetsNobodyAhead) {
  // Both sides of the limit in both directions: 50 pixels leave him alone and 49 hurt, and the
  // same holds for -50 and -49 when the queue goes left.
  const struct {
    int dir, hen_at;  // the queue's way; pixels from the player to the hen
    bool hurts;
  } cases[] = {{.dir = 1, .hen_at = nearest_to_hen, .hurts = false},
               {.dir = 1, .hen_at = nearest_to_hen - 1, .hurts = true},
               {.dir = -1, .hen_at = -nearest_to_hen, .hurts = false},
               {.dir = -1, .hen_at = -nearest_to_hen + 1, .hurts = true}};
  for (const auto& [dir, hen_at, hurts] : cases) {
    // A case that hurts leaves its state, its mark and its speed behind, so all are reset before
    // the next hen.
    player.state = states::normal;
    player.hurted = false;
    player.hsp = player.movespeed = 0;
    auto& hen = make<obj_duva_inline>(player.x + hen_at, player.y);
    hen.scale_x = dir;
    // Called by hand, as the hen is made after the room has started. Her direction is set first so
    // that it is known by then.
    hen.room_start();
    hen.step();  // not `run`, which would also move the player
    EXPECT_EQ(player.state == states::hurt, hurts)
        << "the queue goes " << (dir > 0 ? "right" : "left") << ", and the hen stands " << hen_at << " pixels ahead";
    remove(hen);
  }
}

TEST_F(Characters, TheHenThrowsARiderBackAndLeavesHimHisRat) {
  // From here on the player rides, so he has to end in `ratmount` and not in `normal`.
  scr_switchvavevar();
  const auto& hen = make<obj_duva_inline>(player.x + 200, player.y);
  stage.play("right?actor");
  // Copied now, because the talk and the ride below move him on.
  const double thrown_to = player.x;
  EXPECT_GT(hen.x - thrown_to, nearest_to_hen);
  read_line();
  read_line();
  stage.play("left*60");
  EXPECT_EQ(player.state, states::ratmount);
  EXPECT_GT(hen.x - player.x, 200) << "the rider should be able to ride on";
}
