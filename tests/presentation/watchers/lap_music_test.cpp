/*
 * Checks that the sound of the rank screen silences the music of a long lap and removes its
 * chasers, using a stage and tracks of ten seconds.
 */
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "presentation/music.h"
#include "tests/sound/heard.h"

namespace {

using LapMusic = Heard;

TEST_F(LapMusic, TheRankScreenEndsTheMusicAndTheChasersOfLongLaps) {
  tracks.add("music_rank_5 music_lap3", 10);
  const char* const third_lap = "event:/mod-music/Sound614";
  make<obj_music>();
  make<obj_ghostfollow>();
  make<obj_skorvexe>();
  sound_event_one_shot(third_lap);
  stage.run(10);
  // Music and chaser have to be there first, or their absence after the rank music starts would
  // prove nothing.
  EXPECT_TRUE(sound_event_instance_is_playing(third_lap));
  EXPECT_TRUE(exists<obj_skorvexe>());
  global.snd_rank = sound_event_create_instance("event:/music/rank");
  constexpr double rank_s = 0.5;
  sound_event_instance_set_parameter(global.snd_rank, "rank", rank_s);
  sound_event_instance_play(global.snd_rank);
  stage.run(10);
  EXPECT_EQ(heard(global.snd_rank), "music_rank_5");
  EXPECT_FALSE(sound_event_instance_is_playing(third_lap));
  EXPECT_FALSE(exists<obj_ghostfollow>() || exists<obj_skorvexe>());
}

}  // namespace
