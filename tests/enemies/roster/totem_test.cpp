// The totem, and the howlers that dance round it.

#include "enemies/roster/set_pieces/howler.h"
#include "enemies/roster/set_pieces/totem.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"
#include "tests/tracks.h"

namespace {

TEST(Totem, HasTwoHowlersDanceToAndFro) {
  Meeting s(room_named("foes_totem"));
  const auto& totem = s.stage.find<obj_totem>();
  s.run_until([&] { return totem.totem_count() == 2; });
  const Ref<obj_indiancheese> dancer = totem.cheeseID[0];
  constexpr double clear_of_totem = 64;  // pixels
  // Multiplying by the side turns both directions into one test: 70 pixels to the left is -70 * -1
  // = 70. The third leg shows that the dancer turns round at both ends.
  for (int side : {-1, 1, -1})           // left, right, and left again
    s.run_until([&] { return (dancer->x - totem.x) * side > clear_of_totem; });
}

// `totemmult` is the part of the level's music that the dance takes away.
TEST(Totem, BringsThunderAndQuietensTheMusicDuringTheDance) {
  Tracks tracks;
  // Added before the room starts, so that the dance finds a track under this name.
  tracks.add("sfx_enemies_tribaldance");
  Meeting s(room_named("foes_totem"));
  const auto& totem = s.stage.find<obj_totem>();
  s.run_until([&] { return totem.totem_count() == 2; });
  // The second howler has only just come, so the music is still untouched. The value of 0.5 is
  // expected later, once the dance is under way.
  EXPECT_EQ(global.totemmult, 0);
  // Puts the player under the cloud, where its thunder can strike him.
  s.player.x = s.stage.find<obj_totemcloud>().x;
  s.run_until([&] { return s.player.state == states::hurt; }, 200);
  EXPECT_TRUE(exists<obj_totemthunder>());
  s.stage.run(12);
  EXPECT_EQ(global.totemmult, 0.5);

  destroy_all<obj_indiancheese>();
  s.stage.run(60);
  // One check for two things: it fails if the totem is still active or if any thunder is left.
  EXPECT_FALSE(totem.active || exists<obj_totemthunder>());
  EXPECT_EQ(global.totemmult, 0);
}

TEST(Totem, WakesWhenThePlayerSkidsToAndFroBesideIt) {
  Meeting s(room_named("foes_totem"));
  // Without howlers only the player's skidding is left to wake the totem.
  destroy_all<obj_indiancheese>();
  auto& totem = s.stage.find<obj_totem>();
  s.player.x = totem.x - 200;
  s.stage.play("right+attack*50");
  // Up to four rounds of 72 frames, ended early as soon as the totem wakes.
  for (int i = 0; i < 4 && !totem.active; ++i) s.stage.play("left+attack*36 right+attack*36");
  EXPECT_TRUE(totem.active);
}

using Howler = Meetings;

TEST_F(Howler, HowlsBeforeItThrowsAndDiesOfItsParriedAxe) {
  auto& howler = put<obj_indiancheese>(270);
  run_until([&] { return howler.state == states::rage; });
  constexpr int howls_for = 71;  // frames
  // `run_until` returns the frames it waited, here counted from the start of the howl.
  EXPECT_EQ(run_until([] { return exists<obj_arcprojectile>(); }), howls_for);
  auto& axe = stage.find<obj_arcprojectile>();
  parry(axe);
  // The parried axe first has to rise. Once it falls and is less than 30 pixels above the howler's
  // height or already below it, the howler is moved under it, so the test does not depend on where
  // it comes down.
  run_until([&] { return axe.vsp > 0 && axe.y > howler.y - 30; }, 60);
  howler.x = axe.x;
  run_until([] { return !exists<obj_indiancheese>(); }, 10);
}

TEST_F(Howler, ThrowsAtEnemiesWhenAGhostPossessesIt) {
  auto& howler = put<obj_indiancheese>(0);
  howler.playerid = player;
  // Player and state are set by hand in place of a real possession. From here the slap key makes
  // the howler throw.
  howler.state = states::ghostpossess;
  stage.tap(Key::slap);
  run_until([] { return exists<obj_arcprojectile>(); }, 30);
  EXPECT_EQ(stage.find<obj_arcprojectile>().team, obj_baddiehurtbox::against_enemies);
}

}  // namespace
