// Sounds that end with the thing that makes them

#include <set>
#include <string>

#include "bosses/fight/controller.h"
#include "global.h"
#include "tests/sound/heard.h"
#include "transformations/balloon.h"
#include "transformations/rider/brickball.h"

using Held = Heard;

TEST_F(Held, RollingAndHissingThingsAreHeardOnceForBothPlayers) {
  tracks.add("sfx_ratmount_ball sfx_rat_deflate");
  make<obj_player2>(0, 0);
  make<obj_brickball>(stage.player().x, stage.player().y);
  make<obj_balloongrabbableeffect>(300, 300);
  stage.run(5);
  std::multiset<std::string> names;
  // A multiset keeps duplicates, so a count of 1 fails both when a sound is missing and when the
  // second player makes it again.
  for (const SoundEvent& event : stage.find<obj_soundlayer>().sounds()) names.insert(event->name);
  for (const char* name : {"sfx/ratmount/ball", "sfx/rat/deflate"}) EXPECT_EQ(names.count(name), 1) << name;
}

TEST_F(Held, TheClashBeforeAFightEndsWithTheFight) {
  tracks.add("sfx_misc_versusscreen");
  make<obj_bosscontroller>();
  stage.run(5);
  // Without a queued sound the last check would pass for nothing.
  ASSERT_FALSE(global.sounds_to_play.empty()) << "the clash should be about to sound";
  stage.enter("elsewhere");
  // The wait comes after the room change: a sound still in the queue would have its 33 frames to
  // begin.
  constexpr int delay = 33;  // frames
  stage.run(delay);
  EXPECT_FALSE(sound_event_instance_is_playing("event:/sfx/misc/versusscreen"));
}
