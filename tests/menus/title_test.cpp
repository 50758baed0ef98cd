/*
 * Plays the title screen with scripted keys, often to the exact frame, and checks its lights, the
 * chef's poses, the televisions and the questions about deleting and quitting. A test that needs
 * saved slots writes their files with put() before start_program(), so that the title finds them
 * when it appears. The lights must then be switched on before a slot can be chosen. What must last
 * is checked in the files themselves or after a new start of the program, not only in memory.
 */
#include "frame/utilities.h"
#include "menus/title_props.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "tests/menus/sitting.h"
#include "tests/tracks.h"

namespace {

struct Title : Sitting {
  const std::string played = "[Game]\npercent=42\nfinalrank=\"wow\"\npalette=3\n[Tutorial]\nfinished=1\n";
  static constexpr int until_it_is_loaded = 250;  // frames from the choice of a slot on
  // Switches on the lights, and waits until the chef has turned to the first television.
  static void begin_to_choose() {
    switch_on_the_lights();
    play("none*40");
  }
  // Slots count from 1 and instances from 0, so tv(1) is the first television. This needs the
  // televisions to be in the order of their slots.
  static obj_menutv& tv(int slot) { return *nth<obj_menutv>(slot - 1); }
};

TEST_F(Title, AKeyOrAPadSwitchesOnTheLights) {
  for (const auto& [keys, hands_off] : {std::pair{"A", "none"}, {"pad:face2", "pad"}}) {
    start_program();
    play(keys);
    ASSERT_EQ(title().state, obj_mainmenu::flickers) << keys;
    while (title().state == obj_mainmenu::flickers) play(hands_off);
    EXPECT_EQ(title().currentselect, 0) << keys;
    EXPECT_FALSE(title().dark) << keys;
  }
}

TEST_F(Title, TheLightsFlickerThreeTimes) {
  start_program();
  play("A");
  int blackouts = 0, frames = 0;
  for (bool was_dark = false; title().state == obj_mainmenu::flickers; ++frames) {
    play("none");
    // Counts only the change from light to dark, so a blackout of several frames counts once.
    if (title().dark && !was_dark) ++blackouts;
    was_dark = title().dark;
  }
  EXPECT_EQ(blackouts, 3);
  // Each blackout takes 3 to 6 frames, and the light after it 7 to 12.
  constexpr int until_first_blackout = 6, until_he_chooses = 41;
  // The three rounds take 30 to 54 frames. With the 6 frames before and the 41 after them, the
  // whole must last 77 to 101 frames.
  constexpr int shortest = 3 * (3 + 7), longest = 3 * (6 + 12);
  EXPECT_GE(frames, until_first_blackout + shortest + until_he_chooses);
  EXPECT_LE(frames, until_first_blackout + longest + until_he_chooses);
}

TEST_F(Title, IgnoresKeysUntilTheFirstSlotIsLit) {
  start_program();
  play("A");
  while (title().darkcount > 0) play("none");
  // Once he chooses, each of these keys would do something: jump takes the slot, right goes to the
  // next one, and start opens the options.
  play("jump*10 right*10 start*10 none*20");
  EXPECT_EQ(title().state, obj_mainmenu::chooses);
  EXPECT_EQ(title().currentselect, 0);
  EXPECT_FALSE(exists<obj_option>());
}

TEST_F(Title, WaitingInTheDarkBringsAScareAndRestartsTheGame) {
  start_program();
  constexpr int forty_seconds = 40 * 60, frames_of_static = 100;
  // The title has already counted some frames while start_program() waited for it, so only the
  // rest of the 2400 is played. The scare must appear in the very next frame.
  play(concat("none*", forty_seconds - title().jumpscarecount));
  EXPECT_FALSE(exists<obj_mainmenu_jumpscare>());
  play("none jump*19");
  EXPECT_EQ(title().state, obj_mainmenu::in_the_dark) << "it should be too late to switch on the lights";
  EXPECT_EQ(the<obj_mainmenu_jumpscare>().counter, 0);
  play("none");
  EXPECT_EQ(the<obj_mainmenu_jumpscare>().counter, 1) << "the static should begin in frame 20";
  // The counter is at 1, so 98 more frames bring the static to 99, one short of its end. The
  // single frame after that must restart the game.
  play(concat("none*", frames_of_static - 2));
  EXPECT_EQ(current_room().name(), "Mainmenu");
  play("none");
  EXPECT_EQ(current_room().name(), "Loadiingroom");
}

TEST_F(Title, TheTelevisionOfAnEmptySlotShowsStatic) {
  start_program();
  begin_to_choose();
  constexpr int first_static = 5;  // picture of the transition
  for (int i = 0; i < 30; ++i) {
    ASSERT_EQ(tv(1).sprite, tv(1).transspr);
    ASSERT_GE(tv(1).picture(), first_static);
    play("none");
  }
}

TEST_F(Title, TheChefTurnsByTheMiddlePose) {
  start_program();
  begin_to_choose();
  // The third press finds the last slot already selected and must leave `currentselect` at 2.
  play("right none right none right");
  constexpr std::string_view prefix = "spr_titlepep";
  std::string poses;
  for (int i = 0; i < 60; ++i) {
    const std::string pose = std::string(title().sprite->name).substr(prefix.size());
    // Adds a pose only when it changes. The underscore stays in front of each pose, so that
    // "_middle" is not taken for the end of "_lefttomiddle" and is still added.
    if (!poses.ends_with(pose)) poses += pose;
    play("none");
  }
  EXPECT_EQ(poses, "_lefttomiddle_middle_middletoright_right");
  EXPECT_EQ(title().currentselect, 2);
}

TEST_F(Title, ShowsTheProgressOfTheChosenSlot) {
  put(3, played);
  start_program();
  begin_to_choose();
  play("right none right none*60");
  EXPECT_EQ(tv(1).sprite, tv(1).idlespr);
  EXPECT_EQ(tv(3).sprite, tv(3).selectedspr);
  EXPECT_EQ(title().percvisual, 42);
  // 42 % of seven steps is 2.94, and only the two whole ones count.
  EXPECT_EQ(title().perstatus_icon, 2) << "42 % should be two of seven steps";
  play("left");
  // One frame after the key the number has gone down by 5 on its way to the 0 of the empty slot 2.
  EXPECT_EQ(title().percvisual, 37) << "the percentage should count down";
}

TEST_F(Title, APunchedChefGlaresForAMoment) {
  start_program();
  begin_to_choose();
  constexpr int hop = 20, glare = 80;  // frames
  play("pad:dash pad*3");
  EXPECT_EQ(title().sprite, spr_titlepep_punch);
  EXPECT_LT(title().y, title().start_y);
  play(concat("pad*", hop));
  EXPECT_EQ(title().sprite, spr_titlepep_angry);
  EXPECT_EQ(title().y, title().start_y);
  play(concat("pad*", glare));
  EXPECT_EQ(title().sprite, spr_titlepep_left);

  play("pad:dash pad pad:face1 pad*30");
  EXPECT_EQ(title().state, obj_mainmenu::has_chosen);
  EXPECT_EQ(title().sprite, spr_titlepep_angry) << "the chef should glare on while a slot is chosen";
}

TEST_F(Title, AFingerPunchesTheChefOnceThoughItIsReportedAsAMouseToo) {
  start_program();
  begin_to_choose();
  const std::string chef = concat(pixel(title().x - view.x), ",", pixel(title().y - view.y));
  // Mouse and touch report the same point in the same frame, so a second punch would show as a
  // second effect.
  play(concat("mouse:", chef, "+click+touch:", chef));
  EXPECT_EQ(count<obj_bangeffect>(), 1);
}

TEST_F(Title, ImpossibleValuesInASlotsFileAreNotShown) {
  put(1, "[Game]\npercent=-5\npalette=200\nfinalrank=\"meh\"\npalettetexture=\"tartar\"\n");
  put(2, "[Game]\npercent=3\n");
  put(3, "[Game]\npercent=1e9\npalette=-1\n[Tutorial]\nfinished=1\n");
  start_program();
  EXPECT_EQ(global.percentage_1, 0);
  constexpr int classic = 1;  // an outfit, by its column of the palette
  EXPECT_EQ(global.game_palette, (std::array{classic, classic, classic}));
  EXPECT_EQ(global.game_judgement[0], "none");
  EXPECT_FALSE(global.game_palettetexture[0]);
  // Slot 1 has no valid progress left, slot 2 has 3 % but no finished tutorial, and slot 3 has
  // both.
  EXPECT_EQ(global.game_started, (std::array{false, true, true})) << "progress without the tutorial should count";
  switch_on_the_lights();
  press("right right");
  EXPECT_EQ(title().perstatus_icon, 8) << "101 % should have an icon of its own";
}

TEST_F(Title, AChosenSlotIsLoadedAndLeadsIntoTheTower) {
  put(2, played);
  start_program();
  switch_on_the_lights();
  // In the last of these 250 frames the choice is still being confirmed, so no slot is loaded yet
  // and `slot` is still 0.
  play(concat("right none jump none*", until_it_is_loaded - 1));
  EXPECT_EQ(tv(2).sprite, tv(2).confirmspr);
  EXPECT_EQ(savesystem().slot, 0);
  wait_until([] { return current_room() == "tower_entrancehall"; });
  EXPECT_EQ(savesystem().slot, 2);
  EXPECT_EQ(player().paletteselect, 3);
  wait_until([] { return player().state == states::normal && player().grounded; });
}

TEST_F(Title, AnUnreadableSlotLeadsBackToTheTitleWithAMessage) {
  Tracks tracks;
  tracks.add("music_title", 20);
  // put() adds the final zero, so the file does not count as cut off: its text alone makes it
  // unreadable.
  put(1, "\x01\x02 no save at all");
  start_program();
  switch_on_the_lights();
  play(concat("jump none*", until_it_is_loaded));
  // The state tells the new title from the one on which the slot was chosen. The title may be gone
  // in between, and title() would throw then.
  wait_until([] { return exists<obj_mainmenu>() && title().state == obj_mainmenu::in_the_dark; });
  EXPECT_GT(savesystem().message_frames, 300) << "there should be time to read it";
  play("none*60");
  EXPECT_EQ(current_room().name(), "Mainmenu");
  EXPECT_TRUE(sound_event_instance_is_playing("event:/music/title"));
  audio::close();
}

TEST_F(Title, DeletingASlotTakesTwoSecondsOnYes) {
  put(1, played);
  start_program();
  begin_to_choose();
  press("taunt jump");
  EXPECT_EQ(title().state, obj_mainmenu::chooses) << "\"no\" should be selected at first";
  press("taunt left");
  constexpr int two_seconds = 120;  // frames
  // Held for 119 frames and released, one frame too short, so the file must still be there.
  play(concat("jump*", two_seconds - 1, " none*2"));
  EXPECT_FALSE(on_disk(1).empty());

  // 120 of the 130 frames delete the slot. In the other 10 the key is still held and must not
  // choose the slot that is now empty.
  play(concat("jump*", two_seconds + 10));
  EXPECT_EQ(title().state, obj_mainmenu::chooses) << "the key that is still held should choose nothing";
  EXPECT_EQ(tv(1).sprite, tv(1).transspr);
  EXPECT_EQ(global.percentage_1, 0);
  EXPECT_EQ(global.game_judgement[0], "none");
  press("taunt");
  EXPECT_EQ(title().state, obj_mainmenu::chooses) << "an empty slot should not be offered for deletion";
  // A new start reads the files again, which shows that the slot is gone from the disk and not
  // only from memory.
  end_program();
  start_program();
  EXPECT_FALSE(global.game_started[0]);
}

TEST_F(Title, AMessageAboutAFileOutlivesARestartOfTheGame) {
  start_program();
  savesystem().message = "saveData1.ini is damaged";
  savesystem().message_frames = 500;
  restart_game();
  play("none*30");
  EXPECT_EQ(savesystem().message, "saveData1.ini is damaged");
  EXPECT_GT(savesystem().message_frames, 300);
}

TEST_F(Title, AskingToDeleteASlotShowsWhatAnotherWindowHasSavedThere) {
  put(1, "[Tutorial]\nfinished=1\n");
  start_program();
  begin_to_choose();
  // Changes the file under the running game. The title keeps the old 0 % until the question is
  // asked, which must read the file anew.
  put(1, played);
  EXPECT_EQ(global.percentage_1, 0);
  press("taunt");
  EXPECT_EQ(global.percentage_1, 42);
}

TEST_F(Title, TheKeyThatClosesTheOptionsDoesNotAskToQuit) {
  start_program();
  switch_on_the_lights();
  press("start right");
  EXPECT_TRUE(exists<obj_option>());
  // The options take the key to the right, so the title behind them must stay at the first slot.
  EXPECT_EQ(title().currentselect, 0);
  play("slap*20");
  EXPECT_FALSE(exists<obj_option>());
  EXPECT_EQ(title().state, obj_mainmenu::chooses);

  // The key has to be released first: only a new press asks to quit.
  play("none slap");
  EXPECT_EQ(title().state, obj_mainmenu::asks_to_quit);
  press("slap");
  EXPECT_EQ(title().state, obj_mainmenu::asks_to_quit) << "the back key should not answer";
  press("jump");
  EXPECT_FALSE(end_requested());
  // "No" is selected when the question appears, as the jump above has shown, so it takes a step to
  // the left to quit.
  press("slap left jump");
  EXPECT_TRUE(end_requested());
}

}  // namespace
