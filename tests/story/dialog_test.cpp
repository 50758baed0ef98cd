/*
 * Checks talks from both ends: the box that types lines, completes and closes them at the jump
 * key, and the characters who begin a talk when the player asks or comes too near. The tests press
 * keys through the stage, then look at the box, the state of the player and the notes in the save.
 */
#include "story/dialog.h"

#include "attic/tower/characters.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "global.h"
#include "player/core/looks.h"
#include "tests/stage.h"

namespace {

struct Talk : testing::Test {
  Stage stage{{"........................................",
               "........................................",
               "....................P...................",
               "########################################"}};
  obj_player1& player = stage.player();
  Talk() { scr_get_languages(), make_fonts(), stage.run(2); }

  obj_dialogcontroller& box() { return stage.find<obj_dialogcontroller>(); }
  // The first press completes the line and the second closes it. The pauses make each a new press,
  // as a key held down counts once.
  void read_line() { stage.play("none*2 jump none*3 jump"); }
  static bool noted(const char* key) { return savesystem().ini_str.flag("cutscene", key); }
};

TEST_F(Talk, ALineIsTypedThenCompletedAndThenClosedWithoutAJump) {
  do_dialog(player, {dialog_create("Olé, olé, olé")});
  stage.hold(Key::right).run(5).release();
  // The é takes two bytes in UTF-8, so text cut after three bytes would end in half a letter.
  EXPECT_EQ(box().displaytext(), "Olé");
  EXPECT_EQ(player.hsp, 0);
  stage.play("jump");
  EXPECT_EQ(box().displaytext(), "Olé, olé, olé");
  // The ten frames only prolong the press that completed the line. The box closes at the new press
  // after the pause.
  stage.play("jump*10 none jump");
  EXPECT_FALSE(exists<obj_dialogcontroller>());
  // The closing press is still held here, and must not turn into a jump.
  stage.play("jump*10", [](const obj_player1& seen) { EXPECT_EQ(seen.state, states::normal); });
}

TEST_F(Talk, CallbacksRunAsTheirLinesComeUpAndAtTheClose) {
  std::string calls;
  const auto line = [&](char name) {
    return dialog_create("A few words", {}, [&calls, name](Instance& as) {
      (calls += name) += as.is<obj_dialogcontroller>() ? "box " : " ";
    });
  };
  auto& owner = make<obj_dialognpc>();
  do_dialog(owner, {line('a'), line('b'), line('c')});
  read_line(), read_line();
  remove(owner);
  read_line();
  // The callback of the first line does not run when the talk begins. That of the last runs twice:
  // as its line comes up, and at the close, where it gets the box, since the owner has been
  // removed.
  EXPECT_EQ(calls, "b c cbox ");
}

TEST_F(Talk, OneAsksACharacterByPressingUpOnFoot) {
  auto& npc = make<obj_dizirozadNPC>(player.x, player.y);
  player.state = states::actor;
  stage.play("up none");
  EXPECT_FALSE(exists<obj_dialogcontroller>());
  player.state = states::normal;
  stage.play("up");
  read_line();
  EXPECT_FALSE(noted("dizirozad1"));
  read_line();
  EXPECT_TRUE(noted("dizirozad1") && global.dizirozadcutscene1);
  read_line();

  // With nothing to say, pressing up must not leave the player stuck in a talk.
  npc.dialog.clear();
  stage.play("up none");
  EXPECT_EQ(player.state, states::normal);
}

TEST_F(Talk, TheVigilanteWarnsOnceAndThenHurts) {
  const auto& guard = make<obj_vigilanteNPC>(player.x + 400, player.y);
  stage.play("right?actor");
  EXPECT_NEAR(guard.x - player.x, 296, 4);
  read_line();
  EXPECT_TRUE(noted("vigilante1"));
  stage.play("right?hurt right?actor");
  EXPECT_EQ(box().currenttext, "You gotta fight me!");
  EXPECT_GT(guard.x - player.x, 200);
}

TEST_F(Talk, TheHenLetsNobodyAhead) {
  // The limit lies between 50 and 49 pixels before the hen, and is mirrored when she faces the
  // other way.
  for (const auto& [dir, ahead, hurts] : {std::tuple(1, 50, false), {1, 49, true}, {-1, -50, false}, {-1, -49, true}}) {
    player.state = states::normal, player.hurted = false, player.hsp = player.movespeed = 0;
    auto& hen = make<obj_duva_inline>(player.x + ahead, player.y);
    hen.scale_x = dir;
    hen.room_start();
    // Her step is called directly, because a frame of the whole stage could move the player, and
    // here one pixel decides.
    hen.step();
    EXPECT_EQ(player.state == states::hurt, hurts) << dir << ", " << ahead;
    remove(hen);
  }
}

TEST_F(Talk, ARiderIsThrownBackBeforeSheTellsHimOffAndKeepsHisRat) {
  scr_switchvavevar();
  const auto& hen = make<obj_duva_inline>(player.x + 200, player.y);
  stage.play("right?actor");
  EXPECT_GT(hen.x - player.x, 50);
  read_line(), read_line();
  stage.play("left*60");
  // The talk must give back the state of a rider, not the normal one.
  EXPECT_EQ(player.state, states::ratmount);
  EXPECT_GT(hen.x - player.x, 200);
}

}  // namespace
