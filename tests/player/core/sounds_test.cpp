/*
 * Checks which tracks are heard for the player's state, sprite and visibility. Each test sets
 * these by hand and calls hear(), which lets the sound layer look at them and then moves the audio
 * on by a frame. Track lengths are in seconds at 60 frames each, so the frame counts decide
 * whether a track has ended or loops. In a hit-stop, the state is `chainsaw` and
 * `tauntstoredstate` holds the one that was interrupted.
 */
#include "global.h"
#include "player/core/frame.h"
#include "tests/sound/heard.h"

struct PlayerSounds : Heard {
  // The tracks of a super jump
  static constexpr const char *charge = "sfx_pep_superjump_1", *long_charge = "sfx_pep_superjump_2",
                              *release = "sfx_pep_superjump_3";

  obj_player1& player = *first<obj_player1>();
  obj_soundlayer& layer = *first<obj_soundlayer>();

  PlayerSounds() { player.state = states::normal; }

  // Runs the sounds alone, so that no move changes the player's state.
  void hear(int frames = 1) {
    for (int frame = 0; frame < frames; ++frame) {
      // The layer has to react to the player first; a sound it starts or stops is then part of
      // this frame's audio.
      layer.end_step();
      // A frame in milliseconds. The point after 60 keeps the fraction, which whole numbers would
      // cut to 16.
      audio::update(1000 / 60.);
    }
  }
};

TEST_F(PlayerSounds, EachSpeedHasItsLoopAndAHitStopIsSilent) {
  // At 0.3 seconds a track lasts 18 frames. The second check in the loop comes 30 frames after the
  // first, so a track still heard then must be looping.
  tracks.add("sfx_pep_mach_1 sfx_pep_mach_2 sfx_pep_mach_3 sfx_pep_mach_4", 0.3);
  const struct { int state; Sprite sprite; const char* loop; } cases[] = {
      {states::normal, player.spr_move, ""},
      {states::mach2, player.spr_mach1, "sfx_pep_mach_1"},
      {states::mach2, player.spr_mach, "sfx_pep_mach_2"},
      {states::climbwall, player.spr_machclimbwall, "sfx_pep_mach_2"},
      {states::mach3, player.spr_mach4, "sfx_pep_mach_3"},
      {states::mach3, player.spr_crazyrun, "sfx_pep_mach_4"},
      {states::chainsaw, player.spr_crazyrun, ""},  // the hit-stop
      {states::normal, player.spr_idle, ""},
      {states::rocket, player.spr_rocket, "sfx_pep_mach_4"},
  };
  player.grounded = true;
  // Only the hit-stop row depends on this: although a run was interrupted, its loop must be
  // silent.
  player.tauntstoredstate = states::mach3;
  for (auto [state, sprite, loop] : cases) {
    player.state = state;
    player.sprite = sprite;
    hear();
    EXPECT_EQ(heard(player.machsnd), loop) << states::name(state) << " as " << sprite->name;
    hear(30);
    EXPECT_EQ(heard(player.machsnd), loop) << states::name(state) << " as " << sprite->name << ", later";
  }
}

TEST_F(PlayerSounds, ACancelledSuperJumpFallsSilentAndARealOneIsHeardToItsEnd) {
  tracks.add("sfx_pep_superjump_1 sfx_pep_superjump_2 sfx_pep_superjump_3", 1);
  // The calls below build on each other: each one carries on from the sounds that the last one
  // left.
  auto heard_while = [&](int state, int frames) {
    player.state = state;
    hear(frames);
    return heard(player.superjumpsnd);
  };
  EXPECT_EQ(heard_while(states::Sjumpprep, 10), charge);
  EXPECT_EQ(heard_while(states::normal, 1), "");  // cancelled
  // The first charge track lasts 60 frames, so after 70 the long one has taken over.
  EXPECT_EQ(heard_while(states::Sjumpprep, 70), long_charge);
  EXPECT_EQ(heard_while(states::Sjump, 5), release);
  // Leaving the jump does not cut the release short, whereas leaving the charge silenced it above.
  EXPECT_EQ(heard_while(states::normal, 5), release);
  EXPECT_EQ(heard_while(states::normal, 60), "");  // the sound has ended
  EXPECT_EQ(heard_while(states::Sjump, 5), release);  // from a spring, without a charge
}

TEST_F(PlayerSounds, ASuperJumpThatStrikesAnEnemyIsNotHeardAgain) {
  tracks.add("sfx_pep_superjump_1 sfx_pep_superjump_2 sfx_pep_superjump_3", 0.5);
  player.state = states::Sjump;
  hear(5);
  EXPECT_EQ(heard(player.superjumpsnd), release);
  // With the 5 frames before, this makes 45, past the 30 that the track lasts.
  hear(40);
  EXPECT_EQ(heard(player.superjumpsnd), "");  // the sound has ended
  // Tells the sound layer which state the hit-stop interrupted. The return to Sjump then counts as
  // the same jump, and the release is not started again.
  player.tauntstoredstate = player.state;
  for (int state : {states::chainsaw, states::Sjump}) {  // the hit-stop, and the rest of the jump
    player.state = state;
    hear(5);
    EXPECT_EQ(heard(player.superjumpsnd), "") << states::name(state);
  }
}

TEST_F(PlayerSounds, AFallIsHeardThroughAHitStop) {
  tracks.add("sfx_pep_freefall", 0.5);
  player.state = states::superslam;
  hear(2);
  player.tauntstoredstate = player.state;
  player.state = states::chainsaw;  // the hit-stop
  hear(2);
  EXPECT_EQ(heard(player.freefallsnd), "sfx_pep_freefall");
  // Still in the hit-stop, but it no longer interrupts a fall, so the sound has to stop.
  player.tauntstoredstate = states::normal;
  hear(2);
  EXPECT_EQ(heard(player.freefallsnd), "");
}

TEST_F(PlayerSounds, ATumbleHasThreeParts) {
  tracks.add("sfx_pep_tumble_1 sfx_pep_tumble_2 sfx_pep_tumble_3", 0.5);
  player.state = states::tumble;
  player.sprite = player.spr_tumble;
  hear(2);
  // The opening and the loop start together. The opening ends after 30 frames; the loop goes on
  // alone.
  EXPECT_EQ(heard(player.tumblesnd), "sfx_pep_tumble_1 sfx_pep_tumble_2");
  hear(60);
  EXPECT_EQ(heard(player.tumblesnd), "sfx_pep_tumble_2");
  // The state stays `tumble`: the change of sprite alone ends the loop and brings the last part.
  player.sprite = player.spr_idle;
  hear(2);
  EXPECT_EQ(heard(player.tumblesnd), "sfx_pep_tumble_3");
}

TEST_F(PlayerSounds, TheNextStringIsHeardAfterTheEndOfTheLastOne) {
  tracks.add("sfx_misc_mrpinch_1 sfx_misc_mrpinch_2", 0.5);
  // The rows follow on from each other. Letting go after 10 frames swaps the first sound for the
  // second. The next string is caught when the second has played 10 of its 30 frames, so it is
  // still heard 10 frames later. It ends during the last row, and only then does the first sound
  // start again.
  const struct { int state, frames; const char* sound; } cases[] = {{states::stringfall, 10, "sfx_misc_mrpinch_1"},
                                                                    {states::normal, 10, "sfx_misc_mrpinch_2"},
                                                                    {states::stringfall, 10, "sfx_misc_mrpinch_2"},
                                                                    {states::stringfall, 30, "sfx_misc_mrpinch_1"}};
  for (const auto& [state, frames, sound] : cases) {
    player.state = state;
    hear(frames);
    EXPECT_EQ(heard(player.mrpinchsnd), sound) << states::name(state);
  }
}

TEST_F(PlayerSounds, ARollEndsInABoothThatHidesThePlayer) {
  tracks.add("sfx_pep_machroll sfx_pep_tumble_1 sfx_pep_tumble_2 sfx_pep_tumble_3", 0.5);
  const struct {
    Sprite pose;
    SoundEvent sound;
    const char *seen, *hidden;
  } cases[] = {{player.spr_machroll, player.machrollsnd, "sfx_pep_machroll", ""},
               {player.spr_tumble, player.tumblesnd, "sfx_pep_tumble_2", "sfx_pep_tumble_3"}};
  // The same state for both rows, so that the pose alone picks the sound.
  player.state = states::actor;
  for (const auto& [pose, sound, seen, hidden] : cases) {
    player.sprite = pose;
    player.visible = true;
    // Long enough for the opening of the tumble to end, which leaves only its loop.
    hear(60);
    EXPECT_EQ(heard(sound), seen) << pose->name;
    player.visible = false;
    // Hiding the player ends both loops, but only the tumble has a closing part to play.
    hear(2);
    EXPECT_EQ(heard(sound), hidden) << pose->name;
  }
}

TEST_F(PlayerSounds, AJetpackThatABlowCutsOffStaysSilent) {
  tracks.add("sfx_pep_pizzapepper", 0.5);
  // Sets up a press of jump in the air and calls the move itself, because hear() does not run the
  // player's step. A failed ASSERT leaves only this lambda, not the test.
  const auto take_off = [this] {
    player.state = states::normal;
    player.key_jump = true;
    player.can_jump = false;
    jump_by_jetpack(player);
    ASSERT_EQ(player.state, states::jetpackjump);
  };
  global.noisejetpack = true;
  take_off();
  hear(2);
  EXPECT_EQ(heard(player.pizzapeppersnd), "sfx_pep_pizzapepper");
  take_off();
  // The sound layer has not run since the take-off, so the first thing it sees is the blow. The
  // sound must not start late, and that of the first jump must not go on.
  player.state = states::hurt;  // in the frame of the jump
  hear(2);
  EXPECT_EQ(heard(player.pizzapeppersnd), "");
}

TEST_F(PlayerSounds, EachTransformationIsHeardOnce) {
  tracks.add("sfx_misc_transfo sfx_misc_detransfo", 0.1);
  const audio::Sound transfo = audio::sound_named("sfx_misc_transfo");
  const audio::Sound back = audio::sound_named("sfx_misc_detransfo");
  player.state = states::knightpep;
  hear();
  EXPECT_TRUE(audio::playing(transfo));
  // The track lasts 6 frames. If it were started again while he keeps the form, it would still be
  // playing here.
  hear(20);
  EXPECT_FALSE(audio::playing(transfo));
  // The way back is not heard on leaving the form but on reaching a state on foot, so this one in
  // between stays silent.
  player.state = states::stunned;  // neither a form nor on foot
  hear();
  EXPECT_FALSE(audio::playing(back));
  player.state = states::normal;
  hear();
  EXPECT_TRUE(audio::playing(back));
}
