/*
 * Plays the jukebox as a player would, by standing on its buttons and pressing up, and listens to
 * which track sounds. The arrows choose a track, the pause button starts and stops it, and the
 * list is a ring. The last test asks when the portal to the jukebox's room stays open.
 */
#include "menus/jukebox.h"

#include "engine/draw.h"
#include "frame/savesystem.h"
#include "global.h"
#include "tests/sound/heard.h"

struct Jukebox : Heard {
  obj_player1& player = *first<obj_player1>();
  obj_soundtest& jukebox = make<obj_soundtest>();
  obj_soundtest_pause& pause = make<obj_soundtest_pause>();
  obj_soundtest_next& next = make<obj_soundtest_next>();
  obj_soundtest_prev& previous = make<obj_soundtest_prev>();

  // Stands on a button, and presses up.
  void press(obj_soundtest_button& button) {
    player.key_up2 = 1;
    player.grounded = true;
    player.vsp = 0.5;  // as after a frame on the floor
    button.touch(player);
    stage.run(1);
  }
};

TEST_F(Jukebox, AnArrowOnlyChoosesATrackAndRisesAgain) {
  tracks.add("music_title");
  press(next);
  EXPECT_EQ(heard(jukebox.music_event), "");
  EXPECT_FALSE(next.active);
  stage.run(10);  // until it rises
  EXPECT_TRUE(next.active);
  press(pause);
  EXPECT_EQ(heard(jukebox.music_event), "music_title");
}

TEST_F(Jukebox, APausedTrackGoesOnWhereItStopped) {
  constexpr double length = 5;  // seconds
  tracks.add("music_intro", length);
  press(pause);
  stage.run(60);
  press(pause);
  stage.run(60);
  EXPECT_EQ(heard(jukebox.music_event), "");
  press(pause);
  constexpr double played = 1, presses = 0.05;  // seconds: 60 frames, and those in which the button was pressed
  // The 60 frames of silence would add a whole second if the track ran on during the pause, far
  // more than the 0.03 allowed.
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(jukebox.music_event), played + presses, 0.03);
}

TEST_F(Jukebox, TheFirstOfThe69TracksFollowsTheLast) {
  tracks.add("music_intro music_w5_warsecret");
  EXPECT_EQ(jukebox.music_arr.size(), 69);
  // The track has to be playing first, so that the arrows change what is heard. One step back from
  // the first track leads to the last.
  press(pause);
  press(previous);
  EXPECT_EQ(heard(jukebox.music_event), "music_w5_warsecret");
  press(next);
  EXPECT_EQ(heard(jukebox.music_event), "music_intro");
}

TEST_F(Jukebox, ItsRoomOpensWithAllSecretsAndAnyVerdictButNotInPizzaTime) {
  Ini& save = savesystem().ini_str;
  // Makes a new portal for each question, because `scr_soundtest_secret` removes the one it is
  // given if the room is closed.
  const auto opens_a_portal = [] {
    auto& portal = make<obj_secretportal>();
    scr_soundtest_secret(portal);
    return portal.alive();
  };
  for (const char* level : tower_levels) save.set("Secret", level, 3);
  EXPECT_FALSE(opens_a_portal()) << "without a verdict";
  save.set("Game", "finalrank", "yousuck");
  EXPECT_TRUE(opens_a_portal());
  save.set("Secret", "war", 2);
  EXPECT_FALSE(opens_a_portal()) << "with a secret missing";
  // Completes the secrets again, so that pizza time is the one thing left that can close the
  // portal.
  save.set("Secret", "war", 3);
  global.panic = true;
  EXPECT_FALSE(opens_a_portal()) << "in pizza time";
}
