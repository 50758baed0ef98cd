// The booths in which the chef and the rider take turns. The keys "right?actor" hold right until the state is `actor`:
// the player is then in a booth.

#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/toys/charswitch_intro.h"
#include "player/core/effects.h"
#include "presentation/camera.h"
#include "tests/pictures.h"
#include "tests/stage.h"

namespace {

// Goes through both changes in one visit. After each, the player must be visible and stand at the
// x of the booth that changed him.
TEST(Booths, ChangeThePlayerAndChangeHimBackOnceHeHasSteppedOff) {
  Stage s(room_named("rider"));
  obj_player& player = s.play("right?actor none?ratmount").player();
  EXPECT_TRUE(player.visible);
  EXPECT_TRUE(player.isvavevar);
  EXPECT_TRUE(player.vedir);
  EXPECT_EQ(player.x, s.find<obj_vavevarswitch>().x);
  EXPECT_FALSE(s.find<obj_camera>().lock);
  // He stands where the change left him for 400 frames without keys. Only after the step to the
  // right may a booth take him again.
  EXPECT_EQ(s.run(400).player().state, states::ratmount) << "the booth took him again before he had stepped off";
  s.play("right*20 left?actor none?normal");
  EXPECT_TRUE(player.visible);
  EXPECT_FALSE(player.isvavevar);
  EXPECT_EQ(player.x, s.find<obj_vavazuzswitch>().x);
}

TEST(Booths, ShowTheirCardAndTheFollowersAlsoDuringAnEscape) {
  Stage s(room_named("rider"));
  // Booths marked like this stay idle until the escape begins, as a later test checks, so
  // global.panic has to be set as well.
  for (auto& booth : all<Booth>()) booth.escape = true;
  global.panic = true;
  global.fill = 4000;  // twelfths of a second: time enough
  const auto& follower = make<obj_alienfollow>(0, 0);
  s.play("right?actor none*2");
  EXPECT_TRUE(exists<obj_charswitch_intro>());
  s.play("none?ratmount", [&](const obj_player& player) {
    // Asked in each frame of the change: the player and his follower may swap places on the
    // screen, but never leave a frame with neither.
    EXPECT_TRUE(player.visible || follower.visible) << "nobody is on the screen";
  });
}

TEST(Booths, HideTheFlamesOfARiderWhoSlamsDownIntoThem) {
  Stage s(room_named("rider"));
  // The single frame of left between the two jumps lets go of the jump key, so that the second
  // counts as a new press.
  s.play("right?actor none?ratmount right>960 none*20 left*2 left+jump*10 left left+jump?actor none*2");
  EXPECT_FALSE(s.player().visible);
  EXPECT_FALSE(s.find<obj_superslameffect>().visible);
}

TEST(Booths, LoadTheRidersPicturesBeforeTheyAreNeeded) {
  add_page("vavevargroup", draw::Pixels(1, 1, white));
  draw::open_offscreen();
  // The page just added is the last of its group.
  const int page = draw::pages_of("vavevargroup").back();
  EXPECT_FALSE(draw::page_loaded(page));
  // Making the stage must be enough to load the page, as no frame is run after it.
  const Stage s(room_named("rider"));
  EXPECT_TRUE(draw::page_loaded(page));
}

TEST(Booths, CanWaitForPizzaTime) {
  Stage s(room_named("rider"));
  for (auto& booth : all<Booth>()) booth.escape = true;
  // He walks past in both directions while there is no escape, and nothing takes him.
  EXPECT_EQ(s.play("right*80 left*80").player().state, states::normal);
}

TEST(Booths, ReleaseThePlayerWhenTheRoomEnds) {
  Stage s(room_named("rider"));
  s.play("right?actor none*30");
  // The room ends in the middle of the change. What the booth has done to the player and the
  // camera must not last into the new start, or he would stay hidden and the camera locked.
  restart_room();
  obj_player& player = s.run(5).player();
  EXPECT_TRUE(player.visible);
  EXPECT_FALSE(player.beyond_reach());
  EXPECT_FALSE(s.find<obj_camera>().lock);
}

}  // namespace
