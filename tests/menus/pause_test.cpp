/*
 * Tests the pause from its opening to its end: when it may open, what it stops, what it shows and
 * what it must put back. Keys are played frame by frame because several rules concern a single
 * frame, such as the one right after the opening. The tests on tips and music change the state of
 * the game directly and look at what the pause makes of it.
 */
#include <utility>

#include "enemies/roster/walkers/slime.h"
#include "frame/loadingscreen.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/titlecard.h"
#include "level/objects/rides/taxi.h"
#include "presentation/music.h"
#include "sprites.h"
#include "story/cutscene.h"
#include "tests/menus/sitting.h"
#include "tests/tracks.h"

namespace {

using Entries = std::vector<std::string>;
struct Pause : Sitting {};

TEST_F(Pause, TheStartKeyClosesThePauseAgain) {
  begin_in("entrance_1", "entrance");
  play("right*20 right+start");
  const double x = player().x;
  // Right is held from before the pause until after it, so the player must walk on once the start
  // key has closed it.
  play("none start right*100");
  EXPECT_FALSE(global.pause) << "the key should count from the third frame on";
  EXPECT_GT(player().x, x);
}

TEST_F(Pause, FreezesThePlayerAndTheClock) {
  begin_in("entrance_1", "entrance");
  const double seconds = global.level_seconds;
  play("right*20 start");
  const double stopped_at = player().x, stopped_clock = global.level_seconds;
  // The clock must have run before the pause, or its standing still during the pause would prove
  // nothing.
  EXPECT_GT(stopped_clock, seconds);
  play("slap right*100");
  EXPECT_TRUE(global.pause) << "the back key should not count in the frame after the opening";
  EXPECT_EQ(player().x, stopped_at);
  EXPECT_EQ(global.level_seconds, stopped_clock);
}

TEST_F(Pause, OffersARestartAndTheAchievementsInALevel) {
  begin_in("entrance_1", "entrance");
  press("start");
  EXPECT_EQ(pause().pause_menu,
            (Entries{"pause_resume", "pause_options", "pause_restart", "pause_achievements", "pause_exit"}));
}

TEST_F(Pause, TheBackKeyResumesWhateverIsSelectedAndLeavesNoTrace) {
  begin_in("entrance_1", "entrance");
  Instance& sleeper = make<obj_cheeseslime>(player().x, player().y - 200);
  // A sleeping instance tells whether resuming restores what was there before: it must be thawed
  // like the others but not woken.
  put_to_sleep(sleeper);
  press("start up");
  EXPECT_EQ(pause().pause_menu[pause().selected], "pause_exit");
  play("slap none*10");
  EXPECT_FALSE(global.pause);
  // Both parts of the stillness, that of the world and that of the screen, must have ended.
  EXPECT_FALSE(pause().still.world || pause().still.screen);
  EXPECT_TRUE(sleeper.asleep());
  EXPECT_FALSE(sleeper.frozen());
}

TEST_F(Pause, ThePressThatResumesDoesNotMakeThePlayerJump) {
  begin_in("tower_1");
  // The keyboard and the pad are tried in turn. In both cases the key that resumes stays down for
  // eight more frames, which must not count as a new press of jump.
  for (const auto& [keys, held_jump] : {std::pair{"start none*3 jump", "jump*8"},
                                        {"pad:start pad*3 pad:face1", "pad:face1*8"}}) {
    const double y = player().y;
    play(keys);
    EXPECT_FALSE(global.pause) << keys;
    EXPECT_FALSE(pressed(bind::player_jump)) << keys;
    play(held_jump);
    EXPECT_EQ(player().y, y) << keys;
  }
}

TEST_F(Pause, DoesNotOpenWhileSomethingElseHasTheScreen) {
  const struct {
    const char* what;
    std::function<void()> begin;
    // A case keeps the pause closed unless it says otherwise, so only the exceptions carry
    // `opens`.
    bool opens = false;
  } cases[] = {
      {"a scene", [] { do_dialog_cutscene({[](auto&) {}}); }},
      {"a title card", [] { make<obj_titlecard>(); }},
      {"a taxi that drives off", [] { make<obj_taxi>(first<obj_player1>()->x, 100).move = true; }},
      {"a player who enters a level", [] {
         auto& player = *first<obj_player1>();
         make<obj_startgate>(player.x, player.y - 98);
         player.state = states::victory;  // the state of going in
       }},
      {"the options of the door", [] { make<obj_option>().menu_goto(pages::game); }},
      {"a loading screen", [] { textures_offload({}); }},
      {"the first loading bar", start_game},
      {"a change of room", restart_room},
      {"a save on its way", [] {
         // The save is started and one frame is played, so the start key comes while it is still
         // under way.
         gamesave_async_save();
         play("none");
       }},
      {"a scene that repeats", [] { do_dialog_cutscene({[](auto&) {}}).loop = true; }, /*opens=*/true},
      {"a taxi that waits", [] { make<obj_taxi>(first<obj_player1>()->x, 100); }, /*opens=*/true},
      {"a disk that refuses", [] {
         // A plain file takes the name "saves" in the emptied folder, so the save cannot succeed.
         // Unlike a save under way, a lasting refusal must not keep the player from the pause.
         std::filesystem::remove_all(files::save_folder());
         files::write(files::save_folder() / "saves", "in the way");
         gamesave_async_save();
         play("none*5");
       }, /*opens=*/true},
  };
  for (const auto& one : cases) {
    // Every case begins anew, so a scene or a loading screen of the one before cannot influence
    // it.
    begin_in("tower_1");
    one.begin();
    play("start");
    EXPECT_EQ(global.pause, one.opens) << one.what;
  }
}

TEST_F(Pause, ShowsTreasuresAndSecretsOfEarlierRunsHalfTransparent) {
  struct Finds {
    bool treasure = false;
    int secrets = 0;
  };
  // What is shown is the better of both runs, and it fades only if the earlier run was better.
  // With 2 secrets earlier and 1 now, 2 are shown at half strength; with 4 now, the count stops at
  // 3 and does not fade.
  const struct {
    const char* what;
    Finds earlier{}, now{}, shown{};
    bool treasure_fades = false, secrets_fade = false;
  } cases[] = {
      {.what = "nothing"},
      {.what = "more in an earlier run", .earlier = {.treasure = true, .secrets = 2}, .now = {.secrets = 1},
       .shown = {.treasure = true, .secrets = 2}, .treasure_fades = true, .secrets_fade = true},
      {.what = "the same in both runs", .earlier = {.treasure = true, .secrets = 2},
       .now = {.treasure = true, .secrets = 2}, .shown = {.treasure = true, .secrets = 2}},
      {.what = "more in this run", .earlier = {.secrets = 1}, .now = {.treasure = true, .secrets = 4},
       .shown = {.treasure = true, .secrets = 3}},
  };
  begin_in("entrance_1", "entrance");
  for (const auto& one : cases) {
    savesystem().ini_str.set("Treasure", "entrance", one.earlier.treasure);
    savesystem().ini_str.set("Secret", "entrance", one.earlier.secrets);
    global.treasure = one.now.treasure;
    global.secretfound = one.now.secrets;
    // The first press works out what to show and the second closes the pause, whose values can
    // still be read and which is ready to open for the next case.
    press("start start");
    EXPECT_EQ(pause().treasurefound, one.shown.treasure) << one.what;
    EXPECT_EQ(pause().treasurealpha, one.treasure_fades ? 0.5 : 0) << one.what;
    EXPECT_EQ(pause().secretcount, one.shown.secrets) << one.what;
    EXPECT_EQ(pause().secretalpha, one.secrets_fade ? 0.5 : 0) << one.what;
  }
}

TEST_F(Pause, TheTipFitsThePlayersFormAlsoDuringAHitStop) {
  begin_in("tower_1");
  EXPECT_EQ(pause_tip_key(), nullptr);
  // The shotgun stays on during the next steps, so the other tips also have to prove that they
  // come before it.
  player().shotgunAnim = true;
  EXPECT_STREQ(pause_tip_key(), "shotguntip");
  player().state = states::chainsaw;  // a hit-stop, which keeps the state before it
  // During a hit-stop the state itself says nothing about the form, so the tip has to follow the
  // stored one.
  player().tauntstoredstate = states::knightpepslopes;
  EXPECT_STREQ(pause_tip_key(), "knighttip");
  player().state = states::trashroll;
  // The state alone does not give this tip its form, so the sprite is set with it.
  player().sprite = spr_player_corpsesurf;
  EXPECT_STREQ(pause_tip_key(), "gravesurftip");
  player().shotgunAnim = false;
  // The sprite and the stored state are still those set above. Neither may bring up a tip in a
  // state to which it does not belong.
  for (int without : {states::knightpepattack, states::ghostpossess, states::revolver}) {
    player().state = without;
    EXPECT_EQ(pause_tip_key(), nullptr) << states::name(without);
  }
}

TEST_F(Pause, TheTipIsMeasuredAnewForKeysThatAreChangedInTheOptions) {
  begin_in("tower_1");
  player().state = states::knightpep;
  press("start");
  // The first drawing measures the text with the old key. The change below makes it grow, and the
  // second drawing has to measure it again, which brings the growth back to 0.
  pause().draw_tip(1);
  const IconText& tip = pause().transfotext.text_arr;
  qfn_input_get(bind::player_jump).actions = {{.value = key::print}};
  EXPECT_GT(growth_since_measured(tip), 0) << "the key should have a long name";
  pause().draw_tip(1);
  EXPECT_EQ(growth_since_measured(tip), 0);
}

TEST_F(Pause, TheTipGivesWayToOneOfTheOptions) {
  if (!draw::ready()) draw::open_offscreen();
  begin_in("tower_1");
  player().state = states::knightpep;
  press("start");
  // Draws the same pause with and without the text of the tip and compares the pixels. If they are
  // equal, the tip was not visible. The text is put back afterwards, so the function can be used
  // twice.
  const auto picture_changes_without_the_tip = [] {
    draw::frame();
    const draw::Pixels with = draw::pixels();
    const std::string text = std::exchange(pause().transfotext.text, "");
    draw::frame();
    pause().transfotext.text = text;
    return with.rows != draw::pixels().rows;
  };
  EXPECT_TRUE(picture_changes_without_the_tip());
  // The tip of the options now takes the place, so removing that of the pause must not change a
  // pixel.
  show_tip_over_options("Controls saved.");
  EXPECT_FALSE(picture_changes_without_the_tip());
}

TEST_F(Pause, OnlyMusicThatPlayedBeforePlaysAfterwards) {
  Tracks tracks;
  tracks.add("music_w1_entrance music_w1_entrancesecret music_pause_1", 20);
  begin_in("entrance_1", "entrance");
  const music_entry& music = *the<obj_music>().music;
  sound_event_instance_play(music.event_secret);
  play("none");
  // Now the secret's track is heard and the level's track is started but paused. The pause has to
  // tell the two apart, since resuming everything would play both.
  sound_event_instance_set_paused(music.event, true);  // as in a secret
  const auto heard = [](const SoundEvent& event) {
    return sound_event_instance_is_playing(event) && !sound_event_instance_get_paused(event);
  };
  press("start");
  EXPECT_FALSE(heard(music.event));
  EXPECT_FALSE(heard(music.event_secret));
  EXPECT_TRUE(heard(pause().pausemusicID));
  press("start");
  EXPECT_FALSE(heard(music.event));
  EXPECT_TRUE(heard(music.event_secret));
  EXPECT_FALSE(heard(pause().pausemusicID));
  // The paused track must not have been stopped, or it could not go on when the player leaves the
  // secret.
  EXPECT_TRUE(sound_event_instance_is_playing(music.event)) << "the level's music should wait";
  audio::close();
}

TEST_F(Pause, ShowsAtMostFivePriestsAndAllLeaveWithIt) {
  begin_in("tower_1");
  press("start");
  constexpr int until_all_are_there = 1500;  // frames
  std::size_t most = 0;
  for (int frame = 0; frame < until_all_are_there; ++frame) {
    play("none");
    // Keeps the highest number seen in any frame, so a sixth priest would be noticed even if he
    // were there only briefly.
    most = std::max(most, pause().priest_list.size());
  }
  EXPECT_EQ(most, 5u);
  // The second press ends the pause, and 100 frames give the priests time to leave.
  play("start none*100");
  constexpr double middle = 480, out_of_sight = 600;  // pixels
  // The distance counts to both sides of the middle: a priest at 1100 is 620 pixels away and has
  // left, as has one at -140.
  for (const pause_priest& priest : pause().priest_list) EXPECT_GT(std::abs(priest.x - middle), out_of_sight);
}

}  // namespace
