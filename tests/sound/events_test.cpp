/*
 * Checks the life of a sound event, from its request to its end, and how loud it is. A request is
 * only noted at first, and the sound begins when the stage runs a frame, so most tests look at the
 * event both before and after `run`. Stops, releases, pauses and positions are tried on either
 * side of that start. The loudness tests render the mix into samples after audio::open_memory, and
 * compare their peak with the product of the volumes that apply.
 */
#include "sound/events.h"

#include "global.h"
#include "tests/sound/heard.h"

using Events = Heard;

TEST_F(Events, StartAtTheEndOfTheFrame) {
  tracks.add("sfx_pep_jump");
  SoundEvent jump = sound_event_one_shot("event:/sfx/pep/jump");
  // The two questions differ before the first frame: the instance already counts as playing
  // because it was asked to, while the name counts only sounds that have begun.
  EXPECT_TRUE(sound_event_instance_is_playing(jump));
  EXPECT_FALSE(sound_event_instance_is_playing("event:/sfx/pep/jump"));
  stage.run(1);
  EXPECT_TRUE(sound_event_instance_is_playing("event:/sfx/pep/jump"));
  sound_event_instance_stop(jump);
  EXPECT_FALSE(sound_event_instance_is_playing("event:/sfx/pep/jump"));
}

TEST_F(Events, DoNotStartOnceStoppedOrReleased) {
  tracks.add("sfx_pep_jump");
  SoundEvent jump = sound_event_one_shot("event:/sfx/pep/jump");
  sound_event_instance_stop(jump);
  stage.run(1);
  EXPECT_FALSE(sound_event_instance_is_playing(jump));

  // A released event must stay silent even if it is played again through a handle that is still
  // held.
  sound_event_instance_release(jump);
  sound_event_instance_play(jump);
  stage.run(1);
  EXPECT_FALSE(sound_event_instance_is_playing("event:/sfx/pep/jump"));
  sound_event_instance_play({});  // no event
}

TEST_F(Events, AOneShotIsGoneWhenItHasEnded) {
  tracks.add("sfx_misc_door", 0.5);
  // A weak pointer, because a SoundEvent held here would itself keep the event alive. The track
  // lasts 30 frames: after 20 the event has to be there, and after 40 it must be gone.
  std::weak_ptr<sound_event> door = sound_event_one_shot("event:/sfx/misc/door");
  stage.run(20);
  EXPECT_FALSE(door.expired());
  stage.run(20);
  EXPECT_TRUE(door.expired());
}

TEST_F(Events, OnlyTheLatestSoundOfAnEventPlaysOn) {
  // 180 frames, twice the fade. An earlier sound that did not fade out would still be playing at
  // the last check.
  tracks.add("sfx_misc_collect", 3);
  for (int i = 0; i < 4; ++i) {
    scr_sound_multiple("event:/sfx/misc/collect", 100, 0);
    stage.run(1);
  }
  SoundEvent last = global.sound_map["event:/sfx/misc/collect"];
  EXPECT_EQ(heard(last), "sfx_misc_collect");
  EXPECT_EQ(last->emitter.x, 100);
  constexpr int fade = 90;  // frames
  stage.run(fade);
  // With the latest sound stopped, only an earlier one could make the question by name come out
  // true.
  sound_event_instance_stop(last);
  EXPECT_FALSE(sound_event_instance_is_playing("event:/sfx/misc/collect")) << "the earlier ones should have faded out";
}

TEST_F(Events, APauseHoldsLongSoundsEvenBeforeTheyBegin) {
  tracks.add("music_pillarmusic music_timesup sfx_misc_door sfx_misc_ufo");
  SoundEvent pillar = sound_event_one_shot("event:/music/pillarmusic");
  SoundEvent door = sound_event_one_shot("event:/sfx/misc/door");
  SoundEvent ufo = sound_event_one_shot("event:/sfx/misc/ufo");
  stage.run(10);
  // These two are requested in the very frame of the pause, so neither has begun when it sets in.
  // The long one has to wait, the short one plays out regardless.
  SoundEvent late = sound_event_one_shot("event:/music/timesup");
  SoundEvent knock = sound_event_one_shot("event:/sfx/misc/door");
  sound_event_instance_set_paused_all(true);
  stage.run(100);
  EXPECT_EQ(heard(pillar) + heard(door) + heard(ufo) + heard(late), "");
  EXPECT_FALSE(sound_event_instance_is_playing(knock));  // this short sound was played to its end
  EXPECT_TRUE(sound_event_instance_is_playing(late));
  sound_event_instance_set_paused_all(false);
  EXPECT_EQ(heard(pillar), "music_pillarmusic");
  EXPECT_EQ(heard(late), "music_timesup");
  // The 100 frames of the pause must not count, only the 10 before it.
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(pillar), 10 / 60., 0.001);
}

TEST_F(Events, APauseHoldsTheDelayOfAShortSound) {
  tracks.add("sfx_misc_versusscreen");
  SoundEvent clash = sound_event_one_shot("event:/sfx/misc/versusscreen");
  const int delay = clash->delay;  // frames
  constexpr int until_pause = 10;
  stage.run(until_pause);
  sound_event_instance_set_paused_all(true);
  // Twice the delay would be enough to start the sound if the pause did not hold the countdown.
  // Afterwards the rest of the delay passes in silence, and the sound begins one frame later. This
  // needs a delay longer than until_pause.
  stage.run(2 * delay);
  EXPECT_EQ(heard(clash), "");
  sound_event_instance_set_paused_all(false);
  stage.run(delay - until_pause);
  EXPECT_EQ(heard(clash), "");
  stage.run(1);
  EXPECT_EQ(heard(clash), "sfx_misc_versusscreen");
}

TEST_F(Events, APositionSetBeforeTheStartAppliesButAPauseDoesNot) {
  tracks.add("music_pillarmusic", 5);
  SoundEvent pillar = sound_event_one_shot("event:/music/pillarmusic");
  sound_event_instance_set_timeline_pos(pillar, 3);
  sound_event_instance_set_paused(pillar, true);  // has no effect before the start
  stage.run(1);
  EXPECT_EQ(heard(pillar), "music_pillarmusic");
  // The frame that starts the sound also moves it on, hence 1/60 of a second past the position
  // set.
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(pillar), 3 + 1 / 60., 0.001);
}

// ---- Loudness ----------------------------------------------------------------------------------

struct Loudness : Heard {
  // Runs on, and returns the loudness then, where 1 is that of the sound's file.
  double level_after(int frames) {
    constexpr int settles = 200, heard = 100;  // milliseconds: a new gain is reached within the first of them
    constexpr double highest_in_file = 0.5;
    stage.run(frames);
    // These samples are thrown away, as the gain is still on its way to the new value in them.
    audio::render(settles);
    const std::vector<float> samples = audio::render(heard);
    // Takes the highest sample, and divides by the peak of the file: 0.5 in the mix gives 1, and
    // 0.2 gives 0.4.
    return *std::ranges::max_element(samples) / highest_in_file;
  }
};

TEST_F(Loudness, OfEffectsFollowsTheVolumeOptions) {
  tracks.add("sfx_misc_door", 10);
  audio::open_memory();
  sound_event_one_shot("event:/sfx/misc/door");
  EXPECT_NEAR(level_after(1), 1, 0.02);
  // Changed while the sound plays, so the options must reach sounds that have already begun. They
  // multiply: 0.8 * 0.5 = 0.4.
  global.option_sfx_volume = 0.8;
  global.option_master_volume = 0.5;
  EXPECT_NEAR(level_after(1), 0.8 * 0.5, 0.02);
}

TEST_F(Loudness, DependsOnThePlaceOnlyIfTheSoundHasOne) {
  tracks.add("sfx_misc_kashing", 10);
  audio::open_memory();
  constexpr double out_of_earshot = 5000;  // pixels
  // This sound goes on at no loudness, so it adds nothing when the same event is measured without
  // a place below.
  sound_event_one_shot_3d("event:/sfx/misc/kashing", out_of_earshot, 0);
  EXPECT_NEAR(level_after(1), 0, 0.001);
  sound_event_one_shot("event:/sfx/misc/kashing");
  EXPECT_NEAR(level_after(1), 1, 0.02);
}

TEST_F(Loudness, OfMusicFallsForTotemsMufflingFocusAndPillars) {
  tracks.add("music_tutorial music_pillarmusic", 10);
  audio::open_memory();
  stage.run(40);
  sound_event_one_shot("event:/music/tutorial");
  const double usual = global.option_music_volume;
  EXPECT_NEAR(level_after(1), usual, 0.02);
  sound_set_parameter(Mix::totem, 1);
  EXPECT_NEAR(level_after(10), usual / 2, 0.02);
  sound_set_parameter(Mix::totem, 2);
  EXPECT_NEAR(level_after(10), 0, 0.001);
  // Each influence is taken back before the next is measured, since they would multiply. The
  // master volume alone stays at a half from here on.
  sound_set_parameter(Mix::totem, 0);
  sound_set_parameter(Mix::musicmuffle, 1);
  constexpr double muffled = 0.15;
  EXPECT_NEAR(level_after(20), usual * muffled, 0.01);
  sound_set_parameter(Mix::musicmuffle, 0);
  global.option_master_volume = 0.5;
  EXPECT_NEAR(level_after(1), usual / 2, 0.02);
  sound_set_parameter(Mix::focus, 0);
  // Loss of focus has to silence the music within one frame, while the totem and the muffling are
  // given 10 and 20 to take effect.
  EXPECT_EQ(level_after(1), 0);
  sound_set_parameter(Mix::focus, 1);
  sound_set_parameter(Mix::pillarfade, 1);
  // 34 steps of 3 % make 102 %, the first whole number of frames to complete the fade. After 33 it
  // would stand at 99 %.
  constexpr int changes_over = 34;  // frames, by 3 % each
  EXPECT_NEAR(level_after(changes_over), 0, 0.001);
}
