/*
 * Checks which tracks a sound event plays, and from which position, as its parameters change over
 * time. Each test first adds tracks of known length, then creates or fires an event, runs the
 * stage frame by frame and compares the names of the tracks that sound with those it expects.
 * Lengths are in seconds but runs in frames, 60 to a second, and most numbers are chosen so that a
 * loop, a fade or an end falls between two checks. Effects come first, then music, where a change
 * of state fades one track into another.
 */
#include "frame/texts.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "tests/sound/heard.h"

// `tracks.add` writes sounds of so many seconds. Their notes name seconds, too: "LOOP=1 5" repeats from 1 to 5.
// "PART2=5" is where the second part begins, and "PART2=2 2 8" a part that begins at 2, and repeats from 2 to 8.
using Behaviours = Heard;

// ---- Effects -----------------------------------------------------------------------------------

// Whatever the order of "play", "stop" and "state", at most one of the four run loops sounds.
TEST_F(Behaviours, OneRunLoopAtATime) {
  // 0.3 seconds are 18 frames, so the run of 60 frames below also shows that the track repeats.
  tracks.add("sfx_pep_mach_1 sfx_pep_mach_2 sfx_pep_mach_3 sfx_pep_mach_4", 0.3);
  SoundEvent mach = sound_event_create_instance("event:/sfx/pep/mach");
  // Starts the event only if it is silent, but sets the speed anew in each frame. It has to, as a
  // stop makes the event forget its speed, which the last check of this test shows.
  auto run_at = [&](int speed, int frames) {
    for (; frames > 0; --frames) {
      if (!sound_event_instance_is_playing(mach)) sound_event_instance_play(mach);
      sound_event_instance_set_parameter(mach, "state", speed);
      stage.run(1);
    }
    return heard(mach);
  };
  EXPECT_EQ(run_at(1, 1), "sfx_pep_mach_1");
  EXPECT_EQ(run_at(1, 60), "sfx_pep_mach_1");
  EXPECT_EQ(run_at(2, 1), "sfx_pep_mach_2") << "a new speed should cut off the loop of the old one";
  EXPECT_EQ(run_at(3, 30), "sfx_pep_mach_3");
  EXPECT_EQ(run_at(0, 5), "");
  EXPECT_EQ(run_at(3, 1), "sfx_pep_mach_3");
  sound_event_instance_stop(mach);
  EXPECT_EQ(run_at(3, 1), "sfx_pep_mach_3") << "a stopped loop should begin again";
  sound_event_instance_stop(mach);
  sound_event_instance_play(mach);
  stage.run(1);
  EXPECT_EQ(heard(mach), "") << "a stopped loop should have forgotten its speed";
}

TEST_F(Behaviours, ASuperJumpChargesAndIsReleasedOnce) {
  // 36 frames each. The charge is checked at frame 25, and its loop at frame 55, when the first
  // track would be over.
  tracks.add("sfx_pep_superjump_1 sfx_pep_superjump_2 sfx_pep_superjump_3", 0.6);
  SoundEvent jump = sound_event_create_instance("event:/sfx/pep/superjump");
  enum State { charge, release };
  // The second round shows that the same event can be used again: setting it back to `charge` must
  // stay silent until it is played.
  for (int jumps = 0; jumps < 2; ++jumps) {
    sound_event_instance_set_parameter(jump, "state", charge);
    EXPECT_EQ(heard(jump), "");
    sound_event_instance_play(jump);
    constexpr int charge_becomes_loop = 25;  // frames
    stage.run(charge_becomes_loop);
    EXPECT_EQ(heard(jump), "sfx_pep_superjump_1");
    stage.run(30);
    EXPECT_EQ(heard(jump), "sfx_pep_superjump_2");
    // The state is set in all ten frames, as a game would that sets it for as long as it lasts.
    // With the 40 frames after them that makes 50, more than the 36 of the track, so the silence
    // then means that the release does not repeat.
    for (int frame = 0; frame < 10; ++frame) EXPECT_EQ(heard_in(release, jump, 1), "sfx_pep_superjump_3") << frame;
    stage.run(40);
    EXPECT_EQ(heard(jump), "");
  }
}

TEST_F(Behaviours, ManyExplosionsAreAsLoudAsTheNewestOne) {
  tracks.add("sfx_misc_explosion", 2);
  // The explosions are 5 frames apart and the track lasts 120, so they would overlap if each had a
  // sound of its own. They share global.snd_explosion, which ends up at the place of the last one,
  // 300.
  for (const double x : {100, 200, 300}) {
    make<obj_playerexplosion>(x, 0);
    stage.run(5);
  }
  EXPECT_EQ(heard(global.snd_explosion), "sfx_misc_explosion");
  EXPECT_EQ(global.snd_explosion->emitter.x, 300);
}

TEST_F(Behaviours, TheLastFallGoesOnAfterEachInterruption) {
  // 120 frames each. The fall plays for 60 and 25 frames before its last part, so the final 50
  // take it past its end. Had it begun anew after an interruption, it would still be heard.
  tracks.add("sfx_zadivadaz_finale_1 sfx_zadivadaz_finale_2", 2);
  SoundEvent fall = sound_event_one_shot("event:/sfx/zadivadaz/finale");
  stage.run(60);
  EXPECT_EQ(heard(fall), "sfx_zadivadaz_finale_1");
  enum State { first_interruption = 1, goes_on, second_interruption, goes_on_to_its_end };
  EXPECT_EQ(heard_in(first_interruption, fall, 25), "sfx_zadivadaz_finale_2");
  EXPECT_EQ(heard_in(goes_on, fall, 25), "sfx_zadivadaz_finale_1");
  EXPECT_EQ(heard_in(second_interruption, fall, 25), "sfx_zadivadaz_finale_2");
  EXPECT_EQ(heard_in(goes_on_to_its_end, fall, 50), "") << "the track should have ended";
}

// ---- Music -------------------------------------------------------------------------------------

// Music changes over in 60 frames. One more passes before that begins, and one before the old track is silent.
static constexpr int change_over = 1 + 60 + 1;

TEST_F(Behaviours, TheTowersMusicGoesOnFromItsPositionWithAnotherBand) {
  constexpr int loop_start = 1, loop_end = 5;  // seconds
  tracks.add("music_hub_1 music_hub_2 music_hub_3", 8, {concat("LOOP=", loop_start, " ", loop_end)});
  SoundEvent hub = sound_event_create_instance("event:/music/hub");
  sound_event_instance_set_parameter(hub, "hub", 1);
  sound_event_instance_play(hub);
  // After 5 seconds the track reaches the end of its loop and jumps back, which is why the
  // position is 1 and not 5.
  stage.run(loop_end * 60);
  EXPECT_EQ(heard(hub), "music_hub_2");
  double before = sound_event_instance_get_timeline_pos(hub);
  EXPECT_NEAR(before, loop_start, 0.001);
  sound_event_instance_set_parameter(hub, "hub", 2);
  // No frame has run since the change, so the event must already give the old position for the new
  // band.
  EXPECT_EQ(sound_event_instance_get_timeline_pos(hub), before);
  stage.run(change_over);
  EXPECT_EQ(heard(hub), "music_hub_3");
  EXPECT_FALSE(audio::playing(audio::sound_named("music_hub_2")));
}

// Level music with two versions. The window that repeats lasts 3 seconds.
struct Versions : Heard {
  // Set by `play`, which has to come before heard_in and `position`.
  SoundEvent music;

  void play(const std::string& event, const std::string& track) {
    tracks.add(concat(track, "_1 ", track, "_2"), 6, {"LOOP=1 4"});
    music = sound_event_one_shot(event);
  }
  std::string heard_in(double state, double seconds) {
    return Heard::heard_in(state, music, static_cast<int>(seconds * 60));
  }
  // Versions count from 1, like the names of the tracks, but the instances from 0.
  double position(int version) const { return audio::position(music->sound_instances[version - 1]); }
};

TEST_F(Versions, RunInStep) {
  play("event:/music/w1/medieval", "music_w1_medieval");
  constexpr int first = 0, second = 2;  // states
  EXPECT_EQ(heard_in(first, 2), "music_w1_medieval_1");
  // Four seconds outlast the change of 62 frames, so only the new version is left. Half a second,
  // 30 frames, as at the end of this test, catches both in the middle of it.
  EXPECT_EQ(heard_in(second, 4), "music_w1_medieval_2");
  constexpr double played = 2 + 4, window = 3;  // seconds
  // From 0 the track gets to 4 in four seconds, jumps back to 1 and is at 3 after the other two: 6
  // - 3. The silent version must have come just as far, or a change would be heard as a leap.
  EXPECT_NEAR(position(2), played - window, 0.001);
  EXPECT_EQ(position(1), position(2));
  EXPECT_EQ(heard_in(first, 0.5), "music_w1_medieval_1 music_w1_medieval_2") << "they should fade over into each other";
}

TEST_F(Versions, GoOnWhereTheyFellSilent) {
  play("event:/music/w2/farm", "music_w2_farm");
  constexpr int first = 0, second = 1;    // states
  constexpr double fade = 1, window = 3;  // seconds
  EXPECT_EQ(heard_in(first, 2), "music_w2_farm_1");
  EXPECT_EQ(heard_in(second, 4), "music_w2_farm_2");
  EXPECT_NEAR(position(2), 4 - window, 0.001) << "the second should have begun at its start, and repeated once";
  EXPECT_EQ(heard_in(first, 0.5), "music_w2_farm_1 music_w2_farm_2");
  // 2 seconds alone, 1 while it faded out and 0.5 since its return make 3.5. That is below 4, so
  // no repetition has to be taken off.
  EXPECT_NEAR(position(1), 2 + fade + 0.5, 0.001) << "the first should go on from the end of its fade";
}

// The "state" of an escape's music
enum EscapePhase { theme, last_minute, further_lap };

TEST_F(Behaviours, TheEscapesMusicNeverGoesBackToAnEarlierPart) {
  // The theme repeats from 2 to 4 and would never get to 5 by itself. Only the state last_minute
  // leads there.
  tracks.add("music_pizzatime_1", 9, {"LOOP=2 4", "PART2=5"});
  tracks.add("music_pizzatime_2 music_pizzatime_3", 2);
  SoundEvent escape = sound_event_one_shot("event:/music/pizzatime");
  EXPECT_EQ(heard_in(theme, escape, 60), "music_pizzatime_1 music_pizzatime_2") << "a siren should join the start";
  constexpr int siren_ends = 2 * 60;  // frames
  EXPECT_EQ(heard_in(theme, escape, siren_ends), "music_pizzatime_1");
  constexpr double second_part = 5;  // seconds from the start of the track
  EXPECT_EQ(heard_in(last_minute, escape, change_over), "music_pizzatime_1");
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(escape), second_part + change_over / 60., 0.001);
  EXPECT_EQ(heard_in(further_lap, escape, change_over), "music_pizzatime_3");
  // The state goes back, but the music must not. The lap's track has also been on for longer than
  // its 2 seconds by now, so it has to repeat.
  EXPECT_EQ(heard_in(last_minute, escape, change_over), "music_pizzatime_3");
}

TEST_F(Behaviours, ALapAfterTheEndOfTheEscapesMusicStartsItsOwn) {
  tracks.add("music_pizzatime_1", 2, {"LOOP=0 1", "PART2=1"});
  tracks.add("music_pizzatime_2 music_pizzatime_3", 1);
  SoundEvent escape = sound_event_one_shot("event:/music/pizzatime");
  stage.run(2);
  // The second part runs from 1 to 2 seconds, so 200 frames are more than enough to end it. The
  // next check means something only if nothing is left to fade over from.
  ASSERT_EQ(heard_in(last_minute, escape, 200), "") << "the last minute should be over";
  EXPECT_EQ(heard_in(further_lap, escape, 40), "music_pizzatime_3");
}

TEST_F(Behaviours, TheTitlesMusicGetsLouderWhenTheLightsGoOn) {
  tracks.add("music_title", 9, {"LOOP=0 1", "PART2=2 2 8"});
  SoundEvent title = sound_event_one_shot("event:/music/title");
  enum State { dark, lit };
  heard_in(dark, title, 150);
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(title), 0.5, 0.001);  // 2.5 seconds, in a loop of one
  EXPECT_EQ(audio::gain(title->sound_instances.back()), 0.6);
  heard_in(lit, title, 10);
  EXPECT_EQ(audio::gain(title->sound_instances.back()), 1);
  stage.run(70);
  constexpr int before_tune = 19;  // frames from the light to the second part, which begins at 2 seconds
  // Of the 80 frames since the light, 19 went by before the second part. The other 61 put it at
  // about 3.02 seconds, before its first repetition at 8.
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(title), 2 + (10 + 70 - before_tune) / 60., 0.001);
}

TEST_F(Behaviours, TheTracksOfTheCreditsFollowEachOtherUntilTheMusicIsStopped) {
  tracks.add("music_credits_1 music_w3_golf music_tutorial", 1);
  SoundEvent credits = sound_event_one_shot("event:/music/credits");
  stage.run(30);
  EXPECT_EQ(heard(credits), "music_credits_1");
  stage.run(60);
  EXPECT_EQ(heard(credits), "music_w3_golf");
  // Stopped at frame 90, halfway through the second track. Without the stop the third would follow
  // 30 frames later.
  sound_event_instance_stop(credits);
  stage.run(90);
  EXPECT_EQ(heard(credits), "") << "the last track should not begin";
}

TEST_F(Behaviours, EachRankHasItsJingle) {
  tracks.add("music_rank_1 music_rank_2 music_rank_3 music_rank_4 music_rank_5 music_rank_6");
  enum Rank { s, a, b, c, d, p };
  const struct {
    Rank rank;
    const char* jingle;
  } ranks[] = {{s, "music_rank_5"}, {a, "music_rank_4"}, {b, "music_rank_3"},
               {c, "music_rank_2"}, {d, "music_rank_1"}, {p, "music_rank_6"}};
  for (auto [rank, jingle] : ranks) {
    SoundEvent event = sound_event_create_instance("event:/music/rank");
    // From 0.5 for s to 5.5 for p, which keeps the test away from the borders between two ranks.
    const double middle_of_its_range = static_cast<int>(rank) + 0.5;
    sound_event_instance_set_parameter(event, "rank", middle_of_its_range);
    sound_event_instance_play(event);
    constexpr int delay = 5;  // frames
    stage.run(delay);
    EXPECT_EQ(heard(event), "") << rank;
    stage.run(1);
    EXPECT_EQ(heard(event), jingle) << rank;
  }
}
