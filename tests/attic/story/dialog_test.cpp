/*
 * Plays dialogs through the Talk fixture: how presses of jump move a box along, and when the
 * callbacks of its lines run. A line's callback gets either the dialog's owner or, without one,
 * the box itself.
 */
#include "attic/story/dialog.h"

#include "story/films/introprop.h"
#include "tests/attic/story/talk.h"

namespace {

TEST_F(Talk, ALineIsTypedThenCompletedAndThenClosedByAPressThatAlsoJumps) {
  do_dialog(player, {dialog_create("Olé, olé, olé")});
  stage.hold(Key::right).run(5).release();
  // The é takes two bytes in UTF-8, so the typing has to count letters, not bytes, to show exactly
  // three here.
  EXPECT_EQ(box().displaytext(), "Olé");
  EXPECT_EQ(player.hsp, 0);
  stage.play("jump");
  EXPECT_EQ(box().displaytext(), "Olé, olé, olé");
  // Jump is still down from the step before, so these ten frames hold no new press; the "none"
  // below releases it first.
  stage.play("jump*10");
  EXPECT_TRUE(exists<obj_dialogcontroller>()) << "only a new press should close the box";
  stage.play("none jump");
  EXPECT_FALSE(exists<obj_dialogcontroller>());
  stage.run(1);
  EXPECT_EQ(player.state, states::jump);
}

// The first line is there at once, without a call. The last one is called when it comes up, and again at the close.
TEST_F(Talk, CallbacksRunAsTheirLinesComeUpAndAtTheClose) {
  std::string calls;
  const auto line = [&](char name) {
    return dialog_create("A few words", {}, [&calls, name](Instance& owner_or_box) {
      calls += name;
      if (owner_or_box.is<obj_dialogcontroller>()) calls += "(box)";
    });
  };
  auto& owner = make<obj_introprop>();
  do_dialog(owner, {line('a'), line('b'), line('c')});
  EXPECT_EQ(calls, "") << "the first line should come up without a call";
  read_line();
  EXPECT_EQ(calls, "b");
  read_line();
  EXPECT_EQ(calls, "bc");
  // With the owner removed, the closing call has only the box left to pass, which adds "(box)" to
  // the trace.
  remove(owner);
  read_line();
  EXPECT_EQ(calls, "bcc(box)") << "the last line should be called again, for the box, as its owner is gone";
}

}  // namespace
